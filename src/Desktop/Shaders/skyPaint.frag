// Paints the sky once, as a strip around the horizon: washes of colour on paper, a red sun, and rows of steep
// mountains whose feet are lost in the mist. Across is the direction, from 0 to 1 once around; up is the height,
// drawn out near the horizon, where the mountains stand.

#include "light.glsl"

in vec2 uv;

uniform vec4 color;             // tints the sky, but for the horizon, which has the colour of the mist; its opacity is how far up everything reaches
uniform vec4 tint;              // the ink

out vec4 result;

float hash(vec2 point)
{
    vec3 mixed = fract(vec3(point.xyx) * 0.1031);
    mixed += dot(mixed, mixed.yzx + 33.33);
    return fract((mixed.x + mixed.y) * mixed.z);
}

// Noise that closes after once around; the first number is how many cells that takes.
float around(float cells, vec2 point, float row)
{
    float cell = floor(point.x), share = fract(point.x);
    share = share * share * (3.0 - 2.0 * share);
    float y = floor(point.y), rest = fract(point.y);
    rest = rest * rest * (3.0 - 2.0 * rest);
    vec2 a = vec2(mod(cell, cells), y + row * 57.0), b = vec2(mod(cell + 1.0, cells), y + row * 57.0);
    return mix(mix(hash(a), hash(b), share), mix(hash(a + vec2(0, 1)), hash(b + vec2(0, 1)), share), rest);
}

// Height of a row of mountains at a direction: steep towers of different width, with broken tops.
float ridge(float direction, float row, float cells, float height)
{
    float place = direction * cells, best = 0.0;
    for (int i = -1; i <= 1; i++)
    {
        float cell = mod(floor(place) + float(i), cells);
        float middle = 0.5 + (hash(vec2(cell, row)) - 0.5) * 0.7;
        float width = mix(0.3, 0.72, hash(vec2(cell, row + 3.1)));
        float tall = height * mix(0.25, 1.0, pow(hash(vec2(cell, row + 7.7)), 1.5));
        float away = abs(fract(place) - middle - float(i)) / width;
        best = max(best, tall * (1.0 - pow(min(away, 1.0), mix(1.5, 3.4, hash(vec2(cell, row + 9.3))))));
    }
    float rough = around(cells * 12.0, vec2(direction * cells * 12.0, 0), row) * 0.6 + around(cells * 40.0, vec2(direction * cells * 40.0, 0), row + 1.0) * 0.4;
    return best * (0.86 + 0.28 * rough);
}

// How thick the clouds are at a place of the strip: heaps above level feet, in banks with open sky between them.
float clouds(vec2 at)
{
    vec2 bent = at + vec2(0.012, 0.02) * (around(9.0, at * vec2(9.0, 11.0), 20.0) - 0.5);
    float bank = around(4.0, bent * vec2(4.0, 5.0), 21.0);
    float heaps = around(11.0, bent * vec2(11.0, 15.0), 22.0) * 0.5 + around(27.0, bent * vec2(27.0, 38.0), 23.0) * 0.28
        + around(61.0, bent * vec2(61.0, 90.0), 24.0) * 0.14 + around(140.0, bent * vec2(140.0, 200.0), 25.0) * 0.08;
    return smoothstep(0.0, 0.26, heaps + 0.55 * bank - 0.80);
}

void main()
{
    float height = uv.y * uv.y;                       // 0 at the horizon, 1 overhead
    float up = height * 1.5708, turn = uv.x * 6.28318;
    vec3 look = vec3(sin(turn) * cos(up), sin(up), cos(turn) * cos(up));

    // Who looks down into a land sees only the foot of the sky: there, all of it is drawn closer to the horizon.
    height = 1.0 - pow(1.0 - height, 1.0 / color.a);
    vec3 sun = normalize(sunDirection * vec3(1.0, color.a * color.a, 1.0));

    // Washes of colour, drawn out along the horizon as a broad brush leaves them.
    float brush = around(5.0, vec2(uv.x * 5.0, height * 13.0), 1.0) * 0.5 + around(13.0, vec2(uv.x * 13.0, height * 41.0), 2.0) * 0.3
        + around(37.0, vec2(uv.x * 37.0, height * 130.0), 3.0) * 0.2;
    brush = mix(brush, 0.5, smoothstep(0.6, 1.0, height));
    vec3 high = vec3(0.70, 0.81, 0.88), middle = vec3(0.90, 0.87, 0.79);
    float night = smoothstep(0.59, 0.48, dot(high * color.rgb, vec3(0.3, 0.6, 0.1)));
    vec3 sky = mix(mistColor, middle, smoothstep(0.0, 0.16, height));
    sky = mix(sky, high, smoothstep(0.10, 0.55, height + (brush - 0.5) * 0.16));
    sky += (brush - 0.5) * 0.11 * smoothstep(0.02, 0.2, height);
    sky *= mix(vec3(1), color.rgb, smoothstep(0.0, 0.2, height));

    // By day the air is bluer the higher one looks, and golden around the sun.
    float day = 1.0 - night, nearness = max(dot(look, sun), 0.0);
    sky *= mix(vec3(1), vec3(0.80, 0.98, 1.14), day * smoothstep(0.04, 0.45, height) * (1.0 - nearness * nearness));

    // Clouds are lit from above, and thin out before the horizon and overhead.
    float thick = clouds(vec2(uv.x, height)) * smoothstep(0.06, 0.2, height) * smoothstep(0.85, 0.5, height);
    float lit = clamp(0.5 + 1.3 * (thick - clouds(vec2(uv.x + 0.002, height + 0.018))), 0.0, 1.0);
    vec3 crest = mix(mix(sky, vec3(1.04, 1.0, 0.94), 0.72), sky * vec3(1.19, 1.16, 1.12) + 0.03, night);
    sky = mix(sky, mix(sky * vec3(0.92, 0.94, 0.98), crest, lit), thick * 0.85);

    // Stars come out where it is dark.
    vec2 cell = vec2(uv.x * 420.0, height * 105.0);
    float star = hash(floor(cell)), bright = pow(hash(floor(cell) + 5.5), 5.0);                 // few are large
    vec2 stray = 0.5 + 0.5 * (vec2(hash(floor(cell) + 1.7), hash(floor(cell) + 2.9)) - 0.5);
    float spark = length(fract(cell) - stray) * mix(8.0, 3.4, bright);
    sky += step(0.93, star) * max(1.0 - spark, 0.0) * mix(0.35, 1.1, bright) * mix(vec3(0.78, 0.88, 1.0), vec3(1.0, 0.93, 0.80), hash(floor(cell) + 9.1)) * smoothstep(0.42, 0.30, dot(sky, vec3(0.3, 0.6, 0.1))) * smoothstep(0.98, 0.8, height) * (1.0 - thick);

    // The warm wash around the sun.
    float off = acos(clamp(dot(look, sun), -1.0, 1.0));
    float large = 1.0 + night * smoothstep(0.5, 0.4, color.a);                  // a moon that is drawn down to the mountains looks larger there, and white
    sky = mix(sky, mix(vec3(0.965, 0.80, 0.60), mix(vec3(0.56, 0.47, 0.64), vec3(0.42, 0.56, 0.84), large - 1.0), night), 0.75 * exp(-off * off * 9.0));
    // Mountains, the farthest first: each row stands lower, larger and darker before the one behind it.
    float open = 1.0;
    for (int i = 0; i < 4; i++)
    {
        float row = float(i), near = row / 3.0;
        float cells = 34.0 - row * 5.0;
        float top = ridge(uv.x + row * 0.137, row * 11.0, cells, mix(0.15, 0.235, near) * mix(0.35, 1.0, around(7.0, vec2(uv.x * 7.0, 0), row + 30.0))) + 0.008;
        float foot = mix(0.028, 0.0, near);
        top *= mix(0.2, 1.0, smoothstep(0.12, 0.5, off));       // where the sun stands low, they lie lower still
        float below = top - height;
        float edge = clamp(below / max(fwidth(below), 0.0004) + 0.5, 0.0, 1.0);
        if (edge <= 0.0) continue;
        open = min(open, 1.0 - edge);

        // Spurs run down from the ridge to both sides: one flank of each is light, the other dark.
        vec2 flank = vec2((uv.x + row * 0.137) * cells, height);
        float spurs = around(cells * 5.0, vec2(flank.x * 5.0 + 34.0 * flank.y, flank.y * 16.0), row + 5.0) * 0.55
            + around(cells * 13.0, vec2(flank.x * 13.0 - 70.0 * flank.y, flank.y * 40.0), row + 6.0) * 0.30 + around(cells * 40.0, flank * vec2(40.0, 90.0), row + 7.0) * 0.15;
        float strength = mix(0.26, 0.5, near) * (0.42 + 0.58 * exp(-below * 22.0)) * (0.70 + 0.52 * smoothstep(0.36, 0.62, spurs));
        float veil = smoothstep(foot, foot + mix(0.07, 0.11, near), height + (brush - 0.5) * 0.012);
        sky = mix(sky, mix(sky, tint.rgb, strength), edge * veil);
        sky = mix(sky, mistColor, edge * (1.0 - veil) * 0.8);
    }

    // The sun itself stands behind all of them: ink lets the paper through, but no sun. It glows, and is redder below.
    // Low in the sky it is wider than high, since views from above draw everything out there.
    float from = length((look - sun) * vec3(1.0, mix(1.22, 1.0, max(night, smoothstep(0.2, 0.5, sun.y))), 1.0)) / large;
    float disc = 1.0 - smoothstep(mix(0.031, 0.0385, night), mix(0.044, 0.0405, night), from);       // the sun's own light blurs its edge, the moon's does not
    vec3 red = mix(vec3(1.0, 0.88, 0.62), vec3(1.0, 0.95, 0.76), smoothstep(-0.034, 0.034, look.y - sun.y + 0.02 * (brush - 0.5)));
    red = mix(red, vec3(1.0, 0.99, 0.91), smoothstep(0.036, 0.006, from) * 0.85);
    vec3 glow = mix(vec3(0.30, 0.13, 0.02), vec3(0.22, 0.18, 0.16), night) * exp(-max(off - 0.038, 0.0) * 11.0);
    glow += (1.0 - night) * open * vec3(0.42, 0.30, 0.12) * exp(-max(from - 0.03, 0.0) * 34.0);
    sky = mix(1.0 - (1.0 - min(sky, 1.0)) * (1.0 - glow), sky + glow, night);           // the air around the sun is never brighter than the sun
    // Seas lie grey on the moon, and it darkens towards its edge, as a ball does.
    float seas = 0.7 * around(200.0, vec2(uv.x * 200.0, look.y * 32.0), 40.0) + 0.3 * around(560.0, vec2(uv.x * 560.0, look.y * 90.0), 41.0);
    vec3 moon = (vec3(1.0, 0.97, 0.88) - vec3(0.17, 0.16, 0.11) * smoothstep(0.36, 0.68, seas)) * (1.0 - 0.16 * smoothstep(0.012, 0.040, from));
    sky = mix(sky, mix(red, mix(moon, moon * vec3(0.94, 1.04, 1.28), large - 1.0), night), disc * open * 0.92);

    // The grain of the paper; it also hides the steps between two shades.
    float grain = (hash(gl_FragCoord.xy) - 0.5) * smoothstep(0.0, 0.05, uv.y);
    result = vec4(sky + grain * 0.012, 1);
}
