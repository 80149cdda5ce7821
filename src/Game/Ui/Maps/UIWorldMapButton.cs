using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A zone on the map of the world. Its object has the zone's number as its name.</summary>
public sealed class UIWorldMapButton : Component
{
    const int OverTheMap = 21, UnderTheVeil = 4;

    public Button? _Button;
    public Label? _Name, _Level;

    /// <summary>The veil over a closed zone, which also marks the chosen one.</summary>
    public Sprite? _Cover;

    public Button? Button => _Button;
    public Label? Name => _Name;
    public Label? Level => _Level;
    public Sprite? Cover => _Cover;

    /// <summary>The object on which the sign of the player's own place hangs.</summary>
    public SceneObject? PortalPoint => _Name?.Object;

    /// <summary>The number of the zone. It is known before the button was ever seen: the page fills that while it is hidden.</summary>
    public int ZoneNumber => int.TryParse(Object.Name, out var zone) ? zone : 0;

    public ZONE_DATA zoneData => S03_DATA_OBJECT.Instance.GetZoneData(ZoneNumber);

    /// <summary>Writes the zone's name and levels, in colours that tell whether the character is strong enough.</summary>
    public void Init()
    {
        var zone = zoneData;
        var isTooHard = CurrentAvatar.mLevel < zone.mMinLevel;
        SET_LABEL(_Name, zone.GetMapName(), isTooHard ? TooHard : Color.FromBytes(154, 234, 255));
        SET_LABEL(_Level, zone.MapLevelString(), isTooHard ? TooHard : Color.White);
        var depth = zone.mActiveZone ? OverTheMap : UnderTheVeil;
        _Name?.Depth = depth;
        _Level?.Depth = depth;
        _Cover?.Color = (zone.mActiveZone, isTooHard, zone.IsKyungMap()) switch
        {
            (false, _, _) => Color.FromBytes(0, 0, 0, 135),
            (_, true, true) => Color.FromBytes(255, 0, 216, 85),
            (_, true, _) => Color.FromBytes(255, 0, 216),
            (_, _, true) => Color.FromBytes(0, 200, 0, 187),
            _ => Color.FromBytes(17, 186, 255),
        };
        SetCover(!zone.mActiveZone);
        _Button?.IsEnabled = zone.mActiveZone;
    }

    static readonly Color TooHard = Color.FromBytes(255, 15, 15);

    public void SetCover(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, _Cover);
}
