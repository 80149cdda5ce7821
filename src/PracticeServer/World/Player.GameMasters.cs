namespace Vantor.PracticeServer;

/// <summary>Game masters look like nobody else, and can go unseen. Monsters leave them alone.</summary>
sealed partial class Player
{
    const int Seen = 1, Unseen = 2;

    public void Handle(in GmStateRequest request)
    {
        if (Info.mGMState == 0 || request.State is not (Seen or Unseen)) return;
        ShowMaster(request.State);
        Tell(new GmStateAnswer());
    }

    void ShowMaster(int state)
    {
        Info.mGMState = Self.Look.mGMState = state;
        Zone.Tell(Self, new ObjectGmStateMessage { ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, State = state });
    }

    [Command("makes you a game master: 1 one who is seen, 2 one who is not, 0 none any more")]
    public static void Master(Player player, int state = Seen)
    {
        state = Math.Clamp(state, 0, Unseen);
        var isOther = (player.Info.mGMState == 0) != (state == 0);
        player.Info.mGMState = state;
        if (isOther) player.Leave(player.Zone.Number, (player.Self.Place, player.Self.Action.mFront));         // he comes back in another body
        else if (state != 0) player.ShowMaster(state);
    }
}
