// Ground that is painted already: all that is seen here is the shadow of who stands on it, deepest around his feet.

#undef FINE                     // clouds pass over the painting in the painting
#include "light.glsl"

in vec3 place;
centroid in vec4 uv;            // from the middle, 1 is the rim
centroid in vec4 tone;

out vec4 result;

void main()
{
    float away = length(uv.xy);
    float thrown = 0.62 * (1.0 - sunlight(place, vec3(0, 1, 0), 1.0)), under = 0.45 * exp(-away * away * 60.0);
    result = vec4(tone.rgb, (1.0 - (1.0 - thrown) * (1.0 - under)) * (1.0 - smoothstep(0.6, 1.0, away)));
}
