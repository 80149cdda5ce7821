using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// What people fight: a boar, a bandit, a spirit, an ogre and a boss, under the game's model numbers 2 to 6, and a wolf.
/// The game shows no effects with number 1.
/// Every normal attack lands on the same frame, every skill on another one.
/// </summary>
public sealed class Monsters : Recipe
{
    const int AttackHit = 15, SkillHit = 18;

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output) => Parallel.Invoke(
        () => MakeBeast(output, 17, wolf, acts => acts.Pounce(SkillHit)),
        () => MakeBeast(output, 2, boar, acts => acts.Toss(SkillHit)),
        () => new Bandit(output, Bundle(3)).Make(),
        () => new Spirit(output, Bundle(4)).Make(),
        () => new Ogre(output, Bundle(5)).Make(),
        () => new Warlord(output, Bundle(6)).Make(),
        () => MakeDragon(output));

    static string Bundle(int number) => $"m{number:D3}";

    internal static string ModelFile(string bundle) => $"M_{bundle[1..]}_000_OBJECT.prefab.glb";

    /// <summary>A starved wolf, dark as ink but for its eyes.</summary>
    static readonly Breed wolf = Breeds.Wolf with
    {
        Height = 0.95f, Loin = 0.29f, Whiskers = 0.20f, Crest = 0.15f, Shag = 0.19f, IsWild = true,
        Coat = new() { Back = Hex("2A2D34"), Side = Hex("5E636C"), Belly = Hex("AAA69C"), Feet = Hex("3A3E46"),
            Hair = Hex("4A4F58"), Tip = Hex("22242A"), Eye = Hex("FFB02C") },
    };

    static readonly Breed boar = Breeds.Boar with { Height = 0.92f, Crest = 0.19f, Stands = 0.7f, IsWild = true };

    /// <summary>What the master of the nine arts turns into: scales like cooled lava, with the fire still in them.</summary>
    static readonly Breed dragon = Breeds.Dragon with
    {
        Height = 2.5f, IsWild = true, Stands = 0.85f, Crest = 0.30f, Mane = 0.24f, Whiskers = 0.28f,
        Coat = Breeds.Dragon.Coat with { Back = Hex("3A2428"), Side = Hex("7A3A30"), Belly = Hex("F09A48"), Feet = Hex("4A2A28"),
            Hair = Hex("E8642C"), Tip = Hex("8E1F1A"), Eye = Hex("FFD26A"), Nose = Hex("1E181C"), Claw = Hex("D8B070") },
    };

    static void MakeBeast(ContentOutput output, int number, Breed breed, Func<BeastActs, BeastMotion> skill)
    {
        var (bundle, beast) = (Bundle(number), new Beast(breed));
        output.Add(bundle, ModelFile(bundle), beast.File(beast.Model(3500)));
        HidePainter.Add(output, bundle, breed.Coat.Hide);

        var (acts, drawer) = (new BeastActs(beast), new BeastDrawer(beast));
        Move(output, bundle, drawer, acts.Appear, 1);
        Move(output, bundle, drawer, acts.Idle, 2);
        Move(output, bundle, drawer, BeastGait.At(beast, 1.5f), 3);
        Move(output, bundle, drawer, BeastGait.At(beast, 6), 4);
        Move(output, bundle, drawer, acts.Bite(AttackHit), 5);
        Move(output, bundle, drawer, acts.KnockBack, 6);
        Move(output, bundle, drawer, acts.Die, 7);
        Move(output, bundle, drawer, skill(acts), 101, 102);
    }

    /// <summary>He appears, strikes the whole arena at once, charges, and turns back.</summary>
    static void MakeDragon(ContentOutput output)
    {
        const int quakes = 91;                                           // the frame, with which the game reckons
        var (bundle, beast) = (Bundle(319), new Beast(dragon));
        output.Add(bundle, ModelFile(bundle), beast.File(beast.Model(6200)));
        HidePainter.Add(output, bundle, dragon.Coat.Hide);

        var (acts, drawer) = (new BeastActs(beast), new BeastDrawer(beast));
        Move(output, bundle, drawer, acts.Appear, 746);
        Move(output, bundle, drawer, acts.Quake(quakes), 747);
        Move(output, bundle, drawer, BeastGait.At(beast, 15), 748);
        Move(output, bundle, drawer, acts.Vanish, 749);
    }

    static void Move(ContentOutput output, string bundle, BeastDrawer drawer, BeastMotion motion, params ReadOnlySpan<int> numbers)
    {
        var clip = drawer.Draw($"A_{numbers[0]:D3}", motion);
        foreach (var name in numbers) output.Add(bundle, $"A_{name:D3}.anim.glb", clip);
    }

    /// <summary>What everyone does who fights on two legs with a weapon in hand.</summary>
    /// <param name="walk">Metres per second that the world passes by a person of the figure's own size.</param>
    /// <param name="death">How it dies, if not as people do.</param>
    internal static void MoveFighter(Character character, Style style, float walk, float run, Motion? death = null)
    {
        var (stride, guard) = (new Puppet(character.Figure).Stride, style.Guard);
        character.Move(Ready(Gestures.Appear), 1);
        character.Move(Gestures.Breathe(guard, 3.4f), 2);
        character.Move((Gait.Walk with { Speed = walk }).On(stride, Carry), 3);
        character.Move((Gait.Run with { Speed = run }).On(stride, Carry), 4);
        character.Move(Fight.Attack(style, [AttackHit], 0), 5);
        character.Move(Ready(Gestures.KnockBack), 6);
        character.Move(Ready(death ?? Gestures.Die), 7);
        character.Move(Fight.Attack(style, [SkillHit], 2), 101, 102);

        Pose Carry(float phase, Pose pose) => PeopleMotions.Armed(phase, pose, guard);

        // People put their weapons on their backs for this; fighters keep them in hand.
        Motion Ready(Motion motion) => motion.With((_, pose) => pose with { Weapon = guard.Weapon });
    }
}
