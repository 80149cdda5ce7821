namespace Vantor.Game;

/// <summary>Moves what stands in a zone. It is part of the zone's scene, and knows what there is to move.</summary>
public abstract class ZoneObjectManager : Component
{
    /// <summary>Runs a clip from its start to its end, or back from its end.</summary>
    protected static void Run(ClipPlayer? door, bool isForwards = true)
    {
        if (door?[door.DefaultClip?.Name] is not { } clip) return;
        door.Play();
        (clip.Speed, clip.NormalizedTime) = isForwards ? (1, 0) : (-1, 1);
    }
}
