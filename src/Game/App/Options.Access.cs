/*
 * Translates between the bools and indexes that callers use and the integer fields in which the
 * options are held. Each on/off getter compares its field with zero, and its setter writes 1 or 0
 * through Number. Choices with more than two values stay integers, and the two attack skills pass
 * through Skill on the way in, not on the way out. Both four-entry arrays are guarded by IsEntry.
 * The fields have initial values, so getters work before any setter has run.
 */
namespace Vantor.Game;

/// <summary>What the option screens and the rules call.</summary>
public sealed partial class Options
{
    /// <summary>
    /// Any value but 0 counts as on, so a field holding 2 reads as true here, although the setter
    /// writes only 0 or 1.
    /// </summary>
    public bool GetEnableShadow() => EnableShadow != 0;
    public bool GetEnableEffect() => EnableEffect != 0;
    public bool GetEnableEnviromentEffect() => EnableEnviroment != 0;
    public bool GetEnableBattleHudEffect() => BattleHudEffect != 0;
    public bool GetEnableBattleExpEffect() => BattleExpEffect != 0;
    public bool GetEnableEffectSound() => EnableEffectSound != 0;
    public bool GetEnableBgmSound() => EnableBgmSound != 0;
    public bool GetEnablePush() => EnablePush != 0;
    public bool GetEnableNightPush() => EnableNightPush != 0;
    public bool GetEnableJoinFriendRequest() => ReceiveJoinFriendRequest != 0;
    public bool GetEnableJoinGuildRequest() => ReceiveJoinGuildRequest != 0;
    public bool GetEnableGuildFlagVisible() => VisibleGuildFlag != 0;
    public bool GetEnableJoinPartyRequest() => ReceiveJoinPartyRequest != 0;
    public bool GetEnableJoinRequest() => ReceiveJoinRequestEnable != 0;
    /// <summary>
    /// Stays a number because on and off are not enough: RefuseWhispers is 2, which a test against
    /// zero could not tell from the initial 1.
    /// </summary>
    public int GetEnableWisperRequest() => ReceiveJoinWisperRequest;
    public bool GetEnableTradeRequest() => ReceiveJoinTradeRequest != 0;
    public bool GetEnablePvpRequest() => ReceiveJoinPvpRequest != 0;
    public int GetOneTargetSkillIndex() => OneTargetAttackSkillIndex;
    public int GetMultiTargetSkillIndex() => MultiTargetAttackSkillIndex;
    /// <summary>
    /// -1 means that the index lies outside 0 to 3; an entry that was never set gives 0 instead.
    /// </summary>
    public int GetBuffSkillIndexs(int index) => IsEntry(index) ? BuffSkillIndex[index] : -1;
    public int GetAttackPlaneIdx() => AttackPlaneIdx;
    public int GetMultiTargetSkillActiveConditionIndex() => MultiTargetSkillActiveConditionIndex;
    public int GetItemLootingCondition(int index) => IsEntry(index) ? ItemLootingConditionIndex[index] : -1;
    public int GetLangugae() => Language;

    public void SetEnableShadow(bool isOn) => EnableShadow = Number(isOn);
    public void SetEnableEffect(bool isOn) => EnableEffect = Number(isOn);
    public void SetEnableEnviromentEffect(bool isOn) => EnableEnviroment = Number(isOn);
    public void SetEnableBattleHudEffect(bool isOn) => BattleHudEffect = Number(isOn);
    public void SetEnableBattleExpEffect(bool isOn) => BattleExpEffect = Number(isOn);
    public void SetEnableEffectSound(bool isOn) => EnableEffectSound = Number(isOn);
    public void SetEnableBgmSound(bool isOn) => EnableBgmSound = Number(isOn);
    public void SetEnablePush(bool isOn) => EnablePush = Number(isOn);
    public void SetEnableNightPush(bool isOn) => EnableNightPush = Number(isOn);
    public void SetEnableJoinFriendRequest(bool isOn) => ReceiveJoinFriendRequest = Number(isOn);
    public void SetEnableJoinGuildRequest(bool isOn) => ReceiveJoinGuildRequest = Number(isOn);
    public void SetEnableGuildFlagVisible(bool isOn) => VisibleGuildFlag = Number(isOn);
    public void SetEnableJoinPartyRequest(bool isOn) => ReceiveJoinPartyRequest = Number(isOn);
    public void SetEnableJoinRequest(bool isOn) => ReceiveJoinRequestEnable = Number(isOn);
    public void SetEnableWisperRequest(int setting) => ReceiveJoinWisperRequest = setting;
    public void SetEnableTradeRequest(bool isOn) => ReceiveJoinTradeRequest = Number(isOn);
    public void SetEnablePvpRequest(bool isOn) => ReceiveJoinPvpRequest = Number(isOn);
    /// <summary>
    /// Skill folds 1 and anything lower into 0, so setting 1 or -1 reads back as 0, while 2 and
    /// above are kept.
    /// </summary>
    public void SetOneTargetSkillIndex(int skillIndex) => OneTargetAttackSkillIndex = Skill(skillIndex);
    public void SetMultiTargetSkillIndex(int skillIndex) => MultiTargetAttackSkillIndex = Skill(skillIndex);
    /// <summary>
    /// Stored without a range check, so the getter returns exactly what was passed, negative
    /// numbers included.
    /// </summary>
    public void SetAttackPlaneIdx(int index) => AttackPlaneIdx = index;
    public void SetMultiTargetSkillActiveConditionIndex(int index) => MultiTargetSkillActiveConditionIndex = index;
    public void SetLangugae(int language) => Language = language;

    public void SetBuffSkillIndexs(int index, int skillIndex)
    {
        // An index outside the array is ignored silently. The skill number is not passed through
        // Skill, so a 1 stays 1 here.
        if (IsEntry(index)) BuffSkillIndex[index] = skillIndex;
    }

    public void SetItemLootingConditionIndex(int index, int conditionIndex)
    {
        if (IsEntry(index)) ItemLootingConditionIndex[index] = conditionIndex;
    }

    static int Number(bool isOn) => isOn ? 1 : 0;

    /// <summary>A skill as the options keep it: skill 1 is the plain blow, which needs no choice and counts as 0.</summary>
    static int Skill(int skillIndex) => skillIndex < 2 ? 0 : skillIndex;

    /// <summary>
    /// The bound 4 must match the length with which both arrays are created; index 3 passes, 4 and
    /// -1 do not.
    /// </summary>
    static bool IsEntry(int index) => index is >= 0 and < 4;
}
