// Molten iron that runs between banks, a hand's breadth below them: plates of black slag drift on it and part over its glow, which is
// hottest where it runs quickest. What turns away from the eye shows the bank's inner side instead, lit from below.

#include "light.glsl"
#include "grain.glsl"

in vec3 place;
centroid in vec3 facing;        // across the stream
centroid in vec4 uv;            // metres along the stream, and from its middle
centroid in vec4 tone;          // in red, metres from its middle to its banks

uniform float time;

out vec4 result;

const float Deep = 0.17;        // metres from its brink down to the iron

// From dark red to pale gold.
vec3 glowing(float heat)
{
    vec3 red = mix(vec3(0.16, 0.015, 0.01), vec3(0.86, 0.17, 0.015), smoothstep(0.0, 0.45, heat));
    return mix(mix(red, vec3(1.0, 0.54, 0.12), smoothstep(0.5, 1.0, heat)), vec3(1.0, 0.82, 0.42), smoothstep(1.0, 1.4, heat));
}

#ifdef FINE
// How far a place lies within a plate of slag, and the plate's own number.
vec2 plate(vec2 at)
{
    vec2 cell = floor(at), share = fract(at);
    float nearest = 9.0, next = 9.0, number = 0.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            vec2 other = vec2(x, y), own = cell + other;
            vec2 sway = 0.12 * sin(time * 0.5 + 6.3 * vec2(scatter(own + 3.0), scatter(own + 29.0)));
            float distance = length(other + 0.5 + 0.7 * (vec2(scatter(own), scatter(own + 17.0)) - 0.5) + sway - share);
            if (distance < nearest) number = scatter(own + 41.0);
            next = min(next, max(nearest, distance));
            nearest = min(nearest, distance);
        }
    return vec2(next - nearest, number);
}
#endif

void main()
{
    vec3 look = normalize(place), across = normalize(facing), ahead = vec3(-across.z, 0.0, across.x);
    ahead *= sign(dFdx(uv.x) * dot(dFdx(place), ahead) + dFdy(uv.x) * dot(dFdy(place), ahead));
    vec2 slide = Deep / max(-look.y, 0.12) * vec2(dot(look, ahead), dot(look, across)), at = uv.xy + slide;
    float bank = tone.r, wall = clamp((abs(at.y) - bank) / max(abs(slide.y), 0.001), 0.0, 1.0);
    at = mix(at, uv.xy, wall);
    float middle = 1.0 - at.y * at.y / (bank * bank);

#ifdef FINE
    vec2 drifting = vec2(at.x - 0.16 * time, at.y);
    float current = specks(drifting * vec2(0.7, 1.1) + 5.0), rough = specks(drifting * 19.0), far = told(uv.xy * 5.0);
    vec2 slag = plate(drifting * vec2(2.7, 3.9) + 0.35 * vec2(specks(drifting * 7.0), specks(drifting * 7.0 + 31.0)));
    float open = (0.03 + 0.34 * smoothstep(0.25, 0.8, current) * middle) * (0.6 + 0.8 * slag.y);
    float parted = 1.0 - smoothstep(open, open + 0.07, slag.x + 0.06 * (rough - 0.5));
    float heat = (0.30 + 0.55 * middle + 0.35 * current) * (0.72 + 0.28 * smoothstep(open, 0.0, slag.x)) + 0.08 * sin(time * 1.7 + 5.0 * current);
    // It runs in threads.
    heat += 0.85 * (specks(drifting * vec2(2.6, 9.0) + 1.6 * specks(drifting * 3.7 - 0.2 * time)) - 0.55);
    vec3 crust = vec3(0.15, 0.115, 0.12) * (0.4 + 0.9 * rough * specks(drifting * 41.0)) * (0.7 + 0.6 * slag.y)
        * (lightAround(vec3(0, 1, 0)) + 0.4 * sunColor);
    crust += vec3(0.62, 0.085, 0.01) * exp(-9.0 * max(slag.x - open, 0.0)) * (0.35 + 0.65 * middle);      // thin at its rims
    vec3 color = mix(vec3(0.42, 0.085, 0.015) * (0.5 + 0.8 * middle), mix(crust, glowing(heat), parted), max(far, 0.35));
#else
    float thread = sin(at.x * 5.0 - time + 2.0 * sin(at.y * 9.0)) * sin(at.y * 12.0 + sin(at.x * 3.0));
    vec3 color = mix(vec3(0.10, 0.05, 0.05), glowing(middle), smoothstep(0.5, 0.0, abs(thread)));
#endif
    vec3 side = vec3(0.05, 0.035, 0.04) + vec3(0.75, 0.15, 0.02) * exp(-5.0 * wall);
    result = vec4(misted(mix(color, side, step(0.001, wall)), place), 1.0);
}
