namespace Vantor.PracticeServer;

/// <summary>What those who storm or hold the castle must know: what comes next, and who has fallen by whom.</summary>
sealed partial class Storm
{
    const int FirstForAttackers = 607040, FirstForDefenders = 607044, YouFelled = 607049, FelledYou = 607050, KeepsFirst = 607053, Caught = 607054,
        SeatInDanger = 607056;

    /// <summary>The rampart of which both sides have been told; the one behind the last is the seat.</summary>
    int advised = -1;

    /// <summary>Tells both sides of the next rampart. A gate that is shut once more is no news: everybody knows where it is.</summary>
    void Advise()
    {
        var shut = Array.FindIndex(ramparts, static rampart => Array.TrueForAll(rampart, static part => part.Bars));
        var next = shut < 0 ? ramparts.Length : shut;
        if (next <= advised) return;
        advised = next;
        foreach (var player in Zone!.Players.ToList()) Advise(player);
    }

    /// <summary>Tells a player what comes next: a comrade who lives by himself says it in the guild's chat, as the master is busy.</summary>
    void Advise(Player player)
    {
        var attacks = Attacks(player.Self);
        if (advised >= 0 && (attacks || Defends(player.Self))) Advise(player, (attacks ? FirstForAttackers : FirstForDefenders) + advised);
    }

    void Advise(Player player, int text)
    {
        var (attacks, master) = (Attacks(player.Self), server.Guilds.Find(Attacker)?.Info.mMaster);
        if (soldiers.Find(one => one.IsAttacker == attacks && one.Name != master) is { } comrade)
            player.Hear(ChatType.Guild, comrade.Name, VynStringTable.Get(text, master));
    }

    void Advise(int text, bool attackers)
    {
        foreach (var player in Zone!.Players.Where(player => attackers ? Attacks(player.Self) : Defends(player.Self)).ToList()) Advise(player, text);
    }

    public override void Count(WorldObject fallen, WorldObject by)
    {
        if (!IsOn || fallen is not Person loser || by is not Person winner) return;
        Zone!.PlayerOf(winner)?.Hear(VynStringTable.Get(YouFelled, loser.Name));
        Zone.PlayerOf(loser)?.Hear(VynStringTable.Get(FelledYou, winner.Name));
    }
}
