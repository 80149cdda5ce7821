// While the player's own fights, effects are thin around him: where a blade is still near the hand that leads it, its paint lets him be
// seen, and it grows dense towards whom it strikes. Needs before.glsl.

#ifdef FINE
uniform vec4 spotlight;         // the last number is how much he stands out from those he fights

float thinAround(vec3 place)
{
    return 1.0 - 0.35 * spotlight.w * smoothstep(1.1, 0.6, length((place - hero.xyz) * vec3(1.0, 0.7, 1.0)));
}
#else
float thinAround(vec3 place) { return 1.0; }
#endif
