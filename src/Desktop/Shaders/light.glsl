// How sun, sky and mist colour a surface. Light is reckoned in the colours that the screen shows.

uniform vec3 sunDirection;      // towards the sun
uniform vec3 sunColor;
uniform vec3 skyLight;
uniform vec3 groundLight;
uniform vec3 mistColor;
uniform vec3 peakColor;         // of the mountains that are painted on the sky
uniform vec4 mistRange;         // where it begins and ends, in metres; height of the eye above the mist's ground
uniform mat4 shadow;            // from a place to the shadow map and the depth in it
uniform vec4 shadowReach;       // where shadows begin to fade and end, one pixel of the map, whether there are any
uniform float takesShadow;      // 0 for what no shadow falls on
uniform sampler2D shadowMap;

#ifdef FINE
uniform vec4 drift;             // where the eye is below the clouds, and how many seconds they have drifted
uniform vec4 focus;             // whom the camera looks at, seen from its place; the last number is 0 when that is nobody

uniform vec4 flash;             // where an effect shines, and how far
uniform vec3 flashColor;

// What an effect throws on whatever is near: a great art lights up both who calls it and whom it meets.
vec3 flashOn(vec3 place, vec3 normal)
{
    vec3 way = flash.xyz - place;
    float distance = length(way), near = max(1.0 - distance / flash.w, 0.0);
    float arrives = near * sqrt(near) * (0.6 + 2.8 * max(0.3 + 0.7 * dot(normal, way) / max(distance, 0.1), 0.0));
    return flashColor * arrives / (1.0 + 0.7 * arrives);            // what is next to it keeps its drawing
}

// Clouds pass before the sun: light lies in pools, and always on whom the camera looks at.
float cloudless(vec3 place)
{
    vec2 at = (place.xz + drift.xz - sunDirection.xz / max(sunDirection.y, 0.2) * (place.y + drift.y)) * 0.055 + drift.w * vec2(0.012, 0.007);
    float cover = 0.5 + 0.25 * (sin(at.x + 1.7 * sin(at.y * 0.8)) + sin(1.3 * at.y + 1.3 * sin(at.x * 1.1 + 2.0)));
    float lit = focus.w * smoothstep(14.0, 5.0, length(place - focus.xyz));
    return 1.0 - 0.5 * smoothstep(0.42, 0.72, cover) * (1.0 - lit);
}
#endif

// The share of the sun that arrives. Near the camera the shadow map knows it, with a soft edge that is two pixels wide;
// farther out it is what was baked.
float sunlight(vec3 place, vec3 normal, float baked)
{
#ifdef FINE
    baked *= cloudless(place);
#endif
#ifdef UNSHADOWED
    return baked;
#endif
    float distance = length(place);
    if (shadowReach.w * takesShadow == 0.0 || distance > shadowReach.y) return baked;

    vec3 lifted = place + normal * shadowReach.z * 1.5;
    vec3 spot = (shadow * vec4(lifted, 1)).xyz;
    vec2 size = vec2(textureSize(shadowMap, 0)), pixel = spot.xy * size;
    vec2 middle = (floor(pixel) + 0.5) / size, share = fract(pixel);
    vec3 along = vec3(1.0 - share.x, 1.0, share.x), across = vec3(1.0 - share.y, 1.0, share.y);
    float lit = 0.0;                // texelFetch would take longer without a graphics card, and find shade beside the map
    for (int y = 0; y < 3; y++)
        for (int x = 0; x < 3; x++)
            if (textureLod(shadowMap, middle + vec2(x - 1, y - 1) / size, 0.0).r >= spot.z) lit += across[y] * along[x];
#ifdef FINE
    lit *= cloudless(place);
#endif
    return mix(lit / 4.0, baked, smoothstep(shadowReach.x, shadowReach.y, distance));
}

// How much a surface is turned to the sun: two soft tones, as a brush would lay them. A crown of leaves is lit as a whole.
float sunOn(vec3 normal)
{
#ifdef WIND
    return smoothstep(-1.0, 0.6, dot(normal, sunDirection));
#else
    return smoothstep(-0.15, 0.5, dot(normal, sunDirection));
#endif
}

// How light the air is.
float byDay()
{
    return smoothstep(0.5, 0.8, dot(mistColor, vec3(0.3, 0.59, 0.11)));
}

// The light that comes from all sides.
vec3 lightAround(vec3 normal)
{
    vec3 light = mix(groundLight, skyLight, normal.y * 0.5 + 0.5);
#ifdef FINE
    // By day the air is full of light: shade is clear, and has a little of everything's colour. Corners are darkened later.
    float most = dot(light, vec3(0.3, 0.59, 0.11));
    light = mix(light, mix(vec3(most), light, 0.52) * 1.3, byDay());
    // A warm sun shines from the ground back into shadows, which else would lie there like ink.
    light = mix(light, mix(vec3(most), light, 0.55) * vec3(1.10, 1.0, 0.94), smoothstep(0.08, 0.4, sunColor.r - sunColor.b));
#endif
    return light;
}

// By day the sky, and below it the sunlit ground, shine under roofs and hats as well: what the sun does not reach there is clear and
// cool instead of brown.
vec3 lightInShade(vec3 normal)
{
    return byDay() * mix(vec3(0.20, 0.16, 0.12), vec3(0.27, 0.33, 0.44), normal.y * 0.5 + 0.5);
}

// 0 where the mist begins, 1 where nothing is seen through it.
float intoMist(vec3 place)
{
    return clamp((length(place) - mistRange.x) / (mistRange.y - mistRange.x), 0.0, 1.0);
}

// Mist thickens with distance and lies deeper in the valleys: the feet of far mountains are lost in it.
float mistThickness(vec3 place)
{
    float thickness = intoMist(place);
    float low = clamp(1.0 - (place.y + mistRange.z) / (40.0 + 60.0 * thickness), 0.0, 1.0);
    thickness = min(thickness * (1.0 + 1.4 * low * (1.0 - thickness)), 1.0);
#ifdef FINE
    thickness += 0.08 * byDay() * smoothstep(20.0, 80.0, length(place)) * (1.0 - thickness);          // across a market there is air, too
    // Peaks stand above the mist: one sees their sunny and their shady side, and their feet are lost.
    thickness *= 1.0 - 0.42 * byDay() * smoothstep(18.0, 85.0, place.y + mistRange.z);
#endif
    return thickness;
}

// What the mist fades into: pale near the ground, higher up the colour of the mountains behind it. Towards the sun it glows.
vec3 mistAt(vec3 place)
{
    vec3 way = normalize(place);
    float towards = max(dot(way, sunDirection), 0.0);
    towards *= towards;
    vec3 mist = mix(mistColor, peakColor, smoothstep(0.02, 0.2, way.y));
#ifdef FINE
    // The farthest mountains are almost as pale as the sky above them.
    mist = mix(mist, mistColor * vec3(0.90, 0.97, 1.06), 0.5 * smoothstep(0.35, 0.95, intoMist(place)));
    // It is blue away from the sun.
    mist *= mix(vec3(0.90, 0.99, 1.12), vec3(1.06, 1.0, 0.92), smoothstep(-0.4, 0.8, dot(normalize(way.xz), normalize(sunDirection.xz + 0.001))));
#endif
    return mix(mist, sunColor, 0.35 * towards * towards * towards);
}

vec3 misted(vec3 color, vec3 place)
{
    return mix(color, mistAt(place), mistThickness(place));
}

// What is brighter than the picture can show keeps its colour and drawing instead of burning out.
vec3 shown(vec3 color)
{
#ifdef FINE
    float most = max(color.r, max(color.g, color.b)), over = max(most - 0.72, 0.0);
    color *= (min(most, 0.72) + 0.28 * (1.0 - exp(-over / 0.30))) / max(most, 0.001);
#endif
    return color;
}
