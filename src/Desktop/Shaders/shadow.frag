// Only the depth counts; leaves let light through their holes.

in vec4 uv;
in vec4 tone;

uniform sampler2D mainTexture;

void main()
{
#ifdef HOLES
    if (texture(mainTexture, uv.xy).a * tone.a < 0.5) discard;
#endif
}
