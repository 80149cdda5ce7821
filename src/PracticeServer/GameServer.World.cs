namespace Vantor.PracticeServer;

/// <summary>The state of the whole world: battles, raids, wars for stones.</summary>
public sealed partial class GameServer
{
    G_WORLD_INFO world = NewWorld();

    internal ref G_WORLD_INFO World => ref world;

    /// <summary>The tribes in which one can become a vagabond.</summary>
    internal VagabondsAnswer Vagabonds { get; set; } = new() { Tribe1 = 1, Tribe2 = 1, Tribe3 = 1 };

    /// <summary>Minutes for which improving things still works better.</summary>
    internal int ImproveEventTime { get; set; }

    static G_WORLD_INFO NewWorld()
    {
        var world = new G_WORLD_INFO();
        world.Initialize();
        world.mWorldNumber = 1;
        (world.mTribeStone_1, world.mTribeStone_2, world.mTribeStone_3) = (1, 2, 3);         // each people holds its own
        world.mTribeOccupationBattleMaxPerson.AsSpan().Fill(PlayerLimit);
        return world;
    }

    internal void TellAll<T>(in T news) where T : struct, IReply
    {
        foreach (var player in Players.ToList()) player.Tell(news);
    }
}
