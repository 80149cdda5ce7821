/*
 * Makes two kinds of things for a siege: meshes of engines, ladders and debris, and clips of
 * movement for those who fight there. The clips are written as text, with keys of the form
 * "seconds: x y z" joined by commas, and handed to Folk.Round.Clip. Meshes and clips share
 * measures: LadderHead shapes both Ladder and Ascent, and Pivot is the height at which Trebuchet
 * carries the axis for TrebuchetArm. Where a method takes a seed, the same seed gives the same
 * shape, and adding or moving a draw of chance changes the draws after it.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Engines and ladders for storming ramparts, and the remains of such a storm. All of it faces +z.</summary>
static class Siegecraft
{
    static readonly Color
        raw = new(1.12f, 1, 0.88f), hide = new(0.46f, 0.34f, 0.26f), iron = new(0.34f, 0.33f, 0.34f), rope = new(0.80f, 0.68f, 0.46f),
        red = new(0.50f, 0.20f, 0.15f), blue = new(0.20f, 0.29f, 0.43f);

    /// <summary>The keys of somebody who climbs a ladder, fights for the battlements, and comes down again faster.</summary>
    /// <param name="head">The share of the round by which he is ahead of the first one.</param>
    public static string Ascent(float head)
    {
        // The round in seconds: he climbs until 8.5, stays at the top until 11, falls until 12.2
        // and lies there until 14. High is the share of the ladder that he climbs.
        const float Round = 14, Climbing = 8.5f, Falls = 11, Lands = 12.2f, Step = 0.2f, High = 0.78f, Away = 0.4f;
        var (places, turns, top) = (new List<string>(), new List<string>(), LadderHead * High);
        // Half a step beyond the round makes sure that the key at 14 is written although the sum
        // of steps isn't exact.
        for (var time = 0f; time < Round + Step / 2; time += Step)
        {
            var now = (time + head * Round) % Round;
            // The pitch of 21 degrees is the lean of the ladder, atan(4.3 / 11.2), and has to
            // change along with LadderHead.
            var (at, pitch) = (top * Math.Min(now / Climbing, 1), 21f);
            if (now > Falls)
            {
                // He drops with the square of time, as things fall, but moves back evenly.
                // Halfway, at 11.6 seconds, he is 8.74 * 0.75 + 0.125 = 6.7 high and 2.7 behind
                // the top, with a pitch of 21 - 54 = -33.
                var down = Math.Min((now - Falls) / (Lands - Falls), 1);
                (at, pitch) = (new(0, top.Y * (1 - down * down) + 0.25f * down, top.Z - 5.4f * down), 21 - 108 * down);
            }
            // Invariant text is needed because commas part the keys, and some cultures write
            // decimals with a comma.
            places.Add(FormattableString.Invariant($"{time:0.##}: 0 {at.Y + 0.15f:0.##} {at.Z - Away:0.##}"));
            turns.Add(FormattableString.Invariant($"{time:0.##}: {pitch:0.#} 0 0"));
        }
        return Folk.Round.Clip(("", "At", string.Join(", ", places)), ("", "Turn", string.Join(", ", turns)));
    }

    /// <summary>The keys of somebody who is thrown off the rampart; until the next round he is out of sight.</summary>
    /// <param name="after">Seconds until he falls.</param>
    public static string Plunge(float after)
    {
        // After must be more than 0.02 and less than 4.28, so that the keys around the fall stay
        // in order within the 6 seconds.
        const float Round = 6, Seconds = 1.7f, High = 9.8f, Out = 2.6f;
        var places = new List<string> { "0: 0 -30 0", FormattableString.Invariant($"{after - 0.02f:0.##}: 0 -30 0") };
        // A sixteenth is exact in binary, so the share reaches 1 and the landing gets its key.
        // Halfway he is 9.8 * 0.75 + 0.9 = 8.25 high, since the sine adds a small leap at the
        // start.
        for (var share = 0f; share <= 1; share += 0.0625f)
            places.Add(FormattableString.Invariant($"{after + Seconds * share:0.###}: 0 {High * (1 - share * share) + 0.9f * MathF.Sin(share * MathF.PI):0.##} {Out * share:0.##}"));
        // The keys 0.02 seconds before and after the fall make him jump to and from y = -30,
        // instead of gliding there in sight.
        places.Add(FormattableString.Invariant($"{after + Seconds + 0.02f:0.##}: 0 -30 0, {Round}: 0 -30 0"));
        return Folk.Round.Clip(("", "At", string.Join(", ", places)),
            ("", "Turn", FormattableString.Invariant($"0: -20 0 0, {after:0.##}: -20 0 0, {after + Seconds:0.##}: 110 60 0, {Round}: -20 0 0")));
    }

    /// <summary>The keys of a trebuchet's arm, which swings every twelve seconds.</summary>
    public static string Throw => Folk.Round.Clip(("", "Turn",
        "0: -52 0 0, 0.22: -20 0 0, 0.5: 62 0 0, 0.8: 78 0 0, 1.3: 66 0 0, 1.9: 73 0 0, 4: 72 0 0, 11: -52 0 0, 12: -52 0 0"));

    /// <summary>The keys of the burning pot that it throws behind the rampart; until the next throw the pot is out of sight.</summary>
    public static string Flight
    {
        get
        {
            // The pot leaves at 0.5 seconds, when Throw has the arm at 62 degrees. Its end, 8.2
            // behind the axis, is then 6.2 + 8.2 * sin(62) = 13.4 high, close to From. Change
            // these together with Throw, Pivot and TrebuchetArm.
            const float Leaves = 0.5f, Seconds = 5, Far = 150, Rise = 24.6f, From = 13.5f;
            var keys = new List<string> { "0: 0 -30 0", FormattableString.Invariant($"{Leaves - 0.01f}: 0 -30 0") };
            // Eighths are exact in binary, so the last key falls on 5 seconds. The height is 13.5
            // + 24.6t - 4.9t²: about 44 at the middle and 13.5 + 123 - 122.5 = 14 at the end, 150
            // metres away.
            for (var time = 0f; time <= Seconds; time += 0.125f)
                keys.Add(FormattableString.Invariant($"{Leaves + time:0.###}: 0 {From + Rise * time - 4.9f * time * time:0.##} {Far * time / Seconds:0.##}"));
            // 5.52 is Leaves + Seconds and a moment more, written by hand, so it must be moved if
            // either changes. The round of 12 seconds is that of Throw.
            return Folk.Round.Clip(("", "At", string.Join(", ", keys.Append("5.52: 0 -30 150").Append("12: 0 -30 0"))));
        }
    }

    /// <summary>The keys of a battering ram; the men who swing it keep time with it.</summary>
    public static string Batter => Folk.Round.Clip(("Ram", "At", "0: 0 1.45 0, 1.3: 0 1.62 -1.15, 1.6: 0 1.55 1.15, 1.75: 0 1.5 0.7, 2.4: 0 1.45 0"));

    static MeshSketch Beam(Vector3 from, Vector3 to, float radius, Color? tint = null) =>
        MeshSketch.Tube([from, to], _ => new(radius), 5).Of(Stuff.Wood, tint);

    /// <summary>The place of a ladder's head, seen from its foot.</summary>
    static readonly Vector3 LadderHead = new(0, 11.2f, 4.3f);

    /// <summary>A ladder that leans against a rampart, with two hooks.</summary>
    public static MeshSketch Ladder()
    {
        const float Half = 0.42f;
        const int Rungs = 22;
        var ladder = new MeshSketch();
        // The poles start below the ground and draw together to 0.86 of their distance at the
        // head. From there the iron hooks reach 0.7 forward and a little down, over the rampart's
        // edge.
        foreach (var x in new[] { -Half, Half })
            ladder.Add(Beam(new(x, -0.3f, -0.1f), LadderHead with { X = x * 0.86f }, 0.075f, raw))
                .Add(Beam(LadderHead with { X = x * 0.86f }, LadderHead + new Vector3(x * 0.86f, -0.35f, 0.7f), 0.05f, iron));
        for (var i = 1; i < Rungs; i++)
        {
            // Rungs lie at equal shares of the way to the head, about 0.55 metres apart. The first
            // and last share are left out, as they would be the foot and the head itself.
            var at = LadderHead * ((float)i / Rungs);
            ladder.Add(MeshSketch.Box(Half * 2, 0.07f, 0.07f).Move(at).Of(Stuff.Wood, raw));
        }
        return ladder;
    }

    /// <summary>A wall of planks on wheels, as cover for archers.</summary>
    public static MeshSketch Mantlet(int seed)
    {
        const float Wide = 2.9f, High = 2.3f;
        var (mantlet, chance) = (new MeshSketch(), new Random(seed));
        // The sine gives each plank its own length around a common middle, so both the upper and
        // the lower edge are ragged.
        for (var i = 0; i < 8; i++)
            mantlet.Add(MeshSketch.Box(Wide / 8 - 0.02f, High + 0.3f * MathF.Sin(i * 2.1f + seed), 0.12f)
                .Move((i - 3.5f) * Wide / 8, High / 2 + 0.2f, 0).Of(Stuff.Wood, Color.Lerp(raw, hide, 0.5f * chance.NextSingle())));
        foreach (var y in new[] { 0.6f, 1.9f }) mantlet.Add(MeshSketch.Box(Wide, 0.16f, 0.1f).Move(0, y, -0.1f).Of(Stuff.Wood));
        mantlet.Add(MeshSketch.Box(Wide * 0.62f, High * 0.55f, 0.05f, 0.02f).Move(0.2f, High * 0.6f, 0.09f).Of(Stuff.Cloth, hide));
        // An arrow's point is its origin, so the turn of 64 to 86 degrees swings the shaft out to
        // the front while the point stays in the planks.
        for (var i = 0; i < 7; i++)
            mantlet.Add(Arrow(i % 2 == 0 ? red : raw).Turn(Vector3.UnitX, 64 + 22 * chance.NextSingle())
                .Move((chance.NextSingle() - 0.5f) * Wide * 0.9f, 0.7f + 1.5f * chance.NextSingle(), 0.02f));
        // Only what has been added so far leans back. Props and wheels follow after this turn, so
        // that they stay level on the ground.
        mantlet.Turn(Vector3.UnitX, -16);
        foreach (var x in new[] { -1f, 1 })
            mantlet.Add(Beam(new(x, 1.9f, -0.5f), new(x, 0.1f, -1.7f), 0.06f)).Add(Beam(new(x, 0.4f, 0), new(x, 0.4f, -1.5f), 0.06f))
                .Add(MeshSketch.Cylinder(0.4f, 0.12f, 10).Turn(Vector3.UnitZ, 90).Move(x * 1.28f, 0.36f, -0.5f).Of(Stuff.Wood, hide));
        return mantlet;
    }

    /// <summary>An arrow with its point at 0.</summary>
    static MeshSketch Arrow(Color feathers) => MeshSketch.Box(0.028f, 0.8f, 0.028f).Move(0, 0.4f, 0).Of(Stuff.Wood, raw)
        .Add(new MeshSketch().Quad(new Vector3(-0.07f, 0.56f, 0), new(0.07f, 0.56f, 0), new(0.07f, 0.8f, 0), new(-0.07f, 0.8f, 0)).Flat()
            .Of(Stuff.Cloth, feathers).Line());

    /// <summary>
    /// Scatters two shields, two spears and an iron cap over the ground. Neighbouring numbers
    /// differ in parity, so one shield is red and the other blue for any seed.
    /// </summary>
    public static MeshSketch Spoils(int seed)
    {
        var (spoils, chance) = (new MeshSketch(), new Random(seed));
        for (var i = 0; i < 2; i++)
            spoils.Add(Shield((i + seed) % 2 == 0 ? red : blue).Turn(Vector3.UnitX, 4 + 34 * chance.NextSingle())
                .Turn(Vector3.UnitY, chance.Next(360)).Move(At(1.7f, 0.05f)));
        // The first spear leans 22 degrees from upright, as if stuck in the earth, and the second
        // lies almost flat. The tilt must come before the turn around y, which then gives it a
        // direction.
        for (var i = 0; i < 2; i++)
            spoils.Add(MeshSketch.Lathe([new(0.017f, 0), new(0.017f, 2.1f)], 3).Of(Stuff.Wood, raw)
                .Add(MeshSketch.Lathe([new(0.036f, 2.1f), new(0, 2.4f)], 3).Of(Stuff.Plain, iron))
                .Turn(Vector3.UnitX, i == 0 ? 22 : 88).Turn(Vector3.UnitY, chance.Next(360)).Move(At(1.7f, 0.04f)));
        return spoils.Add(MeshSketch.Lathe([new(0.15f, 0), new(0.12f, 0.14f), new(0, 0.24f)], 7).Smooth(40).Of(Stuff.Plain, iron)
            .Turn(Vector3.UnitX, 70).Move(At(1.6f, 0.1f)));

        // Draws a place in a square that extends by reach to each side. Every call takes two
        // numbers from the shared chance.
        Vector3 At(float reach, float y) => new((chance.NextSingle() - 0.5f) * 2 * reach, y, (chance.NextSingle() - 0.5f) * 2 * reach);
    }

    /// <summary>Earth and stones around the place of a shot, two metres wide.</summary>
    public static MeshSketch Clods()
    {
        var (clods, chance) = (new MeshSketch(), new Random(3));
        for (var i = 0; i < 44; i++)
        {
            // A step of 2.4 radians, about 137.5 degrees, spreads the clods around the middle
            // without visible spokes.
            var (sin, cos) = MathF.SinCos(i * 2.4f + 0.5f * chance.NextSingle());
            // The product of two draws favours small values, so most clods are small and close.
            // They lie 0.7 to 2.2 from the middle, which stays free.
            var (away, size) = (0.7f + 1.5f * chance.NextSingle() * chance.NextSingle(), 0.035f + 0.13f * chance.NextSingle() * chance.NextSingle());
            clods.Add(MeshSketch.Sphere(size, 5, 3).Scale(1.2f, 0.62f, 0.9f).Turn(Vector3.UnitX, 40 * chance.NextSingle())
                .Turn(Vector3.UnitY, chance.Next(360))
                .Move(sin * away, size * 0.05f, cos * away)
                .Of(Stuff.Plain, Color.Lerp(new(0.30f, 0.22f, 0.17f), new(0.56f, 0.45f, 0.36f), chance.NextSingle())));
        }
        return clods;
    }

    /// <summary>The hole of a shot in a wall that faces -z, two metres wide.</summary>
    public static MeshSketch Hole(int seed)
    {
        const int Around = 13;
        Color core = new(0.13f, 0.105f, 0.095f);
        var (hole, chance, rim) = (new MeshSketch(), new Random(seed), new Vector3[Around]);
        for (var i = 0; i < Around; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
            var away = 0.75f + 0.55f * chance.NextSingle();
            // The rim is slightly before the wall, on the side of -z, and 1.15 times wider than
            // high. The stones, cracks and dark face below are all placed from it.
            rim[i] = new(1.15f * cos * away, sin * away, -0.03f);
            var light = 0.62f + 0.36f * chance.NextSingle();
            hole.Add(MeshSketch.Box(0.34f + 0.36f * chance.NextSingle(), 0.24f + 0.16f * chance.NextSingle(), 0.34f, 0.05f)
                .Turn(Vector3.UnitZ, chance.Next(-16, 16)).Turn(Vector3.UnitX, chance.Next(-22, 12)).Turn(Vector3.UnitY, chance.Next(-24, 24))
                .Move(rim[i] * (0.94f + 0.16f * chance.NextSingle()) - new Vector3(0, 0, 0.02f + 0.10f * chance.NextSingle()))
                .Of(Stuff.Masonry, new(light, light * 0.96f, light * 0.90f)));
            if (i % 3 == 0)                                                      // what is left inside
                hole.Add(MeshSketch.Box(0.42f, 0.28f, 0.2f).Turn(Vector3.UnitZ, chance.Next(90)).Move(0.45f * rim[i])
                    .Of(Stuff.Masonry, new(0.34f, 0.30f, 0.27f)));
            // Cracks start at the corners 1, 5 and 9, a little inside the rim, and run out to a
            // point at 1.9 to 2.9 times its distance.
            if (i % 4 == 1)
                // a crack
                hole.Add(new MeshSketch().Triangle(new(rim[i] * 0.9f), new(rim[i] * 0.9f + new Vector3(0.12f * sin, 0.12f * cos, 0)),
                    new(rim[i] * (1.9f + chance.NextSingle()))).Flat().Line().Of(Stuff.Plain, core));
        }
        // The dark face needs all corners of the rim, so it can only be made after the loop.
        return hole.Add(MeshSketch.Cap(rim).Flat().Line().Of(Stuff.Plain, core));
    }

    /// <summary>A burnt cart.</summary>
    public static MeshSketch Wreck()
    {
        Color charred = new(0.24f, 0.19f, 0.17f), burnt = new(0.46f, 0.33f, 0.25f);
        // One wheel lies nearly flat, the other stands at a height equal to its radius of 0.62.
        // Wheel is called twice because Turn changes the sketch it is given.
        var wreck = Wheel().Turn(Vector3.UnitX, 76).Move(-1.5f, 0.16f, 0.7f)
            .Add(Wheel().Turn(Vector3.UnitZ, 8).Turn(Vector3.UnitY, 24).Move(1.1f, 0.62f, -0.5f));
        foreach (var (from, to, tint) in new[]
            { (new Vector3(-1.5f, 0.1f, -0.8f), new Vector3(1.5f, 0.75f, -0.3f), charred),
                (new(-1.3f, 0.1f, 0.2f), new(1.4f, 0.55f, 0.5f), burnt), (new(-0.9f, 0, -0.7f), new(-1.2f, 1.5f, -0.2f), charred),
                (new(-0.2f, 0, 0.7f), new(0.1f, 1.15f, -0.5f), charred), (new(0.7f, 0, -0.9f), new(0.5f, 1.8f, 0.1f), burnt),
                (new(1.9f, 0.05f, 0.9f), new(0.3f, 0.1f, 1.3f), charred) })
            wreck.Add(Beam(from, to, 0.075f, tint));
        return wreck;

        MeshSketch Wheel()
        {
            var wheel = MeshSketch.Cylinder(0.11f, 0.22f, 6).Turn(Vector3.UnitX, 90).Of(Stuff.Wood, charred);
            for (var i = 0; i < 10; i++)
            {
                var ((sin, cos), (nextSin, nextCos)) = (MathF.SinCos(i * MathF.Tau / 10), MathF.SinCos((i + 1) * MathF.Tau / 10));
                // The wheel is broken: one of ten pieces of the rim is missing, and one of the
                // five spokes that go to every second corner.
                if (i != 3) wheel.Add(Beam(new(sin * 0.62f, cos * 0.62f, 0), new(nextSin * 0.62f, nextCos * 0.62f, 0), 0.06f, charred));
                if (i % 2 == 0 && i != 4) wheel.Add(Beam(default, new(sin * 0.6f, cos * 0.6f, 0), 0.04f, burnt));
            }
            return wheel;
        }
    }

    /// <summary>Blocks along the edge of an old causeway, along x.</summary>
    public static MeshSketch Kerb(float length, int seed)
    {
        const int Blocks = 5;
        var (kerb, chance) = (new MeshSketch(), new Random(seed));
        for (var i = 0; i < Blocks; i++)
        {
            // The seed also names the block that is missing. Seeds 0 to 4 leave a gap, while
            // higher ones keep all five blocks.
            if (i == seed) continue;
            // The block two places after the gap has toppled, counted around the end: for seed 4
            // that is block 1.
            var (high, hasFallen) = (0.34f + 0.24f * chance.NextSingle(), i == (seed + 2) % Blocks);
            // A standing block goes 0.4 into the ground and rises to high: for 0.5 it is 0.9 tall
            // around 0.05. A fallen one is tipped by 64 degrees and pushed 0.6 aside.
            kerb.Add(MeshSketch.Box(length / Blocks - 0.04f - 0.14f * chance.NextSingle(), high + 0.4f, 0.46f, 0.09f)
                .Turn(Vector3.UnitX, hasFallen ? 64 : 7 * chance.NextSingle()).Turn(Vector3.UnitY, 8 * (chance.NextSingle() - 0.5f))
                .Move((i - (Blocks - 1) / 2f) * length / Blocks, hasFallen ? 0.05f : high / 2 - 0.2f, hasFallen ? 0.6f : 0)
                .Of(Stuff.Masonry, Color.Lerp(new(0.72f, 0.70f, 0.70f), new(0.40f, 0.37f, 0.37f), chance.NextSingle())));
        }
        return kerb;
    }

    /// <summary>A shield that lies on its back.</summary>
    static MeshSketch Shield(Color paint)
    {
        const int Sides = 8;                                                 // coarse, since dozens lie on the field
        // Wood, paint and boss are separate profiles, because each has its own material. The first
        // two meet at radius 0.36, and the boss overlaps the paint by 0.01.
        return MeshSketch.Lathe([new(0.42f, 0), new(0.36f, 0.055f)], Sides).Of(Stuff.Wood, hide)
            .Add(MeshSketch.Lathe([new(0.36f, 0.055f), new(0.11f, 0.10f)], Sides).Of(Stuff.Cloth, paint))
            .Add(MeshSketch.Lathe([new(0.12f, 0.09f), new(0, 0.18f)], 5).Smooth(60).Of(Stuff.Plain, iron));
    }

    /// <summary>Metres above the ground to the axis of a trebuchet's arm.</summary>
    public const float Pivot = 6.2f;

    /// <summary>The trestle of an engine that throws over ramparts.</summary>
    public static MeshSketch Trebuchet()
    {
        var frame = new MeshSketch();
        foreach (var x in new[] { -1.25f, 1.25f })
        {
            frame.Add(Beam(new(x, 0.3f, -4), new(x, 0.3f, 4), 0.22f));
            // Two slanting legs on each side meet 0.2 above the axis, so the iron beam at Pivot
            // lies just under their crossing.
            foreach (var z in new[] { -3.2f, 3.2f }) frame.Add(Beam(new(x, 0.3f, z), new(x, Pivot + 0.2f, 0), 0.19f));
            frame.Add(Beam(new(x, 3, -1.6f), new(x, 3, 1.6f), 0.13f, raw)).Add(Beam(new(x, 0.3f, 0), new(x * 2, 0.2f, 0), 0.16f))
                .Add(Beam(new(x * 2, 0.2f, 0), new(x, 3.6f, 0), 0.13f, raw));
        }
        foreach (var z in new[] { -3.8f, -1.3f, 1.3f, 3.8f }) frame.Add(Beam(new(-1.5f, 0.35f, z), new(1.5f, 0.35f, z), 0.17f, raw));
        return frame.Add(Beam(new(-1.6f, Pivot, 0), new(1.6f, Pivot, 0), 0.16f, iron));
    }

    /// <summary>The arm of a trebuchet around its axis: the long end lies behind, the weight before it.</summary>
    public static MeshSketch TrebuchetArm()
    {
        // The origin is the axis, so turning the arm swings it without a shift; it has to be
        // placed at the height of Pivot. It thickens from 0.11 at the long end to 0.26 at the
        // weight.
        var arm = MeshSketch.Tube([new(0, 0, -8.2f), new(0, 0, 0), new(0, 0, 2.7f)], static share => new(0.11f + 0.15f * share), 6)
            .Of(Stuff.Wood, raw);
        for (var i = 0; i < 5; i++) arm.Add(MeshSketch.Box(0.5f, 0.5f, 0.16f).Move(0, 0, 1.6f - i * 1.5f).Of(Stuff.Cloth, rope));
        return arm.Add(MeshSketch.Box(1.9f, 1.7f, 1.6f, 0.06f).Move(0, -0.9f, 2.6f).Of(Stuff.Wood, hide))
            .Add(MeshSketch.Box(2, 0.2f, 1.7f).Move(0, -0.6f, 2.6f).Of(Stuff.Plain, iron));
    }
}
