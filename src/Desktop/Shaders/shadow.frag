// Only the depth counts; leaves let light through their holes, and between single hairs one sees as far as there is to see.

#include "holes.glsl"

in vec3 place;
centroid in vec4 uv;
centroid in vec4 tone;

uniform sampler2D mainTexture;

#if defined(FINE) && !defined(DEPTH) && defined(CALLED)
#define PARTS
#include "before.glsl"
#elif defined(FINE) && !defined(DEPTH) && !defined(PEOPLE)
#define OPENS
#include "before.glsl"
#endif

#if defined(FINE) && !defined(DEPTH) && defined(PEOPLE) && !defined(MONSTER) && !defined(HOLES)
#define COMBED
uniform vec4 color;
#endif

void main()
{
#ifdef OPENS
    if (isOpened(place)) discard;
#endif
#ifdef PARTS
    if (isPartedAbove(place)) discard;
#endif
#ifdef COMBED
    float hair = hairOf(1.0 - tone.a / max(color.a, 0.01));
    if (hair > 0.0 && combedAt(texture(mainTexture, uv.xy, -0.7).a, hair) < 0.5) discard;
#endif
#ifdef HOLES
    if (texture(mainTexture, uv.xy).a * tone.a < 0.5) discard;
#endif
}
