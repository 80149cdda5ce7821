/*
 * Applies what the server says about objects in view to the world, the actors' records and the
 * screens. Insert, delete and action messages go through World, which is null unless IsPlaying, so
 * outside play they change nothing there. State messages look up one actor by sort, index and
 * unique number, skip the update if none is found, and write into that actor's own record. For the
 * player's own character some values are kept a second time in CurrentAvatar, and both copies must
 * stay equal. Screen updates go through Tell, mostly after the record has been written.
 */
using static Vantor.Game.ActionKind;
using static Vantor.Game.ObjectSort;

namespace Vantor.Game;

/// <summary>What comes into view and leaves it, what it does and how it fares.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    partial void R_INSERT_AVATAR_OBJECT(in InsertAvatarObjectMessage message)
    {
        // Ground works on mCoord_1 before the object is handed over, and nothing is taken back
        // from the call. Swapping the two lines would give the world the coordinates as they came.
        S04_UTILITY_OBJECT.Instance.Ground(message.Object.mG_ACTION_INFO.mCoord_1);
        World?.R_INSERT_AVATAR_OBJECT(message.ObjectIndex, message.UniqueNumber, message.Object);
    }

    /// <summary>
    /// Unlike avatars and items, an NPC goes to the world with its coordinates exactly as they were
    /// sent.
    /// </summary>
    partial void R_INSERT_NPC_OBJECT(in InsertNpcObjectMessage message) =>
        World?.R_INSERT_NPC_OBJECT(message.ObjectIndex, message.UniqueNumber, message.Object);

    partial void R_INSERT_MONSTER_OBJECT(in InsertMonsterObjectMessage message)
    {
        // Monsters that CHECK_GUARD_MONSTER recognises by their index keep the coordinates they
        // were sent with; the others are grounded first.
        if (!S03_DATA_OBJECT.Instance.CHECK_GUARD_MONSTER(message.Object.mIndex))
            S04_UTILITY_OBJECT.Instance.Ground(message.Object.mG_ACTION_INFO.mCoord_1);
        World?.R_INSERT_MONSTER_OBJECT(message.ObjectIndex, message.UniqueNumber, message.Object);
    }

    partial void R_INSERT_ITEM_OBJECT(in InsertItemObjectMessage message)
    {
        S04_UTILITY_OBJECT.Instance.Ground(message.Object.mG_ACTION_INFO.mCoord_1);
        World?.R_INSERT_ITEM_OBJECT(message.ObjectIndex, message.UniqueNumber, message.Object);
    }

    partial void R_DELETE_AVATAR_OBJECT(in DeleteAvatarObjectMessage message) =>
        World?.R_DELETE_AVATAR_OBJECT(message.ObjectIndex, message.UniqueNumber);
    partial void R_DELETE_NPC_OBJECT(in DeleteNpcObjectMessage message) => World?.R_DELETE_NPC_OBJECT(message.ObjectIndex, message.UniqueNumber);
    partial void R_DELETE_MONSTER_OBJECT(in DeleteMonsterObjectMessage message) =>
        World?.R_DELETE_MONSTER_OBJECT(message.ObjectIndex, message.UniqueNumber);
    partial void R_DELETE_ITEM_OBJECT(in DeleteItemObjectMessage message) => World?.R_DELETE_ITEM_OBJECT(message.ObjectIndex, message.UniqueNumber);

    /// <summary>The world that objects belong to; null while the next zone is loaded, when nobody is there to hear of them.</summary>
    static InGameManager? World => IsPlaying ? InGameManager.Instance : null;

    partial void R_G_ACTION_INFO_OK(in ActionMessage message)
    {
        ref readonly var action = ref message.Action;
        // && binds before ||, so an item is grounded on whatever action it takes, a player only
        // when appearing or dying. Monsters, NPCs and a player who is merely walking keep the
        // coordinates of the message.
        if (message.ObjectSort == Item || message.ObjectSort == Player && action.mIndex is Appears or AppearsMounted or Dies or DiesMounted)
            S04_UTILITY_OBJECT.Instance.Ground(action.mCoord_1);
        if (IsOwnAction(message))
        {
            // An echo of what the own character is already doing ends the handler here, so neither
            // the death handling nor the world hears of it.
            if (Own is { } own && own.IsMereEcho(action.mIndex)) return;
            // Own still shows the action before this one, because the world is told only at the
            // end. That is how the second branch recognises a dead character who now does
            // something else, and closes the popup of his death.
            if (action.mIndex is Dies or DiesMounted) LoseItemFactors.Clear();       // what this death costs comes after it
            else if (Own?.ActionInfo.mIndex is Dies or DiesMounted)
                Tell(static () => UIController.Instance?.ClearDeadPopup());      // he did not ask for it
        }
        World?.R_G_ACTION_INFO_OK(message.ObjectSort, message.ObjectIndex, message.UniqueNumber, action);
    }

    /// <summary>The actor of an object that a message is about.</summary>
    static T? Actor<T>(int sort, int objectIndex, int uniqueNumber) where T : WorldActor =>
        InGameManager?.Find(sort, objectIndex, uniqueNumber) as T;

    /// <summary>Whether an actor is the player's own character.</summary>
    static bool IsOwn(WorldActor actor) => S01_GLOBAL_OBJECT.Instance is var global
        && (actor.ObjectIndex, actor.UniqueNumber) == (global.mMY_OBJECT_INDEX, global.mMY_UNIQUE_NUMEBR);

    partial void R_OBJECT_INVINCIBILITY_INFO(in ObjectInvincibilityMessage message)
    {
        // The state is a reference into the actor's record, so writing its two places below
        // changes the actor itself. It is null for other sorts and for an actor who is not found,
        // and then nothing is written.
        var state = message.ObjectSort switch
        {
            Player => Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber)?.AvatarInfo.mInvincibilityState,
            Monster => Actor<EnemyActor>(Monster, message.ObjectIndex, message.UniqueNumber)?.MonsterInfo.mInvincibilityState,
            _ => null,
        };
        if (state is not null) (state[0], state[1]) = (message.State1, message.State2);
    }

    partial void R_OBJECT_LIFE_INFO(in ObjectLifeMessage message)
    {
        // Copied to locals because a lambda cannot capture an in parameter. Mind the order: the
        // records hold the most first and the current life second, while SetHP takes the current
        // life first.
        var (most, life) = (message.MostLife, message.Life);
        if (message.ObjectSort == Player && Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is { } player)
        {
            (player.AvatarInfo.mLifeInfo[0], player.AvatarInfo.mLifeInfo[1]) = (most, life);
            if (IsOwn(player)) Tell(() => UI_InGame?.UICharacterInfo?.SetHP(life, most, life));
        }
        else if (message.ObjectSort == Monster && Actor<EnemyActor>(Monster, message.ObjectIndex, message.UniqueNumber) is { } monster)
        {
            Tell(() => InGameManager?.CheckShowLifeMessage(monster, life));                  // compares with what the monster had
            (monster.MonsterInfo.mLifeInfo[0], monster.MonsterInfo.mLifeInfo[1]) = (most, life);
            // Has to follow the write, since the ordinary life display is handed only the monster
            // and not the numbers.
            Tell(() => ShowLife(monster, life, most));
        }
    }

    /// <summary>Shows a monster's life. The bar of a boss is for the one whom the player means.</summary>
    void ShowLife(EnemyActor monster, int life, int most)
    {
        // Without a game screen the comparison with true fails too, and the call below then does
        // nothing. The last branch is therefore reached only with a screen, and for a boss only if
        // it is the current target. A life of -5 shows there as dead with 0, though the record
        // keeps -5.
        if (UI_InGame?.HasOwnBar(monster.MonsterInfo.mIndex) != true)
            UI_InGame?.UIActorInfo?.SetUpdate_EnemeyHpInfo(monster.ObjectIndex, monster.UniqueNumber, monster);
        else if (InGameManager is { TargetForActorObjectSort: Monster } world
            && monster.Matches(world.TargetForActorObjectIndex, world.TargetForActorObjectUniqNumber))
            UI_InGame.UIRaidBossStatus?.RefreshBossHpBar(life >= 1, monster.Object, Math.Max(life, 0), most);
    }

    partial void R_OBJECT_MANA_INFO(in ObjectManaMessage message)
    {
        // Mana is kept for players only; the message is dropped for other sorts or when the player
        // is not in view.
        if (message.ObjectSort != Player || Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        var (most, mana) = (message.MostMana, message.Mana);
        (player.AvatarInfo.mManaInfo[0], player.AvatarInfo.mManaInfo[1]) = (most, mana);
        // Only the own character has a mana bar to refresh, and SetMP takes the current value
        // before the most.
        if (IsOwn(player)) Tell(() => UI_InGame?.UICharacterInfo?.SetMP(mana, most, mana));
    }

    partial void R_OBJECT_SKILL_BUFF_INFO(in ObjectSkillBuffMessage message)
    {
        if (message.ObjectSort != Player || Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        var buffs = player.AvatarInfo.mSkillBuffInfo;
        // The cast turns a negative number into a huge one, -1 into 4294967295, so a single
        // comparison rejects numbers below zero as well as those past the last row.
        if ((uint)message.Buff >= (uint)buffs.GetLength(0)) return;
        (buffs[message.Buff, 0], buffs[message.Buff, 1]) = (message.Value1, message.Value2);
        if (player.IsLocal) Tell(() => UI_InGame?.UICharacterInfo?.UpdateCharacterBuffInfo());
    }

    partial void R_OBJECT_OUTLAW_INFO(in ObjectOutlawMessage message)
    {
        // The sort is not looked at: the index and unique number are always sought among players.
        if (Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        if (player.IsLocal)
        {
            // A reference, not a copy: the assignments have to land in CurrentAvatar itself. The
            // same values follow into the actor's record below, for the own character as for
            // others.
            ref var own = ref UtilitySetting.CurrentAvatar;
            (own.mKillPlayerPoint[0], own.mKillPlayerPoint[1]) = (message.KillPoint1, message.KillPoint2);
            (own.mOutlawState, own.mOutlawPoint) = (message.OutlawState, message.OutlawPoint);
            (own.mOutlawReadyState, own.mOutlawReadyTime) = (message.ReadyState, message.ReadyTime);
        }
        ref var avatar = ref player.AvatarInfo;
        (avatar.mKillPlayerPoint[0], avatar.mKillPlayerPoint[1]) = (message.KillPoint1, message.KillPoint2);
        (avatar.mOutlawState, avatar.mOutlawPoint) = (message.OutlawState, message.OutlawPoint);
        (avatar.mOutlawReadyState, avatar.mOutlawReadyTime) = (message.ReadyState, message.ReadyTime);
    }

    partial void R_OBJECT_GM_STATE(in ObjectGmStateMessage message)
    {
        if (Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        if (player.IsLocal) UtilitySetting.CurrentAvatar.mGMState = message.State;
        player.AvatarInfo.mGMState = message.State;
        // The call carries no state, so it comes after both records have been written.
        Tell(player.OnRidazEvVisibleChange);
    }

    partial void R_GM_STATE_OK(in GmStateAnswer message)
    {
        // Only result 0 is announced; other results pass without a word.
        if (message.Result == 0) Announce(BCMsgID.INGAME_GM_STATE_UPDATED);
    }
}
