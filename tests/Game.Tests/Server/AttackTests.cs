using Vantor.PracticeServer;

namespace Vantor.Game.Tests.Server;

/// <summary>The player stands still and sees what monsters do to him.</summary>
public sealed class AttackTests
{
    /// <summary>A wolf, a spirit, and a catapult, whose stones hurt nobody but walls.</summary>
    [Theory]
    [InlineData(1, false, true)]
    [InlineData(4, true, true)]
    [InlineData(371, true, false)]
    public void Monsters_come_near_and_strike_or_shoot(int kind, bool shoots, bool hurts)
    {
        using var game = TestGame.InTown(says: $"//go 20 -60; //monsters 1 {kind}");
        var world = InGameManager.Instance!;
        var hasShot = false;
        for (var frame = 0; frame < 15 * 30; frame++)
        {
            game.Step();
            hasShot |= Array.Exists(world.Bullets, static bolt => bolt!.mValidState);
        }
        Assert.Equal((shoots, hurts), (hasShot, S01_GLOBAL_OBJECT.Instance.Killer is { HitSort: ObjectSort.Monster }));
    }

    [Fact]
    public void The_player_sees_the_whole_course_of_a_raid_boss_and_is_hit_by_most_of_it()
    {
        using var game = TestGame.InTown(says: "//level 100; //go 20 -60; //boss");
        game.StepUntil(static () => Seen is not null);
        var self = game.Server.Player.Self;
        var (boss, arrival) = (self.Zone!.Objects.OfType<Boss>().Single(), self.Place);
        var (deeds, blows) = (new HashSet<int>(), new HashSet<int>());
        S02_NETWORK_OBJECT.Instance.Arrived = (number, content) =>
        {
            if (number == 21) blows.Add(BitConverter.ToInt32(content[36..]));
        };

        Watch(seconds: 40);
        while (2 * boss.Life > boss.Data.mLife)
        {
            boss.Suffer(self, action: 16, art: 100);
            Watch(seconds: 1);
        }
        int[] all = [5, 542, 302, 303, 304, 501, 551, 552, 202, 561, 562, 521, 563, 564, 401, 746, 747, 748, 749,
            741, 742, 745, 751, 752, 755, 757, 761, 762, 765, 766, 768, 769, 771, 776];
        for (var second = 0; second < 300 && all.Except(deeds).Any(); second++) Watch(seconds: 1);
        Assert.Empty(all.Except(deeds));
        Assert.InRange(blows.Count, 10, all.Length);
        Assert.DoesNotContain(game.Complaints, static line => line.Contains("Monster"));       // every motion, sound and effect is there

        void Watch(int seconds)
        {
            // He gives up whoever he has thrown too far away, and waits for whoever lies where no way leads.
            if (Vector3.Distance(self.Place, arrival) > 6) Commands.Run(game.Server.Player, "//go 20 -60");
            for (var frame = 0; frame < seconds * 30; frame++)
            {
                self.Life = 1_000_000;                                       // else it would be a short show
                game.Step();
                deeds.Add(Seen!.ActionInfo.mIndex);
            }
        }
    }

    static EnemyActor? Seen =>
        Array.Find(InGameManager.Instance!.Enemys, static monster => monster is { mValidState: true, MonsterInfo.mIndex: 612 });
}
