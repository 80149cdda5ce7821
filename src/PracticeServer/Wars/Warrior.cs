/*
 * Drives a fighter that lives by itself: it waits around its camp, heads for the field once the
 * battle is on, and fights enemies it sees. Each step, Live either waits out death or looks for a
 * foe, runs, fights, or lets GoOn choose what to do next. The one pause counter spaces those
 * choices and, when Fall sets it, delays the rise at the camp.
 */
using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>Somebody who fights for his people in a battle.</summary>
sealed class Warrior : Bot
{
    const float SecondsBetweenLooks = 0.5f, Sight = 20, SecondsOfDeath = 10;

    readonly Battle battle;
    readonly Vector3 camp;
    Person? foe;
    float sinceLook;

    public Warrior(Battle battle, ZoneGround ground, int number, int level, Vector3 camp)
        : base(ground, number, highestRank: RankOf(level), lowestRank: RankOf(level))
    {
        (this.battle, this.camp) = (battle, camp);
        (Info.mLevel, Look.mAnimalSummonState) = (level, 0);
        Info.mEquipInfo[EquipSlot.Costume] = Items.None();                   // the colours of a people tell friend from foe
        Grow();
        Place = ground.Walk(camp, camp + Bearing.Any(chance) * 4);
        sinceLook = Seconds(0, SecondsBetweenLooks);
    }

    protected override void Live(float seconds)
    {
        pause -= seconds;
        if (Life <= 0)
        {
            if (pause <= 0) Rise(camp, rest: 1);
            return;
        }
        if ((sinceLook += seconds) > SecondsBetweenLooks) LookRound();
        // A foe within reach cuts the run short, so the fight below gets its turn; otherwise
        // running uses up the step.
        if (IsGoing && !(foe is not null && CanStrike(foe)) && Run(seconds)) return;
        if (foe is not null && Fight(foe, seconds)) return;
        // A foe that could not be fought is forgotten until the next look.
        foe = null;
        if (pause <= 0) GoOn();
    }

    void LookRound()
    {
        sinceLook = 0;
        // Before the battle is on this clears the foe, so those who gather early do not attack.
        foe = !battle.IsOn ? null : Zone!.Objects.OfType<Person>()
            .Where(other => other is { Life: > 0, IsPresent: true, Look.mGMState: 0 } && Battle.AreEnemies(this, other)
            && Vector3.Distance(other.Place, Place) < Sight)
            .MinBy(other => Vector3.DistanceSquared(other.Place, Place));
    }

    void GoOn()
    {
        const float near = 7;
        if (Action.mIndex != Stands) Act(Stands);
        pause = Seconds(0.3f, 1);
        if (StepAside()) return;
        // Within 7 metres of the middle it sets out no more.
        if (battle.IsOn && Vector3.Distance(Place, battle.Field) > near)
            SetOut(battle.Field + Bearing.Any(chance) * Seconds(0, near - 1), shortest: 1);
    }

    protected override void Fall(WorldObject by)
    {
        base.Fall(by);
        (foe, pause) = (null, SecondsOfDeath);
    }
}
