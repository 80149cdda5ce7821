namespace Vantor.Game;

/// <summary>Zones that are not like others. Rules know them by their numbers.</summary>
public static class ZoneNumber
{
    /// <summary>The zone where the tribes fight for the dragon.</summary>
    public const int DragonBattleZone = 22;

    public const int OldDragonRoad = 44, ForestOfAnimals = 45, ForestBosses = 46, FirstRaid = 70, HighRaid = 76, EventZone = 77, VagabondsTown = 100,
        VagabondsGate = 115, HighestRaid = 181;
}
