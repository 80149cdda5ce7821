// What lies or stands on open land, as seen from above.

uniform sampler2D plan;
uniform vec4 planned;           // its middle on the land, how much of its width a metre takes, and how many pixels that has

// How much of a spot so many metres wide is covered by it.
float lying(vec2 at, float wide)
{
    if (planned.z == 0.0) return 0.0;
    return textureLod(plan, (at - planned.xy) * planned.z + 0.5, log2(max(wide * planned.z * planned.w, 1.0))).r;
}
