using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>Gives back what the program needs for a moment only: a land that is read takes several times what stays of it.</summary>
static partial class ProgramMemory
{
    /// <summary>Bytes that the program must have taken: for less, tidying up is not worth the pause.</summary>
    const long Much = 150_000_000;

    /// <summary>Seconds between two looks at what the program does, and bytes that it takes meanwhile when nothing new is read.</summary>
    const float Pause = 5;
    const long Calm = 10_000_000;

    static Scene? known;
    static double nextLook;
    static long taken, tidied;

    /// <summary>
    /// Gives large blocks of memory pieces of their own: Linux keeps all else that graphics drivers and decoders free. To be called before they have
    /// taken any.
    /// </summary>
    public static void Prepare()
    {
        const int trimThreshold = -1, mmapThreshold = -3, mostArenas = -8, megabyte = 1024 * 1024;
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(mmapThreshold, megabyte * 5 / 4);                      // buffers of a megabyte come and go from frame to frame
            _ = SetOption(trimThreshold, 32 * megabyte);
            _ = SetOption(mostArenas, 2);
        }
        catch (EntryPointNotFoundException) { }                              // another library than the usual one
    }

    /// <summary>
    /// Tidies up when a world is gone, before a picture that stands still, and beside the frames when all that is seen was read. To be called
    /// before each frame.
    /// </summary>
    public static void Tidy(WorldPainter? painter)
    {
        if (Clock.RealTime > nextLook) Look();
        if (Scenes.Current == known) return;
        known = Scenes.Current;
        if (Camera.Of(SceneLayer.World) is not null) return;
        painter?.LeaveWorld();
        if (GC.GetTotalMemory(forceFullCollection: false) > Much)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    static void Look()
    {
        nextLook = Clock.RealTime + Pause;
        var (before, now) = (taken, GC.GetTotalAllocatedBytes());
        taken = now;
        if (now - before > Calm || now - tidied < Much) return;
        tidied = now;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
