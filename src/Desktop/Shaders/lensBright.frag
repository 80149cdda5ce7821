// What is bright enough to shine over its edges, in a smaller picture: lamps, fire and blades rather than pale mist. The last
// number is how bright all is.

in vec2 uv;

uniform sampler2D mainTexture;

out vec4 result;

void main()
{
    vec2 size = vec2(textureSize(mainTexture, 0));
    int side = int(0.5 * dFdx(uv.x) * size.x + 0.5);                // every look takes four pixels
    vec3 seen = vec3(0);
    for (int i = 0; i < side * side; i++)
        seen += texture(mainTexture, uv + vec2(2 * (i % side) + 1 - side, 2 * (i / side) + 1 - side) / size).rgb;
    seen /= float(side * side);
    float most = max(seen.r, max(seen.g, seen.b)), least = min(seen.r, min(seen.g, seen.b));
    float shines = smoothstep(0.66, 1.0, most) * (0.45 + 0.8 * (most - least)) + smoothstep(0.93, 1.0, least) * 0.4;
    result = vec4(seen * shines, dot(seen, vec3(0.3, 0.59, 0.11)));
}
