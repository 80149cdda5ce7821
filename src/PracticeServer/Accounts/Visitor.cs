namespace Vantor.PracticeServer;

/// <summary>A client of the login server: signs in, looks after its characters and leaves for the world with one of them.</summary>
sealed partial class Visitor(GameServer server, IConnection line) : Client(server, line)
{
    static readonly RequestTable requests = RequestTable.Of<Visitor>(Servers.Login);

    Session? session;

    /// <summary>Why somebody may not come in. The title knows a text for each.</summary>
    enum Refusal
    {
        None, WrongVersion, NoSuchAccount, WrongPassword, PlaysAlready, Full, Maintenance, AccountClosed, Blocked, WayNotAccepted,
        TooManyTries, WrongServer = 12, WrongDevice,
    }

    /// <summary>Accounts with this name and a number behind it are refused with that number, so that each text can be seen.</summary>
    const string RefusedName = "result-";

    protected override RequestTable Requests => requests;

    /// <summary>Nobody changes from here what plays in the world.</summary>
    protected override bool IsAllowed(RequestAttribute request) => Account is null || !Server.Players.Any(player => player.Account == Account);

    public void Handle(in LoginRequest request)
    {
        if (Server.Settings.Login == LoginMood.Silent)
        {
            KeepSilent();
            return;
        }
        var refusal = SignIn(request);
        if (refusal != Refusal.None) Refuse(refusal);
        else Welcome();
    }

    Refusal SignIn(in LoginRequest request)
    {
        if (request.Version != S00_APP_DEF.mVERSION_VALUE) return Refusal.WrongVersion;
        if (Server.Settings.Login is LoginMood.Closed) return Refusal.Maintenance;
        if (Server.Settings.Login is LoginMood.Full) return Refusal.Full;
        if (request.LoginType is not ((int)GlobalEnumList.E_LOGIN_TYPE.E_EDITOR or (int)GlobalEnumList.E_LOGIN_TYPE.E_GUEST))
            return Refusal.WayNotAccepted;
        if (request.Account.StartsWith(RefusedName, StringComparison.Ordinal) && int.TryParse(request.Account[RefusedName.Length..], out var wanted)
            && wanted is >= 1 and <= (int)Refusal.WrongDevice)
            return (Refusal)wanted;
        if (request.Account == "") return Refusal.NoSuchAccount;
        if (Server.WrongTries.MustWait(request.Account, Server.Now)) return Refusal.TooManyTries;

        var account = Server.FindAccount(request.Account, request.LoginType);
        if (account?.IsPassword(request.Password) == false)
        {
            Server.WrongTries.Add(request.Account, Server.Now);
            return Refusal.WrongPassword;
        }
        if (account is not null && Server.Players.Any(player => player.Account == account)) return Refusal.PlaysAlready;
        if (account is null) Server.Keep(account = Account.New(request.Account, request.LoginType, request.Password));
        Account = account;
        return Refusal.None;
    }

    void Refuse(Refusal refusal)
    {
        var answer = new LoginAnswer { Result = (int)refusal, Avatars = new G_AVATAR_INFO[S01_GLOBAL_OBJECT.Instance.MAX_CHARACTER_SLOT_SIZE] };
        if (refusal == Refusal.Blocked) answer.Account.mBlockInfo = 25_12_31_23;
        Tell(answer);
    }

    void Welcome()
    {
        foreach (var avatar in Account!.Avatars)
            if (avatar.Info.mDeleteTime != 0 && avatar.Info.mDeleteTime <= Server.Now) Server.Forget(avatar);
        Server.Save();
        session = Server.Open(Account);
        Tell(new LoginAnswer
        {
            PlayerLimit = GameServer.PlayerLimit,
            PlayersPresent = Server.Players.Count(),
            Channel = session.Channel,
            Account = Account.Info,
            GameID = session.GameID,
            Avatars = [.. Account.Avatars.Select(static avatar => avatar.Info)],
            IsCreationClosed = Server.Settings.Login == LoginMood.Crowded ? 1 : 0,
        });
    }

    /// <summary>The character leaves for the zone where it was last.</summary>
    public void Handle(in ZoneMoveRequest request)
    {
        if (session is null || Account?.AvatarIn(request.Slot) is not { } avatar) return;
        session.Avatar = avatar;
        Server.GroundOf(avatar.Zone);                                      // it is read until he arrives
        Tell(new ZoneMoveAnswer { Zone = avatar.Zone, Address = GameServer.Address, Port = Server.PortForZones });
    }

    public void Refuse(in ZoneMoveRequest _) => Tell(new ZoneMoveAnswer { Result = 3 });
}
