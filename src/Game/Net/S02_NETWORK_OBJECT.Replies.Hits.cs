using static Vantor.Game.ObjectSort;

namespace Vantor.Game;

/// <summary>
/// What the server makes of a blow, and what is seen and heard of it. Whoever is not in view is left out; the rest goes on.
/// </summary>
public sealed partial class S02_NETWORK_OBJECT
{
    const int Missed = 0, Hit = 1, Critical = 2, HeldFast = 3, SetFree = 4;
    const int CriticalSound = 12;

    partial void R_HIT_INFO(in HitMessage hit)
    {
        if (InGameManager is null) return;                               // not in the world yet
        switch (hit.VictimSort)
        {
            case Player: HitPlayer(hit); break;
            case Npc: HitPerson(hit); break;
            case Monster: HitMonster(hit); break;
            case Item when hit.Result == 0: S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10226); break;         // no right to do that
            case Item when hit.Result == 1: S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10227); break;         // nothing happened
        }
    }

    void HitPlayer(in HitMessage hit)
    {
        if (Actor<PlayerActor>(Player, hit.VictimIndex, hit.VictimUnique) is not { } victim) return;
        var (result, damage, target) = (hit.Result, hit.Damage, victim.Object);
        var attacker = Actor<WorldActor>(hit.AttackerSort, hit.AttackerIndex, hit.AttackerUnique);
        if (victim.IsLocal && damage >= 1 && KillerOf(attacker) is { } killer) S01_GLOBAL_OBJECT.Instance.Killer = killer;
        if (attacker is PlayerActor player)
        {
            SoundHit(player, victim, hit, canBeCritical: true);
            if (player.IsLocal)
            {
                BeginBattle();
                Tell(() => UI_InGame?.UIActorInfo?.SetActive_TargetActorInfo(1, target, damage));
                if (result is HeldFast or SetFree) Tell(() => InGameManager!.SetBattleEffectHudObject(result, target));
                Tell(() => InGameManager!.SetBattleHudsObject(damage, target, 1, result));
            }
        }
        if (result == Missed) return;
        victim.HitEffect(damage);
        Tell(() => InGameManager!.ShowBlow(attacker, victim, damage, victim.AvatarInfo.mLifeInfo[0], result == Critical));
        if (victim.IsLocal) SufferHit(victim, result, damage);
    }

    /// <summary>Who killed the player's character, for the screen of death.</summary>
    static KillerInfo? KillerOf(WorldActor? attacker) => attacker switch
    {
        PlayerActor player => new()
        {
            HitSort = Player, AvatarName = player.AvatarInfo.mAvatarName, GuildName = player.AvatarInfo.mGuildName,
            Tribe = player.AvatarInfo.GetTribe_Look(),
        },
        EnemyActor monster =>
            new() { HitSort = Monster, AvatarName = S03_DATA_OBJECT.Instance.GetMonsterName(monster.MonsterInfo.mIndex), Tribe = -1 },
        _ => null,
    };

    /// <summary>Does what a hit means for the player's own character.</summary>
    void SufferHit(PlayerActor own, int result, int damage)
    {
        if (own.IsTrading && UI_InGame is { IsTrading: true } hud) hud.AskTradePartner(CommunitySort.CancelTrade);
        if (result is HeldFast or SetFree) Tell(() => own.MarkHeld(isFree: result == SetFree));
        BeginBattle();
        if (result is Hit or Critical) Tell(() => InGameManager!.SetBattleHudsObject(damage, own.Object, 0, result));
    }

    void HitPerson(in HitMessage hit)
    {
        if (Actor<NPCActor>(Npc, hit.VictimIndex, hit.VictimUnique) is not { } victim) return;
        if (Actor<PlayerActor>(hit.AttackerSort, hit.AttackerIndex, hit.AttackerUnique) is { } attacker)
            SoundHit(attacker, victim, hit, canBeCritical: false);
        if (hit.Result == Hit) victim.HitEffect();
    }

    void HitMonster(in HitMessage hit)
    {
        if (Actor<EnemyActor>(Monster, hit.VictimIndex, hit.VictimUnique) is not { } victim) return;
        var (result, damage, target) = (hit.Result, hit.Damage, victim.Object);
        var attacker = Actor<PlayerActor>(hit.AttackerSort, hit.AttackerIndex, hit.AttackerUnique);
        if (attacker is not null) SoundHit(attacker, victim, hit, canBeCritical: true);
        if (result is not (Missed or Hit or Critical)) return;
        victim.HitEffect(damage);
        Tell(() => InGameManager!.ShowBlow(attacker, victim, damage, victim.MonsterInfo.mLifeInfo[0], result == Critical));
        if (attacker is not { IsLocal: true })
        {
            Tell(() => InGameManager!.ShowHitOfOther(damage, victim));
            return;
        }
        var isBoss = UI_InGame?.HasOwnBar(victim.MonsterInfo.mIndex) == true;
        Tell(() => UI_InGame?.UIRaidBossStatus?.SetActiveBossHpBar(isBoss, target, damage));
        Tell(() => UI_InGame?.UIActorInfo?.SetActive_TargetActorInfo(isBoss ? -1 : 0, target, damage));
        Tell(() => InGameManager!.SetBattleHudsObject(damage, target, 1, result));
    }

    /// <summary>Plays the sound of a hit. Weapons sound on whom they hit; a critical hit sounds twice.</summary>
    static void SoundHit(PlayerActor attacker, WorldActor victim, in HitMessage hit, bool canBeCritical)
    {
        if (canBeCritical && hit.Result == Critical) Play(attacker, CriticalSound);
        Play(attacker, getEffectSoundLastValue(hit.HitAction));

        void Play(PlayerActor player, int sound) => S01_GLOBAL_OBJECT.Instance.PLAY_3D_CHARACTER_HIT_SOUND(
            victim.GetCoord1(), player.AvatarInfo.GetTribe0(), player.AvatarInfo.mGender, player.AvatarInfo.mWeapon, sound);
    }

    /// <summary>The last part of a hit's sound: each of a weapon's ten skills has one of its own, and so have its plain blows.</summary>
    static int getEffectSoundLastValue(int tHitActionIndex) => tHitActionIndex switch
    {
        >= ActionKind.FirstAttackSkill and <= ActionKind.LastAttackSkill => 2 + (tHitActionIndex - ActionKind.FirstAttackSkill) % 10,
        _ when ActionKind.IsBlow(tHitActionIndex) => 1,
        _ => 0,
    };

    /// <summary>Notes that the character fights: nobody leaves for another channel in the middle of it.</summary>
    static void BeginBattle()
    {
        UtilitySetting.AVATAR_IS_BATTLE_STATE = true;
        UtilitySetting.BATTLE_STATE_CHANNEL_MOVE_DELAY_DELTA_T = 0;
    }

    /// <summary>Where a raid boss strikes next.</summary>
    partial void R_RAID_ATTACK_INFO(in RaidAttackMessage message)
    {
        mCoordInfoNum = Math.Clamp(message.Count, 0, message.Places.Length);
        for (var i = 0; i < message.Places.Length; i++)
            (mCoordInfo[i, 0], mCoordInfo[i, 1], mCoordInfo[i, 2]) = (message.Places[i].X, message.Places[i].Y, message.Places[i].Z);
    }
}
