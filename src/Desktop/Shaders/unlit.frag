// Shown as it is painted; only the mist lies over it.

#include "light.glsl"
#include "apart.glsl"

in vec3 place;
centroid in vec4 uv;
centroid in vec4 tone;

uniform sampler2D mainTexture;

out vec4 result;

void main()
{
#ifdef CLOSE
    if (isLeftOut(0.0)) discard;
#endif
    vec4 surface = texture(mainTexture, uv.xy) * tone;
#ifdef HOLES
    if (surface.a < 0.5) discard;
    surface.a = 1.0;                // the sky comes later: half of nothing would be black
#endif
    result = vec4(misted(surface.rgb, place), surface.a);
}
