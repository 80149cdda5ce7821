/*
 * Checks the drawn motions and models against the numbers that the game's rules use, at thirty
 * frames a second. It loads real clips and effects through AssetLoad and looks up bodies and
 * bullets in Tables, which S05_PATCH_LOGIC.LoadData has to fill first.
 */
namespace Vantor.Game.Tests;

/// <summary>The game reckons with frames of motions that the content build draws.</summary>
public sealed class MonsterContentTests : IDisposable
{
    const int Boss = MonsterNumber.MasterOfArts, SecondBody = 319;

    readonly TestGame game = new();

    /// <summary>
    /// The field above is initialized before this body runs, so the game exists when the data is
    /// loaded.
    /// </summary>
    public MonsterContentTests() => S05_PATCH_LOGIC.LoadData();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_boss_finishes_each_blow_that_he_begins()
    {
        var body = Tables.GET_3D_DATA_NUMBER_WITH_MONSTER_DATA(Boss);
        Assert.All(Blow.OfActions, blow =>
        {
            var clip = AssetLoad.MonsterAnimationLoad(blow.Key == 747 ? SecondBody : body, blow.Key);
            // A missing clip makes the comparison with null false, so it fails here with its
            // action named.
            Assert.True(clip?.Length * 30 > blow.Value.Frames[^1], $"Blow {blow.Key} lands in frame {blow.Value.Frames[^1]} of {clip?.Length * 30}");
        });
    }

    [Theory]
    [InlineData(561, 89)]
    [InlineData(766, 62)]
    public void A_boss_who_vanishes_is_gone_before_the_motion_ends(int action, int frame)
    {
        var clip = AssetLoad.MonsterAnimationLoad(Tables.GET_3D_DATA_NUMBER_WITH_MONSTER_DATA(Boss), action);
        // Frame 89 thus needs a clip of more than 90 frames, which is over 3 s.
        Assert.True(clip!.Length * 30 > frame + 1);
    }

    [Fact]
    public void The_master_of_the_nine_arts_has_a_second_body_that_shows_only_in_its_own_actions()
    {
        var boss = new SceneObject("Boss").Add<EnemyActor>();
        boss.Initialize();
        boss.Set(0, 1, 1, TestMonsters.Record(Boss, 2, default));
        Assert.Equal((true, false), Seen());

        // The seconds count from each Tell. Action 749 changes bodies on the way: at 1.4 s the
        // second is still seen, at 1.7 s the first again. In 767 neither is.
        foreach (var (action, seconds, body, second) in ((int, float, bool, bool)[])
            [(746, 3, false, true), (747, 5, false, true), (749, 1.4f, false, true), (749, 1.7f, true, false),
                (767, 1, false, false), (768, 1, true, false)])
        {
            TestMonsters.Tell(boss, action);
            TestMonsters.Live(boss, seconds);
            Assert.Equal((body, second), Seen());
        }

        TestMonsters.Tell(boss, 746);
        // Action 746 is cut short while the second body shows, and the next boss must not inherit
        // that.
        TestMonsters.Live(boss, 1);
        boss.Off();
        boss.Set(0, 2, 1, TestMonsters.Record(Boss, 2, default));            // another one in the same body
        Assert.Equal((true, false), Seen());

        (bool, bool) Seen()
        {
            var models = boss.Object.Children.Select(static model => model.GetAllBelow<SkinnedRenderer>()
                .Any(static skin => skin.IsEnabled)).ToList();
            return (models[0], models[1]);
        }
    }

    [Fact]
    public void Whoever_shoots_has_something_that_flies()
    {
        var shooters = Enumerable.Range(1, 700).Where(static monster => Tables.GetMonsterAttackType(monster) == 3).ToList();
        // Known shooters are named because the check of all would also pass on an empty list.
        Assert.Contains(371, shooters);
        Assert.Contains(4, shooters);
        Assert.All(shooters, static monster =>
        {
            Assert.True(Tables.GetMonsterBulletObjectSpeed(monster) > 10);
            Assert.NotNull(AssetLoad.MonsterBullet_01_EffectLoad(Tables.GET_3D_DATA_NUMBER_WITH_MONSTER_DATA(monster), 5));
        });
    }
}
