// A blade of grass has one tone from edge to edge.

in vec3 tone;

out vec4 result;

void main()
{
    result = vec4(tone, 1);
}
