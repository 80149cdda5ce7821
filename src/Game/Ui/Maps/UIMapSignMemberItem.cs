using System.Globalization;

namespace Vantor.Game;

/// <summary>A member of the party beside the map.</summary>
public sealed class UIMapSignMemberItem : Component
{
    public Label? LBName, LBLevel;

    public void Set(string name, int level)
    {
        LBName?.Text = Label.Escape(name);
        LBLevel?.Text = level.ToString(CultureInfo.InvariantCulture);
    }
}
