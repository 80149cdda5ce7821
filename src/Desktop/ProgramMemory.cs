using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>Gives back what the program needs for a moment only: a land that is read takes several times what stays of it.</summary>
static partial class ProgramMemory
{
    /// <summary>Bytes; less is not worth the pause.</summary>
    const long Much = 150_000_000;

    /// <summary>Seconds after which all that is seen at first was read.</summary>
    const float Settled = 10;

    static Scene? known;
    static float? settles;

    /// <summary>
    /// Linux keeps what graphics drivers and decoders free, unless it lay in a piece of its own. To be called before there are any: pictures
    /// and meshes get such pieces then.
    /// </summary>
    public static void Prepare()
    {
        const int trimThreshold = -1, mmapThreshold = -3, mostArenas = -8, megabyte = 1024 * 1024;
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(mmapThreshold, megabyte / 4);
            _ = SetOption(trimThreshold, 32 * megabyte);
            _ = SetOption(mostArenas, 2);
        }
        catch (EntryPointNotFoundException) { }                              // another library than the usual one
    }

    /// <summary>
    /// Tidies up when a world is gone, before a picture that stands still, and beside the frames when a scene has settled. To be called
    /// before each frame.
    /// </summary>
    public static void Tidy()
    {
        if (Clock.RealTime > settles)
        {
            settles = null;
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }
        if (Scenes.Current == known) return;
        known = Scenes.Current;
        settles = Clock.RealTime + Settled;
        if (Camera.Of(SceneLayer.World) is null && GC.GetTotalMemory(forceFullCollection: false) > Much)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
