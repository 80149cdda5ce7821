// Leaves and hair, whose pictures say where there is nothing.

#if defined(HOLES) || defined(FINE) && defined(PEOPLE) && !defined(MONSTER)
#if defined(FINE) && defined(GL_ARB_sample_shading)
#extension GL_ARB_sample_shading : enable

// At the edge of a leaf some of a pixel's four samples are covered, or it would look cut out with a saw.
void cutOut(float opacity)
{
    int samples = int(4.0 * clamp((opacity - 0.5) / max(fwidth(opacity), 0.02) + 0.5, 0.0, 1.0) + 0.5);
    if (samples == 0) discard;
    gl_SampleMask[0] = samples == 1 ? 2 : samples == 2 ? 5 : samples == 3 ? 7 : 0x7FFFFFFF;
}
#else
void cutOut(float opacity)
{
    if (opacity < 0.5) discard;
}
#endif
#endif
