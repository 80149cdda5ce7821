namespace Vantor.Game;

/// <summary>The guilds that the ally is at war with, and how it fares against each.</summary>
public sealed class UIGuildAllianceEnemyPopup : UISubPopupBase
{
    public UIGuildAllianceEnemyItem?[] enemyItem = [];

    /// <summary>The text that says that there is no war.</summary>
    public SceneObject? Obj_EmptyList;

    /// <summary>Victories and losses in each war of the ally.</summary>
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
