#version 330

in vec2 point;
in vec2 picture;
in vec4 tint;

uniform sampler2D atlas;

// Edges of the panel's window and how far inside them the content fades: left, bottom, right, top.
// The last is 1 for a window that is an oval between these edges.
uniform vec4 window[3];
uniform float opacity;

out vec4 result;

void main()
{
    vec4 inside = vec4(point - window[0].xy, window[0].zw - point) / max(window[1], vec4(0.01));
    vec4 seen = clamp(inside, 0, 1);
    vec2 radius = (window[0].zw - window[0].xy) / 2;
    float beforeRim = (1 - length((point - window[0].xy) / radius - 1)) * min(radius.x, radius.y);
    result = texture(atlas, picture) * tint;
    result.a *= opacity * seen.x * seen.y * seen.z * seen.w * mix(1, clamp(beforeRim, 0, 1), window[2].x);
}
