using Vantor.Game;

namespace Vantor.Desktop;

/// <summary>
/// People and animals that come into view while some of their looks are still being read. Nothing of them is seen yet: a bare head would float, or
/// a saddle without its horse.
/// </summary>
sealed class Newcomers
{
    /// <summary>
    /// Who was seen in the last frame and in this one, by the top of their skeletons. What they put on appears when it is there, and they stay
    /// meanwhile.
    /// </summary>
    HashSet<SceneObject> before = [], now = [];

    /// <summary>Who is not seen yet, and all of whom something is missing.</summary>
    readonly HashSet<SceneObject> awaited = [], incomplete = [];

    long frame;

    /// <summary>Finds out who is whole.</summary>
    /// <param name="isHere">Whether all is there that a renderer shows. What is not is fetched from then on.</param>
    public void Refresh(IReadOnlyList<Renderer> seen, Func<SkinnedRenderer, bool> isHere)
    {
        if (frame != Clock.Frame)
        {
            (frame, before, now) = (Clock.Frame, now, before);
            now.Clear();
        }
        awaited.Clear();
        incomplete.Clear();
        for (var i = 0; i < seen.Count; i++)
        {
            if (seen[i] is not SkinnedRenderer { RootBone: { } skeleton } part || now.Contains(skeleton)) continue;
            if (before.Contains(skeleton))
            {
                now.Add(skeleton);
                continue;
            }
            awaited.Add(skeleton);
            if (!isHere(part)) incomplete.Add(WholeOf(skeleton));
        }
        foreach (var skeleton in awaited)
            if (!incomplete.Contains(WholeOf(skeleton)) && awaited.Remove(skeleton)) now.Add(skeleton);
    }

    /// <summary>Whether a renderer belongs to somebody who is not seen yet, or is something in his hands.</summary>
    public bool Include(Renderer renderer)
    {
        if (awaited.Count == 0 || renderer.LightMap >= 0) return false;          // what has its place in a light map stands fast
        if (renderer is SkinnedRenderer { RootBone: { } skeleton }) return awaited.Contains(skeleton);
        var holder = renderer.Object.Parent;
        while (holder is not null && !awaited.Contains(holder)) holder = holder.Parent;
        return holder is not null;
    }

    /// <summary>Whoever rides is one with his animal.</summary>
    static SceneObject WholeOf(SceneObject skeleton) => skeleton.GetAbove<WorldActor>()?.Object ?? skeleton;
}
