// Nothing hides whom the camera follows: what lies between him and the eye opens around his body, and what hangs right
// before the eye fades. A great art is calmer right behind him, so that he stands out from it.

#ifdef FINE
#include "dots.glsl"

uniform vec4 hero;              // his breast, seen from the eye; the last number is 0 when there is nobody
uniform vec3 daylight;          // what a great art leaves of it

// Where in his picture a place is seen: at 1 it leaves his body. The last number is how many metres it lies before him.
vec3 fromHim(vec3 place)
{
    float away = length(hero.xyz);
    vec3 ahead = hero.xyz / away;
    float depth = dot(place, ahead);
    vec3 aside = place * (away / max(depth, 0.01)) - hero.xyz;
    return vec3(dot(aside, normalize(vec3(-ahead.z, 0, ahead.x))) / 0.62, (aside.y + 0.42) / 1.12, away - depth);
}

// How much of his body a place hides, and how far it lies on the way to him.
vec2 before(vec3 place)
{
    vec3 body = fromHim(place);
    return vec2(smoothstep(1.0, 0.45, dot(body.xy, body.xy)) * smoothstep(0.05, 0.45, body.z), 1.0 - body.z / length(hero.xyz));
}

// How much an effect shines there, so that what is right behind him does not drown him.
float calmBehind(vec3 place)
{
    vec3 body = fromHim(place);
    float near = smoothstep(5.0, 0.9, dot(body.xy, body.xy)) * smoothstep(0.1, 0.7, -body.z);
    return 1.0 - 0.95 * hero.w * (1.0 - daylight.r) * near;
}

// How much of an effect is left there, so that nothing lies before him.
float openBefore(vec3 place)
{
    if (hero.w == 0.0) return 1.0;
    vec2 hides = before(place);
    vec3 lies = cross(dFdx(place), dFdy(place));
    hides.x *= smoothstep(0.9, 0.7, abs(lies.y) / max(length(lies), 1e-9));      // what lies on the ground before his feet hides nothing
    return (1.0 - hides.x) * smoothstep(0.3, 0.6, hides.y);
}

// What a great art calls up opens within a short way, dot by dot. A flower or a coil in which he stands may hide his feet.
bool isPartedAbove(vec3 place)
{
    return 4.0 * mix(1.0, openBefore(place), smoothstep(hero.y - 0.65, hero.y - 0.35, place.y)) - 1.5 < dotHere();
}

// Posts, lanterns and branches open dot by dot, so that nothing must be sorted; the ground stays, and stones on a road that climbs towards the eye.
bool isOpened(vec3 place)
{
    vec3 lies = cross(dFdx(place), dFdy(place));
    if (hero.w == 0.0 || place.y < hero.y - 0.75 || place.y < hero.y && abs(lies.y) > 0.8 * length(lies)) return false;
    float near = length(place);
    if (near > length(hero.xyz)) return false;
    float stays = smoothstep(1.9, 2.8, near) * (1.0 - before(place).x);
    return dotHere() >= stays;
}
#else
float openBefore(vec3 place) { return 1.0; }
bool isPartedAbove(vec3 place) { return false; }
float calmBehind(vec3 place) { return 1.0; }
#endif
