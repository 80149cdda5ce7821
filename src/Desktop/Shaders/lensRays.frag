// The sun's light comes in rays, which whatever stands before it cuts.

#include "dots.glsl"

in vec2 uv;

uniform sampler2D mainTexture;
uniform vec4 sunPlace;          // in the picture, and how clearly rays are seen

out vec4 result;

const int Steps = 14;

void main()
{
    vec4 light = texture(mainTexture, uv);
    // Each pixel begins somewhere else on its way to the sun, or one would see the steps.
    vec2 size = vec2(textureSize(mainTexture, 0)), way = (sunPlace.xy - uv) / float(Steps);
    float start = dotHere();
    vec3 rays = vec3(0);
    for (int i = 0; i < Steps; i++)
    {
        vec2 spot = uv + way * (float(i) + start);
        vec2 away = (spot - sunPlace.xy) * vec2(size.x / size.y, 1.0);
        rays += texture(mainTexture, spot).rgb * smoothstep(0.45, 0.0, length(away));
    }
    result = light + vec4(rays * (2.6 / float(Steps)) * sunPlace.z, 0);
}
