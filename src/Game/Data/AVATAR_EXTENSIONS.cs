namespace Vantor.Game;

/// <summary>Who a character is.</summary>
public static class AVATAR_EXTENSIONS
{
    /// <summary>The tribe that others see: vagabonds are the fourth, wherever they come from.</summary>
    public static int GetTribe_Look(int tribe0, int tribe1) => tribe1 == 1 ? S15_GAME_DEF.Vagabond : tribe0;

    public static int GetTribe_Look(this in G_AVATAR_INFO avatar) => GetTribe_Look(avatar.mTribe[0], avatar.mTribe[1]);
}
