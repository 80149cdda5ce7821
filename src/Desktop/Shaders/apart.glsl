// Who comes too near to the camera vanishes as a whole, dot by dot, so that nothing must be sorted.

#ifdef CLOSE
uniform float clearance;        // nearer than so many metres he is gone
flat in float apart;

bool isLeftOut(float trace)
{
    float stays = smoothstep(1.04, 1.14, apart / clearance) + trace;
    return fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) >= stays;
}
#endif
