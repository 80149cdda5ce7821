/*
 * Lets one great soul at a time come to the zone and rewards those who fought it. Step counts down
 * to its coming, then tells each player about once a second what damage he has done, and starts
 * the next wait when the soul has left the zone. Count posts the eggs when it falls.
 */
using static Vantor.Game.MonsterNumber;

namespace Vantor.PracticeServer;

/// <summary>The great soul comes to its den now and then. Whoever struck it and stands near when it falls finds an egg.</summary>
sealed class Den(ZoneGround ground) : Happening
{
    const float FirstComing = 30, Away = 10 * 60, Near = 25;

    readonly Random chance = new();
    Boss? soul;
    float untilComing = FirstComing, second;

    public override void Step(float seconds)
    {
        if (soul is null)
        {
            if ((untilComing -= seconds) <= 0) Come();
            return;
        }
        // Taking off 1 instead of setting zero keeps the rest: 1.05 leaves 0.05 for the next
        // second.
        if ((second += seconds) >= 1)
        {
            second -= 1;
            foreach (var player in Zone!.Players.ToList()) player.Tell(new AnimalBossDamageMessage { Value = soul.DamageBy(player.Self) });
        }
        if (soul.Zone is null) (soul, untilComing) = (null, Away);
    }

    void Come()
    {
        const float ahead = 40;
        var (place, front) = Towns.Arrival(Zone!.Number);
        soul = new(GreatSoul, ground.Walk(place, place + Bearing.Way(front) * ahead), ground, chance.Next()) { IsSummoned = true };
        Zone.Add(soul);
        Zone.Players[0].Server.TellAll(new AnimalBossNews { Sort = 35 });
    }

    public override void Count(WorldObject fallen, WorldObject by)
    {
        // The soul is not forgotten here: Step does that once it is out of the zone.
        if (fallen != soul) return;
        foreach (var player in Zone!.Players.Where(player => soul.DamageBy(player.Self) > 0
            && Vector3.Distance(player.Self.Place, soul.Place) <= Near).ToList())
            player.Account!.Post(player.Self.Name, S03_DATA_OBJECT.Instance.GetMonsterName(GreatSoul),
                Items.New(chance.Next(ItemNumber.BrownEgg, ItemNumber.WhiteEgg + 1)), player.Server.Now);
    }
}
