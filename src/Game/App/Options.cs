namespace Vantor.Game;

/// <summary>
/// The player's choices, as they stand in the options file: on and off are 1 and 0. Setters change them in memory only;
/// <see cref="OptionData.SaveOptionSettingData"/> keeps them.
/// </summary>
public sealed partial class Options
{
    /// <summary>A whisper setting: all whispers are refused.</summary>
    public const int RefuseWhispers = 2;

    // The options in the order in which the file has them.
    public int EnableShadow = 1;
    public int EnableEffect = 1;
    public int EnableEnviroment = 1;
    public int BattleHudEffect = 1;
    public int BattleExpEffect = 1;
    public int EnableEffectSound = 1;
    public int EnableBgmSound = 1;
    public int EnablePush;
    public int EnableNightPush;
    public int ReceiveJoinFriendRequest = 1;
    public int ReceiveJoinGuildRequest = 1;
    public int VisibleGuildFlag = 1;
    public int ReceiveJoinPartyRequest = 1;
    public int ReceiveJoinRequestEnable = 1;
    public int ReceiveJoinWisperRequest = 1;
    public int ReceiveJoinTradeRequest = 1;
    public int ReceiveJoinPvpRequest = 1;
    public int OneTargetAttackSkillIndex;
    public int MultiTargetAttackSkillIndex;
    public int[] BuffSkillIndex = new int[4];
    public int AttackPlaneIdx;
    public int MultiTargetSkillActiveConditionIndex;
    public int[] ItemLootingConditionIndex = new int[4];
    public int Language = VynLocalization.LangExtToID(Platform.Language);
}
