using System.Runtime.CompilerServices;

namespace Vantor.Desktop;

/// <summary>
/// What the graphics card has of pictures or meshes. A copy stays as long as somebody in the program refers to the asset and it is wanted now and
/// then: those of all lands together take two gigabytes.
/// </summary>
sealed class CardCopies<TAsset, TCopy> where TAsset : Asset where TCopy : class
{
    /// <summary>How many worlds back a copy was wanted at last, at most: who goes there and back finds all as it was.</summary>
    const int Remembered = 2;

    sealed class Entry(TCopy copy)
    {
        public TCopy Copy => copy;

        /// <summary>The last world in which the copy was wanted.</summary>
        public int World;
    }

    readonly ConditionalWeakTable<TAsset, Entry> entries = [];
    int world;

    public IEnumerable<TCopy> All => entries.Select(static entry => entry.Value.Copy);

    public TCopy? Find(TAsset asset)
    {
        if (!entries.TryGetValue(asset, out var entry)) return null;
        entry.World = world;
        return entry.Copy;
    }

    /// <summary>Takes a copy, also in the place of another one.</summary>
    public void Keep(TAsset asset, TCopy copy) => entries.AddOrUpdate(asset, new(copy) { World = world });

    /// <summary>Lets go of what nobody wanted in the last worlds. To be called when a world is gone.</summary>
    public void LeaveWorld()
    {
        world++;
        foreach (var (asset, entry) in entries)                      // a weak table can change meanwhile
            if (entry.World < world - Remembered) entries.Remove(asset);
    }

    public void Clear() => entries.Clear();
}
