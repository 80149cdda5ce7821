namespace Vantor.PracticeServer;

/// <summary>Who owns the castles, how the war for them goes on, and what everybody hears of it.</summary>
public sealed partial class GameServer
{
    /// <summary>Seconds in which everybody sees who has won, before the siege ends.</summary>
    const int Triumph = 8;

    internal const int LevelOfSoldiers = 130;

    internal CastleList Castles => store.Castles;

    /// <summary>How many who live by themselves fight on each side of a siege.</summary>
    internal int SoldiersOfSide { get; set; } = 14;

    /// <summary>Everybody gets the whole record, and hears what has changed.</summary>
    /// <param name="news">One of <see cref="CastleNews"/>.</param>
    internal void TellCastles(int news, int value = 0) => TellAll(new CastleMessage { Sort = news, Value = value, Castles = Castles.Info });

    /// <summary>A guild ends, whatever it had.</summary>
    internal void Dissolve(Guild guild)
    {
        Guilds.Dissolve(guild);
        Castles.Forget(guild.Name);
        TellCastles(CastleNews.Changed);
    }

    /// <summary>How long the war stays there, in seconds. Whoever began it by a command wants to see it within minutes.</summary>
    internal int SecondsOf(int state) => (state, Castles.IsByCalendar) switch
    {
        (CastleWar.HiringGuards, false) => 30,
        (CastleWar.Imminent, false) => 10,
        (CastleWar.Gathering, false) => Minute,
        (CastleWar.Storm, false) => 15 * Minute,
        (CastleWar.HiringGuards, true) => 30 * Minute,
        (CastleWar.Imminent, true) => 20 * Minute,
        (CastleWar.Gathering, true) => SecondsUntil(StormBegins),
        (CastleWar.Storm, true) => SecondsUntil(StormEnds),
        _ => 0,
    };

    /// <summary>The war comes so far.</summary>
    internal void TurnWar(int state)
    {
        var seconds = SecondsOf(state);
        (Castles.Info.mCastleWarState, Castles.TimeLeft) = (state, seconds);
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
    }

    /// <summary>Every second.</summary>
    void StepCastles()
    {
        if (Castles.TimeLeft <= 0 || --Castles.TimeLeft > 0) return;
        switch (Castles.Info.mCastleWarState)
        {
            case CastleWar.HiringGuards: TurnWar(CastleWar.Imminent); break;
            case CastleWar.Imminent: TurnWar(CastleWar.Gathering); break;
            case CastleWar.Gathering: TurnWar(CastleWar.Storm); break;
            case CastleWar.Storm: EndSiege(); break;
        }
    }

    void EndSiege()
    {
        TurnWar(CastleWar.Bidding);
        BeginBidding();
    }

    /// <summary>A castle falls to another guild. When no other one is attacked, the siege is over.</summary>
    internal void Conquer(int castle, string guild)
    {
        Enthrone(castle, guild);
        Castles.Attacker(castle) = "";
        TellCastles(CastleNews.Changed);
        if (Enumerable.Range(0, CastleList.Count).All(other => Castles.Attacker(other) == "")) Castles.TimeLeft = Math.Min(Castles.TimeLeft, Triumph);
    }
}
