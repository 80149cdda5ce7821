/*
 * Starts a guild's fight against the boss of the floor where its living master stands, paid from
 * the guild's safe; a request that fails a check ends without an answer.
 */
namespace Vantor.PracticeServer;

/// <summary>The master calls the boss of his floor.</summary>
sealed partial class Player
{
    public void Handle(in GuildRaidStartRequest _)
    {
        const float away = 14;                       // metres, so that he is not struck at once
        if (Guild is not { } guild || guild.Info.mMaster != Self.Name || Server.IsHunting(guild) || Self.Life <= 0
            || Zone.Ground is not { } ground)
            return;
        if (GuildHunt.BossOf(Zone.Number) is not (>= GuildHunt.FirstBoss and var kind) || guild.Info.mMoneySafe[1] < GuildHunt.Price) return;
        // Nothing below can refuse the hunt any more, so the price is taken only here.
        guild.Info.mMoneySafe[1] -= GuildHunt.Price;
        guild.HuntPrice = GuildHunt.Price;
        Server.TellFunds(guild);
        var place = ground.Walk(Self.Place, Self.Place + Bearing.Way(Self.Action.mFront) * away);
        Server.Begin(new(Server, guild, Zone, new Boss(kind, place, ground, Server.Now) { IsSummoned = true }));
        Tell(new GuildRaidStartAnswer());
    }
}
