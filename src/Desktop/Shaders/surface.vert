// Places the corners of a mesh. Everything is measured from the camera's place, in the world's directions. BLENDED is
// how many of a corner's bones count, where that is more than one; the strongest come first.

#ifdef FAR
#include "light.glsl"
#endif

layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 texCoord;
layout(location = 3) in vec2 lightCoord;
layout(location = 4) in vec4 vertexColor;
layout(location = 5) in vec4 bones;
layout(location = 6) in vec4 weights;

uniform mat4 view;
uniform vec3 eye;
uniform vec3 standoff;              // from the eye to the camera, where that sees everything straight from the front
uniform float time;
#ifdef DEPTH
uniform vec3 sunDirection;
#endif
uniform vec4 color;
// Of each copy its place on the light map, or the light that people stand in, then three rows of a matrix for each bone.
uniform vec4 records[RECORDS];
uniform int recordLength;
#if defined(LAID) && defined(FINE)
uniform vec4 atlas;                 // from a place to where the land's heights stand
uniform sampler2D heights;

float landAt(vec2 at) { return textureLod(heights, at * atlas.xy + atlas.zw, 0.0).r; }
#endif

#ifdef FAR
out vec4 tone, mist;                // what the texture is multiplied by, what the mist adds; their last numbers are its place
#else
out vec3 place;
centroid out vec3 facing;           // centroid: a smoothed outline would take it from beside the body, and sparkle
centroid out vec4 uv;               // on the main texture, and on the light map; of people, how loosely cloth hangs there
#ifdef PEOPLE
flat out vec4 baked;
#ifdef FINE
out vec3 body;                      // where on the body it is, however that moves
#endif
#endif
centroid out vec4 tone;
#endif

void main()
{
    vec4 dye = color;
#ifdef MONSTER
    dye.rgb = vec3(1);                  // the light along its outline
#endif
    int start = gl_InstanceID * recordLength;
    int bone = start + 1 + int(bones.x) * 3;
    vec4 x = records[bone], y = records[bone + 1], z = records[bone + 2];
#ifdef BLENDED
    float whole = weights.x;
    x *= whole;
    y *= whole;
    z *= whole;
    for (int i = 1; i < BLENDED; i++)
    {
        bone = start + 1 + int(bones[i]) * 3;
        x += records[bone] * weights[i];
        y += records[bone + 1] * weights[i];
        z += records[bone + 2] * weights[i];
        whole += weights[i];
    }
    x /= whole;
    y /= whole;
    z /= whole;
#endif

    vec4 corner = vec4(position, 1);
    vec3 across = normal;
#if defined(PEOPLE) && !defined(FAR)
    // Waves run down loose cloth, and faster where it flies. On the side away from the wind it is blown out and lifted. All layers
    // move alike, and only away from the body.
    float loose = lightCoord.x;
    if (loose > 0.0)
    {
        vec3 away = normalize(vec3(position.x, 0, position.z - 0.001));
        float flying = clamp(1.0 - y.y / length(y.xyz), 0.0, 1.0), hanging = 1.0 - flying;
        vec3 slow = vec3(7, 5, 4), fast = vec3(5, 11, 3);
        float swell = dot(slow, position) + time * 2.1, ripple = dot(fast, position) + time * 9.0;
        float high = 0.022 * loose, higher = 0.085 * loose * flying * flying;
        across -= dot(normal, away) * (high * cos(swell) * slow + higher * cos(ripple) * fast);
        float lee = max(dot(vec2(dot(x.xyz, away), dot(z.xyz, away)), vec2(0.85, 0.53)), 0.0) * hanging * hanging * hanging;
        float blown = loose * loose * lee * (0.10 + 0.035 * sin(time * 1.3));
        corner.xyz += away * (high * (1.0 + sin(swell)) + higher * (1.0 + sin(ripple)) + blown);
        corner.y += 1.2 * blown;
    }
#endif
    vec3 spot = vec3(dot(x, corner), dot(y, corner), dot(z, corner));
#if defined(LAID) && defined(FINE)
    // A piece of a road is flat, but its land is not: each stone lies where it was laid.
    if (atlas.x != 0.0) spot.y = y.w + position.y + 0.006 + landAt(spot.xz + eye.xz) - landAt(vec2(x.w, z.w) + eye.xz);
#endif
    vec3 outward = vec3(dot(x.xyz, across), dot(y.xyz, across), dot(z.xyz, across));

#ifdef WIND
    // Clumps of leaves spread out towards whoever looks, so that a crown is round and full from all sides. How far a corner
    // moves aside and up is kept where others have their place on the light map; 0 is no clump.
    if (lightCoord.x > 0.0)
    {
#ifdef DEPTH
        vec3 ahead = -sunDirection;
#else
        vec3 ahead = normalize(spot);
#endif
        vec3 aside = normalize(vec3(ahead.z, 0, -ahead.x) + vec3(1e-4, 0, 0));
        vec2 spread = (lightCoord * 2.0 - 1.0) * 4.0 * length(y.xyz);
        spot += aside * spread.x + cross(ahead, aside) * spread.y;
        outward *= 4.0;                 // tells that the sun's view knows other clumps than this one
    }

    // The higher above its foot, the farther a leaf is blown; neighbours follow one another. Grass, which is lit like level ground, bends most.
    vec3 world = spot + eye;
    float gust = sin(time * 1.3 + world.x * 0.31 + world.z * 0.23) + 0.5 * sin(time * 3.1 + world.x * 1.7 + world.y);
    spot.xz += vec2(0.8, 0.5) * gust * (normal.y > 0.999 ? 0.07 : 0.018) * clamp(position.y, 0.0, 6.0);
#endif
    gl_Position = view * vec4(spot, 1);

#ifdef FAR
    // What is small on the screen is lit corner by corner: that takes a third of the time.
    outward = normalize(outward);
    float thickness = mistThickness(spot);
    vec4 baked = vec4(1);
#ifdef PEOPLE
    baked = records[start];
#endif
    vec3 light = lightAround(outward) * baked.rgb + sunColor * sunOn(outward) * baked.a;
    tone = vec4(vertexColor.rgb * dye.rgb * light * (1.0 - thickness), texCoord.x);
    mist = vec4(mistAt(spot) * thickness, texCoord.y);
#else
    place = spot + standoff;
    facing = outward;
#ifdef PEOPLE
    uv = vec4(texCoord, lightCoord.x, 0);
    baked = records[start];
#ifdef FINE
    body = position;
#endif
#else
    uv = vec4(texCoord, lightCoord * records[start].xy + records[start].zw);
#endif
    tone = vertexColor * dye;
#endif
}
