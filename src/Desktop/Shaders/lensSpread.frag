// Spreads light evenly to all sides, by two rings that lie between pixels, so that every look-up takes four.

in vec2 uv;

uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    vec2 pixel = 1.0 / vec2(textureSize(mainTexture, 0));
    vec4 light = 2.0 * texture(mainTexture, uv);
    for (int i = 0; i < 8; i++)
    {
        float turn = 0.785398 * float(i);
        light += 1.5 * texture(mainTexture, uv + 2.6 * pixel * vec2(cos(turn), sin(turn)));
        light += texture(mainTexture, uv + 7.0 * pixel * vec2(cos(turn + 0.3927), sin(turn + 0.3927)));
    }
    result = light / 22.0;
}
