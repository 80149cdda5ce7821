// Leaves and hair, whose pictures say where there is nothing, and stones that lie under earth in part.

#if defined(HOLES) || defined(FINE) && (defined(LAID) || defined(PEOPLE) && !defined(MONSTER))
#ifdef FINE
uniform int samples;

// Where the canvas has four pixels for each one of the window, some of them are covered at the edge of a leaf, or it would look
// cut out with a saw.
void cutOut(float opacity)
{
    ivec2 one = ivec2(gl_FragCoord.xy) & 1;
    float covered = (opacity - 0.5) / max(fwidth(opacity), 0.02) + 0.5;
    float least = samples == 4 ? (float((one.x ^ one.y) * 2 + one.y) + 0.5) / 4.0 : 0.5;
    if (covered < least) discard;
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
