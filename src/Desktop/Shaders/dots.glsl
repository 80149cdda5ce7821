// What vanishes does so dot by dot, so that nothing must be sorted. The dots lie even, and none has its like beside it.

#ifndef DOTS
#define DOTS
float dotHere() { return fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))); }
#endif
