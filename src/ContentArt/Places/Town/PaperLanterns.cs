using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Paper lanterns by the dozen: on ropes, on racks, on posts. With each comes where its lights are.</summary>
static class PaperLanterns
{
    const float Drop = 0.16f, Height = 0.52f;

    static readonly Color amber = new(1, 0.76f, 0.42f), rose = new(1, 0.56f, 0.40f), violet = new(0.80f, 0.60f, 1),
        deep = new(0.78f, 0.34f, 0.20f), dark = new(0.66f, 0.50f, 0.42f);

    /// <summary>A lantern that hangs from 0. Every fifth one is violet, the colour of the tribe.</summary>
    /// <param name="sides">More of them for one that people come near to.</param>
    static MeshSketch One(int number, int sides = 6)
    {
        var paper = number % 5 == 2 ? violet : number % 3 == 0 ? rose : amber;
        return MeshSketch.Lathe([new(0.10f, -Drop - Height), new(0.25f, -Drop - Height * 0.72f),
            new(0.25f, -Drop - Height * 0.28f), new(0.10f, -Drop)], sides).Of(Stuff.Cloth).Cover(Grotto.Shining)
            .Paint(corner => Color.Lerp(paper, deep, 2.4f * MathF.Abs(corner.Position.Y + Drop + Height * 0.56f) - 0.28f));
    }

    /// <summary>A rope along x that sags, hung with lanterns.</summary>
    public static (MeshSketch Mesh, Vector3[] Lights) Rope(float length, float sag, int count)
    {
        var rope = MeshSketch.Tube([.. Enumerable.Range(0, 9).Select(i => At(i / 8f))], static _ => new(0.025f), 3,
            hasEnds: false).Of(Stuff.Wood);
        var lights = new Vector3[count];
        for (var i = 0; i < count; i++)
        {
            var at = At((i + 0.5f) / count);
            rope.Add(One(i).Scale(0.9f + 0.25f * (i * 7 % 4) / 3).Move(at));
            lights[i] = at - new Vector3(0, Drop + Height / 2, 0);
        }
        return (rope, lights);

        Vector3 At(float share) => new((share - 0.5f) * length, -4 * sag * share * (1 - share), 0);
    }

    /// <summary>A frame with rows of lanterns, each given by somebody who remembers someone. It faces +z.</summary>
    public static (MeshSketch Mesh, Vector3[] Lights) Rack(int columns, int rows)
    {
        const float Across = 0.68f, Down = 0.84f, Foot = 0.75f;
        var (wide, high) = (columns * Across, rows * Down + Foot);
        var rack = new Roof(wide + 1, 1.3f, 0.55f, wide + 1, 0.1f).Make().Move(0, high + 0.2f, 0);
        foreach (var x in new[] { -wide / 2, wide / 2 })
            rack.Add(MeshSketch.Box(0.16f, high + 0.9f, 0.16f).Move(x, high / 2 - 0.15f, 0).Of(Stuff.Lacquer));
        for (var row = 0; row < rows; row++)
        {
            var y = Foot + (row + 1) * Down;
            rack.Add(MeshSketch.Box(wide, 0.08f, 0.1f).Move(0, y, 0).Of(Stuff.Lacquer));
            for (var column = 0; column < columns; column++)
                rack.Add(One(row * 3 + column, 5).Move((column - (columns - 1) / 2f) * Across, y, 0));
        }
        return (rack, [.. new[] { -0.25f, 0.25f }.Select(share => new Vector3(share * wide, high * 0.6f, 0.3f))]);
    }

    /// <summary>A post with an arm to +z from which two lanterns hang.</summary>
    public static (MeshSketch Mesh, Vector3[] Lights) Post()
    {
        const float High = 3.4f;
        var post = MeshSketch.Box(0.16f, High + 2, 0.16f).Move(0, High / 2 - 1, 0).Of(Stuff.Wood, dark)
            .Add(MeshSketch.Tube([new(0, High - 0.3f, -0.2f), new(0, High, 0.3f), new(0, High - 0.05f, 1.15f)],
                static _ => new(0.06f), 4).Of(Stuff.Wood, dark))
            .Add(One(1, 9).Scale(1.2f).Move(0, High - 0.1f, 0.95f)).Add(One(2, 8).Scale(0.9f).Move(0, High - 0.85f, 0.95f));
        return (post, [new(0, High - 0.65f, 0.95f)]);
    }

    /// <summary>Lanterns on threads of different length, as they hang in the crown of a tree.</summary>
    public static (MeshSketch Mesh, Vector3[] Lights) Cluster(int count, float radius, float depth)
    {
        var cluster = new MeshSketch();
        var lights = new List<Vector3>();
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.3999632f);
            var away = radius * MathF.Sqrt((i + 0.5f) / count);
            var at = new Vector3(sin * away, -depth * (i * 5 % 7) / 6, cos * away);
            cluster.Add(One(i).Move(at)).Add(MeshSketch.Box(0.02f, 1.6f, 0.02f).Move(at + new Vector3(0, 0.7f, 0))
                .Of(Stuff.Wood));
            if (i % 3 == 0) lights.Add(at - new Vector3(0, Drop + Height / 2, 0));
        }
        return (cluster, [.. lights]);
    }

    /// <summary>A light that somebody set afloat: paper around a flame on a little raft.</summary>
    public static (MeshSketch Mesh, Vector3[] Lights) Float() => (
        MeshSketch.Box(0.5f, 0.06f, 0.5f).Move(0, 0.02f, 0).Of(Stuff.Wood)
            .Add(MeshSketch.Lathe([new(0.25f, 0.04f), new(0.29f, 0.46f)], 4).Flat().Turn(Vector3.UnitY, 45)
                .Of(Stuff.Cloth).Cover(Grotto.Shining).Paint(static corner => corner.Position.Y < 0.2f ? new(1, 0.86f, 0.52f) : rose))
            .Add(MeshSketch.Box(0.45f, 0.04f, 0.45f).Move(0, 0.46f, 0).Of(Stuff.Wood)),
        [new(0, 0.25f, 0)]);
}
