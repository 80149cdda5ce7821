namespace Vantor.PracticeServer;

/// <summary>Nobody strikes a game master. He can go unseen, and then gets to any place at once.</summary>
sealed partial class Player
{
    const int SeenMaster = 1, UnseenMaster = 2;

    bool IsGameMaster => Info.mGMState != 0;

    public void Handle(in GmStateRequest request)
    {
        if (!IsGameMaster || request.State is not (SeenMaster or UnseenMaster)) return;
        Info.mGMState = Self.Look.mGMState = request.State;
        Zone.Tell(Self, new ObjectGmStateMessage
        {
            ObjectSort = Self.Sort, ObjectIndex = Self.Index, UniqueNumber = Self.Unique, State = request.State,
        });
        Tell(new GmStateAnswer());
    }

    [Command("makes you a game master, or one of the people again. On a keyboard, Home hides and shows you, and End hides what lies over the world."
        + " Unseen, you fly: E leads up, Q down")]
    public static void Master(Player player)
    {
        player.Info.mGMState = player.IsGameMaster ? 0 : SeenMaster;
        player.Leave(player.Zone.Number, (player.Self.Place, player.Self.Action.mFront));            // he comes back in other clothes
    }
}
