// Shown as it is painted; only the mist lies over it.

#include "light.glsl"
#include "fading.glsl"
#ifdef BANK
#define SOFT
#include "soft.glsl"
#endif

in vec3 place;
centroid in vec4 uv;
centroid in vec4 tone;

uniform sampler2D mainTexture;
uniform vec3 daylight;

out vec4 result;

void main()
{
#ifdef FADING
    if (isLeftOut(0.0)) discard;
#endif
    vec4 surface = texture(mainTexture, uv.xy) * tone;
#ifdef HOLES
    if (surface.a < 0.5) discard;
    surface = vec4(surface.rgb * daylight, 1.0);                // painted mountains; the sky comes later: half of nothing would be black
    // Mist would leave little of their drawing: by day their shade is deep and blue, and the sun is warm on them.
    float lit = smoothstep(0.35, 0.85, dot(surface.rgb, vec3(0.3, 0.59, 0.11)));
    surface.rgb *= mix(vec3(1.0), mix(vec3(0.65, 0.72, 0.85), vec3(1.08, 1.02, 0.94), lit), byDay());
#endif
#ifdef BANK
    // Mist that lies in banks is as bright as the air around it, and a little brighter where the sun reaches it.
    surface.rgb = mix(mistColor, mistAt(place), 0.4) + sunColor * (0.10 + 0.20 * max(dot(normalize(place), sunDirection), 0.0));
    surface.a *= smoothstep(9.0, 45.0, length(place));                  // whoever walks into one sees through it
    // From its side a bank would be an upright wall.
    vec3 across = normalize(cross(dFdx(place), dFdy(place)));
    surface.a *= smoothstep(0.10, 0.65, abs(dot(across, normalize(place)))) * clearOf(place, uv.y, 6.0, 0.5);
#endif
#if defined(FINE) && !defined(BANK) && !defined(HOLES)
    // Paper before a flame is deep in colour where little light comes through, and nowhere white: at night one sees its ribs.
    float most = max(surface.r, max(surface.g, surface.b)), night = smoothstep(0.75, 0.60, dot(mistColor, vec3(0.3, 0.59, 0.11)));
    float glows = night * smoothstep(0.45, 0.70, most) * smoothstep(0.0, 0.12, surface.r - surface.b);
    surface.rgb = mix(surface.rgb, 0.95 * pow(surface.rgb, vec3(1.05, 1.32, 1.65)), glows);
#endif
    result = vec4(misted(surface.rgb, place), surface.a);
}
