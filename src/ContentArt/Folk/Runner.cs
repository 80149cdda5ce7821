using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>The long carpet with golden borders that leads over a bridge to a gate while a town has a feast.</summary>
static class Runner
{
    const float Half = 1.25f, Border = 0.13f, Thick = 0.014f;

    /// <param name="stairs">Where along the way each step begins and ends, and how high it lies. Elsewhere the way is level.</param>
    public static byte[] Model(float from, float to, IReadOnlyList<(float From, float To, float Height)> stairs)
    {
        var (cloth, middle, gold) = (Dyes.Hex("4E3F6A"), Dyes.Hex("5F4F7C"), Dyes.Hex("C49C58"));
        var runner = new MeshSketch();
        var last = 0f;
        foreach (var (near, far, height) in stairs.Prepend((from, stairs[0].From, 0)).Append((stairs[^1].To, to, 0)))
        {
            Lay(new(0, last + Thick, near), new(0, height + Thick, near));
            Lay(new(0, height + Thick, near), new(0, height + Thick, far));
            last = height;
        }
        return GltfFile.Write(new ModelNode("Runner").Add("Cloth", runner.Cover(PeopleModels.surface)));

        void Lay(Vector3 a, Vector3 b)
        {
            foreach (var (west, east, dye) in new[]
            {
                (-Half, Border - Half, gold), (Border - Half, 3 * Border - Half, cloth), (3 * Border - Half, Half - 3 * Border, middle),
                (Half - 3 * Border, Half - Border, cloth), (Half - Border, Half, gold),
            })
                runner.Add(new MeshSketch().Quad(b with { X = west }, b with { X = east }, a with { X = east }, a with { X = west }).Flat().Line()
                    .Wear(Pattern.Weave, dye));
        }
    }
}
