/*
 * Builds the meshes of an army's camp out of simple solids. Each method makes a new mesh around
 * the origin with the ground at height 0, and the caller moves it into place. Parts reach a little
 * below 0, so that no gap shows on uneven ground. Materials are set on each part before it is
 * joined to others, and parts are turned about the origin before or after a move depending on
 * whether they should spin in place or circle the middle.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Things that an army brings along: tents, stakes, fires.</summary>
static class Camp
{
    static readonly Color canvas = new(0.93f, 0.87f, 0.74f), pale = new(1.15f, 1.05f, 0.95f);

    /// <summary>A round tent with a coloured hem and a pennant; its entrance faces +z.</summary>
    public static MeshSketch Tent(float radius, Color cloth)
    {
        const int Sides = 10;
        var high = radius * 0.72f;
        // A ring of cloth between two heights, open at both ends. Bands that touch must be given
        // the same height and radius there, or a gap shows.
        MeshSketch Band(float low, float lowRadius, float top, float topRadius) => MeshSketch.Loft(
            [MeshSketch.Ring(new(0, low, 0), lowRadius, lowRadius, Sides),
                MeshSketch.Ring(new(0, top, 0), topRadius, topRadius, Sides)], startCap: false, endCap: false)
            .Smooth(25);

        // From below: the wall, the coloured and the plain part of the roof, and the hem that
        // hangs from the eaves. With radius 3 the wall ends at 2.16, the roof's colour at 3.0 and
        // its tip at 5.01.
        var tent = Band(-0.4f, radius, high, radius * 0.94f).Of(Stuff.Cloth, canvas)
            .Add(Band(high, radius * 1.08f, high + radius * 0.28f, radius * 0.72f).Of(Stuff.Cloth, cloth))
            .Add(Band(high + radius * 0.28f, radius * 0.72f, high + radius * 0.95f, 0.08f).Of(Stuff.Cloth, canvas))
            .Add(Band(high - 0.28f, radius * 1.06f, high, radius * 1.08f).Of(Stuff.Cloth, cloth).Line());
        var top = high + radius * 0.95f;
        var flag = new MeshSketch().Triangle(new(new(0, top + 0.9f, 0)), new(new(0, top + 0.35f, 0)),
            new(new(1.15f, top + 0.6f, 0.15f))).Flat().Of(Stuff.Cloth, cloth).Line();
        // The pole reaches from 0.3 below the tip to 1 m above it, which covers the flag's whole
        // inner edge. The dark entrance is 0.62 of the radius wide, as much as one of the ten
        // sides (2 × sin 18°).
        return tent.Add(MeshSketch.Box(0.08f, 1.3f, 0.08f).Move(0, top + 0.35f, 0).Of(Stuff.Wood)).Add(flag)
            .Add(MeshSketch.Box(radius * 0.62f, high * 0.9f, 0.12f).Move(0, high * 0.45f, radius * 0.93f)
                .Of(Stuff.Cloth, new(0.28f, 0.23f, 0.2f)));
    }

    /// <summary>Sharpened trunks side by side, along x.</summary>
    public static MeshSketch Palisade(float length, float height)
    {
        var palisade = new MeshSketch();
        // Rounds down, and the trunks then spread over the whole length: 4 m gives 9 trunks, 0.44
        // m apart. Below 0.42 m there are none, only the rails.
        var count = (int)(length / 0.42f);
        for (var i = 0; i < count; i++)
        {
            // Heights vary between 0.84 and 1 of the given one, by a sine instead of chance, so
            // equal arguments give equal fences.
            var high = height * (0.92f + 0.08f * MathF.Sin(i * 2.3f));
            palisade.Add(MeshSketch.Lathe([new(0.2f, -1), new(0.19f, high - 0.5f), new(0, high)], 5)
                .Move(((i + 0.5f) / count - 0.5f) * length, 0, 0.05f * MathF.Sin(i * 1.7f)));
        }
        // Has to come before the rails are added, because it sets the material of all that the
        // mesh holds so far.
        palisade.Of(Stuff.Wood);
        foreach (var y in new[] { height * 0.35f, height * 0.72f })
            palisade.Add(MeshSketch.Box(length, 0.16f, 0.12f).Move(0, y, 0.22f).Of(Stuff.Wood, pale));
        return palisade;
    }

    public static MeshSketch Stakes()
    {
        var stakes = MeshSketch.Box(4, 0.2f, 0.2f).Move(0, 0.75f, 0).Of(Stuff.Wood);
        // Each stake is turned about its own middle and only then lifted to the beam, so that
        // neighbours cross there. The lower ends reach about 0.12 m into the ground.
        for (var i = 0; i < 7; i++)
            stakes.Add(MeshSketch.Lathe([new(0.08f, -1.3f), new(0.08f, 0.95f), new(0, 1.3f)], 4)
                .Turn(Vector3.UnitX, i % 2 == 0 ? 48 : -48).Move((i - 3) * 0.58f, 0.75f, 0).Of(Stuff.Wood, pale));
        return stakes;
    }

    public static MeshSketch Brazier()
    {
        // The profile runs up the outside and over the rim to radius 0.44, where the coals fill
        // the opening. The coloured band is slightly wider than the bowl at its height, so it
        // isn't swallowed by it.
        var brazier = MeshSketch.Lathe([new(0.2f, 1), new(0.45f, 1.2f), new(0.50f, 1.42f), new(0.55f, 1.44f), new(0.55f, 1.50f),
            new(0.44f, 1.50f)], 9)
            .Of(Stuff.Plain, new(0.27f, 0.25f, 0.25f)).Add(Furnace.Coals(9, 0.40f, 0.14f).Move(0, 1.46f, 0))
            .Add(MeshSketch.Lathe([new(0.475f, 1.24f), new(0.485f, 1.30f)], 9).Of(Stuff.Plain, new(0.62f, 0.42f, 0.24f)));
        // A leg ends at radius 0.26 and height 1.15, inside the bowl, which hides its upper end.
        for (var leg = 0; leg < 3; leg++)
            brazier.Add(MeshSketch.Tube([new(0.5f, -0.1f, 0), new(0.26f, 1.15f, 0)], 0.04f, 4)
                .Turn(Vector3.UnitY, leg * 120)
                .Of(Stuff.Plain, new(0.27f, 0.25f, 0.25f)));
        return brazier;
    }

    public static MeshSketch Fire()
    {
        var fire = MeshSketch.Sphere(0.3f, 7, 4).Scale(1, 0.5f, 1).Move(0, 0.06f, 0).Of(Stuff.Plain, new(1.3f, 0.56f, 0.24f));
        // Moved out first and turned afterwards, so the nine stones go around the fire in steps of
        // 40 degrees. The growing scale makes them unequal.
        for (var i = 0; i < 9; i++)
            fire.Add(MeshSketch.Sphere(0.17f, 6, 4).Scale(1, 0.75f, 0.8f + 0.05f * i).Move(0.62f, 0.05f, 0).Turn(Vector3.UnitY, i * 40)
                .Of(Stuff.Plain, new(0.46f + 0.02f * (i % 4), 0.45f, 0.43f)));
        // The logs lean inwards and end just past the middle, so that they cross above the embers.
        for (var i = 0; i < 5; i++)
            fire.Add(MeshSketch.Tube([new(0.5f, 0.02f, 0), new(-0.06f, 0.42f, 0.05f)], 0.06f, 5).Turn(Vector3.UnitY, i * 72 + 15)
                .Of(Stuff.Wood, new(0.55f, 0.48f, 0.44f)));
        return fire;
    }

    /// <summary>A strong trunk at the side of a way through a fence.</summary>
    public static MeshSketch Post(float height) => MeshSketch.Lathe(
        [new(0.42f, -0.6f), new(0.36f, height - 0.7f), new(0, height)], 7).Of(Stuff.Wood)
        .Add(MeshSketch.Lathe([new(0.42f, height * 0.7f), new(0.40f, height * 0.7f + 0.5f)], 7).Of(Stuff.Lacquer));

    /// <summary>Arrows that missed, in a patch of three metres.</summary>
    public static MeshSketch Arrows(int seed)
    {
        var (arrows, chance) = (new MeshSketch(), new Random(seed));
        for (var i = 0; i < 6; i++)
        {
            // Steps of 2.4 radians, near the golden angle, with a radius that grows by the root of
            // i spread the arrows evenly: the first is in the middle, the last 1.34 m away.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The feathers end at 0.72, where the shaft ends. The two calls of chance belong to
            // this order; another call between them changes the patch of every seed.
            arrows.Add(MeshSketch.Box(0.018f, 0.8f, 0.018f).Move(0, 0.32f, 0).Of(Stuff.Wood, pale)
                .Add(new MeshSketch().Quad(new Vector3(-0.035f, 0.50f, 0), new(0.035f, 0.50f, 0), new(0.04f, 0.72f, 0),
                    new(-0.04f, 0.72f, 0)).Flat().Of(Stuff.Cloth, i % 2 == 0 ? canvas : new(0.72f, 0.30f, 0.24f)).Line())
                .Turn(Vector3.UnitX, 24 + 22 * chance.NextSingle()).Turn(Vector3.UnitY, 40 * chance.NextSingle())
                .Move(sin * 0.6f * MathF.Sqrt(i), 0, cos * 0.6f * MathF.Sqrt(i)));
        }
        return arrows;
    }

    /// <summary>A low stake with a pennant.</summary>
    public static MeshSketch Mark() => MeshSketch.Box(0.07f, 1.7f, 0.07f).Move(0, 0.65f, 0).Of(Stuff.Wood)
        .Add(new MeshSketch().Triangle(new(new(0, 1.45f, 0)), new(new(0, 0.95f, 0)), new(new(0.85f, 1.2f, 0.1f))).Flat()
            .Of(Stuff.Cloth, new(0.95f, 0.55f, 0.2f)).Line());
}
