// Effects never hide whom the camera follows: what lies between him and the eye opens around his body, and what hangs right
// before the eye fades.

#ifdef FINE
uniform vec4 hero;              // his breast, seen from the eye; the last number is 0 when there is nobody

float openBefore(vec3 place)
{
    if (hero.w == 0.0) return 1.0;
    float away = length(hero.xyz);
    vec3 ahead = hero.xyz / away;
    float depth = dot(place, ahead);
    vec3 aside = place * (away / max(depth, 0.01)) - hero.xyz;
    vec2 body = vec2(dot(aside, normalize(vec3(-ahead.z, 0, ahead.x))) / 0.62, (aside.y + 0.42) / 1.12);
    return (1.0 - smoothstep(1.0, 0.45, dot(body, body)) * smoothstep(0.05, 0.45, away - depth)) * smoothstep(0.3, 0.6, depth / away);
}
#else
float openBefore(vec3 place) { return 1.0; }
#endif
