namespace Vantor.Game;

/// <summary>The gallery's options: each slider tells its value, and the picked colour dyes a crest.</summary>
public sealed class GalleryOptions : Component
{
    public ColorPicker? Dye;
    public Sprite? Crest;

    /// <summary>Writes a slider's value into the label "Percent" on it.</summary>
    public void Tell(Slider slider)
    {
        if (slider.Object.Child("Percent")?.Get<Label>() is not { } label) return;
        label.Text = Format.Text("{0} %", MathF.Round(slider.Value * 100));
    }

    public void Paint()
    {
        if (Crest is not null && Dye is not null) Crest.Color = Dye.Value;
    }
}
