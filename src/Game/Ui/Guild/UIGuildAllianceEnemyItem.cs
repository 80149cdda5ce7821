namespace Vantor.Game;

/// <summary>A guild that the ally is at war with.</summary>
public sealed class UIGuildAllianceEnemyItem : Component
{
    public Sprite? TribeIcon, GuildSymbolIcon;
    public Label? GuildNameLabel, KillLabel, DeathLabel;

    /// <param name="index">Of the war.</param>
    public void SetInfo(int index, int[,] warPoint, in G_GUILD_INFO info)
    {
        Object.Show();
        UtilitySetting.ShowGuildMark(TribeIcon, GuildSymbolIcon, info);
        GuildNameLabel?.Text = Label.Escape(info.mGuildName);
        KillLabel?.Text = $"{warPoint[index, 0]}";
        DeathLabel?.Text = $"{warPoint[index, 1]}";
    }
}
