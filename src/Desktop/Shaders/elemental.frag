// Bodies of water or fire, in the colours of the effects around them: deep where they face the eye, bright along their outline, and light runs over their scales.

#include "light.glsl"
#include "before.glsl"

in vec3 place;
centroid in vec3 facing;
centroid in vec4 uv;                     // along the back in metres, and around it
centroid in vec4 tone;                   // transparent where it is hot

uniform float time;

out vec4 result;

// Rows of scales that overlap, each brighter towards its round end, and broad plates along the belly.
float scales(vec2 at)
{
    if (min(at.y, 1.0 - at.y) < 0.14) return 0.3 + 0.7 * fract(at.x * 4.0);
    at *= vec2(5.5, 22.0);
    float row = floor(at.y), aside = at.y - row - 0.5;
    float share = fract(at.x + 0.5 * row + 1.6 * aside * aside);
    return share * share;
}

void main()
{
    // What is solid fades in dots, so it does that within a short way.
    if (4.0 * openBefore(place) - 1.5 < fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715))))) discard;
    vec3 normal = normalize(gl_FrontFacing ? -facing : facing);
    float edge = 1.0 - abs(dot(normal, normalize(place))), hot = 1.0 - tone.a;
    float runs = pow(0.5 + 0.5 * sin(uv.x * 2.2 - time * 9.0 + 2.0 * sin(uv.y * 12.0)), 6.0);
    float scale = scales(uv.xy) * (1.0 - hot);
    float heat = -0.66 + 0.24 * normal.y + 0.30 * sunOn(normal) + 0.62 * scale + 0.80 * edge * edge + 0.30 * runs + 1.1 * hot;
    vec3 color = max(tone.rgb, vec3(0.03));
    color = heat < 0.0 ? pow(color, vec3(1.0 - 0.6 * heat)) * (1.0 + heat) : pow(color, vec3(1.0 - min(heat, 0.95)));
    vec3 vaulted = normalize(normal + vec3(0.0, 0.5 * scale - 0.2, 0.0));          // every scale has its own glint, as what is wet has
    color += sunColor * pow(max(dot(vaulted, normalize(sunDirection - normalize(place))), 0.0), 40.0) * 0.8;
    result = vec4(misted(color, place), 1.0);
}
