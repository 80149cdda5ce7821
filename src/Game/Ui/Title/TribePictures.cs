namespace Vantor.Game;

/// <summary>What the title's screens show for each tribe, vagabonds included.</summary>
static class TribePictures
{
    /// <summary>Puts on a tribe's emblem and its light; of no tribe, an empty emblem.</summary>
    public static void Show(int tribe, Sprite? emblem, ReadOnlySpan<Sprite?> lights)
    {
        var isKnown = tribe is >= S15_GAME_DEF.JeongPa and <= S15_GAME_DEF.Vagabond;
        emblem?.SpriteName = isKnown ? $"UI_IMG_INFLUENCE0{tribe}" : "";
        if (!isKnown) return;
        foreach (var light in lights) light?.SpriteName = $"UI_IMG_INFLUENCE0{tribe}_L";
    }
}
