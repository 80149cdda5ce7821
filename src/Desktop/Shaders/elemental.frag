// Bodies of water or fire. Water is deep where it faces the eye and bright along its outline; a net of light and foam runs over its wet
// scales. A MOLTEN body is black plates over embers, which show between them and wherever it is torn open. Both run out into rags
// towards the tip of their tail.

#include "light.glsl"
#include "before.glsl"
#include "dots.glsl"
#include "grain.glsl"

in vec3 place;
centroid in vec3 facing;
// Along the back in metres, and around it. What has no scales lies before 0, locks of a mane from -2 to their tips at -3, and a tail that runs
// out begins at 100.
centroid in vec4 uv;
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

#ifdef MOLTEN
const float Bossed = 0.7;       // how much of their scales' relief is seen
#else
const float Bossed = 0.75;
#endif

// Threads that part and join as light does on the bed of a river, bright at 1. They run along the body and close around it.
float net(vec2 at)
{
    float along = at.x * 1.5 - time * 3.4, around = at.y * 12.56637;
    float threads = sin(along + 1.7 * sin(around + 0.6 * along)) + sin(1.6 * along + 2.1 * sin(around - 0.8 * along) + 2.0);
    return 1.0 - min(abs(threads), 1.0);
}

void main()
{
    if (isPartedAbove(place)) discard;
    float thread = net(uv.xy), ragged = thread + 0.35 - 1.6 * step(99.0, uv.x) * smoothstep(106.0, 99.5, uv.x);
    // A mane streams in threads that part towards their tips.
    float lock = step(uv.x, -1.95) * (-2.0 - uv.x), strand = 0.5 + 0.5 * sin(uv.y * 18.84956 + 1.6 * sin(lock * 6.0 - time * 7.0 + uv.y * 6.28318));
    if (ragged < 0.0 || strand < 1.05 * smoothstep(0.30, 1.0, lock)) discard;
    vec3 normal = normalize(gl_FrontFacing ? -facing : facing), way = normalize(place);
    float hot = 1.0 - tone.a, edge = 1.0 - abs(dot(normal, way)), scale = scales(uv.xy);
    float scaly = step(0.001, uv.x) * tone.a;
    float runs = pow(0.5 + 0.5 * sin(uv.x * 2.2 - time * 9.0 + 2.0 * sin(uv.y * 12.0)), 6.0);
    float gleam = pow(max(dot(normal, normalize(sunDirection - way)), 0.0), 32.0) * mix(1.0, 1.4 * scale, scaly);
#ifdef FINE
    float relief = fwidth(scale) < 0.5 ? 0.022 * scale * scale * scaly : 0.0;                      // between two scales lies no slope, but a step
    normal = normalize(mix(normal, embossed(normal, place, relief), Bossed * told(uv.xy * vec2(5.5, 22.0))));
#endif
    float lit = sunOn(normal);
    vec3 color = max(tone.rgb, vec3(0.03));
#ifdef MOLTEN
    float torn = 0.5 + 0.5 * sin(uv.x * 1.7 + 2.2 * sin(uv.y * 9.0 + uv.x * 0.6));
    float ember = scaly * exp(-scale * mix(16.0, 3.2, torn * torn)) * (0.35 + 0.65 * torn + 0.6 * runs);
    color *= lightAround(normal) * 1.1 + sunColor * lit;
    color += vec3(1.0, 0.30, 0.08) * edge * edge * edge + sunColor * gleam * 0.5;
    color += vec3(1.0, 0.20, 0.03) * min(ember * 1.6, 1.2) + vec3(0.3, 0.55, 0.15) * smoothstep(0.45, 1.0, ember);
    color = mix(color, max(tone.rgb, vec3(0.03)) * (0.95 + 0.35 * hot + 0.5 * runs), smoothstep(0.05, 0.5, hot));
    color += vec3(1.0, 0.42, 0.08) * smoothstep(0.25, 0.0, ragged);
#else
    float foam = scaly * pow(thread, 5.0), rag = smoothstep(0.22, 0.0, ragged);
    // Dark below the next scale, and bright along its rim.
    float seam = scaly * (exp(-9.0 * scale) - 0.55 * smoothstep(0.62, 0.95, scale));
    float heat = -1.05 + 0.34 * normal.y + 0.72 * lit - 0.8 * seam + 1.05 * edge * edge + 0.75 * foam + 1.2 * hot + rag;
    color = heat < 0.0 ? pow(color, vec3(1.0 - 0.6 * heat)) * (1.0 + 0.7 * heat) : pow(color, vec3(1.0 - min(heat, 0.95)));
    // It is as wet as a carp's back: the bright air above the horizon lies on it, and the sun in hard lights.
    float mirrored = reflect(way, normal).y;
    color += vec3(0.62, 0.88, 1.0) * (gleam + (0.16 + 0.7 * edge * edge) * smoothstep(0.0, 0.14, mirrored) * exp(-2.2 * max(mirrored, 0.0)));
#endif
    result = vec4(misted(color * (0.4 + 0.6 * calmBehind(place)), place), 1.0);
}
