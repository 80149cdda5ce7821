// Stones in a road, over which earth has washed from all sides.

#ifdef LAID
// How much of what the wind carries lies at a place, from 0 to 1.
float driftsAt(vec2 at)
{
    return 0.65 * specks(at * 0.62 + 3.0) + 0.35 * specks(at * 1.7 + 11.0);
}

// Metres from a place on a stone to where it is covered, below 0 where it is.
float bareAt(vec2 at, float inside, float sandy, float snowy, float drifts)
{
    float buried = mix(0.032, 0.038, sandy) + mix(0.12, 0.28, max(sandy, snowy)) * smoothstep(0.48, 0.80, drifts);     // metres from the edge
    buried += 0.11 * (1.0 - max(sandy, snowy)) * smoothstep(0.45, 0.75, specks(at * 2.7 + 30.0));           // turf has grown over some corners
    return inside - buried + 0.050 * (specks(at * 8.0) - 0.5) + 0.016 * (specks(at * 52.0) - 0.5);
}

// How much of that is sand, and how much snow: red stones lie in the one, blue ones in the other.
vec2 washedOver(vec3 surface)
{
    return vec2(smoothstep(1.15, 1.35, surface.r / max(surface.b, 0.05)), smoothstep(1.12, 1.24, surface.b / max(surface.r, 0.05)));
}
#endif
