// Flames, smoke and light have no outline: they thin out where they meet something solid, or they would look like sheets that it cuts off.

#if defined FINE && defined SOFT
#include "optics.glsl"

// The larger a picture is, the farther from there it thins out, up to so many metres. What lies on the ground touches it everywhere,
// and stays until a hump comes near that would cut it off: it is drawn 0.3 metres before the ground. Far away, distances are too coarse for that.
// What shines on the ground reaches farther up the hump than what is dark, so that burst earth ends in single cracks.
float clearOf(vec3 place, float up, float farthest, float shines)
{
    vec3 right = dFdx(place), lies = cross(right, dFdy(place));
    float size = length(right) / max(length(vec2(dFdx(up), dFdy(up))), 1e-5);
    float own = optics.z * optics.w / (optics.w - gl_FragCoord.z * (optics.w - optics.z));
    float free = aheadAt(gl_FragCoord.xy / vec2(textureSize(depth, 0))) - own;
    if (free < -0.3) return 1.0;                    // seen through a hole in something that is nearer, or it would be hidden
    float lying = pow(smoothstep(0.0, 0.28, free + 0.0005 * own * own), mix(4.0, 0.5, shines));
    return mix(smoothstep(0.0, min(0.4 * size, farthest), free), lying, smoothstep(0.86, 0.96, abs(lies.y) / max(length(lies), 1e-9)));
}
#else
float clearOf(vec3 place, float up, float farthest, float shines) { return 1.0; }
#endif
