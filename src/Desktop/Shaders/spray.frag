// Water that was thrown up: sheets that tear into threads the less of it there is, blue where it is deep and white with foam where it is torn.

#include "light.glsl"
#include "before.glsl"

in vec3 place;
centroid in vec3 facing;
centroid in vec4 uv;            // metres around and up
centroid in vec4 tone;          // how much foam; the opacity tells how much water there is

uniform float time;

out vec4 result;

float chance(vec2 at) { return fract(sin(dot(at, vec2(127.1, 311.7))) * 43758.5453); }

float noise(vec2 at)
{
    vec2 cell = floor(at), way = at - cell;
    way *= way * (3.0 - 2.0 * way);
    return mix(mix(chance(cell), chance(cell + vec2(1, 0)), way.x), mix(chance(cell + vec2(0, 1)), chance(cell + vec2(1, 1)), way.x), way.y);
}

void main()
{
    vec2 at = uv.xy + vec2(0.10 * sin(uv.y * 3.0 + uv.x), 0.0);
    float sheets = noise(vec2(at.x * 2.2, at.y * 1.1 - time * 4.0)), threads = noise(vec2(at.x * 11.0, at.y * 1.6 - time * 8.0));
    float hairs = noise(vec2(at.x * 30.0, at.y * 2.6 - time * 11.0));
    float body = 0.34 * sheets + 0.40 * threads + 0.26 * hairs;
    float water = 1.55 * tone.a - 2.1 * (1.0 - body) + 0.42;
    vec3 normal = normalize(gl_FrontFacing ? -facing : facing);
    float edge = 1.0 - abs(dot(normal, normalize(place)));

    // Foam lies along whatever tears, and runs in threads over what holds together.
    float foam = smoothstep(0.52, 0.78, body + 0.40 * (tone.r - 0.5)) + 0.8 * smoothstep(0.30, 0.02, water) + 0.5 * edge * edge;
    vec3 color = mix(vec3(0.03, 0.26, 0.58), vec3(0.22, 0.66, 0.94), smoothstep(0.25, 0.70, body + 0.25 * edge));
    color = mix(color, vec3(0.90, 0.97, 1.0), min(foam, 1.0));
    color *= 0.62 + 0.42 * sunOn(normal);
    float cover = smoothstep(0.0, 0.22, water) * mix(0.72, 0.96, min(foam, 1.0)) * openBefore(place) * calmBehind(place);
    result = vec4(misted(color, place), cover);
}
