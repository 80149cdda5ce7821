// People and beasts from near: what they wear, their hair, and how they gleam. Needs grain.glsl, holes.glsl and light.glsl.

#ifdef FINE
uniform vec4 hero;              // the player's own character, seen from the eye; the last number is 0 when there is nobody
uniform vec4 spotlight;         // the colour of his people, and how much he stands out from those he fights
uniform vec3 daylight;          // what a great art leaves of it

in vec3 body;

// SILK stands for whoever has skin, hair and fine cloth: neither monsters nor manes do.
#if !defined(MONSTER) && !defined(HOLES)
#define SILK
#endif

#ifdef MONSTER
const float Unevenness = 0.015;          // metres
const float Chased = 0.035;              // how far ornaments stand out of giants' armour
#else
const float Unevenness = 0.0003;
#endif

// The body's surface laid flat, in metres.
vec2 spread()
{
    vec3 lies = abs(cross(dFdx(body), dFdy(body)));
    return lies.y > max(lies.x, lies.z) ? body.xz : lies.x > lies.z ? body.zy : body.xy;
}

// Single hairs run down the picture of a lock, side by side, from -0.5 to 0.5.
float locks()
{
    vec2 at = uv.xy * vec2(1100.0, 45.0), strands = at * vec2(0.47, 0.8), tufts = at * vec2(0.17, 0.6);
    return 0.45 * (specks(at) - 0.5) * told(at) + 0.55 * (specks(strands) - 0.5) * told(strands) + 0.40 * (specks(tufts) - 0.5) * told(tufts);
}

// How uneven what somebody wears is, from -0.5 to 0.5: cloth has thick and thin threads, along and across; the hides of
// monsters are scarred, and their armour is forged.
float wear()
{
    vec2 at = spread();
#ifdef MONSTER
    vec2 dents = at * 13.0, pores = at * 37.0;
    return 0.45 * (specks(dents) - 0.5) * told(dents) + 0.22 * (specks(pores) - 0.5) * told(pores) + 0.4 * (specks(at * 2.3) - 0.5);
#else
    vec2 threads = at * 900.0;
    return 0.3 * (specks(threads * vec2(0.12, 1.0)) + specks(threads * vec2(1.0, 0.12)) - 1.0) * told(threads);
#endif
}

#ifdef SILK
// How unevenly blood shines through skin, from -0.5 to 0.5: in spots of some millimetres, and finer between pores.
float complexion()
{
    vec2 at = vec2(abs(body.x) - body.z, body.y + 0.35 * body.x);            // around the face without a seam
    return 0.5 * (specks(at * 170.0) - 0.5) + 0.5 * (specks(at * 520.0 + 7.0) - 0.5) * told(at * 520.0);
}

// How high cloth lies at a place across its folds, each with a soft side and a sharp one. None is as strong as the next, and the weaker
// ones end first.
float pleats(float place, float strength)
{
    float which = fract(abs(sin(floor(place) * 12.99)) * 437.58), share = fract(place);
    return (0.35 + 0.65 * which) * smoothstep(0.0, 1.0, strength + 0.5 * which) * (smoothstep(0.0, 0.62, share) - smoothstep(0.62, 1.0, share));
}

// Skirts and capes hang in long folds that open towards the hem, some broad and some narrow; the weaker ones begin far below the belt.
float hanging()
{
    float turn = atan(body.x, body.z), down = 1.0 - body.y;
    float place = 14.0 * turn + 1.7 * sin(3.0 * turn + 1.0) + 1.1 * sin(2.0 * turn + 2.6 * down);
    float begins = 0.25 + 0.30 * sin(5.0 * turn + 0.6) * sin(3.0 * turn + 2.0), ridge = 0.5 + 0.5 * sin(place + 0.45 * sin(place));
    return (ridge - 0.5) * (0.65 + 0.35 * sin(4.0 * turn + 1.3)) * smoothstep(begins - 0.2, begins + 0.2, down)
        * smoothstep(0.13, 0.20, length(body.xz));
}

// Cloth rises from the belt in long folds, is pushed together at the elbows and falls from the arms: how high it lies there, around 0.
float folds()
{
    vec2 at = vec2(abs(body.x), body.y), arm = at - vec2(0.17, 1.43);
    float up = body.y - 1.1, side = 0.37 * step(0.0, body.x);
    float gathered = pleats(5.0 * atan(body.x, body.z + 0.01) / 3.14159 - 2.4 * up + 0.3, 1.4 - up / 0.22);
    float along = dot(arm, vec2(0.72, -0.69)), below = -dot(arm, vec2(0.69, 0.72));
    float close = pleats(along * 9.0 + 5.0 * body.z * sign(body.x) - 4.0 * below + side, 0.75 - 4.0 * abs(along - 0.28));
    float falls = pleats(along * 6.0 + 1.5 * below + side, 0.9);
    float lies = mix(gathered, mix(close, falls, smoothstep(0.05, 0.11, below)), smoothstep(0.16, 0.22, at.x)) - 0.25;
    float isShirt = smoothstep(1.08, 1.12, at.y + 4.0 * max(at.x - 0.24, 0.0));
    return mix(hanging(), lies * smoothstep(1.48, 1.40, at.y), isShirt);
}
#endif
#endif

#ifdef SILK
// The light that lies as a soft band across combed hair, and a deeper one in the hair's own colour beside it.
vec3 sheen(vec3 surface, vec3 normal, vec3 between, float strands)
{
    vec2 right = dFdx(uv.xy), up = dFdy(uv.xy);
    vec3 along = dFdx(place) * up.x - dFdy(place) * right.x;                // hair runs down its picture
    along *= sign(right.x * up.y - right.y * up.x);                         // always towards its root: at a parting it lies flat
    along = mix(normalize(along + vec3(0.0, 1e-7, 0.0)), vec3(0.0, 1.0, 0.0), 0.55);          // its flat pieces would each gleam alone
    along = normalize(along - normal * dot(normal, along) + vec3(0.0, 1e-7, 0.0));
    // Each strand gleams in a place of its own, some hardly at all: the band is soft and broken, never a spot.
    float first = dot(normalize(along + normal * (0.42 * strands - 0.14)), between);
    float second = dot(normalize(along + normal * (0.08 + 0.2 * strands)), between);
    float faced = smoothstep(0.0, 0.7, dot(normal, between)), lit = smoothstep(-0.42, 0.18, strands);
    return faced * (pow(max(1.0 - first * first, 0.0), 34.0) * lit * (vec3(0.24, 0.26, 0.315) * smoothstep(0.025, 0.065, surface.g) + 0.9 * surface)
        + pow(max(1.0 - second * second, 0.0), 7.0) * (0.25 + 1.1 * lit) * (vec3(0.016, 0.012, 0.011) + 0.42 * surface));
}

// How much somebody is lit for a portrait: whoever is near, whoever stands among widgets, and from anywhere the player's own character.
float portraitOf(vec3 place)
{
    float away = length(place);
    return max(max(smoothstep(5.0, 3.0, away), 0.8 * step(900.0, away)), 0.85 * hero.w * smoothstep(1.5, 1.1, length(place - hero.xyz)));
}
#endif

// What gleams says so by its corners' opacity: from cloth, which is matt, over silk and hair, on which light lies as a band
// across the threads, to metal, which mirrors sky and ground. Near hair has a sheen of its own instead.
vec3 polished(vec3 seen, vec3 surface, vec3 normal, float sun, float polish)
{
    vec3 watcher = normalize(-place), between = normalize(watcher + normalize(sunDirection + vec3(0, 1, 0)));
    vec3 thread = normalize(vec3(0, 1.0001, 0) - normal * normal.y);
    float across = dot(thread, between);
    float band = pow(max(1.0 - across * across, 0.0), 36.0) * max(dot(normal, between), 0.0);
#ifdef SILK
    if (hairOf(polish) > 0.0) band = 0.0;
#endif
#ifdef FINE
    const float White = 0.13;           // black hair gleams, too
#else
    const float White = 0.05;
#endif
    seen += 4.0 * polish * (1.0 - polish) * band * (White + surface) * (0.45 * sunColor * sun + 0.3 * skyLight * baked.rgb);

    vec3 mirrored = reflect(-watcher, normal);
    vec3 sky = skyLight, ground = groundLight * 0.45;
#ifdef FINE
    ground *= 1.4;
    sky = mix(vec3(dot(sky, vec3(0.3, 0.59, 0.11))), sky, 0.3) * vec3(1.16, 1.06, 0.92);        // a blue one would make gold olive
#endif
    vec3 around = mix(ground, sky * 1.7, smoothstep(-0.15, 0.4, mirrored.y)) * baked.rgb;
#ifdef SILK
    float cloth = dot(mirrored, normalize(watcher + vec3(0.0, 0.8, 0.0)));
    around += portraitOf(place) * vec3(0.62, 0.56, 0.46) * smoothstep(-0.3, 0.9, cloth);      // a pale cloth beside the camera
    // It has an edge, which makes metal of a colour.
    around *= mix(0.30, 0.85, smoothstep(0.30, 0.80, cloth)) + 0.7 * smoothstep(0.86, 0.99, cloth);
#endif
    float glint = max(dot(mirrored, sunDirection), 0.0);
    glint *= glint * glint * glint;
    around += sunColor * baked.a * (0.5 * glint + 2.0 * glint * glint * glint * glint);
    return mix(seen, surface * around, max(1.4 * polish - 0.7, 0.0));
}
