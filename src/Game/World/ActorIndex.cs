using System.Runtime.InteropServices;

namespace Vantor.Game;

/// <summary>Finds actors by what the server calls their objects. Every message and every blow asks for one.</summary>
sealed class ActorIndex
{
    readonly Dictionary<(int Sort, int ObjectIndex, int UniqueNumber), WorldActor> actors = [];

    public WorldActor? Find(int sort, int objectIndex, int uniqueNumber) => actors.GetValueOrDefault((sort, objectIndex, uniqueNumber));

    /// <summary>Adds an actor. Should two be the same, the one in the lower place of the pool answers.</summary>
    public void Add(WorldActor actor)
    {
        ref var known = ref CollectionsMarshal.GetValueRefOrAddDefault(actors, NameOf(actor), out _);
        if (known is null || actor.ClientIndex < known.ClientIndex) known = actor;
    }

    public void Remove(WorldActor actor)
    {
        if (actors.GetValueOrDefault(NameOf(actor)) == actor) actors.Remove(NameOf(actor));
    }

    static (int, int, int) NameOf(WorldActor actor) => (actor.Sort, actor.ObjectIndex, actor.UniqueNumber);
}
