// Snow from near: how the wind has laid it, how it glitters, and the steps of those who went there. Needs grain.glsl and light.glsl.

// How many metres high the wind has laid snow: long, soft drifts, waves that rise slowly and break off in a sharp edge, and here and there fine
// ripples across the wind, as far as they can be told.
float drifted(vec2 at, float covered)
{
    at = mat2(0.8, 0.6, -0.6, 0.8) * at;
    float shaded = dot(sunDirection.xz, vec2(0.6, 0.8)) > 0.0 ? -1.0 : 1.0;              // the side on which they break off lies in their shade
    float breaking = fract(shaded * 0.36 * at.y + 2.6 * specks(at * vec2(0.21, 0.33) + 9.0) + 0.22 * specks(at * 1.7));
    float falls = min((1.0 - breaking) * 1.7, 1.0);
    float waves = 0.23 * smoothstep(0.36, 0.62, specks(at * vec2(0.17, 0.24) + 40.0)) * breaking * falls * falls * smoothstep(0.30, 0.08, covered);
    float drifts = 0.10 * specks(at * vec2(0.42, 0.60)) + 0.026 * specks(at * vec2(1.3, 1.9) + 3.0) * smoothstep(0.30, 0.08, covered);
    float ripples = smoothstep(0.42, 0.78, specks(at * vec2(0.30, 0.46) + 20.0)) * smoothstep(0.07, 0.025, covered);
    float wave = 27.0 * at.y + 7.0 * specks(at * 0.9) + 3.0 * specks(at * 2.7);
    float crust = 0.020 * specks(at * vec2(1.9, 5.3) + 70.0) * smoothstep(0.14, 0.05, covered)
        + 0.004 * specks(at * vec2(6.1, 13.0)) * smoothstep(0.05, 0.02, covered);
    return drifts + waves + crust + 0.0085 * ripples * sin(wave + 0.5 * sin(wave));
}

// How steeply it lies there.
vec2 drifting(vec2 at, float covered)
{
    float apart = max(0.02, 0.7 * covered);
    return (vec2(drifted(at + vec2(apart, 0.0), covered), drifted(at + vec2(0.0, apart), covered)) - drifted(at, covered)) / apart;
}

// Single crystals that mirror the light to whoever stands just there: each is a star of some pixels, however far away.
float glints(vec2 at, vec3 look)
{
    at *= 4.0;
    vec2 cell = floor(at), off = fract(at) - 0.25 - 0.5 * vec2(scatter(cell), scatter(cell + 17.0)), covered = fwidth(at);
    vec2 pixels = abs(inverse(mat2(dFdx(at), dFdy(at))) * off);
    float turned = smoothstep(0.80, 1.0, fract(7.0 * scatter(cell + 5.0) + 2.0 * (look.x + look.z)));
    float star = exp(-0.30 * dot(pixels, pixels)) + 0.8 * turned * (exp(-1.1 * pixels.x - 0.30 * pixels.y) + exp(-1.1 * pixels.y - 0.30 * pixels.x));
    return star * turned * smoothstep(0.36, 0.16, max(covered.x, covered.y)) * smoothstep(0.25, 0.16, max(abs(off.x), abs(off.y)));
}

// Where people went: how many metres within the edge of a boot's print a place lies, below 0 outside.
float withinPrint(vec2 at)
{
    const float Apart = 0.95, Pace = 0.68;
    at.y += 0.7 * sin(0.13 * at.x);
    float walker = floor(at.y / Apart), along = at.x / Pace + scatter(vec2(walker, 7.0)), pace = floor(along);
    if (scatter(vec2(walker, floor(pace / 22.0))) > 0.13) return -1.0;                  // the wind has filled most of them
    vec2 off = vec2(fract(along) - 0.5, fract(at.y / Apart) - 0.5) * vec2(Pace, Apart);
    off -= vec2(0.12 * (scatter(vec2(walker, pace)) - 0.5), 0.13 * (2.0 * mod(pace, 2.0) - 1.0));
    off *= scatter(vec2(walker, 3.0)) < 0.5 ? -1.0 : 1.0;
    off.y += 0.5 * (scatter(vec2(pace, walker)) - 0.5) * off.x;
    off *= 1.3;
    float ball = 0.072 - length((off - vec2(0.055, 0.0)) * vec2(0.62, 1.0)), heel = 0.055 - length((off + vec2(0.115, 0.0)) * vec2(0.8, 1.0));
    return max(ball, heel) + 0.014 * (specks(at * 60.0) - 0.5);
}

// How much light comes out of a print: its floor lies in the shade of its walls, and what was pressed aside stands bright around it.
vec3 printed(vec2 at, vec3 look)
{
    const float Deep = 0.04;
    float within = withinPrint(at);
    if (within < -0.04) return vec3(1.0);
    if (within < 0.0) return vec3(1.0 + 0.20 * smoothstep(-0.04, -0.004, within));
    vec2 below = at + look.xz / max(-look.y, 0.1) * Deep;
    float ground = withinPrint(below), sunny = withinPrint(below + sunDirection.xz / max(sunDirection.y, 0.3) * Deep);
    float wall = 0.5 - 0.5 * dot(normalize(look.xz), normalize(sunDirection.xz));       // the far one looks back at whoever sees it
    return mix(mix(vec3(0.56, 0.65, 0.82), vec3(0.90, 0.93, 0.98), wall), mix(vec3(0.60, 0.68, 0.83), vec3(0.87, 0.91, 0.97), step(0.0, sunny)),
        smoothstep(-0.01, 0.01, ground));
}
