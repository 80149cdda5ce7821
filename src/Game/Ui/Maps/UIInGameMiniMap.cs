using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The corner of the map around the player's character, who stays in its middle while the land moves under him. Its button opens
/// the list of channels.
/// </summary>
public sealed partial class UIInGameMiniMap : Component
{
    /// <summary>Units from the middle to the circle on which portals farther away stand, so that they show the way.</summary>
    const float Rim = 80;

    const float DungeonSize = 2;

    public Label? MapName, ChannelInfo, channelLabel;
    public Picture? MiniMapTexture;

    /// <summary>The signs of the character, and of what the camera sees.</summary>
    public Sprite? Point, PointLookAt;

    public Sprite?[] portalPosIcon = [];
    public UIMinimapEnemyPoint?[] enemeyPoint = [];
    public BoxCollider? WorldMapActiveBtnCollider;

    /// <summary>For each icon the portal's place on the picture.</summary>
    Vector3[] portalPos = [];

    /// <summary>The markers in use, by the place of their monster in the world.</summary>
    readonly Dictionary<int, UIMinimapEnemyPoint> tracked = [];

    MapScale scale;
    Vector3 mapPos;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_MONSTER_STONE_WAR_START, ResetChannelState);
        Listen(BCMsgID.SERVER_R_MONSTER_STONE_WAR_END, ResetChannelState);
        Listen(BCMsgID.SERVER_R_TRIBE_STONE_WAR_START, ResetChannelState);
        Listen(BCMsgID.SERVER_R_TRIBE_STONE_WAR_END, ResetChannelState);
    }

    public void Initialize()
    {
        foreach (var point in enemeyPoint) point?.Initialize(scale);
        tracked.Clear();
        SET_LABEL(MapName, FindMapName(Global.mZONE_NUMBER), Color.White);
        SET_LABEL(ChannelInfo, string.Concat("(", VynStringTable.Get(100293), $".{Global.mCHANNEL_NUMBER})"), Color.White);
        SET_LABEL(channelLabel, $"{Global.mCHANNEL_NUMBER}", Color.White);
        Reset();
        setChannel();
    }

    /// <summary>Shows the map of a zone that the character has entered, or to which the player comes back from the menu.</summary>
    public void ResetPosition(Vector3 terrainSize)
    {
        if (MiniMapTexture is { } picture)
        {
            picture.Image = AssetLoad.GetMapTexture(Global.mZONE_DATA.mResourceIndex);
            picture.Color = Color.White;
        }
        scale = new(MiniMapTexture, terrainSize, Global.mZONE_DATA.mMapCorrectionPos);
        setPortalIcons();
        tracked.Clear();
        foreach (var point in enemeyPoint) point?.Initialize(scale);
        if (InGameManager.Instance?.Players[0] is { } own) Follow(own);
    }

    /// <summary>Shows the portals. There can be more of them than icons; the last ones are left out.</summary>
    void setPortalIcons()
    {
        foreach (var icon in portalPosIcon) icon?.Object.Hide();
        portalPos = [];
        if (!scale.IsKnown || InGameManager.Instance?.PORTAL is not { } portals) return;
        var shown = Array.FindAll(portals, static portal => portal.mIndex > 0);
        portalPos = new Vector3[Math.Min(shown.Length, portalPosIcon.Length)];
        for (var i = 0; i < portalPos.Length; i++)
        {
            ref readonly var portal = ref shown[i];
            portalPos[i] = scale.Of(portal.Place);
            if (portalPosIcon[i] is not { } icon) continue;
            icon.SpriteName = PortalIcon.SpriteOf(portal.mMinimapIcon);
            icon.Color = PortalIcon.ColorOf(portal.mMinimapIcon) ?? Color.White;
            icon.Object.LocalScale = new(portal.mMinimapIcon == PORTAL_DATA.DungeonDoor ? DungeonSize : 1);
            icon.Object.Show();
        }
    }

    protected override void Step()
    {
        if (InGameManager.Instance is not { } world || world.Players is not [{ } own, ..]) return;
        var yaw = world.WorldCam?.Object.LocalAngles.Y ?? 0;
        Point?.Object.LocalAngles = new(0, 0, 90 - yaw);                 // it is drawn pointing to the right
        PointLookAt?.Object.LocalAngles = new(0, 0, 180 - yaw);          // and this one down
        if (MiniMapTexture?.Image is not null) Follow(own);
    }

    /// <summary>Moves the land, and what stands on it, under the character.</summary>
    void Follow(PlayerActor own)
    {
        if (!scale.IsKnown) return;
        mapPos = -scale.Of(own.Object.LocalPosition);
        MiniMapTexture?.Object.LocalPosition = mapPos;
        var middle = Point?.Object.LocalPosition ?? default;
        for (var i = 0; i < portalPos.Length; i++)
        {
            var way = mapPos + portalPos[i] - middle;
            var distance = way.Length();
            portalPosIcon[i]?.Object.LocalPosition = middle + (distance > Rim ? way * (Rim / distance) : way);
        }
    }

    // ---- monsters, as the world tells of them in each frame ----

    public bool GetEmptyEnemyPoint(int enemyIndex) => tracked.ContainsKey(enemyIndex) && !Check_SiegeZone();

    /// <summary>Gives a monster a marker, unless all are in use.</summary>
    public void SetActiveEnemyPoint(int enemyIndex)
    {
        if (tracked.Count == enemeyPoint.Length || Check_SiegeZone()) return;
        foreach (var point in enemeyPoint)
        {
            if (point is not { IsActive: false, EnemyIndex: UIMinimapEnemyPoint.Nobody }) continue;
            if (point.SetActivePoints(enemyIndex)) tracked[enemyIndex] = point;
            return;
        }
    }

    public void UpdateEnemyPoint(int enemyIndex, Vector3 enemyPos)
    {
        if (tracked.TryGetValue(enemyIndex, out var point) && !Check_SiegeZone()) point.MoveTo(enemyPos, mapPos);
    }

    /// <summary>Takes the marker from a monster that has left the world, or is too far away.</summary>
    public void ResetEnemyPoint(int enemyIndex)
    {
        if (tracked.Remove(enemyIndex, out var point)) point.Reset();
    }

    /// <summary>Opens the map of the zone, or leaves it.</summary>
    public void OnClickActiveWorldMap()
    {
        if (InGameManager.Instance?.Players[0] is { IsHeld: true }) Global.SHOW_MESSAGE_1(100621);
        else if (UIController.ShownScreen<UIMap>() is not null) UIInGame.Instance?.Mainmenu?.SetMenuBack();
        else UIInGame.Instance?.OpenMenuOnly();
    }
}
