// Effects in their own colour, white where they are hottest; on the way there fire turns yellow, and deep blue the blue of ice. What is hot
// shines, the rest covers as ink does, so they are seen on bright and on dark ground. As they fade they cool down, thin places dissolve first,
// and what is left only shines: a colour that covers a little would look grey.

#include "light.glsl"
#include "before.glsl"
#include "around.glsl"
#include "soft.glsl"

in vec3 place;
centroid in vec4 uv;
centroid in vec4 tone;

uniform sampler2D mainTexture;
#ifndef FINE
uniform vec3 daylight;
#endif

out vec4 result;

// Where fire is dark it is red, and not brown.
vec3 deep(vec3 color, float heat)
{
#ifdef FINE
    color = pow(max(color, vec3(0.03)), vec3(1.0 - heat));
#endif
    return color * (1.0 + heat);
}

#ifdef SMOKE
const float Farthest = 2.2;     // metres over which it thins out towards whatever it meets
#else
const float Farthest = 0.9;
#endif

#if defined FINE && defined SMOKE
// Smoke is a body: the light of an art, or else of the sun, is lost on its way through. From below 0 on the dark side to above it on the lit one.
float turnedToLight()
{
    vec3 right = dFdx(place), up = dFdy(place);
    vec2 along = dFdx(uv.xy), down = dFdy(uv.xy);
    float shines = min(2.0 * max(flashColor.r, max(flashColor.g, flashColor.b)), 1.0);
    vec3 way = normalize(mix(sunDirection, normalize(flash.xyz - place), shines));
    float size = length(right) / max(length(vec2(along.y, down.y)), 1e-5);
    vec2 ahead = 0.13 * size * (along * dot(way, right) / max(dot(right, right), 1e-9) + down * dot(way, up) / max(dot(up, up), 1e-9));
    return textureLod(mainTexture, uv.xy, 2.0).a - 0.6 * textureLod(mainTexture, uv.xy + ahead, 2.0).a
        - 0.4 * textureLod(mainTexture, uv.xy + 1.8 * ahead, 3.0).a;
}
#endif

void main()
{
    vec4 ink = texture(mainTexture, uv.xy);               // heat, share of the light that covers nothing, how it dissolves
    float heat = ink.r * 2.0 - 1.0, cooled = smoothstep(0.05, 0.85, tone.a);
    vec3 color = heat < 0.0 ? deep(tone.rgb, heat) : pow(max(tone.rgb, vec3(0.03)), vec3(1.0 - heat * cooled));
    // Dust is pale and warm, and has no light of its own: what the night and a great art leave of the day falls on it, and the art's light.
    vec3 arrives = daylight * mix(vec3(0.36, 0.42, 0.62), vec3(1.0), byDay());
#ifdef FINE
    arrives = min(arrives + 0.8 * flashColor * max(1.0 - length(flash.xyz - place) / flash.w, 0.0) * (1.0 - daylight), 1.0);
#endif
    float most = max(tone.r, max(tone.g, tone.b)), pale = smoothstep(0.5, 0.3, (most - min(tone.r, min(tone.g, tone.b))) / max(most, 0.01));
    color *= mix(vec3(1.0), arrives, pale * step(tone.b, tone.r) * smoothstep(0.1, 0.0, heat));
#if defined FINE && defined SMOKE
    float lit = turnedToLight() * smoothstep(0.5, 0.0, heat);
    color *= 1.0 + (lit < 0.0 ? 1.3 : 0.9) * clamp(lit, -0.55, 0.5);
    color += 0.3 * flashColor * max(lit, 0.0) * max(1.0 - length(flash.xyz - place) / flash.w, 0.0);
#endif
    float cover = max(ink.a - (1.0 - tone.a) * ink.b, 0.0) * mix(tone.a, 0.5 + 0.5 * tone.a, ink.b);
#ifdef HEAVENLY
    color *= 1.3;                                         // a moon stands beyond all mist
#else
    cover *= (1.0 - mistThickness(place)) * openBefore(place) * calmBehind(place) * thinAround(place)
        * clearOf(place, uv.y, Farthest, smoothstep(-0.9, -0.1, heat));
#endif
    result = vec4(color * cover, cover * (1.0 - max(ink.g * cooled, 0.8 * (1.0 - tone.a))));
}
