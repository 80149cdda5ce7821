// Lays the shade between things over the picture, smoothed along each surface. It is never black: light of all colours
// gets lost in it, warm light last.

#include "optics.glsl"

in vec2 uv;

uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    float here = aheadAt(uv), light = 0.0, all = 0.0001;
    ivec2 corner = ivec2(floor(uv * vec2(textureSize(mainTexture, 0)) - 0.5)) - 1;
    for (int y = 0; y < 4; y++)
        for (int x = 0; x < 4; x++)
        {
            vec4 shade = texelFetch(mainTexture, clamp(corner + ivec2(x, y), ivec2(0), textureSize(mainTexture, 0) - 1), 0);
            float ahead = (shade.g * 255.0 + shade.b) / 255.0 * 100.0;
            float same = max(1.0 - abs(ahead - here) / (0.03 * here + 0.05), 0.001);
            light += shade.r * same;
            all += same;
        }
    light = mix(light / all, 1.0, smoothstep(50.0, 90.0, here));
    light = mix(light, 1.0, 0.85 * smoothstep(3.4, 2.2, here * max(optics.y / 0.55, 0.6)));  // near faces would look dirty
    result = vec4(mix(vec3(0.24, 0.17, 0.20), vec3(1), light), 1);
}
