// How much light gets to each place between the things around it. Near ones take more of it than far ones, so that feet,
// joints and eaves are darkest.

#include "optics.glsl"

in vec2 uv;

out vec4 result;

const int Looks = 14;
const float Reach = 1.6;        // metres

void main()
{
    vec2 pixel = 1.0 / vec2(textureSize(depth, 0)), at = uv - 0.5 * pixel;          // this picture's pixels meet the corners of the other's
    vec3 here = spotAt(at);
    if (here.z > 90.0)
    {
        result = vec4(1);
        return;
    }

    // Of the neighbours on both sides, the one that belongs to the same surface tells how it lies.
    vec3 right = spotAt(at + vec2(pixel.x, 0)) - here, left = here - spotAt(at - vec2(pixel.x, 0));
    vec3 above = spotAt(at + vec2(0, pixel.y)) - here, below = here - spotAt(at - vec2(0, pixel.y));
    vec3 normal = normalize(cross(abs(above.z) < abs(below.z) ? above : below, abs(right.z) < abs(left.z) ? right : left));

    // Any four by four neighbours have sixteen different ones, so that smoothing leaves no grain.
    ivec2 cell = ivec2(gl_FragCoord.xy) & 3;
    float start = (float((cell.x * 4 + cell.y) * 7 & 15) + 0.5) / 16.0;
    vec2 wide = min(vec2(Reach / here.z), vec2(0.4)) / (2.0 * optics.xy);
    float taken = 0.0;
    for (int i = 0; i < Looks; i++)
    {
        float share = (float(i) + start) / float(Looks), turn = 6.28318 * (2.4 * float(i) + start);
        vec3 way = spotAt(at + wide * share * share * vec2(cos(turn), sin(turn))) - here;
        float far = dot(way, way);
        taken += max(dot(way, normal) - 0.004 * here.z - 0.01, 0.0) / (far + 0.02) * smoothstep(Reach * Reach * 1.5, 0.0, far) * (0.25 + share);
    }
    float ahead = here.z / 100.0 * 255.0;
    // The distance comes in two parts, a byte each.
    result = vec4(clamp(1.0 - 2.4 * taken / float(Looks), 0.0, 1.0), floor(ahead) / 255.0, fract(ahead), 1);
}
