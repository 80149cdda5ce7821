namespace Vantor.PracticeServer;

/// <summary>The player's friends, who hear when he comes and goes.</summary>
sealed partial class Player
{
    IEnumerable<Person> FriendsPresent => Info.mFriendInfo.Where(static name => name != "").Select(name => Server.FindPerson(name, Zone))
        .OfType<Person>().Where(static friend => friend.IsPresent);

    void TellFriends()
    {
        foreach (var friend in FriendsPresent) Friends.TellPresence(Self, friend);
        Tell(new CommunityAnswer { Sort = CommunitySort.ShowFriends });
    }

    void LeaveFriend(int slot)
    {
        const int noSuchFriend = 2;
        var name = Friends.Remove(Self, slot);
        if (name is not null) Server.ForgetFriend(name, Self.Name);
        Tell(new CommunityAnswer { Sort = CommunitySort.RemoveFriend, Result = name is null ? noSuchFriend : 0 });
    }

    /// <summary>Tells friends that the player has come from the login server. From zone to zone nobody takes notice.</summary>
    void AnnounceArrival()
    {
        if (session!.IsAnnounced) return;
        session.IsAnnounced = true;
        TellGuildOfPresence();
        Tell(new LoginMessage { Name = Self.Name });
        RewardRank();
        foreach (var friend in FriendsPresent) Friends.TellArrival(friend, Self);
    }

    void AnnounceDeparture()
    {
        session!.IsAnnounced = false;
        TellGuildOfPresence();
        foreach (var friend in FriendsPresent) Friends.TellAbsence(friend, Self.Name);
    }
}
