// Effects: they shine by themselves and fade in the mist instead of turning grey.

#include "light.glsl"
#include "before.glsl"
#include "around.glsl"
#include "soft.glsl"

in vec3 place;
centroid in vec4 uv;
centroid in vec4 tone;

uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    result = texture(mainTexture, uv.xy) * tone;
    result.a *= (1.0 - mistThickness(place)) * openBefore(place) * calmBehind(place) * thinAround(place) * clearOf(place, uv.y, 0.9, 0.5);
#ifdef HALO
    // Two cards across each other make a round glow; who sees one from its side sees nothing of it.
    vec3 across = normalize(cross(dFdx(place), dFdy(place)));
    result.a *= smoothstep(0.1, 0.75, abs(dot(across, normalize(place))));
#endif
}
