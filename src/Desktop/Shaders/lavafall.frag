// A fall of molten rock. It leaves its lip almost white, grows a black skin on its way down, and shows its glow wherever that skin tears.

#include "light.glsl"
#include "grain.glsl"

in vec3 place;
centroid in vec3 facing;
centroid in vec4 uv;            // metres from its middle, and down from its lip
centroid in vec4 tone;          // what burns; the opacity is 1 in its middle and 0 at its sides

uniform float time;

out vec4 result;

const float Speed = 2.3;        // metres in a second

// The colour of a flame at a heat: a deep one at 0, its own at 0.5, and almost white at 1.
vec3 glowing(vec3 flame, float heat)
{
    return pow(max(flame, vec3(0.02)), vec3(mix(2.6, 0.30, clamp(heat, 0.0, 1.0)))) * (0.35 + 0.75 * clamp(heat * 1.6, 0.0, 1.0));
}

void main()
{
    vec2 at = vec2(uv.x, uv.y - Speed * time);
#ifdef FINE
    // It comes down in ropes that part and close again, each of them in threads of its own.
    at.x += 0.9 * (specks(at * vec2(0.8, 0.28)) - 0.5) + 0.25 * (specks(at * vec2(2.6, 0.9) + 7.0) - 0.5);
    float ropes = specks(at * vec2(1.5, 0.10) + 3.0), threads = specks(at * vec2(5.5, 0.34)), fine = specks(at * vec2(15.0, 1.0));
    float torn = specks(at * vec2(1.9, 0.42) + 50.0);                                           // its sides lick outwards and tear, as flames do
    if (tone.a < 0.50 * torn * torn + 0.22 * threads + 0.10 * fine) discard;

    float cooled = smoothstep(0.0, 15.0, uv.y);
    float skin = 0.50 * specks(at * vec2(2.4, 0.42) + 20.0) + 0.32 * specks(at * vec2(6.0, 1.2) + 31.0) + 0.18 * fine;
    float over = skin - mix(0.72, 0.53, cooled) - 0.16 * (tone.a - 0.4);                        // how far a place lies within a plate of slag
    float crust = smoothstep(0.0, 0.035, over), rim = exp(-26.0 * abs(over));
    float heart = 0.90 * tone.a - 0.36;                                                         // white in the middle, a deep red at its sides
    float heat = 0.50 * ropes * ropes + 0.44 * threads * ropes + 0.16 * fine - 0.20 * cooled + heart;
#else
    float ropes = 0.5 + 0.5 * sin(at.x * 5.0 + sin(at.y * 0.7)), rim = 0.0;
    float crust = smoothstep(0.6, 0.9, sin(at.x * 3.0 + 2.0 * sin(at.y * 0.5)) * sin(at.y * 0.9)), heat = 0.25 + 0.6 * ropes;
#endif
    vec3 slag = vec3(0.09, 0.05, 0.05) * (0.5 + ropes) + glowing(tone.rgb, 0.24) * (0.20 + 0.8 * rim);
    vec3 seen = mix(glowing(tone.rgb, heat), slag, crust);
    result = vec4(mix(seen, misted(seen, place), 0.3), 1.0);                                    // its light comes through the air
}
