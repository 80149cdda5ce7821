namespace Vantor.Game;

/// <summary>How a map shows a portal, by its <see cref="PORTAL_DATA.mMinimapIcon"/>.</summary>
static class PortalIcon
{
    public static readonly Color Cyan = new(0, 1, 1);

    public static string SpriteOf(int kind) => kind switch { PORTAL_DATA.DungeonDoor => "UI_ICON_MAP_DUNGEON",
        PORTAL_DATA.ForestDoor => "UI_ICON_MAP_PET", _ => "UI_ICON_MAP_DOOR" };

    /// <summary>The colour of an icon; null leaves it as it is drawn.</summary>
    public static Color? ColorOf(int kind) => kind switch { PORTAL_DATA.OwnDoor => Cyan, PORTAL_DATA.ForeignDoor => Color.Red, _ => null };
}
