using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A line that names a value.</summary>
public sealed class OptionLabelSet : Component
{
    public Label? label, value;

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    public void SetText(string name, string text)
    {
        SET_LABEL_FIXCOLOR(label, name);
        SET_LABEL_FIXCOLOR(value, text);
    }

    /// <summary>Writes as many values as there are lines, and hides the other lines.</summary>
    public static void Fill(OptionLabelSet?[] lines, IEnumerable<(string Name, string Text)> values)
    {
        var i = 0;
        foreach (var (name, text) in values.Take(lines.Length))
        {
            lines[i]?.SetText(name, text);
            lines[i++]?.SetActive(true);
        }
        for (; i < lines.Length; i++) lines[i]?.SetActive(false);
    }
}
