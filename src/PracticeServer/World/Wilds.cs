using static Vantor.Game.GlobalEnumList;

namespace Vantor.PracticeServer;

/// <summary>The monsters of a zone. The farther from where people arrive, the stronger.</summary>
static class Wilds
{
    const int MostPacks = 60, PackSize = 3;

    /// <summary>Spots of land for each pack.</summary>
    const int Territory = 20;

    const float PackRadius = 9;

    /// <summary>Around a town others of its people hunt, too. Their numbers go on where those of the strollers end.</summary>
    const int Hunters = 4, PacksForHunter = 3, FirstHunter = 24, Peoples = 3;

    public static void Populate(ZoneWorld zone)
    {
        var kinds = KindsOf(zone.Number);
        if (kinds.Length == 0 || zone.Ground is not { } ground) return;
        var land = ground.LandAround(Towns.Arrival(zone.Number).Place).Where(spot => Towns.IsWild(zone.Number, spot.Place)).ToArray();
        var chance = new Random(zone.Number);
        var packs = Math.Min(MostPacks, land.Length / Territory);
        for (var pack = 0; pack < packs; pack++)
        {
            var middle = land[(int)((pack + chance.NextSingle()) * land.Length / packs)].Place;
            if (pack == 0) middle = Towns.Ahead(zone.Number, land.Select(static spot => spot.Place)) ?? middle;
            var kind = kinds[pack * kinds.Length / packs];
            for (var i = 0; i < PackSize; i++)
                zone.Add(new Monster(kind, ground.Walk(middle, middle + Bearing.Any(chance) * (PackRadius * chance.NextSingle())), ground, chance.Next()));
            if (pack % PacksForHunter == 1 && pack / PacksForHunter < Hunters && Towns.IsTown(zone.Number))
                zone.Add(new Hunter(middle, ground, FirstHunter + (zone.Number - 1) % Peoples + pack / PacksForHunter * Peoples));
        }
    }

    /// <summary>Nothing lives where people fight for a prize, or a raid's boss.</summary>
    static int[] KindsOf(int zone)
    {
        var data = S03_DATA_OBJECT.Instance.GetZoneData(zone);
        if (data.mZoneType is E_ZONT_TYPE.Yong_Pog_Jin or E_ZONT_TYPE.Forces_War or E_ZONT_TYPE.Siege_Warfare or E_ZONT_TYPE.Raid or E_ZONT_TYPE.Event) return [];
        return [.. S03_DATA_OBJECT.Instance.MonstersOf(data).Select(static monster => monster.mIndex)];
    }
}
