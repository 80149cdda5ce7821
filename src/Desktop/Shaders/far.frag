// What is small on the screen: it was lit corner by corner, only texture and mist are left to do.

#include "holes.glsl"

in vec4 tone, mist;             // two vectors are less work for each triangle than three

uniform vec4 color;
uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    vec4 surface = texture(mainTexture, vec2(tone.w, mist.w));
#if defined(PEOPLE) && !defined(HOLES)
    vec3 undyed = vec3(1.3 * max(tone.r, max(tone.g, tone.b)));                          // about the light alone, for thread that takes no dye
    result = vec4(surface.rgb * mix(undyed, tone.rgb, surface.a) + mist.rgb, color.a);
    return;
#endif
    surface.a *= color.a;
#ifdef HOLES
    cutOut(surface.a);
    surface.a = 1.0;                // the sky comes later: half of nothing would be black
#endif
    result = vec4(surface.rgb * tone.rgb + mist.rgb, surface.a);
}
