// Where in the view things stand that the picture shows.

uniform vec4 optics;            // half the width and height of what is seen a metre away; where the view begins and ends
uniform sampler2D depth;

// How far ahead of the camera it is, in metres.
float aheadAt(vec2 at)
{
    return optics.z * optics.w / (optics.w - textureLod(depth, at, 0.0).r * (optics.w - optics.z));
}

vec3 spotAt(vec2 at)
{
    float ahead = aheadAt(at);
    return vec3((at * 2.0 - 1.0) * optics.xy * ahead, ahead);
}
