using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// Robbers from the hills, and the guards of gates. A gang has a chief, a masked swordsman and a brute; what it is dyed with tells
/// where it comes from.
/// </summary>
static partial class Bandit
{
    /// <summary>The people whose faces robbers have: those of the mountains are the roughest.</summary>
    const int Home = 3;

    /// <summary>
    /// The game's numbers of gangs, and what they wear. Number 0 is any other one. Nothing of it is white or bright: in a crowd of them,
    /// players are found by their robes.
    /// </summary>
    static readonly (int Kind, Dyes Dyes)[] gangs =
    [
        (0, Of("66302A", "2E2A2C", "84704F", "6B5B3E")),
        (3, Of("55643C", "37352C", "867650", "7C6A48")),
        (12, Of("70402C", "35302F", "94784C", "8A5A30")),
        (17, Of("574640", "282425", "76684F", "6A3028")),
        (22, Of("8A2A26", "3C2A26", "84684C", "B98A3E")),
        (27, Of("3A3440", "1E1C20", "6A6260", "9C2E28")),
    ];

    /// <summary>What each of a gang adds to its dyes, so that one tells them apart in a fight: a dull red, a grey green and a dark blue.</summary>
    static readonly Dyes[] own =
        [Of("A83226", "8A281E", "B8925C", "C49440"), Of("7E9070", "62745A", "C0B48A", "6A5638"), Of("2C4678", "223862", "A89468", "A03026")];

    const float Share = 0.8f;                                            // share of a gang's own dyes in the colours that it wears

    /// <summary>
    /// The game's numbers of guards, with what they wear: first the gates' guards of four peoples, then those of castles, whose numbers follow each
    /// other.
    /// </summary>
    static readonly (int Kind, Dyes Dyes, int Same)[] guards =
        [.. Enumerable.Range(0, 4).Select(static people => (665 + people, Dyes.Of(people + 1), 0)),
            (376, Of("4A4E56", "2E3036", "A8A498", "C9A24E"), 5)];

    /// <summary>Metres per second of somebody who runs.</summary>
    const float Run = 4.5f;

    /// <summary>
    /// The numbers of motions that only those have who fight as people do: what they do before somebody whom they fight, what a plain blow
    /// does to them, what an art does that sweeps them away, what a heavy blow does, and what one does that goes to a fellow.
    /// </summary>
    const int Threatens = 8, Reels = 10, Flies = 11, IsTossed = 12, Shies = 13;

    /// <summary>
    /// How tall each of a gang is against a man. None is just as tall: he would lack the node that holds the size, and with it the way to
    /// his bones in the motions that all share.
    /// </summary>
    static readonly float[] sizes = [1.04f, 0.98f, 1.07f];

    /// <summary>The measures of the brute; the others of a gang have a man's.</summary>
    static readonly Bulk broad = new(1.10f, 1.04f, 1.10f);

    static Dyes Of(string cloth, string deep, string light, string accent) =>
        new(Dyes.Hex(cloth), Dyes.Hex(deep), Dyes.Hex(light), Dyes.Hex(accent));

    static Dyes Mixed(Dyes shared, Dyes own) => new(Color.Lerp(shared.Tribe, own.Tribe, Share), Color.Lerp(shared.Deep, own.Deep, Share),
        Color.Lerp(shared.Light, own.Light, Share), Color.Lerp(shared.Accent, own.Accent, Share));

    public static void Make(ContentOutput output, string bundle)
    {
        var character = new Character(output, bundle, man, sizes[0]);
        character.Paint(PeopleModels.surface, Home);
        Brute.Paint(output, bundle);
        Parallel.ForEach(gangs.SelectMany(static _ => Enumerable.Range(0, sizes.Length), static (gang, fellow) => (gang, fellow)), one =>
        {
            var ((kind, shared), fellow) = one;
            var dyes = Mixed(shared, own[fellow]);
            var isBrute = fellow == 2;
            var robber = new Character(output, bundle, isBrute ? broad.Of(man) : man, sizes[fellow])
                { Tolerance = 0.0012f, Hung = [("R Weapon", Gleam())] };
            var worn = fellow switch { 0 => Chief(dyes), 1 => Masked(dyes), _ => Brute.Dress(dyes) };
            (string, MeshSketch, Surface)[] parts = [("Mesh", worn, OnRobber(PeopleModels.surface)),
                .. isBrute ? [("Body", Brute.Body(), OnRobber(Brute.Skin))] : Array.Empty<(string, MeshSketch, Surface)>()];
            if (isBrute) foreach (var (_, mesh, _) in parts) broad.Fit(mesh, man.Rig);
            robber.Model(Monsters.ModelFile(bundle, kind, fellow), parts);
        });
        Parallel.ForEach(guards, guard =>
        {
            var model = character.Model(Monsters.ModelFile(bundle, guard.Kind), ("Mesh", Guard(guard.Dyes), OnRobber(PeopleModels.surface)));
            for (var next = 1; next <= guard.Same; next++) output.Add(bundle, Monsters.ModelFile(bundle, guard.Kind + next), model);
        });
        Move(character);

        static Surface OnRobber(Surface surface) => surface.OnMonster(new(0.30f, 0.22f, 0.16f));
    }

    /// <summary>A breath of light behind the blade, softer than what a player's own blows leave.</summary>
    static ModelNode Gleam() =>
        man.Wake(new(0, 0.16f, 0), new(0, 0.78f, -0.06f), size: 1, "SparkGlow", ("F4F8FFC0", "D8E4FF00"), slowest: 5, seconds: 0.2f);

    static void Move(Character character)
    {
        var (first, stride) = (Brigand.Gang[0], new Puppet(character.Figure).Stride);
        Monsters.MoveFighter(character, first.Style, walk: 1.5f, run: Run, death: first.Fall, hurt: first.Stagger, charge: first.Charging);
        character.Move(first.Threaten(first.Guard), Threatens);
        character.Move(first.Reel(first.Guard), Reels);
        character.Move(first.Flight, Flies);
        character.Move(first.Toss, IsTossed);
        character.Move(first.Shy, Shies);
        foreach (var (way, other) in Brigand.Gang.Index().Skip(1))
        {
            character.MoveOther(other.Wait(other.Guard), 2, way);
            character.MoveOther((Gait.Run with { Speed = Run }).On(stride, other.Charging), 4, way);
            character.MoveOther(other.Attack(Monsters.AttackHit), 5, way);
            character.MoveOther(other.Stagger, 6, way);
            character.MoveOther(other.Fall, 7, way);
            character.MoveOther(other.Threaten(other.Guard), Threatens, way);
            character.MoveOther(other.Reel(other.Guard), Reels, way);
            character.MoveOther(other.Flight, Flies, way);
            character.MoveOther(other.Toss, IsTossed, way);
            character.MoveOther(other.Shy, Shies, way);
        }
        foreach (var (kind, _, same) in guards)
            for (var next = 0; next <= same; next++)
                foreach (var motion in new[] { 2, Threatens }) character.MoveOwn(Gestures.Guard(Brigand.Sentry), motion, kind + next);
    }

    static MeshSketch Guard(Dyes dyes)
    {
        var robe = new Robe(0, Tribe, Deep, Iron, Leather, Iron, Sleeve.Wrapped, 0.52f, Shoulder: Shoulder.Plates, Chest: Chest.Plates);
        var hat = new Hat(man, head);
        return head.Build(3, skin).Add(robe.Make(tailor, dyes, skin))
            .Add(new Legwear(0, Black, 1.2f, Footwear.Greaves, Deep, Iron).Make(tailor, dyes, skin))
            .Add(new Weapon(man, tribe: 1, kind: 2).Make(0, dyes)).Add(hat.Hair(7, dyes)).Add(hat.Make(7, dyes));
    }
}
