// Who comes too near to the camera vanishes as a whole, dot by dot, so that nothing must be sorted.

#ifdef CLOSE
#include "dots.glsl"

uniform float clearance;        // nearer than so many metres he is gone
flat in float apart;

bool isLeftOut(float trace)
{
    float stays = smoothstep(1.04, 1.14, apart / clearance) + trace;
    return dotHere() >= stays;
}
#endif
