/*
 * Fills a zone with what has a fixed place there, from one table of zone, kind and position.
 * Populate stands each post on the ground and adds a Raid or Den where the zone has one, while
 * StoneOf only looks a stone up.
 */
namespace Vantor.PracticeServer;

/// <summary>Monsters that have their place: guards, the stones of the tribes, and who waits in a raid.</summary>
static class Posts
{
    public const int VagabondsGuard = 668;

    static readonly (int Zone, int Kind, float X, float Z)[] posts =
    [
        (6, Stone.OfAzure, 28, 24), (9, Stone.OfDusk, 2, -16), (12, Stone.OfEmber, 16, 6), (100, Stone.OfVagabonds, 0, 24),
        (100, VagabondsGuard, -441, -9), (100, VagabondsGuard, -441, 9), (100, VagabondsGuard, 441, -9), (100, VagabondsGuard, 441, 9),
    ];

    public static void Populate(ZoneWorld zone)
    {
        // Without ground nothing is added, neither posts nor raid.
        if (zone.Ground is not { } ground) return;
        foreach (var (number, kind, x, z) in posts)
            if (number == zone.Number) Stand(kind, new(x, 30, z));
        if (Raid.BossesOf(zone.Number).Length > 0) zone.Add(new Raid(ground));
        if (zone.Number == ZoneNumber.ForestBosses) zone.Add(new Den(ground));

        void Stand(int kind, Vector3 above)
        {
            // Looks down from height 30; a post with no ground below is left out.
            if (ground.Below(above) is not { } place) return;
            zone.Add(kind < Stone.OfAzure ? new Monster(kind, place, ground, zone.Objects.Count)
                : new Stone(kind, place, ground, zone.Objects.Count) { Holder = kind < Stone.OfVagabonds ? kind - Stone.OfAzure + 1 : 0 });
        }
    }

    /// <summary>The place of a people's stone, seen from above.</summary>
    public static Vector3? StoneOf(int zone)
    {
        // Kinds below OfAzure are monsters and are passed over.
        foreach (var (number, kind, x, z) in posts)
            if (number == zone && kind >= Stone.OfAzure) return new(x, 30, z);
        return null;
    }
}
