namespace Vantor.Game;

/// <summary>The machine that the game runs on.</summary>
public sealed partial class S01_GLOBAL_OBJECT
{
    /// <summary>1 is a phone: touch forms, purchases in its store. 2 is anything else: mouse and keyboard.</summary>
    public int mPRESENT_DEVICE_STATE;

    // Platform, game and version, as the help pages ask for them.
    public int PlatformCode;
    public string GameCode = "vantor";
    public string? ClientVersion;

    /// <summary>Version of the phone's system. The Apple sign-in is offered from 13 on.</summary>
    public float iosDeviceVersion = 13;

    void PrepareDevice()
    {
        mPRESENT_DEVICE_STATE = Input.IsPhone ? 1 : 2;
        PlatformCode = Platform.Kind switch
        {
            PlatformKind.Android => 12,
            PlatformKind.Apple => 13,
            _ => 0,
        };
        ClientVersion = Input.IsPhone ? App.Version : null;
        App.KeepScreenLit();
        Platform.ShowFullScreen(NearestResolution(Platform.Resolutions));
    }

    /// <summary>
    /// The resolution of a device that is nearest in width or in height, whichever is nearer, to the 1280 by 720 for which the game is drawn.
    /// </summary>
    public static (int Width, int Height) NearestResolution(IReadOnlyList<(int Width, int Height)> offered)
    {
        if (offered.Count == 0) return (1280, 720);
        var inWidth = offered.MinBy(static size => Math.Abs(size.Width - 1280));
        var inHeight = offered.MinBy(static size => Math.Abs(size.Height - 720));
        return Math.Abs(inWidth.Width - 1280) < Math.Abs(inHeight.Height - 720) ? inWidth : inHeight;
    }
}
