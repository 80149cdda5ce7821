// A blade of grass has one tone from edge to edge. A flower has five round petals around its heart.

in vec3 tone;

#ifdef FLOWERS
in vec3 heart;
in vec2 petals;     // from the heart; petals end at 1
#endif

out vec4 result;

void main()
{
#ifdef FLOWERS
    float away = length(petals), petal = abs(cos(2.5 * atan(petals.y, petals.x)));
    if (away > 0.62 + 0.38 * sqrt(petal)) discard;
    vec3 color = tone * (0.74 + 0.30 * smoothstep(0.2, 0.8, away)) * (0.86 + 0.14 * smoothstep(0.0, 0.35, petal));
    result = vec4(mix(heart, color, smoothstep(0.20, 0.28, away)), 1);
#else
    result = vec4(tone, 1);
#endif
}
