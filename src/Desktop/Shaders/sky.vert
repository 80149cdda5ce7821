// Lays the sky around the camera, as far away as anything can be.

layout(location = 0) in vec3 position;
layout(location = 2) in vec2 texCoord;

uniform mat4 view;

out vec2 uv;

void main()
{
    uv = texCoord;
    gl_Position = view * vec4(position, 1);
    gl_Position.z = gl_Position.w * 0.999999;
}
