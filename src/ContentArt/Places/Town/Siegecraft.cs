using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>What ramparts are stormed with, and what lies before them afterwards. All of it faces +z.</summary>
static class Siegecraft
{
    static readonly Color
        raw = new(1.12f, 1, 0.88f), hide = new(0.46f, 0.34f, 0.26f), iron = new(0.34f, 0.33f, 0.34f), rope = new(0.80f, 0.68f, 0.46f),
        red = new(0.50f, 0.20f, 0.15f), blue = new(0.20f, 0.29f, 0.43f);

    /// <summary>Up a ladder, a fight for the battlements, and down again faster than before.</summary>
    /// <param name="head">Share of the round that this one is ahead of the first.</param>
    public static string Ascent(float head)
    {
        const float Round = 14, Climbing = 8.5f, Falls = 11, Lands = 12.2f, Step = 0.2f, High = 0.78f, Away = 0.4f;
        var (places, turns, top) = (new List<string>(), new List<string>(), LadderHead * High);
        for (var time = 0f; time < Round + Step / 2; time += Step)
        {
            var now = (time + head * Round) % Round;
            var (at, pitch) = (top * Math.Min(now / Climbing, 1), 21f);
            if (now > Falls)
            {
                var down = Math.Min((now - Falls) / (Lands - Falls), 1);
                (at, pitch) = (new(0, top.Y * (1 - down * down) + 0.25f * down, top.Z - 5.4f * down), 21 - 108 * down);
            }
            places.Add(FormattableString.Invariant($"{time:0.##}: 0 {at.Y + 0.15f:0.##} {at.Z - Away:0.##}"));
            turns.Add(FormattableString.Invariant($"{time:0.##}: {pitch:0.#} 0 0"));
        }
        return Folk.Round.Clip(("", "At", string.Join(", ", places)), ("", "Turn", string.Join(", ", turns)));
    }

    /// <summary>How the arm of a trebuchet swings every twelve seconds.</summary>
    public static string Throw => Folk.Round.Clip(("", "Turn",
        "0: -52 0 0, 0.22: -20 0 0, 0.5: 62 0 0, 0.8: 78 0 0, 1.3: 66 0 0, 1.9: 73 0 0, 4: 72 0 0, 11: -52 0 0, 12: -52 0 0"));

    /// <summary>The burning pot leaves the sling and comes down behind the rampart; until the next one it is out of sight.</summary>
    public static string Flight
    {
        get
        {
            const float Leaves = 0.5f, Seconds = 5, Far = 150, Rise = 24.6f, From = 13.5f;
            var keys = new List<string> { "0: 0 -30 0", FormattableString.Invariant($"{Leaves - 0.01f}: 0 -30 0") };
            for (var time = 0f; time <= Seconds; time += 0.125f)
                keys.Add(FormattableString.Invariant($"{Leaves + time:0.###}: 0 {From + Rise * time - 4.9f * time * time:0.##} {Far * time / Seconds:0.##}"));
            return Folk.Round.Clip(("", "At", string.Join(", ", keys.Append("5.52: 0 -30 150").Append("12: 0 -30 0"))));
        }
    }

    /// <summary>Back and, faster, against the gate: the men who swing a ram keep time with it.</summary>
    public static string Batter => Folk.Round.Clip(("Ram", "At", "0: 0 1.45 0, 1.3: 0 1.62 -1.15, 1.6: 0 1.55 1.15, 1.75: 0 1.5 0.7, 2.4: 0 1.45 0"));

    static MeshSketch Beam(Vector3 from, Vector3 to, float radius, Color? tint = null) =>
        MeshSketch.Tube([from, to], _ => new(radius), 5).Of(Stuff.Wood, tint);

    /// <summary>Where a ladder's head rests, seen from its foot.</summary>
    static readonly Vector3 LadderHead = new(0, 11.2f, 4.3f);

    /// <summary>Leans against a rampart; two hooks hold it there.</summary>
    public static MeshSketch Ladder()
    {
        const float Half = 0.42f;
        const int Rungs = 22;
        var ladder = new MeshSketch();
        foreach (var x in new[] { -Half, Half })
            ladder.Add(Beam(new(x, -0.3f, -0.1f), LadderHead with { X = x * 0.86f }, 0.075f, raw))
                .Add(Beam(LadderHead with { X = x * 0.86f }, LadderHead + new Vector3(x * 0.86f, -0.35f, 0.7f), 0.05f, iron));
        for (var i = 1; i < Rungs; i++)
        {
            var at = LadderHead * ((float)i / Rungs);
            ladder.Add(MeshSketch.Box(Half * 2, 0.07f, 0.07f).Move(at).Of(Stuff.Wood, raw));
        }
        return ladder;
    }

    /// <summary>A wall of planks on wheels behind which archers come near. Arrows stick in it.</summary>
    public static MeshSketch Mantlet(int seed)
    {
        const float Wide = 2.9f, High = 2.3f;
        var (mantlet, chance) = (new MeshSketch(), new Random(seed));
        for (var i = 0; i < 8; i++)
            mantlet.Add(MeshSketch.Box(Wide / 8 - 0.02f, High + 0.3f * MathF.Sin(i * 2.1f + seed), 0.12f)
                .Move((i - 3.5f) * Wide / 8, High / 2 + 0.2f, 0).Of(Stuff.Wood, Color.Lerp(raw, hide, 0.5f * chance.NextSingle())));
        foreach (var y in new[] { 0.6f, 1.9f }) mantlet.Add(MeshSketch.Box(Wide, 0.16f, 0.1f).Move(0, y, -0.1f).Of(Stuff.Wood));
        mantlet.Add(MeshSketch.Box(Wide * 0.62f, High * 0.55f, 0.05f, 0.02f).Move(0.2f, High * 0.6f, 0.09f).Of(Stuff.Cloth, hide));
        for (var i = 0; i < 7; i++)
            mantlet.Add(Arrow(i % 2 == 0 ? red : raw).Turn(Vector3.UnitX, 64 + 22 * chance.NextSingle())
                .Move((chance.NextSingle() - 0.5f) * Wide * 0.9f, 0.7f + 1.5f * chance.NextSingle(), 0.02f));
        mantlet.Turn(Vector3.UnitX, -16);
        foreach (var x in new[] { -1f, 1 })
            mantlet.Add(Beam(new(x, 1.9f, -0.5f), new(x, 0.1f, -1.7f), 0.06f)).Add(Beam(new(x, 0.4f, 0), new(x, 0.4f, -1.5f), 0.06f))
                .Add(MeshSketch.Cylinder(0.4f, 0.12f, 10).Turn(Vector3.UnitZ, 90).Move(x * 1.28f, 0.36f, -0.5f).Of(Stuff.Wood, hide));
        return mantlet;
    }

    /// <summary>Its point lies at 0.</summary>
    static MeshSketch Arrow(Color feathers) => MeshSketch.Box(0.028f, 0.8f, 0.028f).Move(0, 0.4f, 0).Of(Stuff.Wood, raw)
        .Add(new MeshSketch().Quad(new Vector3(-0.07f, 0.56f, 0), new(0.07f, 0.56f, 0), new(0.07f, 0.8f, 0), new(-0.07f, 0.8f, 0)).Flat()
            .Of(Stuff.Cloth, feathers).Line());

    /// <summary>Shields, spears and helmets that nobody needs any more.</summary>
    public static MeshSketch Spoils(int seed)
    {
        var (spoils, chance) = (new MeshSketch(), new Random(seed));
        for (var i = 0; i < 3; i++)
        {
            var cloth = (i + seed) % 2 == 0 ? red : blue;
            spoils.Add(MeshSketch.Lathe([new(0.55f, 0), new(0.17f, 0.14f)], 9).Of(Stuff.Cloth, cloth)
                .Add(MeshSketch.Lathe([new(0.17f, 0.14f), new(0, 0.22f)], 5).Of(Stuff.Plain, iron))
                .Turn(Vector3.UnitX, 8 + 40 * chance.NextSingle()).Turn(Vector3.UnitY, chance.Next(360)).Move(At(2.2f, 0.08f)));
        }
        for (var i = 0; i < 3; i++)
            spoils.Add(MeshSketch.Lathe([new(0.028f, 0), new(0.028f, 2.3f)], 3).Of(Stuff.Wood, raw)
                .Add(MeshSketch.Lathe([new(0.06f, 2.3f), new(0, 2.64f)], 3).Of(Stuff.Plain, iron))
                .Turn(Vector3.UnitX, i == 0 ? 22 : 87).Turn(Vector3.UnitY, chance.Next(360)).Move(At(2, 0.06f)));
        return spoils.Add(MeshSketch.Lathe([new(0.2f, 0), new(0.17f, 0.17f), new(0, 0.32f)], 6).Of(Stuff.Plain, iron)
            .Turn(Vector3.UnitX, 70).Move(At(1.6f, 0.1f)));

        Vector3 At(float reach, float y) => new((chance.NextSingle() - 0.5f) * 2 * reach, y, (chance.NextSingle() - 0.5f) * 2 * reach);
    }

    /// <summary>Where the arm of a trebuchet turns, above the ground.</summary>
    public const float Pivot = 6.2f;

    /// <summary>The trestle of an engine that throws over ramparts.</summary>
    public static MeshSketch Trebuchet()
    {
        var frame = new MeshSketch();
        foreach (var x in new[] { -1.25f, 1.25f })
        {
            frame.Add(Beam(new(x, 0.3f, -4), new(x, 0.3f, 4), 0.22f));
            foreach (var z in new[] { -3.2f, 3.2f }) frame.Add(Beam(new(x, 0.3f, z), new(x, Pivot + 0.2f, 0), 0.19f));
            frame.Add(Beam(new(x, 3, -1.6f), new(x, 3, 1.6f), 0.13f, raw)).Add(Beam(new(x, 0.3f, 0), new(x * 2, 0.2f, 0), 0.16f))
                .Add(Beam(new(x * 2, 0.2f, 0), new(x, 3.6f, 0), 0.13f, raw));
        }
        foreach (var z in new[] { -3.8f, -1.3f, 1.3f, 3.8f }) frame.Add(Beam(new(-1.5f, 0.35f, z), new(1.5f, 0.35f, z), 0.17f, raw));
        return frame.Add(Beam(new(-1.6f, Pivot, 0), new(1.6f, Pivot, 0), 0.16f, iron));
    }

    /// <summary>Its long end lies behind, its weight before the middle.</summary>
    public static MeshSketch TrebuchetArm()
    {
        var arm = MeshSketch.Tube([new(0, 0, -8.2f), new(0, 0, 0), new(0, 0, 2.7f)], static share => new(0.11f + 0.15f * share), 6).Of(Stuff.Wood, raw);
        for (var i = 0; i < 5; i++) arm.Add(MeshSketch.Box(0.5f, 0.5f, 0.16f).Move(0, 0, 1.6f - i * 1.5f).Of(Stuff.Cloth, rope));
        return arm.Add(MeshSketch.Box(1.9f, 1.7f, 1.6f, 0.06f).Move(0, -0.9f, 2.6f).Of(Stuff.Wood, hide))
            .Add(MeshSketch.Box(2, 0.2f, 1.7f).Move(0, -0.6f, 2.6f).Of(Stuff.Plain, iron));
    }
}
