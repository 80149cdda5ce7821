namespace Vantor.Game;

/// <summary>Who is the strongest, and which guild.</summary>
public sealed partial class UIRank_New : GuildScreen
{
    public void ActivateUI(in G_RANK_INFO info) { }
}
