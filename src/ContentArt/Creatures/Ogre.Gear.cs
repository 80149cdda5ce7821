/*
 * Builds the ogre's face, horns, hair, fur, clothes, iron and weapon as meshes that fit the
 * sculpted body. Most places are found by asking the clay: Touch gives a spot on the skin with its
 * outward direction, Above a spot at a given distance over the skin along a ray. Pieces are then
 * painted and bound to bones. What sits on one middle bone is doubled before it is bound; what
 * sits on a left limb is bound first and doubled with the rig. The fellow's horns and arms choose
 * between variants, his look gives the colours.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>What grows on an ogre, what it wears and what it strikes with.</summary>
sealed partial class Ogre
{
    internal static Vector3 HeadAt => Joint("Head");

    MeshSketch Face()
    {
        var head = HeadAt;
        // The probe starts well before the face, and the eye takes the spot on the skin. Its
        // direction is then bent ahead and a little up, or the eyes would look off to the sides
        // with the curve of the head.
        var (at, outwards) = clay.Touch(head + new Vector3(0.054f, 0.072f, 0.20f));
        var eyes = Eye.Of(look.Eye, isFierce: true).Scale(0.027f)
            .Transform(Beast.Upright(at, (outwards + new Vector3(0, 0.2f, 0.6f)).Normalized(), new(-1, -0.42f, 0))).Double();
        // Nine rays fan out from inside the head. They drop further towards the corners, from
        // -0.10 in the middle to -0.188 at the ends, so the mouth turns down. Its width goes from
        // 0.0115 at the corners to 0.0575 in the middle.
        var mouth = clay.Band([.. Enumerable.Range(-4, 9)
            .Select(step => (head + new Vector3(0, -0.010f, 0.05f), new Vector3(step * 0.22f, -0.10f - 0.022f * MathF.Abs(step), 1)))],
            share => 0.046f * (0.25f + MathF.Sin(share * MathF.PI)), 0.003f).Paint(gore);
        var teeth = new MeshSketch();
        // Five teeth of one half; doubling gives the other. Cones point up, so upper teeth are
        // turned by 172 degrees and lower ones by only 10.
        foreach (var (side, height, isLower) in new[] { (0.020f, -0.006f, false), (0.050f, -0.008f, false), (0.078f, -0.014f, false),
            (0.014f, -0.052f, true), (0.040f, -0.052f, true) })
        {
            var (root, _) = clay.Touch(head + new Vector3(side, height, 0.21f));
            teeth.Add(MeshSketch.Cone(0.010f, isLower ? 0.026f : 0.030f, 4).Turn(Vector3.UnitX, isLower ? 10 : 172)
                .Move(root + new Vector3(0, 0, 0.002f)));
        }
        // The tusks keep fixed places and do not ask the clay. The 1.04 leaves the tip about a
        // millimetre thick instead of letting the tube close to nothing.
        var tusks = MeshSketch.Tube([head + new Vector3(0.066f, -0.062f, 0.160f), head + new Vector3(0.084f, -0.020f, 0.206f),
            head + new Vector3(0.092f, 0.034f, 0.206f), head + new Vector3(0.084f, 0.086f, 0.186f)],
            share => new(0.023f * (1.04f - share)), 6);
        // Eyes are doubled already, the mouth spans both halves, and Horn doubles its own pairs,
        // so only teeth and tusks are doubled here.
        return eyes.Add(mouth).Add(teeth.Add(tusks).Double().Paint(bone)).Add(Horn()).Bind(figure.Rig["Head"]);
    }

    MeshSketch Horn()
    {
        var crown = HeadAt + new Vector3(0, 0.10f, 0);
        // A pair is described by its left horn. The blade stands on the middle line and must not
        // be doubled, only the small horns beside it. Kinds without a case of their own, the crest
        // among them, get the plain pair. Each horn tapers to 4% of its thickness, has about seven
        // rings, and reaches the full horn colour some 18 centimetres from its root.
        return fellow.Horns switch
        {
            Horns.Bull => Grown(0.050f, new(0.085f, 0.07f, 0.05f), new(0.180f, 0.105f, 0.06f), new(0.255f, 0.175f, 0.09f),
                new(0.262f, 0.275f, 0.12f), new(0.215f, 0.350f, 0.11f)).Double(),
            Horns.Blade => Grown(0.050f, new(0, 0.08f, 0.06f), new(0, 0.17f, 0.12f), new(0, 0.26f, 0.125f),
                new(0, 0.35f, 0.08f), new(0, 0.41f, 0.01f))
                .Add(Grown(0.026f, new(0.070f, 0.07f, 0.05f), new(0.100f, 0.13f, 0.07f), new(0.115f, 0.19f, 0.06f)).Double()),
            _ => Grown(0.040f, new(0.066f, 0.07f, 0.06f), new(0.100f, 0.17f, 0.08f), new(0.128f, 0.27f, 0.04f), new(0.125f, 0.36f, -0.05f)).Double(),
        };

        // Rings of the years, and a tip that fights have polished.
        MeshSketch Grown(float thick, params Vector3[] way) =>
            MeshSketch.Tube([.. Tailor.Curve([.. way.Select(point => crown + point)], 3)],
                share => new(thick * (1.04f - share) * (1 + 0.09f * MathF.Sin(share * 44))), 7)
            .Paint(corner => Color.Lerp(wood, horn, Vector3.Distance(corner.Position, crown + way[0]) * 5.5f));
    }

    /// <summary>Wild hair from the brow down the back, and a beard on old ones.</summary>
    MeshSketch Mane()
    {
        var (mane, head, isCrest) = (new MeshSketch(), HeadAt, fellow.Horns == Horns.Crest);
        // A crest is two narrow columns whose hair stands away from the head; otherwise four wider
        // columns lie flatter.
        var columns = isCrest ? 2 : 4;
        for (var row = 0; row < 8; row++)
            for (var column = 0; column < columns; column++)
            {
                // Odd rows are shifted by 0.45 of a column so that tufts cover the gaps above
                // them. Length grows down the head, and its last term goes 0, 2, 1 from row to
                // row: 0.18, 0.262, 0.254 and so on.
                var (x, length) = ((column + (row % 2 == 0 ? 0.1f : 0.55f)) * (isCrest ? 0.022f : 0.036f),
                    0.18f + 0.022f * row + 0.03f * ((row * 5 + column * 3) % 3));
                // An angle from 0 to 1.75 radians carries the probes from the crown, 0.27 above
                // the joint, over to the back of the head, at 0.08.
                var back = row * 0.25f;
                var (at, outwards) = clay.Touch(head + new Vector3(x * 1.2f, 0.11f + 0.16f * MathF.Cos(back), 0.02f - 0.18f * MathF.Sin(back)));
                var way = (new Vector3(x * 3.5f, -0.25f - row * 0.10f, -0.8f) + outwards * (isCrest ? 1.5f : 0.5f)).Normalized();
                // Roots start 2 centimetres under the skin, so no gap shows where hair meets head.
                mane.Add(Tuft(length, 0.030f, 0.22f).Grow(at - outwards * 0.02f, way, outwards));
            }
        if (fellow.Horns == Horns.Blade)
            for (var strand = 0; strand < 9; strand++)
            {
                // Nine strands in three rows of three: the remainder counts outwards, the whole
                // division upwards. The outer ones are shorter, 0.11 against 0.17 in the middle.
                var (at, outwards) = clay.Touch(head
                    + new Vector3(0.012f + strand % 3 * 0.034f, -0.13f + strand / 3 * 0.022f, 0.16f - strand % 3 * 0.022f - strand / 3 * 0.01f));
                mane.Add(Tuft(0.17f - 0.03f * (strand % 3), 0.026f, 0.10f)
                    .Grow(at - outwards * 0.01f, new Vector3(0.1f, -1, 0.25f).Normalized(), outwards));
            }
        return mane.Double().Bind(figure.Rig["Head"]);
    }

    Tress Tuft(float length, float width, float sag) =>
        new(length, width, 0.22f, sag, look.Hair * new Color(0.5f, 0.5f, 0.5f), look.Hair, Color.Lerp(look.Hair, wood, 0.55f));

    /// <summary>Fur around the shins, in place of boots.</summary>
    MeshSketch Fur()
    {
        const int Around = 9, Rows = 4;
        var (fur, knee, ankle) = (new MeshSketch(), Joint("L Calf"), Joint("L Foot"));
        var pelt = new Tress(0.150f, 0.036f, 0.22f, 0.14f, look.Stripe, look.Pelt * new Color(0.7f, 0.7f, 0.7f),
            Color.Lerp(look.Pelt, look.Pale, 0.35f));
        for (var row = 0; row < Rows; row++)
            for (var turn = 0; turn < Around; turn++)
            {
                // Nine tufts stand 40 degrees apart, and every second row is turned by half of
                // that to cover the gaps. The rows lie at 24, 41, 58 and 75% of the way from knee
                // to ankle.
                var (sin, cos) = MathF.SinCos((turn + row % 2 * 0.5f) * MathF.Tau / Around);
                var (at, outwards) = clay.Touch(Vector3.Lerp(knee, ankle, 0.24f + 0.17f * row) + new Vector3(sin, 0, cos) * 0.11f);
                fur.Add(pelt.Grow(at - outwards * 0.008f, (new Vector3(0, -1, 0) + outwards * 0.35f).Normalized(), outwards));
            }
        // Binding comes first here, and Double gets the rig, so that the copy can go to the other
        // calf. Doubled before, both legs' fur would hang on the left one.
        return fur.Bind(figure.Rig["L Calf"]).Double(figure.Rig);
    }

    MeshSketch Kilt()
    {
        const int Around = 22, Aprons = 8;
        var (kilt, middle) = (new MeshSketch(), new Vector3(0, 0.800f, 0.005f));
        (Vector3, Vector3) Ray(float turn, float height)
        {
            // Turns are shares of a circle: 0 looks ahead, 0.25 to the left.
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            return (middle + new Vector3(0, height, 0), new(sin, 0, cos));
        }
        Vector3 Hang(float turn, float down, float above = 0.016f)
        {
            // Only the waist, at a height of 0.84, is measured on the clay. From there the point
            // drops by its length and moves out by a tenth of it, so the kilt hangs free and does
            // not cling to the thighs.
            var (inside, way) = Ray(turn, 0.04f);
            return clay.Above(inside, way, above) + way * (down * 0.10f) - Vector3.UnitY * down;
        }
        // Between 0.23 and 0.31, changing from step to step, for a ragged hem.
        float Length(int step) => 0.27f + 0.04f * MathF.Sin(step * 2.4f);

        // Three rings from the hem up to the waist. They run round against the turn, as the belt's
        // rings do, because the order of the points decides which way the faces look. The cast
        // keeps the division from dropping its fraction.
        kilt.Add(MeshSketch.Loft([.. new[] { 1f, 0.55f, 0 }.Select(share => Enumerable.Range(0, Around)
            .Select(step => Hang((float)-step / Around, Length(step) * share)).ToArray())], startCap: false, endCap: false)
            .Line().Paint(look.Pelt * new Color(0.42f, 0.40f, 0.40f)));
        // Twice as many tufts as steps, alternately at 85 and 66% of a length: the first starts
        // 0.23 below the waist, the second 0.18.
        for (var step = 0; step < 2 * Around; step++)
        {
            var (turn, way) = (0.5f * step / Around, Ray(0.5f * step / Around, 0).Item2);
            kilt.Add(new Tress(0.17f, 0.026f, 0.20f, 0.05f, look.Stripe, look.Pelt, Color.Lerp(look.Pelt, look.Pale, 0.3f))
                .Grow(Hang(turn, Length(step / 2) * (step % 2 == 0 ? 0.85f : 0.66f)) + way * 0.006f,
                    (new Vector3(0, -1, 0) + way * 0.12f).Normalized(), way));
        }
        // The half step puts the aprons between the belt's skull and studs, which sit at whole
        // eighths. Aprons 1, 4 and 7 have three plates, the others four.
        for (var apron = 0; apron < Aprons; apron++) kilt.Add(Apron((apron + 0.5f) / Aprons, apron % 3 == 1 ? 3 : 4));

        // Each plate lies over the one below it.
        MeshSketch Apron(float turn, int plates)
        {
            var apron = new MeshSketch();
            for (var plate = 0; plate < plates; plate++)
            {
                // A plate is 0.080 long but the next begins after 0.066, so they overlap by 14
                // millimetres. The lower edge stands 0.040 off the body and the next plate's top
                // only 0.026, which lets the one slide under the other. The half width is in
                // turns: 0.050 is 18 degrees.
                var (top, half) = (0.066f * plate, 0.050f - 0.004f * plate);
                // Hang's height depends on the drop alone, so one value serves the whole plate:
                // the rows at 0.080 fall below it and take the edge colour, the row at 0.064 does
                // not.
                var lowest = Hang(turn, top + 0.070f).Y;
                Vector3[] Row(float down, float wide, float above) =>
                    [.. new[] { 1f, 0.4f, -0.4f,
                        -1 }.Select(side => Hang(turn + side * half * wide, top + down, above + 0.008f * (1 - side * side)))];
                apron.Add(MeshSketch.Loft([Row(0, 0.9f, 0.026f), Row(0.064f, 1, 0.040f), Row(0.080f, 0.8f, 0.040f),
                    Row(0.080f, 0.8f, 0.026f)], startCap: false, endCap: false, isClosed: false)
                    .Line().Paint(corner => corner.Position.Y < lowest ? edge : plate % 2 == 0 ? iron : rusty));
                // The cone is first laid to point ahead and then turned to its apron. In the other
                // order it would not point away from the body.
                apron.Add(MeshSketch.Cone(0.014f, 0.024f, 4).Turn(Vector3.UnitX, 90).Turn(Vector3.UnitY, turn * 360)
                    .Move(Hang(turn, top + 0.045f, 0.050f)).Paint(edge));
            }
            return apron;
        }

        Vector3[] Ring(float height, float above) => [.. Enumerable.Range(0, 16).Select(step =>
        {
            var (inside, way) = Ray(step / -16f, height);
            return clay.Above(inside, way, above);
        })];
        // The belt stands 0.030 off the body where the kilt begins at 0.016, so it hides the
        // kilt's upper rim.
        var belt = MeshSketch.Loft([Ring(-0.010f, 0.012f), Ring(0.000f, 0.030f), Ring(0.072f, 0.030f), Ring(0.084f, 0.010f)],
            startCap: false, endCap: false).Smooth(50).Paint(leather);
        var (buckle, ahead) = Ray(0, 0.045f);
        belt.Add(Skull(0.056f).Move(clay.Above(buckle, ahead, 0.044f)));
        // Seven studs at the eighths 1 to 7; the place at 0 is the skull's.
        foreach (var step in Enumerable.Range(1, 7))
        {
            var (inside, way) = Ray(step / 8f, 0.045f);
            belt.Add(MeshSketch.Sphere(0.020f, 6, 3).Move(clay.Above(inside, way, 0.030f)).Paint(edge));
        }
        // The kilt is shared out among bones so that it follows the legs, while the belt belongs
        // to the pelvis alone. It is therefore added after the kilt has been bound.
        return kilt.Bind(figure.SkirtShares).Add(belt.Bind(figure.Rig["Pelvis"]));
    }

    /// <summary>A skull without its lower jaw that looks ahead.</summary>
    static MeshSketch Skull(float size)
    {
        // Built at about the size of 1 and scaled at the very end, so the numbers are shares of
        // the size.
        var skull = MeshSketch.Sphere(1, 8, 6).Scale(0.86f, 0.92f, 1).Move(0, 0.25f, 0)
            .Add(MeshSketch.Box(0.95f, 0.75f, 0.8f, 0.2f).Move(0, -0.55f, 0.25f)).Paint(bone);
        // The sockets are not cut out: they are balls set into the front and painted, and the nose
        // is a cone treated likewise.
        foreach (var side in new[] { -1, 1 }) skull.Add(MeshSketch.Sphere(0.27f, 6, 4).Move(side * 0.36f, 0.08f, 0.80f).Paint(gore));
        return skull.Add(MeshSketch.Cone(0.15f, 0.3f, 3).Move(0, -0.36f, 0.72f).Paint(gore)).Scale(size);
    }

    /// <summary>Iron rings around the arms, and what tells the ogres of a pack apart: beads, a pauldron with its chain, or skulls.</summary>
    MeshSketch Iron()
    {
        var (shoulder, elbow, wrist, rig) = (Joint("L UpperArm"), Joint("L Forearm"), Joint("L Hand"), figure.Rig);
        // The cuffs are bound to left bones and then doubled. The shoulder plates are added later,
        // which is why they stay on one side.
        var worn = Cuff(elbow, wrist, 0.56f, 0.90f).Add(Cuff(shoulder, elbow, 0.80f, 0.88f)).Double(rig);
        // Club and maul leave here with a necklace; any other value goes on to the pauldron.
        // Weapon takes the maul as its remaining case, so a new kind of arms needs a decision in
        // both places.
        switch (fellow.Arms)
        {
            case Arms.Club: return worn.Add(Necklace(15, place => MeshSketch.Sphere(0.032f, 6, 4).Paint(place % 5 == 2 ? rope : wood)));
            // Places 0, 8 and 1 lie at 20, -20 and 60 degrees from the front, so the skulls hang
            // on the breast.
            case Arms.Maul: return worn.Add(Necklace(9,
                static place => place is 0 or 8 or 1 ? Skull(0.042f) : MeshSketch.Cone(0.016f, 0.07f, 4).Turn(Vector3.UnitX, 170).Paint(bone)));
        }

        // Three plates over the left shoulder, with spikes.
        foreach (var (row, share) in new[] { 0.46f, 0.24f, 0.00f }.Index())
        {
            // The plates go from the arm up to the shoulder, each 12 millimetres higher than the
            // last, so the upper one overlaps the lower. They begin 8 to 9 centimetres apart and
            // are 10 wide.
            var plate = Arc(shoulder + Figure.ArmDirection * (0.37f * share - 0.02f), 0.014f + 0.012f * row, 0.100f);
            worn.Add(plate.Bind(rig["L UpperArm"]));
            foreach (var turn in new[] { -0.6f, 0, 0.6f })
            {
                // Spikes grow with the row, 7, 10 and 13 centimetres long, and fan out by 0.6
                // radians to either side.
                var way = (-Figure.PalmDirection * MathF.Cos(turn) + Vector3.UnitZ * MathF.Sin(turn)).Normalized();
                var root = clay.Above(shoulder + Figure.ArmDirection * (0.37f * share + 0.02f), way, 0.020f + 0.012f * row);
                worn.Add(MeshSketch.Tube([root, root + way * (0.07f + 0.03f * row)], grown => new(0.022f * (1.02f - grown)), 5)
                    .Paint(iron * new Color(1.3f, 1.3f, 1.3f)).Bind(rig["L UpperArm"]));
            }
        }
        // Seventeen points for sixteen steps: the last lies on the first and closes the loop. Its
        // height follows the sideways direction, so it rises to 1.23 on the left, under the
        // pauldron, and falls to 0.95 on the right.
        var chain = clay.Band([.. Enumerable.Range(0, 17).Select(step =>
        {
            var (sin, cos) = MathF.SinCos((step / 16f - 0.06f) * MathF.Tau);
            return (new Vector3(0, 1.09f + 0.14f * sin, 0), new Vector3(sin, 0, cos));
        })], static _ => 0.050f, 0.016f, -1, 0, 1);
        return worn.Add(chain.Paint(leather));

        MeshSketch Cuff(Vector3 from, Vector3 to, float start, float end)
        {
            Vector3[] Ring(float share, float above) => [.. Enumerable.Range(0, 10).Select(step =>
            {
                var (sin, cos) = MathF.SinCos(step * MathF.Tau / -10);
                return clay.Above(Vector3.Lerp(from, to, share), Figure.PalmDirection * cos + Vector3.UnitZ * sin, above);
            })];
            // The rims stand out 18 millimetres, the middle 12. Ends less than 0.08 apart would
            // make the inner rings cross; the upper arm's cuff has exactly that. The bone is told
            // by comparing the starting point with the elbow, so callers must pass that very
            // joint.
            return MeshSketch.Loft([Ring(start, 0.002f), Ring(start, 0.018f), Ring(start + 0.04f, 0.012f), Ring(end - 0.04f, 0.012f),
                Ring(end, 0.018f), Ring(end, 0.002f)], startCap: false, endCap: false).Smooth(40)
                .Paint(iron).Bind(rig[from == elbow ? "L Forearm" : "L UpperArm"]);
        }

        MeshSketch Arc(Vector3 inside, float above, float wide)
        {
            Vector3[] Row(float along, float high) => [.. Enumerable.Range(-4, 9).Select(step =>
            {
                // Nine steps reach 1.44 radians to each side of the arm's outer face, so the plate
                // stays open towards the body.
                var (sin, cos) = MathF.SinCos(step * 0.36f);
                return clay.Above(inside + Figure.ArmDirection * along, -Figure.PalmDirection * cos + Vector3.UnitZ * sin, high);
            })];
            return MeshSketch.Loft([Row(0, above), Row(wide * 0.6f, above + 0.010f), Row(wide, above + 0.002f), Row(wide, above - 0.012f)],
                startCap: false, endCap: false, isClosed: false).Smooth(40).Line().Paint(iron);
        }
    }

    MeshSketch Necklace(int count, Func<int, MeshSketch> pearl)
    {
        var (necklace, neck) = (new MeshSketch(), Joint("Neck"));
        for (var i = 0; i < count; i++)
        {
            // The half step leaves the exact front free. The ring is tilted: in front it hangs
            // 0.11 below the neck's joint, behind it lies 0.13 above.
            var turn = (i + 0.5f) * MathF.Tau / count;
            var (sin, cos) = MathF.SinCos(turn);
            var (at, outwards) = clay.Touch(neck + new Vector3(sin * 0.170f, 0.01f - 0.12f * cos, 0.03f + cos * 0.18f));
            necklace.Add(pearl(i).Turn(Vector3.UnitY, turn * 180 / MathF.PI).Move(at + outwards * 0.026f));
        }
        return necklace.Bind(figure.Rig["Chest"]);
    }

    MeshSketch Weapon()
    {
        var weapon = fellow.Arms switch { Arms.Club => Club(), Arms.Cleaver => Cleaver(), _ => Maul() };
        // Weapons are built upright around their grip, then moved into the right hand and bound
        // there, so their shapes need not know the ogre's pose.
        return weapon.Transform(new Weapon(figure, tribe: 1, kind: 1).InHand("R")).Bind(figure.Rig["R Weapon"]);
    }

    static readonly Color edge = Dyes.Hex("B8B4AC"), rusty = Dyes.Hex("6A5448");

    static MeshSketch Club()
    {
        var club = MeshSketch.Lathe([new(0.034f, -0.18f), new(0.026f, -0.14f), new(0.026f, 0.16f)], 8).Paint(rope)
            .Add(MeshSketch.Lathe([new(0.026f, 0.16f), new(0.046f, 0.18f), new(0.060f, 0.40f), new(0.098f, 0.88f), new(0.102f, 0.98f),
                new(0.076f, 1.04f), new(0, 1.05f)], 8).Flat().Paint(iron));
        // Five rows of four studs. The whole division gives the row, and the radius grows from
        // 0.062 to 0.100 with it to follow the thickening club. Each stud is moved out before it
        // is turned round the shaft; odd rows are turned by 45 degrees more.
        for (var i = 0; i < 20; i++)
        {
            var (row, radius) = (i / 4, 0.062f + i / 4 * 0.0095f);
            club.Add(MeshSketch.Cone(0.024f, 0.055f, 4).Turn(Vector3.UnitX, 90).Move(0, 0, radius)
                .Turn(Vector3.UnitY, i * 90 + row % 2 * 45 + 22.5f).Move(0, 0.44f + row * 0.125f, 0).Paint(edge));
        }
        return club;
    }

    static MeshSketch Cleaver()
    {
        Vector2[] outline = [new(-0.060f, 0.26f), new(-0.075f, 0.70f), new(-0.020f, 1.06f), new(0.130f, 1.12f), new(0.215f, 0.98f),
            new(0.190f, 0.86f), new(0.225f, 0.80f), new(0.205f, 0.56f), new(0.165f, 0.50f), new(0.190f, 0.44f), new(0.120f, 0.28f)];
        // The inset draws in only the cutting side, where the outline is above zero: 0.225 becomes
        // 0.158 at 0.30. Heights shrink by 9% towards 0.68. Two such sides with the full outline
        // between them give the blade its bevel.
        Vector3[] Side(float half, float inset) =>
            [.. outline.Select(point => new Vector3(half, point.Y + (0.68f - point.Y) * inset * 0.3f, point.X - Math.Max(point.X, 0) * inset))];
        return MeshSketch.Cylinder(0.028f, 0.46f, 8).Move(0, -0.18f, 0).Paint(rope)
            .Add(MeshSketch.Loft([Side(-0.020f, 0.30f), Side(0, 0), Side(0.020f, 0.30f)]).Flat()
                .Paint(corner => MathF.Abs(corner.Position.X) < 0.001f ? edge : iron))
            .Add(MeshSketch.Box(0.075f, 0.05f, 0.16f, 0.012f).Move(0, 0.27f, 0.02f).Paint(wood));
    }

    static MeshSketch Maul()
    {
        var head = MeshSketch.Lathe([new(0, -0.25f), new(0.105f, -0.25f), new(0.128f, -0.21f), new(0.146f, 0), new(0.128f, 0.21f),
            new(0.105f, 0.25f), new(0, 0.25f)], 10).Paint(wood);
        // Three hoops that stand out to 0.156 over the barrel's 0.146 and begin inside the wood,
        // so no gap shows.
        foreach (var along in new[] { -0.20f, 0, 0.20f })
            head.Add(MeshSketch.Lathe([new(0.120f, along - 0.034f), new(0.156f, along - 0.028f), new(0.156f, along + 0.028f),
                new(0.120f, along + 0.034f)], 10).Paint(iron));
        // Pairs of spikes, one for each face: halving gives one of five places round the ring, the
        // remainder the face, and odd ones are turned over to point the other way.
        for (var spike = 0; spike < 10; spike++)
        {
            var (sin, cos) = MathF.SinCos(spike / 2 * MathF.Tau / 5);
            head.Add(MeshSketch.Cone(0.024f, 0.075f, 4).Turn(Vector3.UnitX, spike % 2 * 180)
                .Move(sin * 0.064f, spike % 2 == 0 ? 0.245f : -0.245f, cos * 0.064f).Paint(edge));
        }
        // The head was built upright, so it is laid across the shaft only now, when hoops and
        // spikes are on it and turn with it.
        return MeshSketch.Lathe([new(0.036f, -0.20f), new(0.028f, -0.12f), new(0.032f, 0.40f), new(0.040f, 1.10f), new(0, 1.14f)], 7).Paint(wood)
            .Add(head.Turn(Vector3.UnitX, 90).Move(0, 0.92f, 0.01f));
    }
}
