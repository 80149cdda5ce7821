// Places the corners of a mesh. Everything is measured from the camera's place, in the world's directions.

layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 texCoord;
layout(location = 3) in vec2 lightCoord;
layout(location = 4) in vec4 vertexColor;
layout(location = 5) in vec4 bones;
layout(location = 6) in vec4 weights;

uniform mat4 view;
uniform vec3 eye;
uniform float time;
uniform sampler2D records;
uniform int firstRecord, recordLength, influences;

out vec3 place;
out vec3 facing;
out vec2 uv;
out vec2 lightUv;
out vec4 tone;

vec4 record(int index)
{
    return texelFetch(records, ivec2(index & 1023, index >> 10), 0);
}

void main()
{
    int start = firstRecord + gl_InstanceID * recordLength;
    int bone = start + 1 + int(bones.x) * 3;
    vec4 x = record(bone), y = record(bone + 1), z = record(bone + 2);
    if (influences > 1)
    {
        x *= weights.x;
        y *= weights.x;
        z *= weights.x;
        for (int i = 1; i < influences; i++)
        {
            bone = start + 1 + int(bones[i]) * 3;
            x += record(bone) * weights[i];
            y += record(bone + 1) * weights[i];
            z += record(bone + 2) * weights[i];
        }
    }

    vec4 corner = vec4(position, 1);
    place = vec3(dot(x, corner), dot(y, corner), dot(z, corner));
    facing = vec3(dot(x.xyz, normal), dot(y.xyz, normal), dot(z.xyz, normal));

#ifdef WIND
    // The higher above its foot, the farther a leaf is blown; neighbours follow one another.
    vec3 world = place + eye;
    float gust = sin(time * 1.3 + world.x * 0.31 + world.z * 0.23) + 0.5 * sin(time * 3.1 + world.x * 1.7 + world.y);
    place.xz += vec2(0.8, 0.5) * gust * 0.018 * clamp(position.y, 0.0, 6.0);
#endif

    uv = texCoord;
    vec4 map = record(start);
    lightUv = lightCoord * map.xy + map.zw;
    tone = vertexColor;
    gl_Position = view * vec4(place, 1);
}
