// Places rectangles that were worked out for this view.

layout(location = 0) in vec3 position;
layout(location = 1) in vec2 texCoord;
layout(location = 2) in vec4 vertexColor;

uniform mat4 view;

out vec3 place;
out vec2 uv;
out vec4 tone;

void main()
{
    place = position;
    uv = texCoord;
    tone = vertexColor;
    gl_Position = view * vec4(position, 1);
}
