// The painted sky, behind everything.

in vec2 uv;

uniform sampler2D skyPicture;
uniform vec3 daylight;          // what is left of it beside a great art

out vec4 result;

void main()
{
    result = vec4(texture(skyPicture, uv).rgb * daylight, 1);
}
