/*
 * Builds market goods as meshes and sets them out in a complete stall. Heap and Hanging choose a
 * maker by the kind of ware, and Row calls it once for each place with the place's index, from
 * which the makers derive colours, sizes and variants without any randomness. Seen then drops the
 * triangles that face back or down. Stall calls Heap twice and Hanging once, and adds table,
 * shelf, posts, a cloth behind and an awning. The only shared state is the fixed palettes.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The kinds of goods that are sold in towns.</summary>
enum Ware
{
    /// <summary>
    /// Parasols have no arm of their own in Heap and Hanging but fall to the default one, so a new
    /// kind would be shown as parasols until it gets an arm in both.
    /// </summary>
    Fish, Fruit, Silk, Blades, Lanterns, Masks, Pots, Spices, Parasols,
}

/// <summary>Heaps of goods that one recognises from across the street. Their front is +z.</summary>
static class Wares
{
    /// <summary>
    /// White is also mixed into other colours, such as the sides of fish, the ends of cloth rolls
    /// and the rims of parasols, so changing it shifts those too.
    /// </summary>
    static readonly Color
        plank = new(0.60f, 0.44f, 0.31f), white = new(0.95f, 0.93f, 0.88f), ink = new(0.13f, 0.11f, 0.13f),
        steel = new(0.74f, 0.77f, 0.80f), gold = new(0.92f, 0.68f, 0.26f), blue = new(0.20f, 0.34f, 0.62f), ice = new(0.80f, 0.90f, 0.95f);

    /// <summary>
    /// Most lookups wrap at the palette's length, but Swords reads silks 0 to 3 directly, so at
    /// least four must remain. Spices take powders in pairs, 0 and 1, then 2 and 3, which needs an
    /// even count to keep the pairs together. Hanging shields step by two, so with six silks they
    /// show only 0, 2 and 4.
    /// </summary>
    static readonly Color[]
        fruits = [new(0.95f, 0.48f, 0.10f), new(0.80f, 0.14f, 0.10f), new(0.52f, 0.70f, 0.20f), new(0.97f, 0.76f, 0.20f),
            new(0.96f, 0.58f, 0.48f)],
        silks = [new(0.82f, 0.16f, 0.18f), new(0.16f, 0.46f, 0.60f), new(0.95f, 0.70f, 0.24f), new(0.52f, 0.24f, 0.56f),
            new(0.24f, 0.56f, 0.40f), new(0.94f, 0.52f, 0.56f)],
        powders = [new(0.96f, 0.66f, 0.10f), new(0.78f, 0.16f, 0.08f), new(0.36f, 0.50f, 0.18f), new(0.24f, 0.28f, 0.56f),
            new(0.62f, 0.34f, 0.16f), new(0.93f, 0.88f, 0.76f)];

    /// <summary>A heap for a table at 0, a metre deep.</summary>
    public static MeshSketch Heap(this Ware ware, float wide) => Seen(ware switch
    {
        Ware.Fish => Row(wide, 0.78f, static i => Tray(i)),
        Ware.Fruit => Row(wide, 0.64f, static i => i % 3 == 1 ? Melons(i) : Pyramid(fruits[i % fruits.Length])),
        Ware.Silk => Row(wide, 0.62f, static i => Rolls(i)),
        Ware.Blades => Row(wide, 0.9f, static i => i % 2 == 0 ? Swords() : Armour()),
        Ware.Lanterns => Row(wide, 0.52f, static i => i % 3 == 1 ? Paper(i, 0.16f, 1.9f).Move(-0.06f, 0.31f, -0.10f)
            .Add(Paper(i + 2, 0.12f, 0.9f).Move(0.14f, 0.12f, 0.26f)) : Paper(i, 0.25f - 0.03f * (i % 2), 0.85f).Move(0, 0.21f, 0.04f)),
        Ware.Masks => Row(wide, 0.62f, static i => Mask(i).Scale(1.3f).Turn(Vector3.UnitX, -38).Move(0, 0.26f, 0.1f)),
        Ware.Pots => Row(wide, 0.58f, static i => (i % 3) switch { 0 => Vase(0.27f, isPainted: true), 1 => TeaSet(), _ => Vases(i) }),
        Ware.Spices => Row(wide, 0.54f, static i => Heaped(powders[i * 2 % powders.Length]).Move(0, 0, -0.22f)
            .Add(Heaped(powders[(i * 2 + 1) % powders.Length]).Scale(0.82f).Move(0.05f, 0, 0.26f))),
        _ => Row(wide, 0.7f, static i => i % 2 == 1 ? Closed(i) : Parasol(silks[(i + 1) % silks.Length], 0.50f - 0.06f * (i % 4))
            .Turn(Vector3.UnitX, 62).Turn(Vector3.UnitZ, 9 * (i % 4 - 1)).Move(0, 0.34f, 0)),
    });

    /// <summary>Goods that hang from a beam at 0, where one sees them over the heads of others.</summary>
    public static MeshSketch Hanging(this Ware ware, float wide) => Seen(ware switch
    {
        Ware.Fish => Row(wide, 0.3f, static i => Fish(0.62f, i % 3 == 1 ? new(0.80f, 0.44f, 0.34f) : new(0.58f, 0.66f, 0.72f))
            .Turn(Vector3.UnitX, 180).Turn(Vector3.UnitY, 82).Move(0, -0.04f, 0)),
        Ware.Fruit => Row(wide, 0.42f, static i => Bunch(i % 2 == 0 ? new(0.95f, 0.80f, 0.26f) : new(0.74f, 0.16f, 0.12f))),
        Ware.Silk => Row(wide, 0.5f, static i => Length(silks[i % silks.Length], 0.42f, 0.95f - 0.16f * (i % 2))),
        Ware.Blades => Row(wide, 0.9f, static i => Shield(silks[i * 2 % silks.Length]).Move(0, -0.4f, 0)),
        Ware.Lanterns => Row(wide, 0.46f, static i => Paper(i + 1, 0.15f + 0.04f * (i % 2), i % 2 == 0 ? 1.5f : 0.9f).Move(0, -0.38f, 0)),
        Ware.Masks => Row(wide, 0.56f, static i => Mask(i + 3).Scale(1.2f).Move(0, -0.42f, 0)),
        Ware.Pots => Row(wide, 0.44f, static i => Vase(0.15f, i % 2 == 0).Move(0, -0.44f, 0)),
        Ware.Spices => Row(wide, 0.36f, static i => Bunch(i % 3 == 0 ? new(0.46f, 0.56f, 0.26f) : powders[i % 2])),
        _ => Row(wide, 0.95f, static i => Parasol(silks[i % silks.Length], 0.46f).Turn(Vector3.UnitX, 78).Move(0, -0.3f, 0)),
    });

    /// <summary>Goods without their backs and undersides, which take half as much to draw: they stand before a wall or a cloth.</summary>
    public static MeshSketch Seen(MeshSketch goods)
    {
        // The result is a new sketch that is open at the back. It may be moved or scaled
        // afterwards, as Stall does, but turning it round would show the holes.
        var seen = new MeshSketch();
        var corners = goods.Corners;
        // Three corners in a row make one triangle, and surfaces are stored one for each triangle,
        // hence the index i / 3.
        for (var i = 0; i < corners.Length; i += 3)
        {
            // The normal comes from the order of the corners, not from their stored normals, which
            // smoothing may have bent away from the true face.
            var face = Vector3.Normalize(Vector3.Cross(corners[i + 1].Position - corners[i].Position,
                corners[i + 2].Position - corners[i].Position));
            // The limits lie below zero so that faces seen edge-on stay: one that points straight
            // sideways has Z 0 and is kept, while one that points straight down has Y -1 and goes.
            // A triangle without area gives NaN, fails both tests and is dropped as well.
            if (face.Z > -0.3f && face.Y > -0.45f) seen.Triangle(corners[i], corners[i + 1], corners[i + 2], goods.Surfaces[i / 3]);
        }
        return seen;
    }

    /// <summary>
    /// Sets goods side by side along x, centred on 0. The maker gets the index of the place,
    /// counted from 0 at the left.
    /// </summary>
    static MeshSketch Row(float wide, float apart, Func<int, MeshSketch> make)
    {
        // Rounding down keeps goods at least their wanted distance apart, and a width below that
        // distance still gets one piece.
        var count = Math.Max(1, (int)(wide / apart));
        // The places share the full width evenly. With 2.8 wide and 0.78 apart there are 3 places,
        // each 0.93 wide, with centres at -0.93, 0 and 0.93.
        return MeshSketch.Of(Enumerable.Range(0, count).Select(i => make(i).Move((i - (count - 1) / 2f) * wide / count, 0, 0)));
    }

    /// <summary>A fish that hangs from 0 by its tail.</summary>
    static MeshSketch Fish(float length, Color back) =>
        MeshSketch.Lathe([new(0.07f, 0), new(0.018f, 0.14f), new(0.11f, 0.56f), new(0.02f, 1)], 4).Smooth(70)
            .Scale(0.5f * length, length, 1.35f * length)
            .Of(Stuff.Plain).Paint(corner => Color.Lerp(back, white, 0.55f * Ease.Step(-0.02f, 0.08f, corner.Position.Z)));

    /// <summary>Fish side by side on ice, in a box that leans forward.</summary>
    static MeshSketch Tray(int kind)
    {
        Color[] backs = [new(0.40f, 0.52f, 0.62f), new(0.86f, 0.38f, 0.26f), new(0.62f, 0.64f, 0.42f)];
        // The ice is narrower than the box and rises 0.03 above its top.
        var tray = MeshSketch.Box(0.72f, 0.12f, 0.92f).Of(Stuff.Wood).Add(MeshSketch.Box(0.64f, 0.06f, 0.84f).Move(0, 0.06f, 0)
            .Of(Stuff.Plain, ice));
        // Fish is built upwards from its tail at 0, so the two turns lay it along z, and the move
        // by -0.33 centres its length of 0.66. Neighbours differ in height by 0.02 and in
        // brightness from 0.9 to 1.1, so that five equal fish don't look like one surface.
        for (var fish = 0; fish < 5; fish++)
            tray.Add(Fish(0.66f, backs[kind % backs.Length] * new Color(0.9f + 0.05f * fish, 0.9f + 0.05f * fish, 1))
                .Turn(Vector3.UnitZ, 90).Turn(Vector3.UnitY, 90).Move((fish - 2) * 0.125f, 0.13f + 0.02f * (fish % 2), -0.33f));
        // Box, ice and fish tilt as one piece. The lift follows because the front edge, 0.46 from
        // the middle, sinks by about 0.11.
        return tray.Turn(Vector3.UnitX, 14).Move(0, 0.12f, 0);
    }

    /// <summary>A fruit without its hidden half: there are hundreds.</summary>
    static MeshSketch Ball(float radius) => MeshSketch.Loft([MeshSketch.Ring(new(0, -0.3f * radius, 0), radius, radius, 5),
        MeshSketch.Ring(new(0, 0.62f * radius, 0), 0.72f * radius, 0.72f * radius, 5)], startCap: false).Smooth(90);

    static MeshSketch Pyramid(Color fruit)
    {
        const float Radius = 0.105f;
        var pyramid = MeshSketch.Box(0.62f, 0.1f, 0.62f).Move(0, 0.05f, 0).Of(Stuff.Wood);
        // The floors hold 9, 4 and 1 fruits, 14 in all.
        for (var floor = 0; floor < 3; floor++)
            for (var i = 0; i < (3 - floor) * (3 - floor); i++)
            {
                // Sum and remainder give four shades, from 0.88 to 1.06, and start each floor at
                // another one.
                var (side, shade) = (3 - floor, 0.88f + 0.06f * ((i + floor) % 4));
                // The remainder gives the column and the whole division the row: on the lowest
                // floor i = 5 is column 2, row 1, so x is 0.19 and z is 0. Subtracting half the
                // side centres each floor, which puts upper fruits over the gaps below. Steps of
                // 1.85 radii instead of 2 press the fruits slightly together.
                pyramid.Add(Ball(Radius).Move((i % side - (side - 1) / 2f) * 1.85f * Radius, 0.15f + floor * 1.5f * Radius,
                    (i / side - (side - 1) / 2f) * 1.85f * Radius)
                    .Of(Stuff.Plain, fruit * new Color(shade, shade, shade)));
            }
        return pyramid;
    }

    static MeshSketch Melons(int kind)
    {
        // Heap asks for melons at places 1, 4, 7 and so on, so the parity of the index makes green
        // and yellow take turns.
        var rind = kind % 2 == 0 ? new Color(0.24f, 0.46f, 0.20f) : new(0.93f, 0.72f, 0.22f);
        // The last point of the profile turns inwards and down, which gives the basket a rim with
        // some thickness.
        var basket = MeshSketch.Lathe([new(0.24f, 0), new(0.32f, 0.12f), new(0.28f, 0.10f)], 8).Of(Craft.Wicker);
        // Height also sets the brightness: the top melon at 0.33 gets 1.18, the lower ones about
        // 1.
        foreach (var (x, y, z, size) in new[] { (-0.14f, 0.14f, 0.05f, 0.15f), (0.14f, 0.15f, -0.08f, 0.17f), (0, 0.33f, -0.04f, 0.14f) })
            basket.Add(Ball(size).Move(x, y, z).Of(Stuff.Plain, rind * new Color(0.85f + y, 0.85f + y, 0.85f + y)));
        // A cut melon is only an almost flat red disc, tilted 55 degrees from facing up towards
        // the front.
        return basket.Add(MeshSketch.Lathe([new(0.13f, 0), new(0, 0.01f)], 8).Turn(Vector3.UnitX, 55).Move(0.15f, 0.20f, 0.20f)
            .Of(Stuff.Plain, new(0.93f, 0.26f, 0.20f)));
    }

    /// <summary>Peppers, maize or herbs on a string.</summary>
    static MeshSketch Bunch(Color color) => MeshSketch.Lathe([new(0.01f, -0.66f), new(0.10f, -0.46f), new(0.12f, -0.24f),
        new(0.02f, -0.04f)], 5).Of(Stuff.Cloth, color)
        .Add(MeshSketch.Lathe([new(0.01f, -0.5f), new(0.09f, -0.34f), new(0.02f, -0.1f)], 4).Move(0.09f, 0, 0.05f)
            .Of(Stuff.Cloth, color * new Color(0.8f, 0.78f, 0.8f)));

    static MeshSketch Rolls(int first)
    {
        var rolls = new MeshSketch();
        // The remainders vary the rolls without chance. For first = 1 the left roll has radius
        // 0.094, length 0.75, no sideways lean and silk 2; the right one has 0.082, 0.75, 5
        // degrees and silk 4. The negative turn about x leans them all backwards.
        for (var roll = 0; roll < 3; roll++)
            rolls.Add(Roll(0.082f + 0.012f * ((roll + first) % 3), 0.66f + 0.09f * ((roll * 2 + first) % 4), silks[(first * 2 + roll) % silks.Length])
                .Turn(Vector3.UnitZ, 5 * ((roll * 2 + first) % 3 - 1)).Turn(Vector3.UnitX, -14 - 4 * (roll % 2))
                .Move((roll - 1) * 0.195f, 0, -0.12f));
        // The fourth roll lies across the front. It is 0.56 long and turns about its foot, so a
        // move by 0.28 centres it, and its height of 0.1 equals its radius, so it rests on the
        // table.
        return rolls.Add(Roll(0.1f, 0.56f, silks[(first + 3) % silks.Length]).Turn(Vector3.UnitZ, 90).Turn(Vector3.UnitY, 7 * (first % 3 - 1))
            .Move(0.28f, 0.1f, 0.26f));
    }

    /// <summary>A roll of cloth whose turns are seen at the upper end; it stands on the other one.</summary>
    static MeshSketch Roll(float radius, float length, Color silk)
    {
        // One ring serves as both the upper edge of the side and the outline of the lid, so the
        // two meet without a gap.
        var (foot, top) = (MeshSketch.Ring(default, radius, radius, 8), MeshSketch.Ring(new(0, length, 0), radius, radius, 8));
        // The side is built without caps because the lid needs a surface of its own; the foot
        // stays open, as the roll stands on it.
        return MeshSketch.Loft([foot, top], startCap: false, endCap: false).Smooth(60).Of(Craft.Brocade, silk * new Color(1.2f, 1.2f, 1.2f))
            .Add(MeshSketch.Cap(top).Of(Craft.Lid, Color.Lerp(silk, white, 0.5f) * new Color(1.6f, 1.6f, 1.6f)));
    }

    /// <summary>Cloth that hangs from 0, with a border.</summary>
    static MeshSketch Length(Color cloth, float wide, float high)
    {
        // The border takes the lowest 16 percent: with a height of 0.95 it starts 0.80 below the
        // beam.
        return Strip(0, high * 0.84f).Of(Craft.Brocade, cloth * new Color(1.2f, 1.2f, 1.2f))
            .Add(Strip(high * 0.84f, high).Of(Stuff.Cloth, gold)).Line();

        // Both distances count downwards from the beam. The middle of the lower edge lies 0.07
        // behind its corners, so the two halves meet in a shallow fold.
        MeshSketch Strip(float from, float to) => new MeshSketch()
            .Quad(new Vector3(-wide / 2, -to, 0.05f), new(0, -to, -0.02f), new(0, -from, 0), new(-wide / 2, -from, 0))
            .Quad(new Vector3(0, -to, -0.02f), new(wide / 2, -to, 0.05f), new(wide / 2, -from, 0), new(0, -from, 0)).Flat();
    }

    /// <summary>Blades that stand in a rack, hilts up.</summary>
    static MeshSketch Swords()
    {
        var rack = MeshSketch.Box(0.84f, 0.08f, 0.1f).Move(0, 0.52f, -0.14f).Of(Stuff.Lacquer)
            .Add(MeshSketch.Box(0.84f, 0.12f, 0.3f).Move(0, 0.06f, -0.04f).Of(Stuff.Lacquer));
        // Guard and hilt are added to the blade before the turn, so that the whole sword leans
        // back by 10 degrees about its foot. At the height of the upper rail that brings the blade
        // about 0.09 back, to the rail's front.
        for (var sword = 0; sword < 4; sword++)
            rack.Add(MeshSketch.Box(0.055f, 0.62f, 0.02f).Move(0, 0.38f, 0).Of(Stuff.Plain, steel)
                .Add(MeshSketch.Box(0.16f, 0.03f, 0.07f).Move(0, 0.70f, 0).Of(Stuff.Plain, gold))
                .Add(MeshSketch.Box(0.045f, 0.2f, 0.045f).Move(0, 0.81f, 0).Of(Stuff.Cloth, silks[sword])).Turn(Vector3.UnitX, -10)
                    .Move((sword - 1.5f) * 0.2f, 0.04f, 0));
        return rack;
    }

    /// <summary>
    /// Lathe points are radius and height: the first profile narrows from a wide brim to a thin
    /// spike. The two small pieces at its sides widen upwards, from 0.07 to 0.10.
    /// </summary>
    static MeshSketch Armour() => MeshSketch.Lathe([new(0.27f, 0), new(0.20f, 0.07f), new(0.18f, 0.2f), new(0.10f, 0.32f),
        new(0.03f, 0.36f), new(0.02f, 0.5f), new(0, 0.52f)], 8).Of(Stuff.Plain, new(0.48f, 0.50f, 0.55f))
        .Add(MeshSketch.Box(0.04f, 0.16f, 0.3f).Move(0, 0.42f, -0.06f).Of(Stuff.Cloth, silks[0]))
        .Add(MeshSketch.Lathe([new(0.07f, 0), new(0.10f, 0.3f)], 6).Move(0.3f, 0, 0.24f).Of(Stuff.Plain, steel))
            .Add(MeshSketch.Lathe([new(0.07f, 0), new(0.10f, 0.3f)], 6).Move(-0.3f, 0, 0.24f).Of(Stuff.Plain, steel));

    /// <summary>
    /// Rim, field and boss are separate only to get their own colours; each starts at the radius
    /// and height where the last one ends. The shield is built facing up, and the final turn points
    /// it to the front.
    /// </summary>
    static MeshSketch Shield(Color cloth) => MeshSketch.Lathe([new(0.36f, 0), new(0.33f, 0.05f)], 10).Of(Stuff.Plain, gold)
        .Add(MeshSketch.Lathe([new(0.33f, 0.05f), new(0.12f, 0.1f)], 10).Of(Stuff.Plain, cloth))
            .Add(MeshSketch.Lathe([new(0.12f, 0.1f), new(0, 0.18f)], 7).Of(Stuff.Plain, gold)).Turn(Vector3.UnitX, 90);

    /// <summary>A lit lantern of paper around 0, between two rings.</summary>
    /// <param name="high">Its height, in widths.</param>
    static MeshSketch Paper(int kind, float radius, float high)
    {
        Color[] papers = [new(0.95f, 0.16f, 0.08f), new(1, 0.66f, 0.20f), new(0.98f, 0.36f, 0.10f), new(0.98f, 0.84f, 0.60f)];
        var paper = papers[kind % papers.Length];
        // The profile is drawn for a radius of 1 and then scaled, so the painter divides by radius
        // and height to get back to those units. Its weight is the distance from the middle as
        // seen from the front, ignoring depth: warm and bright at the centre, darker towards the
        // outline, as if a flame shone through.
        var lantern = MeshSketch.Lathe([new(0.45f, -0.86f), new(0.88f, -0.55f), new(1, 0), new(0.88f, 0.55f), new(0.45f, 0.86f)], 8).Smooth(90)
            .Scale(radius, radius * high, radius).Of(Stuff.Plain).Cover(Grotto.Shining).Paint(corner =>
                Color.Lerp(Color.Lerp(paper, new(1, 0.86f, 0.5f), 0.55f) * new Color(1.7f, 1.6f, 1.4f), paper * new Color(0.66f, 0.5f, 0.5f),
                    Ease.Step(0, 1, new Vector2(corner.Position.X / radius, corner.Position.Y / radius / high).Length())));
        // The end plates use the same scale as the body, so they stay just beyond its ends at 0.86
        // for every size.
        foreach (var end in new[] { -0.88f, 0.88f })
            lantern.Add(MeshSketch.Box(0.66f * radius, 0.03f, 0.66f * radius).Move(0, end * radius * high, 0).Of(Stuff.Plain, ink));
        return lantern;
    }

    /// <summary>A painted face around 0, some kinds with horns.</summary>
    static MeshSketch Mask(int kind)
    {
        const float Wide = 0.19f, High = 0.25f;
        // The remainder by 4 selects skin, marks and mouth, while odd kinds have horns. Kind 5,
        // for example, counts as 1: red skin, gold marks, a white mouth and horns.
        var skin = (kind % 4) switch { 0 => white, 1 => new Color(0.80f, 0.15f, 0.12f), 2 => gold, _ => new(0.16f, 0.42f, 0.46f) };
        var paint = kind % 4 == 0 ? silks[0] : kind % 4 == 1 ? gold : silks[0];
        // The dome is turned to face the front before it is scaled, so that the three factors mean
        // width, height and depth. Its peak of 0.72 ends up 0.115 deep.
        var mask = MeshSketch.Lathe([new(1, 0), new(0.8f, 0.42f), new(0.36f, 0.66f), new(0, 0.72f)], 9).Smooth(80).Turn(Vector3.UnitX, 90)
            .Scale(Wide, High, 0.16f).Of(Stuff.Plain, skin);
        foreach (var side in new[] { -1, 1 })
        {
            // Multiplying by the side mirrors both place and slant. The cheek marks need no
            // mirrored angle: a square at 45 degrees is a diamond either way.
            mask.Add(Mark(new(side * 0.085f, 0.04f), new(0.06f, 0.03f), side * 14, ink))
                .Add(Mark(new(side * 0.085f, 0.115f), new(0.09f, 0.022f), side * 24, paint))
                .Add(Mark(new(side * 0.10f, -0.05f), new(0.04f, 0.04f), 45, paint));
            // The horn thins towards its tip, and 1.02 instead of 1 keeps the last radius just
            // above zero.
            if (kind % 2 == 1)
                mask.Add(MeshSketch.Tube([new(side * 0.10f, 0.2f, 0.03f), new(side * 0.17f, 0.3f, 0.05f), new(side * 0.14f, 0.42f, 0.08f)],
                    static share => new(0.032f * (1.02f - share)), 4).Of(Stuff.Plain, white));
        }
        return mask.Add(Mark(new(0, -0.13f), new(0.13f, 0.04f), 0, kind % 4 == 1 ? white : silks[0]));

        // The depth falls with the square of the distance from the centre, roughly as the dome
        // curves: 0.125 in the middle, about 0.098 at the brows. A mark placed much farther out
        // would sink behind the face.
        static MeshSketch Mark(Vector2 at, Vector2 size, float turn, Color color) =>
            MeshSketch.Box(size.X, size.Y, 0.03f).Turn(Vector3.UnitZ, turn).Move(at.X, at.Y, 0.125f - 1.3f * at.LengthSquared())
                .Of(Stuff.Plain, color);
    }

    /// <summary>A vase, white with a painted belt or glazed in one colour.</summary>
    static MeshSketch Vase(float size, bool isPainted)
    {
        // Radius and height are in units of the size, so a vase of 0.27 is 0.54 wide at its belly
        // and 0.65 high.
        Vector2[] side = [new(0.55f, 0), new(1, 0.8f), new(0.94f, 1.3f), new(0.42f, 2), new(0.62f, 2.4f)];
        // Paint works on corners, which exist only at the heights of the profile: 0.8, 1.3 and 2.4
        // turn blue, 0, 2 and the rest white. Moving a profile point across a limit therefore
        // changes the pattern.
        return MeshSketch.Lathe(side, 7).Smooth(60).Scale(size).Of(Stuff.Plain)
            .Paint(corner => !isPainted ? new(0.30f, 0.56f, 0.50f) : corner.Position.Y / size is > 0.5f and < 1.35f or > 2.3f ? blue
            : white);
    }

    /// <summary>
    /// The middle-sized vase takes the opposite finish to the other two, so both finishes appear in
    /// each group.
    /// </summary>
    static MeshSketch Vases(int kind) => Vase(0.2f, kind % 2 == 0).Move(-0.06f, 0, -0.2f)
        .Add(Vase(0.12f, kind % 2 == 1).Move(0.14f, 0, 0.14f)).Add(Vase(0.10f, kind % 2 == 0).Move(-0.15f, 0, 0.28f));

    static MeshSketch TeaSet()
    {
        // Spout and handle join the pot before the move and the colour, so both apply to all of it
        // but not to the tray. The pot's foot at 0.04 is the top of the tray.
        var set = MeshSketch.Box(0.56f, 0.04f, 0.6f).Move(0, 0.02f, 0).Of(Stuff.Lacquer)
            .Add(MeshSketch.Lathe([new(0.08f, 0.04f), new(0.16f, 0.13f), new(0.15f, 0.22f), new(0.05f, 0.29f), new(0.03f, 0.34f),
                new(0, 0.35f)], 8).Smooth(70)
                .Add(MeshSketch.Tube([new(0.12f, 0.12f, 0), new(0.21f, 0.18f, 0), new(0.25f, 0.28f, 0)], static share =>
                    new(0.034f - 0.014f * share), 4))
                .Add(MeshSketch.Tube([new(-0.09f, 0.25f, 0), new(-0.06f, 0.42f, 0), new(0.06f, 0.42f, 0), new(0.09f, 0.25f, 0)], 0.014f, 4))
                    .Move(0, 0, -0.12f).Of(Stuff.Plain, blue));
        // Four cups stand in a row before the pot, from x -0.21 to 0.21.
        for (var cup = 0; cup < 4; cup++) set.Add(MeshSketch.Lathe([new(0.03f, 0.04f), new(0.06f, 0.12f), new(0.05f, 0.12f)], 6)
            .Move((cup - 1.5f) * 0.14f, 0, 0.2f).Of(Stuff.Plain, white));
        return set;
    }

    /// <summary>An open sack with a heap of something powdery.</summary>
    static MeshSketch Heaped(Color powder) => MeshSketch.Lathe([new(0.20f, 0), new(0.25f, 0.14f), new(0.24f, 0.24f), new(0.27f, 0.28f),
        new(0.22f, 0.26f)], 7).Smooth(70).Of(Craft.Wicker)
        .Add(MeshSketch.Lathe([new(0.235f, 0), new(0.17f, 0.12f), new(0.02f, 0.20f)], 7).Move(0, 0.25f, 0).Of(Stuff.Plain, powder));

    /// <summary>Three folded parasols in a vase.</summary>
    static MeshSketch Closed(int first)
    {
        var stand = Vase(0.14f, isPainted: true);
        // The feet start at 0.26, inside a vase 0.34 high. Leans of 14, 0 and -14 degrees match
        // their places, so the parasols spread outwards.
        for (var i = 0; i < 3; i++)
            stand.Add(MeshSketch.Lathe([new(0.015f, 0), new(0.075f, 0.14f), new(0.012f, 0.72f)], 5).Turn(Vector3.UnitZ, 14 * (1 - i))
                .Move(0.06f * (i - 1), 0.26f, 0.02f * i).Of(Stuff.Cloth, silks[(first + 2 * i) % silks.Length]));
        return stand;
    }

    /// <summary>An open parasol, its handle down and its tip up.</summary>
    static MeshSketch Parasol(Color paper, float radius)
    {
        // The number must stay even: the folds alternate in tint, and with an odd one two alike
        // would meet where the circle closes.
        const int Ribs = 10;
        var parasol = MeshSketch.Cylinder(0.012f, 0.5f, 3).Move(0, -0.5f, 0).Of(Stuff.Wood);
        for (var rib = 0; rib < Ribs; rib++)
        {
            // The last rib asks for number 10, which is a full turn and so falls on rib 0 again.
            var (a, b) = (At(rib, 1), At(rib + 1, 1));
            // The inner ring at 0.72 of the radius parts a paler rim from the panels that run up
            // to the tip.
            var (c, d) = (At(rib, 0.72f), At(rib + 1, 0.72f));
            var fold = rib % 2 == 0 ? Color.White : new(0.78f, 0.76f, 0.80f);
            parasol.Add(new MeshSketch().Quad(a, b, d, c).Flat().Of(Stuff.Cloth, Color.Lerp(paper, white, 0.55f) * fold))
                .Add(new MeshSketch().Triangle(new(c), new(d), new(new(0, 0.02f, 0))).Flat().Of(Stuff.Cloth, paper * fold));
        }
        return parasol.Line();

        // The drop grows with the square of the distance from the middle, so the paper is nearly
        // flat on top and steeper at the rim: for a radius of 0.46 it sinks 0.08 at the inner ring
        // and 0.16 at the edge.
        Vector3 At(int rib, float share) => new(MathF.Sin(rib * MathF.Tau / Ribs) * radius * share, -0.34f * radius * share * share,
            MathF.Cos(rib * MathF.Tau / Ribs) * radius * share);
    }

    /// <summary>A stall under a striped awning, 3.2 metres wide, with its goods and a cloth that tells what it sells.</summary>
    public static MeshSketch Stall(this Ware ware, Color cloth)
    {
        const float Wide = 3.2f, Front = 1.1f, Back = -1.15f, Low = 2.45f, High = 3.05f, Table = 0.82f;
        // The ground is at 0 and the front at +z. The same goods appear twice, on the table and on
        // a higher shelf behind it, where they are squeezed to 0.62 of their depth because the
        // shelf is only 0.5 deep. The goods overhead hang from the beam near the front posts.
        var stall = MeshSketch.Box(Wide - 0.3f, 0.08f, 1.06f).Move(0, Table - 0.04f, 0.42f).Of(Stuff.Cloth, plank)
            .Add(MeshSketch.Box(Wide - 0.4f, Table, 0.9f).Of(Craft.Planks).Move(0, Table / 2 - 0.06f, 0.42f))
            .Add(MeshSketch.Box(Wide - 0.3f, 1.12f, 0.5f).Move(0, 0.56f, -0.42f).Of(Stuff.Wood))
            .Add(Crafts.Hangings(2.7f, Table - 0.16f, cloth).Move(0, 0.08f + Table / 2, 0.955f))
            .Add(Crafts.Carved(2.9f, 0.19f).Move(0, Table - 0.13f, 0.98f))
            .Add(ware.Heap(Wide - 0.4f).Move(0, Table, 0.42f)).Add(ware.Heap(Wide - 0.5f).Scale(1, 1, 0.62f).Move(0, 1.12f, -0.40f))
            .Add(MeshSketch.Box(Wide, 0.07f, 0.07f).Move(0, Low - 0.1f, Front - 0.12f).Of(Stuff.Wood))
                .Add(ware.Hanging(Wide - 0.5f).Move(0, Low - 0.12f, Front - 0.12f));
        // Each post ends at its given height and reaches 0.3 below the ground; the back ones are
        // taller, to carry the slope of the awning.
        foreach (var x in new[] { -Wide / 2, Wide / 2 })
            foreach (var (z, height) in new[] { (Front, Low), (Back, High) })
                stall.Add(MeshSketch.Box(0.09f, height + 0.3f, 0.09f).Move(x, height / 2 - 0.15f, z).Of(Stuff.Lacquer));

        // It leans back from z -0.86 at the bottom to -1.09 at the top and covers the side from
        // which Seen has removed the faces.
        stall.Add(new MeshSketch()                                                 // a cloth behind the goods
            .Quad(new Vector3(-1.5f, 0.9f, -0.86f), new(1.5f, 0.9f, -0.86f), new(1.5f, High - 0.2f, Back + 0.06f),
                new(-1.5f, High - 0.2f, Back + 0.06f))
            .Flat().Of(Stuff.Cloth, Color.Lerp(cloth, plank, 0.45f)).Line());
        // The awning reaches beyond the posts on all four sides, by 0.25 at each end, 0.42 in
        // front and 0.1 behind.
        return stall.Add(Awning.Make(Wide + 0.5f, 8, new(Low, Front + 0.42f), new(High, Back - 0.1f), cloth));
    }
}
