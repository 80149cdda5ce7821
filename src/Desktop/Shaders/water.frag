// Still water: clear at the shore and dark where it is deep, with small ripples that drift. The opacity of the vertex
// colour tells how deep it is, from 0 at the shore to 1.

#include "light.glsl"

in vec3 place;
in vec4 tone;

uniform vec3 eye;
uniform float time;
uniform vec4 color;

out vec4 result;

float wave(vec2 point, vec2 direction, float speed)
{
    return cos(dot(point, direction) + time * speed);
}

void main()
{
    float distance = length(place);
    vec3 look = place / distance;
    vec2 point = place.xz + eye.xz;
    vec2 bent = point + 0.35 * vec2(sin(point.y * 0.9 + time * 0.3), cos(point.x * 0.8 - time * 0.25));

    vec2 slope = vec2(0.8, 0.6) * wave(bent, vec2(1.9, 1.4), 1.1) + vec2(-0.5, 0.9) * wave(bent, vec2(-1.6, 2.9), 1.4)
        + vec2(0.9, -0.4) * wave(bent, vec2(4.7, -2.1), 2.0) + vec2(0.3, 1.0) * wave(bent, vec2(1.5, 5.3), 2.3);
    vec3 normal = normalize(vec3(slope * 0.045 / (1.0 + distance * 0.02), 1.0).xzy);

    float depth = tone.a;
    vec3 shallow = vec3(0.42, 0.58, 0.53), deep = vec3(0.10, 0.22, 0.26);
    vec3 water = mix(shallow, deep, smoothstep(0.0, 0.9, depth)) * tone.rgb * color.rgb;
    water *= skyLight + sunColor * 0.5 * sunlight(place, normal, 1.0);

    float mirror = 0.04 + 0.96 * pow(1.0 - max(dot(-look, normal), 0.0), 5.0);
    vec3 mirrored = reflect(look, normal);
    vec3 sky = mix(mistColor, skyLight, clamp(mirrored.y * 1.4, 0.0, 1.0));
    vec3 surface = mix(water, sky, mirror);
    surface += sunColor * smoothstep(0.992, 0.999, dot(mirrored, sunDirection));

    // A pale line where the water laps at the shore.
    float lap = depth + 0.025 * wave(bent, vec2(0.7, 1.1), 1.0);
    surface = mix(surface, vec3(0.93, 0.93, 0.88), 0.45 * (1.0 - smoothstep(0.03, 0.07, lap)));

    float cover = smoothstep(0.0, 0.05, depth) * mix(0.62, 0.97, smoothstep(0.0, 0.8, depth));
    result = vec4(misted(surface, place), max(cover, mirror) * color.a * smoothstep(0.0, 0.02, depth));
}
