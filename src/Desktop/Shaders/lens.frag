// The world as it is shown: soft in the distance, with the light that shines over its edges, clearer forms, shade and light
// in the hour's own colours, and calmer the farther it lies from whom the camera looks at.

#include "optics.glsl"

in vec2 uv;

uniform sampler2D mainTexture;
uniform sampler2D grain;        // the light that was spread, and how bright it is around here
uniform vec4 focus;             // whom the camera looks at, seen from its place; the last number is 0 when that is nobody
uniform mat4 view;
uniform vec3 sunColor;
uniform vec3 skyLight;

out vec4 result;

const vec3 Brightness = vec3(0.3, 0.59, 0.11);

// A colour's hue, as bright as white.
vec3 hueOf(vec3 color)
{
    return color / max(dot(color, Brightness), 0.05);
}

// Whether a colour is that of earth, wood and stone: warm, and neither dark nor as bright and pure as fire.
float earthen(vec3 color)
{
    float most = max(color.r, 0.05), pure = (color.r - color.b) / most;
    return smoothstep(0.10, 0.40, pure) * smoothstep(0.95, 0.70, pure) * smoothstep(0.02, 0.12, color.g - color.b) * smoothstep(1.0, 0.8, most);
}

// How many times nearer than the usual lens one for portraits brings things.
float closeness()
{
    return clamp(0.55 / optics.y, 1.0, 2.2);
}

// How much the camera has drawn near to somebody, and how far behind him something lies. Where a wall pushes it to his neck he is not seen,
// and the others must be sharp.
float nearness(float near)
{
    return focus.w * smoothstep(4.0, 2.4, near / closeness()) * smoothstep(0.9, 1.5, near);
}

float behind(float ahead, float near)
{
    return smoothstep(1.3, 4.4, ahead / near);
}

// How far a point runs that lies so many metres ahead, in pixels of a picture 1080 high: the distance is drawn with a wet
// brush and, as in a portrait, all that stands behind somebody to whom one draws near.
float softnessAt(float ahead, float near)
{
    float arm = mix(0.2, 1.0, smoothstep(2.7, 1.9, near));                      // some steps away one still knows what stands there
    return max(0.9 * smoothstep(40.0, 160.0, ahead), 9.0 * arm * closeness() * nearness(near) * behind(ahead, near));
}

// Stairs along an outline become a slope: whatever differs from its neighbours is mixed with what lies along the edge.
vec3 smoothed()
{
    vec2 pixel = 1.0 / vec2(textureSize(mainTexture, 0));
    vec3 seen = texture(mainTexture, uv).rgb;
    float here = dot(seen, Brightness);
    vec4 corners = vec4(
        dot(texture(mainTexture, uv + pixel * vec2(-1, -1)).rgb, Brightness), dot(texture(mainTexture, uv + pixel * vec2(1, -1)).rgb, Brightness),
        dot(texture(mainTexture, uv + pixel * vec2(-1, 1)).rgb, Brightness), dot(texture(mainTexture, uv + pixel * vec2(1, 1)).rgb, Brightness));
    float darkest = min(here, min(min(corners.x, corners.y), min(corners.z, corners.w)));
    float brightest = max(here, max(max(corners.x, corners.y), max(corners.z, corners.w)));
    if (brightest - darkest < max(0.04, 0.12 * brightest)) return seen;

    vec2 edge = vec2(corners.z + corners.w - corners.x - corners.y, corners.x + corners.z - corners.y - corners.w);
    edge *= pixel / (min(abs(edge.x), abs(edge.y)) + 0.03 * dot(corners, vec4(0.25)) + 0.008);
    edge = clamp(edge, -8.0 * pixel, 8.0 * pixel);
    vec3 near = 0.5 * (texture(mainTexture, uv - edge / 6.0).rgb + texture(mainTexture, uv + edge / 6.0).rgb);
    vec3 far = 0.5 * near + 0.25 * (texture(mainTexture, uv - edge / 2.0).rgb + texture(mainTexture, uv + edge / 2.0).rgb);
    float mixed = dot(far, Brightness);
    return mixed < darkest || mixed > brightest ? near : far;
}

vec3 softened(vec3 seen, float softness, float near)
{
    vec2 size = vec2(textureSize(mainTexture, 0));
    vec2 unit = max(size.y / 1080.0, 1.0) / size;
    int looks = softness > 10.0 ? 240 : softness > 3.0 ? 80 : 8;
    float all = 1.0;
    for (int i = 0; i < looks; i++)
    {
        float turn = 2.39996 * float(i) + 0.3, away = softness * sqrt((float(i) + 0.5) / float(looks));
        vec2 at = uv + unit * away * vec2(cos(turn), sin(turn));
        float share = smoothstep(-1.0, 0.0, softnessAt(aheadAt(at), near) - away);          // what is sharp runs nowhere
        vec3 light = texture(mainTexture, at).rgb;
        if (looks > 8) share *= 0.4 + dot(light, light);                                    // lamps become round spots of light
        seen += light * share;
        all += share;
    }
    return seen / all;
}

// How much of a pixel belongs to what stands sharp beside it: its colour is mixed already, and so its outline stays smooth.
float outline(float near)
{
    vec2 unit = 1.0 / vec2(textureSize(mainTexture, 0));
    float sharpest = min(min(softnessAt(aheadAt(uv + vec2(unit.x, 0)), near), softnessAt(aheadAt(uv - vec2(unit.x, 0)), near)),
        min(softnessAt(aheadAt(uv + vec2(0, unit.y)), near), softnessAt(aheadAt(uv - vec2(0, unit.y)), near)));
    return clamp(1.0 - sharpest, 0.0, 1.0);
}

void main()
{
    vec3 seen = smoothed();
    vec4 around = texture(grain, uv);
    vec3 spot = spotAt(uv);
    vec4 subject = view * vec4(focus.xyz, 1);
    float softness = softnessAt(spot.z, subject.w);
    if (softness > 0.1) seen = mix(softened(seen, softness, subject.w), seen, outline(subject.w));
    float portrait = nearness(subject.w), left = behind(spot.z, subject.w);
    softness = mix(smoothstep(28.0, 100.0, spot.z), 0.6 * left, portrait);                  // what runs into each other has one light

    // What differs from its surroundings does so more.
    seen *= 1.0 + 0.3 * (1.0 - softness) * clamp(dot(seen, Brightness) - around.a, -0.3, 0.2);
    seen = 1.0 - (1.0 - min(seen, 1.0)) * (1.0 - 0.5 * around.rgb);
    seen = mix(seen, seen * seen * (3.0 - 2.0 * seen), 0.14 + 0.5 * seen * (1.0 - seen));           // shade keeps its drawing

    seen *= mix(vec3(1), vec3(0.94, 1.0, 1.09), softness);                          // cool air stands before what is far away

    // Shade has the colour of the sky and is never black, light that of the sun, and the brightest of it is white.
    float bright = dot(seen, Brightness), byDay = smoothstep(0.3, 0.6, dot(skyLight, Brightness));
    seen *= mix(vec3(1), hueOf(sunColor + 0.5), 0.05 * smoothstep(0.35, 0.9, bright));
    seen *= mix(vec3(1), hueOf(skyLight + 0.15), 0.30 * byDay * (1.0 - smoothstep(0.12, 0.50, bright)));
    seen += (0.05 + 0.015 * byDay) * hueOf(skyLight) * (1.0 - smoothstep(0.0, 0.35, bright));
    seen = mix(seen, bright * vec3(1.06, 1.045, 1.01), 0.5 * smoothstep(0.70, 0.95, bright) * smoothstep(-0.02, 0.06, seen.r - seen.b));

    float off = length((spot - vec3(subject.xy * optics.xy, subject.w)) * vec3(1.0, 1.2, 0.7));
    float calm = focus.w * mix(smoothstep(4.0, 26.0, off), 0.8 * left, portrait);
    seen = mix(vec3(dot(seen, Brightness)), seen, mix(1.16, 0.94, calm) - 0.22 * calm * earthen(seen));
    seen *= mix(1.0 + 0.06 * focus.w, mix(0.9, 1.06, softness), calm);
    vec2 away = (uv - 0.5) * vec2(1.5, 1.2);
    result = vec4(seen * (1.0 - 0.35 * dot(away, away) * dot(away, away)), 1);
}
