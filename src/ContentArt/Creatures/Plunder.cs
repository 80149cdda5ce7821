/*
 * Builds the torn cloth, stolen armour, ornaments and cleaver of a robber as meshes in the
 * measures of one shared figure, which also feeds the shared tailor. Each public method returns a
 * piece of its own and changes nothing that is shared, so they can be called in any order. Rags
 * and Cloak let the tailor shape whole cloth and then lift its corners by the amounts that Tear
 * gives. Hard pieces are put together from simple solids, moved to their place and bound to bones.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>What robbers wear and carry: torn cloth, and pieces of the armour that others lost to them.</summary>
sealed class Plunder(Dyes dyes)
{
    static readonly Figure figure = Figure.Man;
    static readonly Tailor tailor = new(figure);

    /// <summary>The colour of the dust in which every hem has trailed.</summary>
    static readonly Color dust = Dyes.Hex("6E6152");

    /// <summary>Cloth that hangs from the belt and is torn at its end.</summary>
    /// <param name="from">The share of the way round where it begins, from 0 at the spine over the right side to 0.5 at the front.</param>
    /// <param name="torn">Metres of the deepest tears.</param>
    public MeshSketch Rags(float from, float to, float hem, float above, Color dye, float torn = 0.14f)
    {
        // A full turn has 72 threads, so cloth from 0 to 0.5 gets 36, and tears are equally fine
        // on narrow and wide cloth.
        var points = (int)(72 * (to - from));
        var cloth = tailor.Drape(from, to, Tailor.Waist, hem, above, points, 8, folds: 0.8f);
        foreach (ref var corner in cloth.Corners)
        {
            // Rounding gives the corners of one column the same thread, so that the column tears
            // as a whole.
            var tear = Tear((int)MathF.Round(corner.TexCoord.X * points) + points);
            // The cube spares the belt: the full tear applies where the texture's Y is 0, an
            // eighth of it half way up, and nothing at 1.
            corner.Position += Vector3.UnitY * (torn * tear * MathF.Pow(1 - corner.TexCoord.Y, 3));
        }
        return Worn(cloth, dye);
    }

    /// <summary>Dyes cloth that is seen from both sides, dusty towards its end.</summary>
    static MeshSketch Worn(MeshSketch cloth, Color dye) => cloth.Line().WearFolded(Pattern.Skirt, dye, Color.Lerp(dye, dust, 0.55f));

    /// <summary>How far a thread is torn up, from 0 to 1: mostly little.</summary>
    static float Tear(int thread)
    {
        var wild = (1 + MeshSketch.Stray(thread)) / 2;
        // Even threads tear up to 0.25 and odd ones from 0.2 to 1, which makes the hem jagged.
        // Squaring keeps deep tears rare: a middling 0.5 gives only 0.4. Cloak passes negative
        // threads too; an odd one leaves -1, which is not 0 and still counts as odd.
        return thread % 2 == 0 ? 0.25f * wild : 0.2f + 0.8f * wild * wild;
    }

    /// <summary>Five rows of lacquer that hang over the left shoulder like a shield, each over the one below it.</summary>
    public MeshSketch ShoulderShield(Color lacquer)
    {
        const int Rows = 5;
        var (shield, rim, rig) = (new MeshSketch(), new MeshSketch(), figure.Rig);
        for (var row = 0; row < Rows; row++)
        {
            // A row is 0.076 long but the next begins 0.060 further down, so they overlap by
            // 0.016. There the upper row's end stands off by 0.079 and the next row by about
            // 0.073, which keeps the upper one outside.
            var (along, off, half) = (-0.050f + 0.060f * row, 0.062f + 0.004f * row, 0.098f + 0.007f * row);
            Vector3[] Line(float down, float out_) => 
                [.. Enumerable.Range(-4, 9).Select(step => On(along + down, off + out_, half * step / 4))];
            // All corners of a row get the same shares, so a plate moves as one piece, and lower
            // rows follow the upper arm more.
            var shares = BoneShares.Between(rig["L Clavicle"], rig["L UpperArm"], 0.25f + 0.15f * row);
            shield.Add(MeshSketch.Loft([Line(0, 0.004f), Line(0.035f, 0.012f), Line(0.074f, 0.017f), Line(0.076f, 0.010f)],
                startCap: false, endCap: false, isClosed: false).Line().Smooth(40).Bind(_ => shares));
            rim.Add(MeshSketch.Tube(Line(0.075f, 0.014f), 0.0045f, 5).Smooth(70).Bind(_ => shares));
        }
        return shield.Wear(Pattern.Lames, lacquer).Add(rim.Wear(Pattern.Metal, dyes[Gold]));

        // Nearly flat, and bent around the arm at its edges.
        static Vector3 On(float along, float off, float aside) => figure.Rig.Joint("L UpperArm") + Figure.ArmDirection * along
            - Figure.PalmDirection * (off - 3.4f * aside * aside) - Vector3.UnitZ * aside;
    }

    /// <summary>A cloak with a torn hem.</summary>
    public MeshSketch Cloak(Color dye)
    {
        const float Hem = 0.42f;
        var cloak = new Cape(0, [CapeCut.Full], Tribe, Black, Tribe, Hem, 0.25f, Collar: CapeCollar.Scarf).Make(tailor,
            dyes with { Tribe = dye }, tribe: 1);
        foreach (ref var corner in cloak.Corners)
        {
            // Is 1 at the hem and 0 from height 0.87 upwards. It is taken before the corner moves,
            // so tear and dust both go by the untorn height.
            var fall = Math.Clamp(1 - (corner.Position.Y - Hem) / 0.45f, 0, 1);
            corner.Position += Vector3.UnitY * (0.24f * Tear((int)MathF.Round(corner.Position.X * 42)) * fall * fall * fall);
            // The product gets the corner's own alpha back, so that dust changes the colour alone.
            corner.Color = Color.Lerp(corner.Color, (dust * corner.Color).WithAlpha(corner.Color.A), 0.5f * fall);
        }
        return cloak;
    }

    public MeshSketch Bandages(Color linen)
    {
        var (elbow, wrist) = (figure.UpperArm, figure.UpperArm + figure.Forearm);
        return tailor.Sleeves((elbow - 0.105f, 0.054f, 0), (elbow - 0.100f, 0.061f, 0), (elbow - 0.02f, 0.0575f, 0),
            (elbow + 0.055f, 0.058f, 0), (elbow + 0.09f, 0.051f, 0), (wrist - 0.06f, 0.041f, 0), (wrist + 0.006f, 0.035f, 0))
            .Wear(Pattern.Straw, linen);
    }

    public MeshSketch Beads(Clay body)
    {
        const int Count = 19;
        var (beads, neck) = (new MeshSketch(), new Vector3(0, 1.500f, -0.01f));
        for (var bead = 0; bead < Count; bead++)
        {
            // The half step puts two beads beside the middle of the front and, as the count is
            // odd, bead 9 exactly at the nape.
            var (sin, cos) = MathF.SinCos((bead + 0.5f) * MathF.Tau / Count);
            var (at, outwards) = body.Touch(neck + new Vector3(sin * 0.125f, -0.050f - 0.085f * cos, 0.02f + cos * 0.13f));
            // Moved out by less than its radius, a bead sinks 4.5 millimetres into the skin. Beads
            // 3, 9 and 15 are gold, evenly placed to both sides of the nape.
            beads.Add(MeshSketch.Sphere(0.0215f, 8, 5).Move(at + outwards * 0.017f)
                .Wear(Pattern.Jade, bead % 6 == 3 ? dyes[Gold] : Dyes.Hex("5A2A1C")));
        }
        return beads.Bind(figure.Rig["Chest"]);
    }

    public MeshSketch Girdle()
    {
        // The red sash is 0.028 thick at its edges, less than the 0.030 of the leather there, so
        // its edges sink in and only its middle stands out.
        var belt = tailor.Trunk(0.985f, 1.115f, static height => height is < 0.99f or > 1.11f ? 0.016f : 0.030f, 5, 24)
            .Wear(Pattern.Leather, dyes[Leather])
            .Add(tailor.Trunk(1.035f, 1.065f, static height => height is < 1.04f or > 1.06f ? 0.028f : 0.036f, 4, 24)
                .Wear(Pattern.Weave, dyes[Red]));
        return belt.Add(MeshSketch.Lathe([new(0.060f, 0), new(0.057f, 0.010f), new(0.046f, 0.009f), new(0.040f, 0.005f),
            new(0.026f, 0.008f), new(0.016f, 0.018f), new(0, 0.020f)], 14).Smooth(35).Turn(Vector3.UnitX, 90)
            .Move(figure.Front(0, 1.050f, 0.034f)).Bind(figure.Rig["Pelvis"]).Wear(Pattern.Metal, dyes[Gold]));
    }

    public MeshSketch Cleaver()
    {
        // Runs from the grip up the back, over the tip and down the edge. X is the breadth and
        // becomes z in Side, where only positive values, towards the edge, are drawn in.
        Vector2[] outline = [new(-0.022f, 0.090f), new(-0.040f, 0.30f), new(-0.052f, 0.60f), new(-0.040f, 0.80f), new(0.030f, 0.870f),
            new(0.105f, 0.800f), new(0.112f, 0.66f), new(0.088f, 0.40f), new(0.056f, 0.20f), new(0.030f, 0.090f)];

        // Flat from the back to a hand's breadth before the edge, where it is ground.
        Vector3[] Side(float half, float inset) =>
            [.. outline.Select(point => new Vector3(half, point.Y + (0.48f - point.Y) * inset * 0.06f, point.X - Math.Max(point.X, 0) * inset))];
        var (forged, ground) = (Dyes.Hex("5E6266"), Dyes.Hex("D6DADC"));
        var blade = MeshSketch.Loft([Side(-0.007f, 0.30f), Side(0, 0), Side(0.007f, 0.30f)]).Flat();
        // Needs the separate face normals that Flat leaves. At the broadest place the bevel drops
        // 0.007 over 0.034, so its normal has an X of about 0.98 and counts as ground.
        foreach (ref var corner in blade.Corners) corner.Color = MathF.Abs(corner.Normal.X) > 0.995f ? forged : ground;
        foreach (var side in new[] { -1, 1 })
            blade.Add(MeshSketch.Tube([new(side * 0.007f, 0.16f, 0), new(side * 0.007f, 0.42f, 0.004f), new(side * 0.007f, 0.72f, 0.012f)],
                static _ => new(0.0065f, 0.0012f), 4, up: Vector3.UnitX).Paint(ground));
        blade.WearFolded(Pattern.Metal, Color.White);
        // The ninth point repeats the first and closes the ring, which passes through the blade
        // near its back.
        for (var ring = 0; ring < 5; ring++)
            blade.Add(MeshSketch.Tube([.. Enumerable.Range(0, 9).Select(step =>
            {
                var (sin, cos) = MathF.SinCos(step * MathF.Tau / 8);
                return new Vector3(0.019f * sin, 0.30f + 0.098f * ring, -0.052f + 0.019f * cos);
            })], 0.0038f, 5).Smooth(80).Wear(Pattern.Metal, dyes[Gold]));
        var hilt = MeshSketch.Cylinder(0.0165f, 0.27f, 8).Move(0, -0.18f, 0).Smooth(60).Wear(Pattern.Grip, dyes[Leather])
            .Add(MeshSketch.Lathe([new(0.058f, 0.078f), new(0.060f, 0.086f), new(0.052f, 0.096f), new(0, 0.098f)], 10).Smooth(40)
                .Wear(Pattern.Metal, dyes[Iron]))
            .Add(MeshSketch.Lathe([new(0.016f, -0.20f), new(0.028f, -0.19f), new(0.028f, -0.17f), new(0.016f, -0.165f)], 8)
                .Wear(Pattern.Metal, dyes[Iron]));
        foreach (var (x, length) in new[] { (-0.024f, 0.30f), (0.020f, 0.42f), (0.002f, 0.36f) })
            hilt.Add(MeshSketch.Tube([new(0, -0.19f, 0), new(x, -0.19f - 0.5f * length, -0.02f), new(1.8f * x, -0.19f - length, -0.01f)],
                _ => new(0.020f, 0.002f), 4, up: Vector3.UnitZ).Wear(Pattern.Weave, dyes[Red]));
        // Everything above is built around the grip with the blade along y, so the move into the
        // hand must come after the last part is added.
        return blade.Add(hilt).Transform(new Weapon(figure, tribe: 1, kind: 2).InHand("R")).Bind(figure.Rig["R Weapon"]);
    }
}
