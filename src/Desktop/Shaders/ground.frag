// Ground: a painting of the whole place from above, and over it the grain of what lies there. The painting's opacity
// tells what it is paved with: nothing, from about 0.5 cobbles, from about 0.8 slabs. Steep ground is rock; most pieces
// have none, and need not look for its grain.

#include "light.glsl"
#include "grain.glsl"
#ifdef FINE
#include "plan.glsl"
#endif

in vec3 place;
centroid in vec3 facing;
centroid in vec4 uv;

uniform vec3 eye;
uniform sampler2D mainTexture;
uniform sampler2D grain;        // half bright changes nothing: grass and earth in red, slabs in green, rock in blue, cobbles in the opacity
uniform sampler2D lightMap;

// How much of the picture of the grain lies on a metre.
const float Laid = 0.25;

#if defined(FINE) && defined(STEEP)
#include "rock.glsl"
#endif

#ifdef FINE
#include "soil.glsl"
#include "snow.glsl"
#include "paving.glsl"
#endif

out vec4 result;

void main()
{
    vec3 normal = normalize(facing);
    vec3 spot = place + eye;
    vec4 painted = texture(mainTexture, uv.xy);

    vec2 floor_ = spot.xz;
    float slabs = smoothstep(0.65, 0.8, painted.a), paved = smoothstep(0.2, 0.42, painted.a);
#ifdef FINE
    vec4 covered = vec4(dFdx(spot.xz), dFdy(spot.xz)) * Laid;
    float pixel = sqrt(length(covered.xy) * length(covered.zw)) / Laid;                 // metres that it covers
    floor_ += 0.7 * paved * (vec2(specks(spot.xz * 0.31), specks(spot.xz * 0.31 + 31.0)) - 0.5);           // no row is quite straight
    float deep = paved * smoothstep(Seen, 0.5 * Seen, length(place));
    if (deep > 0.0) floor_ = mix(floor_, met(floor_, normalize(place), slabs, covered), deep);
    vec4 near = textureGrad(grain, floor_ * Laid, covered.xy, covered.zw);
#else
    vec4 near = texture(grain, floor_ * Laid);
#endif
    float wide = texture(grain, spot.zx * 0.051).r;
    float stones = mix(near.a, near.g, slabs);
    stones += 0.9 * (stones - 0.58) * smoothstep(0.42, 0.52, stones);                // no two stones come from the same bed
    float soft = 0.5 + 1.35 * (mix(near.r, wide, 0.45) - 0.5);
#ifdef FINE
    float bare = smoothstep(0.02, 0.07, painted.r - painted.g) * smoothstep(0.13, 0.05, painted.a);
    if (bare > 0.0) soft = mix(soft, earthen(spot.xz), bare * smoothstep(45.0, 25.0, length(place)));
#endif
    float surfaceGrain = mix(soft, stones + 0.3 * (wide - 0.5), paved);
#ifdef FINE
    float snow = smoothstep(0.02, 0.07, painted.b - painted.r) * smoothstep(0.0, 0.03, painted.b - painted.g)
        * smoothstep(-0.01, 0.01, painted.g - painted.r) * (1.0 - paved);
    vec3 land = textureLod(mainTexture, vec2(0.5), 12.0).rgb;
    snow *= smoothstep(0.03, 0.08, land.b - land.r);                    // blue rock in a dark wood is no snow
#ifdef STEEP
    float frosted = snow;
    snow *= smoothstep(0.72, 0.86, normal.y);
#endif
    vec2 drifts = vec2(0.0);
    if (snow > 0.0)
    {
        // From near its own shape tells of light and shade, and not the painting, whose broad brush would lie there in streaks.
        float nearby = snow * smoothstep(170.0, 80.0, length(place));
        drifts = nearby * drifting(spot.xz, max(length(dFdx(spot.xz)), length(dFdy(spot.xz))));
        // The wind heaps it up around whatever stands in it.
        const float Apart = 0.12;
        vec2 lee = spot.xz + 0.25 * vec2(specks(spot.xz * 1.9), specks(spot.xz * 1.9 + 31.0));
        drifts += 0.09 / Apart * smoothstep(24.0, 15.0, length(place))
            * (vec2(lying(lee + vec2(Apart, 0.0), 0.5), lying(lee + vec2(0.0, Apart), 0.5)) - lying(lee, 0.5));
        vec3 even = textureLod(mainTexture, uv.xy, 5.0).rgb;
        painted.rgb = mix(painted.rgb, mix(even, vec3(1.04 * dot(even, vec3(0.3, 0.59, 0.11))), 0.5), 0.9 * nearby);
        surfaceGrain = mix(surfaceGrain, 0.5 + 0.12 * (specks(spot.xz * 38.0) - 0.5) * told(spot.xz * 38.0), nearby);
        painted.rgb *= mix(1.0, 1.15, snow);                            // nothing in a land is as white
    }
#endif
#ifdef STEEP
    float rock = mix(texture(grain, spot.xy * 0.07).b, texture(grain, spot.zy * 0.07).b,
        smoothstep(0.35, 0.65, abs(normal.x) / (abs(normal.x) + abs(normal.z) + 0.001)));
    surfaceGrain = mix(surfaceGrain, rock, smoothstep(0.90, 0.72, normal.y));
#endif
#ifdef FINE
    // Where feet go between moss and stones, earth shows through it, and all around whatever lies or stands in the ground.
    float green = smoothstep(0.0, 0.07, painted.g - painted.r) * (1.0 - paved) * (1.0 - snow), beside = smoothstep(24.0, 15.0, length(place));
    vec2 frayed = spot.xz + 0.07 * (vec2(specks(spot.xz * 11.0), specks(spot.xz * 11.0 + 31.0)) - 0.5);
    float rim = 0.0, hem = 0.0, shaded = 0.0;
    if (beside > 0.0)
    {
        rim = beside * lying(frayed, 0.09);
        hem = beside * lying(frayed, 0.34);
        shaded = beside * lying(frayed + normalize(sunDirection.xz) * 0.035, 0.06);
    }
    float road = green * smoothstep(0.115, 0.085, painted.a) * smoothstep(60.0, 30.0, length(place));
    float patches = 0.5 * specks(spot.xz * 0.55 + 8.0) + 0.3 * specks(spot.xz * 1.7) + 0.2 * specks(spot.xz * 5.3);
    float opened = road * smoothstep(0.50, 0.57, patches + 0.30 * hem + 0.05 * (specks(spot.xz * 23.0) - 0.5));
    painted.rgb = mix(painted.rgb, dot(painted.rgb, vec3(0.34)) * vec3(1.06, 0.91, 0.72), opened);
    green *= 1.0 - opened;
    bare = max(bare, opened);
    surfaceGrain = mix(surfaceGrain, mix(0.5, earthen(spot.xz), opened), max(opened, 0.8 * green * smoothstep(18.0, 9.0, length(place))));
#else
    float green = smoothstep(0.0, 0.07, painted.g - painted.r) * (1.0 - paved);
#endif
    vec3 surface = painted.rgb * (0.5 + surfaceGrain);
    // Blades in the sun are yellow, those between them blue.
    surface *= 1.0 + green * (smoothstep(0.38, 0.62, soft) - 0.5) * vec3(0.12, 0.03, -0.14);
#ifdef FINE
    // Floors are pale where feet and the sun come, and dark where damp and moss stay.
    float dry = 0.55 * specks(spot.xz * 0.23) + 0.45 * specks(spot.xz * 0.71 + 5.0);
    surface *= mix(vec3(1.0), mix(vec3(0.66, 0.74, 0.72), vec3(1.05, 1.01, 0.95), smoothstep(0.28, 0.62, dry)), paved);
    if (deep > 0.0)
    {
        // Each stone has a tone of its own, stains that rain has spread over it, and dirt along its edges.
        float own = mix(textureLod(grain, floor_ * Laid, 3.5).a, textureLod(grain, floor_ * Laid, 4.5).g, slabs) - 0.56;
        float stained = 0.5 * specks(floor_ * 2.3) + 0.3 * specks(floor_ * 6.1 + 4.0) + 0.2 * specks(floor_ * 17.0);
        float edge = smoothstep(0.80, 0.45, laid(floor_, slabs, 3.0 * covered));
        vec3 aged = mix(vec3(0.90, 0.88, 0.87), vec3(1.15, 1.12, 1.08), smoothstep(0.22, 0.70, stained))
            * clamp(1.0 + 1.8 * own, 0.78, 1.16) * (1.0 - 0.22 * edge);
        surface *= mix(vec3(1.0), aged * (0.90 + 0.20 * specks(floor_ * 63.0) * told(floor_ * 63.0)), deep);
    }
    // Between near blades one looks into their shade.
    float meadow = smoothstep(0.04, 0.14, painted.a) * smoothstep(0.24, 0.18, painted.a);
    surface *= mix(vec3(1.0), vec3(0.62, 0.74, 0.66), meadow * smoothstep(16.0, 5.0, length(place)));
    float relief = 1.0, close = bare * smoothstep(40.0, 22.0, length(place));
    if (close > 0.0)
    {
        vec3 strewn = surface;
        relief = mix(1.0, bald(strewn, spot.xz, normalize(place), pixel), close);
        surface = mix(surface, strewn, close) * mix(1.0, relief, 0.4);
    }
    // The side of a ridge that looks away from the sun has only the sky's blue.
    if (snow > 0.0)
    {
        surface *= mix(vec3(1.0), mix(vec3(0.66, 0.77, 0.97), vec3(1.18, 1.15, 1.09), smoothstep(0.42, -0.36, dot(drifts,
            normalize(sunDirection.xz)))), snow);
        float clear = snow * smoothstep(30.0, 18.0, length(place));
        if (clear > 0.0) surface *= mix(vec3(1.0), printed(spot.xz, normalize(place)), clear);
    }
    float turf = green * smoothstep(26.0, 12.0, length(place));
    if (turf > 0.0)
    {
        vec3 tufted = surface;
        relief *= mix(1.0, turfy(tufted, spot.xz, pixel), turf);
        surface = mix(surface, tufted, turf);
    }
    // Beside a stone little of the sky is seen, and on its far side nothing of the sun.
    float sheltered = 1.0 - 0.62 * smoothstep(0.10, 0.75, rim) - 0.16 * smoothstep(0.0, 0.5, hem);
    sheltered = mix(sheltered, 0.5 + 0.5 * sheltered, snow);
    relief *= 1.0 - 0.60 * smoothstep(0.20, 0.85, shaded);
#endif
    vec3 joint = mix(vec3(0.86, 0.80, 0.71), vec3(0.74, 0.86, 0.56), smoothstep(0.46, 0.6, wide));                         // earth, or moss
    surface *= mix(vec3(1.0), mix(joint, vec3(1.03, 1.0, 0.96), smoothstep(0.2, 0.5, stones)), paved);

    vec4 baked = texture(lightMap, uv.zw);
#ifdef FINE
    // Stones and tufts stand out from what lies between them, and worn slabs gleam towards the sun.
    vec3 level = normal;
    normal = embossed(normal, place, mix(0.05 * (1.0 - 0.85 * snow) * surfaceGrain, 0.03 * stones, paved) * smoothstep(40.0, 10.0, length(place)));
    normal = normalize(normal - vec3(drifts.x, 0.0, drifts.y));
    normal = normalize(mix(normal, level, min(4.0 * bare, 1.0)));        // crumbs of earth are so small that a low sun would dot them black
    float between = 1.0, open = 1.0;
    if (deep > 0.0)
    {
        const float Apart = 0.011;
        float height = worn(floor_, slabs, covered);
        vec2 slope = vec2(worn(floor_ + vec2(Apart, 0.0), slabs, covered), worn(floor_ + vec2(0.0, Apart), slabs, covered)) - height;
        vec2 rough = vec2(specks(floor_ * 55.0), specks(floor_ * 55.0 + 31.0)) - 0.5, hollows = 0.06 * rise(floor_ * 2.6) + 0.05 * rise(floor_ * 7.9);
        normal = normalize(mix(normal,
            normalize(level - vec3(hollows.x, 0.0, hollows.y) - vec3(slope.x, 0.0, slope.y) * Joints / Apart * 0.8
            + 0.16 * vec3(rough.x, 0.0, rough.y)
            * told(floor_ * 55.0)), deep));
        between = mix(1.0, sunBetween(floor_, height, slabs, covered), deep);
        open = mix(1.0, mix(0.70, 1.0, smoothstep(0.0, 0.85, height)), deep);              // little of the sky is seen from a joint
    }
#ifdef STEEP
    float cliff = smoothstep(0.86, 0.72, normalize(facing).y);
    if (cliff > 0.0)
    {
        vec3 rocky = painted.rgb, split = normalize(facing);
        weather(rocky, split);
        // Snow stays on every ledge, and hangs down from it where the wind has pressed it on.
        float ledge = normalize(facing).y + 0.75 * (lumps(spot * vec3(0.16, 0.95, 0.16)) - 0.5) + 0.30 * (lumps(spot * 1.3) - 0.5);
        rocky = mix(rocky * mix(1.0, 1.2, frosted), vec3(0.86, 0.89, 0.94), frosted * smoothstep(0.56, 0.66, ledge));
        surface = mix(surface, rocky, cliff);
        normal = normalize(mix(normal, split, cliff));
    }
#endif
#endif
    float sun = sunOn(normal) * sunlight(place, normalize(facing), baked.a);           // a crumb throws no shadow on itself
#ifdef FINE
    sun *= between * relief;
    baked.rgb *= open * sheltered;
    surface *= mix(1.0, sheltered, 0.5);
#endif
    vec3 light = lightAround(normal) * baked.rgb + sunColor * sun;
#ifdef FINE
    // Snow hands light on from grain to grain: by day its shade is as clear and blue as the sky.
    light += snow * byDay() * (1.0 - min(sun, 1.0)) * vec3(0.05, 0.11, 0.20);
#endif
    vec3 seen = surface * light;
#ifdef FINE
    vec3 watcher = normalize(-place);
    float glance = max(dot(normalize(watcher + sunDirection), normal), 0.0), grazing = 1.0 - max(dot(watcher, normal), 0.0);
    seen += paved * smoothstep(0.3, 0.6, surfaceGrain)
        * (sunColor * sun * 0.22 * pow(glance, 24.0) + 0.25 * grazing * grazing * grazing * skyLight * baked.rgb);
    if (snow > 0.0)
    {
        // At night the lights in the sky lie on it, in fields that pass into one another.
        float night = smoothstep(0.62, 0.52, dot(mistColor, vec3(0.3, 0.59, 0.11))), field = specks(spot.xz * 0.13 + 3.0);
        seen += snow * night * surface * mix(vec3(0.01, 0.13, 0.09), vec3(0.06, 0.05, 0.12), smoothstep(0.35, 0.75, field))
            * (0.35 + grazing * grazing);
        seen += snow * (1.6 * glints(spot.xz, -watcher) + 0.8 * glints(2.3 * spot.zx + 7.0, -watcher)) * (sunColor * (0.3 + sun) + 0.6 * skyLight);
    }
    seen += surface * flashOn(place, normal);
#endif
    result = vec4(shown(misted(seen, place)), 1.0);
}
