using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Vantor.Engine;

public enum NetworkKind { None, Carrier, Other }

public enum PlatformKind { Desktop, Android, Apple }

/// <summary>
/// What the machine tells about itself and which services it comes with. These are a desktop's answers; another
/// platform, or a test, derives from this class and gives its own.
/// </summary>
public class PlatformServices
{
    public virtual PlatformKind Kind => PlatformKind.Desktop;

    /// <summary>Where Linux lists what a machine gets its power from.</summary>
    public string PowerFolder { get; init; } = "/sys/class/power_supply";

    /// <summary>
    /// The charge of the machine's batteries, from 0 to 1; a machine without any counts as full. It is read from files, which is too slow for each
    /// frame.
    /// </summary>
    public virtual float BatteryLevel =>
        Directory.Exists(PowerFolder) ? Directory.GetDirectories(PowerFolder, "BAT*").Average(ChargeOf) ?? 1 : 1;      // a mouse's has another name

    static float? ChargeOf(string battery)
    {
        try { return int.TryParse(File.ReadAllText(Path.Combine(battery, "capacity")), out var percent) ? Math.Clamp(percent / 100f, 0, 1) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }            // it was taken out
    }

    public virtual NetworkKind Network =>
        NetworkInterface.GetIsNetworkAvailable() ? NetworkKind.Other : NetworkKind.None;

    public virtual string DeviceModel => $"PC {RuntimeInformation.OSArchitecture}";

    public virtual string SystemText => RuntimeInformation.OSDescription;

    /// <summary>The number of the system's language.</summary>
    public virtual int Language => SystemLanguage.Number;

    /// <summary>The main display in its own pixels.</summary>
    public Vector2 DisplaySize { get; set; } = new(1280, 720);

    /// <summary>The resolutions to choose from. A window has none: its size is the player's choice.</summary>
    public virtual IReadOnlyList<(int Width, int Height)> Resolutions => [];

    public virtual void ShowFullScreen((int Width, int Height) resolution) { }

    public virtual IStore Store { get; init; } = new EmptyStore();

    public virtual ISignIn SignIn { get; } = new NoSignIn();

    /// <summary>Prepares the analytics service. Most machines have none, and nothing depends on it.</summary>
    /// <param name="signUpMethod">With which service players sign up.</param>
    /// <param name="shortestVisit">From when on somebody counts as a visitor.</param>
    /// <param name="longestPause">After which he comes back as a new one.</param>
    /// <returns>Whether there is such a service.</returns>
    public virtual bool BeginReports(string signUpMethod, TimeSpan shortestVisit, TimeSpan longestPause) => false;

    /// <summary>Tells the analytics service what happened.</summary>
    public virtual void Report(string happening, string parameter, int value) { }
}
