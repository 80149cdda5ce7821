using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>The white horse of who leads an army, its harness in the colours of each people, and how it rears under him.</summary>
public sealed class Charger : Recipe
{
    const string Castle = "z005";

    /// <summary>Metres from the horse's place to that of its rider's model.</summary>
    static readonly Vector3 seat = new(0, 1.7f, -0.09f);

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/Folk/Round.cs", "src/ContentArt/People",
            "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        const int Triangles = 25000;                                          // many, since there is only one horse, in the middle of the picture
        var horse = SoulAnimals.Grow(Breeds.Charger, seat);
        output.Add(Castle, "Charger.prefab.glb", horse.File(horse.Model(Triangles)));
        HidePainter.Add(output, Castle, Breeds.Charger);
        var saddler = new Saddler(horse, horse.Shape(), seat);
        for (var tribe = 1; tribe <= 3; tribe++) output.Add(Castle, $"Harness {tribe}.prefab.glb",
            horse.File(saddler.Dress(tribe).Cover(PeopleModels.surface)));
        output.Add(Castle, "Rearing.anim.glb", new BeastDrawer(horse).Draw("Rearing", BeastActs.Rear));
        output.Add(Castle, "Rearing saddle.anim.xml", Saddle(horse, BeastActs.Rear));
    }

    /// <summary>Tells the game by keys in text where the saddle is during a motion: the rider's model stands there and turns with it.</summary>
    static string Saddle(Beast horse, BeastMotion motion)
    {
        const float Step = 0.1f;
        var (trunk, places, turns) = (horse.Rig.Joint(0), new List<string>(), new List<string>());
        for (var time = 0f; time < motion.Length + Step / 2; time += Step)
        {
            var stance = motion.At(Math.Min(time, motion.Length));
            var at = trunk + stance.Trunk * horse.Height + Marionette.Turn(stance.Turn).Rotate(seat - trunk);
            places.Add(FormattableString.Invariant($"{time:0.##}: {at.X:0.###} {at.Y:0.###} {at.Z:0.###}"));
            turns.Add(FormattableString.Invariant($"{time:0.##}: {stance.Turn.X:0.#} 0 0"));
        }
        return Folk.Round.Clip(("", "At", string.Join(", ", places)), ("", "Turn", string.Join(", ", turns)));
    }
}
