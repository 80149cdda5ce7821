using static Vantor.Game.MonsterNumber;

namespace Vantor.PracticeServer;

/// <summary>
/// A raid boss. He has many blows, leaps, and burns the ground. At half his life he turns: then he vanishes, storms along a course
/// that he has marked, and the master of the nine arts also becomes something else. In some raids his brother comes to his side.
/// </summary>
sealed class Boss(int kind, Vector3 home, ZoneGround ground, int seed) : Monster(kind, home, ground, seed)
{
    const int Turns = 202, Leaps = 302, Lands = 304, MarksPlaces = 551, BurnsPlaces = 552, Vanishes = 561, Returns = 562, MarksCourse = 563,
        Storms = 564,
        StormsAsBeast = 748, Grasps = 501, GraspsInFury = 521;

    const float SpeedOfStorm = 15, SpeedOfLeap = 14, ArmsLength = 3;

    // Rounds of what the boss does in turn. Some actions only make sense together.
    static readonly int[][] calm = [[Bites], [542], [Leaps], [Grasps], [MarksPlaces, BurnsPlaces], [301], [543]];
    static readonly int[][] furious =
        [[Vanishes, Returns], [GraspsInFury], [MarksCourse, Storms, Storms], [544], [Leaps], [MarksPlaces, BurnsPlaces], [401]];
    static readonly int[] asBeast = [746, 747, StormsAsBeast, 749];

    /// <summary>Blows that bosses of the later raids have of their own between all that.</summary>
    static readonly Dictionary<int, int[][]> ownBlows = new()
    {
        [BanditKing] = [[102], [203]],
        [GraveLord] = [[511], [203]],
        [MountainKing] = [[531], [102]],
        [FirstGuardian] = [[701], [702], [705], [711], [712]],
        [SecondGuardian] = [[721], [722], [725], [731], [732], [735]],
        [MasterOfArts] = [[741], [742], [745], [751], [752], [755], [757], [761], [762], [765], [766, 768, 769], [776]],
    };

    /// <summary>Actions by which bosses of the high raid announce, in their fury, a blow that spares one of the three peoples.</summary>
    const int Announces = 771, SparesFirst = 773;

    /// <summary>The brothers who come to each other's side in their raids. Alone, neither stays in his fury.</summary>
    static readonly Dictionary<int, int> brothers = new()
        { [LakeSerpent] = LordOfWhispers, [LordOfWhispers] = LakeSerpent, [MasterOfArts] = FirstGuardian };

    readonly Queue<int> next = [];
    Boss? called;                                    // by this brother, with whom he leaves
    int turn, ownTurn, grade;
    bool hasTurned;
    Vector3? landing;
    readonly Queue<Vector3> course = [];             // where the next storms end

    protected override bool IsGoing => base.IsGoing || Action.mIndex is Storms or StormsAsBeast;

    /// <summary>Brings the boss into the world with his face to those who wait for him.</summary>
    public void AwakeBefore(Vector3 fighters) => (Action.mIndex, Action.mFront) = (Appears, Bearing.Of(fighters - Place));

    protected override void Hunt()
    {
        if (pause <= 0 && landing is { } end) (Place, landing) = (end, null);
        if (!IsPrey(prey!) && NextFoe() is { } other) prey = other;
        if (next.Count == 0) base.Hunt();
        else if (pause <= 0) Do(next.Dequeue());
    }

    public override void Step(float seconds)
    {
        if (called is { Life: <= 0 } or { Zone: null }) Zone!.Remove(this);
        else base.Step(seconds);
    }

    /// <summary>The next foe. The boss neither rests nor heals while any of those who came for him stands.</summary>
    Person? NextFoe() => Zone!.Objects.OfType<Person>()
        .Where(one => IsPrey(one) && Vector3.Distance(one.Place, home) < Data.mFollowInfo[1] * 0.1f)
        .MinBy(one => Vector3.DistanceSquared(one.Place, Place));

    protected override void Strike()
    {
        const int grades = 3;
        grade = chance.Next(grades) + 1;
        if (!hasTurned && Life < Data.mLife / 2)
        {
            (hasTurned, turn) = (true, 0);
            next.Enqueue(Turns);
            CallBrother();
        }
        else
        {
            var rounds = hasTurned ? furious : calm;
            Array.ForEach(rounds[turn++ % rounds.Length], next.Enqueue);
            if (ownBlows.TryGetValue(Kind, out var own)) Array.ForEach(own[ownTurn++ % own.Length], next.Enqueue);
            if (hasTurned && turn % rounds.Length == 0) EndRound();
        }
        Do(next.Dequeue());
    }

    /// <summary>Calls the brother, who is in his fury from the beginning, and soon felled.</summary>
    void CallBrother()
    {
        const float beside = 9;                      // metres
        const int shareOfLife = 10;
        if (!UtilitySetting.IsBrotherHoodRaidZone(Zone!.Number) || !brothers.TryGetValue(Kind, out var kind)) return;
        var brother = new Boss(kind, ground.Walk(Place, Place + Bearing.Any(chance) * beside), ground, chance.Next())
            { IsSummoned = true, called = this, hasTurned = true };
        brother.Life /= shareOfLife;
        brother.next.Enqueue(Turns);
        Zone.Add(brother);
    }

    void EndRound()
    {
        const int peoples = 3;
        if (Kind == MasterOfArts) Array.ForEach(asBeast, next.Enqueue);
        if (Kind < FirstGuardian) return;
        next.Enqueue(Announces);
        next.Enqueue(SparesFirst + chance.Next(peoples));
    }

    void Do(int action)
    {
        var target = action == Storms && course.TryDequeue(out var end) ? end : prey!.Place;
        var blow = action == Leaps ? Lands : action;
        var (hits, reach) = Blow.OfActions.TryGetValue(blow, out var known) ? (known.Frames.Length, Math.Min(known.ReachOf(grade), 150))
            : (1, Reach);
        pause = SecondsOf(action);
        Action.mFront = Bearing.Of(target - Place);
        if (action == MarksPlaces) NamePlaces([target, .. Enumerable.Range(0, 5).Select(_ => WalkFrom(target, Bearing.Any(chance)))]);
        else if (action == MarksCourse) MarkCourse(target);
        if (action is Storms or StormsAsBeast && SetOut(target, action, SpeedOfStorm, grade))
            pause = Vector3.Distance(Place, target) / SpeedOfStorm + 0.5f;
        else if (action == Leaps) Leap(target - Bearing.Way(Action.mFront) * ArmsLength);
        else Act(action, skill: grade, target: prey);
        Threaten(blow, pause, action == BurnsPlaces ? reach + FarthestPlace : reach, hits);
    }

    /// <summary>Seconds until the motion of an action has ended.</summary>
    static float SecondsOf(int action) => action switch
    {
        Vanishes => 3.3f,
        _ when Blow.OfActions.TryGetValue(action, out var blow) => blow.Frames[^1] / 30f + 0.9f,
        _ => 2.4f,
    };

    /// <summary>Throws back whoever stands where the boss lands or storms along. One blow of each round holds fast.</summary>
    protected override void Strike(Person victim, int action)
    {
        const float heldFor = 5;
        if (action is Lands or Storms or StormsAsBeast) victim.BeThrown(this);
        else if (action is Grasps or GraspsInFury) victim.BeHeld(heldFor);
    }

    void Leap(Vector3 target)
    {
        const float takeOff = 1, afterLanding = 1.2f;
        target.CopyTo(Action.mCoord_2);
        Act(Leaps, SpeedOfLeap, target: prey);
        landing = target;
        pause = takeOff + Vector3.Distance(Place, target) / SpeedOfLeap + afterLanding;
    }

    const float FarthestPlace = 25;

    Vector3 WalkFrom(Vector3 target, Vector3 way) => ground.Walk(target, target + way * Seconds(10, FarthestPlace));

    /// <summary>Marks where the boss will storm along: to his prey, and on across the middle of his court, as he must not leave that.</summary>
    void MarkCourse(Vector3 target)
    {
        var inwards = ((home - target) with { Y = 0 }).Normalized();
        course.Clear();
        course.Enqueue(target);
        course.Enqueue(WalkFrom(target, inwards == default ? Bearing.Any(chance) : inwards));
        NamePlaces([.. course]);
    }

    /// <summary>Names the places where the boss will burn the ground, or storm along.</summary>
    void NamePlaces(Vector3[] places) =>
        Zone!.Tell(this, new RaidAttackMessage { Count = places.Length, Places = [.. places, .. new Vector3[8 - places.Length]] });
}
