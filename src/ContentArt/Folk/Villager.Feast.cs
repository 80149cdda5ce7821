/*
 * Builds the props of processions and dances: a pair of ribbons, a banner on a pole, a laden tray,
 * a bunch of flowers and a pair of cymbals. Each maker has the shape of the Tool delegate, so the
 * list of villagers can name it and Dressed calls it with the dyes of the land. It returns a mesh
 * that is already placed on the grown figure and bound to bones: by InHand for what the right hand
 * holds, through Weapon.InHand for what needs both hands, and straight on the chest for the tray.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Folk;

/// <summary>The things that people carry at a feast.</summary>
sealed partial record Villager
{
    static MeshSketch Ribbons(Villager who, Dyes dyes)
    {
        var weapon = new Weapon(who.Figure, tribe: 1, kind: 1);
        // The stick's upper end lies at 0.44 - 0.06 = 0.38 in the hand's space, and Band gets that
        // point already moved to body space. The band is added after the stick's Bind because it
        // carries bone shares of its own.
        return MeshSketch.Of(new[] { "L", "R" }.Select(side => MeshSketch.Cylinder(0.010f, 0.44f, 5).Move(0, -0.06f, 0)
            .Wear(Pattern.Wood, dyes[Wood]).Transform(weapon.InHand(side)).Bind(who.Figure.Rig[side + " Weapon"])
            .Add(Band(who.Figure.Rig, side, Vector3.Transform(new(0, 0.38f, 0), weapon.InHand(side)), dyes))));

        static MeshSketch Band(Rig rig, string side, Vector3 stick, Dyes dyes)
        {
            const int steps = 128;
            // Radians around her; waves; share of the band that follows the hand.
            const float round = 235 * MathF.PI / 180, turns = 8.5f, held = 0.26f;
            // The left band starts at 90 degrees, where outwards is +X, and the right one at 270,
            // which is -X, so each leaves on its own hand's side.
            var (begin, isHigh) = side == "L" ? (MathF.PI / 2, 0f) : (MathF.PI * 1.5f, 1f);
            var rings = new Vector3[steps + 1][];
            for (var step = 0; step <= steps; step++)
            {
                var share = step / (float)steps;
                var ((sin, cos), (up, aside)) = (MathF.SinCos(begin + round * share), MathF.SinCos(MathF.Tau * turns * share));
                Vector3 outwards = new(sin, 0, cos), along = new(cos, 0, -sin);
                var away = 0.80f + 0.50f * share;
                var height = Ease.Mix(1.32f, 1.62f, isHigh) - 0.42f * share + 0.20f * MathF.Sin(4.4f * share + 2 * isHigh);
                var curl = 0.20f * Ease.Step(0.05f, 0.50f, share) * (1 - 0.5f * Ease.Step(0.7f, 1, share));
                var flies = outwards * away + new Vector3(0, height, 0) + curl * (up * Vector3.UnitY + 0.8f * aside * outwards);
                var at = Vector3.Lerp(stick, flies, Ease.Step(0, held, share));

                // The band lies on a spiral as on a roll, and leans over as it goes up and down.
                var across = Vector3.Normalize(along
                    + 0.35f * (aside * Vector3.UnitY - up * outwards)) * ((0.056f - 0.034f * share * share) * Ease.Step(-0.06f, 0.12f, share));
                rings[step] = [at - across, at, at + across];
            }
            var band = MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Smooth(80);
            var (hand, pelvis, chest) = (rig[side + " Weapon"], rig["Pelvis"], rig["Chest"]);
            Engine.Color scarlet = dyes.Tribe * new Engine.Color(1.45f, 1.05f, 1.05f), tip = Dyes.Hex("FFC46A"), selvage = Dyes.Hex("FFE2A8");
            foreach (ref var corner in band.Corners)
            {
                var (share, edge) = (corner.TexCoord.Y, MathF.Abs(2 * corner.TexCoord.X - 1));
                // The same curve led the path away from the stick, so shape and skin let go of the
                // hand together: beyond 26 percent of the length the hand has no share left. The
                // three shares add up to one; with follows 0.4 and sways 0.5 they are 0.4, 0.3 and
                // 0.3.
                var follows = 1 - Ease.Step(0, held, share);
                var sways = 0.5f + 0.5f * MathF.Sin(share * 9);                  // the waves run on as hips and chest sway
                corner.Bones = BoneShares.Of([(hand, follows), (pelvis, (1 - follows) * sways), (chest, (1 - follows) * (1 - sways))]);
                corner.Color = Engine.Color.Lerp(Engine.Color.Lerp(scarlet, tip, share * share), selvage, 0.45f * edge);
            }
            // Wear sets colours of its own, so the gradient is kept aside and put back afterwards
            // with the alpha that Wear left. This counts on Wear neither adding nor reordering
            // corners.
            var colors = band.Corners.ToArray();
            band.Wear(Pattern.Weave, Engine.Color.White);
            for (var i = 0; i < colors.Length; i++) band.Corners[i].Color = colors[i].Color.WithAlpha(band.Corners[i].Color.A);
            // Line appends the back's corners behind those already there, so the count taken
            // before it tells where the back begins.
            var front = band.Corners.Length;
            band.Line();
            foreach (ref var corner in band.Corners[front..]) corner.Color *= new Engine.Color(0.66f, 0.46f, 0.50f);       // its dull side
            return band;
        }
    }

    static MeshSketch Standard(Villager who, Dyes dyes)
    {
        const float top = 2.15f, wide = 0.34f, high = 1.75f;
        const int rows = 8;
        var standard = MeshSketch.Cylinder(0.020f, top + 0.85f, 6).Move(0, -0.6f, 0).Wear(Pattern.Wood, dyes[Red])
            .Add(MeshSketch.Sphere(0.055f, 7, 5).Move(0, top + 0.28f, 0).Wear(Pattern.Metal, dyes[Gold]))
            .Add(MeshSketch.Tube([new(-wide - 0.06f, top, 0.03f), new(wide + 0.06f, top, 0.03f)], 0.015f, 5)
                .Wear(Pattern.Wood, dyes[Gold]));
        for (var row = 0; row < rows; row++)
        {
            var isBorder = row is 0 or rows - 1;
            standard.Add(Strip(row, -wide, -wide * 0.78f, dyes[Gold]))
                .Add(Strip(row, -wide * 0.78f, wide * 0.78f, isBorder ? dyes[Gold] : dyes.Tribe))
                .Add(Strip(row, wide * 0.78f, wide, dyes[Gold]));
        }
        standard.Add(MeshSketch.Cylinder(0.17f, 0.012f, 14).Turn(Vector3.UnitX, 90).Move(0, top - 0.62f, 0.075f)
            .Wear(Pattern.Plain, dyes[White]))
            .Add(MeshSketch.Cylinder(0.11f, 0.016f, 12).Turn(Vector3.UnitX, 90).Move(0, top - 0.62f, 0.073f)
                .Wear(Pattern.Plain, dyes.Deep));
        return who.InHand(standard);

        MeshSketch Strip(int row, float from, float to, Engine.Color color) =>
            new MeshSketch().Quad(At(row + 1, from), At(row + 1, to), At(row, to), At(row, from)).Line().Wear(Pattern.Weave, color);

        // Row 0 hangs straight at the crossbar, and the waves grow towards the foot, being scaled
        // by row / rows. The last row drops further with the distance from the middle: at x = 0.34
        // it ends at 2.15 - 1.75 - 0.16 = 0.24, and at the inner seams, x = 0.265, at about 0.275.
        Vector3 At(int row, float x) => new(x, top - high * row / rows - (row == rows ? 0.16f * MathF.Abs(x) / wide : 0),
            0.045f + 0.05f * MathF.Sin(row * 0.9f + x * 3) * row / rows);
    }

    static MeshSketch Tray(Villager who, Dyes dyes)
    {
        var tray = MeshSketch.Box(0.52f, 0.022f, 0.34f, 0.008f).Wear(Pattern.Wood, dyes[Red])
            .Add(MeshSketch.Tube([new(-0.26f, 0.02f, 0.17f), new(0.26f, 0.02f, 0.17f)], 0.012f, 4).Wear(Pattern.Wood, dyes[Gold]));
        for (var bun = 0; bun < 8; bun++)
        {
            // Two rows of four: bun 5 lies at x = -0.06, z = 0.075. Numbers 1, 4 and 7 are the
            // fruits.
            var (x, z, isFruit) = (-0.18f + 0.12f * (bun % 4), -0.075f + 0.15f * (bun / 4), bun % 3 == 1);
            tray.Add(MeshSketch.Sphere(0.058f, 7, 4).Scale(1, 0.8f, 1).Move(x, 0.045f, z)
                .Wear(Pattern.Plain, isFruit ? Dyes.Hex("F08A2C") : dyes[White]));
        }
        for (var bun = 0; bun < 3; bun++)
            tray.Add(MeshSketch.Sphere(0.055f, 7, 4).Scale(1, 0.8f, 1).Move(-0.12f + 0.12f * bun, 0.125f, 0)
                .Wear(Pattern.Plain, bun == 1 ? Dyes.Hex("D8453A") : dyes[White]));
        return tray.Move(who.Figure.Rig.Joint("Chest") + new Vector3(0, 0.04f, 0.40f)).Bind(who.Figure.Rig["Chest"]);
    }

    static MeshSketch Posy(Villager who, Dyes dyes)
    {
        Engine.Color[] blossoms = [Dyes.Hex("F25C7A"), Dyes.Hex("FFD0DA"), Dyes.Hex("FFB040"), Dyes.Hex("FFF4E6")];
        var posy = MeshSketch.Lathe([new(0.018f, -0.12f), new(0.03f, 0.04f), new(0.09f, 0.16f)], 7).Wear(Pattern.Plain, Dyes.Hex("4E8A44"));
        for (var flower = 0; flower < 13; flower++)
        {
            var (sin, cos) = MathF.SinCos(flower * 2.4f);
            // The root keeps the blossoms evenly dense, and the square below bends them into a
            // dome: number 12 sits 0.125 out and 0.04 lower than number 0.
            var away = 0.036f * MathF.Sqrt(flower);
            var middle = new Vector3(sin * away, 0.26f - 2.6f * away * away, cos * away);
            posy.Add(MeshSketch.Sphere(0.052f, 7, 4).Scale(1, 0.7f, 1).Move(middle).Wear(Pattern.Fur, blossoms[flower % 4]))
                .Add(MeshSketch.Sphere(0.018f, 5, 3).Move(middle + new Vector3(0, 0.033f, 0)).Wear(Pattern.Plain, dyes.Accent));
        }
        return who.InHand(posy);
    }

    static MeshSketch Cymbals(Villager who, Dyes dyes)
    {
        var weapon = new Weapon(who.Figure, tribe: 1, kind: 1);
        // Opposite quarter turns make the two discs mirror each other; they come before Transform,
        // while the disc is still in the hand's space.
        return MeshSketch.Of(new[] { "L", "R" }.Select(side => MeshSketch.Lathe([new(0.15f, 0), new(0.06f, 0.02f), new(0.03f, 0.05f)], 12)
            .Line().Turn(Vector3.UnitZ, side == "L" ? 90 : -90)
            .Wear(Pattern.Metal, dyes[Gold]).Transform(weapon.InHand(side)).Bind(who.Figure.Rig[side + " Weapon"])));
    }
}
