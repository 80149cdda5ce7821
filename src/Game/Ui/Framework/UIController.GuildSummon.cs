namespace Vantor.Game;

/// <summary>The master of the guild calls its members to his side.</summary>
public sealed partial class UIController
{
    const int GuildSummon = 4;

    /// <param name="zoneNumber">Where he is. What is above a thousand is the server's.</param>
    void GuildSummonAnswer(int zoneNumber)
    {
        if (!SummonToMasterAvailable(zoneNumber % 1000)) return;
        Parameter = zoneNumber;
        SetActiveCommunityResponsePopup(GuildSummon, "", GuildSummonAnswerOk, GuildSummonAnswerCancel);
    }

    void GuildSummonAnswerOk()
    {
        if (!UtilitySetting.IsCharacterAlive)
        {
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(12109);        // "the dead cannot follow a call"
            return;
        }
        ClearPopup();
        S02_NETWORK_OBJECT.Instance.T_GUILD_SUMMON_ANSWER(Parameter);
    }

    void GuildSummonAnswerCancel() => ClearPopup();

    /// <summary>Whether the character may go there.</summary>
    public static bool SummonToMasterAvailable(int zone)
    {
        if (zone == ZoneNumber.DragonBattleZone && S01_GLOBAL_OBJECT.Instance.mG_WORLD_INFO.mTribeOccupationBattleState != 0) return false;
        return zone is not (>= 42 and <= 85 and not ZoneNumber.OldDragonRoad) && UtilitySetting.CurrentAvatar.mLevel >= LowestLevel(zone);
    }

    static int LowestLevel(int zone) => zone switch
    {
        4 or 7 or 10 or 13 or 16 or 19 => 20,
        5 or 8 or 11 or 14 or 17 or 20 => 51,
        6 or 9 or 12 or 15 or 18 or 21 => 81,
        22 or 23 or 26 or 29 or 32 or 35 or 38 or >= 86 and <= 99 => 113,
        24 or 27 or 30 or 33 or 36 or 39 => 124,
        25 or 28 or 31 or 34 or 37 or 40 => 135,
        44 or 115 or 119 or 165 => 146,
        116 or 120 or 166 => 149,
        117 or 121 or 167 => 152,
        118 or 122 or 168 => 155,
        _ => 1,
    };
}
