using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Paper lanterns by the dozen: on ropes, on racks, on posts. All come with the places of their lights.</summary>
static class PaperLanterns
{
    static readonly Color rose = new(1, 0.84f, 0.72f), dark = new(0.66f, 0.50f, 0.42f), silk = new(0.78f, 0.24f, 0.20f),
        embers = new(0.90f, 0.76f, 0.70f);

    /// <summary>The surface of paper over ribs, with the flame behind it. Its picture has a column for each hue.</summary>
    static readonly Surface paper = new("Paper") { Shader = "Unlit", Texture = "Paper.png" };

    const int Hues = 4;

    const float Ring = 0.13f;

    /// <summary>Metres by which the lanterns' paper bulges beyond their rings, and their height: round ones, long ones, flat ones.</summary>
    static readonly (float Bulge, float High)[] shapes = [(0.21f, 0.60f), (0.09f, 0.78f), (0.23f, 0.50f)];

    /// <summary>The picture of lit paper, white around the flame and dark at the rings, with a column for each hue.</summary>
    public static byte[] Paint() => GlowPainter.Paint(128 * Hues, 256, static (x, y) =>
    {
        (Vector3 Core, Vector3 Edge)[] hues =
        [
            (new(1, 0.95f, 0.70f), new(0.96f, 0.50f, 0.14f)), (new(1, 0.80f, 0.52f), new(0.86f, 0.20f, 0.10f)),
            (new(0.98f, 0.86f, 1), new(0.50f, 0.26f, 0.78f)), (new(1, 0.97f, 0.86f), new(0.90f, 0.66f, 0.38f)),
        ];
        var column = x * Hues;
        var (hue, across) = (hues[(int)column], column % 1);
        var fromCore = new Vector2((across - 0.5f) * 0.16f, (y - 0.56f) * 2).Length();
        var color = Vector3.Lerp(hue.Core, hue.Edge, Ease.Step(0.16f, 0.80f, fromCore)) * (1 - 0.55f * Ease.Step(0.60f, 1, fromCore));
        var toRib = MathF.Abs(y * 12 % 1 - 0.5f);
        color *= (1 - 0.36f * Ease.Step(0.12f, 0.04f, toRib)) * (0.92f + 0.16f * toRib);
        var moon = Ease.Step(0.175f, 0.165f, Vector2.Distance(new(across, y), new(0.5f, 0.5f)))
            * Ease.Step(0.135f, 0.145f, Vector2.Distance(new(across, y), new(0.57f, 0.46f)));
        color = Vector3.Lerp(color, hue.Edge * 0.55f, 0.75f * moon);
        if (MathF.Abs(y - 0.5f) > 0.455f) color = MathF.Abs(y - 0.5f) > 0.475f ? new(0.22f, 0.12f, 0.10f) : new(0.86f, 0.62f, 0.30f);
        return new(color, 1);
    });

    /// <summary>A lantern on a thread from 0. Its number decides on its shape, size and hue.</summary>
    /// <param name="light">The place of its light.</param>
    /// <param name="isLit">Whether its flame burns high. Most burn low, so that the eye goes from one bright lantern to the next.</param>
    static MeshSketch One(int number, out Vector3 light, int sides = 6, int rows = 3, bool isLit = true)
    {
        var (bulge, high) = shapes[number * 5 % 7 % 3];
        var (thread, size) = (0.08f + 0.11f * (number * 3 % 4), 0.85f + 0.17f * (number * 7 % 5));
        var (hue, low) = (number % 5 == 2 ? 2 : number * 3 % 4 == 1 ? 1 : number % 7 == 4 ? 3 : 0, -high);
        light = new(0, low / 2 * size - thread, 0);
        var lantern = MeshSketch.Loft([.. Enumerable.Range(0, rows + 1).Select(row => Hoop((float)row / rows))], startCap: false, endCap: false)
            .Texture(corner => new((hue + 0.04f + 0.92f * MathF.Abs(2 * corner.TexCoord.X - 1)) / Hues,
                0.01f + 0.98f * corner.Position.Y / low)).Cover(paper).Paint(isLit ? Color.White : embers);
        return lantern.Add(MeshSketch.Tube([new(0, low + 0.02f, 0), new(0, low - 0.12f, 0), new(0, low - 0.34f, 0)],
            static share => new(share is 0.5f ? 0.035f : 0.014f), 3, hasEnds: false)
            .Of(Stuff.Cloth, silk)).Scale(size).Move(0, -thread, 0)
            .Add(MeshSketch.Tube([new(0, 0.02f, 0), new(0, -thread, 0)], static _ => new(0.012f), 3, hasEnds: false).Of(Stuff.Wood));

        Vector3[] Hoop(float up)
        {
            var wide = Ring + bulge * MathF.Pow(MathF.Max(0, MathF.Sin(up * MathF.PI)), 0.65f);
            return MeshSketch.Ring(new(0, (up - 1) * high, 0), wide, wide, sides);
        }
    }

    /// <summary>A rope along x that sags, hung with lanterns.</summary>
    public static (MeshSketch Mesh, Vector3[] Lights) Rope(float length, float sag, int count)
    {
        var rope = MeshSketch.Tube([.. Enumerable.Range(0, 9).Select(i => At(i / 8f))], static _ => new(0.025f), 3,
            hasEnds: false).Of(Stuff.Wood);
        var lights = new List<Vector3>();
        for (var i = 0; i < count; i++)
        {
            var at = At((i + 0.5f + 0.28f * MathF.Sin(i * 2.4f + length)) / count);
            rope.Add(One(i + (int)length, out var light, isLit: i % 3 == 1).Move(at));
            if (i % 3 == 1) lights.Add(at + light);
        }
        return (rope, [.. lights]);

        Vector3 At(float share) => new((share - 0.5f) * length, -4 * sag * share * (1 - share), 0);
    }

    /// <summary>A frame with rows of lanterns. It faces +z.</summary>
    /// <param name="isNear">Whether people pass so close that the lanterns have to be round.</param>
    public static (MeshSketch Mesh, Vector3[] Lights) Rack(int columns, int rows, bool isNear = false)
    {
        const float Across = 1.22f, Down = 1.34f, Foot = 0.95f;
        var (wide, high) = (columns * Across, rows * Down + Foot);
        var rack = new Roof(wide + 1, 1.3f, 0.55f, wide + 1, 0.1f).Make().Move(0, high + 0.2f, 0);
        foreach (var x in new[] { -wide / 2, wide / 2 })
            rack.Add(MeshSketch.Box(0.16f, high + 0.9f, 0.16f).Move(x, high / 2 - 0.15f, 0).Of(Stuff.Lacquer));
        var lights = new List<Vector3>();
        for (var row = 0; row < rows; row++)
        {
            var y = Foot + (row + 1) * Down;
            rack.Add(MeshSketch.Box(wide, 0.08f, 0.1f).Move(0, y, 0).Of(Stuff.Lacquer));
            var hung = columns - row % 2;                                        // each hangs between two above it
            for (var column = 0; column < hung; column++)
            {
                var at = new Vector3((column - (hung - 1) / 2f) * Across, y, 0);
                rack.Add(One(row * 4 + column * 3 + 1, out var light, isNear ? 12 : 6, isNear ? 6 : 4, column % 3 == 1).Move(at));
                if (column % 3 == 1) lights.Add(at + light + new Vector3(0, 0, 0.3f));
            }
        }
        return (rack, [.. lights]);
    }

    /// <summary>A post with an arm to +z from which two lanterns hang.</summary>
    /// <param name="isPlain">Whether it has one lantern only, for ways in the country, where there are hundreds.</param>
    public static (MeshSketch Mesh, Vector3[] Lights) Post(bool isPlain = false)
    {
        const float High = 3.4f;
        var post = MeshSketch.Box(0.16f, High + 2, 0.16f).Move(0, High / 2 - 1, 0).Of(Stuff.Wood, dark)
            .Add(MeshSketch.Tube([new(0, High - 0.3f, -0.2f), new(0, High, 0.3f), new(0, High - 0.05f, 1.15f)],
                static _ => new(0.06f), isPlain ? 3 : 4).Of(Stuff.Wood, dark))
            .Add(One(9, out _, sides: isPlain ? 6 : 12, rows: isPlain ? 3 : 5)
                .Paint(static corner => corner.Color * new Color(0.82f, 0.74f, 0.72f)).Move(0, High, 0.98f));
        if (!isPlain) post.Add(One(2, out _, sides: 10, rows: 5, isLit: false).Scale(0.7f).Move(0, High - 0.02f, 0.42f));
        return (post, [new(0, High - 0.65f, 0.95f)]);
    }

    /// <summary>Lanterns on threads of different length, as they hang in the crown of a tree.</summary>
    public static (MeshSketch Mesh, Vector3[] Lights) Cluster(int count, float radius, float depth)
    {
        var cluster = new MeshSketch();
        var lights = new List<Vector3>();
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MeshSketch.GoldenAngle);
            var away = radius * MathF.Sqrt((i + 0.5f) / count);
            var at = new Vector3(sin * away, -depth * (i * 5 % 7) / 6, cos * away);
            cluster.Add(One(i, out var light, isLit: i % 3 == 0).Move(at)).Add(MeshSketch.Box(0.02f, 1.6f, 0.02f).Move(at + new Vector3(0, 0.7f, 0))
                .Of(Stuff.Wood));
            if (i % 3 == 0) lights.Add(at + light);
        }
        return (cluster, [.. lights]);
    }

    /// <summary>
    /// Lanterns as large as a man for a gate: one in each of its side openings, and two smaller ones in the middle, which leave the view free.
    /// </summary>
    /// <param name="aside">Metres from the gate's middle to those openings.</param>
    public static (MeshSketch Mesh, Vector3[] Lights) ForGate(float aside, float low, float high)
    {
        var (lanterns, lights) = (new MeshSketch(), new List<Vector3>());
        foreach (var (x, y, size, number) in new[] { (-aside, low, 2.5f, 1), (aside, low, 2.5f, 1), (-1.95f, high, 1.3f, 6),
            (1.95f, high, 1.3f, 6) })
        {
            lanterns.Add(One(number, out var light, sides: 14, rows: 5).Scale(size).Move(x, y, 0));
            lights.Add(light * size + new Vector3(x, y, 0.5f));
        }
        return (lanterns, [.. lights]);
    }

    /// <summary>A flower of paper with a light in it, as wide as two people are tall.</summary>
    public static (MeshSketch Mesh, Vector3[] Lights) Lotus()
    {
        const int Rows = 4;
        Color heart = new(1, 0.88f, 0.52f), tip = new(0.96f, 0.36f, 0.52f);
        var lotus = new MeshSketch();
        foreach (var (petals, reach, lift, wide) in new[] { (10, 1.30f, 0.42f, 0.40f), (8, 1, 0.95f, 0.38f), (6, 0.55f, 1.35f, 0.32f) })
            for (var petal = 0; petal < petals; petal++)
            {
                var (sin, cos) = MathF.SinCos((petal + petals * 0.25f) * MathF.Tau / petals);
                for (var row = 0; row < Rows; row++)
                    lotus.Quad(At(row, -1), At(row, 1), At(row + 1, 1), At(row + 1, -1));

                Corner At(int at, int side)
                {
                    var share = at / (float)Rows;
                    var (away, half) = (0.2f + reach * MathF.Pow(share, 0.8f), side * wide * MathF.Sin(MathF.PI * (0.16f + 0.84f * share)));
                    return new(new(sin * away + cos * half, 0.3f + lift * MathF.Pow(share, 1.5f) + 0.1f * half * half, cos * away - sin * half))
                    {
                        TexCoord = StuffStrips.Spot(Stuff.Plain, away, 0.5f), Color = Color.Lerp(heart, tip, share * (side < 0 ? 1 : 0.8f)),
                    };
                }
            }
        return (lotus.Flat().Line().Cover(Grotto.Shining)
            .Add(MeshSketch.Lathe([new(0.9f, 0), new(0.95f, 0.16f), new(0.5f, 0.34f), new(0, 0.36f)], 12).Of(Stuff.Wood, dark)), [new(0, 0.9f, 0)]);
    }

    /// <summary>A floating light: paper around a flame on a little raft.</summary>
    public static (MeshSketch Mesh, Vector3[] Lights) Float() => (
        MeshSketch.Box(0.5f, 0.06f, 0.5f).Move(0, 0.02f, 0).Of(Stuff.Wood)
            .Add(MeshSketch.Loft([MeshSketch.Ring(new(0, 0.04f, 0), 0.25f, 0.25f, 4), MeshSketch.Ring(new(0, 0.46f, 0), 0.29f, 0.29f, 4)],
                startCap: false, endCap: false)
                .Texture(static corner =>
                    new((0.08f + 0.84f * MathF.Abs(4 * corner.TexCoord.X % 2 - 1)) / Hues, 0.99f - 0.98f * (corner.Position.Y - 0.04f) / 0.42f))
                .Flat().Turn(Vector3.UnitY, 45).Cover(paper).Paint(rose))
            // The opening above the flame.
            .Add(MeshSketch.Box(0.40f, 0.02f, 0.40f).Move(0, 0.43f, 0).Texture(static _ => new(0.5f / Hues, 0.56f)).Cover(paper)),
        [new(0, 0.25f, 0)]);
}
