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

    /// <summary>The beginning of names of accounts that are refused with the number behind it, so that each text can be seen.</summary>
    const string RefusedName = "result-";

    protected override RequestTable Requests => requests;

    /// <summary>How many characters an account can have.</summary>
    static int Slots => S01_GLOBAL_OBJECT.Instance.MAX_CHARACTER_SLOT_SIZE;

    /// <summary>Whether all requests are refused: nobody changes from here what plays in the world, or is between two zones.</summary>
    protected override bool IsRefusedAll => Account is not null && Server.IsPlaying(Account);

    public void Handle(in LoginRequest request)
    {
        if (Server.Settings.Login == LoginMood.Silent) KeepSilent();
        else if (ObstacleTo(request) is not Refusal.None and var refusal) Refuse(refusal);
        else BeginCheck(request.Account, request.LoginType, request.Password);
    }

    Refusal ObstacleTo(in LoginRequest request)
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
        return Server.WrongTries.Begin(request.Account, Server.Clock) ? Refusal.None : Refusal.TooManyTries;
    }

    /// <summary>Begins to check a password, which is slow, so that nobody can try out many. Another thread does it while the world goes on.</summary>
    void BeginCheck(string name, int type, string password)
    {
        var account = Server.FindAccount(name, type);
        check = new(async released =>
        {
            await checks.WaitAsync(released);
            try
            {
                return account is null ? new Check(Account.New(name, type, password), IsNew: true)
                    : new Check(account, IsRight: account.IsPassword(password));
            }
            finally { checks.Release(); }
        });
        KeepSilent();
    }

    sealed record Check(Account Account, bool IsRight = true, bool IsNew = false);

    /// <summary>Some threads are left for everything else, such as saving the world.</summary>
    static readonly SemaphoreSlim checks = new(Math.Max(1, Environment.ProcessorCount / 2));

    Pending<Check>? check;

    public override bool IsStranger => base.IsStranger && check is null;

    /// <summary>Lets the client in as soon as it is known who he is.</summary>
    protected override bool IsReady()
    {
        if (check is not { } done) return true;
        if (!done.IsDone) return false;
        check = null;
        if (SignIn(done.Result) is not Refusal.None and var refusal) Refuse(refusal);
        else Welcome();
        return true;
    }

    protected override void Left() => check?.Dispose();              // others wait for their turn

    Refusal SignIn(Check? check)
    {
        if (check is not { IsRight: true, Account: var account }) return Refusal.WrongPassword;
        Server.WrongTries.TakeBack(account.Name);
        if (Server.Players.Any(player => player.Account == account)) return Refusal.PlaysAlready;
        if (check.IsNew && Server.FindAccount(account.Name, account.Type) is not null) return Refusal.PlaysAlready;       // two came at once
        Server.Add(account);                                             // a known one too: no save during the check counted it as in use
        Account = account;
        return Refusal.None;
    }

    public void Refuse(in LoginRequest _) => Refuse(Refusal.PlaysAlready);

    void Refuse(Refusal refusal)
    {
        var answer = new LoginAnswer { Result = (int)refusal, Avatars = new G_AVATAR_INFO[Slots] };
        if (refusal == Refusal.Blocked) answer.Account.mBlockInfo = 25_12_31_23;
        Tell(answer);
    }

    void Welcome()
    {
        foreach (var (slot, avatar) in Account!.Avatars.ToList())
        {
            if (avatar.Info.mDeleteTime == 0 || avatar.Info.mDeleteTime > Server.Now) continue;
            Server.Forget(avatar);
            Account.DiscardMailsOf(avatar.Info.mAvatarName);
            Account.Avatars.Remove(slot);
        }
        session = Server.Open(Account);
        Tell(new LoginAnswer
        {
            PlayerLimit = GameServer.PlayerLimit,
            PlayersPresent = Server.Players.Count(),
            Channel = session.Channel,
            Account = Account.Info,
            GameID = session.GameID,
            Avatars = [.. Enumerable.Range(1, Slots).Select(slot => Account.AvatarIn(slot)?.Info ?? default)],
            IsCreationClosed = Server.Settings.Login == LoginMood.Crowded ? 1 : 0,
        });
    }

    /// <summary>Lets the character leave for the zone where it was last.</summary>
    public void Handle(in ZoneMoveRequest request)
    {
        if (session is null || Account?.AvatarIn(request.Slot) is not { } avatar) return;
        session.Avatar = avatar;
        if (!S03_DATA_OBJECT.Instance.mZONE_INFO.Has(avatar.Zone))         // an earlier version had it
            (avatar.Zone, avatar.Place) = (UtilitySetting.GetHomeTownZoneNumber(avatar.Info.GetTribe_Look()), Vector3.Zero);
        Server.GroundOf(avatar.Zone);                                      // it is read until he arrives
        Tell(new ZoneMoveAnswer { Zone = avatar.Zone, Address = GameServer.Address, Port = Server.PortForZones });
    }

    public void Refuse(in ZoneMoveRequest _) => Tell(new ZoneMoveAnswer { Result = 3 });
}
