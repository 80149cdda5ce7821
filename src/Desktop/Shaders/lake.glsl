// Water from near: how waves lean, what stands before its mirror, and how deep it is below each pixel.

#include "optics.glsl"

// Waves of all lengths, from strides to a hand's breadth, each running somewhere else and gathered at its crests.
// What a pixel cannot show is left out.
vec2 leaning(vec2 at, float covered)
{
    vec2 slope = vec2(0.0);
    float turn = 0.7, wide = 3.4;                                               // metres from crest to crest
    for (int i = 0; i < 13; i++)
    {
        vec2 way = vec2(sin(turn), cos(turn));
        float number = 6.28318 / wide, phase = dot(at, way) * number + 1.1 * time * sqrt(number);
        vec2 rises = way * exp(sin(phase) - 1.0) * cos(phase);
        slope += rises * sqrt(wide) * smoothstep(0.5, 0.12, covered / wide);           // long ones are the steeper
        at -= 0.09 * wide * rises;
        turn += 2.39996;
        wide *= 0.79;
    }
    return slope;
}

// Where a place as seen by the eye lies in the picture, and how far ahead.
vec3 shownAt(vec3 place)
{
    vec4 spot = view * vec4(place, 1.0);
    return vec3(spot.xy / max(spot.w, 0.01) * 0.5 + 0.5, spot.w);
}

// Where in the picture the first thing is that a ray from the water meets: posts, banks and bridges. The last number is 0 when there is none.
vec3 metBy(vec3 from, vec3 way)
{
    float gone = 0.0, stride = 0.12 + 0.012 * length(from);
    for (int i = 0; i < 24; i++)
    {
        vec3 spot = shownAt(from + way * (gone + stride));
        if (spot.z < optics.z || spot.x < 0.0 || spot.x > 1.0 || spot.y > 1.0) break;
        float behind = spot.z - aheadAt(spot.xy);
        if (behind > 0.0 && behind < 0.2 + 1.2 * stride)
        {
            float clear = gone, hidden = gone + stride;
            for (int i = 0; i < 5; i++)
            {
                float middle = 0.5 * (clear + hidden);
                spot = shownAt(from + way * middle);
                if (spot.z > aheadAt(spot.xy)) hidden = middle;
                else clear = middle;
            }
            return vec3(spot.xy, smoothstep(0.0, 0.05, spot.x) * smoothstep(1.0, 0.95, spot.x) * smoothstep(1.0, 0.93, spot.y));
        }
        gone += stride;
        stride *= 1.22;
    }
    return vec3(0.0);
}

// Metres of water below its surface at a place in the picture, where the surface lies so far ahead: below 0 if something stands before it.
float depthAt(vec2 at, float ahead, vec3 place)
{
    return -place.y * (aheadAt(at) / ahead - 1.0);
}
