// Falling water: two layers of threads, of which one overtakes the other. The opacity of the vertex colour tells how much water there is;
// where it is little, it tears.

#include "light.glsl"

in vec3 place;
centroid in vec3 facing;
centroid in vec4 uv;
centroid in vec4 tone;

uniform float time;
uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    vec4 veil = texture(mainTexture, uv.xy - vec2(0.0, 0.30 * time));
    float threads = texture(mainTexture, uv.xy * vec2(2.3, 0.8) + vec2(0.37, -0.42 * time)).a;
    float locks = texture(mainTexture, uv.xy * vec2(0.55, 0.30) + vec2(0.11, -0.10 * time)).a;     // as broad as they are seen from afar
    float body = 0.30 * veil.a + 0.20 * threads + 0.20 * veil.r + 0.30 * locks;     // water comes down in gushes

    float lit = min(0.75 * dot(skyLight + sunColor * (0.85 + 0.35 * dot(normalize(facing), sunDirection)), vec3(0.333)), 1.06);
    vec3 water = mix(vec3(0.44, 0.63, 0.74), vec3(1), smoothstep(0.30, 0.68, body + 0.40 * (tone.r - 0.6)));
    float cover = smoothstep(0.0, 0.5, 1.45 * tone.a - 1.2 * (1.0 - body));
    result = vec4(misted(water * lit, place), 0.97 * cover);
}
