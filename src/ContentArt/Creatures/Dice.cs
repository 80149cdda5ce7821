using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// Two dice that somebody throws before his feet, each in six models: one for every number that can lie on top in the end.
/// </summary>
public sealed class Dice : Recipe
{
    const float Size = 0.22f, Seconds = 1.5f;

    /// <summary>The side of the die on which each number lies, in the order of numbers. Opposite sides make seven.</summary>
    static readonly Vector3[] sides = [Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY];

    /// <summary>The places of each number's dots on its side, from -1 to 1.</summary>
    static readonly Vector2[][] dots =
    [
        [new(0, 0)],
        [new(-1, -1), new(1, 1)],
        [new(-1, -1), new(0, 0), new(1, 1)],
        [new(-1, -1), new(-1, 1), new(1, -1), new(1, 1)],
        [new(-1, -1), new(-1, 1), new(0, 0), new(1, -1), new(1, 1)],
        [new(-1, -1), new(-1, 0), new(-1, 1), new(1, -1), new(1, 0), new(1, 1)],
    ];

    public override IEnumerable<string> Sources => ["src/ContentArt/Modelling", "src/ContentArt/Creatures/Dice.cs", "src/ContentArt/People/Dyes.cs"];

    public override void Make(ContentOutput output)
    {
        var cube = Cube();
        for (var die = 1; die <= 2; die++)
            for (var number = 1; number <= 6; number++)
            {
                var root = new ModelNode($"Dice_00{die}_0{number}");
                var thrown = new ModelNode("Die") { Mesh = cube };
                root.Add(thrown);
                output.Add("dropitems", root.Name + ".prefab.glb", GltfFile.Write(root, Throw(thrown, die, number)));
            }
    }

    static MeshSketch Cube()
    {
        var cube = MeshSketch.Box(Size, Size, Size, Size * 0.1f).Paint(Dyes.Hex("EFE6D2"));
        for (var number = 1; number <= 6; number++)
            foreach (var dot in dots[number - 1])
                cube.Add(MeshSketch.Sphere(Size * (number == 1 ? 0.15f : 0.09f), 10, 5).Scale(1, 0.25f, 1)
                    .Move(dot.X * Size * 0.25f, Size / 2, dot.Y * Size * 0.25f).Turn(TurnOf(number).Axis, TurnOf(number).Degrees)
                    .Paint(Dyes.Hex(number is 1 or 4 ? "A82E20" : "241C1A")));
        return cube;
    }

    /// <summary>The turn from the top of the die to the side of a number.</summary>
    static (Vector3 Axis, float Degrees) TurnOf(int number) => number switch
    {
        1 => (Vector3.UnitX, 0),
        6 => (Vector3.UnitX, 180),
        _ => (Vector3.Cross(Vector3.UnitY, sides[number - 1]), 90),
    };

    /// <summary>The flight of a die from the hand to the ground, where it leaps twice more and comes to rest.</summary>
    static Clip Throw(ModelNode thrown, int die, int number)
    {
        var clip = new Clip("Roll") { Wrap = "hold" };
        var (axis, degrees) = TurnOf(number);
        var inTheEnd = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(-degrees));
        var (aside, spin) = (die == 1 ? -1 : 1, Vector3.Normalize(new(1, 0.3f * (die == 1 ? -1 : 1), 0.4f)));
        for (var frame = 0; frame <= Seconds * 30; frame++)
        {
            var time = frame / 30f;
            var (share, left) = (time / Seconds, 1 - time / Seconds);
            var way = 1 - left * left;
            clip[thrown].Positions[time] = new(aside * (0.1f + 0.22f * way), Size / 2 + HeightAt(share), 0.4f + 1.1f * way);
            clip[thrown].Rotations[time] = Quaternion.CreateFromAxisAngle(Vector3.UnitY, aside * 0.4f)
                * Quaternion.CreateFromAxisAngle(spin, left * left * 14) * inTheEnd;
        }
        return clip;
    }

    static float HeightAt(float share) => share switch
    {
        < 0.4f => 1.0f * (1 - share * share / 0.16f),
        < 0.7f => 0.34f * Leap((share - 0.4f) / 0.3f),
        < 0.88f => 0.09f * Leap((share - 0.7f) / 0.18f),
        _ => 0,
    };

    static float Leap(float share) => 4 * share * (1 - share);
}
