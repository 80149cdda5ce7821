namespace Vantor.Engine;

/// <summary>Fades the panel, the widget or the picture in the world that is on its object.</summary>
public sealed class AlphaTween : Tween
{
    public float From = 1, To = 1;

    protected override void Apply(float share)
    {
        var alpha = Math.Clamp(From + (To - From) * share, 0, 1);
        if (Object.Get<Panel>() is { } panel) panel.Alpha = alpha;
        else if (Object.Get<Widget>() is { } widget) widget.Alpha = alpha;
        else if (Object.Get<SpriteRenderer>() is { } picture) picture.Color = picture.Color.WithAlpha(alpha);
    }
}
