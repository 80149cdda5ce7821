// What people have made, seen from near: stones in roads, inlaid floors, carpets and houses. Each has a grain, a relief and a gloss of its
// own. Needs grain.glsl, holes.glsl, a place and the eye.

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
    // It grows in from the earth around a stone, which so lies in the ground and not on it.
    float damp = 0.02 + 0.11 * smoothstep(0.35, 0.85, specks(at * 1.9 + 70.0)) + 0.07 * chips + 0.04 * fine;         // metres from its edge
    moss = max(moss, (1.0 - max(sandy, snowy)) * smoothstep(damp + 0.05, damp - 0.05, bare + 0.05 * (specks(at * 19.0) - 0.5)));
    float pits = smoothstep(0.74, 0.88, specks(at * 58.0 + 5.0)) * told(at * 58.0);
    float bed = 4.0 * (specks(at * 1.3 + 60.0) + 0.16 * chips + 0.03 * fine), split = sandy * smoothstep(0.28, 0.0, fract(bed)) * told(at * 16.0);
    surface *= mix(vec3(0.42, 0.46, 0.50), vec3(1.0), max(byDay(), sandy));                     // a pale stone would shine out of a dark wood
    surface *= (1.0 + 0.90 * rough) * (0.93 + 0.14 * dents) * (1.0 - 0.12 * pits) * (1.0 - 0.09 * flake);
    // Moss grows in cushions, pale where they are highest, and is as dark at night as what grows beside it.
    float cushions = 0.45 * specks(at * 9.0 + 3.0) + 0.35 * specks(at * 23.0) + 0.20 * specks(at * 51.0);
    vec3 mossy = mix(vec3(0.13, 0.19, 0.13), vec3(0.22, 0.28, 0.11), byDay()) * mix(0.40, 1.80, smoothstep(0.28, 0.72, cushions));
    vec3 grown = mix(mix(mossy, vec3(0.70, 0.57, 0.45), sandy), vec3(1.02, 1.10, 1.22), snowy);       // moss, sand or snow
    vec3 dust = grown * (0.75 + 0.25 * chips + 0.25 * fine);
    surface = mix(surface, dust, max(0.92 * moss, max(sandy, snowy) * (0.22 + 0.50 * smoothstep(0.10, 0.0, bare) * smoothstep(0.35, 0.65, drifts))));
    // Sandstone comes off in sheets.
    surface *= (1.0 - 0.20 * split) * (1.0 + 0.16 * sandy * (scatter(vec2(floor(bed), 3.0)) - 0.5));
    // Frost has split the others; lichen grows on them in pale rings.
    vec2 bent = at + 0.10 * vec2(specks(at * 4.7), specks(at * 4.7 + 31.0));
    float cracked = (1.0 - sandy) * (1.0 - moss) * smoothstep(0.35, 0.6, specks(at * 1.1 + 15.0))
        * smoothstep(0.030, 0.010, abs(specks(bent * 2.1 + 80.0) - 0.5));
    float lichen = (1.0 - max(sandy, snowy)) * (1.0 - moss) * smoothstep(0.60, 0.66, 0.7 * specks(at * 7.3 + 5.0) + 0.3 * specks(at * 31.0));
    surface *= (1.0 - 0.62 * cracked) * mix(vec3(1.0), vec3(1.16, 1.24, 1.05), lichen);
    surface *= mix(0.55, 1.0, smoothstep(0.0, 0.028, bare));                                                // a damp seam
    surface *= 1.0 + 0.22 * smoothstep(0.015, 0.035, bare) * smoothstep(0.10, 0.045, bare) * (1.0 - moss);  // the edge above the seam is worn pale
    float hollow = smoothstep(0.02, 0.30, inside) * smoothstep(0.62, 0.36, dents);      // where feet have trodden for longest rain stays
    surface *= 1.0 - 0.20 * hollow;
    normal = embossed(normal, place, (0.024 * smoothstep(0.0, 0.07, bare) + 0.018 * dents + 0.010 * specks(at * 6.7)
        + 0.006 * rough - 0.005 * flake - 0.002 * pits - 0.010 * cracked
        + moss * (0.008 * chips + 0.020 * cushions)) * smoothstep(30.0, 12.0, length(place)));
    return mix(0.03, 0.12, hollow) * (1.0 - moss) * (1.0 - lichen);          // light lies in hollows, not in one sheet on the whole stone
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
