// Who is in the way fades dot by dot, so that nothing must be sorted.

#ifdef FADING
#include "dots.glsl"

uniform float presence;         // 0 is gone

bool isLeftOut(float trace) { return dotHere() >= presence + trace; }
#endif
