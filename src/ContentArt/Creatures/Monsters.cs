using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// The monsters of the game's model numbers 2 and 4 to 6: a boar, a spirit, an ogre and a boss; a wolf as well. Number 3 are <see cref="Robbers"/>,
/// and with number 1 the game shows no effects. Every normal attack lands on the same frame, every skill on another one.
/// </summary>
public sealed class Monsters : Recipe
{
    internal const int AttackHit = 15;
    const int SkillHit = 18;

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output) => Parallel.Invoke(
        () => MakeBeast(output, 17, WildBreeds.Wolves, static acts => new(acts.Lurk, acts.KnockBack, acts.Die, acts.Pounce(SkillHit))),
        () => MakeBeast(output, 2, WildBreeds.Boars, static acts => new(acts.Scrape, acts.ShrugOff, acts.Plough, acts.Toss(SkillHit))),
        () => new Spirit(output, Bundle(4)).Make(),
        () => Ogre.Make(output, Bundle(5)),
        () => Warlord.Make(output, Bundle(6)),
        () => MakeDragon(output));

    static string Bundle(int number) => $"m{number:D3}";

    /// <param name="kind">The number of a monster that looks different from others with the same motions.</param>
    /// <param name="fellow">The number of one among a kind whose fellows differ, from 0.</param>
    internal static string ModelFile(string bundle, int kind = 0, int fellow = 0) =>
        $"M_{bundle[1..]}_{kind:D3}_OBJECT{(fellow > 0 ? $"_{fellow}" : "")}.prefab.glb";

    /// <summary>The motions that each breed has of its own.</summary>
    readonly record struct Manners(BeastMotion Idle, BeastMotion Hurt, BeastMotion Death, BeastMotion Skill);

    /// <summary>Writes all kinds of a breed and the motions that they share.</summary>
    static void MakeBeast(ContentOutput output, int number, (int Kind, Breed Breed)[] kinds, Func<BeastActs, Manners> mannersOf)
    {
        var (bundle, beast) = (Bundle(number), new Beast(kinds[0].Breed));
        Parallel.ForEach(kinds.SelectMany(static look => WildBreeds.Pack(look.Breed).Index(),
            static (look, one) => (look.Kind, one.Index, one.Item)), one =>
        {
            var own = new Beast(one.Item);
            output.Add(bundle, ModelFile(bundle, one.Kind, one.Index), own.File(own.Model(9000), gaze: own.Gaze()));
        });
        HidePainter.Add(output, bundle, kinds[0].Breed.Coat.Hide);

        var (acts, drawer) = (new BeastActs(beast), new BeastDrawer(beast));
        var manners = mannersOf(acts);
        Move(output, bundle, drawer, acts.Appear, 1);
        Move(output, bundle, drawer, manners.Idle, 2);
        Move(output, bundle, drawer, BeastGait.At(beast, 1.5f), 3);
        Move(output, bundle, drawer, BeastGait.At(beast, 6), 4);
        Move(output, bundle, drawer, acts.Bite(AttackHit), 5);
        Move(output, bundle, drawer, manners.Hurt, 6);
        Move(output, bundle, drawer, manners.Death, 7);
        Move(output, bundle, drawer, manners.Skill, 101, 102);
    }

    /// <summary>Writes the boss of the nine arts, a dragon that appears, strikes the whole arena at once, charges, and turns back.</summary>
    static void MakeDragon(ContentOutput output)
    {
        const int quakes = 91;                                           // the frame of the blow, which the game knows
        var (bundle, beast) = (Bundle(319), new Beast(WildBreeds.Dragon));
        output.Add(bundle, ModelFile(bundle), beast.File(beast.Model(12000), gaze: beast.Gaze()));
        HidePainter.Add(output, bundle, WildBreeds.Dragon.Coat.Hide);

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

    /// <summary>Writes the motions of everyone who fights on two legs with a weapon in hand.</summary>
    /// <param name="walk">Metres per second that the world passes by a person of the figure's own size.</param>
    /// <param name="death">How it dies, if not as people do.</param>
    /// <param name="arrival">How it comes into the world, if not as people do.</param>
    /// <param name="idle">How it waits, if not in its guard.</param>
    /// <param name="hurt">How it takes a heavy blow, if not as people do.</param>
    /// <param name="charge">How it runs, if not as people do.</param>
    /// <param name="posture">How it carries itself on its way, if not as people do.</param>
    internal static void MoveFighter(Character character, Style style, float walk, float run, Motion? death = null, Motion? idle = null,
        Motion? arrival = null, Func<Pose, Pose>? posture = null, Motion? hurt = null,
        Func<float, Pose, Pose>? charge = null)
    {
        var (stride, guard) = (new Puppet(character.Figure).Stride, style.Guard);
        character.Move(Ready(arrival ?? Gestures.Appear), 1);
        character.Move(idle ?? Gestures.Guard(guard), 2);
        character.Move((Gait.Walk with { Speed = walk }).On(stride, Carry), 3);
        character.Move((Gait.Run with { Speed = run }).On(stride, charge ?? Carry), 4);
        character.Move(Fight.Attack(style, [AttackHit], 0), 5);
        character.Move(Ready(hurt ?? Gestures.KnockBack), 6);
        character.Move(Ready(death ?? Gestures.Die), 7);
        character.Move(Fight.Attack(style, [SkillHit], 2), 101, 102);

        Pose Carry(float phase, Pose pose)
        {
            var carried = PeopleMotions.Armed(phase, pose, guard);
            return posture is null ? carried : posture(carried);
        }

        // People put their weapons on their backs for this; fighters keep them in hand.
        Motion Ready(Motion motion) => motion.With((_, pose) => pose with { Weapon = guard.Weapon });
    }
}
