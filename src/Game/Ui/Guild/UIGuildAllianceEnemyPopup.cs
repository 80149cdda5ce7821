namespace Vantor.Game;

/// <summary>The guilds that the ally is at war with, and how it fares against each.</summary>
public sealed class UIGuildAllianceEnemyPopup : UISubPopupBase
{
    public UIGuildAllianceEnemyItem?[] enemyItem = [];

    /// <summary>Says that there is none.</summary>
    public SceneObject? Obj_EmptyList;

    /// <summary>Of each war, victories and losses.</summary>
    int[,] AllianceWarPoint = new int[3, 2];

    G_GUILD_INFO[] AllianceEnemyInfo = new G_GUILD_INFO[3];

    public void Init(string[] allianceWarName, int[,] allianceWarPoint, G_GUILD_INFO[] infos)
    {
        (AllianceWarPoint, AllianceEnemyInfo) = (allianceWarPoint, infos);
        Obj_EmptyList?.IsActive = UtilitySetting.CountNames(allianceWarName) == 0;
        UpdateUI();
    }

    public void UpdateUI()
    {
        var row = 0;
        for (var war = 0; war < AllianceEnemyInfo.Length; war++)
        {
            if (string.IsNullOrEmpty(AllianceEnemyInfo[war].mGuildName)) continue;
            enemyItem.ElementAtOrDefault(row++)?.SetInfo(war, AllianceWarPoint, AllianceEnemyInfo[war]);
        }
        for (; row < enemyItem.Length; row++) enemyItem[row].SetActive(false);
    }

    public void OnClickCloseButton() => Close();
}
