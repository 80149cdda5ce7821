namespace Vantor.Game;

/// <summary>What the widgets for short messages have in common.</summary>
static class Notices
{
    /// <summary>How much wider a band is than its text, because its ends fade out.</summary>
    public const int FadingEnds = 200;

    /// <summary>Takes away a frame's share of opacity.</summary>
    /// <param name="speed">Opacity that is lost in a second.</param>
    /// <returns>Whether there was any left.</returns>
    public static bool Fade(Label? label, Sprite? plate, float speed)
    {
        if (label is not { Alpha: > 0 }) return false;
        label.Alpha -= Clock.FrameTime * speed;
        plate?.Alpha -= Clock.FrameTime * speed;
        return true;
    }

    /// <summary>Scenes come with the program, but their pictures with the download: a sprite without an atlas gets its own.</summary>
    public static void FillFromDownload(this Sprite? sprite, string name)
    {
        if (sprite is not { Atlas: null }) return;
        sprite.Atlas = AssetLoad.GetAtlasPrefab("Norn_UI2_Atlas");
        sprite.SpriteName = name;
    }
}
