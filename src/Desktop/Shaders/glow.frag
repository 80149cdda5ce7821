// Effects: they shine by themselves and fade in the mist instead of turning grey.

#include "light.glsl"

in vec3 place;
in vec4 uv;
in vec4 tone;

uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    result = texture(mainTexture, uv.xy) * tone;
    result.a *= 1.0 - mistThickness(place);
}
