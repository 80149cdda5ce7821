// Ground: a painting of the whole place from above, and over it the grain of what lies there. The painting's opacity
// tells where it is paved. Steep ground is rock; most pieces have none, and need not look for its grain.

#include "light.glsl"

in vec3 place;
in vec3 facing;
in vec4 uv;

uniform vec3 eye;
uniform sampler2D mainTexture;
uniform sampler2D grain;        // half bright changes nothing: grass and earth in red, paving in green, rock in blue
uniform sampler2D lightMap;

out vec4 result;

void main()
{
    vec3 normal = normalize(facing);
    vec3 spot = place + eye;
    vec4 painted = texture(mainTexture, uv.xy);

    vec2 near = texture(grain, spot.xz * 0.2).rg;
    float soft = mix(near.r, texture(grain, spot.zx * 0.051).r, 0.45);
    float surfaceGrain = mix(soft, near.g, smoothstep(0.3, 0.7, painted.a));
#ifdef STEEP
    float rock = mix(texture(grain, spot.xy * 0.07).b, texture(grain, spot.zy * 0.07).b, smoothstep(0.35, 0.65, abs(normal.x) / (abs(normal.x) + abs(normal.z) + 0.001)));
    surfaceGrain = mix(surfaceGrain, rock, smoothstep(0.90, 0.72, normal.y));
#endif
    vec3 surface = painted.rgb * (0.5 + surfaceGrain);

    vec4 baked = texture(lightMap, uv.zw);
    float sun = sunOn(normal) * sunlight(place, normal, baked.a);
    vec3 light = lightAround(normal) * baked.rgb + sunColor * sun;
    result = vec4(misted(surface * light, place), 1.0);
}
