// What is small on the screen: it was lit corner by corner, only texture and mist are left to do.

in vec2 uv;
in vec3 mist;                   // what it adds
in vec4 tone;

uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    result = texture(mainTexture, uv) * tone;
#ifdef HOLES
    if (result.a < 0.5) discard;
#endif
    result.rgb += mist;
}
