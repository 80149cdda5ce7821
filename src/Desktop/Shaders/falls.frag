// Falling water: two layers of threads, of which one overtakes the other. The opacity of the vertex colour tells how much water there is; where it is little, it tears.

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
    float veil = texture(mainTexture, uv.xy - vec2(0.0, 0.30 * time)).a;
    float threads = texture(mainTexture, uv.xy * vec2(2.3, 0.8) + vec2(0.37, -0.42 * time)).a;
    float heavy = texture(mainTexture, uv.xy * vec2(0.6, 0.33) + vec2(0.11, -0.21 * time)).a;      // water comes down in gushes
    float body = 0.42 * veil + 0.34 * threads + 0.24 * heavy;

    float lit = min(0.75 * dot(skyLight + sunColor * (0.85 + 0.35 * dot(normalize(facing), sunDirection)), vec3(0.333)), 1.06);
    vec3 water = mix(vec3(0.30, 0.54, 0.68), vec3(1), smoothstep(0.28, 0.72, body + 0.45 * (tone.r - 0.6)));
    float cover = smoothstep(0.0, 0.3, 1.35 * tone.a - 1.5 * (1.0 - body));
    result = vec4(misted(water * lit, place), 0.97 * cover);
}
