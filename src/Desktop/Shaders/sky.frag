// The painted sky, behind everything.

in vec2 uv;

uniform sampler2D skyPicture;

out vec4 result;

void main()
{
    result = vec4(texture(skyPicture, uv).rgb, 1);
}
