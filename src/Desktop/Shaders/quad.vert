// Places rectangles that were worked out for this view.

layout(location = 0) in vec3 position;
layout(location = 1) in vec2 texCoord;
layout(location = 2) in vec4 vertexColor;

uniform mat4 view;
uniform vec4 color;

out vec3 place;
centroid out vec4 uv;
centroid out vec4 tone;

void main()
{
    place = position;
    uv = vec4(texCoord, 0, 0);
    tone = vertexColor * color;
    gl_Position = view * vec4(position, 1);
}
