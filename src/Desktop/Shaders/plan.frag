// Marks where something lies on the land or stands on it, whatever hangs above.

#include "grain.glsl"
#include "laid.glsl"

in vec3 place;
centroid in vec4 uv;
centroid in vec4 tone;

uniform vec3 eye;
uniform vec4 atlas;
uniform sampler2D heights;
uniform sampler2D mainTexture;

out vec4 result;

void main()
{
#ifdef LAND
    result = vec4(0.0, 0.0, 0.0, 1.0);
#else
    vec3 spot = place + eye;
    float above = spot.y - texture(heights, spot.xz * atlas.xy + atlas.zw).r;
    if (above > 0.25) discard;
#ifdef LAID
    vec2 by = washedOver(texture(mainTexture, uv.xy).rgb * tone.rgb);
    if (bareAt(spot.xz, 0.5 * tone.a, by.x, by.y, driftsAt(spot.xz)) < 0.0) discard;
#else
    if (above < 0.05) discard;              // petals and leaves are nothing to grow around
#endif
    result = vec4(1.0);
#endif
}
