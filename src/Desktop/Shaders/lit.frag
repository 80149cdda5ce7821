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
#ifdef ROCK
#include "rock.glsl"
#endif
#include "built.glsl"
#endif

#ifdef PEOPLE
#include "people.glsl"
#endif

out vec4 result;

void main()
{
#ifdef FADING
#ifdef MONSTER
    float traced = 0.4 * smoothstep(2.0, 3.5, length(place));                                  // of the outline, unless it fills the picture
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
    surface.rgb = mix(surface.rgb, pow(surface.rgb, vec3(1.0, 1.04, 1.05)), skin);          // living skin is never as pale as wax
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
    if (skin < 0.5) normal = embossed(normal, place,
        (raised * dot(cloth.rgb, vec3(0.33)) + Unevenness * matt * worn) * smoothstep(0.012, 0.004, pixelSize));
#ifdef SILK
    normal = normalize(mix(normal, combed, 0.6 * hair));
#endif
#endif
    float sun = sunOn(normal);
#if defined(PEOPLE) && !defined(HOLES)
    sun = mix(sun, smoothstep(-0.65, 0.75, dot(normal, sunDirection)), skin);                 // faces turn softly into the shade
#ifdef SILK
    sun = mix(sun, smoothstep(-0.40, 0.85, dot(normal, sunDirection)), matt);                 // light passes through cloth, which turns softly, too
#endif
#endif
#if defined(PEOPLE) && !defined(FINE)
    float towardsUs = smoothstep(0.0, 0.25, dot(normal, normalize(-place)));                  // what turns away is thinner than a pixel
    sun *= towardsUs;
#endif
#ifdef WIND
#ifdef FINE
    // Each round mass of a crown has a side in the sun and one in its own shade.
    if (dot(facing, facing) > 2.0) sun = mix(sun, smoothstep(-0.30, 0.70, dot(normal, sunDirection)), 0.75);
#endif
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
    // What draws a face comes more from the side.
    vec3 lamp = normalize(watcher + vec3(0, 0.6, 0) + 0.9 * fromSide), key = normalize(watcher + vec3(0, 0.7, 0) + 1.35 * fromSide);
    float portrait = portraitOf(place), faced = max(dot(normal, lamp), 0.0);
    light += portrait * mix(vec3(0.30, 0.28, 0.26), vec3(0.36, 0.36, 0.35), skin) * faced * faced;
    light *= mix(1.0, mix(0.36, 1.16, smoothstep(-0.05, 0.95, dot(normal, key))), 0.90 * portrait * matt);
    // White cloth is white in the sun and blue in the shade, whatever the hour; its folds show in both.
    float bright = dot(light, vec3(0.3, 0.59, 0.11)) + 0.12 * (1.0 - sun) * baked.a;
    light = mix(light, bright * vec3(1.03, 1.0, 0.99), 0.7 * skin);                              // the light's own colour would make skin orange
    light = mix(light, bright * mix(vec3(0.94, 0.98, 1.12), vec3(1.02, 1.0, 0.98), sun), 0.65 * matt) / (1.0 + 0.8 * matt * max(bright - 0.75, 0.0));
    light = mix(light, bright * vec3(1.04, 1.0, 0.97), 0.75 * hair);                             // nor any hair blue
    ink *= 1.0 - 0.6 * matt;
    // What flies free is thin: the sun shines through it.
    light += 0.75 * matt * uv.z * baked.a * sunColor * smoothstep(0.05, 0.85, -dot(normal, sunDirection));
    // A face has a side in the shade, without a line where it begins. Red light comes the farthest through skin, so that it is
    // warm where it turns away.
    float turnedTo = dot(normal, key);
    vec3 reached = smoothstep(vec3(-0.42, -0.30, -0.26), vec3(0.80, 0.84, 0.86), vec3(turnedTo));
    light *= mix(vec3(1.0), mix(vec3(0.68, 0.585, 0.57), vec3(1.09, 1.09, 1.10), reached), portrait * skin);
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
        light *= mix(1.18, 0.50, within) * mix(0.62, 1.14,
            smoothstep(0.50, 0.90, dot(surface.rgb / max(max(tone.r, tone.g), max(tone.b, 0.1)), vec3(0.33))));
        light += sunColor * 0.5 * pow(max(dot(normalize(place), sunDirection), 0.0), 4.0) * (1.0 - within);
#endif
    }
#endif

    float edge = 1.0 - max(dot(normal, normalize(-place)), 0.0);
#ifdef PEOPLE
    edge *= smoothstep(0.6, 0.2, fwidth(edge));            // a light thinner than a pixel would be a row of dots
#ifndef FINE
    edge *= towardsUs;
#endif
#endif
#if defined(FINE) && defined(PEOPLE)
#ifndef HOLES
    edge *= 1.0 - 0.7 * smoothstep(0.6, 0.9, polish);      // armour mirrors the sky by itself
#else
    edge *= 0.6;                                           // in a mane whole locks would count as edge, and be pale
#endif
#endif
#ifdef SILK
    edge *= mix(1.0, smoothstep(-0.6, 0.1, normal.y), skin) * (1.0 - 0.9 * hair);               // no line of light below a jaw, nor on single hairs
    float away = length(place);                             // pictures of clothes are taken from a kilometre
    // Near cloth is parted by its folds, not by bright lines.
    edge *= 1.0 - 0.42 * matt * max(smoothstep(5.0, 3.0, away), step(900.0, away));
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
    seen += skin * portrait * vec3(0.17, 0.16, 0.15) * gleam * (0.40 + 1.4 * gleam * gleam * gleam) * moist * smoothstep(0.1, 0.5, surface.r)
        * (1.0 + 0.9 * blood);
    // The side that is turned away from the lamp has a bright outline.
    seen += portrait * mix(skyLight, sunColor, 0.5) * baked.rgb * 0.7 * smoothstep(0.6, 0.95, edge) * clamp(0.4 - dot(normal, lamp), 0.0, 1.0)
        * (0.2 + surface.rgb) * (1.0 - 0.9 * skin);
    // On cheek and hair it is cool, as from a window behind him.
    float outline = 1.0 - max(dot(combed, watcher), 0.0), behind = smoothstep(0.25, -0.35, dot(combed, normalize(key - 0.6 * watcher)));
    float combing = smoothstep(-0.2, 0.3, strands);           // such light lies on single strands, or it would be a grey edge
    seen += portrait * max(0.10 * skin, hair * combing) * vec3(0.42, 0.58, 0.86) * behind * smoothstep(0.62, 1.0, outline)
        * smoothstep(-0.5, 0.2, normal.y) * (0.12 + 0.6 * surface.rgb);
    // Whatever glows behind somebody draws the side of him that is turned away from the lamp, in its colour.
    float glows = smoothstep(mix(0.42, 0.64, hair), mix(0.80, 0.98, hair), outline) * mix(1.0, 0.4 + combing, hair)
        * smoothstep(-0.1, 0.7, dot(combed, normalize(vec3(0.0, 0.35, 0.0) - fromSide)));
    seen += portrait * step(away, 900.0) * backLight * glows * (0.30 - 0.14 * hair + 0.70 * surface.rgb) * mix(1.40, 0.35, skin);
    if (hair > 0.0)
    {
        seen *= 1.0 - 0.42 * hair;
        vec3 between = normalize(watcher + normalize(mix(sunDirection, lamp, 0.6 * portrait) + vec3(0.0, 1.0, 0.0)));
        float high = smoothstep(1.10, 1.42, body.y);                       // what hangs down a back gleams less, or its ends would be white
        seen += hair * mix(0.30, 1.0, high) * sheen(surface.rgb, combed, between, strands)
            * (0.42 * sunColor * sun + dot(skyLight * baked.rgb, vec3(0.33)) * vec3(0.50, 0.47, 0.45) + 0.75 * portrait * baked.rgb);
        // What hangs is seen strand by strand, too, where it is turned to the lamp.
        float combs = smoothstep(-0.16, 0.30, strands);
        seen += hair * portrait * combs * smoothstep(0.25, 0.95, dot(combed, lamp))
            * (high * vec3(0.066, 0.070, 0.086) + mix(0.5, 1.2, high) * surface.rgb);
        // It falls in long waves: a light lies around the back of the head, and on each wave below it, ragged by the strands.
        float waves = 0.5 + 0.5 * sin(21.0 * body.y - 0.2 + 3.0 * strands + sin(11.0 * body.x));
        float turned = smoothstep(0.35, 0.95, dot(combed, normalize(watcher + 0.6 * lamp)));
        seen += hair * turned * waves * waves * waves * (0.02 + 1.0 * surface.rgb) * (1.1 * sunColor * sun + 0.9 * skyLight * baked.rgb);
        // Seen from behind it is combed silk: the sky lies on it in two broken bands, at the crown and between the shoulders.
        float ragged = 0.035 * sin(47.0 * body.x) + 0.022 * sin(113.0 * body.x + 1.0) + 0.05 * strands;
        vec2 bands = vec2(body.y - 1.575, body.y - 1.235) + ragged;
        float banded = exp(-bands.x * bands.x / 0.0011) + 0.35 * exp(-bands.y * bands.y / 0.0022);
        float fromBehind = smoothstep(-0.04, -0.10, body.z) * smoothstep(0.25, 0.85, dot(combed, watcher)) * smoothstep(-0.6, 0.2, strands);
        seen += hair * fromBehind * banded * vec3(0.50, 0.56, 0.72) * 0.46 * (0.5 * sunColor * sun + 0.8 * skyLight * baked.rgb);
    }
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
    seen += skyLight * baked.rgb * 1.6 * rim * dim * smoothstep(0.45, 0.95, edge) * (0.35 + surface.rgb) * (0.65 + 0.35 * normal.y)
        * (1.0 - 0.8 * skin);
#ifdef FINE
    // Light from the sky behind people parts them softly from what is behind them.
    seen += (0.55 * skyLight * baked.rgb + 0.3 * sunColor * baked.a * (1.0 - against)) * rim * smoothstep(0.5, 0.95, edge) * (0.6 + 0.4 * normal.y)
        * (0.25 + surface.rgb) * (1.0 - 0.65 * skin);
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
    seen += chosen * mix(vec3(0.62, 0.66, 0.95), vec3(1.0, 0.72, 0.42), clamp(2.0 * (baked.r - baked.b), 0.0, 1.0)) * smoothstep(0.5, 0.9, edge)
        * (0.35 + surface.rgb) * (0.7 + 0.3 * normal.y);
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
    frontal *= mix(1.0, reached.g, portrait * skin) * (1.0 - 0.7 * hair);           // portraits keep their side in the shade; hair is deep
#endif
    seen += surface.rgb * vec3(1.0, 0.87, 0.74) * 0.5 * frontal * frontal * smoothstep(0.7, 0.3, dot(light, vec3(0.3, 0.59, 0.11)))
        * smoothstep(30.0, 8.0, length(place));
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
    seen += normalize(flashColor + 0.12) * artful * (1.2 + 2.0 * hero.w * smoothstep(1.8, 1.2, length(place - hero.xyz)))
        * smoothstep(0.42, 0.85, edge) * (0.3 + surface.rgb);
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
    seen = mix(seen, mix(held, vec3(dot(held, vec3(0.3, 0.59, 0.11))), 0.06), bare);               // nor does it burn
    seen *= mix(vec3(1.0), mix(vec3(0.85, 0.76, 0.745), vec3(1.045, 1.04, 1.035), smoothstep(-0.10, 0.92, turnedTo))
        * mix(vec3(0.91, 0.85, 0.84), vec3(1.0), smoothstep(-0.55, 0.0, normal.y)), portrait * bare);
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
