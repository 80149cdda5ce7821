/*
 * Moves one townsperson by a single countdown. Live runs a walk that is under way, and otherwise
 * lets the pause run down until DecideAnew picks the next deed by the present state or by chance.
 * Most deeds go through Rest, which sets both the action and the time until the next decision.
 * Walks start only in SetOut, which tests the target and the way before it commits.
 */
using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>
/// Somebody who lives in a town by himself: strolls about, stops, greets, sits down for a while, goes away and comes back.
/// </summary>
sealed class Stroller : Bot
{

    const float LongestWay = 22, ShortestWay = 4;

    readonly Vector3 home;
    readonly float radius;
    readonly Predicate<Vector3>? avoids;
    bool isAway;

    /// <param name="avoids">Where he never goes.</param>
    public Stroller(Vector3 home, float radius, ZoneGround ground, int number, Predicate<Vector3>? avoids = null) : base(ground, number)
    {
        (this.home, this.radius, this.avoids) = (home, radius, avoids);
        // Needs home, radius and avoids, so they are set first.
        Place = Anywhere();
        pause = Seconds(0, 8);
    }

    public override bool IsPresent => !isAway;

    protected override void Live(float seconds)
    {
        // A walk that ends turns into 1 to 9 idle seconds; the pause stands still while he walks.
        if (IsGoing && !Run(seconds)) Rest(Idle, 1, 9);
        else if (!IsGoing && (pause -= seconds) <= 0) DecideAnew();
    }

    void DecideAnew()
    {
        // Absence and sitting come before chance: he sits down, sits 10 to 40 seconds, stands up,
        // and only then draws again.
        if (isAway) ComeBack();
        else if (Action.mIndex == SitsDown) KeepSitting();
        else if (Action.mIndex == Sits) Rest(StandsUp, 2, 3);
        else
            switch (chance.Next(20))
            {
                // A case whose guard fails falls to the default, so a rider who draws 0 to 4 sets
                // out instead.
                case 0 when !IsRiding: Rest(SitsDown, 2, 2); break;
                case 1 or 2 when !IsRiding: Rest(Greets, 3, 5); break;
                case 3 when !IsRiding: Rest(Cheers, 3, 5); break;
                case 4 when !IsRiding && Party is null: GoAway(); break;
                case 5: ChangeClothes(); break;
                case 6 or 7 when HasAnimal: CallOrDismiss(); break;
                default: SetOut(); break;
            }
    }

    void CallOrDismiss()
    {
        CallAnimal(1 - Look.mAnimalSummonState);
        Rest(Idle, 2, 4);
    }

    void Rest(int action, float least, float most)
    {
        pause = Seconds(least, most);
        Act(action);
    }

    /// <summary>Goes on sitting, as everybody knows that who has sat down does.</summary>
    void KeepSitting() => (Action.mIndex, pause) = (Sits, Seconds(10, 40));

    void GoAway()
    {
        (isAway, pause) = (true, Seconds(20, 60));
        foreach (var player in Zone!.Players) Friends.TellAbsence(player.Self, Name);
    }

    void ComeBack()
    {
        isAway = false;
        Zone?.Renew(this);
        Place = Anywhere();
        (Action.mIndex, Action.mSpeed, pause) = (Appears, 0, 3);
        foreach (var player in Zone!.Players) Friends.TellArrival(player.Self, this);
    }

    void SetOut()
    {
        var longest = IsRiding ? 2 * LongestWay : LongestWay;
        var target = Place + Bearing.Any(chance) * (ShortestWay + chance.NextSingle() * (longest - ShortestWay));
        // A refused target costs only a short pause, after which DecideAnew draws again.
        if (Vector3.Distance(target, home) > radius || !IsClear(target) || !SetOut(target, ShortestWay)) pause = Seconds(0.5f, 2);
    }

    /// <summary>Whether the way to a place leads through nobody who stands about.</summary>
    bool IsClear(Vector3 target)
    {
        const float air = 0.7f;                      // townspeople need no room of their own, as nobody fights them
        var (way, length) = ((target - Place).Normalized(), Vector3.Distance(target, Place));
        // Tests the way at each metre from where he stands: 0, 1, 2 and 3 for a way of 4.
        for (var gone = 0f; gone < length; gone++)
            if (avoids?.Invoke(Place + way * gone) == true) return false;
        foreach (var other in Zone!.Objects)
        {
            if (other == this || other is not (Person { IsPresent: true } or Townsperson)) continue;
            // The clamp keeps the nearest point on the way: for somebody 3 metres past the end of
            // a 10 metre way, 13 becomes 10.
            var nearest = Place + way * Math.Clamp(Vector3.Dot(other.Place - Place, way), 0, length);
            if (((other.Place - nearest) with { Y = 0 }).Length() < other.Room + Room + air) return false;
        }
        return true;
    }

    Vector3 Anywhere()
    {
        // After 20 places too near home or avoided, home itself serves.
        for (var tries = 0; tries < 20; tries++)
        {
            var there = ground.Walk(home, home + Bearing.Any(chance) * (radius * chance.NextSingle()));
            if (Vector3.Distance(there, home) > 3 && avoids?.Invoke(there) != true) return there;
        }
        return home;
    }
}
