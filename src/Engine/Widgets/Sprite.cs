namespace Vantor.Engine;

public enum SpriteForm
{
    /// <summary>The whole picture, stretched to the widget's size.</summary>
    Plain,

    /// <summary>The picture's borders keep their size; only what is between them is stretched.</summary>
    Bordered,

    /// <summary>A part of the picture, by the fill amount.</summary>
    Filled,
}

/// <summary>From where a filled sprite grows.</summary>
public enum SpriteFilling
{
    Right, Left, Up, Down,

    /// <summary>Around the middle, from the top on.</summary>
    Clockwise, CounterClockwise,
}

/// <summary>A picture from an atlas. Without an atlas, or with a name that it does not hold, nothing is drawn.</summary>
public sealed partial class Sprite : Widget
{
    [Saved] Atlas? atlas;
    [Saved] string spriteName = "";
    [Saved] SpriteForm form;
    [Saved] SpriteFilling filling;
    [Saved] float fillAmount = 1;

    public Atlas? Atlas { get => atlas; set => Set(ref atlas, value); }

    /// <summary>The name of the picture. It is kept when the atlas changes, and may be set before it.</summary>
    [SpriteName]
    public string SpriteName
    {
        get => spriteName;
        set
        {
            if (spriteName == value) return;
            spriteName = value ?? "";
            Invalidate();
        }
    }

    public SpriteForm Form { get => form; set => Set(ref form, value); }

    public SpriteFilling Filling { get => filling; set => Set(ref filling, value); }

    /// <summary>The part of a filled sprite that is drawn, from 0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set => Set(ref fillAmount, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
    }

    public override Texture? Texture => atlas.OrNull()?.Texture;
}
