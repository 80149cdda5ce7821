// How sun, sky and mist colour a surface. Light is reckoned in the colours that the screen shows.

uniform vec3 sunDirection;      // towards the sun
uniform vec3 sunColor;
uniform vec3 skyLight;
uniform vec3 groundLight;
uniform vec3 mistColor;
uniform vec4 mistRange;         // where it begins and ends, in metres; height of the eye above the mist's ground
uniform mat4 shadow;            // from a place to the shadow map and the depth in it
uniform vec4 shadowReach;       // where shadows begin to fade and end, one pixel of the map, whether there are any
uniform sampler2D shadowMap;

// The share of the sun that arrives. Near the camera the shadow map knows it, with a soft edge that is two pixels wide;
// farther out it is what was baked.
float sunlight(vec3 place, vec3 normal, float baked)
{
    float distance = length(place);
    if (shadowReach.w == 0.0 || distance > shadowReach.y) return baked;

    vec3 lifted = place + normal * shadowReach.z * 1.5;
    vec3 spot = (shadow * vec4(lifted, 1)).xyz;
    ivec2 size = textureSize(shadowMap, 0);
    vec2 pixel = spot.xy * vec2(size) - 0.5;
    vec2 share = fract(pixel);
    ivec2 corner = ivec2(floor(pixel));
    float lit = 0.0;
    for (int y = -1; y <= 2; y++)
    {
        float across = y == -1 ? 1.0 - share.y : y == 2 ? share.y : 1.0;
        for (int x = -1; x <= 2; x++)
        {
            float along = x == -1 ? 1.0 - share.x : x == 2 ? share.x : 1.0;
            lit += texelFetch(shadowMap, corner + ivec2(x, y), 0).r < spot.z ? 0.0 : across * along;
        }
    }
    return mix(lit / 9.0, baked, smoothstep(shadowReach.x, shadowReach.y, distance));
}

// Mist thickens with distance and lies deeper in the valleys.
float mistThickness(vec3 place)
{
    float thickness = clamp((length(place) - mistRange.x) / (mistRange.y - mistRange.x), 0.0, 1.0);
    float low = clamp(1.0 - (place.y + mistRange.z) / 40.0, 0.0, 1.0);
    return 1.0 - pow(1.0 - thickness, 1.0 + 1.5 * low);
}

// Towards the sun the mist glows.
vec3 misted(vec3 color, vec3 place)
{
    float glow = pow(max(dot(normalize(place), sunDirection), 0.0), 6.0);
    return mix(color, mix(mistColor, sunColor, glow * 0.35), mistThickness(place));
}
