using System.Numerics;

namespace Vantor.Game;

/// <summary>
/// What was asked for and not answered yet. The declarations of requests and replies say what they lock and free, so
/// nothing else writes here.
/// </summary>
public sealed partial class S02_NETWORK_OBJECT
{
    const float LongestLock = 20;

    /// <summary>The locks that may stay for long: nobody can say how long a shop of another company takes.</summary>
    const Locks Patient = Locks.Purchase | Locks.Card;

    readonly double[] lockedSince = new double[6];
    Locks locked;
    Locks awaited;                                               // what the overlay over the screens stands for

    public bool mWaitForPacketResult { get => Is(Locks.General); set => Set(Locks.General, value); }

    public bool mWaitForActionPacket { get => Is(Locks.Action); set => Set(Locks.Action, value); }

    public bool mWaitForItemPacket { get => Is(Locks.Item); set => Set(Locks.Item, value); }

    public bool mWaitForGoldPacket { get => Is(Locks.Purchase); set => Set(Locks.Purchase, value); }

    public bool mWaitForMyCardInfo { get => Is(Locks.Card); set => Set(Locks.Card, value); }

    public bool mWaitForAnimalSummonPacket { get => Is(Locks.Summon); set => Set(Locks.Summon, value); }

    /// <summary>Whether the player's character cannot begin an action of its own.</summary>
    public bool CHECK_NETWORK_LOCK_FOR_ACTION() => Is(Locks.General | Locks.Action);

    public bool CHECK_NETWORK_LOCK_FOR_ITEM() => Is(Locks.General | Locks.Item);

    bool Is(Locks any) => (locked & any) != 0;

    void Set(Locks locks, bool isLocked)
    {
        if (isLocked) Lock(locks);
        else Free(locks);
    }

    void Lock(Locks locks)
    {
        for (var left = (int)locks; left != 0; left &= left - 1) lockedSince[BitOperations.TrailingZeroCount(left)] = Clock.Time;
        locked |= locks;
    }

    /// <summary>Frees locks, and uncovers the screens once nothing is awaited any more: some requests have no reply of their own.</summary>
    void Free(Locks locks)
    {
        locked &= ~locks;
        if (awaited != 0 && (awaited &= ~locks) == 0) EndWait();
    }

    /// <summary>Frees locks after a while: a reply that never comes must not keep the player from playing on.</summary>
    void ReleaseOldLocks()
    {
        for (var left = (int)(locked & ~Patient); left != 0; left &= left - 1)
        {
            var place = BitOperations.TrailingZeroCount(left);
            if (Clock.Time - lockedSince[place] <= LongestLock) continue;
            var old = (Locks)(1 << place);
            Log.Warning($"No reply has freed the lock \"{old}\" for {LongestLock} seconds");
            Free(old);
            EndWait();
            if (old == Locks.Action) AskTheDeadAgain();
        }
    }

    static void ShowWait(bool isShown) => UIController.Instance?.SetActiveServerLoadingSequence(isShown);

    static void EndWait() => ShowWait(false);

    /// <summary>Whether an action answers the player: others act as well, and only what his own character does is his answer.</summary>
    internal static bool IsOwnAction(in ActionMessage action) =>
        action.ObjectSort == ObjectSort.Player
        && action.ObjectIndex == S01_GLOBAL_OBJECT.Instance.mMY_OBJECT_INDEX
        && action.UniqueNumber == S01_GLOBAL_OBJECT.Instance.mMY_UNIQUE_NUMEBR;

    /// <summary>Whether a message answers the player's own request. The same one also tells him what another one wants of him.</summary>
    public static bool IsOwnCommunityAnswer(in CommunityAnswer answer) => answer.Result == -1 || answer.Sort switch
    {
        1 or 4 => answer.Result is >= 0 and <= 3,
        2 or 5 or 7 or 11 or 16 or 19 => answer.Result is 0 or 1,
        3 or 6 or 12 => answer.Result is 0 or 2 or 4 or 6,
        8 or 9 or 13 => answer.Result is >= 0 and <= 2,
        10 => answer.Result is >= 0 and <= 8 and not 4,
        14 => answer.Result is 0,
        15 => answer.Result is >= 0 and <= 4,
        17 or 20 => answer.Result is 0 or 2 or 4 or 5 or 7,
        18 => answer.Result is >= 0 and <= 7,
        _ => false,
    };
}
