/*
 * Fills the canyon's bundle with its villagers, a camel, the loads it can carry and two clips.
 * Load builds each cargo on the camel's own shape: it starts with Carpet, hangs goods and ropes
 * from a point on the back, ties all that to the spine and only then adds Finery for head and
 * neck. Most places are found by sending a ray out from inside the body to its surface, so they
 * follow the breed's form.
 */
using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Folk;

/// <summary>Traders who rest in the red canyon, and the camels that carry their goods. The canyon itself says where everybody is.</summary>
public sealed class Caravaners : Recipe
{
    const string Canyon = "z022";

    /// <summary>Metres per second of a camel's walk; porters have the same.</summary>
    const float Speed = 1.4f;

    /// <summary>
    /// These must equal names in Villager.All; one that matches nothing is left out without an
    /// error.
    /// </summary>
    static readonly string[] people =
        ["Musician", "Listener", "Small listener", "Talker", "Onlooker", "Haggler", "Hawker", "Guide", "Gazer", "Standard bearer", "Porter",
            "Gardener"];

    /// <summary>The cloths of each kind of goods: bales, jars and rolled carpets.</summary>
    static readonly Color[][] loads =
    [
        [Hex("B8402C"), Hex("2F7C84"), Hex("D8A040"), Hex("E8D8B4")], [Hex("2C5A78"), Hex("C87840"), Hex("B86830"), Hex("D8C08C")],
        [Hex("5C7A3C"), Hex("A8343C"), Hex("6C4484"), Hex("E0B060")],
    ];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        Villager.Settle(output, Canyon, tribe: 1, Villager.All.Where(static who => people.Contains(who.Name)));
        // Body, loads and clips all come from this one beast, so that they share its rig.
        var camel = new Beast(Breeds.Camel);
        output.Add(Canyon, "Camel.prefab.glb", camel.File(camel.Model(6500)));
        // A further row in loads would give a further file, but Load would shape its goods as
        // rolled carpets, its default case. Each row needs four cloths, since the indices 0 to 3
        // are all used.
        for (var kind = 0; kind < loads.Length; kind++) output.Add(Canyon, $"Load {kind + 1}.prefab.glb", camel.File(Load(camel, kind)));
        output.Add(Canyon, "Camel.anim.glb", new BeastDrawer(camel).Draw("Walk", BeastGait.At(camel, Speed)));
        output.Add(Canyon, "Resting camel.anim.glb", new BeastDrawer(camel).Draw("Watch", new BeastActs(camel).Watch));
        HidePainter.Add(output, Canyon, Breeds.Camel);
    }

    /// <summary>The way of a rope around a bale: metres out from its middle, and up.</summary>
    static readonly Vector2[] rope = [new(0.06f, 0.29f), new(0.20f, 0.10f), new(0.19f, -0.16f), new(-0.02f, -0.29f)];

    /// <summary>The load: a carpet between the humps, goods on both sides, and some on top.</summary>
    static MeshSketch Load(Beast camel, int kind)
    {
        var (clay, high, cloths) = (camel.Shape(), camel.Height, loads[kind]);
        var (inside, up) = camel.FromTrunk(Middle, 0);
        // Two centimetres above the surface; carpet apart, the goods, ropes and top pieces are
        // placed from here.
        var back = clay.Above(inside, up, 0.02f);
        var load = Carpet(camel, clay, cloths);
        foreach (var side in new[] { 1f, -1f })
        {
            // These distances grow with the camel's height, whereas the goods' own sizes are fixed
            // in metres.
            var middle = back + new Vector3(side * 0.245f * high, -0.165f * high, 0);
            var goods = kind switch
            {
                0 => MeshSketch.Sphere(1, 12, 8).Bend(Packed).Scale(0.19f, 0.28f, 0.50f).Smooth(70),
                1 => Jar().Move(0, 0, -0.27f).Add(Jar().Move(0.02f, -0.03f, 0.27f)),
                _ => Roll(0.15f).Move(0, 0.12f, 0).Add(Roll(0.13f).Move(0.05f, -0.15f, 0.06f)),
            };
            // Turned before it is moved, so that it tilts about its own middle; the sign of the
            // side makes both sides lean in mirrored ways.
            load.Add(goods.Turn(Vector3.UnitZ, side * 9).Move(middle)
                .Wear(kind == 1 ? Pattern.Plain : Pattern.Weave, side > 0 ? cloths[1] : cloths[2]));
            // Two ropes on each side run from above the back down around the goods. Their points
            // are the same for all kinds and are not tilted with the goods.
            foreach (var z in new[] { -0.24f, 0.24f })
                load.Add(MeshSketch.Tube([back + new Vector3(0, 0.04f, z),
                    .. rope.Select(at => middle + new Vector3(side * at.X, at.Y, z))], 0.02f, 5)
                    .Wear(Pattern.Grip, cloths[3]));
        }
        // Two rolls lie across the back. Their thickness follows their height above it (0.92 *
        // 0.15 = 0.138), so a higher one is also thicker. Jars skip the first roll, because a bale
        // takes its place on top.
        foreach (var (half, above, ahead, cloth) in new[] { (0.48f, 0.15f, 0.03f, cloths[1]),
            (0.42f, 0.12f, -0.22f, cloths[3]) }.Skip(kind == 1 ? 1 : 0))
            load.Add(MeshSketch.Tube([back + new Vector3(-half, above, ahead), back + new Vector3(half, above, ahead)], 0.92f * above, 10)
                .Wear(Pattern.Weave, cloth));
        if (kind == 1) load.Add(MeshSketch.Sphere(1, 12, 8).Bend(Packed).Scale(0.34f, 0.20f, 0.24f).Smooth(70)
            .Move(back + new Vector3(0, 0.20f, 0.10f)).Wear(Pattern.Brocade, cloths[3]));
        // Finery is added after Bind, or its head and neck pieces would be tied to the spine too.
        // Cover comes last and so reaches everything.
        return load.Bind(camel.Rig["Spine"]).Add(Finery(camel, clay, cloths)).Cover(PeopleModels.surface);

        static MeshSketch Jar() =>
            MeshSketch.Lathe([new(0.10f, -0.32f), new(0.21f, -0.10f), new(0.22f, 0.06f), new(0.12f, 0.24f), new(0.14f, 0.32f),
                new(0, 0.33f)], 12).Smooth(60);

        static MeshSketch Roll(float thick) => MeshSketch.Tube([new(0, 0, -0.66f), new(0, 0, 0.66f)], thick, 10);
    }

    /// <summary>The carpet between the humps, which hangs far down on both sides.</summary>
    static MeshSketch Carpet(Beast camel, Clay clay, Color[] cloths)
    {
        const int Reach = 100, Steps = 8;                                                      // degrees that it hangs down on each side
        const float Narrow = 0.40f, Wide = 0.78f, Hem = 0.08f;                                  // between the humps, and below them
        // Seventeen rays, 12.5 degrees apart, from -100 to 100; 0 points up from the back.
        var rays = Enumerable.Range(-Steps, Steps * 2 + 1).Select(i => camel.FromTrunk(Middle, i * Reach / (float)Steps)).ToArray();
        var carpet = clay.Band(rays, WidthAt, 0.030f, -1, -0.5f, 0, 0.5f, 1).Wear(Pattern.Brocade, cloths[0]);
        // A hem along the front and the back edge. Its middle lies half a hem inside the edge: at
        // the top (0.40 - 0.08) / 2 = 0.16, so it ends at 0.20, half the carpet's width. It must
        // use the same WidthAt as the carpet to stay on its edge.
        foreach (var ahead in new[] { -1, 1 })
            carpet.Add(clay.Band([.. rays.Select((ray, i) =>
                (ray.Inside + new Vector3(0, 0, ahead * (WidthAt(i / (Steps * 2f)) - Hem) / 2), ray.Way))],
                static _ => Hem, 0.036f).Wear(Pattern.Weave, cloths[3]));
        // Seven tassels, 0.12 apart, reach 0.37 to either end and so stay within the half width of
        // 0.39. They hang two degrees before the carpet's end on one side; Double supplies the
        // other side.
        for (var i = 0; i < 7; i++)
        {
            var (inside, way) = camel.FromTrunk(Middle, Reach - 2);
            var at = clay.Above(inside + new Vector3(0, 0, (i - 3) * Wide / 6.4f), way, 0.035f);
            carpet.Add(Tassel(0.15f, i % 2 == 0 ? cloths[3] : cloths[1]).Move(at).Double());
        }
        return carpet;

        // A share of 0.5 is the top. The carpet stays narrow up to 0.18 from there (36 degrees)
        // and is fully wide from 0.38 (76 degrees); at a share of 0.25 the blend is 0.35 and the
        // width 0.53.
        static float WidthAt(float share) => Geometry.Lerp(Narrow, Wide, Math.Clamp(MathF.Abs(share - 0.5f) * 5 - 0.9f, 0, 1));
    }

    /// <summary>The middle of the goods between the humps, as a share of the height along the body.</summary>
    const float Middle = -0.015f;

    /// <summary>
    /// The top is at the origin and the rest hangs below, so moving a tassel puts its upper end at
    /// the given place.
    /// </summary>
    static MeshSketch Tassel(float length, Color dye) => MeshSketch.Lathe([new(length * 0.26f, -length), new(length * 0.20f, -length * 0.5f),
        new(length * 0.09f, -length * 0.26f), new(length * 0.17f, -length * 0.13f), new(0, 0)], 7).Smooth(70).Wear(Pattern.Hair, dye).Fine();

    /// <summary>
    /// Straps and balls for the head, then a collar with tassels and a bell for the neck.
    /// </summary>
    static MeshSketch Finery(Beast camel, Clay clay, Color[] cloths)
    {
        const float Band = 0.042f;
        // The seventeenth ray repeats the first, which closes the strap around the muzzle.
        var finery = clay.Band([.. Enumerable.Range(0, 17).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 16);
            return camel.FromHead(sin, cos, 0, 0.62f);
        })], static _ => Band, 0.010f).Wear(Pattern.Weave, cloths[0]);
        var (muzzle, temple) = (camel.FromHead(1, 0.02f, 0, 0.62f), camel.FromHead(1, 0.30f, 0, 0.18f));
        // The strap climbs from the muzzle past the temple and ends at the middle of the head,
        // where its doubled half meets it.
        finery.Add(clay.Band([muzzle, camel.FromHead(1, -0.20f, 0, 0.46f),
            camel.FromHead(1, -0.20f, 0, 0.30f), temple,
            camel.FromHead(0.6f, 1, 0, 0.14f), camel.FromHead(0, 1, 0, 0.14f)], static _ => Band * 0.8f, 0.010f)
            .Wear(Pattern.Weave, cloths[0]).Double(camel.Rig));
        foreach (var (ray, size) in new[] { (muzzle, 0.034f), (temple, 0.042f), (camel.FromHead(0.5f, 1, 0, 0.34f), 0.036f) })
            finery.Add(MeshSketch.Sphere(size, 8, 5).Wear(Pattern.Hair, cloths[1]).Move(clay.Above(ray.Inside, ray.Way.Normalized(), size * 0.5f))
                .Bind(camel.Rig["Head"]).Double(camel.Rig));

        // The second point only serves to give the neck's direction. Crossing the sideways axis
        // with it yields a front at right angles to the neck; for an upright neck that is straight
        // ahead.
        var (at, next) = (camel.OnCamelNeck(0.36f) * camel.Height, camel.OnCamelNeck(0.42f) * camel.Height);
        var front = Vector3.Cross(Vector3.UnitX, (next - at).Normalized());
        var around = Enumerable.Range(0, 17).Select(i => (at, Around(front, i * MathF.Tau / 16))).ToArray();
        finery.Add(clay.Band(around, static _ => 0.085f, 0.045f).Wear(Pattern.Brocade, cloths[0]));
        // Zero is left out to keep the front free for the bell. Steps of 0.36 radians end at 1.44,
        // about 83 degrees, so the tassels stay on the front half, and their colours match on both
        // sides.
        foreach (var i in new[] { -4, -3, -2, -1, 1, 2, 3, 4 })
            finery.Add(Tassel(0.17f, i % 2 == 0 ? cloths[3] : cloths[1]).Move(clay.Above(at, Around(front, i * 0.36f), 0.055f)).Bind(clay.BonesAt));
        finery.Add(MeshSketch.Lathe([new(0.062f, -0.16f), new(0.050f, -0.09f), new(0.030f, -0.04f), new(0, -0.02f)], 10).Smooth(60)
            .Wear(Pattern.Metal, brass).Move(clay.Above(at, front, 0.060f)).Bind(clay.BonesAt));
        return finery;

        static Vector3 Around(Vector3 front, float turn)
        {
            // A turn of 0 gives the front, a quarter turn the sideways axis.
            var (sin, cos) = MathF.SinCos(turn);
            return front * cos + Vector3.UnitX * sin;
        }
    }

    static readonly Color brass = Hex("D8A648");

    /// <summary>Moves a point of a ball to that of a bale.</summary>
    static Vector3 Packed(Vector3 point)
    {
        return new(Square(point.X), Square(point.Y), Square(point.Z));

        // Raises shares below 1, so 0.5 becomes 0.66 while 0 and 1 stay, which pushes the ball's
        // round parts out towards corners. The sign is taken off first because a negative number
        // to a broken power is not a number.
        static float Square(float share) => MathF.Sign(share) * MathF.Pow(MathF.Abs(share), 0.6f);
    }
}
