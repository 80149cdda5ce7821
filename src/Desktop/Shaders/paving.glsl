// Floors from near: between their stones lies earth, deep enough to look into and for the sun to throw shadows.

// Metres from the top of the stones in a floor to the earth between them, and from the eye to where nobody sees that any more.
const float Joints = 0.02, Seen = 16.0;

// How high a floor is laid at a place, from 0 to 1: slabs, cobbles or something between.
float laid(vec2 at, float slabs, vec4 covered)
{
    vec4 near = textureGrad(grain, at * Laid, covered.xy, covered.zw);
    return smoothstep(0.30, 0.56, mix(near.a, near.g, slabs));
}

// The same without the edges of the picture's pixels, which light from the side would show.
float worn(vec2 at, float slabs, vec4 covered)
{
    vec2 size = vec2(textureSize(grain, 0)), pixel = at * Laid * size - 0.5, share = fract(pixel);
    vec2 left = (1.0 - share) * (1.0 - share) * (1.0 - share) / 6.0, right = share * share * share / 6.0;
    vec2 before = left + 0.5 * share * share * share - share * share + 2.0 / 3.0, after = 1.0 - before;
    vec2 first = floor(pixel) - 0.5 + (before - left) / before, last = floor(pixel) + 1.5 + right / after;
    first /= Laid * size;
    last /= Laid * size;
    return before.y * (before.x * laid(first, slabs, covered) + after.x * laid(vec2(last.x, first.y), slabs, covered))
        + after.y * (before.x * laid(vec2(first.x, last.y), slabs, covered) + after.x * laid(last, slabs, covered));
}

// Where a look meets the stones or the earth between them.
vec2 met(vec2 at, vec3 look, float slabs, vec4 covered)
{
    const int Steps = 10;
    vec2 along = look.xz / max(-look.y, 0.22) * Joints / float(Steps);
    float above = 1.0 - laid(at, slabs, covered), last = above;
    for (int i = 1; i <= Steps && above > 0.0; i++)
    {
        last = above;
        at += along;
        above = 1.0 - float(i) / float(Steps) - laid(at, slabs, covered);
    }
    return at - along * clamp(above / min(above - last, -0.001), 0.0, 1.0);
}

// How much of the sun arrives between stones that stand before it.
float sunBetween(vec2 at, float height, float slabs, vec4 covered)
{
    vec2 towards = sunDirection.xz / max(sunDirection.y, 0.2) * Joints;
    float blocked = 0.0;
    for (int i = 1; i <= 6; i++)
    {
        float up = float(i) / 6.0;
        blocked = max(blocked, laid(at + towards * up * (1.0 - height), slabs, covered) - mix(height, 1.0, up));
    }
    return 1.0 - smoothstep(0.04, 0.34, blocked);
}
