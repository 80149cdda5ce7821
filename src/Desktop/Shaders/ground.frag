// Ground: a painting of the whole place from above, and over it the grain of what lies there. The painting's opacity
// tells what it is paved with: nothing, from about 0.5 cobbles, from about 0.8 slabs. Steep ground is rock; most pieces
// have none, and need not look for its grain.

#include "light.glsl"
#include "grain.glsl"

in vec3 place;
centroid in vec3 facing;
centroid in vec4 uv;

uniform vec3 eye;
uniform sampler2D mainTexture;
uniform sampler2D grain;        // half bright changes nothing: grass and earth in red, slabs in green, rock in blue, cobbles in the opacity
uniform sampler2D lightMap;

#if defined(FINE) && defined(STEEP)
#include "rock.glsl"
#endif

out vec4 result;

void main()
{
    vec3 normal = normalize(facing);
    vec3 spot = place + eye;
    vec4 painted = texture(mainTexture, uv.xy);

    vec4 near = texture(grain, spot.xz * 0.2);
    float wide = texture(grain, spot.zx * 0.051).r;
    float stones = mix(near.a, near.g, smoothstep(0.65, 0.8, painted.a));
    float paved = smoothstep(0.2, 0.42, painted.a);
    float soft = 0.5 + 1.35 * (mix(near.r, wide, 0.45) - 0.5);
    float surfaceGrain = mix(soft, stones + 0.3 * (wide - 0.5), paved);
#ifdef STEEP
    float rock = mix(texture(grain, spot.xy * 0.07).b, texture(grain, spot.zy * 0.07).b, smoothstep(0.35, 0.65, abs(normal.x) / (abs(normal.x) + abs(normal.z) + 0.001)));
    surfaceGrain = mix(surfaceGrain, rock, smoothstep(0.90, 0.72, normal.y));
#endif
    vec3 surface = painted.rgb * (0.5 + surfaceGrain);
    // Blades in the sun are yellow, those between them blue.
    float green = smoothstep(0.0, 0.07, painted.g - painted.r) * (1.0 - paved);
    surface *= 1.0 + green * (smoothstep(0.38, 0.62, soft) - 0.5) * vec3(0.12, 0.03, -0.14);
    vec3 joint = mix(vec3(1.0, 0.94, 0.84), vec3(0.92, 1.02, 0.74), smoothstep(0.46, 0.6, wide));                         // earth, or moss
    surface *= mix(vec3(1.0), mix(joint, vec3(1.03, 1.0, 0.96), smoothstep(0.2, 0.5, stones)), paved);

    vec4 baked = texture(lightMap, uv.zw);
#ifdef FINE
    // Stones and tufts stand out from what lies between them, and worn slabs gleam towards the sun.
    normal = embossed(normal, place, mix(0.05 * surfaceGrain, 0.03 * stones, paved) * smoothstep(40.0, 10.0, length(place)));
#ifdef STEEP
    float cliff = smoothstep(0.86, 0.72, normalize(facing).y);
    if (cliff > 0.0)
    {
        vec3 rocky = painted.rgb, split = normalize(facing);
        weather(rocky, split);
        surface = mix(surface, rocky, cliff);
        normal = normalize(mix(normal, split, cliff));
    }
#endif
#endif
    float sun = sunOn(normal) * sunlight(place, normal, baked.a);
    vec3 light = lightAround(normal) * baked.rgb + sunColor * sun;
    vec3 seen = surface * light;
#ifdef FINE
    vec3 watcher = normalize(-place);
    float glance = max(dot(normalize(watcher + sunDirection), normal), 0.0), grazing = 1.0 - max(dot(watcher, normal), 0.0);
    seen += paved * smoothstep(0.3, 0.6, surfaceGrain) * (sunColor * sun * 0.22 * pow(glance, 24.0) + 0.25 * grazing * grazing * grazing * skyLight * baked.rgb);
    seen += surface * flashOn(place, normal);
#endif
    result = vec4(shown(misted(seen, place)), 1.0);
}
