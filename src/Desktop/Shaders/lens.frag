// The world as it is shown: with the light that shines over its edges, clearer forms, deeper tones and darker corners.

in vec2 uv;

uniform sampler2D mainTexture;
uniform sampler2D grain;        // the light that was spread, and how bright it is around here

out vec4 result;

const vec3 Brightness = vec3(0.3, 0.59, 0.11);

void main()
{
    vec3 seen = texture(mainTexture, uv).rgb;
    vec4 around = texture(grain, uv);
    seen *= 1.0 + 0.36 * clamp(dot(seen, Brightness) - around.a, -0.3, 0.2);         // what differs from its surroundings does so more
    seen = 1.0 - (1.0 - min(seen, 1.0)) * (1.0 - 0.5 * around.rgb);
    seen = mix(seen, seen * seen * (3.0 - 2.0 * seen), 0.1 + 0.3 * seen);           // shade keeps its drawing
    seen = mix(vec3(dot(seen, Brightness)), seen, 1.12);
    vec2 away = (uv - 0.5) * vec2(1.5, 1.2);
    result = vec4(seen * (1.0 - 0.35 * dot(away, away) * dot(away, away)), 1);
}
