namespace Vantor.Game;

/// <summary>A skill button: after its use a shade runs off it like the hand of a clock.</summary>
public sealed class GalleryArt : Component
{
    /// <summary>Seconds until the skill can be used again.</summary>
    public float Rest = 4;

    public Sprite? Shade;
    public Label? Seconds;

    float left;
    int shown = -1;

    public void Use()
    {
        if (left <= 0) left = Rest;
    }

    protected override void Step()
    {
        left = Math.Max(left - Clock.FrameTime, 0);
        if (Shade is not null) Shade.FillAmount = left / Rest;
        var seconds = (int)MathF.Ceiling(left);
        if (shown == seconds || Seconds is null) return;
        shown = seconds;
        Seconds.Text = seconds > 0 ? Format.Text("{0}", seconds) : "";
    }
}
