namespace Vantor.PracticeServer;

/// <summary>Who owns the castles, how the war for them goes on, and what everybody hears of it.</summary>
public sealed partial class GameServer
{
    /// <summary>Seconds for hiring guards, until the attackers gather, until they storm, and for the storm itself.</summary>
    internal const int GuardsAreHired = 30, Calm = 10, AttackersGather = 60, StormLasts = 15 * Minute;

    /// <summary>Seconds in which everybody sees who has won, before the siege ends.</summary>
    const int Triumph = 8;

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

    /// <summary>The war comes so far, and stays there for some seconds.</summary>
    internal void TurnWar(int state, int seconds)
    {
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
            case CastleWar.HiringGuards: TurnWar(CastleWar.Imminent, Calm); break;
            case CastleWar.Imminent: TurnWar(CastleWar.Gathering, AttackersGather); break;
            case CastleWar.Gathering: TurnWar(CastleWar.Storm, StormLasts); break;
            case CastleWar.Storm:
                TurnWar(CastleWar.Bidding, 0);
                BeginBidding();
                break;
        }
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
