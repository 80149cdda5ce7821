// Open ground from near: trodden earth, sand, clay, pebbles and turf. Needs grain.glsl and light.glsl.

// How bright trodden earth is, around 0.5: crumbs and shallow dents, each of which fades while it is still several pixels wide.
float earthen(vec2 at)
{
    float crumbs = (specks(at * 24.0) - 0.5) * told(at * 72.0) + 0.8 * (specks(at * 67.0) - 0.5) * told(at * 200.0);
    return 0.5 + 0.30 * crumbs + 0.46 * (0.6 * specks(at * 1.9) + 0.4 * specks(at * 6.1) - 0.5);
}

// How steeply specks rise.
vec2 rise(vec2 at)
{
    const float Apart = 0.25;
    return (vec2(specks(at + vec2(Apart, 0.0)), specks(at + vec2(0.0, Apart))) - specks(at)) / Apart;
}

// Pebbles of one size: how they rise, how bright they are against what they lie on, and how much of a place they cover. Each throws a
// shadow, and hides the ground behind it as if it stood up.
vec4 pebbles(vec2 at, vec3 look, float size, float share, float pixel)
{
    at /= size;
    at += 0.16 * (vec2(specks(at * 5.0), specks(at * 5.0 + 31.0)) - 0.5);                // none is round
    vec2 cell = floor(at);
    float radius = mix(0.07, 0.18, scatter(cell + 5.0)) * smoothstep(0.5, 0.2, 6.0 * pixel / size);
    if (radius < 0.02 || scatter(cell + 11.0) > share) return vec4(0.0, 0.0, 1.0, 0.0);
    vec2 off = (fract(at) - 0.5 - 0.24 * (vec2(scatter(cell), scatter(cell + 17.0)) - 0.5)) / radius;
    vec2 ahead = normalize(look.xz), sunward = normalize(sunDirection.xz);
    float behind = dot(off, ahead), hidden = min(sqrt(1.0 + 0.4 * dot(look.xz, look.xz) / max(look.y * look.y, 0.01)), 2.0);
    vec2 met = off - ahead * (behind > 0.0 ? behind - behind / hidden : 0.0);
    float body = smoothstep(1.0, 0.86, length(met)), shade = smoothstep(1.3, 0.7, length(off + 0.8 * sunward)) * (1.0 - body);
    return vec4(-1.0 * (met - 0.3 * ahead) * body, mix(1.0 - 0.6 * shade, 0.62 + 0.5 * scatter(cell + 3.0), body), body);
}

// Where ground has dried and split.
float cracks(vec2 at)
{
    vec2 cell = floor(at), share = fract(at);
    float nearest = 9.0, next = 9.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            vec2 other = vec2(x, y), to = other + 0.5 + 0.8 * (vec2(scatter(cell + other), scatter(cell + other + 17.0)) - 0.5) - share;
            float distance = length(to);
            next = min(next, max(nearest, distance));
            nearest = min(nearest, distance);
        }
    return smoothstep(0.085, 0.025, next - nearest);
}

// How much of the sun arrives on a slope.
float towardsSun(vec2 slope)
{
    return clamp(1.0 - 1.1 * dot(slope, normalize(sunDirection.xz)), 0.45, 1.5);
}

// Moss, clover and short turf grow in cushions. Returns how steeply the one there rises, how deep the gap beside it is, and its own chance.
vec4 cushion(vec2 at)
{
    vec2 cell = floor(at), share = fract(at), middle = vec2(0.0);
    float nearest = 9.0, next = 9.0, own = 0.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            vec2 other = vec2(x, y), to = other + 0.5 + 0.8 * (vec2(scatter(cell + other), scatter(cell + other + 17.0)) - 0.5) - share;
            float distance = dot(to, to);
            if (distance < nearest)
            {
                next = nearest;
                nearest = distance;
                middle = to;
                own = scatter(cell + other + 5.0);
            }
            else next = min(next, distance);
        }
    return vec4(-middle, smoothstep(0.0, 0.34, sqrt(next) - sqrt(nearest)), own);
}

// Turf from near: deep and blue between its cushions, bright and yellow on them. Returns how much of the sun lies on it.
float turfy(inout vec3 surface, vec2 at, float pixel)
{
    at += 0.035 * vec2(specks(at * 13.0), specks(at * 13.0 + 31.0));
    vec4 large = cushion(at * 5.2), small = cushion(at * 17.0 + 9.0);
    float fine = smoothstep(0.03, 0.010, pixel), deep = large.z * mix(0.75, small.z, fine);
    vec3 grown = mix(vec3(0.86, 0.98, 0.80), vec3(1.18, 1.06, 0.80), 0.6 * large.w + 0.4 * small.w);
    surface *= mix(vec3(0.36, 0.46, 0.44), grown, deep) * (0.86 + 0.28 * specks(at * 71.0));
    return towardsSun(0.95 * large.xy * large.z + 0.75 * fine * small.xy * small.z);
}

// How low things stand up and throw the sun back, from a hand to a finger wide.
vec2 uneven(vec2 at, float pixel)
{
    return 0.14 * rise(at * 6.3) * smoothstep(0.9, 0.3, 12.0 * pixel) + 0.22 * rise(at * 19.0) * smoothstep(0.9, 0.3, 38.0 * pixel)
        + 0.20 * rise(at * 47.0) * smoothstep(0.9, 0.3, 94.0 * pixel);
}

// Bald ground from near. Wind has laid pale sand into ripples, red clay has dried and split, and pebbles lie together everywhere.
// Returns how much of the sun lies on it: what is so low would hardly change in its light.
float bald(inout vec3 surface, vec2 at, vec3 look, float pixel)
{
    float fields = 0.6 * specks(at * 0.37 + 3.0) + 0.4 * specks(at * 1.1), pale = dot(surface, vec3(0.3, 0.59, 0.11)), red = surface.r - surface.g;
    vec2 slope = 0.16 * rise(at * 1.3) + 0.11 * rise(at * 3.7) + uneven(at, pixel);
    float dry = smoothstep(0.30, 0.66, 0.6 * specks(at * 0.16 + 20.0) + 0.4 * specks(at * 0.5));
    surface *= mix(vec3(0.74, 0.70, 0.70), vec3(1.06, 1.03, 0.98), dry);

    float blown = smoothstep(0.36, 0.46, pale) * smoothstep(0.26, 0.19, red) * smoothstep(0.58, 0.46, fields) * smoothstep(0.05, 0.02, pixel);
    float wave = dot(at, vec2(33.0, 21.0)) + 7.0 * specks(at * 0.8) + 3.0 * specks(at * 2.9);
    slope += blown * smoothstep(0.40, 0.66, specks(at * 0.55 + 50.0)) * 0.42 * cos(wave + 0.5 * sin(wave)) * vec2(0.84, 0.54);

    float split = smoothstep(0.11, 0.16, red) * smoothstep(0.48, 0.56, fields) * smoothstep(0.03, 0.012, pixel);
    if (split > 0.0) surface *= 1.0 - 0.5 * split * cracks(at * 3.4 + 0.5 * vec2(specks(at * 5.0), specks(at * 5.0 + 9.0)));

    surface = mix(surface, pale * vec3(1.08, 1.0, 0.90), 0.22);
    float gathered = smoothstep(0.40, 0.66, fields);
    vec4 small = pebbles(at, look, 0.19, 0.25 + 0.55 * gathered, pixel), large = pebbles(at + 40.0, look, 0.58, 0.10 + 0.50 * gathered, pixel);
    vec3 stone = mix(surface, vec3(pale), 0.35);
    surface = mix(surface, stone, max(small.w, large.w)) * mix(small.z, 1.0, large.w) * large.z;
    slope = mix(mix(slope, small.xy, small.w), large.xy, large.w);
    return towardsSun(slope);
}
