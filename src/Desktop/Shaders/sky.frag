// The painted sky, behind everything.

in vec2 uv;

uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    result = vec4(texture(mainTexture, uv).rgb, 1);
}
