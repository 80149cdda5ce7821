// Ground: a painting of the whole place from above, and over it the grain of what lies there. The painting's opacity
// tells what it is paved with: nothing, from about 0.5 cobbles, from about 0.8 slabs. Steep ground is rock; most pieces
// have none, and need not look for its grain.

#include "light.glsl"
#include "grain.glsl"
#ifdef FINE
#include "plan.glsl"
#endif

in vec3 place;
centroid in vec3 facing;
centroid in vec4 uv;

uniform vec3 eye;
uniform sampler2D mainTexture;
uniform sampler2D grain;        // half bright changes nothing: grass and earth in red, slabs in green, rock in blue, cobbles in the opacity
uniform sampler2D lightMap;

// How much of the picture of the grain lies on a metre.
const float Laid = 0.25;

#if defined(FINE) && defined(STEEP)
#include "rock.glsl"
#endif

#ifdef FINE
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

// How many metres high the wind has laid snow: long, soft drifts, waves that rise slowly and break off in a sharp edge, and here and there fine
// ripples across the wind, as far as they can be told.
float drifted(vec2 at, float covered)
{
    at = mat2(0.8, 0.6, -0.6, 0.8) * at;
    float shaded = dot(sunDirection.xz, vec2(0.6, 0.8)) > 0.0 ? -1.0 : 1.0;              // the side on which they break off lies in their shade
    float breaking = fract(shaded * 0.36 * at.y + 2.6 * specks(at * vec2(0.21, 0.33) + 9.0) + 0.22 * specks(at * 1.7));
    float falls = min((1.0 - breaking) * 1.7, 1.0);
    float waves = 0.17 * smoothstep(0.36, 0.62, specks(at * vec2(0.17, 0.24) + 40.0)) * breaking * falls * falls * smoothstep(0.30, 0.08, covered);
    float drifts = 0.10 * specks(at * vec2(0.42, 0.60)) + 0.026 * specks(at * vec2(1.3, 1.9) + 3.0) * smoothstep(0.30, 0.08, covered);
    float ripples = smoothstep(0.42, 0.78, specks(at * vec2(0.30, 0.46) + 20.0)) * smoothstep(0.07, 0.025, covered);
    float wave = 27.0 * at.y + 7.0 * specks(at * 0.9) + 3.0 * specks(at * 2.7);
    float crust = 0.014 * specks(at * vec2(1.9, 5.3) + 70.0) * smoothstep(0.14, 0.05, covered)
        + 0.004 * specks(at * vec2(6.1, 13.0)) * smoothstep(0.05, 0.02, covered);
    return drifts + waves + crust + 0.0040 * ripples * sin(wave + 0.5 * sin(wave));
}

// How steeply it lies there.
vec2 drifting(vec2 at, float covered)
{
    float apart = max(0.02, 0.7 * covered);
    return (vec2(drifted(at + vec2(apart, 0.0), covered), drifted(at + vec2(0.0, apart), covered)) - drifted(at, covered)) / apart;
}

// Single crystals that mirror the light to whoever stands just there: each is a star of some pixels, however far away.
float glints(vec2 at, vec3 look)
{
    at *= 4.0;
    vec2 cell = floor(at), off = fract(at) - 0.25 - 0.5 * vec2(scatter(cell), scatter(cell + 17.0)), covered = fwidth(at);
    vec2 pixels = abs(inverse(mat2(dFdx(at), dFdy(at))) * off);
    float turned = smoothstep(0.80, 1.0, fract(7.0 * scatter(cell + 5.0) + 2.0 * (look.x + look.z)));
    float star = exp(-0.30 * dot(pixels, pixels)) + 0.8 * turned * (exp(-1.1 * pixels.x - 0.30 * pixels.y) + exp(-1.1 * pixels.y - 0.30 * pixels.x));
    return star * turned * smoothstep(0.36, 0.16, max(covered.x, covered.y)) * smoothstep(0.25, 0.16, max(abs(off.x), abs(off.y)));
}

// Where people went: how many metres within the edge of a boot's print a place lies, below 0 outside.
float trodden(vec2 at)
{
    const float Apart = 0.95, Pace = 0.68;
    at.y += 0.7 * sin(0.13 * at.x);
    float walker = floor(at.y / Apart), along = at.x / Pace + scatter(vec2(walker, 7.0)), pace = floor(along);
    if (scatter(vec2(walker, floor(pace / 22.0))) > 0.13) return -1.0;                  // the wind has filled most of them
    vec2 off = vec2(fract(along) - 0.5, fract(at.y / Apart) - 0.5) * vec2(Pace, Apart);
    off -= vec2(0.12 * (scatter(vec2(walker, pace)) - 0.5), 0.13 * (2.0 * mod(pace, 2.0) - 1.0));
    off *= scatter(vec2(walker, 3.0)) < 0.5 ? -1.0 : 1.0;
    off.y += 0.5 * (scatter(vec2(pace, walker)) - 0.5) * off.x;
    off *= 1.3;
    float ball = 0.072 - length((off - vec2(0.055, 0.0)) * vec2(0.62, 1.0)), heel = 0.055 - length((off + vec2(0.115, 0.0)) * vec2(0.8, 1.0));
    return max(ball, heel) + 0.014 * (specks(at * 60.0) - 0.5);
}

// How much light comes out of a print: its floor lies in the shade of its walls, and what was pressed aside stands bright around it.
vec3 printed(vec2 at, vec3 look)
{
    const float Deep = 0.04;
    float within = trodden(at);
    if (within < -0.04) return vec3(1.0);
    if (within < 0.0) return vec3(1.0 + 0.20 * smoothstep(-0.04, -0.004, within));
    vec2 below = at + look.xz / max(-look.y, 0.1) * Deep;
    float ground = trodden(below), sunny = trodden(below + sunDirection.xz / max(sunDirection.y, 0.3) * Deep);
    float wall = 0.5 - 0.5 * dot(normalize(look.xz), normalize(sunDirection.xz));       // the far one looks back at whoever sees it
    return mix(mix(vec3(0.56, 0.65, 0.82), vec3(0.90, 0.93, 0.98), wall), mix(vec3(0.60, 0.68, 0.83), vec3(0.87, 0.91, 0.97), step(0.0, sunny)),
        smoothstep(-0.01, 0.01, ground));
}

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
#endif

out vec4 result;

void main()
{
    vec3 normal = normalize(facing);
    vec3 spot = place + eye;
    vec4 painted = texture(mainTexture, uv.xy);

    vec2 floor_ = spot.xz;
    float slabs = smoothstep(0.65, 0.8, painted.a), paved = smoothstep(0.2, 0.42, painted.a);
#ifdef FINE
    vec4 covered = vec4(dFdx(spot.xz), dFdy(spot.xz)) * Laid;
    float pixel = sqrt(length(covered.xy) * length(covered.zw)) / Laid;                 // metres that it covers
    floor_ += 0.7 * paved * (vec2(specks(spot.xz * 0.31), specks(spot.xz * 0.31 + 31.0)) - 0.5);           // nobody lays rows quite straight
    float deep = paved * smoothstep(Seen, 0.5 * Seen, length(place));
    if (deep > 0.0) floor_ = mix(floor_, met(floor_, normalize(place), slabs, covered), deep);
    vec4 near = textureGrad(grain, floor_ * Laid, covered.xy, covered.zw);
#else
    vec4 near = texture(grain, floor_ * Laid);
#endif
    float wide = texture(grain, spot.zx * 0.051).r;
    float stones = mix(near.a, near.g, slabs);
    stones += 0.9 * (stones - 0.58) * smoothstep(0.42, 0.52, stones);                // no two stones come from the same bed
    float soft = 0.5 + 1.35 * (mix(near.r, wide, 0.45) - 0.5);
#ifdef FINE
    float bare = smoothstep(0.02, 0.07, painted.r - painted.g) * smoothstep(0.13, 0.05, painted.a);
    if (bare > 0.0) soft = mix(soft, earthen(spot.xz), bare * smoothstep(45.0, 25.0, length(place)));
#endif
    float surfaceGrain = mix(soft, stones + 0.3 * (wide - 0.5), paved);
#ifdef FINE
    float snow = smoothstep(0.02, 0.07, painted.b - painted.r) * smoothstep(0.0, 0.03, painted.b - painted.g) * smoothstep(-0.01, 0.01, painted.g - painted.r) * (1.0 - paved);
    vec3 land = textureLod(mainTexture, vec2(0.5), 12.0).rgb;
    snow *= smoothstep(0.03, 0.08, land.b - land.r);                    // blue rock in a dark wood is no snow
#ifdef STEEP
    float frosted = snow;
    snow *= smoothstep(0.72, 0.86, normal.y);
#endif
    vec2 drifts = vec2(0.0);
    if (snow > 0.0)
    {
        // From near its own shape tells of light and shade, and not the painting, whose broad brush would lie there in streaks.
        float nearby = snow * smoothstep(170.0, 80.0, length(place));
        drifts = nearby * drifting(spot.xz, max(length(dFdx(spot.xz)), length(dFdy(spot.xz))));
        // The wind heaps it up around whatever stands in it.
        const float Apart = 0.12;
        vec2 lee = spot.xz + 0.25 * vec2(specks(spot.xz * 1.9), specks(spot.xz * 1.9 + 31.0));
        drifts += 0.09 / Apart * smoothstep(24.0, 15.0, length(place))
            * (vec2(lying(lee + vec2(Apart, 0.0), 0.5), lying(lee + vec2(0.0, Apart), 0.5)) - lying(lee, 0.5));
        vec3 even = textureLod(mainTexture, uv.xy, 5.0).rgb;
        painted.rgb = mix(painted.rgb, mix(even, vec3(1.04 * dot(even, vec3(0.3, 0.59, 0.11))), 0.5), 0.9 * nearby);
        surfaceGrain = mix(surfaceGrain, 0.5 + 0.12 * (specks(spot.xz * 38.0) - 0.5) * told(spot.xz * 38.0), nearby);
        painted.rgb *= mix(1.0, 1.15, snow);                            // nothing in a land is as white
    }
#endif
#ifdef STEEP
    float rock = mix(texture(grain, spot.xy * 0.07).b, texture(grain, spot.zy * 0.07).b, smoothstep(0.35, 0.65, abs(normal.x) / (abs(normal.x) + abs(normal.z) + 0.001)));
    surfaceGrain = mix(surfaceGrain, rock, smoothstep(0.90, 0.72, normal.y));
#endif
#ifdef FINE
    // Where feet go between moss and stones, earth shows through it, and all around whatever lies or stands in the ground.
    float green = smoothstep(0.0, 0.07, painted.g - painted.r) * (1.0 - paved) * (1.0 - snow), beside = smoothstep(24.0, 15.0, length(place));
    vec2 frayed = spot.xz + 0.07 * (vec2(specks(spot.xz * 11.0), specks(spot.xz * 11.0 + 31.0)) - 0.5);
    float rim = 0.0, hem = 0.0, shaded = 0.0;
    if (beside > 0.0)
    {
        rim = beside * lying(frayed, 0.09);
        hem = beside * lying(frayed, 0.34);
        shaded = beside * lying(frayed + normalize(sunDirection.xz) * 0.035, 0.06);
    }
    float road = green * smoothstep(0.115, 0.085, painted.a) * smoothstep(60.0, 30.0, length(place));
    float patches = 0.5 * specks(spot.xz * 0.55 + 8.0) + 0.3 * specks(spot.xz * 1.7) + 0.2 * specks(spot.xz * 5.3);
    float opened = road * smoothstep(0.50, 0.57, patches + 0.30 * hem + 0.05 * (specks(spot.xz * 23.0) - 0.5));
    painted.rgb = mix(painted.rgb, dot(painted.rgb, vec3(0.34)) * vec3(1.06, 0.91, 0.72), opened);
    green *= 1.0 - opened;
    bare = max(bare, opened);
    surfaceGrain = mix(surfaceGrain, mix(0.5, earthen(spot.xz), opened), max(opened, 0.8 * green * smoothstep(18.0, 9.0, length(place))));
#else
    float green = smoothstep(0.0, 0.07, painted.g - painted.r) * (1.0 - paved);
#endif
    vec3 surface = painted.rgb * (0.5 + surfaceGrain);
    // Blades in the sun are yellow, those between them blue.
    surface *= 1.0 + green * (smoothstep(0.38, 0.62, soft) - 0.5) * vec3(0.12, 0.03, -0.14);
#ifdef FINE
    // Floors are pale where feet and the sun come, and dark where damp and moss stay.
    float dry = 0.55 * specks(spot.xz * 0.23) + 0.45 * specks(spot.xz * 0.71 + 5.0);
    surface *= mix(vec3(1.0), mix(vec3(0.66, 0.74, 0.72), vec3(1.05, 1.01, 0.95), smoothstep(0.28, 0.62, dry)), paved);
    if (deep > 0.0)
    {
        // Each stone has a tone of its own, stains that rain has spread over it, and dirt along its edges.
        float own = mix(textureLod(grain, floor_ * Laid, 3.5).a, textureLod(grain, floor_ * Laid, 4.5).g, slabs) - 0.56;
        float stained = 0.5 * specks(floor_ * 2.3) + 0.3 * specks(floor_ * 6.1 + 4.0) + 0.2 * specks(floor_ * 17.0);
        float edge = smoothstep(0.80, 0.45, laid(floor_, slabs, 3.0 * covered));
        vec3 aged = mix(vec3(0.90, 0.88, 0.87), vec3(1.15, 1.12, 1.08), smoothstep(0.22, 0.70, stained))
            * clamp(1.0 + 1.8 * own, 0.78, 1.16) * (1.0 - 0.22 * edge);
        surface *= mix(vec3(1.0), aged * (0.90 + 0.20 * specks(floor_ * 63.0) * told(floor_ * 63.0)), deep);
    }
    // Between near blades one looks into their shade.
    float meadow = smoothstep(0.04, 0.14, painted.a) * smoothstep(0.24, 0.18, painted.a);
    surface *= mix(vec3(1.0), vec3(0.62, 0.74, 0.66), meadow * smoothstep(16.0, 5.0, length(place)));
#endif
#ifdef FINE
    float relief = 1.0, close = bare * smoothstep(40.0, 22.0, length(place));
    if (close > 0.0)
    {
        vec3 strewn = surface;
        relief = mix(1.0, bald(strewn, spot.xz, normalize(place), pixel), close);
        surface = mix(surface, strewn, close) * mix(1.0, relief, 0.4);
    }
    // The side of a ridge that looks away from the sun has only the sky's blue.
    if (snow > 0.0)
    {
        surface *= mix(vec3(1.0), mix(vec3(0.66, 0.77, 0.97), vec3(1.18, 1.15, 1.09), smoothstep(0.42, -0.36, dot(drifts,
            normalize(sunDirection.xz)))), snow);
        float clear = snow * smoothstep(30.0, 18.0, length(place));
        if (clear > 0.0) surface *= mix(vec3(1.0), printed(spot.xz, normalize(place)), clear);
    }
    float turf = green * smoothstep(26.0, 12.0, length(place));
    if (turf > 0.0)
    {
        vec3 tufted = surface;
        relief *= mix(1.0, turfy(tufted, spot.xz, pixel), turf);
        surface = mix(surface, tufted, turf);
    }
    // Beside a stone little of the sky is seen, and on its far side nothing of the sun.
    float sheltered = 1.0 - 0.62 * smoothstep(0.10, 0.75, rim) - 0.16 * smoothstep(0.0, 0.5, hem);
    sheltered = mix(sheltered, 0.5 + 0.5 * sheltered, snow);
    relief *= 1.0 - 0.60 * smoothstep(0.20, 0.85, shaded);
#endif
    vec3 joint = mix(vec3(0.86, 0.80, 0.71), vec3(0.74, 0.86, 0.56), smoothstep(0.46, 0.6, wide));                         // earth, or moss
    surface *= mix(vec3(1.0), mix(joint, vec3(1.03, 1.0, 0.96), smoothstep(0.2, 0.5, stones)), paved);

    vec4 baked = texture(lightMap, uv.zw);
#ifdef FINE
    // Stones and tufts stand out from what lies between them, and worn slabs gleam towards the sun.
    vec3 level = normal;
    normal = embossed(normal, place, mix(0.05 * (1.0 - 0.85 * snow) * surfaceGrain, 0.03 * stones, paved) * smoothstep(40.0, 10.0, length(place)));
    normal = normalize(normal - vec3(drifts.x, 0.0, drifts.y));
    normal = normalize(mix(normal, level, min(4.0 * bare, 1.0)));        // crumbs of earth are so small that a low sun would dot them black
    float between = 1.0, open = 1.0;
    if (deep > 0.0)
    {
        const float Apart = 0.011;
        float height = worn(floor_, slabs, covered);
        vec2 slope = vec2(worn(floor_ + vec2(Apart, 0.0), slabs, covered), worn(floor_ + vec2(0.0, Apart), slabs, covered)) - height;
        vec2 rough = vec2(specks(floor_ * 55.0), specks(floor_ * 55.0 + 31.0)) - 0.5, hollows = 0.06 * rise(floor_ * 2.6) + 0.05 * rise(floor_ * 7.9);
        normal = normalize(mix(normal,
            normalize(level - vec3(hollows.x, 0.0, hollows.y) - vec3(slope.x, 0.0, slope.y) * Joints / Apart * 0.8
            + 0.16 * vec3(rough.x, 0.0, rough.y)
            * told(floor_ * 55.0)), deep));
        between = mix(1.0, sunBetween(floor_, height, slabs, covered), deep);
        open = mix(1.0, mix(0.70, 1.0, smoothstep(0.0, 0.85, height)), deep);              // little of the sky is seen from a joint
    }
#ifdef STEEP
    float cliff = smoothstep(0.86, 0.72, normalize(facing).y);
    if (cliff > 0.0)
    {
        vec3 rocky = painted.rgb, split = normalize(facing);
        weather(rocky, split);
        // Snow stays on every ledge, and hangs down from it where the wind has pressed it on.
        float ledge = normalize(facing).y + 0.75 * (lumps(spot * vec3(0.16, 0.95, 0.16)) - 0.5) + 0.30 * (lumps(spot * 1.3) - 0.5);
        rocky = mix(rocky * mix(1.0, 1.2, frosted), vec3(0.86, 0.89, 0.94), frosted * smoothstep(0.56, 0.66, ledge));
        surface = mix(surface, rocky, cliff);
        normal = normalize(mix(normal, split, cliff));
    }
#endif
#endif
    float sun = sunOn(normal) * sunlight(place, normalize(facing), baked.a);           // a crumb throws no shadow on itself
#ifdef FINE
    sun *= between * relief;
    baked.rgb *= open * sheltered;
    surface *= mix(1.0, sheltered, 0.5);
#endif
    vec3 light = lightAround(normal) * baked.rgb + sunColor * sun;
#ifdef FINE
    // Snow hands light on from grain to grain: by day its shade is as clear and blue as the sky.
    light += snow * byDay() * (1.0 - min(sun, 1.0)) * vec3(0.05, 0.11, 0.20);
#endif
    vec3 seen = surface * light;
#ifdef FINE
    vec3 watcher = normalize(-place);
    float glance = max(dot(normalize(watcher + sunDirection), normal), 0.0), grazing = 1.0 - max(dot(watcher, normal), 0.0);
    seen += paved * smoothstep(0.3, 0.6, surfaceGrain) * (sunColor * sun * 0.22 * pow(glance, 24.0) + 0.25 * grazing * grazing * grazing * skyLight * baked.rgb);
    if (snow > 0.0)
    {
        // At night the lights in the sky lie on it, in fields that pass into one another.
        float night = smoothstep(0.62, 0.52, dot(mistColor, vec3(0.3, 0.59, 0.11))), field = specks(spot.xz * 0.13 + 3.0);
        seen += snow * night * surface * mix(vec3(0.01, 0.13, 0.09), vec3(0.06, 0.05, 0.12), smoothstep(0.35, 0.75, field)) * (0.35 + grazing * grazing);
        seen += snow * (1.6 * glints(spot.xz, -watcher) + 0.8 * glints(2.3 * spot.zx + 7.0, -watcher)) * (sunColor * (0.3 + sun) + 0.6 * skyLight);
    }
    seen += surface * flashOn(place, normal);
#endif
    result = vec4(shown(misted(seen, place)), 1.0);
}
