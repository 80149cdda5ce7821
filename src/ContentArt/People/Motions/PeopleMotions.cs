/*
 * Builds the motions of each people and gender and adds them to the output as animation files
 * under the names that the game uses. Make runs through the six pairs of people and gender, lets
 * Of list their motions, draws each motion once and stores the result under all its names. Of
 * joins gestures, gaits and fights with the pose functions at the end of the class, which a gait
 * calls with a phase of its cycle. CutsOf and HitsOf go the other way, from a motion's number back
 * to the blows in the same frame tables, so the number formulas in Of and CutsOf must change
 * together.
 */
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>
/// The motions of the three peoples under the numbers that the game asks for. Men and women of a people differ in how they stand, in the ends of
/// their forms, and in their measures.
/// </summary>
public sealed class PeopleMotions : Recipe
{
    /// <summary>The frames on which the blows of the three normal attacks land, for each people and weapon.</summary>
    static readonly int[][][] attackHits =
    [
        [[11], [14, 29], [13, 38, 53]], [[9], [12, 30], [24, 37, 56]], [[13], [13, 37], [13, 37, 52]],
        [[12], [17, 28], [14, 27, 39]], [[17], [23, 38], [21, 29, 40]], [[10], [16, 26], [15, 24, 47]],
        [[17], [13, 24], [24, 38, 49]], [[14], [13, 33], [20, 37, 58]], [[13], [13, 30], [13, 31, 49]],
    ];

    /// <summary>The frames on which the blows of the ten attack skills land. The third and the eighth strike all around.</summary>
    static readonly int[][][] skillHits =
    [
        [[9], [14, 21, 31], [21], [8], [10, 22, 30], [14], [7, 23, 47], [28], [14], [5, 24, 37]],
        [[10], [12, 20, 34], [21], [10], [13, 23, 30], [17], [23, 30, 46], [29], [15], [20, 27, 38]],
        [[10], [13, 17, 29], [17], [12], [9, 18, 27], [17], [12, 23, 41], [24], [12], [15, 23, 31]],
        [[9], [6, 13, 26], [21], [8], [9, 17, 32], [14], [10, 31, 42], [28], [14], [8, 17, 35]],
        [[10], [14, 24, 30], [21], [10], [17, 25, 31], [17], [9, 23, 44], [29], [15], [8, 16, 39]],
        [[10], [8, 18, 24], [17], [12], [3, 7, 29], [17], [13, 27, 40], [24], [12], [17, 24, 30]],
        [[9], [13, 19, 33], [21], [8], [13, 22, 32], [14], [13, 30, 42], [28], [14], [5, 19, 36]],
        [[10], [12, 22, 34], [21], [10], [15, 21, 36], [17], [11, 22, 50], [29], [15], [6, 24, 41]],
        [[10], [12, 19, 25], [17], [12], [7, 17, 26], [17], [14, 30, 42], [24], [12], [12, 19, 30]],
    ];

    /// <summary>The blows of a motion, for its sounds and effects; none for a motion that strikes nobody.</summary>
    internal static Cut[] CutsOf(int tribe, int weapon, int motion)
    {
        // Tribe and weapon both count from 1 to 3 and give a row from 0 to 8: tribe 2 with weapon
        // 3 gives 1 * 3 + 2 = 5. A weapon outside that range would land in another people's row.
        var place = (tribe - 1) * 3 + weapon - 1;
        var style = Style.Of((WeaponKind)place);
        // Undoes the numbering in Of. Motion 21 of weapon 2 gives attack 21 - 12 - 8 = 1 and skill
        // 21 - 56 - 20 = -55, so it is the second attack. The two ranges cannot both match, as
        // attacks end at 26 and skills begin at 66.
        var (attack, skill) = (motion - 12 - 4 * weapon, motion - 56 - 10 * weapon);
        return attack is >= 0 and < 3 ? Fight.Cuts(style, attackHits[place][attack], attack)
            : skill is >= 0 and < 10 ? Fight.Cuts(style, skillHits[place][skill], FirstBlow(style, skill)) : [];
    }

    /// <summary>The seconds at which the blows of a motion land.</summary>
    internal static IEnumerable<float> HitsOf(int tribe, int weapon, int motion) =>
        CutsOf(tribe, weapon, motion).Select(static cut => cut.Hit / Motion.FramesPerSecond);

    /// <summary>
    /// Skills count from 0 here, so 2 and 7 are the third and the eighth, which take the last blow
    /// of the style. The others start two blows further than their own index: skill 0 at blow 2,
    /// skill 1 at blow 3.
    /// </summary>
    static int FirstBlow(Style style, int skill) => skill is 2 or 7 ? style.Blows.Length - 1 : skill + 2;

    /// <summary>The number of kinds of mounts; their riders sit alike.</summary>
    const int Mounts = 10;

    public override IEnumerable<string> Sources => ["src/ContentArt/Modelling", "src/ContentArt/People"];

    public override void Make(ContentOutput output) => Parallel.For(0, 6, people =>
    {
        // Even numbers are gender 1 and odd ones gender 2: 3 becomes tribe 2, gender 2, and its
        // bundle c_002_002_motion.
        var (tribe, gender) = (people / 2 + 1, people % 2 + 1);
        var figure = gender == 2 ? Figure.Woman : Figure.Man;
        var bundle = $"c_{tribe:D3}_{gender:D3}_motion";
        // Each worker makes its own drawer and hands it from one motion to the next through the
        // return value, so no two threads draw with the same one. Add, in contrast, is called on
        // one output from many threads at once.
        Parallel.ForEach(Of(tribe, figure), () => new MotionDrawer(figure, worn: Worn.Of(tribe)), (motion, _, drawer) =>
        {
            // The first name alone goes to the drawer and picks the moods, so the order of a
            // motion's names matters. Further names get the same file without drawing it again.
            var file = drawer.Draw(motion.Names[0], Moods.OfPeople(motion.Motion, motion.Names[0], tribe));
            foreach (var name in motion.Names) output.Add(bundle, name + ".anim.glb", file);
            return drawer;
        }, _ => { });
    });

    /// <summary>All motions of one people, each with the names by which the game asks for it. Two are for townspeople and tools.</summary>
    internal static IEnumerable<(string[] Names, Motion Motion)> Of(int tribe, Figure figure)
    {
        // The puppet is made only to measure the legs: Stride is 1 for a grown man and less for
        // shorter legs, and fits the gaits to the figure.
        var (stride, isWoman) = (new Puppet(figure).Stride, figure.Gender == 2);
        var bearing = Bearing.Of(tribe, isWoman);
        yield return Numbered(Gestures.Appear, 1);
        yield return Numbered(Gestures.AtEase(bearing), 2);
        yield return Numbered(Gestures.MasterIdle, 100);
        yield return Numbered(Gestures.ProudIdle, 101);
        Func<float, Pose, Bearing, Pose> running = isWoman ? Heroine.Running : Running;
        yield return Numbered(Gait.Run.On(stride, (phase, pose) => running(phase, pose, bearing)), 6);
        yield return Numbered(Gait.FastRun.On(stride, LightRunner), 50);
        yield return (["A_Walk"], Gait.Walk.On(stride, Stroller));
        yield return (["A_GetUp"], Gestures.GetUp);

        for (var weapon = 1; weapon <= 3; weapon++)
        {
            // The same formula as in CutsOf; if the two differed, sounds and effects would follow
            // the frames of another weapon. The hit tables have no index for gender, so men and
            // women strike on the same frames.
            var place = (tribe - 1) * 3 + weapon - 1;
            var kind = (WeaponKind)place;
            var style = isWoman ? Heroine.Of(kind) : Style.Of(kind) with { Stance = Gestures.Waiting(kind) };
            var ready = Gestures.Ready(kind, bearing, style);
            yield return Numbered(Gestures.Wait(kind, style.Rest), weapon + 2);
            Func<float, Pose, Pose, Pose> armed = isWoman ? Heroine.Armed : Armed;
            yield return Numbered(Gait.Run.On(stride, (phase, pose) => armed(phase, pose, style.Rest)), weapon + 6);
            yield return Numbered(ready, weapon + 9);
            yield return Numbered(ready.Backwards(), weapon + 12);
            yield return Numbered(Shown(Gestures.Flourish(kind, isWoman)), weapon + 125);
            yield return Numbered(Shown(Gestures.Live(kind)), weapon + 129);
            yield return Numbered(Shown(Gestures.Encore(kind, isWoman)), weapon + 132);
            yield return Numbered(Gestures.Guard(style.Ready), weapon + 135);
            // Each weapon takes four numbers in a row, three attacks and then the block: 16 to 19
            // for weapon 1, 20 to 23 for weapon 2.
            for (var attack = 0; attack < 3; attack++)
                yield return Numbered(Fight.Attack(style, attackHits[place][attack], attack), 12 + 4 * weapon + attack);
            // One motion under two numbers: for weapon 2 these are 29 and 23, the latter right
            // after its attacks 20 to 22.
            yield return Numbered(Gestures.Block(style.Rest), weapon + 27, 15 + 4 * weapon);
            yield return Numbered(Gestures.Bless(style.Rest), weapon + 62);
            for (var skill = 0; skill < 10; skill++)
            {
                var attack = Fight.Attack(style, skillHits[place][skill], FirstBlow(style, skill));
                // Place 0 and skill 2 meet only in motion 68 of tribe 1. It keeps its hit frames,
                // which CutsOf reads from the same row.
                yield return Numbered(place == 0 && skill == 2 ? Fight.OnTheSpot(attack) : attack, 56 + 10 * weapon + skill);
            }
            // Mounted numbers go on where Riding ends at 4: weapons 1 to 3 take 5 and 6, 7 and 8,
            // 9 and 10. The first strikes on the frame of the first normal attack, the second on
            // the three frames of the second skill, but starting from blow 1 instead of the 3 that
            // FirstBlow would give.
            yield return ([$"A_{tribe:D2}_{figure.Gender:D2}_{weapon * 2 + 3:D3}"],
                Gestures.Mounted(Fight.Attack(style, attackHits[place][0], 0)));
            yield return ([$"A_{tribe:D2}_{figure.Gender:D2}_{weapon * 2 + 4:D3}"],
                Gestures.Mounted(Fight.Attack(style, skillHits[place][1], 1)));
        }

        yield return Numbered(Gestures.ShowFace(isWoman), 129);
        yield return Numbered(Gestures.OnTheHeight, 139);
        yield return Numbered(Gestures.ThrownBack, 31);
        yield return Numbered(Gestures.Locked, 32);
        yield return Numbered(Gestures.Die, 33);
        yield return Numbered(Gestures.Kneel, 34);
        yield return Numbered(Gestures.StayKneeling, 35);
        yield return Numbered(Gestures.Work("once"), 36);
        yield return Numbered(Gestures.Succeed, 37);
        yield return Numbered(Gestures.Fail, 38);
        yield return Numbered(Gestures.Kick, 39);
        yield return Numbered(Gestures.Drink, 40);
        yield return Numbered(Gestures.Refreshed, 41);
        yield return Numbered(Gestures.SitDown, 42);
        yield return Numbered(Gestures.Sit, 43);
        yield return Numbered(Gestures.StandUp, 44);
        yield return Numbered(Gestures.Greet, 45);
        yield return Numbered(Gestures.Charge, 46);
        yield return Numbered(Gestures.Cheer, 47);
        yield return Numbered(Gestures.BeginMeditation, 48);
        yield return Numbered(Gestures.Meditate, 49);
        yield return Numbered(Gestures.TakeOff(10), 51);
        yield return Numbered(Gestures.Rise, 52, 97);
        yield return Numbered(Gestures.Float, 53);
        yield return Numbered(Gestures.Fall, 54, 98);
        yield return Numbered(Gestures.Land(20), 55);
        yield return Numbered(Gestures.Cast(16, 36, Gestures.Stand), 56);
        yield return Numbered(Gestures.Cast(14, 34, Gestures.Stand), 57);
        yield return Numbered(Gestures.JoinHands, 58);
        yield return Numbered(Gestures.StayJoined, 59);
        yield return Numbered(Gestures.ReleaseTogether, 60);
        yield return Numbered(Gestures.Cast(20, 40, Gestures.Stand), 61, 62);
        yield return Numbered(Gestures.TakeOff(4), 96);
        yield return Numbered(Gestures.Land(12), 99);
        yield return Numbered(Gestures.TreadWater, 109);
        yield return Numbered(Gestures.Swim, 110);
        yield return Numbered(Gestures.Work("loop"), 111);
        yield return Numbered(Gestures.Vanish, 112);
        // The same gestures as 58 and 59, but as entries of their own: they are drawn again and
        // get their moods by their own names, unlike 52 and 97, which share one file.
        yield return Numbered(Gestures.JoinHands, 113);
        yield return Numbered(Gestures.StayJoined, 114);

        yield return (Riding(1), Gestures.Ride);
        yield return (Riding(2), Gestures.Gallop);
        yield return (Riding(3), Gestures.DieMounted);
        yield return (Riding(4), Gestures.Mounted(Gestures.Cast(20, 40, Gestures.Stand)));

        Motion Shown(Motion motion) => isWoman ? Heroine.Slender(motion) : motion;

        // Gives one name for each kind of mount, so ten names share one drawn file: for tribe 1,
        // gender 2 and motion 3 they run from A_01_02_003_001 to A_01_02_003_010.
        string[] Riding(int motion) =>
            [.. Enumerable.Range(1, Mounts).Select(mount => $"A_{tribe:D2}_{figure.Gender:D2}_{motion:D3}_{mount:D3}")];
    }

    /// <summary>
    /// Keeps the order of the numbers, so the first one becomes the name by which Make draws the
    /// motion: 52 and 97 give A_052 and A_097.
    /// </summary>
    static (string[], Motion) Numbered(Motion motion, params int[] numbers) =>
        ([.. numbers.Select(number => $"A_{number:D3}")], motion);

    /// <summary>Swings the arms against the legs.</summary>
    /// <param name="arm">The arm at a moment from -1, behind, to 1, ahead.</param>
    static Pose Swing(float phase, Pose pose, Func<float, Arm> arm)
    {
        // At phase 0 the right arm is fully ahead and the left one fully behind; at 0.5 they have
        // changed places, and at 1 the cycle closes without a jump.
        var ahead = MathF.Cos(phase * 2 * MathF.PI);
        // A new Held starts with IsWorn at 1, so IsAway puts the weapon where the people wear it,
        // whatever the given pose held.
        return pose with { Left = arm(-ahead), Right = arm(ahead), Weapon = new() { IsAway = 1 } };
    }

    internal static Pose Runner(float phase, Pose pose) => Swing(phase, pose, Bearing.Brisk);

    /// <summary>The pose of somebody who runs with the bearing of his people.</summary>
    internal static Pose Running(float phase, Pose pose, Bearing bearing) => Swing(phase, pose, bearing.Swing);

    /// <summary>
    /// The upper arm swings from -31 to 21 degrees while the elbow bends from 6 to 28, so the
    /// forearm folds as it comes ahead and the elbow never bends backwards.
    /// </summary>
    internal static Pose Stroller(float phase, Pose pose) => Swing(phase, pose, static ahead =>
        Arm.Bent(swing: -5 + 26 * ahead, bent: 17 + 11 * ahead, across: 1 + 6 * ahead, aside: 12, fist: 0.45f));

    /// <summary>The pose of a runner who is so fast that the sleeves fly.</summary>
    static Pose LightRunner(float phase, Pose pose) => Swing(phase, pose, static ahead =>
        new(0.19f - 0.11f * ahead, -0.28f + 0.08f * ahead, -0.02f + 0.30f * ahead, 0.05f, 0.1f + 0.4f * ahead, 0.9f, 0.35f));

    /// <summary>The pose of somebody who runs with his weapon in hand, lower and closer than in its guard.</summary>
    internal static Pose Armed(float phase, Pose pose, Pose guard)
    {
        var ahead = MathF.Cos(phase * 2 * MathF.PI);
        // Runner puts the weapon away, so the guard's weapon and grip must be set after it, not
        // before.
        pose = Runner(phase, pose) with { Weapon = guard.Weapon, Grip = guard.Grip, GripAt = guard.GripAt };
        // With both hands on the weapon, or with the weapon away from the fist, swinging arms
        // would pull the hands from their places. They stay as in the guard instead.
        if (guard.Weapon.IsAway > 0 || guard.Grip > 0)
        {
            // Two bobs in each cycle, one for each step, of 2 cm up and down: the first peak is at
            // phase 0.125. Both hands get the same shift, so their distance on the shaft stays.
            var bob = new Vector3(0, 0.02f * MathF.Sin(phase * 4 * MathF.PI), 0);
            // Only two fifths of the chest's turn remain, since the hands hang on the chest and
            // would sweep the weapon from side to side with it.
            return pose with { Waist = pose.Waist with { Y = pose.Waist.Y * 0.4f },
                Left = guard.Left with { Hand = guard.Left.Hand + bob },
                Right = guard.Right with { Hand = guard.Right.Hand + bob } };
        }

        // He is bent far ahead, so that sleeves and blades trail behind, a second blade in the other hand, too.
        return pose with
        {
            HipTurn = pose.HipTurn + new Vector3(5, 0, 0), Waist = pose.Waist + new Vector3(6, 0, 0),
            Right = Trailing(ahead), Left = guard.Left.Fist < 1 ? pose.Left : Trailing(-ahead),
        };

        // The hand stays behind the shoulder during the whole cycle, from 0.06 m at the front of
        // the swing to 0.26 m at the back, and the weapon points back and down. The left arm
        // trails only if the guard's left fist is closed to 1 or more; otherwise it keeps the
        // swing from Runner.
        static Arm Trailing(float ahead) => new(0.20f, -0.38f + 0.04f * ahead, -0.16f + 0.10f * ahead, 0.25f, -0.25f, -0.90f, 1);
    }
}
