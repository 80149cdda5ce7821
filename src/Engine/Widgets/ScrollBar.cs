namespace Vantor.Engine;

/// <summary>A slider whose foreground is as long as the part of a content that is seen.</summary>
public sealed class ScrollBar : Slider
{
    const float SmallestBar = 0.06f;

    [Saved] float barSize = 1;
    float grip;                          // where on the foreground the finger holds it

    /// <summary>The part of the content that is seen, from 0 to 1. With all of it in view there is no bar.</summary>
    public float BarSize
    {
        get => barSize;
        set
        {
            value = float.IsNaN(value) ? 1 : Math.Clamp(value, 0, 1);
            if (barSize == value) return;
            barSize = value;
            Show();
        }
    }

    float Length => Math.Max(barSize, SmallestBar);

    protected override (float From, float To) Covered => (Value * (1 - Length), Value * (1 - Length) + Length);

    protected override void Show()
    {
        base.Show();
        if (Foreground.Exists()) Foreground.Object.IsActive = barSize < 1;
    }

    protected override void Grasp(float share)
    {
        var (from, to) = Covered;
        grip = share >= from && share <= to ? share - from : Length / 2;
        Follow(share);
    }

    protected override void Follow(float share)
    {
        if (Length < 1) Value = (share - grip) / (1 - Length);
    }
}
