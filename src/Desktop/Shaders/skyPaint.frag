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

#ifdef FINE
const int Detail = 6, Looks = 10;
#else
const int Detail = 4, Looks = 5;        // a processor paints all of this beside the game
#endif

// A land of ridges seen from the side: how high it is at a direction, and how far it comes towards the eye.
float land(float cells, vec2 at, float row, int detail)
{
    float high = 0.0, share = 0.58, keen = 1.0, scale = 1.0;
    at.x += 0.5 * around(cells * 2.0, at * 2.0, row + 9.0) - 0.6 * at.y;          // spurs run aside, and bend
    for (int i = 0; i < detail; i++)
    {
        float crest = 1.0 - abs(2.0 * around(cells * scale, at * scale, row + float(i)) - 1.0);
        crest *= crest * keen;
        high += share * crest;
        keen = clamp(0.25 + 1.5 * crest, 0.0, 1.0);            // valleys stay smoother
        scale *= 2.0;
        share *= 0.48;
    }
    return high;
}

// One row of mountains at a place of the strip. Returns how far below their outline that is, and how much sun lies there.
vec2 mountains(float direction, float height, float row, float cells, float tall, vec3 light)
{
    const float Slope = 0.9, Reach = 1.1, Step = 0.02;     // how much lower the land lies towards the eye, and how far it comes
    const float Highest = 1.15;
    if (height > Highest * tall) return vec2(-1, 0);
    float x = direction * cells, below = tall * land(cells, vec2(x, 0), row, Detail) - height;
    if (below < 0.0) return vec2(below, 0);

    float forward = Reach, wanted = height / tall, last = -1.0;
    for (int i = 0; i < Looks; i++)
    {
        float over = land(cells, vec2(x, forward), row, 3) - Slope * forward - wanted;
        if (over > 0.0)
        {
            forward += Reach / float(Looks) * over / (over - last);
            break;
        }
        last = over;
        forward -= Reach / float(Looks);
    }
    forward += 0.18 * below / tall;                          // walls are as rough from top to bottom as they are from side to side
    float here = land(cells, vec2(x, forward), row, Detail);
    vec2 rises = vec2(land(cells, vec2(x + Step, forward), row, Detail) - here, land(cells, vec2(x, forward + Step), row, Detail) - here) / Step;
    return vec2(below, dot(normalize(vec3(-rises.x, 1.3, Slope - rises.y)), light));
}

// How thick the clouds are at a place of the strip: heaps that tower over a level foot, in banks with open sky between them.
float clouds(vec2 at)
{
    at += vec2(0.006, 0.02) * (around(24.0, at * vec2(24.0, 9.0), 20.0) - 0.5);
    float bank = around(7.0, at * vec2(7.0, 3.0), 21.0);
    float heaps = 0.0, share = 0.5;
    vec2 cells = vec2(22.0, 9.0);
    for (int i = 0; i < 6; i++)
    {
        float lean = i % 2 == 0 ? 0.35 : -0.28;                        // or all heaps would stand in columns
        float round = abs(2.0 * around(cells.x, vec2(at.x + lean * at.y, at.y) * cells, 22.0 + float(i)) - 1.0);
        heaps += share * (1.0 - round * round);
        share *= 0.5;
        cells *= 2.0;
    }
    return heaps + 0.95 * bank - 1.21;
}

void main()
{
    float height = uv.y * uv.y;                       // 0 at the horizon, 1 overhead
    float up = height * 1.5708, turn = uv.x * 6.28318;
    vec3 look = vec3(sin(turn) * cos(up), sin(up), cos(turn) * cos(up));

    // Who looks down into a land sees only the foot of the sky: there, all of it is drawn closer to the horizon.
    height = 1.0 - pow(1.0 - height, 1.0 / color.a);
    vec3 sun = normalize(sunDirection * vec3(1.0, color.a * color.a, 1.0));
    // Aside, up, and towards the eye.
    vec3 light = vec3(dot(sun.xz, vec2(cos(turn), -sin(turn))), sun.y, -dot(sun.xz, vec2(sin(turn), cos(turn))));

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

    // A moonlit night is black overhead, and violet where the last of the day, or a town's lights, lie on the horizon.
    float moonlit = night * smoothstep(0.1, 0.3, color.b - color.r);
    sky *= mix(vec3(1), vec3(0.36, 0.36, 0.50), moonlit * smoothstep(0.10, 0.72, height));
    sky += moonlit * vec3(0.20, 0.09, 0.06) * exp(-height * 7.0);

    // By day the air is bluer the higher one looks, and golden around the sun.
    float day = 1.0 - night, nearness = max(dot(look, sun), 0.0);
    sky *= mix(vec3(1), vec3(0.80, 0.98, 1.14), day * smoothstep(0.04, 0.45, height) * (1.0 - nearness * nearness));

    // Clouds are white towards the sun and blue below, and thin out before the horizon and overhead.
    vec3 air = sky;
    vec2 place = vec2(uv.x, height), towards = vec2(0.003 * clamp(3.0 * light.x, -1.0, 1.0), 0.014);
    float ember = night * smoothstep(0.1, 0.3, mistColor.r - mistColor.b);           // over a land of fires they burn from below
    float blaze = smoothstep(0.3, 0.1, night) * smoothstep(0.42, 0.47, mistColor.r - mistColor.b);       // an evening over a burning castle
    float heap = clouds(place) + 0.20 * ember + 0.13 * moonlit + 0.26 * blaze, ends = mix(0.62, 0.98, ember), thins = mix(0.36, 0.60, ember);
    float thick = smoothstep(0.0, 0.22, heap) * smoothstep(0.03, 0.12, height) * smoothstep(ends, thins, height);
    float lit = smoothstep(-0.16, 0.20, heap - 0.6 * clouds(place + towards) - 0.4 * clouds(place + 2.6 * towards))
        * (1.0 - 0.35 * smoothstep(0.2, 0.6, heap));
    vec3 crest = mix(mix(air, vec3(1.06, 1.02, 0.96), 0.88), air * vec3(1.19, 1.16, 1.12) + 0.03, night);
    crest += moonlit * vec3(0.20, 0.18, 0.22) * (0.55 + 0.45 * nearness);
    vec3 foot = mix(mix(air, mistColor, 0.35) * vec3(0.86, 0.91, 1.0), air * mix(0.94, 0.80, moonlit), night);
    foot = mix(foot, mix(mistColor * vec3(1.26, 0.86, 0.74), air * vec3(1.35, 0.95, 0.90), smoothstep(0.15, 0.85, height)), ember);
    crest = mix(crest, air * vec3(0.86, 0.78, 0.86), ember);
    lit = mix(lit, smoothstep(0.25, 0.95, lit), ember);

    // The last sun and the flames colour banks of cloud alike, and the sky between them is nearly dark.
    crest = mix(crest, mix(vec3(1.12, 0.66, 0.40), vec3(0.98, 0.52, 0.50), smoothstep(0.2, 0.7, height)), 0.9 * blaze);
    foot = mix(foot, mix(vec3(0.80, 0.42, 0.38), vec3(0.44, 0.30, 0.48), smoothstep(0.15, 0.6, height)), 0.85 * blaze);
    sky *= mix(vec3(1), vec3(0.74, 0.66, 0.84), blaze * smoothstep(0.15, 0.7, height));
    sky = mix(sky, mix(foot, crest, lit), thick * 0.92);

    // Stars come out where it is dark.
    vec2 cell = vec2(uv.x * 420.0, height * 105.0);
    float star = hash(floor(cell)), bright = pow(hash(floor(cell) + 5.5), 5.0);                 // few are large
    vec2 stray = 0.5 + 0.5 * (vec2(hash(floor(cell) + 1.7), hash(floor(cell) + 2.9)) - 0.5);
    float spark = length(fract(cell) - stray) * mix(8.0, 3.4, bright);
    sky += step(0.93, star) * max(1.0 - spark, 0.0) * mix(0.35, 1.1, bright)
        * mix(vec3(0.78, 0.88, 1.0), vec3(1.0, 0.93, 0.80), hash(floor(cell) + 9.1)) * smoothstep(0.42, 0.30, dot(sky, vec3(0.3, 0.6, 0.1)))
        * smoothstep(0.98, 0.8, height) * (1.0 - thick);

    // The warm wash around the sun.
    float off = acos(clamp(dot(look, sun), -1.0, 1.0));
    // A moon that is drawn down to the mountains looks larger there, and white.
    float large = 1.0 + night * smoothstep(0.5, 0.4, color.a);
    vec3 wash = mix(vec3(0.965, 0.80, 0.60), vec3(1.0, 0.97, 0.89), smoothstep(0.08, 0.20, color.b - color.r));   // white in a blue sky
    sky = mix(sky, mix(wash, mix(vec3(0.56, 0.47, 0.64), vec3(0.42, 0.56, 0.84), large - 1.0), night), 0.75 * exp(-off * off * 9.0));
    // Mountains, the farthest first: each row stands lower, larger and darker before the one behind it.
    float open = 1.0;
    vec3 hue = mistColor / max(max(mistColor.r, mistColor.g), max(mistColor.b, 0.01));          // bare rock between snowy peaks would look like sand
    for (int i = 0; i < 4; i++)
    {
        float row = float(i), near = row / 3.0;
        float cells = 40.0 - row * 6.0;
        float tall = mix(0.18, 0.19, near) * mix(0.35, 1.2, around(6.0, vec2(uv.x * 6.0, 0), row + 30.0));
        tall *= mix(0.3, 1.0, smoothstep(0.12, 0.5, off));      // where the sun stands low, they lie lower still
        vec2 seen = mountains(uv.x + row * 0.137, height, row * 11.0 + 60.0, cells, tall, light);
        float edge = clamp(seen.x / max(3.0 * fwidth(height), 0.0008) + 0.5, 0.0, 1.0);
        if (edge <= 0.0) continue;
        open = min(open, 1.0 - edge);

        // Whatever stands before them is clearer than they are: they have the air's own colour, which the sun warms.
        // Red ones would else be darker than the rocks before them.
        float strength = mix(0.42, 0.84, near) * mix(1.0, 0.45, day * smoothstep(0.10, 0.24, (peakColor * hue).r - (peakColor * hue).b));
        float lit = smoothstep(0.25, 0.95, seen.y);
        vec3 body = peakColor * mix(vec3(0.86, 0.91, 1.0), 0.62 + 0.62 * sunColor, lit) * hue;
        // By day they lie behind so much air that only their light and shade are left, in its own colour.
        body = mix(body, air * mix(vec3(0.74, 0.80, 0.90), vec3(0.94, 0.95, 0.96), lit), 0.85 * byDay());
        float veil = smoothstep(mix(0.02, 0.0, near), mix(0.09, 0.10, near), height + (brush - 0.5) * 0.012);
        sky = mix(sky, mix(mistColor, mix(air, body, strength), veil), edge);
    }

    // The sun itself stands behind all of them: ink lets the paper through, but no sun. It glows, and is redder below.
    // Low in the sky it is wider than high, since views from above draw everything out there.
    float huge = mix(1.45, 1.0, smoothstep(0.36, 0.40, color.a));               // drawn down farther still, it stands behind something that it frames
    float from = length((look - sun) * vec3(1.0, mix(1.22, 1.0, max(night, smoothstep(0.2, 0.5, sun.y))), 1.0)) / (large * huge);
    // The sun's own light blurs its edge, the moon's does not.
    float disc = 1.0 - smoothstep(mix(0.031, 0.0385, night), mix(0.044, 0.0405, night), from);
    vec3 red = mix(vec3(1.0, 0.88, 0.62), vec3(1.0, 0.95, 0.76), smoothstep(-0.034, 0.034, look.y - sun.y + 0.02 * (brush - 0.5)));
    red = mix(red, vec3(1.0, 0.99, 0.91), smoothstep(0.036, 0.006, from) * 0.85);
    vec3 glow = mix(vec3(0.30, 0.13, 0.02), vec3(0.22, 0.18, 0.16), night) * exp(-max(off - 0.038, 0.0) * 11.0);
    glow += (1.0 - night) * open * vec3(0.42, 0.30, 0.12) * exp(-max(from - 0.03, 0.0) * 34.0);
    sky = mix(1.0 - (1.0 - min(sky, 1.0)) * (1.0 - glow), sky + glow, night);           // the air around the sun is never brighter than the sun
    // Seas lie grey on the moon. It is no ball to the eye: full, it is as bright at its edge as in its middle, or nearly.
    float seas = 0.60 * around(190.0, vec2(uv.x * 190.0, look.y * 30.0), 40.0) + 0.28 * around(480.0, vec2(uv.x * 480.0, look.y * 76.0), 41.0)
        + 0.12 * around(1300.0, vec2(uv.x * 1300.0, look.y * 207.0), 42.0);
    vec3 moon = mix(vec3(1.0, 0.93, 0.74), vec3(0.74, 0.68, 0.64), smoothstep(0.40, 0.66, seas))
        * (0.94 + 0.12 * around(1300.0, vec2(uv.x * 1300.0, look.y * 207.0), 43.0));
    moon *= mix(1.0, 0.84, smoothstep(0.026, 0.040, from));
    sky += night * open * (1.0 - disc) * vec3(0.30, 0.27, 0.26) * exp(-max(from * large - 0.038, 0.0) * 30.0);
    sky = mix(sky, mix(red, mix(moon, moon * vec3(0.94, 1.04, 1.28), large - 1.0), night), disc * open * 0.92);

    // The grain of the paper; it also hides the steps between two shades.
    float grain = (hash(gl_FragCoord.xy) - 0.5) * smoothstep(0.0, 0.05, uv.y);
    result = vec4(sky + grain * 0.012, 1);
}
