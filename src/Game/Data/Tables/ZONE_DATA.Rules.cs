using static Vantor.Game.GlobalEnumList;

namespace Vantor.Game;

/// <summary>What maps and screens ask of a zone. The tribe is that of the character in play; vagabonds are the fourth.</summary>
public partial struct ZONE_DATA
{
    /// <summary>The zones that have a twin for who paid, and the twin. Those from 115 on have one for each tribe.</summary>
    static readonly Dictionary<int, int> premiumZones = new()
    {
        [5] = 50, [6] = 51, [23] = 52, [24] = 53, [25] = 54, [8] = 55, [9] = 56, [29] = 57, [30] = 58, [31] = 59,
        [11] = 60, [12] = 61, [35] = 62, [36] = 63, [37] = 64,
        [115] = 119, [116] = 120, [117] = 121, [118] = 122, [155] = 135, [156] = 136, [157] = 137, [158] = 138,
    };

    /// <summary>The button of the world map for zones that have none of their own: dungeons and premium zones lie on that of their field.</summary>
    static readonly Dictionary<int, int> mapZones = MapZones();

    /// <summary>The highest level for which a zone is made, by the lowest.</summary>
    static readonly Dictionary<int, int> maxLevels = new()
    {
        [20] = 50, [51] = 80, [81] = 112, [113] = 123, [124] = 134, [135] = 145, [146] = 148, [149] = 151, [152] = 154, [155] = 157,
        [158] = 160, [161] = 163, [164] = 166, [167] = 169,
    };

    static int Tribe => AVATAR_EXTENSIONS.GetTribe_Look(UtilitySetting.CurrentAvatar);

    public readonly bool IsHomeTown => mIndex is 1 or 2 or 3 or 100;

    /// <summary>Whether a zone lies outside the tribes' own fields: raids, wars, events.</summary>
    readonly bool IsOffTheMap => mZoneType is
        E_ZONT_TYPE.Raid or E_ZONT_TYPE.Gyu_Hwan_Noe_Og or >= E_ZONT_TYPE.Yeong_Lim_Bi_Su and <= E_ZONT_TYPE.Event;

    public readonly bool IsHomeTownZone(int tribe) => (int)mTribeType == tribe && IsHomeTown;

    public readonly bool IsMyTribeZone() => IsOpenTo(Tribe);

    /// <summary>Whether somebody who is seen as one of that tribe finds the zone on his map. Vagabonds go everywhere.</summary>
    public readonly bool IsOpenTo(int tribe) =>
        mTribeType == E_TRIBE_TYPE.Common || tribe == (int)mTribeType || tribe == S15_GAME_DEF.Vagabond;

    public readonly bool IsField() => mZoneType is E_ZONT_TYPE.Field or E_ZONT_TYPE.Yong_Pog_Jin;

    /// <summary>Whether the zone has a twin for who paid.</summary>
    public readonly bool IsLinkPremiumZone() => premiumZones.ContainsKey(mIndex);

    public readonly int GetPremiumZoneNumber()
    {
        if (!premiumZones.TryGetValue(mIndex, out var zone)) return 0;
        return mIndex < 115 ? zone : zone + 4 * UtilitySetting.GetMyTribe();
    }

    public readonly string GetMapName()
    {
        if (mIndex < 0) return $"[ff0000ff]Zone Number is {mIndex}[-]";
        if (mLoaclizationIndex == 0) return $"[ff0000ff]{VynStringTable.Get(10536)}[-]";       // zone without a name
        return mZoneType switch
        {
            E_ZONT_TYPE.Hyeol_Geom_Ma_Og => VynStringTable.Get(mLoaclizationIndex, mIndex - 164),
            E_ZONT_TYPE.Gyu_Hwan_Noe_Og => VynStringTable.Get(mLoaclizationIndex, mIndex == 41 ? 15 : mIndex - 85),
            _ => VynStringTable.Get(mLoaclizationIndex),
        };
    }

    public readonly Texture? GetMapTexture() => AssetLoad.GetMapTexture(mResourceIndex);

    public readonly int GetMaxLevel() => mIndex is >= 1 and <= 3 ? 19 : maxLevels.GetValueOrDefault(mMinLevel);

    /// <summary>The page of the world map: 0 the lands of the tribes, 1 those of the vagabonds and beyond.</summary>
    public readonly int GetMapPageIndex()
    {
        if (IsOffTheMap) return Tribe == S15_GAME_DEF.Vagabond ? 1 : 0;
        if (mZoneType == E_ZONT_TYPE.Hyeol_Geom_Ma_Og) return 1;
        return mIndex is 44 or 100 or >= 115 and <= 134 or >= 139 and <= 150 or >= 155 and <= 162 ? 1 : 0;
    }

    /// <summary>The zone whose button on the world map stands for this one.</summary>
    public readonly int GetWorldMapZoneIndex()
    {
        if (mZoneType == E_ZONT_TYPE.Hyeol_Geom_Ma_Og) return 44;
        if (!IsOffTheMap && mapZones.TryGetValue(mIndex, out var zone)) return zone;
        return Tribe == S15_GAME_DEF.Vagabond ? 100 : Tribe;
    }

    public readonly bool IsKyungMap() => mIndex is 42 or 43 or 44 or 100 or >= 115 and <= 162 or >= 165 and <= 172 or >= 186 and <= 189;

    /// <summary>The levels that the zone is for, counted within their rank; empty for towns.</summary>
    public readonly string MapLevelString()
    {
        if (mIndex is 22 or 44 or 100) return "";
        if (mIndex is >= 1 and <= 3) return VynStringTable.Get(10180, "1-19");
        if (!maxLevels.TryGetValue(mMinLevel, out var maxLevel)) return "";
        var range = $"{UtilitySetting.GetObjectLv(mMinLevel)}~{UtilitySetting.GetObjectLv(maxLevel)}";
        return VynStringTable.Get(mMinLevel switch { < 113 => 10180, < 146 => 10179, < 158 => 12121, _ => 12122 }, range);
    }

    static Dictionary<int, int> MapZones()
    {
        int[][] families =
        [
            [1], [2], [3], [22], [44], [100], [4, 13], [5, 14, 50], [6, 15, 51], [7, 16], [8, 17, 55], [9, 18, 56], [10, 19],
            [11, 20, 60], [12, 21, 61], [23, 26, 52], [24, 27, 53], [25, 28, 54], [29, 32, 57], [30, 33, 58], [31, 34, 59],
            [35, 38, 62], [36, 39, 63], [37, 40, 64],
            [115, 119, 123, 127, 131], [116, 120, 124, 128, 132], [117, 121, 125, 129, 133], [118, 122, 126, 130, 134],
        ];
        return families.SelectMany(static family => family, static (family, zone) => (zone, family[0])).ToDictionary();
    }
}
