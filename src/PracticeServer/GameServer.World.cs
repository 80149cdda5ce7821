namespace Vantor.PracticeServer;

/// <summary>The state of the whole world: battles, raids, wars for stones.</summary>
public sealed partial class GameServer
{
    G_WORLD_INFO world = NewWorld();

    internal ref G_WORLD_INFO World => ref world;

    static G_WORLD_INFO NewWorld()
    {
        var world = new G_WORLD_INFO();
        world.Initialize();
        world.mWorldNumber = 1;
        return world;
    }

    /// <summary>Tells everybody what has changed in the world.</summary>
    internal void TellWorld(int sort, int value = 0, int battle = 0, (int Tribe, int Channel, int Step) raid = default) => TellAll(new WorldMessage
    {
        Sort = sort, Value = value, Battle = battle, World = world, RaidTribe = raid.Tribe, RaidChannel = raid.Channel, RaidStep = raid.Step,
    });

    internal void TellAll<T>(in T news) where T : struct, IReply
    {
        foreach (var player in Players.ToList()) player.Tell(news);
    }
}
