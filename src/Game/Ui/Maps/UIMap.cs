using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The land around the player, with its portals and his party. One button leads on to the whole world, where a journey is chosen.
/// The fight goes on behind it.
/// </summary>
public sealed partial class UIMap : UIObj
{
    public Label? MapNameLabel;
    public SceneObject? MiniMapObj;
    public Picture? MiniMapTexture;

    /// <summary>The points on the map: the first is the player's, the others are portals'.</summary>
    public Sprite?[] PointSpr = [];

    /// <summary>The names of the zones to which the portals lead.</summary>
    public Label?[] PointName = [];

    /// <summary>The points of the party's members, one for each place.</summary>
    public Sprite?[] partyMemberPointSpr = [];

    public Sprite? LookAtPoint;
    public WorldMapPortal? WorldMapInfo;

    MapScale scale;

    static UIMainMenu? Menu => UIController.Screen<UIMainMenu>();

    public override void Initialize(int depth)
    {
        setData(E_SCENE_TYPE.PLAY, Object);
        var zone = Global.mZONE_DATA;
        MiniMapTexture?.Image = AssetLoad.GetMapTexture(zone.mResourceIndex);
        scale = new(MiniMapTexture, zone.mTerrainSize, zone.mMapCorrectionPos);
        SET_LABEL_FIXCOLOR(MapNameLabel, FindMapName(Global.mZONE_NUMBER));
        ShowPortals();
        WorldMapInfo?.Initialize();
        base.Initialize(depth);
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_MAP_PARTY_POSITION, OnServer_PartyMemberInfo);
        Listen(BCMsgID.UI_Open_Dead_Popup, static () => Menu?.SetMenuClose());
    }

    /// <summary>Shows the portals. There can be more of them than signs; the last ones are left out.</summary>
    void ShowPortals()
    {
        foreach (var point in PointSpr) point?.Object.Hide();
        if (!scale.IsKnown || InGameManager.Instance?.PORTAL is not { } portals) return;
        foreach (var (i, portal) in portals.Where(static portal => portal.mIndex > 0).Take(Math.Max(0, PointSpr.Length - 1)).Index())
        {
            if (PointSpr[i + 1] is not { } point) continue;
            point.SpriteName = PortalIcon.SpriteOf(portal.mMinimapIcon);
            point.Color = PortalIcon.ColorOf(portal.mMinimapIcon) ?? Color.White;
            point.Object.LocalPosition = scale.Of(portal.Place);
            point.Object.Show();
            if (PointName.ElementAtOrDefault(i) is not { } name) continue;
            SET_LABEL_FIXCOLOR(name, FindMapName(portal.mToZoneIndex));
            var room = (MiniMapTexture!.Width - name.Width) / 2f;                // the names of doors at the rim stay on the map
            name.Object.LocalPosition =
                name.Object.LocalPosition with { X = Math.Clamp(point.Object.LocalPosition.X, -room, room) - point.Object.LocalPosition.X };
        }
    }

    /// <summary>Opens the page, always with the land around the player.</summary>
    public override void ActivateUI()
    {
        UIInGame.Instance?.CloseAllMinimapMenu();
        Object.Show();
        MiniMapObj?.Show();
        WorldMapInfo?.Reset();
        foreach (var point in partyMemberPointSpr) point?.Object.Hide();
        if (HasParty()) S02_NETWORK_OBJECT.Instance.T_PARTY_MEMBER();        // the answers put the members on the map
        UpdateMyPos();
    }

    public override void DeActivateUI() => Object.Hide();

    protected override void Step()
    {
        UpdateMyPos();
        SetActivePos_Icon("");                                           // somebody may have left the party
    }

    void UpdateMyPos()
    {
        if (InGameManager.Instance is not { } world || world.Players is not [{ } own, ..] || PointSpr is not [{ } point, ..]) return;
        var yaw = world.WorldCam?.Object.LocalAngles.Y ?? 0;
        var place = scale.Of(own.GetCoord1());
        point.Object.LocalPosition = place;
        point.Object.LocalAngles = new(0, 0, 90 - yaw);                      // it is drawn pointing to the right
        LookAtPoint?.Object.LocalPosition = place;
        LookAtPoint?.Object.LocalAngles = new(0, 0, 180 - yaw);              // and this one down
        point.Object.Show();
    }

    /// <summary>Shows where a member of the party is. Only who is in the same zone has a point.</summary>
    public void OnServer_PartyMemberInfo(string partyName, string memberName, Vector3 memberInfo, int zoneNumber, Vector3 memberPos)
    {
        if (partyMemberPointSpr.ElementAtOrDefault(SetActivePos_Icon(memberName)) is not { } point) return;
        point.Object.LocalPosition = scale.Of(memberPos);
        point.Object.IsActive = Global.mZONE_NUMBER == PlaceOf(zoneNumber);
    }

    /// <summary>The zone that a number means. One that no zone has stands for another: 105 is 5.</summary>
    static int PlaceOf(int zone) => S03_DATA_OBJECT.Instance.mZONE_INFO.Has(zone) ? zone : zone % 100;

    /// <summary>Hides the points of empty places in the party, and the player's own.</summary>
    /// <returns>The member's place in the party, or -1.</returns>
    public int SetActivePos_Icon(string userName)
    {
        var members = Global.mG_PARTY_INFO.mMemberName;
        for (var i = 0; i < partyMemberPointSpr.Length; i++)
            if (!HasParty() || string.IsNullOrEmpty(members.ElementAtOrDefault(i)) || members[i] == CurrentAvatar.mAvatarName)
                partyMemberPointSpr[i]?.Object.Hide();
        return userName == "" || userName == CurrentAvatar.mAvatarName ? -1 : Array.IndexOf(members, userName);
    }

    public static int GetCurPartyMemberNum(string[] arryName) => arryName.Count(static name => !string.IsNullOrEmpty(name));

    /// <summary>Turns to the whole world, for whoever may travel now.</summary>
    public void OnClickActiveWorldMap()
    {
        if (InGameManager.Instance?.Players[0] is { IsHeld: true }) Global.SHOW_MESSAGE_1(100621);
        else if (CurrentAvatar.mKillPlayerPoint[1] >= 1) Global.SHOW_MESSAGE_1(10813);
        else if (Global.mZONE_DATA.mZoneType == GlobalEnumList.E_ZONT_TYPE.Gyu_Hwan_Noe_Og
            && Global.mG_WORLD_INFO.mTribeOccupationBattleState != 0)
            Global.SHOW_MESSAGE_1(10814);
        else if (Global.mZONE_DATA.mZoneType == GlobalEnumList.E_ZONT_TYPE.Raid) Global.SHOW_MESSAGE_1(10815);
        else if (Check_InPrison()) Global.SHOW_MESSAGE_1(12000);
        else ShowWorld(true);
    }

    public void OnClickBackBtn() => ShowWorld(false);

    void ShowWorld(bool isWorld)
    {
        MiniMapObj?.IsActive = !isWorld;
        WorldMapInfo?.SetActive(isWorld);
        Menu?.TopMenuUI?.Setactivate(isWorld);
    }

    public void OnClickCloseButton() => Menu?.SetMenuBack();
}
