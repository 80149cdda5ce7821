// Water that was thrown up: clear and deep at its foot; higher up foam runs over it in a net, of which at last only the threads are left.

#include "light.glsl"
#include "before.glsl"

in vec3 place;
centroid in vec3 facing;
centroid in vec4 uv;            // turns around the middle, metres from the ground along the sheet
centroid in vec4 tone;          // red: how far up it is, from 0 at the ground to 1 where nothing is left

uniform float time;

out vec4 result;

// All that follows closes around the middle after so many cells.
vec2 chances(vec2 cell, float around)
{
    cell.x = mod(cell.x, around);
    return fract(sin(vec2(dot(cell, vec2(127.1, 311.7)), dot(cell, vec2(269.5, 183.3)))) * 43758.5453);
}

float noise(float around, float high, float pace)
{
    vec2 at = vec2(uv.x * around, uv.y * high - time * pace), cell = floor(at), way = at - cell;
    way *= way * (3.0 - 2.0 * way);
    return mix(mix(chances(cell, around).x, chances(cell + vec2(1, 0), around).x, way.x),
        mix(chances(cell + vec2(0, 1), around).x, chances(cell + vec2(1, 1), around).x, way.x), way.y);
}

// How far it is from the threads between the bubbles: 0 on them.
float bubbles(float around, float high, float pace, vec2 bent)
{
    vec2 at = vec2(uv.x * around, uv.y * high - time * pace) + bent;
#ifdef FINE
    vec2 cell = floor(at);
    float nearest = 9.0, next = 9.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            vec2 other = cell + vec2(x, y), way = other + chances(other, around) - at;
            float away = dot(way, way);
            next = min(next, max(nearest, away));
            nearest = min(nearest, away);
        }
    return sqrt(next) - sqrt(nearest);
#else
    return abs(sin(3.0 * at.x + 2.0 * sin(2.0 * at.y)) * sin(3.0 * at.y + 2.0 * sin(2.0 * at.x)));
#endif
}

void main()
{
    float gush = noise(11.0, 0.7, 1.8), froth = noise(26.0, 1.7, 3.0), streak = noise(70.0, 1.1, 3.6);
    // Some of it is clean water up to its edge, and some is white from its foot on.
    float torn = tone.r + 0.75 * (froth - 0.5) + 0.50 * (gush - 0.5);
    vec2 bent = 2.2 * vec2(froth, gush) + 0.6 * streak;
    float large = bubbles(38.0, 2.8, 3.2, bent) - 0.3, small = bubbles(170.0, 12.0, 13.0, 4.0 * bent) - 0.3;
    float white = torn + 0.75 * (streak - 0.5) - 0.30 * small - 0.32 * large;
    float foam = max(smoothstep(0.48, 0.98, white), 0.7 * streak * smoothstep(0.16, 0.0, tone.r - 0.12 * froth));

    vec3 normal = normalize(gl_FrontFacing ? -facing : facing);
    float edge = 1.0 - abs(dot(normal, normalize(place))), sun = sunOn(normal);
    // Light shines through where the water is thin; on its folds the sky glints.
    float thin = smoothstep(0.25, 0.85, 0.45 * gush + 0.35 * streak + 0.45 * tone.r);
    vec3 water = mix(vec3(0.02, 0.17, 0.26), vec3(0.13, 0.55, 0.64), thin) * (0.75 + 0.35 * sun);
    water += vec3(0.42, 0.55, 0.60) * smoothstep(0.72, 0.95, streak) * (0.3 + 0.7 * edge);
    vec3 froths = vec3(0.80, 0.91, 0.94) * (0.72 - 0.38 * small + 0.16 * (streak - 0.5) + 0.20 * sun);
    // Towards the edge only threads are left, and then drops.
    float left = smoothstep(1.18, 0.86, torn + 0.42 * small + 0.70 * (streak - 0.5)) * smoothstep(1.0, 0.90, tone.r);
    float cover = max(smoothstep(0.95, 0.55, torn) * (0.68 + 0.24 * edge), foam) * left * smoothstep(0.0, 0.05, tone.r + 0.04 * froth);
    result = vec4(misted(mix(water, froths, foam), place), cover * openBefore(place) * calmBehind(place));
}
