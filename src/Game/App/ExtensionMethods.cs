namespace Vantor.Game;

/// <summary>Ending objects and routines that may be missing.</summary>
public static class ExtensionMethods
{
    /// <summary>Takes the object out of its parent at once and destroys it with everything below it.</summary>
    /// <param name="delay">Seconds; 0 is the end of the frame.</param>
    public static void SafeDestroy(this SceneObject? subject, float delay = 0)
    {
        if (!subject.Exists()) return;
        subject.Destroy(delay);                  // first, so that leaving a hidden parent does not show it
        subject.SetParent(null);
    }

    public static void SafeStopCoroutine(this Component host, Routine? routine) => host.StopRoutine(routine);
}
