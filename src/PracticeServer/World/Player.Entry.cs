namespace Vantor.PracticeServer;

/// <summary>Coming into a zone, and leaving it for another one.</summary>
sealed partial class Player
{
    /// <summary>Lets the character in that was chosen at the login server.</summary>
    public void Handle(in ZoneEntryRequest request)
    {
        if (IsInZone || Server.FindSession(request.GameID) is not { Avatar: { } chosen } known) return;
        foreach (var other in Server.Players.Where(other => other.Account == known.Account).ToList())
            other.HangUp();      // left behind by a lost line
        (session, avatar, Account, known.LeftAt) = (known, chosen, known.Account, null);
        Server.Add(Account);                         // no save on his way counted it as in use

        FindGround();
        ReturnPoints();
        Items.LayOrbsApart(ref Info);
        Self.Resemble(ref Info);
        (Self.Life, Self.Mana) = (avatar.Life, avatar.Mana);
        if (avatar.Place == Vector3.Zero)            // a new character
        {
            (avatar.Place, avatar.Front) = Towns.Arrival(avatar.Zone);
            (Self.Life, Self.Mana) = (Self.Look.mLifeInfo[0], Self.Look.mManaInfo[0]);
        }
        (Self.Place, Self.Action.mFront, Self.Action.mIndex) = (avatar.Place, avatar.Front, Self.Life > 0 ? Self.Appears : Self.Falls);
        (Info.mLoginTime, Info.mGoldMoney) = (Server.Now, Account.Info.mGoldMoney);
        JoinPartyAgain();
        JoinGuildAgain();

        var zone = Server.Zone(known.Channel, avatar.Zone);
        Self.Place = zone.Storm?.PlaceOf(Self) ?? Raid.PlaceIn(zone, Self.Place);
        while (zone.Players.Any(other => Vector3.Distance(other.Self.Place, Self.Place) < 1)) Self.Place += new Vector3(1.5f, 0, 0);
        zone.Enter(this);
        CountRaid(zone);
        LookRound();
        BeginOnFoot();
        Tell(new ZoneEntryAnswer
        {
            PlayerLimit = GameServer.PlayerLimit,
            PlayersPresent = Server.Players.Count(),
            World = Server.World,
            Castles = Server.Castles.Info,
            Channel = zone.Channel,
            Avatar = Info,
            Party = Party?.Info ?? default,
            Guild = Guild?.Info ?? default,
            ObjectIndex = Self.Index,
            UniqueNumber = Self.Unique,
            Object = Self.Look,
        });
        EndLostTrade();
        AnnounceArrival();                           // which empties the chat
        foreach (var happening in zone.Objects.OfType<Happening>().ToList()) happening.Greet(this);
        if (Towns.IsTown(zone.Number)) Server.ShowWayToCastle(this);
        GreetNewVagabond();
        zone.LookAround(this);
        if (Self.Life <= 0) LieDown();               // whoever left the world did not escape his death
        foreach (var portal in S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(avatar.Zone) ?? [])
            Tell(new PortalGuardNews { Sort = 11, Portal = portal.mIndex });
    }

    /// <summary>
    /// Finds ground for the character, as lands change from one version to the next. Whoever would stand in the void begins where strangers arrive.
    /// </summary>
    void FindGround()
    {
        if (avatar!.Place != Vector3.Zero && Server.GroundOf(avatar.Zone)?.IsWithin(avatar.Place) == false)
            (avatar.Place, avatar.Front) = Towns.Arrival(avatar.Zone);
    }

    const float SecondsToLookRound = 6;

    double mayBePreyAt;

    /// <summary>Whether the character has just come, or risen. Monsters leave him alone until he can see where he is, unless he begins.</summary>
    public bool IsLookingRound => Zone.Clock < mayBePreyAt;

    void LookRound() => mayBePreyAt = Zone.Clock + SecondsToLookRound;

    /// <summary>Hangs up: nothing can be said to a stranger.</summary>
    public void Refuse(in ZoneEntryRequest _) => HangUp();

    /// <summary>Leads the character to another zone. Its client comes back on a new line.</summary>
    void Leave(int goal, (Vector3, float) arrival)
    {
        Remember();
        var left = Zone;
        left.Leave(this);
        left.Objects.OfType<Raid>().FirstOrDefault()?.Release(this);
        CountRaid(left);
        if (session!.Channel == PeacefulChannel && !MayBeInPeace(goal)) session.Channel = 1;
        (avatar!.Zone, (avatar.Place, avatar.Front), session.LeftAt) = (goal, arrival, Server.Clock);
        Server.GroundOf(goal);
        Tell(new ZoneMoveAnswer { Zone = goal, Address = GameServer.Address, Port = Server.PortForZones });
    }

    /// <summary>Tells the world's special states, which the client asks for as soon as it is in.</summary>
    public void Handle(in ImproveEventRequest _) => Tell(new ImproveEventAnswer { Time = Server.ImproveEventTime });

    public void Handle(in VagabondsRequest _) => Tell(Server.Vagabonds);

    public void Handle(in MailboxRequest _) => Tell(new MailboxAnswer { Account = Account!.Info });
}
