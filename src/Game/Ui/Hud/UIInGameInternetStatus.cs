/*
 * Picks the network picture once, at creation, from the kind of connection and Amount, while Step
 * reads the battery anew each time more than 30 seconds have gathered.
 */
namespace Vantor.Game;

/// <summary>How the device is connected, and how full its battery is.</summary>
public sealed class UIInGameInternetStatus : Component
{
    const float RefreshesEvery = 30;             // seconds
    static readonly Color full = new(0, 1, 0.17254902f);

    public Sprite? SPInternetDynamic, SPBatteryStatus;
    public Label? LBInterNetStatus;

    /// <summary>Strength of the signal.</summary>
    public float Amount;

    /// <summary>
    /// Starts at the limit, so the first frames already show the battery instead of waiting 30
    /// seconds.
    /// </summary>
    float Inverval = RefreshesEvery;

    protected override void Created()
    {
        // An Amount of 0.5 gives picture 2; without a network the sprite keeps what it had.
        var strength = Amount switch { < 0.04f => 1, < 1 => 2, _ => 3 };
        if (Platform.Network is not NetworkKind.None and var network)
            SPInternetDynamic?.SpriteName = $"UI_IMG_{(network == NetworkKind.Carrier ? "LTE" : "WAFI")}_0{strength}";
    }

    protected override void Step()
    {
        Inverval += Clock.FrameTime;
        if (Inverval <= RefreshesEvery) return;
        Inverval = 0;
        var level = Platform.BatteryLevel;
        SPBatteryStatus?.Color = level < 0.3f ? Color.Red : full;
        SPBatteryStatus?.FillAmount = level;
        UtilitySetting.SET_LABEL_FIXCOLOR(LBInterNetStatus, $"{MathF.Round(level * 100)}%");
    }
}
