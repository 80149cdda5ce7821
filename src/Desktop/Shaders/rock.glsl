// How weather has worn rock, on cliffs as on single stones. Needs grain.glsl, a place and the eye.

float lumps(vec3 at)
{
    vec3 cell = floor(at), share = fract(at);
    share = share * share * (3.0 - 2.0 * share);
    vec2 level = cell.xz + 37.0 * cell.y, above = level + 37.0;
    return mix(
        mix(mix(scatter(level), scatter(level + vec2(1, 0)), share.x),
            mix(scatter(level + vec2(0, 1)), scatter(level + vec2(1, 1)), share.x), share.z),
        mix(mix(scatter(above), scatter(above + vec2(1, 0)), share.x),
            mix(scatter(above + vec2(0, 1)), scatter(above + vec2(1, 1)), share.x), share.z), share.y);
}

// A layer of rock at a height: its number, and the metres to its foot and to its top. No two are as thick.
vec3 layerAt(float height, float thick)
{
    float at = height / thick, number = floor(at), low = 0.7 * scatter(vec2(number, 3.0));
    if (at - number < low) number -= 1.0;
    return vec3(number, at - number - 0.7 * scatter(vec2(number, 3.0)),
        number + 1.0 + 0.7 * scatter(vec2(number + 1.0, 3.0)) - at) * vec3(1, thick, thick);
}

// Frost splits rock into blocks with flat faces: by what each is turned, and as the last number how far it is to the next one.
vec4 splitAt(vec2 at)
{
    vec2 cell = floor(at), share = at - cell, mine = cell;
    float nearest = 9.0, next = 9.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
        {
            vec2 other = cell + vec2(x, y), way = vec2(x, y) + 0.1 + 0.8 * vec2(scatter(other), scatter(other + 57.0)) - share;
            float away = dot(way, way);
            next = min(next, max(away, nearest));
            if (away < nearest) mine = other;
            nearest = min(nearest, away);
        }
    return vec4(scatter(mine + 11.0) - 0.5, scatter(mine + 23.0) - 0.5, scatter(mine + 37.0) - 0.5, sqrt(next) - sqrt(nearest));
}

#ifdef WASHED
// Rain has run down white stone for ages: it leaves round grooves from top to bottom, dark where it still comes down, and pale stone
// between them. What is green is no lawn but moss and shrubs.
void weather(inout vec3 surface, inout vec3 normal)
{
    vec3 spot = place + eye;
    float pixel = length(fwidth(spot)), near = smoothstep(0.70, 0.15, pixel), steep = smoothstep(0.80, 0.45, normal.y);
    vec3 bent = spot + 1.6 * lumps(spot * 0.21);
    float grooves = lumps(bent * vec3(0.42, 0.045, 0.42)), fine = lumps(bent * vec3(1.35, 0.13, 1.35) + 9.0);
    float rough = 0.6 * lumps(spot * 0.75) + 0.4 * lumps(spot * 2.3), pitted = lumps(spot * 6.0);
    float wet = smoothstep(0.48, 0.80, 0.62 * lumps(bent * vec3(0.62, 0.022, 0.62) + 40.0) + 0.38 * fine);

    // It has split, but seldom, and no split goes around a whole mountain.
    vec3 bed = layerAt(spot.y + 3.4 * lumps(spot * 0.07) + 0.5 * rough, 5.2);
    float split = smoothstep(0.34, 0.0, min(bed.y, bed.z)) * smoothstep(0.50, 0.66, lumps(spot * 0.11 + 7.0 * bed.x));

    float green = smoothstep(0.01, 0.09, surface.g - surface.r), leaves = 0.45 * lumps(spot * 1.5) + 0.55 * pitted;
    normal = embossed(normal, place, steep * (1.5 * grooves + 0.42 * fine - 0.5 * split) + near * (0.34 * rough + 0.10 * pitted)
        + green * 0.5 * leaves);
    vec3 stone = surface * mix(1.0, (0.66 + 0.42 * grooves + 0.24 * fine) * (1.0 - 0.45 * split), steep) * (0.80 + 0.40 * rough);
    stone *= mix(vec3(1), vec3(0.50, 0.53, 0.56), wet * steep) * mix(vec3(1.06, 1.0, 0.92), vec3(0.95, 1.0, 1.06), grooves);
    surface = mix(1.46 * stone, surface * (0.42 + 1.05 * leaves), green);
}
#elif defined(DUNES)
// Each layer was a dune that the next one buried: its fine lines lean their own way. The wind has rounded and pitted it, and what rain
// brings down dries to dark curtains.
void weather(inout vec3 surface, inout vec3 normal)
{
    vec3 spot = place + eye;
    float pixel = length(fwidth(spot)), steep = smoothstep(0.92, 0.60, normal.y);
    float near = smoothstep(0.26, 0.06, pixel), middle = smoothstep(1.1, 0.3, pixel);
    vec3 dune = layerAt(spot.y + 2.4 * lumps(spot * 0.06) + 0.4 * lumps(spot * 0.37), 2.7);
    vec2 lean = 0.7 * (vec2(scatter(vec2(dune.x, 5.0)), scatter(vec2(dune.x, 6.0))) - 0.5);
    float lines = spot.y + dot(spot.xz, lean) + 0.5 * lumps(spot * 0.45), rough = lumps(spot * 1.7), pits = lumps(spot * 6.5);
    float broad = specks(vec2(lines * 1.5, dune.x * 7.3)), fine = specks(vec2(lines * 6.5, dune.x * 3.1 + 20.0));
    float joint = smoothstep(0.30, 0.0, min(dune.y, dune.z)) * smoothstep(0.40, 0.7, lumps(spot * 0.2 + 5.0 * dune.x));
    float curtain = smoothstep(0.50, 0.80, 0.66 * lumps(vec3(spot.x * 0.60, spot.y * 0.035, spot.z * 0.60) + 40.0)
        + 0.34 * lumps(vec3(spot.x * 2.3, spot.y * 0.10, spot.z * 2.3) + 9.0));
    float hollow = near * smoothstep(0.70, 0.86, 0.6 * rough + 0.4 * pits);

    normal = embossed(normal, place, steep * (0.26 * middle * broad + 0.07 * near * fine)
        + near * (0.22 * rough + 0.05 * pits - 0.12 * hollow));
    float pale = 0.45 * broad + 0.55 * scatter(vec2(dune.x, 29.0));
    vec3 stone = mix(vec3(0.82, 0.70, 0.70), vec3(1.10, 1.08, 1.06), smoothstep(0.15, 0.5, pale));
    stone = mix(stone, vec3(1.38, 1.68, 1.86), smoothstep(0.45, 0.75, pale));
    surface *= mix(vec3(1.15, 1.22, 1.22), stone, steep);
    surface *= (1.0 + 0.26 * (fine - 0.5) * near * steep) * (0.84 + 0.30 * rough) * (1.0 - 0.20 * joint * steep) * (1.0 - 0.35 * hollow);
    surface *= mix(vec3(1.0), vec3(0.80, 0.66, 0.62), 0.7 * curtain * steep);

    // Afar, wide ribs and clefts part light from shade.
    float afar = steep * smoothstep(0.12, 0.30, pixel), ribs = 0.0, clefts = 0.0;
    if (afar > 0.0)
    {
        ribs = lumps(vec3(spot.x, 0.10 * spot.y, spot.z) * 0.13 + 5.0);
        clefts = smoothstep(0.42, 0.22, ribs + 0.25 * (lumps(vec3(spot.x, 0.2 * spot.y, spot.z) * 0.4) - 0.5));
    }
    normal = embossed(normal, place, 6.0 * afar * ribs);
    surface *= 1.0 - 0.45 * afar * clefts;

    // Whole banks of dunes are told apart from as far as one sees: pale ones stand out and throw shade on the dark ones below them.
    vec3 bank = layerAt(spot.y + 3.0 * lumps(spot * 0.03), 11.0);
    float pales = scatter(vec2(bank.x, 41.0)), shaded = smoothstep(2.4, 0.0, bank.z) * step(pales, scatter(vec2(bank.x + 1.0, 41.0)));
    surface *= mix(vec3(1.0), mix(vec3(0.80, 0.70, 0.68), vec3(1.14, 1.16, 1.14), pales) * (1.0 - 0.32 * shaded),
        steep * smoothstep(0.10, 0.30, pixel));
}
#else
// Rock lies in beds: hard ones throw shade on the soft ones below, and light catches on their upper edges. It is split from top to
// bottom, and stained by rain.
void weather(inout vec3 surface, inout vec3 normal)
{
    vec3 spot = place + eye;
    float pixel = length(fwidth(spot)), steep = smoothstep(0.88, 0.60, normal.y);
    float near = smoothstep(0.80, 0.20, pixel), nearest = smoothstep(0.10, 0.03, pixel), far = smoothstep(3.0, 1.0, pixel);
    float height = spot.y + 1.4 * lumps(spot * 0.09) + 0.05 * spot.x, mossy = smoothstep(0.01, 0.09, surface.g - max(surface.r, surface.b));

    vec3 wall = layerAt(height, 4.6);
    float thick = mix(0.35, 2.2, scatter(vec2(wall.x, 29.0))), stains = lumps(vec3(spot.x * 0.9, spot.y * 0.05, spot.z * 0.9) + 20.0);
    vec3 bed = layerAt(height + 0.25 * lumps(spot * 0.6), thick);
    vec4 column = splitAt(spot.xz * 0.30 + 7.0 * wall.x),
        block = splitAt(vec2(spot.x + 0.7 * spot.y, spot.z - 0.6 * spot.y) * 0.75 + 3.0 * bed.x);
    vec2 standsOut = vec2(scatter(vec2(wall.x, 9.0)), scatter(vec2(bed.x, 19.0)));
    vec2 above = vec2(scatter(vec2(wall.x + 1.0, 9.0)), scatter(vec2(bed.x + 1.0, 19.0))) - standsOut;
#ifdef STEEP
    // No bed has one tone all around a mountain: rain has washed it, and parts of it have fallen.
    float washed = 0.6 * lumps(vec3(spot.x, 0.16 * spot.y, spot.z) * 0.34 + 3.0 * wall.x) + 0.4 * stains;
    standsOut.x = mix(standsOut.x, smoothstep(0.25, 0.75, washed), 0.62);
#endif

    float lip = steep * (far * smoothstep(0.5, 0.0, wall.z) * max(-above.x, 0.0) + near * smoothstep(0.12, 0.0, bed.z) * max(-above.y,
        0.0));
    float under = steep * max(far * smoothstep(1.1 * above.x, 0.0, wall.z) * step(0.1, above.x),
        0.45 * near * smoothstep(0.4 * above.y, 0.0, bed.z) * step(0.1, above.y));
    float clefts = steep * max(far * smoothstep(0.05, 0.0, column.w) * smoothstep(0.45, 0.7, stains),
        0.5 * near * smoothstep(0.035, 0.0, block.w) * smoothstep(0.45, 0.25, stains));

    // From near each block is hewn into small faces that meet in soft edges: dents would dot it black where the sun grazes it.
    float rough = lumps(spot * 2.1);
    vec4 chip = vec4(0);
    if (nearest > 0.0) chip = splitAt(vec2(spot.x + 0.6 * spot.y, spot.z - 0.8 * spot.y) * 2.3 + 0.5 * rough);
    normal = normalize(normal + steep * (0.34 * far * column.xyz + 0.52 * near * block.xyz) + 0.22 * nearest * chip.xyz
        + vec3(0, 1.1 * lip - 0.5 * under, 0));
    normal = embossed(normal, place, 0.045 * rough * near);

#ifdef STEEP
    // Whole cliffs are the largest things in a land: each of their beds is seen from afar by its own tone, and its edge by the light on it.
    const float Beds = 0.62, Edges = 0.70;
#else
    const float Beds = 0.30, Edges = 0.25;
#endif
    surface *= mix(1.0, (0.99 - 0.5 * Beds + Beds * standsOut.x) * (0.90 + 0.20 * mix(0.5, standsOut.y, near)) * (0.80 + 0.40 * stains), steep);
    surface *= mix(vec3(1.0) - Beds * vec3(0.20, 0.07, -0.17), vec3(1.0) + Beds * vec3(0.17, 0.0, -0.23), standsOut.x)
        * (0.88 + 0.16 * rough) * (1.0 + 0.25 * column.z * steep);
    surface *= (1.0 - 0.55 * under) * (1.0 - 0.5 * clefts) * (1.0 + Edges * lip);
    surface *= 1.0 + nearest * (0.14 * chip.x + 0.16 * smoothstep(0.07, 0.0, chip.w) * smoothstep(0.35, 0.65, rough));
#ifndef STEEP
    // Moss begins in patches, and is made of cushions.
    float cushions = 0.6 * lumps(spot * 7.0) + 0.4 * lumps(spot * 17.0);
    float patchy = smoothstep(0.0, 0.16, 1.25 * mossy - 0.65 * lumps(spot * 2.6) - 0.35 * cushions);
    vec3 bald = vec3(1.04, 1.02, 0.98) * dot(surface, vec3(0.3, 0.6, 0.1));
    surface = mix(surface, mix(bald, surface * (0.45 + 1.05 * cushions), patchy), step(0.001, mossy));
#endif
}
#endif
