namespace Vantor.Game;

/// <summary>The zones of the world and the portals between them.</summary>
public sealed partial class S03_DATA_OBJECT
{
    const int LastZoneWithPortals = 199;

    /// <summary>The zones. To be asked directly where it matters that one does not exist.</summary>
    public Table<ZONE_DATA> mZONE_INFO { get; } = new();

    /// <summary>The portals of each zone that has a file for them.</summary>
    public Dictionary<int, PORTAL_DATA[]> mPORTAL_INFO { get; } = [];

    /// <summary>The zone; one that does not exist is made up and belongs to nobody. Zones can be asked for before the tables are loaded.</summary>
    public ZONE_DATA GetZoneData(int index)
    {
        if (mZONE_INFO.Count == 0) LOAD_ZONE_INOF();
        return mZONE_INFO[index] with { mIndex = index };
    }

    public PORTAL_DATA[]? GET_PORTAL_FOR_ZONE(int zoneNumber) => mPORTAL_INFO.GetValueOrDefault(zoneNumber);

    void LOAD_ZONE_INOF() => TableFile.Load(mZONE_INFO, "ZONE_INFO");

    /// <summary>Reads the portals of all zones, up to a header that is too short.</summary>
    void LOAD_PORTAL_FROM_CSV()
    {
        mPORTAL_INFO.Clear();
        var portals = new Table<PORTAL_DATA>();
        var isWhole = true;
        for (var zone = 1; zone <= LastZoneWithPortals && isWhole; zone++)
        {
            var name = $"Z{zone:D3}_PORTAL";
            if (TableFile.TextOf(name) is not { } text) continue;
            portals.Clear();
            isWhole = TableFile.Read(portals, name, text);
            mPORTAL_INFO[zone] = portals.Rows.ToArray();
        }
    }
}
