namespace Vantor.Game;

/// <summary>Whom the view must take in beside the player.</summary>
public sealed partial class InGameManager
{
    EnemyActor? giant;

    /// <summary>The moment when the player last fought the giant.</summary>
    double lastOfGiant;

    /// <summary>The giant whom the player fights, also for a moment after he has fallen or leapt away: the view is calm.</summary>
    EnemyActor? FoughtGiant()
    {
        const float lasts = 2;                                           // seconds
        if (Players[0] is not { IsAlive: true } own) return giant = null;
        if (FindGiant(own) is { } found) (giant, lastOfGiant) = (found, Clock.Time);
        else if (giant is { mValidState: false } || Clock.Time - lastOfGiant > lasts) giant = null;
        return giant;
    }

    /// <summary>Finds a giant: first the one whom the player has chosen, then the nearest.</summary>
    EnemyActor? FindGiant(PlayerActor own)
    {
        const float near = 20;                                           // metres
        var (nearest, least) = ((EnemyActor?)null, near * near);
        foreach (var monster in Enemys)
        {
            if (monster is not { mValidState: true, IsTowering: true, IsAlive: true }) continue;
            var distance = Vector3.DistanceSquared(own.GetCoord1(), monster.GetCoord1());
            var isChosen = Target == monster;
            if (distance > near * near || !isChosen && !monster.IsMeant(own)) continue;
            if (isChosen) return monster;
            if (distance < least) (nearest, least) = (monster, distance);
        }
        return nearest;
    }
}
