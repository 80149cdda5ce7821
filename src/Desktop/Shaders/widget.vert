#version 330

layout(location = 0) in vec2 corner;
layout(location = 1) in vec2 texCoord;
layout(location = 2) in vec4 color;

// How the panel stands on the screen, in logical pixels from the middle: the direction of its units, and in [1] its
// position and half the screen's size.
uniform vec4 place[2];

out vec2 point;
out vec2 picture;
out vec4 tint;

void main()
{
    point = corner.x * place[0].xy + corner.y * place[0].zw + place[1].xy;
    picture = texCoord;
    tint = color;
    gl_Position = vec4(point / place[1].zw, 0, 1);
}
