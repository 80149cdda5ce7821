namespace Vantor.PracticeServer;

/// <summary>
/// The three castles, counted from 0: who holds each, who bids for the right to attack it and who won that, and what is broken there.
/// </summary>
sealed partial class CastleList : Kept
{
    public const int Count = 3, FirstZone = 65;

    /// <summary>The record of the castles that every client has. Whoever changes it tells all by <see cref="GameServer.TellCastles"/>.</summary>
    public G_CASTLE_INFO Info;

    /// <summary>What each part of a castle lacks of its life, by castle and in the order of <see cref="CastlePlan.Structures"/>.</summary>
    public int[,] Damage = new int[Count, CastlePlan.Structures(FirstZone).Count()];

    /// <summary>How many guards each castle has hired: for its gate, and for its wall.</summary>
    public int[,] Guards = new int[Count, 2];

    /// <summary>Seconds until the war goes on by itself; 0 while it waits for something else, such as the clock.</summary>
    public int TimeLeft;

    /// <summary>Whether the war goes on by the clock, and not as quickly as a command had it.</summary>
    public bool IsByCalendar;

    /// <summary>The last day on which the clock called to the castles.</summary>
    public int DayOfWar;

    public CastleList()
    {
        Info.Initialize();
        (Info.mCastleWarState, Master(0), Master(1), Master(2)) = (CastleWar.Bidding, "Ironlotus", "Emberwing", "Nightfern");
    }

    /// <returns>-1 for a zone without a castle.</returns>
    public static int Of(int zone) => zone is >= FirstZone and < FirstZone + Count ? zone - FirstZone : -1;

    /// <summary>The guild that holds the castle; "" for nobody.</summary>
    public ref string Master(int castle)
    {
        if (castle == 1) return ref Info.mCastle_2_Master_GuildName;
        if (castle == 2) return ref Info.mCastle_3_Master_GuildName;
        return ref Info.mCastle_1_Master_GuildName;
    }

    /// <summary>The guild that may attack the castle next; "" for nobody.</summary>
    public ref string Attacker(int castle)
    {
        if (castle == 1) return ref Info.mCastle_2_Attack_GuildName;
        if (castle == 2) return ref Info.mCastle_3_Attack_GuildName;
        return ref Info.mCastle_1_Attack_GuildName;
    }

    public bool IsAnyAttacked => Enumerable.Range(0, Count).Any(castle => Attacker(castle) != "");

    /// <summary>Who bids for the castle: his guild, how much, and 1 if he gave it up. The lists are the record's own.</summary>
    public (string[] Guilds, int[] Money, int[] GivenUp) Bids(int castle) => castle switch
    {
        1 => (Info.mCastle_2_Bid_GuildName, Info.mCastle_2_Bid_Money, Info.mCastle_2_Bid_Giveup),
        2 => (Info.mCastle_3_Bid_GuildName, Info.mCastle_3_Bid_Money, Info.mCastle_3_Bid_Giveup),
        _ => (Info.mCastle_1_Bid_GuildName, Info.mCastle_1_Bid_Money, Info.mCastle_1_Bid_Giveup),
    };

    /// <summary>The castle that a guild holds, or -1.</summary>
    public int HeldBy(string guild)
    {
        for (var castle = 0; castle < Count; castle++)
            if (guild != "" && Master(castle) == guild) return castle;
        return -1;
    }

    /// <summary>The castle that a guild attacks, or holds against another one, or -1.</summary>
    public int FoughtForBy(string guild)
    {
        for (var castle = 0; castle < Count; castle++)
            if (guild != "" && Attacker(castle) != "" && (Attacker(castle) == guild || Master(castle) == guild)) return castle;
        return -1;
    }

    /// <summary>Makes a castle whole again that nobody has entered yet.</summary>
    public void Repair(int castle)
    {
        for (var part = 0; part < Damage.GetLength(1); part++) Damage[castle, part] = 0;
    }

    /// <summary>A guild has ended. What was its castle is nobody's.</summary>
    public void Forget(string guild)
    {
        for (var castle = 0; castle < Count; castle++)
        {
            if (Master(castle) == guild) Master(castle) = "";
            if (Attacker(castle) == guild) Attacker(castle) = "";
            var (guilds, money, givenUp) = Bids(castle);
            while (Array.IndexOf(guilds, guild) is >= 0 and var row) (guilds[row], money[row], givenUp[row]) = ("", 0, 0);
        }
    }
}
