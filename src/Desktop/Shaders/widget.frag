#version 330

in vec2 point;
in vec2 picture;
in vec4 tint;

uniform sampler2D atlas;

// Edges of the panel's window and how far inside them the content fades: left, bottom, right, top.
uniform vec4 window[2];
uniform float opacity;

out vec4 result;

void main()
{
    vec4 inside = vec4(point - window[0].xy, window[0].zw - point) / max(window[1], vec4(0.01));
    vec4 seen = clamp(inside, 0, 1);
    result = texture(atlas, picture) * tint;
    result.a *= opacity * seen.x * seen.y * seen.z * seen.w;
}
