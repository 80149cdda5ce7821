/*
 * Models the small things of daily life around a townhouse. Ground asks for the sign and for what
 * leans or stands beside the house, while Rail calls OnRail, which sets out quilts and flower
 * boxes along a balcony. Sign, Quilt and FlowerBox build around their own origin and leave the
 * placing to the caller; Belongings places its things itself from Width and Depth. Sign and
 * Belongings vary with Seed alone, but the things on the rail draw from chance, which the whole
 * house shares, so one draw more or less there changes what is built afterwards.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The belongings of a house's people: a sign, bedding in the sun, flowers, a ladder, crates.</summary>
sealed partial record Townhouse
{
    static readonly Color gold = new(0.96f, 0.74f, 0.34f), black = new(0.20f, 0.17f, 0.18f);

    /// <summary>
    /// Quilt takes two linen colours that lie two places apart in the list, so with five entries
    /// they differ; a list of two would give it one colour only.
    /// </summary>
    static readonly Color[]
        linen = [new(0.92f, 0.88f, 0.80f), new(0.32f, 0.46f, 0.66f), new(0.86f, 0.42f, 0.36f), new(0.93f, 0.74f, 0.40f),
            new(0.50f, 0.64f, 0.48f)],
        flowers = [new(0.94f, 0.40f, 0.48f), new(0.98f, 0.78f, 0.30f), new(0.96f, 0.92f, 0.90f), new(0.86f, 0.24f, 0.20f)];

    /// <summary>Strokes of the brush for "Tea", "Rice", "Gold" and "Luck", each from point to point in a square from 0 to 1.</summary>
    static readonly (Vector2 From, Vector2 To)[][] words =
    [
        [(new(0.08f, 0.88f), new(0.92f, 0.88f)), (new(0.34f, 0.98f), new(0.34f, 0.78f)), (new(0.66f, 0.98f), new(0.66f, 0.78f)),
            (new(0.5f, 0.76f), new(0.06f, 0.46f)), (new(0.5f, 0.76f), new(0.94f, 0.46f)),
            (new(0.2f, 0.38f), new(0.8f, 0.38f)), (new(0.5f, 0.56f), new(0.5f, 0.02f)), (new(0.4f, 0.28f), new(0.2f, 0.08f)),
                (new(0.6f, 0.28f), new(0.8f, 0.08f))],
        [(new(0.06f, 0.54f), new(0.94f, 0.54f)), (new(0.5f, 0.96f), new(0.5f, 0.02f)), (new(0.22f, 0.9f), new(0.36f, 0.66f)),
            (new(0.78f, 0.9f), new(0.64f, 0.66f)), (new(0.46f, 0.5f), new(0.08f, 0.1f)), (new(0.54f, 0.5f), new(0.92f, 0.1f))],
        [(new(0.5f, 0.98f), new(0.04f, 0.62f)), (new(0.5f, 0.98f), new(0.96f, 0.62f)), (new(0.3f, 0.62f), new(0.7f, 0.62f)),
            (new(0.16f, 0.4f), new(0.84f, 0.4f)), (new(0.5f, 0.62f), new(0.5f, 0.04f)),
            (new(0.28f, 0.3f), new(0.36f, 0.14f)), (new(0.72f, 0.3f), new(0.64f, 0.14f)), (new(0.04f, 0.04f), new(0.96f, 0.04f))],
        [(new(0.06f, 0.82f), new(0.94f, 0.82f)), (new(0.5f, 0.98f), new(0.5f, 0.58f)), (new(0.2f, 0.58f), new(0.8f, 0.58f)),
            (new(0.2f, 0.4f), new(0.8f, 0.4f)), (new(0.2f, 0.4f), new(0.22f, 0.04f)), (new(0.8f, 0.4f), new(0.78f, 0.04f)),
            (new(0.22f, 0.06f), new(0.78f, 0.06f))],
    ];

    /// <summary>A board that stands out from the wall, so that it is read along the street. It hangs from 0 and has writing on both sides.</summary>
    MeshSketch Sign()
    {
        // Three words of 0.52 and 0.24 to spare make a board 1.80 high. This High hides the storey
        // height of the same name.
        const float Word = 0.52f, Wide = 0.66f, High = 3 * Word + 0.24f;
        var sign = MeshSketch.Box(0.08f, High, Wide).Move(0, -High / 2, 0).Of(Stuff.Wood, black);
        foreach (var y in new[] { 0, -High }) sign.Add(MeshSketch.Box(0.13f, 0.07f, Wide + 0.08f).Move(0, y, 0).Of(Stuff.Plain, gold));
        var strokes = new MeshSketch();
        // Three neighbouring words out of the four stand below each other: Seed 6 gives the
        // entries 2, 3 and 0. Seed must not be negative, because % keeps the sign and the index
        // would fall below 0.
        foreach (var side in new[] { -1, 1 })
            for (var word = 0; word < 3; word++)
                foreach (var (from, to) in words[(Seed + word) % words.Length])
                {
                    var (a, b) = (At(from), At(to));
                    var along = Vector3.Normalize(b - a);
                    // Half the stroke's width, at right angles to it within the board's face. As
                    // side turns along with the face, the quad's corners run anticlockwise seen
                    // from outside on both faces.
                    var thick = Vector3.Cross(new(side, 0, 0), along) * 0.026f;
                    // The stroke begins 0.02 before its first point and tapers from 0.052 to about
                    // 0.031 in width.
                    strokes.Quad(a - thick - along * 0.02f, b - thick * 0.6f, b + thick * 0.6f, a + thick - along * 0.02f);

                    // Puts a point 0.01 in front of the board, whose face is at 0.04. The first
                    // word reaches from -0.09 down to -0.61. The sign of z changes with side, so
                    // that the writing runs from left to right on both faces.
                    Vector3 At(Vector2 point) => new(side * 0.05f, -0.12f - (word + 1 - point.Y) * Word + 0.03f,
                        -side * (point.X - 0.5f) * Word * 0.9f);
                }
        return sign.Add(strokes.Flat().Of(Stuff.Plain, gold));
    }

    /// <summary>Bedding over the rail, between boxes of flowers.</summary>
    MeshSketch OnRail(float half, float top, float front)
    {
        var things = new MeshSketch();
        // Places are 1.25 apart: a half of 3.25 gives -2.55, -1.30, -0.05, 1.20 and 2.45. Of five
        // equal chances two bring a quilt, two a flower box, and one leaves the place empty.
        for (var x = -half + 0.7f; x < half - 0.5f; x += 1.25f)
            if (chance.Next(5) is var what && what < 2) things.Add(Quilt().Move(x, top + 0.06f, front));
            else if (what < 4) things.Add(FlowerBox().Move(x, top - 0.04f, front + 0.14f));
        return things;
    }

    MeshSketch Quilt()
    {
        // Three strips of at most 0.35 make 1.05, which is less than the distance between places
        // on the rail, so neighbours do not overlap.
        var (wide, high, first) = (0.28f + 0.07f * chance.NextSingle(), 0.6f + 0.3f * chance.NextSingle(), chance.Next(linen.Length));
        var quilt = new MeshSketch();
        for (var strip = -1; strip <= 1; strip++)
        {
            var (left, right) = ((strip - 0.5f) * wide, (strip + 0.5f) * wide);
            // The hem is 0.07 higher at the two outer corners only. Neighbouring strips agree
            // where they meet: a high of 0.7 gives -0.70, -0.77, -0.77 and -0.70 from left to
            // right.
            var (low, lower) = (strip < 0 ? -high : -high - 0.07f, strip > 0 ? -high : -high - 0.07f);
            // The first quad hangs down in front, leaning outwards; the second leads from the same
            // upper edge over the rail and down behind it.
            quilt.Add(new MeshSketch().Quad(new Vector3(left, low, 0.13f), new(right, lower, 0.13f), new(right, 0, 0.06f), new(left, 0, 0.06f))
                .Quad(new Vector3(left, 0, 0.06f), new(right, 0, 0.06f), new(right, -0.5f, -0.09f), new(left, -0.5f, -0.09f)).Flat()
                .Of(Stuff.Cloth, linen[(first + (strip == 0 ? 2 : 0)) % linen.Length]));
        }
        return quilt;
    }

    MeshSketch FlowerBox()
    {
        var (box, flower) = (MeshSketch.Box(0.9f, 0.16f, 0.2f).Of(Stuff.Wood), flowers[chance.Next(flowers.Length)]);
        box.Add(MeshSketch.Tube([new(-0.42f, 0.1f, 0), new(0.42f, 0.1f, 0)], static _ => new(0.12f, 0.10f), 4, hasEnds: false)
            .Of(Stuff.Plain, new(0.26f, 0.42f, 0.20f)));
        // The flowers vary by their index and not by chance: i * 3 % 4 gives the heights 0, 3, 2,
        // 1, 0, 3, and i % 2 sets them in two rows.
        for (var i = 0; i < 6; i++)
            box.Add(MeshSketch.Loft([MeshSketch.Ring(default, 0.085f, 0.085f, 4), MeshSketch.Ring(new(0, 0.07f, 0), 0.05f, 0.05f, 4)],
                startCap: false)
                .Move((i - 2.5f) * 0.15f, 0.17f + 0.05f * (i * 3 % 4) / 3, 0.05f - 0.07f * (i % 2)).Of(Stuff.Plain, flower));
        return box;
    }

    MeshSketch Belongings()
    {
        var ladder = new MeshSketch();
        foreach (var side in new[] { -0.22f, 0.22f })
            ladder.Add(MeshSketch.Tube([new(0.9f, 0, side), new(0.12f, 3.9f, side)], static _ => new(0.035f), 4, hasEnds: false));
        // The rails lean 0.78 over a height of 3.9, thus 0.078 for each 0.39. Both numbers must
        // change together with the rails' ends, or the rungs leave the rails.
        for (var rung = 1; rung < 10; rung++)
            ladder.Add(MeshSketch.Tube([new(0.9f - 0.078f * rung, 0.39f * rung, -0.22f), new(0.9f - 0.078f * rung, 0.39f * rung, 0.22f)],
                static _ => new(0.022f), 3, hasEnds: false));
        var aside = Seed % 2 == 0 ? 1 : -1;
        // The result is dropped here, so this relies on Of and Move changing the ladder itself.
        ladder.Of(Stuff.Wood, new(1.3f, 1.15f, 1)).Move(Width / 2 + 0.1f, 0, -Depth * 0.3f);
        var stores = Furniture.Jar(0.36f).Move(0, 0, 0.5f).Add(MeshSketch.Box(0.7f, 0.7f, 0.7f).Of(Craft.Planks).Turn(Vector3.UnitY, 12)
            .Move(0, 0.35f, -0.3f));
        // The ladder is moved to +x first and then turned about the house's middle, which takes it
        // to -x and from the rear half to the front half. The stores go to the opposite side, so
        // the two do not collide.
        return (aside > 0 ? ladder : ladder.Turn(Vector3.UnitY, 180)).Add(stores.Move(-aside * (Width / 2 + 0.6f), 0, Depth * 0.05f));
    }
}
