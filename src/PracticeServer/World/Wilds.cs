using static Vantor.Game.GlobalEnumList;

namespace Vantor.PracticeServer;

/// <summary>The monsters of a zone. The farther from where people arrive, the stronger.</summary>
static class Wilds
{
    const int MostPacks = 60, PackSize = 3;

    /// <summary>Spots of land for each pack.</summary>
    const int Territory = 20;

    const float PackRadius = 9;

    /// <summary>Metres around a hunt's spot where nothing else lives.</summary>
    const float Quiet = 40;

    /// <summary>
    /// Hunters around a town, who are of its people: how many there are, and for how many packs each. Their numbers go on where those of the
    /// strollers end.
    /// </summary>
    const int Hunters = 4, PacksForHunter = 3, FirstHunter = 24, Peoples = 3;

    public static void Populate(ZoneWorld zone)
    {
        var kinds = KindsOf(zone.Number);
        if (kinds.Length == 0 || zone.Ground is not { } ground) return;
        var land = ground.LandAround(Towns.Arrival(zone.Number).Place).Where(spot => Towns.IsWild(zone.Number, spot.Place)).ToArray();
        var chance = new Random(zone.Number);
        var hunts = HuntsIn(zone.Number);
        var packs = Math.Min(MostPacks, land.Length / Territory);
        var (settled, hunters) = (0, 0);
        for (var pack = 0; pack < packs; pack++)
        {
            var middle = land[(int)((pack + chance.NextSingle()) * land.Length / packs)].Place;
            if (pack == 0) middle = Towns.Ahead(zone.Number, land.Select(static spot => spot.Place)) ?? middle;
            var kind = kinds[pack * kinds.Length / packs];
            if (pack > 0 && hunts.Exists(hunt => Vector3.Distance(hunt.Spot, middle) < Quiet)) continue;
            for (var i = 0; i < PackSize; i++)
                zone.Add(new Monster(kind,
                    ground.Walk(middle, middle + Bearing.Any(chance) * (PackRadius * chance.NextSingle())), ground, chance.Next()));
            if (settled++ % PacksForHunter == 1 && hunters < Hunters && Towns.IsTown(zone.Number))
                zone.Add(new Hunter(middle, ground, FirstHunter + (zone.Number - 1) % Peoples + hunters++ * Peoples));
        }
        foreach (var (kind, spot) in hunts) SettleHunt(zone, ground, kind, spot, chance);
    }

    /// <summary>The hunts of a zone: where quests send people, and what they shall find there.</summary>
    static List<(int Kind, Vector3 Spot)> HuntsIn(int zone) => [.. S03_DATA_OBJECT.Instance.mQUEST_INFO.Rows.ToArray()
        .Where(quest => QuestType.IsHunt(quest.mType) && quest.mSummonInfo[0] == zone)
        .Select(static quest => (quest.mSolution[0], new Vector3(quest.mSummonInfo[1], quest.mSummonInfo[2], quest.mSummonInfo[3])))];

    /// <summary>Settles the monsters of a hunt, so far apart that who meets them one by one can fight there for long.</summary>
    static void SettleHunt(ZoneWorld zone, ZoneGround ground, int kind, Vector3 spot, Random chance)
    {
        const int number = 6;
        const float apart = 18, hills = 8;
        spot = ground.Below(spot, hills) ?? spot;
        for (var i = 0; i < number; i++)
            zone.Add(new Monster(kind, ground.Walk(spot, spot + Bearing.Way(i * 360f / number) * apart), ground, chance.Next()));
    }

    /// <summary>The kinds of monsters in a zone. Nothing lives where people fight for a prize, or a raid's boss.</summary>
    static int[] KindsOf(int zone)
    {
        var data = S03_DATA_OBJECT.Instance.GetZoneData(zone);
        if (data.mZoneType is E_ZONT_TYPE.Yong_Pog_Jin or E_ZONT_TYPE.Forces_War or E_ZONT_TYPE.Siege_Warfare or E_ZONT_TYPE.Raid
            or E_ZONT_TYPE.Event)
            return [];
        return [.. S03_DATA_OBJECT.Instance.MonstersOf(data).Select(static monster => monster.mIndex)];
    }
}
