/*
 * Carries out what a bout or the fighter's own routine orders, and picks the motions for it. Begin
 * must come first, as it sets the player and the walker that nearly everything else uses. Stroll
 * acts only while IsTaken is false; a bout takes the fighter over by that flag and then calls the
 * same methods. Single motions go through Act, while Step watches the walker and chooses the
 * motions for going, leaping, landing and standing.
 */
using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>One of the meadow's people, who strolls about and practises until someone wants to fight.</summary>
public sealed class MeadowFighter : Component
{
    const float WalkSpeed = 1.4f, RunSpeed = 5, FastSpeed = 7;
    const string Walk = "A_Walk", GetUp = "A_GetUp";

    static readonly string[] names = [.. Enumerable.Range(0, 114).Select(static number => $"A_{number:D3}")];

    MeadowCrowd crowd = null!;
    MeadowWalker walker = null!;
    ClipPlayer player = null!;
    int tribe, weapon;
    bool isResting;
    string gait = "";
    /// <summary>
    /// Step compares with this to start a motion only when the kind of movement changes.
    /// </summary>
    string? travel;                      // the motion that goes with the way, while there is one

    /// <summary>Whether the fighter takes part in a bout and does nothing of his own.</summary>
    public bool IsTaken { get; set; }

    /// <summary>
    /// True only in the pause between two acts of Stroll, so nobody is called away in the middle of
    /// a practice or a walk.
    /// </summary>
    public bool IsIdle => isResting && !IsTaken;

    /// <summary>Whether the weapon is drawn.</summary>
    public bool IsArmed { get; set; }

    /// <summary>Metres at which the fighter's blows land.</summary>
    public float Reach { get; private set; }

    public bool IsUnderway => walker.IsGoing || walker.IsLeaping;

    public Vector3 Position => walker.Position;

    /// <summary>
    /// These are indices into names, for a weapon from 1 to 3. Weapon 2 gives guard 4, draw 11,
    /// sheathe 14, attacks 20 to 22 and block 29.
    /// </summary>
    int Guard => weapon + 2;
    int ArmedRun => Runs + weapon;
    int Draw => weapon + 9;
    int Sheathe => weapon + 12;
    int Attack => 12 + 4 * weapon;
    int Block => 27 + weapon;

    internal void Begin(MeadowCrowd crowd, MeadowWardrobe wardrobe, int number)
    {
        this.crowd = crowd;
        var gender = number / 3 % 2 + 1;
        tribe = crowd.TribeOf(number);
        // Needs tribe to be set. Number 13 in a crowd of all tribes has tribe 2, gender 1, weapon
        // 1 and thus a reach of 1.25.
        weapon = number / 6 % (tribe == 1 ? 3 : 2) + 1;                // the others' third weapons are instruments
        Reach = (tribe, weapon) switch { (1, 3) => 1.05f, (2, 1) => 1.25f, (3, _) => 1.8f, _ => 1.45f };

        player = wardrobe.Dress(Object, number, tribe, gender, weapon);
        player.PosesOnlyWhenSeen = true;
        foreach (var motion in (ReadOnlySpan<int>)[Stands, Runs, Thrown, Dies, Greets, Cheers, Sprints, ShortJumpStarts, ShortJumpRises,
            ShortJumpFalls, ShortJumpLands,
            Guard, ArmedRun, Draw, Sheathe, Attack, Attack + 1, Attack + 2, Block]) Learn(names[motion]);
        Learn(Walk);
        Learn(GetUp);

        walker = Object.Add<MeadowWalker>();
        StartRoutine(Stroll());

        void Learn(string motion)
        {
            // A motion that the wardrobe does not have is left out.
            if (wardrobe.MotionOf(tribe, gender, motion) is { } clip) player.Add(clip, motion);
        }
    }

    public void Stand(Vector3 place, float yaw) => walker.Stand(place, yaw);

    public void Face(Vector3 point) => walker.Face(point);

    public void Go(Vector3 place)
    {
        // An armed fighter runs however short the way is. Unarmed, the distance decides: 3 m are
        // walked, 10 m run and 16 m sprinted.
        var way = Vector3.Distance(Position, place);
        if (IsArmed) Go(names[ArmedRun], RunSpeed);
        else if (way < 4) Go(Walk, WalkSpeed);
        else if (way < 16) Go(names[Runs], RunSpeed);
        else Go(names[Sprints], FastSpeed);

        void Go(string motion, float speed)
        {
            // Only notes the motion; Step starts it once the walker is going and not blocked.
            gait = motion;
            walker.Go(place, speed);
        }
    }

    public void Leap(Vector3 place, float height) => walker.Leap(place, height);

    public void Greet() => Act(names[Greets]);

    public void Cheer() => Act(names[Cheers]);

    public void TakeWeapon(bool isDrawn)
    {
        if (IsArmed == isDrawn) return;
        // Changes at once, before the motion has ended, so callers wait before the next order.
        IsArmed = isDrawn;
        Act(names[isDrawn ? Draw : Sheathe]);
    }

    /// <returns>The frames on which the blows land.</returns>
    public int[] Strike(int attack)
    {
        Act(names[Attack + attack]);
        // Attacks count from 0 here, but from 1 in FramesOfBlow. MeadowBout times parries and hits
        // by the result.
        return PlayerActor.FramesOfBlow(tribe, weapon, attack + 1);
    }

    public void Parry() => Act(names[Block]);

    /// <summary>Throws the fighter back under a blow, or down.</summary>
    public void Suffer(Vector3 from, bool falls)
    {
        Act(names[falls ? Dies : Thrown]);
        // Pushes the fighter straight away from the striker, farther when he falls. The next
        // attacker therefore often has to close the gap first.
        walker.Slide(Position + (Position - from).Normalized() * (falls ? 1.3f : 0.9f), 0.45f);
    }

    public void Rise() => Act(GetUp);

    void Act(string motion)
    {
        // The same motion can be ordered twice in a row, as with two parries; then it is played
        // directly, since there is nothing to fade from.
        if (player.IsPlaying(motion)) player.Play(motion);
        else player.CrossFade(motion, 0.1f);
    }

    protected override void Step()
    {
        var motion = walker.IsLeaping ? names[walker.LeapShare switch { < 0 => ShortJumpStarts, < 0.5f => ShortJumpRises, _ => ShortJumpFalls }]
            : walker is { IsGoing: true, IsBlocked: false } ? gait : null;
        // While the fighter stands, motion and travel are both null, and a motion from Act may
        // play to its end; only when nothing plays does he go back to guard or rest. A new way or
        // leap differs from travel and breaks in at once.
        if (motion == travel && (motion is not null || player.IsPlaying())) return;
        // Must be read before travel is overwritten: landing is the moment when a fall ends and no
        // way follows.
        var isLanding = motion is null && travel == names[ShortJumpFalls];
        travel = motion;
        player.CrossFade(isLanding ? names[ShortJumpLands] : motion ?? names[IsArmed ? Guard : Stands], 0.15f);
    }

    IEnumerator<Wait> Stroll()
    {
        while (true)
        {
            isResting = true;
            yield return Wait.Seconds(Chance.Between(0.3f, 2));
            while (IsTaken) yield return Wait.Frame;
            // No wait lies between the test of IsTaken and this line, so no bout can take the
            // fighter in between.
            isResting = false;
            switch (Chance.Whole(0, 8))
            {
                case 0:
                    Greet();
                    break;
                case 1:
                    walker.Leap(Position + Object.Forward * Chance.Between(3, 5), Chance.Between(1.2f, 2.4f));
                    break;
                case 2 or 3:
                    TakeWeapon(true);
                    yield return Wait.Seconds(1);
                    for (var attack = 0; attack < 3; attack++)
                    {
                        Strike(attack);
                        while (player.IsPlaying(names[Attack + attack])) yield return Wait.Frame;
                    }
                    // Put away before the next pause, since a bout that finds him then expects to
                    // see him draw, and an armed fighter would run to it.
                    TakeWeapon(false);
                    yield return Wait.Seconds(1);
                    break;
                default:
                    Go(crowd.SomePlace());
                    while (IsUnderway) yield return Wait.Frame;
                    break;
            }
        }
    }
}
