// Everything solid: cloth, skin, rock, wood, leaves. Two soft tones of light, and a bright edge towards the sun.

#include "light.glsl"

in vec3 place;
in vec3 facing;
in vec2 uv;
in vec2 lightUv;
in vec4 tone;

uniform vec4 color;
uniform float feature;          // how clearly the bright edge shows
uniform sampler2D mainTexture;
uniform sampler2D lightMap;     // what comes from the sky; its opacity is what comes from the sun

out vec4 result;

void main()
{
    vec4 surface = texture(mainTexture, uv) * tone * color;
#ifdef HOLES
    if (surface.a < 0.5) discard;
#endif
#ifdef WIND
    // A crown is lit as a whole, and leaves let light through: seen from behind they are only a little darker.
    vec3 normal = normalize(facing);
    float sun = smoothstep(-0.5, 0.6, dot(normal, sunDirection));
    if (gl_FrontFacing) surface.rgb *= 0.75;
#else
    vec3 normal = normalize(gl_FrontFacing ? -facing : facing);
    float sun = smoothstep(-0.15, 0.5, dot(normal, sunDirection));
#endif
    vec4 baked = texture(lightMap, lightUv);
    if (sun > 0.0) sun *= sunlight(place, normal, baked.a);

    vec3 around = mix(groundLight, skyLight, normal.y * 0.5 + 0.5) * baked.rgb;
    vec3 light = around + sunColor * sun;

    vec3 look = normalize(-place);
    float edge = 1.0 - max(dot(normal, look), 0.0);
    light += sunColor * feature * smoothstep(0.55, 0.9, edge) * (0.25 + 0.75 * sun);

    result = vec4(misted(surface.rgb * light, place), surface.a);
}
