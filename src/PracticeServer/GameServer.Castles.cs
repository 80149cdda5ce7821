namespace Vantor.PracticeServer;

/// <summary>Who owns the castles, how the war for them goes on, and what everybody hears of it.</summary>
public sealed partial class GameServer
{
    /// <summary>Seconds in which everybody sees who has won, before the siege ends.</summary>
    const int Triumph = 8;

    internal const int LevelOfSoldiers = 130;

    internal CastleList Castles => store.Castles;

    /// <summary>Grows whenever nobody stands before a castle any more: soldiers go home then, also where no player is to see it.</summary>
    internal int Truces { get; private set; }

    /// <summary>How many who live by themselves fight on each side of a siege.</summary>
    internal int SoldiersOfSide { get; set; } = 14;

    /// <summary>Sends everybody the whole record of the castles, with what has changed.</summary>
    /// <param name="news">One of <see cref="CastleNews"/>.</param>
    internal void TellCastles(int news, int value = 0) => TellAll(new CastleMessage { Sort = news, Value = value, Castles = Castles.Info });

    /// <summary>Ends a guild, whatever it had. Where it was to defend a castle, nobody does: that one falls without a fight.</summary>
    internal void Dissolve(Guild guild)
    {
        Guilds.Dissolve(guild);
        Castles.Forget(guild.Name);
        for (var castle = 0; castle < CastleList.Count; castle++)
            if (Castles.Master(castle) == "" && Castles.Attacker(castle) is not "" and var attacker) Enthrone(castle, attacker);
        TellCastles(CastleNews.Changed);
        EndIdleWar();
    }

    /// <summary>Seconds that a state of the war lasts for those who began it by a command: they want to see all of it within minutes.</summary>
    internal static int SecondsOf(int state) => state switch
    {
        CastleWar.HiringGuards => 30,
        CastleWar.Imminent => 10,
        CastleWar.Gathering => Minute,
        CastleWar.Storm => 15 * Minute,
        _ => 0,
    };

    /// <summary>Turns the war to a state, and tells everybody.</summary>
    internal void TurnWar(int state)
    {
        if (state == CastleWar.HiringGuards || Castles.Info.mCastleWarState == CastleWar.Bidding) RepairForLords();
        var seconds = Castles.IsByCalendar ? SecondsOfSaturday() : SecondsOf(state);
        (Castles.Info.mCastleWarState, Castles.TimeLeft) = (state, Castles.IsByCalendar ? 0 : seconds);
        if (state is not (CastleWar.Gathering or CastleWar.Storm)) Truces++;
        if (state == CastleWar.Bidding)
            for (var castle = 0; castle < CastleList.Count; castle++) Castles.Attacker(castle) = "";
        TellCastles(state switch
        {
            CastleWar.HiringGuards => CastleNews.GuardsCanBeHired,
            CastleWar.Imminent => CastleNews.SiegeIsNear,
            CastleWar.Gathering => CastleNews.SiegeBeginsInMinutes,
            CastleWar.Storm => CastleNews.SiegeBegins,
            _ => CastleNews.SiegeEnds,
        }, (seconds + Minute - 1) / Minute);
        ShowWayToCastles();
        if (state == CastleWar.Storm) TellTimeOfStorm();
    }

    /// <summary>Has lords who live by themselves repair what the last siege has broken, whether anybody is there to see it or not.</summary>
    void RepairForLords()
    {
        for (var castle = 0; castle < CastleList.Count; castle++)
        {
            if (Guilds.Find(Castles.Master(castle)) is not { } lord || IsOfPlayers(lord)) continue;
            if (zones.Find(zone => CastleList.Of(zone.Number) == castle)?.Storm is { } storm) storm.Repair();
            else Castles.Repair(castle);
        }
    }

    void ShowWayToCastles()
    {
        foreach (var player in Players.Where(static player => Storm.Of(player.Zone) is null).ToList()) ShowWayToCastle(player);
    }

    /// <summary>
    /// News of a siege name neither the castle nor the way there: a comrade who lives by himself does. The gate beside the map is there until the
    /// storm begins; then the herald leads the way.
    /// </summary>
    internal void ShowWayToCastle(Player player)
    {
        const int byGate = 607051, byHerald = 607052, firstCastle = 10098;
        var war = Castles.Info.mCastleWarState;
        if (war is CastleWar.Gathering or CastleWar.Storm && Castles.FoughtForBy(player.Guild?.Name ?? "") is >= 0 and var castle)
            player.SmallTalk.SayInGuild(VynStringTable.Get(war == CastleWar.Gathering ? byGate : byHerald, VynStringTable.Get(firstCastle + castle)));
    }

    void TellTimeOfStorm()
    {
        foreach (var player in Players.Where(static player => Storm.Of(player.Zone) is not null).ToList()) TellTimeOfStorm(player);
    }

    /// <summary>Tells a player how long a storm lasts that a command began: his client's clock knows only that of Saturday evening.</summary>
    internal void TellTimeOfStorm(Player player)
    {
        const int inMinutes = 607048;
        if (!Castles.IsByCalendar) player.HearNotice(VynStringTable.Get(inMinutes, (Castles.TimeLeft + Minute - 1) / Minute));
    }

    /// <summary>Lets the war for the castles go on. To be called every second.</summary>
    void StepCastles()
    {
        const int oftenEnough = 5 * Minute;
        if (Castles.TimeLeft <= 0) return;
        if (--Castles.TimeLeft > 0)
        {
            var pause = Castles.TimeLeft > oftenEnough ? oftenEnough : Minute;           // the seat takes three minutes: they count at the end
            if (Castles.Info.mCastleWarState == CastleWar.Storm && Castles.TimeLeft % pause == 0) TellTimeOfStorm();
            return;
        }
        switch (Castles.Info.mCastleWarState)
        {
            case CastleWar.HiringGuards when Castles.IsAnyAttacked: TurnWar(CastleWar.Imminent); break;
            case CastleWar.Imminent when Castles.IsAnyAttacked: TurnWar(CastleWar.Gathering); break;
            case CastleWar.Gathering when Castles.IsAnyAttacked: TurnWar(CastleWar.Storm); break;
            default: EndSiege(); break;
        }
    }

    void EndSiege()
    {
        TurnWar(CastleWar.Bidding);
        BeginBidding();
    }

    /// <summary>Gives a castle to another guild. When no other one is attacked, the siege is over.</summary>
    internal void Conquer(int castle, string guild)
    {
        Enthrone(castle, guild);
        TellCastles(CastleNews.Changed);
        EndIdleWar();
    }

    /// <summary>Ends the siege when nobody is left to fight. Everybody may look at the result for a moment first.</summary>
    void EndIdleWar()
    {
        if (Castles.Info.mCastleWarState != CastleWar.Bidding && !Castles.IsAnyAttacked) Castles.TimeLeft = Triumph;
    }
}
