namespace Vantor.PracticeServer;

/// <summary>Who is whose friend. Each character has the names of its own in its record.</summary>
static class Friends
{
    // Numbers by which the client learns of a friend: a new one whom the player asked or who asked him, one who is gone likewise, and how one is.
    const int Won = 1, WonByOther = 2, Lost = 3, LostByOther = 4, IsThere = 5;

    public static int ObstacleBetween(Person one, Person other)
    {
        const int ownListFull = 5, already = 6, otherListFull = 8;
        if (SlotOf(one, other.Name) >= 0) return already;
        if (SlotOf(one, "") < 0) return ownListFull;
        return SlotOf(other, "") < 0 ? otherListFull : Wish.Possible;
    }

    public static void Begin(Wish wish, Person one, Person other)
    {
        wish.TellAgreed(one, other);
        Join(one, other);
    }

    public static void Join(Person one, Person other)
    {
        Add(one, other, Won);
        Add(other, one, WonByOther);
    }

    static void Add(Person one, Person friend, int sort)
    {
        if (SlotOf(one, friend.Name) >= 0) return;                           // he never noticed that the other one left him
        var slot = SlotOf(one, "");
        one.Info.mFriendInfo[slot] = friend.Name;
        one.Tell(new FriendMessage { Sort = sort, Slot = slot, Name = friend.Name });
        TellPresence(one, friend);
    }

    public static int SlotOf(Person one, string friend) => Array.IndexOf(one.Info.mFriendInfo, friend);

    /// <summary>Tells that a friend has come into the world.</summary>
    public static void TellArrival(Person one, Person friend)
    {
        if (SlotOf(one, friend.Name) < 0) return;
        one.Tell(new LoginMessage { Name = friend.Name });
        TellPresence(one, friend);
    }

    /// <summary>Tells that a friend can be reached, and where he is.</summary>
    public static void TellPresence(Person one, Person friend)
    {
        if (SlotOf(one, friend.Name) is not (>= 0 and var slot) || friend.Zone is not { } zone) return;
        one.Tell(new FriendMessage
        {
            Sort = IsThere, Slot = slot, Name = friend.Name, Zone = zone.Channel * Player.ZonesOfChannel + zone.Number,
            Tribe1 = friend.Look.mTribe[0], Tribe2 = friend.Look.mTribe[1], Level = friend.Look.mLevel,
            Guild = friend.Look.mGuildName, Mark = friend.Look.mGuildMarkSort, MarkColor = friend.Look.mGuildMarkColor,
        });
    }

    /// <summary>Tells that a friend has left the world. The list shows him as it shows a new one.</summary>
    public static void TellAbsence(Person one, string friend)
    {
        if (SlotOf(one, friend) is not (>= 0 and var slot)) return;
        one.Tell(new LogoutMessage { Name = friend });
        one.Tell(new FriendMessage { Sort = WonByOther, Slot = slot, Name = friend });
    }

    /// <returns>Whose friendship has ended; null when there was none.</returns>
    public static string? Remove(Person one, int slot)
    {
        if (slot < 0 || slot >= one.Info.mFriendInfo.Length || one.Info.mFriendInfo[slot] is not (not "" and var name)) return null;
        Forget(one, slot, Lost);
        return name;
    }

    public static void RemoveByOther(Person one, string friend)
    {
        if (SlotOf(one, friend) is >= 0 and var slot) Forget(one, slot, LostByOther);
    }

    /// <summary>Strikes a lost friend from the record of somebody who is not in the world.</summary>
    public static void Strike(ref G_AVATAR_INFO info, string friend)
    {
        if (Array.IndexOf(info.mFriendInfo, friend) is >= 0 and var slot) info.mFriendInfo[slot] = "";
    }

    static void Forget(Person one, int slot, int sort)
    {
        var name = one.Info.mFriendInfo[slot];
        one.Info.mFriendInfo[slot] = "";
        one.Tell(new FriendMessage { Sort = sort, Slot = slot, Name = name });
    }
}
