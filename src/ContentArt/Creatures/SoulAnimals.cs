using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// The ten animals that follow people while they are young and carry them when they are grown, with their gear.
/// </summary>
public sealed class SoulAnimals : Recipe
{
    const float RunSpeed = 5, RideSpeed = 13, ItemSpeed = 3;

    /// <summary>The game's numbers for the young and the grown animals, and for the gear that any rider has.</summary>
    const int Young = 1, Grown = 2, PlainGear = 2;

    /// <summary>The number of the fox, which the screen that shows a hatched animal draws at a tenth of the others' scale.</summary>
    const int Fox = 7;

    /// <summary>Seconds between the gallop's strides; the riders' motions have the same.</summary>
    const float Stride = 0.6f;

    /// <summary>Metres from each animal's place to that of its rider's model, in the order of the animals' numbers.</summary>
    static readonly Vector3[] seats =
    [
        new(0, 1.68f, 0), new(0, 1.6f, -0.08f), new(0, 1.7f, 0), new(0, 1.7f, -0.09f), new(0, 1.6f, -0.09f),
        new(0, 1.75f, 0),
        new(0, 1.67f, -0.08f), new(0, 1.55f, -0.08f), new(0, 1.68f, 0), new(0, 1.7f, -0.09f),
    ];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output) => Parallel.For(0, Breeds.Souls.Length * 2, i =>
    {
        var type = i / 2 + 1;
        if (i % 2 == 0) MakeYoung(output, type);
        else MakeGrown(output, type);
        HidePainter.Add(output, Bundle(type, i % 2 == 0 ? Young : Grown), Breeds.Souls[i / 2]);
    });

    static string Bundle(int type, int level) => $"b{type + level * 10 - 10:D2}";

    static void MakeYoung(ContentOutput output, int type)
    {
        var beast = new Beast(Breeds.Souls[type - 1].Young with { Magnified = type == Fox ? 1 : 10 });
        var bundle = Bundle(type, Young);
        output.Add(bundle, $"B_{type:D3}_G_{Young:D3}.prefab.glb", beast.File(beast.Model(2850), "AnimalActor"));

        var acts = new BeastActs(beast);
        Draw(output, bundle, beast, acts.Idle, acts.LookAround, acts.Eat, BeastGait.At(beast, ItemSpeed),
            BeastGait.At(beast, RunSpeed), acts.Appear, acts.Vanish);
    }

    static void MakeGrown(ContentOutput output, int type)
    {
        var seat = seats[type - 1];
        var beast = Grow(Breeds.Souls[type - 1], seat);
        var bundle = Bundle(type, Grown);
        output.Add(bundle, "Animal.prefab.glb", beast.File(beast.Model(beast.IsHorse ? 13000 : 5600)));

        var saddler = new Saddler(beast, beast.Shape(), seat);
        output.Add(bundle, $"B_{type:D3}_G_{Grown:D3}_{PlainGear:D2}.prefab.glb", beast.File(saddler.Plain()));
        for (var tribe = 1; tribe <= 3; tribe++)
            output.Add(bundle, $"02_{type:D2}_{tribe:D2}.glb", beast.File(saddler.Dress(tribe)));

        var acts = new BeastActs(beast);
        Draw(output, bundle, beast, acts.Idle, Gallop(beast), acts.Die);
    }

    internal static BeastMotion Gallop(Beast beast)
    {
        const float Bounce = 0.065f;
        return beast.IsHorse ? HorseGallop.On(beast, Stride, RideSpeed, Bounce)
            : (BeastGait.Gallop with { Seconds = Stride, Carrying = 0.155f, Bounce = Bounce / beast.Height }).On(beast, RideSpeed);
    }

    /// <summary>The grown animal, as large as its back must be high for the rider to sit on the saddle.</summary>
    internal static Beast Grow(Breed breed, Vector3 seat)
    {
        const float Saddle = 0.075f;
        var unit = new Beast(breed with { Height = 1 });
        var (inside, up) = unit.FromTrunk(0, 0);
        return new(breed with { Height = (seat.Y - Saddle) / unit.Shape().Above(inside, up, 0).Y });
    }

    static void Draw(ContentOutput output, string bundle, Beast beast, params ReadOnlySpan<BeastMotion> motions)
    {
        var drawer = new BeastDrawer(beast);
        for (var i = 0; i < motions.Length; i++)
        {
            var name = $"A_{i + 1:D3}";
            output.Add(bundle, $"{name}.anim.glb", drawer.Draw(name, motions[i]));
        }
    }
}
