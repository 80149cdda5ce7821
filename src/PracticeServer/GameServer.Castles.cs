namespace Vantor.PracticeServer;

/// <summary>Who owns the castles, and what everybody hears of them.</summary>
public sealed partial class GameServer
{
    internal CastleList Castles => store.Castles;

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
}
