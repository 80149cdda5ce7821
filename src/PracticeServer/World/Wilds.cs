using static Vantor.Game.GlobalEnumList;

namespace Vantor.PracticeServer;

/// <summary>The monsters of a zone. The farther from where people arrive, the stronger.</summary>
static class Wilds
{
    const int Kinds = 5, MostPacks = 60, PackSize = 3;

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

    /// <summary>What roams there: the next few kinds from the zone's level on. Nothing where people fight for a prize, or a raid's boss.</summary>
    static int[] KindsOf(int zone)
    {
        var tables = S03_DATA_OBJECT.Instance;
        var data = tables.GetZoneData(zone);
        if (data.mZoneType is E_ZONT_TYPE.Yong_Pog_Jin or E_ZONT_TYPE.Forces_War or E_ZONT_TYPE.Siege_Warfare or E_ZONT_TYPE.Raid or E_ZONT_TYPE.Event) return [];
        return [.. Roaming.Where(monster => monster.mItemLevel >= data.mMinLevel).Take(Kinds).Select(static monster => monster.mIndex)];
    }

    /// <summary>What is neither a boss nor a part of a castle, the weakest first.</summary>
    public static IEnumerable<MONSTER_DATA> Roaming => S03_DATA_OBJECT.Instance.mMONSTER_INFO.Rows.ToArray()
        .Where(static monster => monster.mLevelExperience > 0 && !S03_DATA_OBJECT.Instance.CHECK_BOSS_MONSTER(monster.mIndex)
            && !S03_DATA_OBJECT.Instance.CHECK_GUARD_MONSTER(monster.mIndex))
        .OrderBy(static monster => monster.mItemLevel);
}
