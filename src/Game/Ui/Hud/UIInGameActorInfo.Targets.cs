/*
 * Turns a pick or a blow into the shown target. Picks fill the box through activePICKActorInfo;
 * those of monsters and players then replace some of its general values, so the order of their
 * calls matters. Blows enter at SetActive_TargetActorInfo, which hands the actor to the same
 * monster or player routine that a pick uses. Those routines store object index and unique number,
 * and SetUpdate_EnemeyHpInfo compares later life updates with that pair. Picking a player also
 * sets the global target numbers from which requests are sent.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Monsters, townspeople and other players as targets.</summary>
public sealed partial class UIInGameActorInfo
{
    const int KillSign = 5;

    public void SetActive_PICK_EnemyActor(EnemyActor? enemyInfo)
    {
        if (enemyInfo is null) return;
        var kind = enemyInfo.MonsterInfo.mIndex;
        if (UIInGame.Instance is { } hud && hud.HasOwnBar(kind))
        {
            HideBox();
            return;
        }
        // Set before anything is drawn, because setHpLabel hides the life figures for certain
        // kinds by this number.
        currTargetMonsterObjectIndex = kind;
        var (level, name, color) = (Tables.GetMonsterLevel(kind), Tables.GetMonsterName(kind), getMonsterNameColor(kind));
        activePICKActorInfo(Monster, level, name, 0, 0, "", 0, 0);
        // activePICKActorInfo has just written name and level in white. The last call below
        // colours them just for a changed object index, so picking the shown monster again depends
        // on these two lines.
        setNameLabel(name, color);
        setLvLabel(true, level, color);
        setActive_TargetEnemyActorInfo(enemyInfo, 0);
    }

    void HideBox()
    {
        setActivePickingMenu(false);
        SET_ACTIVE_GAMEOBJECT(false, Obj_Hp);
    }

    /// <summary>
    /// Compares the monster's level with the character's own. At level 50, a monster of 44 is grey,
    /// 45 to 50 white, 51 to 55 yellow, and from 56 on red.
    /// </summary>
    static Color getMonsterNameColor(int kind) => (Tables.GetMonsterLevel(kind) - CurrentAvatar.mLevel) switch
    {
        <= -6 => Color.Grey,
        <= 0 => Color.White,
        <= 5 => Color.Yellow,
        _ => Color.Red,
    };

    /// <summary>Shows a monster as the target. A blow that kills shows no life, and leaves the target as it was.</summary>
    void setActive_TargetEnemyActorInfo(EnemyActor enemy, int dmg)
    {
        if (!IsLive) return;
        var life = enemy.MonsterInfo.mLifeInfo;
        // With 30 life left, a blow of 30 ends here and shows 0, while one of 29 goes on.
        if (life[1] - dmg < 1)
        {
            ShowLife(enemy, 0);
            return;
        }
        // Repeated blows on the same target skip name and level. A new target also needs the tribe
        // mark hidden, which an earlier player or townsman may have left.
        if (enemy.ObjectIndex != currTargetObjectIndex)
        {
            var (kind, color) = (enemy.MonsterInfo.mIndex, getMonsterNameColor(enemy.MonsterInfo.mIndex));
            SET_ACTIVE_GAMEOBJECT(false, CurrActorTriveIcon);
            setCurrTargetIcon(true);
            setNameLabel(Tables.GetMonsterName(kind), color);
            setLvLabel(true, Tables.GetMonsterLevel(kind), color);
        }
        ShowLife(enemy, life[1]);
        (currTargetObjectIndex, currTargetObjectUniqId) = (enemy.ObjectIndex, enemy.UniqueNumber);
        SET_ACTIVE_GAMEOBJECT(true, Obj_Hp);
    }

    void ShowLife(EnemyActor enemy, int life) => setHpLabel(true, life, enemy.MonsterInfo.mLifeInfo[0],
        getMonsterNameColor(enemy.MonsterInfo.mIndex), IsRaidZone(Global.mZONE_NUMBER), isEnemy: true, Check_ShowHP(enemy));

    public void SetUpdate_EnemeyHpInfo(int objectIndex, int uniqueNumber, EnemyActor? enemey)
    {
        // Updates for a monster other than the shown one are dropped; index and unique number must
        // both agree.
        if (enemey is not null && (objectIndex, uniqueNumber) == (currTargetObjectIndex, currTargetObjectUniqId))
            ShowLife(enemey, enemey.MonsterInfo.mLifeInfo[1]);
    }

    public void SetActive_PICK_NPCActor(NPCActor? npcInfo, bool isForcePick)
    {
        // parts of a castle
        if (npcInfo?.NpcInfo.mIndex is not { } kind || PersonNumber.IsAtSeat(kind) || PersonNumber.HiresGuards(kind)) return;
        // ShowsTribeOfZone is no real level: setLvLabel answers it with the name of the tribe to
        // which the current zone belongs.
        activePICKActorInfo(Person, ShowsTribeOfZone, Tables.GET_NAME_WITH_NPC_DATA(kind), Tables.GET_TRIBE_WITH_NPC_DATA(kind), 0, "", 0, 0);
    }

    /// <summary>Shows somebody to whom a quest leads.</summary>
    public void SetActive_PICK_QuestNPCActor(int tribe, string name, Vector3 targetPos) =>
        activePICKActorInfo(Person, ShowsTribeOfZone, name, tribe, 0, "", 0, 0);

    /// <param name="isPvpState">Does not matter: whether he may be attacked is asked again.</param>
    public void SetActive_PICK_PlayerActor(PlayerActor? playerActor, int isPvpState)
    {
        if (playerActor is null || World is not { } world) return;
        (Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex) = (playerActor.ObjectIndex, playerActor.UniqueNumber);
        playerActor.SetActiveLockOnIcon(true);
        var tribe = playerActor.AvatarInfo.GetTribe_Look();
        var isCompatriot = tribe == CurrentAvatar.GetTribe_Look();
        // Stays false for somebody of another tribe, whose name below then takes the colour of his
        // tribe instead of red.
        var isAttackable = isCompatriot
            && world.CHECK_ATTACK_TARGET_POSSIBLE(ObjectSort.Player, playerActor.ObjectIndex, playerActor.UniqueNumber, 0);
        // Has to come before the name is coloured, as it writes a changed name in white. Passing
        // Player, which is 2, as the type keeps it off the branch for a kill by the own character.
        setActive_TargetPlayerActorInfo(playerActor, 0, Player);
        var isAtWar = Global.IsDragonBattle || Global.CheckTribeWarZone();
        if (AVATAR_EXTENSIONS.CanViewVagabondUserInfo(playerActor))
            setNameLabel(playerActor.AvatarInfo.mAvatarName, isAttackable ? Color.Red : isCompatriot ? Color.White : ColorOf(tribe));
        // Requests are for living compatriots who cannot be attacked, and not during a tribe war
        // or dragon battle.
        setActivePickingMenu(isCompatriot && !isAttackable && !isAtWar && playerActor.AvatarInfo.mLifeInfo[1] > 0);
    }

    static Color ColorOf(int tribe)
    {
        if (tribe is < 1 or > S15_GAME_DEF.Vagabond) Log.Warning($"NameColor error:{tribe}");
        return tribe switch
        {
            1 => NameColor_Jung,
            2 => NameColor_Sa,
            3 => NameColor_Ma,
            S15_GAME_DEF.Vagabond => NameColor_Vagabond,
            _ => Color.White,
        };
    }

    void setActive_TargetPlayerActorInfo(PlayerActor player, int dmg, int type)
    {
        if (!IsLive) return;
        ref readonly var avatar = ref player.AvatarInfo;
        // A deadly blow by the own character puts a sign on the victim and leaves the box and the
        // stored target as they were.
        if (type == 1 && avatar.mLifeInfo[1] - dmg <= 0)
        {
            World?.SetBattleEffectHudObject(KillSign, player.Object);
            return;
        }
        if (avatar.mLifeInfo[1] < 1)
        {
            setActivePickingMenu(false);
            return;
        }
        (currTargetObjectIndex, currTargetObjectUniqId) = (player.ObjectIndex, player.UniqueNumber);
        var isKnown = AVATAR_EXTENSIONS.CanViewVagabondUserInfo(player);
        // Writing the name just when it differs lets the colour chosen by a pick survive further
        // blows. The label holds escaped text, hence the comparison with the escaped name.
        if (isKnown && LBName?.Text != Label.Escape(avatar.mAvatarName)) setNameLabel(avatar.mAvatarName, Color.White);
        // Type Player makes activePICKActorInfo leave the name alone, so it must be set above;
        // UnknownVagabond makes it write a general one that does not reveal who he is.
        activePICKActorInfo(isKnown ? Player : UnknownVagabond, avatar.mLevel, avatar.mAvatarName, avatar.GetTribe_Look(), -1,
            avatar.mGuildName, avatar.mGuildMarkSort, avatar.mGuildMarkColor);
    }

    /// <summary>Shows the target after a blow.</summary>
    /// <param name="type">0 a monster, 1 a player whom the own character struck, 2 another player; below 0 nobody.</param>
    public void SetActive_TargetActorInfo(int type, SceneObject? gObj, int dmg)
    {
        if (type < 0) HideBox();
        else if (type == 0 && gObj?.Get<EnemyActor>() is { } monster) setActive_TargetEnemyActorInfo(monster, dmg);
        else if (type > 0 && gObj?.Get<PlayerActor>() is { } player) setActive_TargetPlayerActorInfo(player, dmg, type);
    }

    public void SetUpdate_ActorNameInfo(string avatarName, Color newNameCol)
    {
        // The given name replaces the shown one whenever the colour differs, so callers must pass
        // the name of the present target.
        if (LBName is not null && Object.IsActive && LBName.Color != newNameCol) setNameLabel(avatarName, newNameCol);
    }

    public void OnClickReleaseAttackTarget() => World?.INITIALIZE_CURR_SET_TARGET();

    /// <summary>Whether a player may be attacked: outside the safe places, outlaws attack and are attacked.</summary>
    public bool isPossibleToAttackTargetForAvatarObject(int index, int unique)
    {
        if (!IsLive || World?.Players[0] is not { } own || IsSafe(own)) return false;
        // An outlaw's own state settles the answer before the other player is looked up. For
        // anybody else, the target must be found, alive and outside a safe region, and one of the
        // three outlaw values is enough.
        if (own.AvatarInfo.mOutlawState == 1 || own.AvatarInfo.mOutlawPoint > 0) return true;
        return Array.Find(World.Players, player => player is not null && player.Matches(index, unique)) is { } other
            && other.AvatarInfo.mLifeInfo[1] > 0 && !IsSafe(other)
            && other.AvatarInfo is { mOutlawState: 1 } or { mOutlawPoint: > 0 } or { mOutlawReadyState: 1 };

        // Height plays no part, just the position on the ground.
        static bool IsSafe(PlayerActor player) => player.GetCoord1() is var place && Global.CHECK_SAFE_REGION(place.X, place.Z);
    }
}
