/*
 * Sets up the whole war record for one quick siege and then starts it. The player gets level and
 * guild first, since the castles are given out by guild name; then one castle gets a lord and an
 * attacker, the enemy guild is filled with soldiers, and the war is turned to the hiring of
 * guards.
 */
namespace Vantor.PracticeServer;

/// <summary>The command that plays a siege in a few minutes.</summary>
static class SiegeCommand
{
    [Command("begins a siege in which your guild plays its part, as \"attack\" or \"defend\": guards are hired, the attackers gather, "
        + "they storm. So many people who live by themselves fight in it. Without a guild you found one; weaklings grow")]
    public static void Siege(Player player, string side = "attack", int people = 28)
    {
        const int fewest = 4, most = 100, level = GameServer.LevelOfSoldiers;
        var server = player.Server;
        var defends = side == "defend";
        if (player.Info.mLevel < level) player.SetLevel(level);
        // By default 28 people make 14 a side, so a guild of fewer than 14 is replaced or filled
        // by a call for 30.
        if (player.Guild is null || player.Guild.Info.mPerson < people / 2) GuildCommands.Guild(player, Math.Max(30, people / 2 + 1));
        if (player.Guild is not { } guild) return;

        server.SoldiersOfSide = Math.Clamp(people, fewest, most) / 2;
        var castles = server.Castles;
        var own = Math.Clamp(player.Info.mTribe[0], 1, CastleList.Count) - 1;
        // A player of people 3 has own = 2: he defends castle 2 or attacks castle 0, and either
        // way the enemy comes from people 1.
        var castle = defends ? own : (own + 1) % CastleList.Count;           // a castle of another people
        var enemy = BotGuilds.StrongestOf((own + 1) % CastleList.Count + 1);
        for (var each = 0; each < CastleList.Count; each++)
        {
            // HeldBy and FoughtForBy return the first castle that fits, so older claims must go
            // before the new pair is written.
            castles.Attacker(each) = "";
            if (castles.Master(each) == guild.Name) castles.Master(each) = "";
        }
        (castles.Master(castle), castles.Attacker(castle)) = defends ? (guild.Name, enemy) : (enemy, guild.Name);
        BotGuilds.Fill(server.Guilds.Find(enemy)!, server.SoldiersOfSide, server, level);
        Storm.Of(player.Zone)?.Repair();
        castles.IsByCalendar = false;
        server.TurnWar(CastleWar.HiringGuards);
    }
}
