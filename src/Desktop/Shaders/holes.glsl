// Leaves and hair, whose pictures say where there is nothing, and stones that lie under earth in part.

#if defined(HOLES) || defined(FINE) && (defined(LAID) || defined(PEOPLE) && !defined(MONSTER))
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

#if defined(FINE) && defined(PEOPLE) && !defined(MONSTER)
// How much of something is hair, which gleams less than silk and more than cloth.
float hairOf(float polish) { return smoothstep(0.28, 0.33, polish) * smoothstep(0.45, 0.40, polish); }

// How opaque hair is at a place of its picture, which leaves colour where there is none.
float combedAt(float picture, float hair)
{
    const float Bare = 0.78;
    return mix(1.0, (picture - Bare) / (1.0 - Bare), hair);
}
#endif
