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

    /// <summary>Everybody who is there learns it.</summary>
    protected void Tell<T>(in T news) where T : struct, IReply
    {
        foreach (var player in Zone!.Players.ToList()) player.Tell(news);
    }

    /// <summary>They alone learn how the world has changed.</summary>
    protected void TellWorld(int sort, int value = 0)
    {
        foreach (var player in Zone!.Players.ToList()) player.TellWorld(sort, value);
    }

    /// <summary>Who comes late, or back after his line was lost, learns what the others know.</summary>
    public virtual void Greet(Player player) { }

    /// <summary>Somebody has fallen here, or a monster.</summary>
    public virtual void Count(WorldObject fallen, WorldObject by) { }
}
