// Everything solid: cloth, skin, rock, wood, leaves. Two soft tones of light; people have a
// bright edge towards the sun, all around when they stand before it, and an inked one away from it.

#include "light.glsl"

in vec3 place;
in vec3 facing;
in vec4 uv;
in vec4 tone;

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

#ifdef PEOPLE
// What gleams says so by its corners' opacity: from cloth, which is matt, over silk and hair, on which light lies as a band
// across the threads, to metal, which mirrors sky and ground.
vec3 polished(vec3 seen, vec3 surface, vec3 normal, float sun, float polish)
{
    vec3 watcher = normalize(-place), between = normalize(watcher + normalize(sunDirection + vec3(0, 1, 0)));
    vec3 thread = normalize(vec3(0, 1.0001, 0) - normal * normal.y);
    float across = dot(thread, between);
    float band = pow(max(1.0 - across * across, 0.0), 28.0) * max(dot(normal, between), 0.0);
    seen += 4.0 * polish * (1.0 - polish) * band * (0.12 + surface) * (0.45 * sunColor * sun + 0.3 * skyLight * baked.rgb);

    vec3 mirrored = reflect(-watcher, normal);
    vec3 around = mix(groundLight * 0.45, skyLight * 1.7, smoothstep(-0.15, 0.4, mirrored.y)) * baked.rgb;
    float glint = max(dot(mirrored, sunDirection), 0.0);
    glint *= glint * glint * glint;
    around += sunColor * baked.a * (0.5 * glint + 2.0 * glint * glint * glint * glint);
    return mix(seen, surface * around, max(1.4 * polish - 0.7, 0.0));
}
#endif

#ifdef CLOSE
uniform float clearance;        // nearer than so many metres it is seen through

// Dot by dot, so that nothing must be sorted. Of whoever is nearest only a trace of his outline is left: a body of dots would look like a net.
bool isLeftOut()
{
    float stays = smoothstep(0.82, 1.0, length(place) / clearance);
    float outline = smoothstep(0.72, 1.0, 1.0 - abs(dot(normalize(facing), normalize(place))));
    return fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) > 0.4 * outline + stays;
}
#endif

out vec4 result;

void main()
{
#ifdef CLOSE
    if (isLeftOut()) discard;
#endif
#if defined(PEOPLE) && !defined(HOLES)
    float polish = 1.0 - tone.a / max(color.a, 0.01);
    float skin = smoothstep(0.02, 0.03, polish) - smoothstep(0.05, 0.06, polish);          // it gleams the least of all that gleams
    vec4 cloth = texture(mainTexture, uv.xy, -skin);                                          // eyes stay clear from afar
    vec4 surface = vec4(cloth.rgb * mix(vec3(1), tone.rgb, cloth.a), color.a);           // thread takes no dye
#else
    vec4 surface = texture(mainTexture, uv.xy) * tone;
#endif
#ifdef HOLES
    if (surface.a < 0.5) discard;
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
    float sun = sunOn(normal);
#ifdef WIND
    if (dot(facing, facing) > 2.0) sun *= baked.a;
    else
#endif
    if (sun > 0.0) sun *= sunlight(place, normal, baked.a);
    vec3 light = lightAround(normal) * baked.rgb + sunColor * sun;
    float ink = rim;
#if defined(PEOPLE) && !defined(HOLES)
    // Skin lets light through, so that its shade is warm, the more the nearer the light is.
    float within = skin * (1.0 - sun);
    light = mix(light, dot(light, vec3(0.3, 0.5, 0.2)) * vec3(1.12, 0.99, 0.93), 0.6 * within);
    light += within * baked.a * smoothstep(-1.0, 0.5, dot(normal, sunDirection)) * sunColor * vec3(0.46, 0.32, 0.27);
    light /= 1.0 + skin * 0.6 * max(max(light.r, light.g) - 0.85, 0.0);                         // the sun never bleaches it
    ink *= 1.0 - 0.8 * skin;
#endif

#ifdef WIND
    if (dot(facing, facing) > 2.0) light += 0.2 * sunColor * (1.0 - sun) * baked.a;             // what shines through a crown warms its shade
#endif

    float edge = 1.0 - max(dot(normal, normalize(-place)), 0.0);
    light += sunColor * rim * smoothstep(0.55, 0.9, edge) * sun;
    light *= 1.0 - 0.8 * ink * smoothstep(0.55, 0.95, edge) * (1.0 - sun);
    // Dark bodies keep their form in the shade: the sky lies on what looks up, and gleams where it is seen from the side.
    vec3 sky = skyLight * ink * (1.0 - sun) * (0.5 + 0.5 * normal.y);
    light += sky;
    light += backLight * 2.5 * rim * smoothstep(0.4, 0.75, edge) * max(dot(normal, vec3(-sunDirection.x, 0.3, -sunDirection.z)), 0.0);

    vec3 seen = surface.rgb * light + 0.3 * sky * edge * edge;
#ifdef PEOPLE
#ifndef HOLES
    if (polish > 0.01 && skin < 0.5) seen = polished(seen, surface.rgb, normal, sun, polish);
#endif
    // Who stands before the sun has a bright edge all around, and a warm one where lamps are near: only they make light warm.
    float against = smoothstep(-0.2, 0.9, dot(normalize(place.xz), sunDirection.xz));
    vec3 around = sunColor * against * baked.a + vec3(1.5, 0.86, 0.4) * max(baked.r - baked.b, 0.0);
    seen += around * (4.0 - 2.5 * skin) * rim * smoothstep(0.4, 0.95, edge) * (0.3 + surface.rgb);
    // Dark clothes stand out from dark ground by the sky's light along their outline.
    float dim = 1.0 - smoothstep(0.1, 0.7, dot(seen, vec3(0.3, 0.6, 0.1)));
    seen += skyLight * baked.rgb * 1.6 * rim * dim * smoothstep(0.45, 0.95, edge) * (0.35 + surface.rgb) * (0.65 + 0.35 * normal.y);
#ifdef MONSTER
    // Whom everybody fights is lit as on a stage: softly from where people look, and along his outline by the fire that is in him.
    vec3 watcher = normalize(-place);
    float faced = max(dot(normal, normalize(watcher + vec3(0.0, 0.9, 0.0))), 0.0);
    seen += surface.rgb * vec3(1.0, 0.95, 0.88) * 0.55 * faced * faced * (1.0 - smoothstep(0.25, 0.9, max(seen.r, max(seen.g, seen.b))));
#ifndef CLOSE
    seen += color.rgb * 0.55 * smoothstep(0.55, 1.0, edge) * (0.3 + 0.7 * surface.rgb) * (0.75 + 0.25 * normal.y);
#endif
#endif
#endif
    result = vec4(misted(seen, place) + flare * vec3(1.0, 0.74, 0.48) * (0.24 + 1.2 * edge * edge * edge), surface.a);
}
