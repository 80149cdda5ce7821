// Only the depth counts; leaves let light through their holes.

in vec3 place;
centroid in vec4 uv;
centroid in vec4 tone;

uniform sampler2D mainTexture;

#if defined(FINE) && !defined(DEPTH) && !defined(PEOPLE)
#define OPENS
#include "before.glsl"
#endif

void main()
{
#ifdef OPENS
    if (isOpened(place)) discard;
#endif
#ifdef HOLES
    if (texture(mainTexture, uv.xy).a * tone.a < 0.5) discard;
#endif
}
