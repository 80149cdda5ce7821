// What is small on the screen: it was lit corner by corner, only texture and mist are left to do.

in vec4 uv;                     // on the main texture; then how thick the mist is, and how it glows
in vec4 tone;

uniform vec3 mistColor;
uniform vec3 sunColor;
uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    result = texture(mainTexture, uv.xy) * tone;
#ifdef HOLES
    if (result.a < 0.5) discard;
#endif
    result.rgb += mix(mistColor, sunColor, uv.w) * uv.z;
}
