// What surfaces show from near: their grain, and the relief of what is painted on them.

#ifdef FINE

float scatter(vec2 cell)
{
    vec3 mixed = fract(vec3(cell.xyx) * 0.1031);
    mixed += dot(mixed, mixed.yzx + 33.33);
    return fract((mixed.x + mixed.y) * mixed.z);
}

float specks(vec2 at)
{
    vec2 cell = floor(at), share = fract(at);
    share = share * share * (3.0 - 2.0 * share);
    return mix(mix(scatter(cell), scatter(cell + vec2(1, 0)), share.x), mix(scatter(cell + vec2(0, 1)), scatter(cell + vec2(1, 1)), share.x),
        share.y);
}

// How far a pattern can be told from a distance, where a pixel covers so many of its parts.
float told(vec2 at)
{
    vec2 covered = fwidth(at);
    return smoothstep(0.9, 0.3, max(covered.x, covered.y));
}

// How a surface lies whose height changes from pixel to pixel, in metres.
vec3 embossed(vec3 normal, vec3 place, float height)
{
    vec3 across = dFdx(place), up = dFdy(place);
    vec3 along = cross(up, normal), aside = cross(normal, across);
    float area = dot(across, along);
    vec3 slope = sign(area) * (dFdx(height) * along + dFdy(height) * aside);
    return normalize(abs(area) * normal - clamp(slope, -1.2 * abs(area), 1.2 * abs(area)));
}

#endif
