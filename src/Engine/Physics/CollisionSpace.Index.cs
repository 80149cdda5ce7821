using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>Keeps track of where all colliders are. Only those that changed are looked at, when the next query comes.</summary>
public sealed partial class CollisionSpace
{
    /// <summary>
    /// New colliders after which the index is sorted anew: each takes any free leaf, so branches with too many of them reach across the whole scene.
    /// </summary>
    const int MostNewcomers = 32;

    const int MostOutdated = 1000;

    readonly List<Collider> outdated = [];
    readonly Stack<int> free = new();                // leaves of the index that nobody takes
    Collider?[] members = [];                        // by leaf
    BoundsTree index = new([], 1, out _);
    int newcomers;                                   // since the index was sorted

    /// <summary>
    /// The solid things of a template, as they stand in it. They never move, so every thread may ask: a server walks where no
    /// scene is.
    /// </summary>
    /// <param name="except">Things that are gone.</param>
    public static CollisionSpace Of(SceneObject template, SceneObject? except = null)
    {
        var solid = template.GetAllBelow<Collider>(includeHidden: false);
        if (except is not null) solid.RemoveAll(except.GetAllBelow<Collider>(includeHidden: false).Contains);
        foreach (var collider in solid) collider.SettleTemplate();
        var space = new CollisionSpace { members = new Collider?[solid.Count] };
        space.index = new([.. solid.Select(BoundsOf)], 1, out var order);
        for (var leaf = 0; leaf < order.Length; leaf++) space.members[leaf] = solid[order[leaf]];
        return space;
    }

    /// <summary>Notes that a collider appeared, went, moved or has another shape.</summary>
    internal void Await(Collider collider) => outdated.Add(collider);

    /// <summary>Lets go of colliders that came and went although nobody asked for them.</summary>
    internal void Tidy()
    {
        if (outdated.Count > MostOutdated) Settle();
    }

    void Settle()
    {
        if (outdated.Count == 0) return;
        var isFull = false;
        foreach (var collider in CollectionsMarshal.AsSpan(outdated))
        {
            collider.Settle();
            if (!collider.IsRunning) Remove(collider);
            else if (collider.Place >= 0 || Add(collider)) index.Move(collider.Place, BoundsOf(collider));
            else isFull = true;
        }
        if (isFull || newcomers > MostNewcomers) Sort();
        outdated.Clear();
    }

    /// <summary>The box of a collider; nothing for one that stands nowhere, or it would hide the others in its branch.</summary>
    static Bounds BoundsOf(Collider collider) =>
        collider.WorldBounds is var bounds && IsReal(bounds.Min) && IsReal(bounds.Max) ? bounds : Bounds.Empty;

    bool Add(Collider collider)
    {
        if (!free.TryPop(out var place)) return false;
        collider.Place = place;
        members[place] = collider;
        newcomers++;
        return true;
    }

    void Remove(Collider collider)
    {
        if (collider.Place < 0) return;
        index.Move(collider.Place, Bounds.Empty);
        members[collider.Place] = null;
        free.Push(collider.Place);
        collider.Place = -1;
    }

    /// <summary>Makes the index anew, with room for some more colliders.</summary>
    void Sort()
    {
        var all = members.OfType<Collider>().Concat(outdated.Where(static collider => collider is { Place: < 0, IsRunning: true })).ToArray();
        var boxes = new Bounds[all.Length + Math.Max(all.Length / 4, 16)];
        Array.Fill(boxes, Bounds.Empty);
        for (var i = 0; i < all.Length; i++) boxes[i] = BoundsOf(all[i]);

        index = new(boxes, 1, out var order);
        members = new Collider?[boxes.Length];
        newcomers = 0;
        free.Clear();
        for (var leaf = 0; leaf < order.Length; leaf++)
        {
            if (order[leaf] >= all.Length) free.Push(leaf);
            else (members[leaf] = all[order[leaf]]).Place = leaf;
        }
    }
}
