/*
 * Writes the server's figures about the player's character into UtilitySetting.CurrentAvatar and
 * then has the screens redraw, by Tell or by Announce. Messages on levels and pet experience can
 * concern other players, so they look up the actor first, and TakeLevel runs only for the local
 * one. Answers to the player's requests count as done when their result is 0. R_REVIVE_TIME opens
 * the popup of the dead, and a refused action brings it back.
 */
using static Vantor.Game.ObjectSort;

namespace Vantor.Game;

/// <summary>How the player's character learns, rises, falls and comes back. Levels and pets of others are seen as well.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    partial void R_EXPERIENCE_INFO(in ExperienceMessage message)
    {
        const int slowLevel = 146, mostCompanion = 2610;                 // the last animal that grows; later ones are ridden
        ref var own = ref UtilitySetting.CurrentAvatar;
        // Has to be worked out before the stored experience is overwritten below. From level 146
        // on the gain is shown sixfold: from 1000 to 1050 it is 300, on lower levels 50.
        var gain = (message.Experience - own.mExperience) * (own.mLevel < slowLevel ? 1 : 6);
        Tell(() => InGameManager?.SetBattleExpHudObject(gain));
        own.mExperience = message.Experience;

        // By ref, so the experience lands in the equipment itself. An index of 0 means that no pet
        // is worn.
        ref var pet = ref own.mEquipInfo[EquipSlot.Pet];
        if (pet.mIndex != 0) pet.mExperience = message.PetExperience;

        var animal = own.mEquipInfo[EquipSlot.Animal];                   // a copy: what is worn learns of this by another message
        if (animal.mIndex != 0)
        {
            (animal.mImprove, animal.mImproveSafeDate, animal.mExperience) = (message.AnimalImprove, message.AnimalHunger, message.AnimalExperience);
            // Get_AnimalEXP is asked only after the new figures are in the copy, so that they can
            // count. A grown animal within the limit is sent away below, but only if it is out.
            var isGrown = animal.mIndex <= mostCompanion && animal.Get_AnimalEXP() >= 100;
            if (isGrown && own.mAnimalSummonState != 0) T_ANIMAL_SUMMON_STATE(0);
            Announce(BCMsgID.UI_REFRESH_ANIMALINFO);
        }
        // Kept for the popup of the dead, which R_REVIVE_TIME and ShowDeath fill from here.
        own.mExperiencePenalty = message.Penalty;
        Tell(() => UI_InGame?.UIExp?.UpdateExpData());
    }

    partial void R_OBJECT_PET_EXPERIENCE_INFO(in ObjectPetExperienceMessage message)
    {
        if (message.ObjectSort != Player || Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        // Needs a worn pet and a world. The experience is not stored; it only decides whether the
        // pet has to be put on again with another model.
        if (player.AvatarInfo.mEquipInfo[EquipSlot.Pet].mIndex == 0 || InGameManager is not { } world) return;
        if (world.IsChangeMysticModel(player.ClientIndex, message.Experience)) player.ResetForceEquipment(EquipSlot.Pet);
    }

    partial void R_STAT_POINT(in StatPointMessage message)
    {
        ref var own = ref UtilitySetting.CurrentAvatar;
        (own.mStatPoint, own.mVitality, own.mKi) = (message.FreePoints, message.Vitality, message.Ki);
        (own.mStrength, own.mWisdom) = (message.Strength, message.Wisdom);
        // Both screens are told without any figures, so the fields have to be written before this.
        Tell(static () => UIController.Screen<UICharacterPanel>()?.UpdateCharacterData());
        Tell(() => UI_InGame?.UICharacterInfo?.UpdateCharacterInfo());
    }

    partial void R_SKILL_POINT(in SkillPointMessage message)
    {
        UtilitySetting.CurrentAvatar.mSkillPoint = message.FreePoints;
        Announce(BCMsgID.UI_SKILL_POINT_CHANGE);
    }

    partial void R_SKILL_INFO(in SkillMessage message)
    {
        ref var own = ref UtilitySetting.CurrentAvatar;
        // Taken even if the row turns out to be invalid, since the free points do not depend on
        // it.
        own.mSkillPoint = message.FreePoints;
        // The unsigned comparison refuses negative rows as well as those past the end of the
        // table.
        if ((uint)message.Row >= (uint)own.mSkillInfo.GetLength(0)) return;
        (own.mSkillInfo[message.Row, 0], own.mSkillInfo[message.Row, 1]) = (message.Skill, message.Grade);
        Tell(() => UI_InGame?.UISkillBtns?.ShowLocks());
    }

    partial void R_OBJECT_LEVEL_INFO(in ObjectLevelMessage message)
    {
        const int levelSound = 28, rises = 0, falls = 1;
        if (message.ObjectSort != Player || Actor<PlayerActor>(Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        var level = message.Level;
        // Has to be compared before mLevel takes the new level, as afterwards both would be equal.
        var isHigher = player.AvatarInfo.mLevel < level;
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(levelSound);
        player.LevelUpAndDown(isHigher ? rises : falls);
        player.AvatarInfo.mLevel = level;
        if (player.IsLocal) TakeLevel(level, isHigher);
        // Sent for any player whose level changes, not only for the local one.
        Announce(BCMsgID.UI_LEVEL_UP_DOWN);
        Announce(BCMsgID.UI_DAILY_MISSION_UPDATE, true);
        Announce(BCMsgID.UI_VAGABOND_QUEST_UPDATE, true);
    }

    /// <summary>Takes another level. Who rises begins it with nothing; who falls stands at the end of the lower one.</summary>
    void TakeLevel(int level, bool isHigher)
    {
        ref var own = ref UtilitySetting.CurrentAvatar;
        own.mExperience = isHigher ? 0 : S03_DATA_OBJECT.Instance.GET_LEVEL_UP_EXPERIENCE_WITH_LEVEL_DATA(own.mLevel);
        own.mLevel = level;
        if (level is 20 or 51) S01_GLOBAL_OBJECT.Instance.SetFirebaseLogEvent(1, $"LEVEL_UP_ACHIEVE_{level}");
        // None of these calls is given the new figures, so level and experience have to be stored
        // first.
        Tell(() => InGameManager?.CheckExitPortalLevel());
        Tell(() => UI_InGame?.UICharacterInfo?.UpdateCharacterInfo());
        Tell(() => UI_InGame?.UIExp?.UpdateExpData());
    }

    /// <summary>Shows that the player's character is dead, and when he can rise.</summary>
    partial void R_REVIVE_TIME(in ReviveTimeMessage message)
    {
        if (!IsPlaying) return;                                          // elsewhere nobody could answer
        // Copied into locals, because the lambda below can capture neither the in parameter nor a
        // reference to the avatar.
        var (count, penalty, outlaw) = (message.Time, UtilitySetting.CurrentAvatar.mExperiencePenalty, UtilitySetting.CurrentAvatar.mOutlawPoint);
        // Checked before the popup is opened below. A repeated message then only sets the time
        // anew, without announcing the death again.
        if (UIController.Instance is not { IsDeadPopupOpen: true }) Announce(BCMsgID.UI_DEAD);       // else it only counts down
        Tell(() => UIController.Instance?.DeadPopupOpen(penalty, outlaw, LoseItemFactors, count));
        Tell(() => UI_InGame?.UIActorInfo?.Reset());
        // The dead do not fight on by themselves. The world's state and the saved setting are both
        // switched off before the screens hear of it.
        if (InGameManager is { } world) world.mAUTO_COMBAT_STATE = false;
        Preferences.Set("IsAutoState", 0);
        Announce(BCMsgID.UI_AUTO_COMBAT);
    }

    /// <summary>
    /// What the message says is not looked at; any such refusal shows the choice again.
    /// </summary>
    partial void R_INVALID_T_G_ACTION_INFO_1(in ActionRefusedMessage message) => AskTheDeadAgain();

    /// <summary>Shows the choice of the dead again, which the request to be revived took away, as nothing came of it.</summary>
    static void AskTheDeadAgain() => Tell(static () => UIController.Instance?.DeadPopupReopen());

    /// <summary>
    /// Does not change any points itself; R_STAT_POINT writes those.
    /// </summary>
    partial void R_USE_STAT_POINT_OK(in UseStatPointAnswer message)
    {
        if (message.Result != 0)
        {
            Tell(static () => UIController.Screen<UICharacterPanel>()?.Stat?.SetActivateSaveBtnCollider(true));       // the player can try again
            return;
        }
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(100383);                // the points are spent
        Tell(static () => UIController.Screen<UICharacterPanel>()?.UpdateCharacterData());
    }

    /// <summary>
    /// A refusal passes without any notice.
    /// </summary>
    partial void R_USE_SKILL_POINT_OK(in UseSkillPointAnswer message)
    {
        if (message.Result != 0) return;
        Tell(static () => UIController.Screen<UICharacterPanel>()?.Skill?.UpdateSkillInfoList());
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(100385);                // the skill is learnt
        Tell(static () => UIController.Screen<UITopMenu>()?.UpdateTopMenu());
    }

    partial void R_OUTLAW_STATE_OK(in OutlawStateAnswer message)
    {
        // The state comes from the avatar, as the answer is only asked for its result. The local
        // keeps the button at the value of this moment.
        var state = UtilitySetting.CurrentAvatar.mOutlawState;
        if (message.Result == 0) Tell(() => UI_InGame?.SetActivateOutLawBtn(state));
    }

    partial void R_AUTO_RECOVERY_RATIO_OK(in AutoRecoveryRatioAnswer message)
    {
        // After a refusal the old ratios stay in force.
        if (message.Result != 0) return;
        ref var own = ref UtilitySetting.CurrentAvatar;
        (own.mAutoRecoveryLifeRatio, own.mAutoRecoveryManaRatio) = (message.Life, message.Mana);
    }
}
