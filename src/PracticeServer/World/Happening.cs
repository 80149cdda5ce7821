namespace Vantor.PracticeServer;

/// <summary>Something that goes on in a zone, as a raid or a battle: it leads others, and cannot be seen itself.</summary>
abstract class Happening : WorldObject
{
    G_ACTION_INFO action;

    public sealed override int Sort => 0;

    public sealed override bool IsPresent => false;

    public sealed override ref G_ACTION_INFO Action => ref action;

    public sealed override void ShowTo(Player player) { }

    public sealed override void HideFrom(Player player) { }

    /// <summary>Tells everybody who is there.</summary>
    protected void Tell<T>(in T news) where T : struct, IReply
    {
        foreach (var player in Zone!.Players.ToList()) player.Tell(news);
    }

    /// <summary>Tells those who are there, and nobody else, how the world has changed.</summary>
    protected void TellWorld(int sort, int value = 0)
    {
        foreach (var player in Zone!.Players.ToList()) player.TellWorld(sort, value);
    }

    /// <summary>Tells who comes late, or back after his line was lost, what the others know.</summary>
    public virtual void Greet(Player player) { }

    /// <summary>Counts a monster or somebody who has fallen here.</summary>
    public virtual void Count(WorldObject fallen, WorldObject by) { }
}
