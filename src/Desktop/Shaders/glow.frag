// Effects: they shine by themselves and fade in the mist instead of turning grey.

#include "light.glsl"

in vec3 place;
in vec2 uv;
in vec4 tone;

uniform vec4 color;
uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    result = texture(mainTexture, uv) * tone * color;
    result.a *= 1.0 - mistThickness(place);
}
