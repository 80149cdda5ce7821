namespace Vantor.Game;

/// <summary>Which channels' lines stand in the list of all lines, too. All characters of the device share the choice.</summary>
public sealed class UIChatOption : Component
{
    /// <summary>
    /// The channels: where each switch is stored, and what it tells the lines over the world. Its number is in the name of its button.
    /// </summary>
    static readonly (string Key, Action<UIInGameChat, bool> Tell)[] switches =
    [
        ("CHAT_OPTION_NORMAL", static (lines, isOn) => lines.IsCheckNormal = isOn),
        ("CHAT_OPTION_TRADE", static (lines, isOn) => lines.IsCheckTrade = isOn),
        ("CHAT_OPTION_PARTY", static (lines, isOn) => lines.IsCheckParty = isOn),
        ("CHAT_OPTION_GUILD", static (lines, isOn) => lines.IsCheckGuild = isOn),
        ("CHAT_OPTION_WHISPER", static (lines, isOn) => lines.IsCheckWhisper = isOn),
        ("CHAT_OPTION_TRIBE", static (lines, isOn) => lines.IsCheckTribe = isOn),
        ("CHAT_OPTION_ALLIENCE", static (lines, isOn) => lines.isCheckAllience = isOn),
    ];

    /// <summary>The tick of each switch.</summary>
    public Sprite?[] Img_Checker = [];

    static bool IsOn(int number) => Preferences.GetInt(switches[number].Key, 1) == 1;

    protected override void Enabled() => SetChecker();

    public void SetChecker()
    {
        for (var i = 0; i < Img_Checker.Length && i < switches.Length; i++) Img_Checker[i]?.Object.IsActive = IsOn(i);
    }

    public void ClickOptionBtn(SceneObject button)
    {
        for (var i = 0; i < switches.Length; i++)
        {
            if (!button.Name.Contains($"{i}", StringComparison.Ordinal)) continue;
            Preferences.Set(switches[i].Key, IsOn(i) ? 0 : 1);
            SetChecker();
            if (UIInGame.Instance?.UIIngameChat is { } lines) switches[i].Tell(lines, IsOn(i));
            return;
        }
    }

    public static void ShowTo(UIInGameChat lines)
    {
        for (var i = 0; i < switches.Length; i++) switches[i].Tell(lines, IsOn(i));
    }
}
