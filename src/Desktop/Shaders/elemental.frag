// Bodies of water or fire. Water is deep where it faces the eye, bright along its outline, and light runs over its wet scales. A MOLTEN
// body is black plates over embers, which show between them and wherever it is torn open.

#include "light.glsl"
#include "before.glsl"
#include "dots.glsl"
#include "grain.glsl"

in vec3 place;
centroid in vec3 facing;
centroid in vec4 uv;            // along the back in metres, and around it; what has no scales lies before 0
centroid in vec4 tone;          // transparent where it is hot

uniform float time;

out vec4 result;

// Rows of scales that overlap, each from its root at 0 to its round end at 1, and broad plates along the belly.
float scales(vec2 at)
{
    if (min(at.y, 1.0 - at.y) < 0.14) return fract(at.x * 4.0);
    at *= vec2(5.5, 22.0);
    float row = floor(at.y), aside = at.y - row - 0.5;
    return fract(at.x + 0.5 * row + 1.6 * aside * aside);
}

void main()
{
    // What is solid fades in dots, so it does that within a short way.
    if (4.0 * openAbove(place) - 1.5 < dotHere()) discard;
    vec3 normal = normalize(gl_FrontFacing ? -facing : facing), way = normalize(place);
    float hot = 1.0 - tone.a, edge = 1.0 - abs(dot(normal, way)), scale = scales(uv.xy);
    float scaly = step(0.001, uv.x) * tone.a;
    float runs = pow(0.5 + 0.5 * sin(uv.x * 2.2 - time * 9.0 + 2.0 * sin(uv.y * 12.0)), 6.0);
    float gleam = pow(max(dot(normal, normalize(sunDirection - way)), 0.0), 32.0) * mix(1.0, 1.4 * scale, scaly);
#ifdef FINE
    normal = normalize(mix(normal, embossed(normal, place, 0.022 * scale * scale * scaly), 0.7 * told(uv.xy * vec2(5.5, 22.0))));
#endif
    float lit = sunOn(normal);
    vec3 color = max(tone.rgb, vec3(0.03));
#ifdef MOLTEN
    float torn = 0.5 + 0.5 * sin(uv.x * 1.7 + 2.2 * sin(uv.y * 9.0 + uv.x * 0.6));
    float ember = scaly * exp(-scale * mix(16.0, 3.2, torn * torn)) * (0.35 + 0.65 * torn + 0.6 * runs);
    color *= lightAround(normal) * 1.1 + sunColor * lit;
    color += vec3(0.5, 0.16, 0.06) * edge * edge * edge + sunColor * gleam * 0.5;
    color += vec3(1.0, 0.20, 0.03) * min(ember * 1.6, 1.2) + vec3(0.3, 0.55, 0.15) * smoothstep(0.45, 1.0, ember);
    color = mix(color, max(tone.rgb, vec3(0.03)) * (0.95 + 0.35 * hot + 0.5 * runs), smoothstep(0.05, 0.5, hot));
#else
    float heat = -0.80 + 0.42 * normal.y + 0.62 * lit + 0.42 * scale * scale * scaly + 0.85 * edge * edge + 0.25 * runs + 1.1 * hot;
    color = heat < 0.0 ? pow(color, vec3(1.0 - 0.6 * heat)) * (1.0 + 0.8 * heat) : pow(color, vec3(1.0 - min(heat, 0.95)));
    // Wet backs mirror the sky.
    color += sunColor * gleam * 0.9 + skyLight * vec3(0.34, 0.46, 0.50) * smoothstep(0.15, 1.0, normal.y) * mix(1.0, scale, scaly);
#endif
    result = vec4(misted(color, place), 1.0);
}
