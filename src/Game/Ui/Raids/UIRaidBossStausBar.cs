using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What the player sees of a fight against a boss: his life, the time that is left, and the damage done. The great soul has a den of its own,
/// where only who stands near has a part in the reward.
/// </summary>
public sealed class UIRaidBossStausBar : Component
{
    public enum BossType { RAID_BOSS = 1, SOUL_ANIMAL_BOSS }

    const int SoulsDen = ZoneNumber.ForestBosses, Falls = 7;

    public Label? _bossNameLabel, _timerLabel, _guildBossTimerLabel, _guildBossLocationTimerLabel, _raidDmgScoreLabel;
    public ProgressBar? _raidBossHpBar;
    public SceneObject? _bossHpObj, _raidTimerObj, _raidDmgScoreObj, _guildRaidTimerObj;

    /// <summary>The patterns of the high raid. Its first child marks that the boss is about to strike.</summary>
    public SceneObject? PatternIconObj;

    public SceneObject?[] PatternIcons = [];

    BossType currBossType = BossType.RAID_BOSS;
    SceneObject? BossRewardRangeEffectObj;
    EnemyActor? soul;                                // while it is there
    int shownDamage = -1;

    /// <summary>The damage that the player did, while it is counted.</summary>
    public SceneObject? raidDmgScoreObj => _raidDmgScoreObj;

    static int Zone => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_GUILD_RAID_REFRESH_TIMER, OnGuildRaidTime);
        Listen(BCMsgID.SERVER_R_GUILD_RAID_TIME_DISABLE, OnGuildRaidShown);
        Listen(BCMsgID.SERVER_R_ANIMAL_SOUL_BOSS_DAMAGE_CHECK, OnSoulBossDamage);
        Listen(BCMsgID.SERVER_R_ANIMAL_SOUL_BOSS_IS_HERE, CheckBossType);
        Listen(BCMsgID.SERVER_R_ANIMAL_SOUL_BOSS_DIE, OnSoulBossFallen);
        Listen(BCMsgID.UI_DEAD, OnOwnDeath);
        Listen(BCMsgID.SERVER_R_HIGH_RAID_MAP_GIMMICK_STATE, OnPatterns);
        Listen(BCMsgID.SERVER_R_HIGH_RAID_BOSS_SPECIAL_SKILL, OnSpecialSkill);
    }

    public void Initialize()
    {
        const float soon = 1, again = 60;
        Reset();
        CancelCalls(SoulAnimalBossProcess);
        if (Zone == SoulsDen) CallAfter(soon, SoulAnimalBossProcess, again);
    }

    public void Reset()
    {
        ShowName(1, "");
        ShowTime(0);
        foreach (var group in (ReadOnlySpan<SceneObject?>)[_bossHpObj, _raidTimerObj, _raidDmgScoreObj]) SET_ACTIVE_GAMEOBJECT(false, group);
        OnGuildRaidShown(false);
        ShowDamage(0);
        CheckBossType();
    }

    public void setActivate(bool isActive) => Object.IsActive = isActive;

    // ---- the boss ----

    public bool IsActiveRaidBossHpBar() => _bossHpObj is { IsActive: true };

    public void setActivateBossHpObj(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, _bossHpObj);

    /// <param name="hitDmg">Only tells whether the bar is empty: how much is left, the server says next.</param>
    public void SetActiveBossHpBar(bool isActive, SceneObject enemyObj, int hitDmg)
    {
        if (enemyObj.Get<EnemyActor>() is { } boss)
        {
            var life = boss.MonsterInfo.mLifeInfo[1];
            ShowLife(boss, life - hitDmg < 1 ? 0 : life, boss.MonsterInfo.mLifeInfo[0]);
        }
        setActivateBossHpObj(isActive);
    }

    public void RefreshBossHpBar(bool isActive, SceneObject enemyObj, int currentHpPoint, int MaxHpPoint)
    {
        if (enemyObj.Get<EnemyActor>() is { } boss) ShowLife(boss, currentHpPoint, MaxHpPoint);
        setActivateBossHpObj(isActive);
    }

    void ShowLife(EnemyActor boss, int life, int most)
    {
        _raidBossHpBar?.Value = most < 1 ? 0 : (float)life / most;
        var tables = S03_DATA_OBJECT.Instance;
        ShowName(tables.GetMonsterLevel(boss.MonsterInfo.mIndex), tables.GetMonsterName(boss.MonsterInfo.mIndex));
    }

    void ShowName(int level, string name)
    {
        var aboveStory = level - S15_GAME_DEF.MAX_SEONG_LV;
        var text = aboveStory > 0 ? VynStringTable.Get(10179, aboveStory) : VynStringTable.Get(10180, level);
        SET_LABEL_FIXCOLOR(_bossNameLabel, $"{text}    {name}");
    }

    public void OnClickReleaseAttackTarget() => InGameManager.Instance?.INITIALIZE_CURR_SET_TARGET();

    // ---- times and damage ----

    public void SetActiveRaidRemainTimer(bool isActive, int remainTime)
    {
        ShowTime(remainTime);
        SET_ACTIVE_GAMEOBJECT(isActive, _raidTimerObj);
    }

    void ShowTime(int seconds) => SET_LABEL_FIXCOLOR(_timerLabel,
        seconds == 0 ? "" : seconds < 3600 ? MinutesOf(seconds) : $"{seconds / 3600:D2}:{MinutesOf(seconds)}");

    static string MinutesOf(int seconds) => $"{seconds % 3600 / 60:D2}:{seconds % 60:D2}";

    public void SetRaidDmgScoreObj(bool isActive, int Dmg)
    {
        ShowDamage(Dmg);
        SET_ACTIVE_GAMEOBJECT(isActive, _raidDmgScoreObj);
    }

    void ShowDamage(int damage)
    {
        if (damage == shownDamage) return;
        shownDamage = damage;
        SET_LABEL_FIXCOLOR(_raidDmgScoreLabel, Format.Text("{0:n0}", damage));
    }

    protected override void Step()
    {
        // it is out of sight, and its actor plays another monster
        if (soul is { MonsterInfo.mIndex: not MonsterNumber.GreatSoul }) SoulAnimalBossProcess();
        if (soul is not null && BossRewardRangeEffectObj is { } ring) ring.Position = soul.GetCoord1();
        if (currBossType != BossType.RAID_BOSS) return;
        var isHigh = IsHighLevelRaidZone(Zone);
        if (PatternIconObj is { } patterns && patterns.IsActive != isHigh) patterns.IsActive = isHigh;
        if (_raidTimerObj is not { IsActive: true }) return;
        if (_raidDmgScoreObj is { IsActive: false } score) score.Show();
        ShowDamage(GetWarDamagePoint());
    }

    // ---- the hunt of a guild ----

    void OnGuildRaidTime(int remove, int location)
    {
        OnGuildRaidShown(remove > 0 || location > 0);
        SET_LABEL_FIXCOLOR(_guildBossTimerLabel, remove == 0 ? "" : MinutesOf(remove));
        SET_LABEL_FIXCOLOR(_guildBossLocationTimerLabel, MinutesOf(location));
    }

    void OnGuildRaidShown(bool isShown)
    {
        if (currBossType == BossType.RAID_BOSS) SET_ACTIVE_GAMEOBJECT(isShown, _guildRaidTimerObj);
    }

    // ---- the great soul ----

    void CheckBossType()
    {
        if (Zone != SoulsDen) return;
        currBossType = BossType.SOUL_ANIMAL_BOSS;
        SoulAnimalBossProcess();
    }

    /// <summary>Shows the damage of the soul animals' boss. It is told each second, so the ring around the boss is there within one.</summary>
    void OnSoulBossDamage(int damage)
    {
        ShowDamage(damage);
        if (soul is null) SoulAnimalBossProcess();
    }

    /// <summary>Marks the ground around the soul animals' boss, as long as that is there.</summary>
    void SoulAnimalBossProcess()
    {
        if (Zone != SoulsDen) return;
        soul = Array.Find(InGameManager.Instance?.Enemys ?? [],
            static one => one?.MonsterInfo.mIndex == MonsterNumber.GreatSoul && one.MonsterInfo.mG_ACTION_INFO.mIndex != Falls);
        var isHere = soul is not null;
        BossRewardRangeEffectObj ??= AssetLoad.CreateCommonNameEffect("Zon_Effect_FX_01");
        SET_ACTIVE_GAMEOBJECT(isHere, BossRewardRangeEffectObj);
        SET_ACTIVE_GAMEOBJECT(isHere, _raidDmgScoreObj);
    }

    void OnSoulBossFallen()
    {
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_3(VynStringTable.Get(10219));
        soul = null;
        SET_ACTIVE_GAMEOBJECT(false, BossRewardRangeEffectObj);
        Reset();
    }

    void OnOwnDeath()
    {
        if (Zone == SoulsDen) SoulAnimalBossProcess();
        else Reset();
    }

    // ---- the high raid ----

    void OnPatterns(int[] states)
    {
        for (var i = 0; i < Math.Min(PatternIcons.Length, states.Length); i++) SET_ACTIVE_GAMEOBJECT(states[i] != 0, PatternIcons[i]);
    }

    public void ResetGimmickIcons() => OnPatterns(new int[PatternIcons.Length]);

    void OnSpecialSkill(bool isActive) => StartRoutine(MarkSpecialSkill(isActive));

    IEnumerator<Wait> MarkSpecialSkill(bool isActive)
    {
        const float stays = 2;
        yield return Wait.Seconds(isActive ? 0 : stays);
        if (PatternIconObj?.Children.FirstOrDefault() is { } mark) mark.IsActive = isActive;
    }
}
