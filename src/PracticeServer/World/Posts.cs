namespace Vantor.PracticeServer;

/// <summary>Monsters that have their place: guards, the stones of the tribes, and who waits in a raid.</summary>
static class Posts
{
    const int AzureStone = 804, DuskStone = 805, EmberStone = 806, VagabondsStone = 807, VagabondsGuard = 668;

    static readonly (int Zone, int Kind, float X, float Z)[] posts =
    [
        (6, AzureStone, 28, 24), (9, DuskStone, 2, -16), (12, EmberStone, 16, 6), (100, VagabondsStone, 0, 24),
        (100, VagabondsGuard, -441, -9), (100, VagabondsGuard, -441, 9), (100, VagabondsGuard, 441, -9), (100, VagabondsGuard, 441, 9),
    ];

    public static void Populate(ZoneWorld zone)
    {
        if (zone.Ground is not { } ground) return;
        foreach (var (number, kind, x, z) in posts)
            if (number == zone.Number) Stand(kind, new(x, 30, z));
        if (Raid.BossesOf(zone.Number).Length > 0) zone.Add(new Raid(ground));
        if (zone.Number == ZoneNumber.ForestBosses) zone.Add(new Den(ground));

        void Stand(int kind, Vector3 above)
        {
            if (ground.Below(above) is not { } place) return;
            zone.Add(kind < AzureStone ? new Monster(kind, place, ground, zone.Objects.Count)
                : new Stone(kind, place, ground, zone.Objects.Count) { Holder = kind < VagabondsStone ? kind - AzureStone + 1 : 0 });
        }
    }

    /// <summary>Where a people's stone stands, seen from above.</summary>
    public static Vector3? StoneOf(int zone)
    {
        foreach (var (number, kind, x, z) in posts)
            if (number == zone && kind >= AzureStone) return new(x, 30, z);
        return null;
    }
}
