/*
 * Builds what the play scene needs before anybody can act in it. CreateWorld applies the options,
 * loads the land with its life, sounds and way points, then fills the pools for players, NPCs,
 * enemies, items, effects and bullets, and gives up at the first part it cannot do without. The
 * pools are arrays of the class whose slots are made here once; the rest of the class looks for a
 * fitting slot instead of making objects during play. FirstRun adds the pools of battle signs
 * later, since they hang under the root that UIController provides.
 */
namespace Vantor.Game;

/// <summary>A world is made once for each visit to a zone: its land, and a pool for each sort of object.</summary>
public sealed partial class InGameManager
{
    /// <returns>Whether the world is whole. Nobody can enter it otherwise.</returns>
    public bool CreateWorld()
    {
        DelayForTexture?.Image = Global.loadingTexture;
        DelayForTexture?.Object.Show();
        setOptionData();
        EffPick = new PickEffect();
        // A failure in loading must not escape: it is logged and answered with false, like a
        // missing part. Either way the lines after this block are skipped, so the scene number
        // does not become PlayScene for half a world.
        try
        {
            if (!CreateZone() || !CreatePools()) return false;
        }
        catch (Exception e)
        {
            Log.Failure(e, $"Making the world of zone {Global.mZONE_NUMBER}");
            return false;
        }
        Global.mPRESENT_SCENE_NUMBER = S02_NETWORK_OBJECT.PlayScene;
        INITIALIZE_CURR_SET_TARGET();
        PCLoadManager.ExplicitInit();
        PCCacheManager.ExplicitInit();
        InGameObjPool.ExplicitInit();
        return true;
    }

    /// <summary>Sets the options. The character's own choices, which the server keeps, go before those of this machine.</summary>
    static void setOptionData()
    {
        ref readonly var avatar = ref UtilitySetting.CurrentAvatar;
        // The pattern needs at least seven entries. With null or a shorter array the whole method
        // ends here, so the hunting options below stay as they are too.
        if (avatar.mCommunityOptionInfo is not [var whispers, var duels, var trades, var friends, var parties, var guilds, var flags, ..]) return;
        var options = OptionData.Instance.OptionSetting;
        options.SetEnableWisperRequest(whispers);
        options.SetEnablePvpRequest(duels == 1);
        options.SetEnableTradeRequest(trades == 1);
        options.SetEnableJoinFriendRequest(friends == 1);
        options.SetEnableJoinPartyRequest(parties == 1);
        options.SetEnableJoinGuildRequest(guilds == 1);
        options.SetEnableGuildFlagVisible(flags == 1);

        var hunting = avatar.mAutoHuntInfo;
        // Gives the first index of a pair: weapon 1 reads entries 0 and 1, weapon 2 reads 2 and 3,
        // any other reads 4 and 5.
        var skills = avatar.mWeapon switch { 1 => 0, 2 => 2, _ => 4 };       // each weapon has a pair of its own
        options.SetOneTargetSkillIndex(hunting[skills]);
        options.SetMultiTargetSkillIndex(hunting[skills + 1]);
        options.SetAttackPlaneIdx(hunting[6]);
        options.SetMultiTargetSkillActiveConditionIndex(hunting[7]);
        // Grades 0 to 3 read entries 8 to 11, so the array must hold at least twelve.
        for (var grade = 0; grade < 4; grade++) options.SetItemLootingConditionIndex(grade, hunting[8 + grade]);
    }

    /// <summary>
    /// False means no land or no way point info. Life and sounds may be missing, and a raid zone is
    /// whole without way points.
    /// </summary>
    bool CreateZone()
    {
        var zone = Global.mZONE_NUMBER;
        if (AssetLoad.CreateZoneLoad(zone) is not { } land) return false;
        land.Name = $"Z{zone:D3}";
        MapObject = land.Add<S13_MAP_OBJECT>();
        MapObject.Init(zone);
        AssetLoad.CreateZoneLifeLoad(zone)?.SetParent(land);
        AssetLoad.CreateZoneSoundsLoad(zone)?.SetParent(land);
        SetEnviromentState(OptionData.Instance.OptionSetting.GetEnableEnviromentEffect());
        if (UtilitySetting.IsRaidZone(zone)) return true;
        if (!LOAD_WAY_POINT_INFO_FROM_CSV())
        {
            Log.Warning("[ERROR]::[LOAD_WAY_POINT_INFO_FROM_CSV()]");
            return false;
        }
        LOAD_WAY_POINT_DATA_FROM_CSV();
        return true;
    }

    /// <summary>
    /// The chain stops at the first pool that fails, and later ones are then not made.
    /// </summary>
    bool CreatePools()
    {
        if (!Fill(Players, "Actors/PlayerActor", "AVATAR_OBJECT", static player => player.Initialize())) return false;
        // Slot 0 is the player's own character. It cannot be null here, because Fill returns true
        // only after setting each slot.
        Players[0]!.Object.SetLayer(SceneLayer.LocalPlayer);
        Players[0]!.Object.Add<SoundListener>();                         // the player hears what is near to him, not to the camera
        WorldCam?.Object.Get<SoundListener>()?.Destroy();
        var isWhole = Fill(Npcs, "Actors/NPCActor", "NPC_OBJECT", static person => person.Initialize())
            && Fill(Enemys, "Actors/EnemyActor", "MONSTER_OBJECT", static monster => monster.Initialize())
            && Fill(Items, "Actors/ItemActor", "ITEM_OBJECT", static thing => thing.Initialize());
        if (!isWhole) return false;
        // Effects may be missing: a world without them is dull, but whole.
        Fill(Effects, "Actors/EffectObject", "EFFECT_OBJECT", static effect => effect.Initialize());
        return Fill(Bullets, "Actors/BulletObject", "BULLET_OBJECT", static bullet => bullet.Initialize());
    }

    /// <summary>
    /// Hangs one copy of the template per slot under a new root. If a copy lacks the component or
    /// refuses to initialize, filling stops and the remaining slots stay null, which is why users
    /// of the effects check for null.
    /// </summary>
    static bool Fill<T>(T?[] pool, string template, string name, Func<T, bool> initialize) where T : Component
    {
        var root = new SceneObject(name);
        if (Resources.Load<SceneObject>(template) is not { } pattern)
        {
            Log.Warning($"There is no template {template}");
            return false;
        }
        for (var i = 0; i < pool.Length; i++)
        {
            var copy = pattern.Copy(root);
            // Names count from one: slot 0 of the players becomes AVATAR_OBJECT_001.
            copy.Name = $"{name}_{i + 1:D3}";
            if (copy.Get<T>() is not { } actor || !initialize(actor)) return false;
            pool[i] = actor;
        }
        return true;
    }

    /// <summary>Finds the screens, which carry the signs of a fight, and come into the scene after the world.</summary>
    protected override void FirstRun()
    {
        CreateBattleHuds();
        UIController.Instance?.MonsterUIInfo?.GetOrAdd<NamePlates>();
    }

    void CreateBattleHuds()
    {
        Fill(BattleEffectHuds, "BattleHUD", null);
        Fill(BattleDmgHuds, "BattleHUD_Damage", null);
        Fill(BattleHitHuds, "BattleHUD_Damage", "BattleHUD_Hit");
        Fill(BattleExpHuds, "BattleHUD_Exp", null);

        static void Fill(HudObject?[] pool, string layout, string? name)
        {
            // Without the layout the pool stays null throughout; Idle then finds nothing and the
            // sign is simply not shown.
            if (AssetLoad.UIPrefabLoad(layout) is null) return;
            for (var i = 0; i < pool.Length; i++)
            {
                if (AssetLoad.CreateUIPrefabLoad(layout) is not { } copy) continue;
                if (name is not null) copy.Name = name;
                VynGlue.AttachChild(copy, UIController.Instance?.ActorHudRoot);
                pool[i] = copy.Get<HudObject>();
                pool[i]?.Initialize();
            }
        }
    }
}
