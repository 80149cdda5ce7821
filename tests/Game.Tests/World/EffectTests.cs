/*
 * Effects, bullets, things on the ground and signs are tried out around one player in a test
 * world. The constructor provides a bundle with empty prefabs and fills the world's pools of
 * effects and bullets, which the CREATE methods then draw on. Most tests start something in a pool
 * and call its Logic by hand with a chosen time, so they do not depend on the world's own frames.
 * Whether a place is in use is read from mValidState, and hits are read from what the player's
 * side has sent.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.Tests.TestMonsters;

namespace Vantor.Game.Tests;

/// <summary>What flies, glows and lies about.</summary>
public sealed class EffectTests : IDisposable
{
    readonly TestMonsters game = new();

    public EffectTests()
    {
        string[] names = ["bloodhit_small", "bloodhit_large", "Landing", "bimuzonFX"];
        S01_GLOBAL_OBJECT.Instance.New_AssetBundles["common_effect"] = Bundle.Open("common_effect",
            TestBundle.Pack([.. names.Select(static name => (name + ".prefab.xml", "<Object/>"))]));
        // Each place needs its initialized component before anything begins, as the tests read the
        // pools by index without looking for gaps.
        Fill(game.World.Effects, static effect => effect.Initialize());
        Fill(game.World.Bullets, static bullet => bullet.Initialize());

        static void Fill<T>(T?[] pool, Func<T, bool> initialize) where T : Component, new()
        {
            for (var i = 0; i < pool.Length; i++) initialize(pool[i] = new SceneObject($"{typeof(T).Name} {i}").Add<T>());
        }
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Starts an effect on the player. The last argument is turned round: with isAlone the call
    /// does nothing if the same effect runs already.
    /// </summary>
    void Begin(int family, int kind, int priority = 0, bool isAlone = false) => game.World.CREATE_EFFECT_OBJECT(
        family, kind, 0, ObjectSort.Player, game.Player.ObjectIndex, game.Player.UniqueNumber, game.Player.ActionInfo, priority, !isAlone);

    int Running => game.World.Effects.Count(static effect => effect!.mValidState);

    [Theory]
    [InlineData(9, 1, 1.0f)]
    [InlineData(13, 4, 3.0f)]
    [InlineData(13, 6, 20)]                                          // as long as the fight in the ring goes on
    [InlineData(13, 99, 0)]                                          // there is no such effect
    public void An_effect_lasts_as_long_as_its_family_says(int family, int kind, float seconds)
    {
        Begin(family, kind);
        var effect = game.World.Effects[0]!;
        // Stops shortly before the end: for 1 second it passes about 0.9, and the 0.2 below go
        // beyond it. The minimum of 0.1 gives even the row with 0 seconds one call.
        for (var time = 0f; time < Math.Max(0.1f, seconds - 0.15f); time += 0.1f) effect.Logic(0.1f);
        Assert.Equal(seconds > 0, effect.mValidState);
        // Ends the fight that keeps 13, 6 going; the other rows run out by their time.
        game.Player.CombatMode = false;
        effect.Logic(0.2f);
        Assert.False(effect.mValidState);
    }

    [Fact]
    public void What_an_effect_leaves_behind_fades_where_it_was()
    {
        Begin(9, 1);
        var blood = game.Player.Object.Find("CHARACTER_BLOOD_EFFECT")!;
        game.World.Effects[0]!.Off();
        // Off lets go of the blood without destroying it: it has no parent any more, so it stays
        // in place when the player walks on.
        Assert.Equal((true, null), (blood.Exists(), blood.Parent));
        for (var frame = 0; frame < 35; frame++) game.Wire.Step();
        Assert.False(blood.Exists());
    }

    [Fact]
    public void Blood_comes_from_the_front_of_the_body_wherever_that_is_turned()
    {
        game.Player.Object.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 2);
        Begin(9, 1);
        var place = game.Player.Object.Find("CHARACTER_BLOOD_EFFECT")!.LocalPosition;
        // The place is local to the turned player, so the turn must not show in it; an offset
        // worked out in world axes would give another z.
        Assert.Equal(0.4f, place.Z, 0.001f);                             // a hand's breadth before him
        Assert.InRange(place.Y, 1.1f, 1.42f);
    }

    [Fact]
    public void When_all_places_are_taken_the_oldest_of_the_least_important_goes()
    {
        Begin(9, 3, priority: 5);
        Begin(9, 3, isAlone: true);                                  // the same one runs already
        Assert.Equal(1, Running);
        // Fills the other 99 places with priority 5, but for place 40 with 4, which makes that the
        // least important.
        for (var i = 1; i < game.World.Effects.Length; i++) Begin(9, 3, priority: i == 40 ? 4 : 5);
        Assert.Equal(100, Running);

        // Less important than all that run, so it is turned away and displaces nothing.
        Begin(13, 4, priority: 3);
        Assert.DoesNotContain(game.World.Effects, static effect => effect!.mSortValue_1 == 13);
        // Takes place 40, the only one with a lower priority.
        Begin(13, 4, priority: 5);
        Assert.Equal(13, game.World.Effects[40]!.mSortValue_1);
        // Now all have priority 5, so age decides, and place 0 was filled first.
        Begin(13, 5, priority: 5);
        Assert.Equal(5, game.World.Effects[0]!.mSortValue_2);
    }

    [Theory]
    [InlineData(86, 10, 1)]
    [InlineData(86, 24, 0)]                                          // too far: it gives up after a second
    public void The_players_own_bolt_reports_whom_it_hits(int action, float distance, int reports)
    {
        game.Show(Wolf, 2, at: At(0, distance));
        // A reference and not a copy, so the assignment below changes the player's own action. 500
        // and 1 are the index and the unique number by which the monster is known.
        ref var shot = ref game.Player.ActionInfo;
        (shot.mIndex, shot.mTargetObjectSort, shot.mTargetObjectServerIndex, shot.mTargetObjectUniqueNumber) = (action, ObjectSort.Monster, 500, 1);
        game.World.CREATE_BULLET_OBJECT(0, ObjectSort.Player, game.Player.ObjectIndex, game.Player.UniqueNumber, shot);
        // 40 frames are 1.33 seconds, longer than a bolt that finds nobody keeps flying.
        Fly(40);
        // One report is 40 long, so a second one or any other message would fail here too.
        Assert.Equal(40 * reports, game.Wire.Sent().Length);
    }

    [Fact]
    public void A_monsters_bolt_reports_the_player_and_a_stone_of_the_catapult_nobody()
    {
        var shooter = game.Show(Spirit, 101, at: At(0, 12), target: game.Player);
        game.World.CREATE_BULLET_OBJECT(0, ObjectSort.Monster, 500, 1, shooter.ActionInfo);
        Fly(60);
        Assert.Equal([101], game.Reports());

        shooter = game.Show(371, 101, at: At(0, 18), target: game.Player);
        game.World.CREATE_BULLET_OBJECT(0, ObjectSort.Monster, 500, 1, shooter.ActionInfo);
        var stone = game.World.Bullets[1]!;                          // the first place is still taken by the bolt's glow
        Fly(15, stone);
        // Half a second on its way the stone is well above the ground, so it is thrown in an arc.
        Assert.Equal(2.5f, stone.Object.Position.Y - TestPlayers.Ground, 0.2f);
        Fly(60, stone);
        // Relies on the earlier call of Reports having taken the bolt's report away.
        Assert.Empty(game.Reports());
    }

    [Fact]
    public void A_catapult_whose_target_is_gone_throws_nothing()
    {
        var shooter = game.Show(371, 101, at: At(0, 18));
        game.World.CREATE_BULLET_OBJECT(0, ObjectSort.Monster, 500, 1, shooter.ActionInfo);
        Fly(1);
        // It makes no difference whether the stone is refused at once or given up in its first
        // frame; the place must be free after that.
        Assert.False(game.World.Bullets[0]!.mValidState);
    }

    [Fact]
    public void Whoever_comes_to_the_place_of_a_hidden_board_is_seen()
    {
        var place = new SceneObject("Person").Add<NPCActor>();
        place.Initialize();
        // The place is reused: what its last holder had hidden must not stay hidden for the next,
        // so Set has to undo this.
        place.ForceActivateRenderer(false);
        place.Off();
        place.Set(0, 1, 1, TestGame.New<G_OBJECT_FOR_NPC>());
        Assert.True(place.IsForceRendererActive);
    }

    /// <summary>
    /// Runs the bullet's logic at 30 frames a second, by default for the first place, and stops as
    /// soon as it has ended.
    /// </summary>
    void Fly(int frames, BulletObject? bullet = null)
    {
        bullet ??= game.World.Bullets[0]!;
        for (var i = 0; i < frames && bullet.mValidState; i++) bullet.Logic(1 / 30f);
    }

    /// <summary>
    /// The two rows of money differ only in the amount, which alone chooses the coin's model; the
    /// sound stays the same.
    /// </summary>
    [Theory]
    [InlineData(E_ITEM_TYPE.E_GAME_MONEY, 1, 499, "500-Coin", 4)]
    [InlineData(E_ITEM_TYPE.E_GAME_MONEY, 1, 2500, "2600-Coin", 4)]
    [InlineData(E_ITEM_TYPE.E_SUB_ITEM, 1019, 1, "D-Jusek", 92)]
    [InlineData(E_ITEM_TYPE.E_NECKLACE, 7001, 1, "D-Neck", 0)]
    [InlineData((E_ITEM_TYPE)25, 2502, 1, "D-Egg02", 214)]
    public void Things_on_the_ground_look_and_sound_like_their_kind(E_ITEM_TYPE type, int item, int count, string model, int sound) =>
        Assert.Equal((model, sound), ItemActor.LookOf(type, item, count));

    /// <summary>
    /// The type says what the owner's name is compared with: 1 the player's name, 2 his party's.
    /// Type 0 needs no name, and with 5 even his own name does not help.
    /// </summary>
    [Theory]
    [InlineData(0, "", true)]
    [InlineData(1, "Baram", true)]
    [InlineData(1, "Hyang", false)]
    [InlineData(2, "Cranes", true)]
    [InlineData(5, "Baram", false)]
    public void Things_belong_to_somebody_until_they_are_released(int ownerType, string owner, bool isOwn)
    {
        (game.Player.AvatarInfo.mAvatarName, game.Player.AvatarInfo.mPartyName) = ("Baram", "Cranes");
        var thing = new SceneObject("Thing").Add<ItemActor>();
        thing.Initialize();
        var record = TestGame.New<G_OBJECT_FOR_ITEM>();
        (record.mOwnerType, record.mOwnerName, record.mG_ACTION_INFO.mIndex) = (ownerType, owner, 2);
        thing.Set(0, 1, 1, record);
        Assert.Equal(isOwn, thing.CHECK_PICK_POSSIBLE());

        // In state 3 anybody may take it, whoever owns it; in state 1, set further below, nobody
        // may, not even its owner.
        record.mG_ACTION_INFO.mIndex = 3;
        thing.R_G_ACTION_INFO_OK(record.mG_ACTION_INFO);
        Assert.True(thing.CHECK_PICK_POSSIBLE());
        record.mG_ACTION_INFO.mIndex = 1;
        thing.R_G_ACTION_INFO_OK(record.mG_ACTION_INFO);
        Assert.False(thing.CHECK_PICK_POSSIBLE());
    }

    [Fact]
    public void A_sign_comes_from_near_shrinks_and_is_gone()
    {
        var sign = new SceneObject("Sign").Add<HudObject>();
        sign.battleEffectSprs = [new SceneObject("Shield").Add<Sprite>()];
        sign.Initialize();
        sign.SetActiveBattleEffectAction(3, game.Player.Object);
        var sizes = new List<float>();
        for (var i = 0; i < 8; i++)
        {
            game.Wire.Step();
            sizes.Add(MathF.Round(sign.Object.LocalScale.X, 2));
        }
        // Counted back, it starts at 5 and shrinks by a sixth more in each frame: 1/6, 2/6 and so
        // on up to 1, which leads to 1.5. It rests there for a frame, then goes to 1 and is
        // switched off.
        Assert.Equal([4.83f, 4.5f, 4, 3.33f, 2.5f, 1.5f, 1.5f, 1], sizes);
        Assert.False(sign.isActive);
    }
}
