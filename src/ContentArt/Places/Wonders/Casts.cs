using System.Collections.Concurrent;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>Great things that stand in several lands and on the map of the world: each is carved and shaded only once.</summary>
static class Casts
{
    static readonly ConcurrentDictionary<Func<MeshSketch>, Lazy<MeshSketch>> all = new();

    public static MeshSketch Of(Func<MeshSketch> make) => all.GetOrAdd(make, static make => new(() => make().Occlude(3, 0.5f))).Value.Copy();
}
