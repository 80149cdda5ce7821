namespace Vantor.Game;

/// <summary>
/// A window about guilds. While the server is asked, a cover takes its touches. Whoever asked lifts it; if he cannot any more, it goes
/// by itself, since a hidden window hears nothing.
/// </summary>
public abstract class GuildScreen : UIObj
{
    /// <summary>Seconds without an open question after which nobody can still be waiting.</summary>
    const float Patience = 1;

    double lastAsked;

    /// <summary>The cover that takes the touches.</summary>
    protected abstract SceneObject? Blocker { get; }

    static bool IsAsking => S02_NETWORK_OBJECT.Instance.mWaitForPacketResult;

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_GUILD_LOCK, BlockGuild);
        if (!IsAsking) BlockGuild(false);
    }

    /// <summary>Covers the guilds' windows, or lifts that.</summary>
    public static void Cover(bool isWaiting) => BroadCastMessenger<bool>.Broadcast(BCMsgID.UI_GUILD_LOCK, isWaiting);

    public void BlockGuild(bool isActive)
    {
        lastAsked = Clock.Time;
        Blocker?.IsActive = isActive;
    }

    protected override void Step()
    {
        if (Blocker is not { IsActive: true }) return;
        if (IsAsking) lastAsked = Clock.Time;
        else if (Clock.Time - lastAsked >= Patience) BlockGuild(false);
    }
}
