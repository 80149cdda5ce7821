// Still water: clear at the shore and dark where it is deep, with small ripples that drift. It mirrors what stands around it, and the sky.
// The opacity of the vertex colour tells how deep it is, from 0 at the shore to 1. A puddle is clear, and its opacity tells how wet the floor is.
// A pond between walls is clear as well, and its colour is what its depth leaves of white.

#include "light.glsl"
#include "grain.glsl"

in vec3 place;
centroid in vec4 tone;

uniform vec3 eye;
uniform float time;
uniform sampler2D skyPicture;
uniform vec3 daylight;
uniform sampler2D scenery;      // what the window shows without water; a single pixel where nobody knows
uniform mat4 view;

out vec4 result;

#if defined(FINE) && !defined(PUDDLE) && !defined(CLEAR)
#define LAKE
#include "lake.glsl"
#endif

float wave(vec2 point, vec2 direction, float speed)
{
    return cos(dot(point, direction) + time * speed);
}

// Metres to what water mirrors: the land around a lake, the houses around a square.
#if defined(PUDDLE) || defined(CLEAR)
const float Around = 32.0;
#else
const float Around = 120.0;
#endif

// The sky in a direction, from the strip that runs around the horizon.
vec3 skyTowards(vec3 look)
{
    float height = asin(clamp(look.y, 0.0, 1.0)) / 1.5708;
    return textureLod(skyPicture, vec2(atan(look.x, look.z) / 6.28318, sqrt(height)), 0.0).rgb * daylight;
}

// What is seen from a place in a direction. All scenery counts as equally far away: so near the eye has no say in what water shows.
// Where a floor is only wet, from 0 where water stands on it to 1, that runs down in soft streaks.
vec3 mirroredTowards(vec3 look, float rough)
{
    vec3 sky = skyTowards(look) * 0.94;
    if (textureSize(scenery, 0).x < 2) return sky;

    float distance = length(place);
    vec4 spot = view * vec4(place + look * max(Around - distance, 0.7 * distance), 1.0);
    vec2 at = spot.xy / max(spot.w, 0.01) * 0.5 + 0.5;
    vec2 inside = smoothstep(0.0, 0.05, at) * smoothstep(1.0, 0.9, at);
#ifdef PUDDLE
    vec3 mirrored = vec3(0.0);
    float wide = mix(0.05, 1.0, rough);
#ifdef FINE
    float all = 0.0;
    for (int x = -3; x <= 3; x++)
        for (int y = -4; y <= 4; y++)
        {
            float share = exp(-0.22 * float(x * x) - 0.12 * float(y * y));
            mirrored += share * texture(scenery,
                at + wide * vec2(0.0042 * (float(x) + 0.3 * float(y & 1)), 0.015 * float(y) + 0.004 * float(x & 1))).rgb;
            all += share;
        }
    mirrored /= all;
#else
    for (int i = -4; i <= 4; i++) mirrored += texture(scenery, at + wide * vec2(0.0015 * float((i & 1) * 2 - 1), 0.011 * float(i))).rgb / 9.0;
#endif
    // By day so little water is hardly seen, and a banner in it would lie on the ground as a red patch: only how bright things are is left.
    mirrored = mix(mirrored, vec3(dot(mirrored, vec3(0.3, 0.59, 0.11))), 0.85 * byDay());
#else
    vec3 mirrored = texture(scenery, at).rgb;
#endif
    return mix(sky, mirrored * 0.96, inside.x * inside.y);
}

#ifdef CLEAR
const float Bed = 0.36;         // metres below the surface
#endif

// Where waves gather the sun on the ground below them: a net of bright lines, from 0 to 1.
float gathered(vec2 at)
{
#ifdef FINE
    at += 0.22 * vec2(sin(at.y * 2.3 + time * 0.7), sin(at.x * 2.7 - time * 0.6));
    float first = 1.0 - abs(2.0 * specks(at * 2.6 + vec2(time * 0.16, 0.0)) - 1.0);
    float second = 1.0 - abs(2.0 * specks(at.yx * 3.4 + vec2(7.0, time * 0.19)) - 1.0);
    float both = max(first, second) * (0.55 + 0.45 * min(first, second));
    return pow(both, 7.0);
#else
    return 0.0;
#endif
}

void main()
{
    float distance = length(place);
    vec3 look = place / distance;
    vec2 point = place.xz + eye.xz;
    vec2 bent = point + 0.6 * vec2(sin(point.y * 0.43 + time * 0.3), cos(point.x * 0.37 - time * 0.25));

    // Ripples flatten with distance: there a pixel covers several of them.
    vec2 slope = vec2(0.8, 0.6) * wave(bent, vec2(1.9, 1.4), 1.1) + vec2(-0.5, 0.9) * wave(bent, vec2(-1.6, 2.9), 1.4)
        + vec2(0.9, -0.4) * wave(bent, vec2(4.7, -2.1), 2.0) + vec2(0.3, 1.0) * wave(bent, vec2(1.5, 5.3), 2.3);
    // It is calm here and ruffled there.
    float breeze = 0.35 + 0.65 * smoothstep(-0.5, 0.9, wave(bent, vec2(0.11, 0.19), 0.15) + 0.5 * wave(bent, vec2(-0.27, 0.13), 0.2));
    slope *= 0.03 * breeze / (1.0 + distance * 0.07);
    vec3 normal = normalize(vec3(slope.x, 1.0, slope.y));

#ifdef PUDDLE
    float full = 1.0 - tone.r;                                                                 // so shallow a puddle lies quite still
    normal = normalize(vec3(0.4 * normal.x, normal.y, 0.4 * normal.z) * vec3(1.0 - full, 1.0, 1.0 - full));
    float glance = 1.0 - max(dot(-look, normal), 0.0);
#ifdef FINE
    float hollow = 0.7 * specks(point * vec2(0.42, 0.9)) + 0.3 * specks(point * vec2(1.3, 2.7) + 9.0);
#else
    const float hollow = 0.56;                                                                 // floors have no grain there: all is as wet
#endif
    float stands = smoothstep(0.52, 0.60, hollow) * smoothstep(0.5, 0.95, tone.a);           // in hollows of the floor
#ifdef FINE
    float stones = 0.6 * specks(point * 3.3) + 0.4 * specks(point * 9.0);                       // they stand out of its edge
#else
    const float stones = 0.5;
#endif
    stands = mix(stands, smoothstep(0.44, 0.66, tone.a + 0.34 * (hollow - 0.5) + 0.42 * (stones - 0.5)), full);
    float low = glance * glance;
    float mirrors = mix((0.10 + 0.60 * low) * (1.0 - 0.75 * full), mix(0.16 + 0.95 * low, 0.05 + 0.85 * low * glance, full), stands);
    float covers = mix(mix(0.16 + 0.22 * full, 0.34, stands), 1.0, mirrors);                       // wet stone is darker
    result = vec4(misted(mirroredTowards(reflect(look, normal), 1.0 - stands), place) * mirrors / covers,
        covers * mix(tone.a, max(stands, smoothstep(0.05, 0.55, tone.a + 0.3 * (stones - 0.5))), full));
#elif defined(CLEAR)
    // Small waves cross each other on a pond between walls. What lies below them is bent, blue with depth and lit in a net that moves.
    vec2 small = vec2(0.8, 0.6) * wave(bent, vec2(7.9, 5.4), 1.7) + vec2(-0.5, 0.9) * wave(bent, vec2(-6.6, 10.9), 2.1) + vec2(0.6, -0.8)
        * wave(bent, vec2(13.7, -12.1), 2.9);
    slope = 0.6 * slope + 0.013 * breeze * small / (1.0 + distance * 0.1);
    normal = normalize(vec3(slope.x, 1.0, slope.y));
    float mirror = 0.03 + 0.72 * pow(1.0 - max(dot(-look, normal), 0.0), 3.4);
    vec3 mirrored = mirroredTowards(reflect(look, normal), 0.0), into = refract(look, vec3(0.0, 1.0, 0.0), 0.75);
    float sun = sunlight(place, normal, 1.0), through = Bed / max(-into.y, 0.3);
    vec3 swallowed = exp(-through * (1.0 - tone.rgb) * 1.7);
    vec3 glint = sunColor * sun * smoothstep(0.9965, 0.9996, dot(reflect(look, normal), sunDirection));
#ifdef FINE
    vec2 window = gl_FragCoord.xy / vec2(textureSize(scenery, 0));
    vec3 below = texture(scenery, window + vec2(slope.x, slope.y) * 0.7 / (1.0 + distance)).rgb;
    below *= swallowed * (1.0 + 1.2 * sun * gathered(point + into.xz * through));
    below += 0.05 * tone.rgb * (skyLight + 0.5 * sunColor * sun);
    result = vec4(mix(below, mirrored, mirror) + glint, 1.0);
#else
    vec3 water = tone.rgb * 0.5 * (skyLight + 0.5 * sunColor * sun);
    result = vec4(misted(mix(water, mirrored, mirror), place) + glint, max(0.35, mirror));
#endif
#else
    float dark = clamp(1.6 - 0.64 * (tone.r + tone.g + tone.b), 0.0, 1.0);      // such water mirrors best
    vec3 hue = mix(vec3(1), tone.rgb / max(max(tone.r, tone.g), max(tone.b, 0.01)), 0.35 * dark);
#ifdef LAKE
    // The air ruffles it here and leaves it smooth there.
    vec2 window = gl_FragCoord.xy / vec2(textureSize(scenery, 0)), covered = fwidth(point);
    float before = (view * vec4(place, 1.0)).w;                                 // metres ahead
    float gusts = smoothstep(0.36, 0.68, specks(point * 0.11 + time * 0.03) * 0.7 + specks(point * 0.31 - time * 0.05) * 0.3);
    vec2 waves = leaning(point, max(covered.x, covered.y));
    float deep = max(depthAt(window, before, place), 0.0);
    slope = waves * mix(0.011, 0.050, gusts) * smoothstep(0.0, 0.35, deep);
    normal = normalize(vec3(slope.x, 1.0, slope.y));

    // What lies below is bent by the waves, swallowed by the depth, and lit in a net that moves.
    vec2 bentTo = window + slope * min(deep, 1.0) * 0.7 / (1.0 + 0.35 * distance);
    float seen = depthAt(bentTo, before, place);
    if (seen < 0.0) { bentTo = window; seen = deep; }
    float sun = sunlight(place, vec3(0.0, 1.0, 0.0), 1.0);
    vec2 bed = point + place.xz * seen / max(-place.y, 0.1);
    vec3 left = exp(-seen * (0.2 + 1.7 * (1.0 - tone.rgb)));
    vec3 below = texture(scenery, bentTo).rgb * mix(1.0, 0.8, smoothstep(0.0, 0.06, seen));
    below *= 1.0 + 1.3 * sun * gathered(bed) * smoothstep(0.02, 0.25, seen) * smoothstep(30.0, 10.0, distance);
    vec3 murk = mix(vec3(0.13, 0.27, 0.30) * tone.rgb, vec3(0.12, 0.49, 0.49), 0.8 * byDay()) * (skyLight + 0.45 * sunColor * sun);
    vec3 surface = mix(misted(murk, place), below, left);

    vec3 mirrored = reflect(look, normal);
    mirrored.y = abs(mirrored.y);
    vec3 met = metBy(place, mirrored);
    float mirror = 0.03 + 0.90 * pow(1.0 - max(dot(-look, normal), 0.0), 3.2);
    mirror = mix(mirror, 1.0, 0.4 * dark * smoothstep(0.3, 1.8, deep)) * smoothstep(0.0, 0.08, deep);
    surface = mix(surface, mix(mirroredTowards(mirrored, 0.0), texture(scenery, met.xy).rgb * 0.94, met.z) * hue, mirror);

    // The sun breaks on the steepest ripples, and the sky on those that lean towards the eye.
    vec3 steep = normalize(vec3(3.0 * slope.x, 1.0, 3.0 * slope.y));
    surface += sunColor * sun * smoothstep(0.985, 0.999, dot(reflect(look, steep), sunDirection)) * smoothstep(0.02, 0.2, deep);
    surface += 0.22 * skyLight * smoothstep(0.35, 1.1, -dot(waves, normalize(look.xz))) * gusts * smoothstep(0.1, 0.6, deep);

    // A thin line of foam comes and goes where it laps at the shore, and a fainter one around what stands in it.
    float lap = deep + 0.025 * sin(time * 0.9 + 6.0 * specks(point * 0.4));
    float bubbles = specks(point * 9.0 + slope * 4.0) * 0.6 + specks(point * 23.0) * 0.4;
    float foam = smoothstep(0.11, 0.04, lap) * smoothstep(0.0, 0.015, deep) * smoothstep(0.30, 0.62, bubbles)
        * mix(0.75, 0.25, smoothstep(0.1, 0.4, tone.a));
    surface = mix(surface, misted(vec3(0.80, 0.84, 0.84) * (0.6 * skyLight + 0.4 * sunColor * sun), place), foam);
#else
    float depth = tone.a;
    vec3 shallow = vec3(0.45, 0.60, 0.54), deep = vec3(0.13, 0.27, 0.30);
    vec3 water = mix(shallow, deep, smoothstep(0.0, 0.9, depth)) * tone.rgb;
    water *= skyLight + sunColor * 0.5 * sunlight(place, normal, 1.0);

    float mirror = 0.05 + 0.87 * pow(1.0 - max(dot(-look, normal), 0.0), 2.6);
    mirror += (1.0 - mirror) * 0.6 * dark;
    vec3 mirrored = reflect(look, normal);
    mirrored.y = abs(mirrored.y) * mix(1.0, 0.3, dark);                          // dark water mirrors most of all what glows above the horizon
    vec3 surface = mix(water, mirroredTowards(mirrored, 0.0) * hue, mirror) * (1.0 + 1.5 * dark * slope.y);
    surface += sunColor * smoothstep(0.9985, 0.9997, dot(mirrored, sunDirection));
#endif

    // A low sun or moon lays one path onto the water, in streaks that lie across it, some wide and some narrow.
    vec2 ahead = normalize(sunDirection.xz), level = normalize(look.xz);
    float aside = dot(level, vec2(-ahead.y, ahead.x)), row = 90.0 * log(distance);
    float wide = 0.044 + 0.026 * sin(row * 0.41 + time * 0.4) + 0.02 * sin(row * 0.13 - time * 0.2);
    float path = exp(-aside * aside / (wide * wide)) * step(0.0, dot(level, ahead)) * smoothstep(0.65, 0.45, sunDirection.y);
    surface += sunColor * path * (0.25 + 0.75 * smoothstep(-0.5, 0.8, sin(row + 2.0 * sin(aside * 40.0 + time * 0.5) + time)));

#ifdef LAKE
    result = vec4(surface, 1.0);
#else
    // A pale line where the water laps at the shore.
    float lap = depth + 0.02 * wave(bent, vec2(0.7, 1.1), 1.0);
    surface = mix(surface, vec3(0.90, 0.91, 0.87) * tone.rgb, 0.45 * (1.0 - smoothstep(0.02, 0.12, lap)));

    float cover = mix(0.6, 0.97, smoothstep(0.0, 0.7, depth));
    result = vec4(misted(surface, place), max(cover, mirror) * smoothstep(0.0, 0.07, depth));
#endif
#endif
}
