/*
 * Builds the models of loot: a table pairs each file name with a function that shapes its mesh,
 * and Make runs them, covers the meshes with the people's surface and writes one glb for each.
 * Helpers here shape coins, clothes and boxes, while weapons and instruments come from the shared
 * forge and are only planted in the ground or laid on it, the ground being y 0. Calls such as Add,
 * Turn and Wear change the sketch itself, so a part used twice is copied before it is turned. Wear
 * comes before parts of another stuff are added, so that these keep their own look.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>Things that lie about after a fight, a little larger than life so that they are found in the grass.</summary>
public sealed class DroppedThings : Recipe
{
    /// <summary>
    /// Dice writes its models to a bundle of the same name through its own literal, so a change
    /// here alone would part them.
    /// </summary>
    const string Bundle = "dropitems";

    static readonly Dyes dyes = new(Dyes.Hex("A9483A"), Dyes.Hex("3E2A2A"), Dyes.Hex("DCCFB4"), Dyes.Hex("C9A24E"));
    /// <summary>
    /// Static fields are set from the top down and the forge reads the dyes at once, so it must
    /// stay below them. The table holds only functions, which run later, in Make.
    /// </summary>
    static readonly Forge forge = new(dyes[Steel], dyes[Gold], dyes[Leather], dyes, grade: 5);

    /// <summary>The models of the things, by the names that the game asks for.</summary>
    static readonly Dictionary<string, Func<MeshSketch>> things = new()
    {
        ["500-Coin"] = () => Coins(5),
        ["2500-Coin"] = () => Coins(9).Add(Ingot().Move(0.10f, 0.03f, 0.05f)),
        ["2600-Coin"] = () => Coins(12).Add(Ingot().Move(0.09f, 0.03f, 0.08f))
        .Add(Ingot().Turn(Vector3.UnitY, 75).Move(-0.10f, 0.03f, 0.02f))
        .Add(Ingot().Turn(Vector3.UnitY, 20).Move(0, 0.12f, 0.04f)),
        ["D-potion"] = Flask,
        ["D-Jusek"] = () => Gem("2E8A7A"),
        ["D-MukMok"] = () => Gem("8A3AA0"),
        ["D-Box"] = Chest,
        ["D-Box2"] = Parcel,
        ["D-Book"] = Book,
        ["D-Egg"] = () => Egg("E9DFC8", "B98A5A"),
        ["D-Egg02"] = () => Egg("A9C4CC", "4F7F92"),
        ["D-Egg03"] = () => Egg("E6B98A", "A83A28"),
        ["D-Neck"] = Necklace,
        ["D-Mang"] = () => Folded(dyes.Tribe, dyes[Gold], 0.36f)
        .Add(MeshSketch.Lathe([new(0.035f, 0), new(0.030f, 0.012f), new(0, 0.018f)], 8).Move(0, 0.135f, 0.06f)
        .Wear(Pattern.Metal, dyes[Gold])),
        ["D-top"] = () => Folded(Dyes.Hex("4F6F8E"), dyes[White], 0.32f).Add(Collar()),
        ["D-Hand"] = Gloves,
        ["D-Ring"] = Ring,
        ["D-Sho"] = Boots,
        ["D-Gum"] = () => Planted(forge.Sword()),
        ["D-Do"] = () => Planted(forge.Sabre()),
        ["D-Tuok"] = Bracers,
        ["D-Teado"] = () => Planted(forge.GreatSabre()),
        ["D-Twin"] = () => Planted(forge.ShortBlade(), lean: 24).Add(Planted(forge.ShortBlade(), lean: -22)
            .Move(0, 0, 0.03f)),
        ["D-Bifa"] = () => Lying(forge.Lute()),
        ["D-Backdo"] = () => Planted(forge.Glaive(), depth: 0.30f),
        ["D-Jangchang"] = () => Planted(forge.Spear(), depth: 0.30f),
        ["D-Kum"] = () => Lying(forge.Zither()),
    };

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        output.Add(Bundle, PeopleModels.Picture, PeopleModels.Paint(Figure.Man));
        // The functions run on several threads at once, so each must build its own mesh and only
        // read the shared dyes and forge. The key names both node and file: "D-Ring" gives
        // D-Ring.prefab.glb.
        Parallel.ForEach(things, thing => output.Add(Bundle, thing.Key + ".prefab.glb",
            GltfFile.Write(new ModelNode(thing.Key).Add("Mesh", thing.Value().Cover(PeopleModels.surface)
                .Occlude(0.15f)))));
    }

    static MeshSketch Coins(int count)
    {
        var coins = new MeshSketch();
        for (var i = 0; i < count; i++)
        {
            // Steps of 2.4 radians, about 137.5 degrees, and a distance that grows with the root
            // of i spread the coins without visible rows. Coin 0 lies in the middle, coin 1 at
            // 0.055, coin 4 at 0.09.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var away = 0.035f * MathF.Sqrt(i) + (i == 0 ? 0 : 0.02f);
            // The first four coins make the heap, from 0.038 down to 0.020; later ones lie at
            // 0.008. Coins 2, 5, 8 and so on lean by 34 degrees, the remaining odd ones by 9.
            var (high, tilt) = (0.008f + (i < 4 ? 0.030f - i * 0.006f : 0), i % 3 == 2 ? 34 : i % 2 * 9);
            // The first turn only swings the square hole, as the coin is still flat; the last one
            // picks the direction of the lean. A tilt of 34 degrees lifts the coin by 0.0204, just
            // more than the 0.019 by which its rim dips.
            coins.Add(Coin().Turn(Vector3.UnitY, i * 40).Turn(Vector3.UnitX, tilt).Turn(Vector3.UnitY, i * 140)
                .Move(sin * away, high + tilt * 0.0006f, cos * away));
        }
        // Scaled after placing, so that the gaps grow with the coins. Ingots that the table adds
        // afterwards are not enlarged by this.
        return coins.Scale(1.5f);
    }

    static MeshSketch Coin()
    {
        const int Points = 12;
        Vector3[] Round(float radius, float height) => MeshSketch.Ring(new(0, height, 0), radius, radius, Points);
        // Pushes a circle out to a square: (0.87, 0.5) divided by 0.87 becomes (1, 0.58), then
        // shrinks to a half side of 0.0095. The number of points stays that of Round, so the cuts
        // of the loft match point for point.
        Vector3[] Square(float height) =>
            [.. Round(1, 0).Select(point => point / Math.Max(MathF.Abs(point.X), MathF.Abs(point.Z)) * 0.0095f + new Vector3(0, height, 0))];
        // The cuts run from the hole's lower edge out around the rim, back over the upper face and
        // down the hole to where they began. The surface closes itself and needs no caps.
        return MeshSketch.Loft([Square(-0.003f), Round(0.034f, -0.004f), Round(0.034f, 0.004f), Round(0.029f, 0.003f),
            Square(0.003f), Square(-0.003f)], startCap: false, endCap: false)
            .Smooth(30).Wear(Pattern.Metal, Dyes.Hex("C99A45"));
    }

    /// <summary>
    /// The last two rings are bent up by 9x²: at x 0.078 the rim rises 0.055 above its middle,
    /// which gives the raised ends. The last ring is lower and narrower than the one before, so the
    /// cap closes a hollow, out of which the sphere bulges.
    /// </summary>
    static MeshSketch Ingot() => MeshSketch.Loft([
            MeshSketch.Ring(new(0, 0, 0), 0.040f, 0.026f, 10), MeshSketch.Ring(new(0, 0.030f, 0), 0.062f, 0.036f, 10),
            .. new[] { 0.052f, 0.046f }.Select((radius, i) =>
                MeshSketch.Ring(new(0, 0.050f - i * 0.012f, 0), 0.078f - i * 0.012f, radius * 0.7f, 10)
                    .Select(point => point + new Vector3(0, 9 * point.X * point.X, 0)).ToArray())], endCap: true)
        .Add(MeshSketch.Sphere(0.026f, 8, 5).Scale(1.2f, 0.8f, 1).Move(0, 0.042f, 0)).Smooth(50).Scale(1.3f)
        .Wear(Pattern.Metal, Dyes.Hex("D8D2C4"));

    /// <summary>
    /// Each pair of the profile is a radius and a height. The cord and the root of the tassel sit
    /// at height 0.152, close to the waist at 0.145, so they must move with it.
    /// </summary>
    static MeshSketch Flask() => MeshSketch.Lathe([new(0.045f, 0), new(0.095f, 0.03f), new(0.105f, 0.085f),
        new(0.045f, 0.145f), new(0.052f, 0.175f), new(0.050f, 0.205f), new(0.022f, 0.235f)], 12).Smooth(70)
        .Wear(Pattern.Jade, dyes.Tribe)
        .Add(MeshSketch.Cylinder(0.020f, 0.035f, 8).Move(0, 0.232f, 0).Wear(Pattern.Wood, dyes[Hemp]))
        .Add(MeshSketch.Lathe([new(0.050f, -0.010f), new(0.056f, 0), new(0.050f, 0.010f)], 12).Move(0, 0.152f, 0)
            .Wear(Pattern.Straw, dyes[Gold]))
        .Add(MeshSketch.Tube([new(0.050f, 0.152f, 0.01f), new(0.085f, 0.11f, 0.05f), new(0.105f, 0.04f, 0.07f)],
            share => new(0.006f + 0.008f * share), 5).Wear(Pattern.Fur, dyes[Gold]));

    static MeshSketch Gem(string color)
    {
        var stone = MeshSketch.Lathe([new(0.048f, 0), new(0.062f, 0.035f), new(0.056f, 0.155f), new(0.012f, 0.235f),
            new(0, 0.238f)], 6).Flat().Wear(Pattern.Jade, Dyes.Hex(color));
        // The first Add is done before the second copy is taken, so that copy carries the first
        // side stone too, at 0.46 × 0.62, about 0.29 of full size.
        return stone.Add(stone.Copy().Scale(0.62f).Turn(Vector3.UnitZ, -28).Move(0.062f, 0, 0.025f))
            .Add(stone.Copy().Scale(0.46f).Turn(Vector3.UnitZ, 34).Move(-0.055f, 0, 0.035f));
    }

    static MeshSketch Chest()
    {
        // Eight points make half an ellipse from back to front. It starts at 0.15, the top of the
        // box below, so both heights must change together.
        var lid = MeshSketch.Loft([.. new[] { -0.17f, 0.17f }.Select(x => Enumerable.Range(0, 8).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 7);
            return new Vector3(x, 0.15f + sin * 0.085f, -cos * 0.115f);
        }).ToArray())]).Smooth(40);
        var chest = MeshSketch.Box(0.34f, 0.15f, 0.23f, 0.008f).Move(0, 0.075f, 0).Add(lid)
            .Wear(Pattern.Wood, dyes[Red]);
        // The straps are a little larger than what they clasp: 0.240 deep against 0.23, and arches
        // of 0.091 and 0.121 against the lid's 0.085 and 0.115. Equal sizes would lay two faces in
        // one place, where they flicker.
        foreach (var x in new[] { -0.13f, 0.13f })
            chest.Add(MeshSketch.Box(0.030f, 0.155f, 0.240f).Move(x, 0.0775f, 0).Wear(Pattern.Metal, dyes[Gold]))
                .Add(MeshSketch.Loft([.. new[] { -0.015f, 0.015f }.Select(half => Enumerable.Range(0, 8).Select(i => {
                    var (sin, cos) = MathF.SinCos(i * MathF.PI / 7);
                    return new Vector3(x + half, 0.15f + sin * 0.091f, -cos * 0.121f);
                }).ToArray())]).Wear(Pattern.Metal, dyes[Gold]));
        return chest.Add(MeshSketch.Box(0.060f, 0.065f, 0.020f, 0.006f).Move(0, 0.145f, 0.120f)
            .Wear(Pattern.Metal, dyes[Gold]));
    }

    static MeshSketch Parcel()
    {
        var cloth = MeshSketch.Loft([.. new[] { (0f, 0.115f), (0.02f, 0.135f), (0.11f, 0.135f), (0.155f, 0.085f), (0.175f, 0.030f) }
            .Select(cut => MeshSketch.Ring(new(0, cut.Item1, 0), cut.Item2, cut.Item2, 12, squareness: 0.5f))])
            .Smooth(50);
        // The ears leave the knot in mirrored pairs, 35 degrees to either side of the x axis.
        // Beyond nine tenths of its length an ear shrinks to a tenth, which makes a point.
        foreach (var side in new[] { 35f, 145, 215, 325 })
            cloth.Add(MeshSketch.Tube([new(0, 0.172f, 0), new(0.045f, 0.205f, 0), new(0.115f, 0.185f, 0)],
                share => new Vector2(0.038f, 0.012f) * (share > 0.9f ? 0.1f : 1), 4).Turn(Vector3.UnitY, side));
        return cloth.Wear(Pattern.Brocade, Dyes.Hex("5E6F9A")).Add(MeshSketch.Sphere(0.028f, 8, 5).Move(0, 0.180f, 0)
            .Wear(Pattern.Weave, Dyes.Hex("45547C")));
    }

    static MeshSketch Book()
    {
        var book = MeshSketch.Box(0.24f, 0.045f, 0.32f).Wear(Pattern.Weave, dyes[White]);
        foreach (var y in new[] { -0.026f, 0.026f }) book.Add(MeshSketch.Box(0.255f, 0.009f, 0.335f).Move(0, y, 0)
            .Wear(Pattern.Weave, Dyes.Hex("2F4A6E")));
        // The upper board ends at 0.026 + 0.0045 = 0.0305, just where the underside of this label
        // lies.
        book.Add(MeshSketch.Box(0.065f, 0.003f, 0.19f).Move(0.055f, 0.032f, -0.04f).Wear(Pattern.Plain, dyes[White]));
        for (var i = 0; i < 4; i++) book.Add(MeshSketch.Box(0.035f, 0.064f, 0.006f).Move(-0.112f, 0, -0.12f + i * 0.08f)
            .Wear(Pattern.Straw, dyes[Gold]));
        // The book was built around its own middle. The tilt of 4 degrees dips one edge to about
        // 0.041 below that, so a lift of 0.045 keeps it clear of the ground.
        return book.Turn(Vector3.UnitZ, 4).Turn(Vector3.UnitY, 24).Move(0, 0.045f, 0);
    }

    static MeshSketch Egg(string shell, string spots)
    {
        var egg = MeshSketch.Lathe([new(0, 0), new(0.060f, 0.020f), new(0.105f, 0.090f), new(0.105f, 0.150f),
            new(0.070f, 0.225f), new(0.030f, 0.258f), new(0, 0.265f)], 14).Smooth(80)
            .Wear(Pattern.Plain, Dyes.Hex(shell));
        for (var i = 0; i < 9; i++)
        {
            // Three rows of three spots; the top row at 0.184 sits closer in, because the shell
            // narrows there.
            var (height, radius) = (0.06f + i % 3 * 0.062f, i % 3 == 2 ? 0.088f : 0.107f);
            // Moved out first and turned afterwards, so that the spot circles the egg. The whole
            // division i / 3 adds 17 degrees after every three spots: spot 5 stands at 200 + 17 =
            // 217.
            egg.Add(MeshSketch.Sphere(1, 6, 4).Scale(0.020f + i % 2 * 0.007f, 0.024f, 0.005f).Move(0, height, radius)
                .Turn(Vector3.UnitY, i * 40 + i / 3 * 17).Wear(Pattern.Plain, Dyes.Hex(spots)));
        }
        // The nest: straws laid across the radius in three heights, the odd ones shifted by 14
        // degrees so that their spacing looks uneven.
        for (var i = 0; i < 14; i++)
            egg.Add(MeshSketch.Tube([new(-0.10f, 0.012f, 0), new(0, 0.035f, 0.02f), new(0.10f, 0.010f, 0)],
                _ => new(0.010f), 4).Move(0, i % 3 * 0.014f, 0.115f).Turn(Vector3.UnitY, i * 360f / 14 + i % 2 * 14)
                .Wear(Pattern.Straw, dyes[Straw]));
        return egg;
    }

    static MeshSketch Necklace()
    {
        var chain = new MeshSketch();
        for (var i = 0; i < 16; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 8);
            // The beads lie on the ground, as their height equals their radius. The foremost
            // reaches z 0.085, where the edge of the pendant begins: 0.135 - 0.050.
            chain.Add(MeshSketch.Sphere(0.019f, 7, 4).Move(sin * 0.125f, 0.019f, cos * 0.105f - 0.02f)
                .Wear(Pattern.Jade, i % 4 == 0 ? dyes[Gold] : dyes[Jade]));
        }
        return chain.Add(MeshSketch.Lathe([new(0.050f, 0), new(0.050f, 0.012f), new(0.020f, 0.018f), new(0, 0.016f)],
            10).Move(0, 0.004f, 0.135f).Wear(Pattern.Metal, dyes[Gold]))
            .Add(MeshSketch.Tube([new(0, 0.010f, 0.18f), new(0.012f, 0.010f, 0.235f), new(-0.010f, 0.008f, 0.295f)],
                share => new(0.007f + share * 0.010f), 5).Wear(Pattern.Fur, dyes.Tribe));
    }

    static MeshSketch Folded(Color cloth, Color band, float wide)
    {
        var pile = new MeshSketch();
        // Layers rise by 0.042 but are 0.043 thick, so they overlap slightly and leave no gap. The
        // top ends at 0.1275.
        for (var i = 0; i < 3; i++)
            pile.Add(MeshSketch.Box(wide - i * 0.012f, 0.043f, 0.26f - i * 0.01f, 0.018f)
                .Turn(Vector3.UnitY, (i - 1) * 3).Move(0, 0.022f + i * 0.042f, 0)
                .Wear(Pattern.Weave, Color.Lerp(cloth, dyes[White], i == 1 ? 0.12f : 0)));
        // The band is higher and deeper than the pile and so shows on its top and ends. It reaches
        // 0.132, the height on which Collar and the knob of "D-Mang" rest.
        return pile.Add(MeshSketch.Box(0.050f, 0.134f, 0.272f, 0.012f).Move(0, 0.065f, 0).Wear(Pattern.Hem, band));
    }

    static MeshSketch Collar() => MeshSketch.Tube([new(-0.065f, 0.132f, -0.10f), new(-0.045f, 0.137f, 0.0f),
        new(0.015f, 0.137f, 0.09f)], _ => new(0.017f, 0.006f), 4).Double().Wear(Pattern.Weave, dyes[White]);

    static MeshSketch Gloves()
    {
        // The glove is modelled upright, wrist at the origin and fingers along y, and laid down
        // only when finished.
        var glove = MeshSketch.Loft([MeshSketch.Ring(default, 0.052f, 0.030f, 10),
            MeshSketch.Ring(new(0, 0.10f, 0), 0.040f, 0.026f, 10), MeshSketch.Ring(new(0, 0.135f, 0), 0.046f, 0.024f,
            10), MeshSketch.Ring(new(0, 0.205f, 0), 0.048f, 0.018f, 10)]).Smooth(60);
        // Fingers start at 0.195, inside the palm that ends at 0.205, so that no gap shows at the
        // joint.
        foreach (var (x, length) in new[] { (-0.034f, 0.070f), (-0.011f, 0.085f), (0.012f, 0.080f), (0.035f, 0.062f) })
            glove.Add(MeshSketch.Tube([new(x, 0.195f, 0), new(x * 1.1f, 0.195f + length, 0.004f)],
                _ => new(0.0125f, 0.012f), 6));
        glove.Add(MeshSketch.Tube([new(0.038f, 0.130f, 0.005f), new(0.075f, 0.175f, 0.010f),
            new(0.082f, 0.215f, 0.010f)], _ => new(0.014f), 6));
        glove.Wear(Pattern.Leather, dyes[Leather])
            .Add(MeshSketch.Lathe([new(0.058f, 0), new(0.062f, 0.012f), new(0.056f, 0.028f)], 10).Scale(1, 1, 0.62f)
            .Wear(Pattern.Metal, dyes[Gold]));
        // The copy leaves the upright glove untouched for its mirrored partner, which lies higher,
        // at 0.060 against 0.036, partly across the first.
        var pair = glove.Copy().Turn(Vector3.UnitX, 84).Turn(Vector3.UnitY, 24).Move(0.07f, 0.036f, -0.10f);
        return pair.Add(glove.Mirror().Turn(Vector3.UnitX, 80).Turn(Vector3.UnitY, -30).Move(-0.06f, 0.060f, -0.09f))
            .Scale(1.2f);
    }

    static MeshSketch Ring()
    {
        // Seventeen points for sixteen steps: the last falls on the first and closes the loop.
        var loop = Enumerable.Range(0, 17).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 8);
            return new Vector3(sin * 0.085f, cos * 0.085f, 0);
        }).ToArray();
        // The loop stands in the xy plane, so z is at right angles to its path everywhere and can
        // serve as the tube's up.
        return MeshSketch.Tube(loop, _ => new(0.014f, 0.016f), 7, up: Vector3.UnitZ).Wear(Pattern.Metal, dyes[Gold])
            .Add(MeshSketch.Lathe([new(0.026f, 0), new(0.038f, 0.018f), new(0.020f, 0.036f), new(0, 0.038f)], 6).Flat()
                .Move(0, 0.095f, 0).Wear(Pattern.Jade, dyes.Tribe))
            .Turn(Vector3.UnitX, -24).Turn(Vector3.UnitY, 30).Move(0, 0.086f, 0);
    }

    static MeshSketch Boots()
    {
        // Four cuts from heel to toe, with heights 0.09, 0.10, 0.065 and 0.047; heel and toe are
        // 0.036 wide to each side, the middle 0.046.
        var foot = Enumerable.Range(0, 4)
            .Select(i => (Z: -0.035f + i * 0.062f, High: i == 0 ? 0.09f : i == 1 ? 0.10f : 0.065f - (i - 2) * 0.018f,
                Wide: i == 0 ? 0.036f : 0.046f - (i == 3 ? 0.010f : 0)));
        // Each cut is an arch of six points from one edge of the sole to the other. Their order
        // decides which way the faces look. The shaft starts at 0.04, inside the foot, to hide the
        // seam.
        var boot = MeshSketch.Loft([.. foot.Select(cut => new Vector3[] { new(-cut.Wide, 0, cut.Z),
            new(-cut.Wide, cut.High * 0.6f, cut.Z), new(-cut.Wide * 0.5f, cut.High, cut.Z),
            new(cut.Wide * 0.5f, cut.High, cut.Z), new(cut.Wide, cut.High * 0.6f, cut.Z),
            new(cut.Wide, 0, cut.Z) }.Reverse().ToArray())])
            .Add(MeshSketch.Loft([MeshSketch.Ring(new(0, 0.04f, -0.005f), 0.042f, 0.046f, 10),
                MeshSketch.Ring(new(0, 0.16f, -0.012f), 0.046f, 0.050f, 10), MeshSketch.Ring(new(0, 0.255f, -0.016f),
                0.056f, 0.060f, 10)])).Smooth(50).Wear(Pattern.Leather, dyes.Deep)
            .Add(MeshSketch.Lathe([new(0.058f, -0.018f), new(0.062f, 0), new(0.058f, 0.016f)], 10)
                .Move(0, 0.245f, -0.016f).Wear(Pattern.Hem, dyes[Gold]));
        // The standing boot must be copied first, since the boot itself is then tipped over.
        // Scaling about the origin leaves the sole at y 0.
        return boot.Copy().Turn(Vector3.UnitY, 10).Move(0.075f, 0, 0)
            .Add(boot.Turn(Vector3.UnitX, 86).Turn(Vector3.UnitY, -50).Move(-0.10f, 0.062f, 0.06f)).Scale(1.15f);
    }

    static MeshSketch Bracers()
    {
        var guard = MeshSketch.Lathe([new(0.062f, 0), new(0.068f, 0.015f), new(0.056f, 0.035f), new(0.046f, 0.170f),
            new(0.052f, 0.190f)], 10).Line().Smooth(40).Wear(Pattern.Metal, dyes[Gold])
            .Add(MeshSketch.Sphere(0.030f, 8, 5).Scale(1, 1.3f, 0.5f).Move(0, 0.10f, 0.052f)
                .Wear(Pattern.Jade, dyes[Jade]));
        // As with the boots, the copy stands and the guard itself is laid down, raised by 0.066,
        // nearly its greatest radius of 0.068.
        return guard.Copy().Move(0.085f, 0, 0).Add(guard.Turn(Vector3.UnitX, 88).Turn(Vector3.UnitY, -38)
            .Move(-0.05f, 0.066f, -0.05f)).Scale(1.2f);
    }

    /// <summary>A weapon that sticks in the ground.</summary>
    static MeshSketch Planted(MeshSketch weapon, float lean = 14, float depth = 0.16f)
    {
        // Turned upside down before its bounds are read, since the lowest point is then the end
        // that goes into the ground.
        weapon.Turn(Vector3.UnitZ, 180).Turn(Vector3.UnitY, 65);
        // Puts the lowest point at -depth: one at -0.90 with depth 0.16 moves up by 0.74. Leaning
        // comes last, so that the weapon pivots at ground level; a lean of 14 also gives 5.6
        // degrees about x.
        return weapon.Move(0, -weapon.Bounds.Min.Y - depth, 0).Turn(Vector3.UnitZ, lean)
            .Turn(Vector3.UnitX, lean * 0.4f);
    }

    static MeshSketch Lying(MeshSketch instrument)
    {
        instrument.Turn(Vector3.UnitY, 90).Turn(Vector3.UnitX, -90).Turn(Vector3.UnitY, 28);
        // Read after the turns, because they change the box. The move then sets its middle over
        // the origin and its lowest point on the ground.
        var bounds = instrument.Bounds;
        return instrument.Move(-bounds.Center.X, -bounds.Min.Y, -bounds.Center.Z);
    }
}
