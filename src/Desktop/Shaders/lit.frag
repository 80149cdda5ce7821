// Everything solid: cloth, skin, rock, wood, leaves. Two soft tones of light; people have a
// bright edge towards the sun, all around when they stand before it, and an inked one away from it.

#include "holes.glsl"
#include "fading.glsl"
#include "light.glsl"
#include "grain.glsl"

in vec3 place;
centroid in vec3 facing;
centroid in vec4 uv;
centroid in vec4 tone;

uniform vec3 backLight;         // on people's edges, from across the sun
uniform float rim;              // how clearly these edges show
uniform float flare;            // how brightly it lights up by itself, warmly and mostly at its edges
uniform sampler2D mainTexture;
#ifdef PEOPLE
uniform vec4 color;
flat in vec4 baked;             // what comes from the sky, and as the last number what comes from the sun
#else
uniform sampler2D lightMap;     // the same
#endif

#if defined(FINE) && !defined(PEOPLE)
#include "before.glsl"
#endif

#if defined(FINE) && !defined(PEOPLE) && !defined(WIND)
uniform vec3 eye;

// Stone is neither even nor spotted: large fields pass into small ones, each turned against the last.
float stony(vec2 at)
{
    const mat2 turned = mat2(1.6, 1.2, -1.2, 1.6);
    float rough = 0.0, share = 0.34;
    at *= 0.9;
    for (int i = 0; i < 6; i++)
    {
        rough += share * (specks(at) - 0.5) * told(at);
        at = turned * at + 7.3;
        share *= 0.82;
    }
    return rough;
}

#ifdef ROCK
#include "rock.glsl"
#endif

#ifdef LAID
#include "laid.glsl"

// A stone in a road: feet have worn it, flakes have come off, and earth has washed over it from all sides, in places so far that little is left.
// Returns how much it mirrors.
float trodden(inout vec3 surface, inout vec3 normal, float inside)
{
    vec2 at = (place + eye).xz;
    float chips = specks(at * 13.0), fine = specks(at * 52.0), dents = specks(at * 3.1 + 9.0), rough = stony(at * 9.0);
    vec2 by = washedOver(surface);
    float sandy = by.x, snowy = by.y;
    float drifts = driftsAt(at);
    float bare = bareAt(at, inside, sandy, snowy, drifts) + 0.012 * (specks(at * 170.0) - 0.5) * told(at * 170.0);
    cutOut(0.5 + 20.0 * bare);

    float flake = smoothstep(0.0, 0.035, specks(at * 1.9 + 40.0) + 0.22 * chips + 0.05 * fine - 0.72);
    float moss = (1.0 - sandy) * smoothstep(0.0, 0.09, 0.8 * specks(at * 1.3 + 20.0) + 0.30 * chips + 0.15 * fine - 0.80 - 1.2 * inside);
    float pits = smoothstep(0.74, 0.88, specks(at * 58.0 + 5.0)) * told(at * 58.0);
    float bed = 4.0 * (specks(at * 1.3 + 60.0) + 0.16 * chips + 0.03 * fine), split = sandy * smoothstep(0.28, 0.0, fract(bed)) * told(at * 16.0);
    surface *= (1.0 + 0.90 * rough) * (0.93 + 0.14 * dents) * (1.0 - 0.12 * pits) * (1.0 - 0.09 * flake);
    vec3 grown = mix(mix(vec3(0.22, 0.28, 0.11), vec3(0.70, 0.57, 0.45), sandy), vec3(1.02, 1.10, 1.22), snowy);       // moss, sand or snow
    vec3 dust = grown * (0.75 + 0.25 * chips + 0.25 * fine);
    surface = mix(surface, dust, max(0.92 * moss, max(sandy, snowy) * (0.22 + 0.50 * smoothstep(0.10, 0.0, bare) * smoothstep(0.35, 0.65, drifts))));
    surface *= (1.0 - 0.20 * split) * (1.0 + 0.16 * sandy * (scatter(vec2(floor(bed), 3.0)) - 0.5));                    // sandstone comes off in sheets
    surface *= mix(0.55, 1.0, smoothstep(0.0, 0.028, bare));                                                // a damp seam
    surface *= 1.0 + 0.22 * smoothstep(0.015, 0.035, bare) * smoothstep(0.10, 0.045, bare) * (1.0 - moss);  // and the edge above it is worn pale
    float hollow = smoothstep(0.02, 0.30, inside) * smoothstep(0.62, 0.36, dents);      // where feet have trodden for longest rain stays
    surface *= 1.0 - 0.20 * hollow;
    normal = embossed(normal, place, (0.024 * smoothstep(0.0, 0.07, bare) + 0.018 * dents + 0.010 * specks(at * 6.7)
        + 0.006 * rough - 0.005 * flake - 0.002 * pits
        + moss * (0.008 * chips + 0.006 * fine)) * smoothstep(30.0, 12.0, length(place)));
    return 0.10 * (1.0 - moss);
}
#endif

#ifdef INLAID
// Gold stands out between polished stones, which have veins and are nowhere quite even. Where most people walk all is dull.
// Returns how much it mirrors.
float inlaid(inout vec3 surface, inout vec3 normal)
{
    vec2 at = (place + eye).xz;
    float gold = smoothstep(0.20, 0.36, surface.r - surface.b) * smoothstep(0.28, 0.46, surface.g);
    float dust = 0.6 * specks(at * 0.9 + 4.0) + 0.4 * specks(at * 3.7);
    float veins = smoothstep(0.10, 0.0, abs(specks(at * 4.3 + 1.6 * specks(at * 9.0)) - 0.5)), clouds = specks(at * 3.1 + 9.0);
    surface *= mix((0.80 + 0.40 * clouds) * (1.0 + 0.14 * veins * told(at * 40.0)), 0.90 + 0.20 * clouds, gold);
    float dull = smoothstep(0.46, 0.68, dust);
    surface = mix(surface, vec3(dot(surface, vec3(0.33))) * vec3(1.06, 1.0, 0.96) + 0.02, 0.30 * dull * (1.0 - gold));
    float line = dot(surface, vec3(0.33));
    float height = 0.012 * gold + 0.010 * line * (1.0 - gold) + 0.0035 * specks(at * 3.7) + 0.0006 * specks(at * 15.0);
    normal = embossed(normal, place, height * smoothstep(28.0, 10.0, length(place)));
    return mix(mix(0.50, 0.14, dull), 0.75, gold);
}
#endif

#ifdef WOVEN
// A carpet is knotted: its pattern stands out a little, its pile is brushed this way and that, and feet have worn its middle.
// Returns how much it mirrors.
float knotted(inout vec3 surface, inout vec3 normal)
{
    vec2 at = (place + eye).xz, knots = at * vec2(95.0, 140.0);
    float pile = specks(knots), brushed = specks(at * vec2(1.9, 1.1)) - 0.5, worn = specks(at * 0.8 + 5.0) * 0.6 + specks(at * 5.0) * 0.4;
    vec3 watcher = normalize(-place);
    float grazing = 1.0 - max(dot(watcher, normal), 0.0), grey = dot(surface, vec3(0.3, 0.6, 0.1));
    normal = embossed(normal, place, (0.010 * grey + 0.0035 * pile * told(knots)) * smoothstep(20.0, 8.0, length(place)));
    surface = mix(surface, vec3(grey) * vec3(1.15, 1.0, 0.92) + 0.03, 0.38 * smoothstep(0.48, 0.72, worn));
    // wool shimmers from the side
    surface *= (1.0 + 0.34 * brushed) * (1.0 + 0.5 * (pile - 0.5) * told(knots)) * (0.88 + 0.55 * grazing * grazing);
    return 0.02;
}
#endif

// What houses are built of lies in strips of one picture. Each has a grain, a relief and a gloss of its own.
// Returns how much it mirrors, and sharpens how the surface lies.
float built(inout vec3 surface, inout vec3 normal)
{
    vec3 spot = place + eye, flat_ = abs(normal);
    vec2 at = flat_.y > 0.7 ? spot.xz : flat_.x > flat_.z ? spot.zy : spot.xy;
    float painted = dot(surface, vec3(0.33)), height = 0.03 * painted, gloss = 0.04, grain = 0.5;
#ifdef BUILT
    float row = fract(uv.y);
    float wood = step(0.6875, row) * step(row, 0.8125);
    if (row < 0.25) gloss = 0.35;                                           // glazed tiles
    else if (wood > 0.0) gloss = row < 0.75 ? 0.08 : 0.4;                   // wood, and lacquer over it
    else if (row < 0.5) wood = smoothstep(0.5, 0.3, painted);               // timber in a plastered wall
    height = (row < 0.25 ? 0.10 : row < 0.6875 && row > 0.5 ? 0.07 : 0.02) * painted;
    // Rain and soot have run down walls for a hundred years.
    float aged = 0.5 * specks(vec2(at.x * 1.1, at.y * 0.13)) + 0.3 * specks(at * 0.45) + 0.2 * specks(at * 1.9);
    if (flat_.y < 0.7 && row > 0.25 && row < 0.6875) surface *= mix(vec3(0.66, 0.64, 0.62), vec3(1.18, 1.17, 1.14), smoothstep(0.25, 0.75, aged));
    vec2 fibres = vec2(uv.x * 24.0, uv.y * 900.0);
    if (row > 0.875 && (row < 0.906 || row > 0.969) && normal.y > 0.85)
    {
        // What people tread on is hollowed, and dull where dust lies.
        float dents = specks(at * 2.6), pits = specks(at * 9.0), dust = specks(at * 0.7 + 4.0);
        height += 0.020 * dents + 0.005 * pits;
        float crystals = (specks(at * 38.0) - 0.5) * told(at * 38.0) + 0.7 * (specks(at * 95.0) - 0.5) * told(at * 95.0);
        surface *= (0.74 + 0.52 * dents) * (0.88 + 0.24 * pits) * (0.84 + 0.32 * dust) * (1.0 + 0.20 * crystals);
        gloss = mix(0.16, 0.04, dust);
    }
    if (wood > 0.0 && row < 0.75 && flat_.y > 0.9)
    {
        // Each board of a floor is two planks, cupped by rain in their own way, round at their edges and bleached where people walk.
        float across = clamp((row - 0.6904) / 0.0566 * 1.43 - 0.21, 0.0, 1.0), second = step(0.5, across), share = fract(1.999 * across);
        float side = 2.0 * share - 1.0, own = fract(tone.r * 91.7 + 0.37 * second) - 0.5, metres = 8.0 * uv.x + 31.0 * second;
        // A saw cuts through the rings of a trunk: they run along a plank in long bows, and around each knot.
        vec2 cell = vec2(floor(metres / 0.9), second + 2.0);
        vec2 off = vec2(fract(metres / 0.9) - 0.2 - 0.6 * scatter(cell), 0.34 * (share - 0.2 - 0.6 * scatter(cell + 7.0)));
        float knotty = step(0.55, scatter(cell + 13.0)), knot = knotty * smoothstep(0.045, 0.020, length(off * vec2(0.8, 1.0)));
        float bows = 2.6 * specks(vec2(metres * 0.55, 1.4 * share + 9.0 * second)) + 0.5 * specks(vec2(metres * 2.3, 4.0 * share))
            + 0.5 * knotty * exp(-9.0 * length(off));
        vec2 ringed = vec2(0.0, 5.0 * share + 2.2 * bows);
        float rings = mix(0.5, 0.5 + 0.5 * sin(6.28 * ringed.y), told(3.0 * ringed));
        float round_ = smoothstep(1.0, 0.80, abs(side)), trod = specks(spot.xz * 0.5) * 0.6 + specks(spot.xz * 1.9 + 8.0) * 0.4;
        float grey = dot(surface, vec3(0.3, 0.59, 0.11)), silver = smoothstep(0.66, 0.98, tone.r);
        silver = clamp(silver + (second - 0.5) * mix(0.7, -0.7, silver), 0.0, 1.0);
        grey = mix(0.30, grey, 0.35);                                           // its picture was drawn for walls, in strokes
        surface = grey * mix(vec3(0.92, 0.70, 0.54), vec3(1.42, 1.34, 1.28), silver) * mix(0.42, 1.0, round_);
        surface *= (0.80 + 0.34 * rings) * (1.0 - 0.55 * knot) * mix(0.78, 1.20, smoothstep(0.35, 0.65, trod));
        height += 0.014 * round_ + 0.010 * own * side * side + 0.005 * own * side + 0.003 * rings;
        gloss = mix(0.24, 0.07, smoothstep(0.35, 0.65, trod));
        float gap = 0.275 * abs(2.0 * across - 1.0);
        surface *= mix(0.16, 1.0, smoothstep(0.006, 0.006 + max(fwidth(gap), 0.006), gap));
        // Iron nails hold each to the beams below, and rust has run from them.
        vec2 right = vec2(dFdx(uv.x), dFdy(uv.x));
        vec2 ahead = abs(vec2(right.x * dFdy(spot.z) - right.y * dFdx(spot.z), right.x * dFdy(spot.x) - right.y * dFdx(spot.x)));
        float along = (fract((ahead.x > ahead.y ? spot.x : spot.z) / 1.4) - 0.5) * 1.4 + 0.05 * own;
        float nail = length(vec2(along, 0.137 * (abs(side) - 0.56)));
        surface *= mix(vec3(1.0), vec3(0.60, 0.46, 0.38), 0.8 * smoothstep(0.10, 0.0, nail));
        surface = mix(surface, vec3(0.05, 0.05, 0.06), smoothstep(0.026, 0.016, nail));
        height -= 0.006 * smoothstep(0.04, 0.02, nail);
        wood = 0.0;
    }
    grain = mix(grain, specks(fibres), wood * told(fibres));
#else
    float wood = 0.0;
#endif
    float spotted = 1.0;
#ifdef BUILT
    // Great statues are seen from afar, by their form: rain has drawn long streaks on them, but spots would blur what was carved.
    if (row > 0.875 && row < 0.906)
    {
        float far = smoothstep(35.0, 70.0, length(place));
        spotted = 1.0 - 0.8 * far;
        surface *= mix(1.0, mix(0.80, 1.08, smoothstep(0.30, 0.62, aged)), far * (1.0 - flat_.y));
    }
#endif
    grain = mix(0.5 + spotted * stony(at), grain, wood);
    surface *= 1.0 + 0.5 * (grain - 0.5);
    normal = embossed(normal, place, (height + 0.006 * grain) * smoothstep(45.0, 15.0, length(place)));
    return gloss;
}
#endif

#if defined(FINE) && defined(PEOPLE)
uniform vec4 hero;              // the player's own character, seen from the eye; the last number is 0 when there is nobody
uniform vec4 spotlight;         // the colour of his people, and how much he stands out from those he fights
uniform vec3 daylight;          // what a great art leaves of it

in vec3 body;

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

// How high cloth lies at a place across its folds, each with a soft side and a sharp one. None is as strong as the next, and the weaker ones end first.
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
    return (ridge - 0.5) * (0.65 + 0.35 * sin(4.0 * turn + 1.3)) * smoothstep(begins - 0.2, begins + 0.2, down) * smoothstep(0.13, 0.20, length(body.xz));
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
    float first = dot(normalize(along + normal * (0.42 * strands - 0.14)), between), second = dot(normalize(along + normal * (0.08 + 0.2 * strands)), between);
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

#ifdef PEOPLE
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
    around *= mix(0.30, 0.85, smoothstep(0.30, 0.80, cloth)) + 0.7 * smoothstep(0.86, 0.99, cloth);       // it has an edge, which makes metal of a colour
#endif
    float glint = max(dot(mirrored, sunDirection), 0.0);
    glint *= glint * glint * glint;
    around += sunColor * baked.a * (0.5 * glint + 2.0 * glint * glint * glint * glint);
    return mix(seen, surface * around, max(1.4 * polish - 0.7, 0.0));
}
#endif

out vec4 result;

void main()
{
#ifdef FADING
#ifdef MONSTER
    float traced = 0.4 * smoothstep(2.0, 3.5, length(place));                                  // of its outline, unless that fills the picture
    if (isLeftOut(traced * smoothstep(0.72, 1.0, 1.0 - abs(dot(normalize(facing), normalize(place)))))) discard;
#else
    if (isLeftOut(0.0)) discard;
#endif
#endif
#if defined(FINE) && !defined(PEOPLE)
    if (isOpened(place)) discard;
#endif
#if defined(PEOPLE) && defined(HOLES)
    const float skin = 0.0;         // manes, whose strands end in the air
#endif
#if defined(PEOPLE) && !defined(HOLES)
    float strands = 0.0;
    float polish = 1.0 - tone.a / max(color.a, 0.01);
    float skin = smoothstep(0.02, 0.03, polish) - smoothstep(0.05, 0.06, polish);          // it gleams the least of all that gleams
#ifdef SILK
    float hair = hairOf(polish);
    vec4 cloth = texture(mainTexture, uv.xy, -skin - 0.7 * hair);
    cutOut(combedAt(cloth.a, hair));                                                          // locks end in single hairs
    cloth.a = max(cloth.a, hair);
#else
    vec4 cloth = texture(mainTexture, uv.xy, -skin);                                          // eyes stay clear from afar
#endif
    vec4 surface = vec4(cloth.rgb * mix(vec3(1), tone.rgb, cloth.a), color.a);           // thread takes no dye
#ifdef FINE
    float matt = (1.0 - skin) * smoothstep(0.3, 0.1, polish);
    float worn = wear();
#ifdef MONSTER
    matt = 1.0 - skin;
    worn *= 1.0 - 0.8 * smoothstep(0.88, 0.98, polish);                     // blades are ground
    surface.rgb *= 1.0 + 0.8 * worn;
#else
    strands = hair > 0.0 ? hair * locks() : 0.0;
    float groomed = smoothstep(0.135, 0.150, polish) * smoothstep(0.200, 0.185, polish);       // a horse's coat, which lies in no folds
    float lies = matt * (1.0 - groomed) * folds() * (1.0 - 0.35 * smoothstep(0.6, 0.9, surface.g)), blood = skin > 0.0 ? skin * complexion() : 0.0;
    surface.rgb *= 1.0 + vec3(0.07, 0.15, 0.14) * blood;
    surface.rgb = mix(surface.rgb, pow(surface.rgb, vec3(1.0, 1.03, 1.04)), skin);          // living skin is never as pale as wax
    // From some metres brows, lashes and lips would drown in the skin around them: they are drawn as for a stage.
    surface.rgb *= 1.0 - 0.34 * skin * smoothstep(0.66, 0.32, dot(surface.rgb, vec3(0.3, 0.6, 0.1))) * smoothstep(1.5, 3.5, length(place));
    surface.rgb *= 1.0 + 0.16 * matt * worn + 0.9 * strands + 0.32 * lies;
#endif
#endif
#elif defined(FINE) && defined(DUNES)
    vec4 surface = texture(mainTexture, uv.xy, 7.0) * tone;
#elif defined(FINE) && defined(ROCK)
    vec4 surface = mix(texture(mainTexture, uv.xy, 5.0), texture(mainTexture, uv.xy), 0.85) * tone;        // its faces are drawn below
#elif defined(FINE) && defined(LAID)
    vec4 surface = texture(mainTexture, uv.xy, 6.0) * tone;
#else
    vec4 surface = texture(mainTexture, uv.xy) * tone;
#endif
#ifdef LAID
    surface.a = 1.0;
#endif
#ifdef HOLES
    cutOut(surface.a);
    surface.a = 1.0;                // the sky comes later: half of nothing would be black
#endif
#ifdef WIND
    // Leaves face outwards on both sides and let light through: seen from behind they are only a little darker, and grass,
    // which is lit like its ground, is not.
    vec3 normal = normalize(facing);
    if (gl_FrontFacing && normal.y < 0.97) surface.rgb *= 0.75;
#else
    vec3 normal = normalize(gl_FrontFacing ? -facing : facing);
#endif
#ifndef PEOPLE
    vec4 baked = texture(lightMap, uv.zw);
#endif
    vec3 whole = normal;            // as the surface lies without its grain
#if defined(FINE) && !defined(PEOPLE) && !defined(WIND)
#ifdef ROCK
    float gloss = 0.05;
    weather(surface.rgb, normal);
#elif defined(LAID)
    float gloss = trodden(surface.rgb, normal, 0.5 * tone.a);
#elif defined(INLAID)
    float gloss = inlaid(surface.rgb, normal);
#elif defined(WOVEN)
    float gloss = knotted(surface.rgb, normal);
#else
    float gloss = built(surface.rgb, normal);
#endif
#endif
#if defined(FINE) && defined(PEOPLE) && !defined(HOLES)
    float pixelSize = length(dFdx(place));
#ifdef SILK
    vec3 combed = normal;
    normal = embossed(normal, place, 0.014 * lies * smoothstep(0.012, 0.004, pixelSize));
#endif
    float raised = 0.004;
#ifdef MONSTER
    // Chased plates are told by their gleam, which lies between that of rows of small plates and that of masks.
    raised = mix(raised, Chased, smoothstep(0.855, 0.865, polish) * smoothstep(0.89, 0.88, polish));
#endif
    if (skin < 0.5) normal = embossed(normal, place, (raised * dot(cloth.rgb, vec3(0.33)) + Unevenness * matt * worn) * smoothstep(0.012, 0.004, pixelSize));
#ifdef SILK
    normal = normalize(mix(normal, combed, 0.6 * hair));
#endif
#endif
    float sun = sunOn(normal);
#if defined(PEOPLE) && !defined(HOLES)
    sun = mix(sun, smoothstep(-0.65, 0.75, dot(normal, sunDirection)), skin);                 // faces turn softly into the shade
#ifdef SILK
    sun = mix(sun, smoothstep(-0.40, 0.85, dot(normal, sunDirection)), matt);                 // and so does cloth, which light passes through
#endif
#endif
#ifdef WIND
    if (dot(facing, facing) > 2.0) sun *= baked.a;
    else
#endif
    if (sun > 0.0)
    {
        float arrives = sunlight(place, whole, baked.a);                  // a grain throws no shadow on itself
#if defined(PEOPLE) && !defined(HOLES)
        arrives = mix(arrives, baked.a, 0.8 * skin);                // shadows of hats and hair do not cut them into pieces
#ifdef SILK
        arrives = mix(arrives, baked.a, 0.35 * matt);
#endif
#endif
        sun *= arrives;
    }
    vec3 light = lightAround(normal) * baked.rgb + sunColor * sun;
#if defined(FINE) && !defined(WIND) && !defined(LAID) && !defined(INLAID) && !defined(WOVEN) && !defined(ROCK)
    light += lightInShade(normal) * (1.0 - sun);
#endif
#if defined(WIND) && defined(FINE)
    // Leaves before the sun or the moon are lit through.
    float through = max(dot(normalize(place), sunDirection), 0.0);
    light += sunColor * baked.a * 0.55 * through * through * through;
#endif
    float ink = rim;
#if defined(PEOPLE) && !defined(HOLES)
    // Skin lets light through, so that its shade is warm, the more the nearer the light is.
    float within = skin * (1.0 - sun);
    light = mix(light, dot(light, vec3(0.3, 0.5, 0.2)) * vec3(1.09, 0.99, 0.95), 0.6 * within);
    light += within * baked.a * smoothstep(-1.0, 0.5, dot(normal, sunDirection)) * sunColor * vec3(0.45, 0.35, 0.32);
    light /= 1.0 + skin * 0.6 * max(max(light.r, light.g) - 0.85, 0.0);                         // the sun never bleaches it
    ink *= 1.0 - 0.8 * skin;
#ifdef SILK
    // Whoever comes near somebody sees him as if a pale cloth threw light on him, from above and from where the sun stands.
    vec3 watcher = normalize(-place), aside = normalize(cross(vec3(0, 1, 0), watcher));
    vec3 fromSide = aside * clamp(7.0 * dot(aside, sunDirection), -1.0, 1.0);
    vec3 lamp = normalize(watcher + vec3(0, 0.6, 0) + 0.9 * fromSide), key = normalize(watcher + vec3(0, 0.7, 0) + 1.35 * fromSide);     // a face is lit more from the side
    float portrait = portraitOf(place), faced = max(dot(normal, lamp), 0.0);
    light += portrait * mix(vec3(0.30, 0.28, 0.26), vec3(0.36, 0.36, 0.35), skin) * faced * faced;
    light *= mix(1.0, mix(0.36, 1.16, smoothstep(-0.05, 0.95, dot(normal, key))), 0.90 * portrait * matt);
    // White cloth is white in the sun and blue in the shade, whatever the hour; its folds show in both.
    float bright = dot(light, vec3(0.3, 0.59, 0.11)) + 0.12 * (1.0 - sun) * baked.a;
    light = mix(light, bright * vec3(1.03, 1.0, 0.99), 0.7 * skin);                              // and nobody's skin is orange
    light = mix(light, bright * mix(vec3(0.94, 0.98, 1.12), vec3(1.02, 1.0, 0.98), sun), 0.65 * matt) / (1.0 + 0.8 * matt * max(bright - 0.75, 0.0));
    light = mix(light, bright * vec3(1.04, 1.0, 0.97), 0.75 * hair);                             // nor any hair blue
    ink *= 1.0 - 0.6 * matt;
    // What flies free is thin: the sun shines through it.
    light += 0.75 * matt * uv.z * baked.a * sunColor * smoothstep(0.05, 0.85, -dot(normal, sunDirection));
    // A face has a side in the shade, without a line where it begins. Red light comes the farthest through skin, so that it is
    // warm where it turns away.
    float turnedTo = dot(normal, key);
    vec3 reached = smoothstep(vec3(-0.42, -0.30, -0.26), vec3(0.80, 0.84, 0.86), vec3(turnedTo));
    light *= mix(vec3(1.0), mix(vec3(0.68, 0.61, 0.61), vec3(1.08, 1.09, 1.11), reached), portrait * skin);
    // White silk beside a face would burn out, and its embroidery with it.
    light *= 1.0 - 0.30 * portrait * matt * smoothstep(0.55, 0.90, dot(surface.rgb, vec3(0.3, 0.59, 0.11))) * smoothstep(0.0, 0.8, turnedTo);
#endif
#endif

#ifdef WIND
    if (dot(facing, facing) > 2.0)
    {
        light += 0.2 * sunColor * (1.0 - sun) * baked.a;                                        // what shines through a crown warms its shade
#ifdef FINE
        // Crowns are deep below and inside; leaves at their edge glow before the sun.
        float within = smoothstep(0.75, -0.55, normal.y);
        light *= mix(1.18, 0.50, within) * mix(0.62, 1.14, smoothstep(0.50, 0.90, dot(surface.rgb / max(max(tone.r, tone.g), max(tone.b, 0.1)), vec3(0.33))));
        light += sunColor * 0.5 * pow(max(dot(normalize(place), sunDirection), 0.0), 4.0) * (1.0 - within);
#endif
    }
#endif

    float edge = 1.0 - max(dot(normal, normalize(-place)), 0.0);
#if defined(FINE) && defined(PEOPLE)
    edge *= smoothstep(0.6, 0.2, fwidth(edge));            // a light thinner than a pixel would be a row of dots
#ifndef HOLES
    edge *= 1.0 - 0.7 * smoothstep(0.6, 0.9, polish);      // armour mirrors the sky by itself
#else
    edge *= 0.6;                                           // of a mane a whole lock would be edge, and pale
#endif
#endif
#ifdef SILK
    edge *= mix(1.0, smoothstep(-0.6, 0.1, normal.y), skin) * (1.0 - 0.9 * hair);               // no line of light below a jaw, nor on single hairs
    float away = length(place);                             // pictures of clothes are taken from a kilometre
    edge *= 1.0 - 0.42 * matt * max(smoothstep(5.0, 3.0, away), step(900.0, away));            // near cloth is parted by its folds, not by bright lines
#endif
    light += sunColor * rim * smoothstep(0.55, 0.9, edge) * sun;
    light *= 1.0 - 0.8 * ink * smoothstep(0.55, 0.95, edge) * (1.0 - sun);
    // Dark bodies keep their form in the shade: the sky lies on what looks up, and gleams where it is seen from the side.
    vec3 sky = skyLight * ink * (1.0 - sun) * (0.5 + 0.5 * normal.y);
    light += sky;
    float across = rim;
#ifdef PEOPLE
    across *= 1.0 - 0.92 * skin;           // a cheek turns away softly, without a line
#endif
    light += backLight * 2.5 * across * smoothstep(0.4, 0.75, edge) * max(dot(normal, vec3(-sunDirection.x, 0.3, -sunDirection.z)), 0.0);

    vec3 seen = surface.rgb * light + 0.3 * sky * edge * edge;
#if defined(FINE) && !defined(PEOPLE) && !defined(WIND)
    vec3 watcher = normalize(-place), mirrored = reflect(-watcher, normal);
    float grazing = 1.0 - max(dot(watcher, normal), 0.0);
    float glance = pow(max(dot(normalize(watcher + sunDirection), normal), 0.0), 12.0 + 90.0 * gloss);
    seen += gloss * (0.12 + 0.88 * grazing * grazing * grazing) * mix(groundLight * 0.4, skyLight, smoothstep(-0.1, 0.5, mirrored.y)) * baked.rgb;
    seen += sunColor * sun * gloss * glance;
#endif
#ifdef PEOPLE
#ifndef HOLES
    if (polish > 0.01 && skin < 0.5) seen = polished(seen, surface.rgb, normal, sun, polish);
#ifdef SILK
    // Skin is never quite dry: what stands out of a face gleams, softly all over and clearly in a small place. Eyes stay deep.
    float gleam = pow(max(dot(normal, normalize(watcher + lamp)), 0.0), 18.0);
    float moist = 1.0 + 1.6 * smoothstep(0.24, 0.40, surface.r - surface.g);                     // lips are wet
    seen += skin * portrait * vec3(0.17, 0.16, 0.15) * gleam * (0.40 + 1.4 * gleam * gleam * gleam) * moist * smoothstep(0.1, 0.5, surface.r) * (1.0 + 0.9 * blood);
    // The side that is turned away from the lamp has a bright outline.
    seen += portrait * mix(skyLight, sunColor, 0.5) * baked.rgb * 0.7 * smoothstep(0.6, 0.95, edge) * clamp(0.4 - dot(normal, lamp), 0.0, 1.0) * (0.2 + surface.rgb) * (1.0 - 0.9 * skin);
    // On cheek and hair it is cool, as from a window behind him.
    float outline = 1.0 - max(dot(combed, watcher), 0.0), behind = smoothstep(0.25, -0.35, dot(combed, normalize(key - 0.6 * watcher)));
    seen += portrait * max(0.10 * skin, hair) * vec3(0.42, 0.58, 0.86) * behind * smoothstep(0.50, 0.95, outline) * smoothstep(-0.5, 0.2, normal.y) * (0.12 + 0.6 * surface.rgb);
    // Whatever glows behind somebody draws the side of him that is turned away from the lamp, in its colour.
    float glows = smoothstep(0.42, 0.80, outline) * smoothstep(-0.1, 0.7, dot(combed, normalize(vec3(0.0, 0.35, 0.0) - fromSide)));
    seen += portrait * step(away, 900.0) * backLight * glows * (0.30 + 0.70 * surface.rgb) * mix(1.40, 0.35, skin);
    if (hair > 0.0)
    {
        seen *= 1.0 - 0.42 * hair;
        vec3 between = normalize(watcher + normalize(mix(sunDirection, lamp, 0.6 * portrait) + vec3(0.0, 1.0, 0.0)));
        seen += hair * sheen(surface.rgb, combed, between, strands) * (0.42 * sunColor * sun + dot(skyLight * baked.rgb, vec3(0.33)) * vec3(0.50, 0.47, 0.45) + 0.75 * portrait * baked.rgb);
        // What hangs is seen strand by strand, too, where it is turned to the lamp.
        float combs = smoothstep(-0.16, 0.30, strands);
        seen += hair * portrait * combs * smoothstep(0.25, 0.95, dot(combed, lamp)) * (vec3(0.066, 0.070, 0.086) + 1.2 * surface.rgb);
        // It falls in long waves: a light lies around the back of the head, and on each wave below it, ragged by the strands.
        float waves = 0.5 + 0.5 * sin(21.0 * body.y - 0.2 + 3.0 * strands + sin(11.0 * body.x));
        float turned = smoothstep(0.35, 0.95, dot(combed, normalize(watcher + 0.6 * lamp)));
        seen += hair * turned * waves * waves * waves * (0.02 + 1.0 * surface.rgb) * (1.1 * sunColor * sun + 0.9 * skyLight * baked.rgb);
        // Seen from behind it is combed silk: the sky lies on it in two broken bands, at the crown and between the shoulders.
        float ragged = 0.035 * sin(47.0 * body.x) + 0.022 * sin(113.0 * body.x + 1.0) + 0.05 * strands;
        vec2 bands = vec2(body.y - 1.575, body.y - 1.235) + ragged;
        float banded = exp(-bands.x * bands.x / 0.0011) + 0.85 * exp(-bands.y * bands.y / 0.0022);
        float fromBehind = smoothstep(-0.04, -0.10, body.z) * smoothstep(0.25, 0.85, dot(combed, watcher)) * smoothstep(-0.6, 0.2, strands);
        seen += hair * fromBehind * banded * vec3(0.50, 0.56, 0.72) * 0.46 * (0.5 * sunColor * sun + 0.8 * skyLight * baked.rgb);
    }
#endif
#ifdef SILK
    // Silk gleams softly along its folds, in the light's colour more than in its own.
    float satin = matt * smoothstep(0.105, 0.118, polish);
    float ridge = max(dot(normal, normalize(watcher + normalize(sunDirection + vec3(0.0, 0.6, 0.0)))), 0.0);
    seen += satin * (1.0 - groomed) * (0.10 + 0.55 * surface.rgb) * (0.55 * sunColor * sun + 0.35 * skyLight * baked.rgb) * pow(ridge, 16.0);
    // From near the lamp draws a narrow light on each of them.
    float crest = max(dot(normal, normalize(watcher + key)), 0.0);
    seen += satin * (1.0 - groomed) * portrait * (0.05 + 0.40 * surface.rgb) * pow(crest, 26.0) * smoothstep(-0.1, 0.5, lies + 0.1);
    // A short coat shines broadly where it lies over a muscle, hair by hair.
    float hairs = smoothstep(0.45, 0.95, dot(cloth.rgb, vec3(0.33)));
    seen += groomed * (0.10 + 0.32 * surface.rgb) * (0.5 * sunColor * sun + 0.3 * skyLight * baked.rgb) * pow(ridge, 7.0) * hairs;
#endif
#ifdef FINE
    // The down on cloth catches light where it is seen from the side.
    seen += matt * surface.rgb * (skyLight * baked.rgb + 0.5 * sunColor * sun) * 0.55 * edge * edge * edge;
#endif
#endif
    // Who stands before the sun has a bright edge all around, and a warm one where lamps are near: only they make light warm.
    float against = smoothstep(-0.2, 0.9, dot(normalize(place.xz), sunDirection.xz));
    vec3 around = sunColor * against * baked.a + vec3(1.5, 0.86, 0.4) * max(baked.r - baked.b, 0.0);
#ifdef FINE
    around *= 0.25;                  // the light behind people does the rest
#endif
    seen += around * (4.0 - 2.5 * skin) * rim * smoothstep(0.4, 0.95, edge) * (0.3 + surface.rgb);
    // Dark clothes stand out from dark ground by the sky's light along their outline.
    float dim = 1.0 - smoothstep(0.1, 0.7, dot(seen, vec3(0.3, 0.6, 0.1)));
    seen += skyLight * baked.rgb * 1.6 * rim * dim * smoothstep(0.45, 0.95, edge) * (0.35 + surface.rgb) * (0.65 + 0.35 * normal.y) * (1.0 - 0.8 * skin);
#ifdef FINE
    // Light from the sky behind people parts them softly from what is behind them.
    seen += (0.55 * skyLight * baked.rgb + 0.3 * sunColor * baked.a * (1.0 - against)) * rim * smoothstep(0.5, 0.95, edge) * (0.6 + 0.4 * normal.y) * (0.25 + surface.rgb) * (1.0 - 0.65 * skin);
    // From across a fight a body is a finger high: a light behind it, on the sun's side, parts it from the ground and from its fellows.
    vec3 seenAlong = normalize(place), beside = normalize(cross(seenAlong, vec3(0, 1, 0)));
    vec3 kicker = normalize(0.25 * seenAlong + vec3(0.0, 0.45, 0.0) + 0.88 * beside * clamp(3.0 * dot(beside, sunDirection), -1.0, 1.0));
    float parted = smoothstep(0.45, 0.85, dot(normal, kicker)) * smoothstep(3.0, 5.0, length(place)) * smoothstep(40.0, 20.0, length(place));
#ifndef MONSTER
    // Whom the camera follows has it from near as well, and more of it than anybody.
    float followed = hero.w * smoothstep(2.0, 3.2, length(place)) * smoothstep(1.5, 1.1, length(place - hero.xyz));
    parted = mix(parted, 1.7 * smoothstep(0.40, 0.85, dot(normal, kicker)), followed);
#endif
#ifdef HOLES
    parted *= 0.25;
#endif
    seen += parted * (0.45 * sunColor * baked.a + 0.35 * skyLight * baked.rgb) * (0.3 + surface.rgb) * (1.0 - 0.4 * skin);
#endif
#if defined(FINE) && !defined(MONSTER)
    // In the world, whom the camera looks at stands out from the dark by the moon on his outline, or by the lamps.
    float chosen = hero.w * smoothstep(1.9, 1.2, length(place - focus.xyz)) * smoothstep(0.75, 0.35, dot(light, vec3(0.3, 0.59, 0.11)));
    seen += chosen * mix(vec3(0.62, 0.66, 0.95), vec3(1.0, 0.72, 0.42), clamp(2.0 * (baked.r - baked.b), 0.0, 1.0)) * smoothstep(0.5, 0.9, edge) * (0.35 + surface.rgb) * (0.7 + 0.3 * normal.y);
    seen += chosen * 0.22 * surface.rgb;
    // At night lamps shine on one side of him from the front, and the moon draws the other side's outline.
    vec3 toEye = normalize(-place), besideHim = normalize(cross(vec3(0.0, 1.0, 0.0), toEye));
    float lamplit = hero.w * smoothstep(1.9, 1.2, length(place - focus.xyz)) * smoothstep(0.62, 0.52, dot(mistColor, vec3(0.3, 0.59, 0.11)));
#ifdef SILK
    lamplit *= 1.0 - 0.7 * hair;
#endif
    seen += lamplit * smoothstep(0.05, 0.95, dot(normal, normalize(toEye + 0.9 * besideHim + vec3(0.0, 0.1, 0.0)))) * (0.03 + surface.rgb)
        * (1.0 - smoothstep(0.3, 1.0, max(seen.r, seen.g)))
        * mix(vec3(0.26, 0.22, 0.20), vec3(0.80, 0.48, 0.20), clamp(3.0 * (baked.r - baked.b), 0.0, 1.0));
    seen += lamplit * smoothstep(0.45, 0.90, edge) * smoothstep(-0.1, 0.6, dot(normal, normalize(vec3(0.0, 0.5, 0.0) - besideHim)))
        * vec3(0.42, 0.56, 0.95) * (0.30 + surface.rgb);
    // At night faces stay clear before the moon: people are lit softly from where one looks.
    float frontal = max(dot(normal, normalize(normalize(-place) + vec3(0.0, 0.5, 0.0))), 0.0);
#ifdef SILK
    frontal *= mix(1.0, reached.g, portrait * skin) * (1.0 - 0.7 * hair);           // and keep their side in the shade; hair is deep
#endif
    seen += surface.rgb * vec3(1.0, 0.87, 0.74) * 0.5 * frontal * frontal * smoothstep(0.7, 0.3, dot(light, vec3(0.3, 0.59, 0.11))) * smoothstep(30.0, 8.0, length(place));
#endif
#ifdef MONSTER
    // Whom everybody fights is lit as on a stage: softly from where people look, and along his outline by the fire that is in him.
    vec3 watcher = normalize(-place);
    float faced = max(dot(normal, normalize(watcher + vec3(0.0, 0.9, 0.0))), 0.0);
    seen += surface.rgb * vec3(1.0, 0.95, 0.88) * 0.55 * faced * faced * (1.0 - smoothstep(0.25, 0.9, max(seen.r, max(seen.g, seen.b))));
#ifndef FADING
    seen += color.rgb * 0.8 * smoothstep(0.55, 1.0, edge) * (0.5 + 0.5 * surface.rgb) * (0.70 + 0.30 * normal.y);
#endif
#endif
#endif
#ifdef FINE
#ifdef PEOPLE
    // A great art draws the outline of everybody near it in its own colour, that of whom the camera follows most clearly.
    float artful = (1.0 - daylight.r) * max(1.0 - length(flash.xyz - place) / flash.w, 0.0);
#ifdef SILK
    artful *= 1.0 - 0.8 * skin;                 // eyes would glow
#endif
    seen += normalize(flashColor + 0.12) * artful * (1.2 + 2.0 * hero.w * smoothstep(1.8, 1.2, length(place - hero.xyz))) * smoothstep(0.42, 0.85, edge) * (0.3 + surface.rgb);
#endif
#if defined(PEOPLE) && defined(MONSTER)
    // Where many fight, the eye finds the player's own at once: those around him are a little darker, and a warm line parts them from the ground.
    float amid = spotlight.w * smoothstep(16.0, 10.0, length(place - hero.xyz));
    seen *= mix(vec3(1.0), vec3(0.95, 0.92, 0.90), amid);
    seen += amid * vec3(1.0, 0.66, 0.36) * smoothstep(0.50, 0.92, 1.0 - max(dot(normal, normalize(-place)), 0.0)) * (0.75 + 0.25 * normal.y) * 0.55;
#elif defined(PEOPLE)
    float own = spotlight.w * smoothstep(1.25, 0.95, length((place - hero.xyz) * vec3(1.2, 0.8, 1.2)));
    seen *= 1.0 + 0.10 * own;
    seen += own * spotlight.rgb * (smoothstep(0.45, 0.90, 1.0 - max(dot(normal, normalize(-place)), 0.0)) * 0.85 + 0.06);
#endif
    seen += surface.rgb * flashOn(place, normal) * (1.0 - smoothstep(0.2, 1.0, max(seen.r, max(seen.g, seen.b))));
#endif
#ifdef SILK
    // However much light falls on a face, its form stays visible; only what glints in its eyes is white.
    float bare = skin * smoothstep(1.0, 0.94, surface.b), most = dot(seen, vec3(0.3, 0.59, 0.11)), over = max(most - 0.60, 0.0);
    vec3 held = seen * (min(most, 0.60) + 0.25 * (1.0 - exp(-over / 0.30))) / max(most, 0.001);
    seen = mix(seen, mix(held, vec3(dot(held, vec3(0.3, 0.59, 0.11))), 0.10), bare);               // nor does it burn
    seen *= mix(vec3(1.0), mix(vec3(0.85, 0.78, 0.77), vec3(1.045, 1.04, 1.035), smoothstep(-0.10, 0.92, turnedTo)) * mix(vec3(0.91, 0.85, 0.84), vec3(1.0), smoothstep(-0.55, 0.0, normal.y)), portrait * bare);
    float white = max(most - 0.62, 0.0);                      // from near white silk keeps its embroidery
    seen *= mix(1.0, (min(most, 0.62) + 0.26 * (1.0 - exp(-white / 0.26))) / max(most, 0.001), matt * smoothstep(5.0, 3.0, away));
#endif
    // Who is struck flares up along his outline, in the light of the blow, and stays to be seen within it.
    vec3 flaring = vec3(1.0, 0.87, 0.68);
#ifdef FINE
    float hue = max(flashColor.r, max(flashColor.g, flashColor.b));
    flaring = mix(flaring, 0.35 + 0.65 * flashColor / max(hue, 0.01), smoothstep(0.02, 0.1, hue));
#endif
    float outlined = smoothstep(0.42, 0.85, 1.0 - max(dot(normal, normalize(-place)), 0.0));
    result = vec4(mix(shown(misted(seen, place)), flaring, min(flare * (0.08 + 1.1 * outlined), 0.7)), surface.a);
}
