/*
 * Directs two fighters through one endless routine. Begin hands over a pair that is already armed
 * and starts Run in the midst of the fight; after the farewell Run clears one and other, and from
 * then on finds its pairs through the crowd. The fighters only carry out single motions, so all
 * timing between them lies in the waits here. A pair stays taken from its finding until the last
 * bow is over, which keeps the fighters' own strolling out of the way.
 */
namespace Vantor.Game;

/// <summary>A place on the meadow where two people meet, bow, fight some rounds and part as friends.</summary>
public sealed class MeadowBout : Component
{
    const float Frame = 1f / FrameClock.FramesPerSecond;

    /// <summary>Frames from the beginning of a parry until it stops a blow.</summary>
    const int Parrying = 5;

    MeadowCrowd crowd = null!;
    MeadowFighter? one, other;

    /// <summary>Begins in the middle of a fight between two people.</summary>
    internal void Begin(MeadowCrowd crowd, MeadowFighter one, MeadowFighter other)
    {
        (this.crowd, this.one, this.other) = (crowd, one, other);
        // Sets IsArmed directly, not through TakeWeapon, so that no motion of drawing is played.
        foreach (var fighter in (ReadOnlySpan<MeadowFighter>)[one, other]) fighter.IsTaken = fighter.IsArmed = true;
        var yaw = Object.LocalAngles.Y;
        one.Stand(Side(-1), yaw);
        other.Stand(Side(1), yaw + 180);
        StartRoutine(Run());
    }

    /// <summary>
    /// The two stand 0.8 m before and behind the middle, 1.6 m apart.
    /// </summary>
    Vector3 Side(int side) => Object.LocalPosition + Object.Forward * (side * 0.8f);

    IEnumerator<Wait> Run()
    {
        yield return Wait.Seconds(Chance.Between(0, 1.5f));            // so that not all strike in time
        while (true)
        {
            // Skipped the first time, since Begin has set both. A search that fails can leave one
            // set and other null, so both are tested.
            while (one is null || other is null)
            {
                yield return Wait.Seconds(Chance.Between(0.5f, 2));
                // On success both are already marked as taken, so no other bout can find them.
                if (!crowd.FindPair(Object.LocalPosition, out one, out other)) continue;
                one.Go(Side(-1));
                other.Go(Side(1));
                while (one.IsUnderway || other.IsUnderway) yield return Wait.Frame;
                one.Face(other.Position);
                other.Face(one.Position);
                yield return Wait.Seconds(0.4f);
                one.Greet();
                other.Greet();
                yield return Wait.Seconds(2.4f);
                one.TakeWeapon(true);
                other.TakeWeapon(true);
                yield return Wait.Seconds(1.2f);
            }

            for (var round = Chance.Whole(6, 18); round > 0; round--)
            {
                var (attacker, defender) = Chance.Whole(0, 2) == 0 ? (one, other) : (other, one);
                var way = attacker.Position - defender.Position;
                // The 0.25 m of slack spare the attacker small corrections. With a reach of 1.45
                // he moves only when more than 1.7 m away, and then stops at 1.45.
                if (way.Length() > attacker.Reach + 0.25f)
                {
                    attacker.Go(defender.Position + way.Normalized() * attacker.Reach);
                    while (attacker.IsUnderway) yield return Wait.Frame;
                }
                attacker.Face(defender.Position);
                defender.Face(attacker.Position);

                if (crowd.Leaps && Chance.Whole(0, 6) == 0)                          // over the attacker's head, who strikes at nothing
                {
                    attacker.Strike(0);
                    // The landing place lies on the line through both, 2.2 m beyond the attacker,
                    // so they must turn to each other afterwards.
                    defender.Leap(attacker.Position + (attacker.Position - defender.Position).Normalized() * 2.2f, 2.3f);
                    while (defender.IsUnderway) yield return Wait.Frame;
                    attacker.Face(defender.Position);
                    defender.Face(attacker.Position);
                    yield return Wait.Seconds(0.5f);
                    continue;
                }

                var blows = attacker.Strike(Chance.Whole(0, 3));
                // Here passed is the frame of the strike up to which the routine has waited; falls
                // counts only together with isHit.
                var (passed, isHit, falls) = (0, Chance.Whole(0, 5) < 2, Chance.Whole(0, 4) == 0);
                for (var blow = 0; blow < blows.Length; blow++)
                {
                    var lands = isHit && blow == blows.Length - 1;
                    // Only the last blow can land; the others are parried, and a parry must begin
                    // 5 frames early to be up in time. For blows on frames 10 and 25 with a hit,
                    // the waits are 5 frames to the parry and 20 more to the hit.
                    var next = lands ? blows[blow] : blows[blow] - Parrying;
                    yield return Wait.Seconds((next - passed) * Frame);
                    passed = next;
                    if (lands) defender.Suffer(attacker.Position, falls);
                    else defender.Parry();
                }
                yield return Wait.Seconds(0.8f);
                if (!isHit || !falls) continue;
                yield return Wait.Seconds(1);
                defender.Rise();
                yield return Wait.Seconds(1.5f);
            }

            one.TakeWeapon(false);
            other.TakeWeapon(false);
            yield return Wait.Seconds(1.2f);
            one.Greet();
            other.Greet();
            yield return Wait.Seconds(2.4f);
            // Released only after the bow has had its time, since from here on the fighters' own
            // routines go on and may start other motions.
            one.IsTaken = other.IsTaken = false;
            one = other = null;
        }
    }
}
