// Lays the shade between things over the picture, smoothed along each surface. It is never black: light of all colours
// gets lost in it, warm light last.

#include "optics.glsl"

in vec2 uv;

uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    vec2 pixel = 1.0 / vec2(textureSize(mainTexture, 0));
    float here = aheadAt(uv), light = 0.0, all = 0.0001;
    for (int y = 0; y < 4; y++)
        for (int x = 0; x < 4; x++)
        {
            vec2 at = uv + (vec2(x, y) - 1.5) * pixel;
            float same = max(1.0 - abs(aheadAt(at) - here) / (0.03 * here + 0.05), 0.001);
            light += texture(mainTexture, at).r * same;
            all += same;
        }
    light = mix(light / all, 1.0, smoothstep(50.0, 90.0, here));
    result = vec4(mix(vec3(0.24, 0.17, 0.20), vec3(1), light), 1);
}
