using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The map of the world: its pages have a button for each zone, and beside them stands what the chosen one is like.</summary>
public sealed class WorldMapPortal : Component
{
    const string Buttons = "grp_map";

    public UIMapDescription? WorldMapPortalInfo;

    /// <summary>The sign over the zone in which the player is.</summary>
    public SceneObject? MyPoint;

    public Picture? WorldTotalMap;
    public SceneObject?[] MapPages = [];

    /// <summary>The covers over the lands of the tribes, of which only that over the player's own is away.</summary>
    public SceneObject?[] MapCovers = [];

    public SceneObject? pageIndicator;
    public Sprite? PrevButton, NextButton;
    public Label? IndicatorText;

    /// <summary>The buttons by page, then by the number of the zone.</summary>
    readonly Dictionary<int, Dictionary<int, UIWorldMapButton>> DicMapButton = [];

    UIWorldMapButton? currentWorlMapButton;

    public int CurrentMapPage { get; private set; }

    public void Initialize()
    {
        foreach (var (page, root) in MapPages.Index())
            if (root?.Children.FirstOrDefault(static child => child.Name == Buttons) is { } buttons)
                DicMapButton[page] = buttons.Children.Select(static child => child.Get<UIWorldMapButton>()).OfType<UIWorldMapButton>()
                    .ToDictionary(static button => button.ZoneNumber);
        WorldMapPortalInfo?.Initialzie();
        reset();
    }

    public void Reset()
    {
        WorldMapPortalInfo?.Reset();
        reset();
    }

    void reset()
    {
        MyPoint?.Hide();
        setActivate(false);
    }

    void setActivate(bool isActive) => Object.IsActive = isActive;

    /// <summary>Opens the map at the page on which the player is, or closes it.</summary>
    public void SetActive(bool isActive)
    {
        setActivate(isActive);
        if (!isActive) return;
        WorldMapPortalInfo?.setActivate(true);
        SetPage(Global.mZONE_DATA.GetMapPageIndex());
        pageIndicator?.IsActive = Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_20);
    }

    public void SetPage(int page)
    {
        var last = Math.Max(0, MapPages.Length - 1);
        CurrentMapPage = Math.Clamp(page, 0, last);
        PrevButton?.Color = Color.White.WithAlpha(CurrentMapPage > 0 ? 1 : 0.5f);
        NextButton?.Color = Color.White.WithAlpha(CurrentMapPage < last ? 1 : 0.5f);
        SET_LABEL_FIXCOLOR(IndicatorText, $"{CurrentMapPage + 1}/{MapPages.Length}");
        SetWorldMaps();
        for (var i = 0; i < MapPages.Length; i++) MapPages[i]?.IsActive = i == CurrentMapPage;
    }

    public void OnClickPrevPage()
    {
        if (CurrentMapPage > 0) SetPage(CurrentMapPage - 1);
    }

    public void OnClickNextPage()
    {
        if (CurrentMapPage < MapPages.Length - 1) SetPage(CurrentMapPage + 1);
    }

    /// <summary>Brings the page up to date, and chooses the player's own place on it.</summary>
    public void SetWorldMaps()
    {
        var buttons = ButtonsOf(CurrentMapPage);
        foreach (var button in buttons.Values) button.Init();
        var own = Global.mZONE_DATA.GetWorldMapZoneIndex();
        MyPoint?.Hide();
        if (buttons.TryGetValue(own, out var here))
        {
            MyZonePostion(here.PortalPoint, own);
            SetZoneInfo(Tables.GetZoneData(own));
        }
        limitTribeMapCover();
    }

    Dictionary<int, UIWorldMapButton> ButtonsOf(int page) => DicMapButton.GetValueOrDefault(page) ?? [];

    void MyZonePostion(SceneObject? tr, int zoneIndex)
    {
        if (MyPoint is null || tr is null) return;
        MyPoint.SetParent(tr);
        MyPoint.LocalPosition = new(0, 30, 0);
        MyPoint.IsActive = GetPage(zoneIndex) == CurrentMapPage;
    }

    /// <summary>The first page with a button for the zone.</summary>
    public int GetPage(int zoneIndex) => DicMapButton.FirstOrDefault(page => page.Value.ContainsKey(zoneIndex)).Key;

    void limitTribeMapCover()
    {
        var own = CurrentAvatar.GetTribe_Look();
        for (var i = 0; i < MapCovers.Length; i++) MapCovers[i]?.IsActive = i + 1 != own;
    }

    /// <summary>Called when a zone was touched. Those of other tribes do not answer.</summary>
    public void OnClickZone()
    {
        if (Pointer.Sender?.Get<UIWorldMapButton>() is { zoneData: var zone } && zone.IsMyTribeZone()) SetZoneInfo(zone);
    }

    public void SetZoneInfo(ZONE_DATA zone)
    {
        if (!zone.mActiveZone) return;
        if (zone is { mIndex: ZoneNumber.DragonBattleZone, mZoneType: GlobalEnumList.E_ZONT_TYPE.Yong_Pog_Jin }
            && Global.mG_WORLD_INFO.mTribeOccupationBattleState != 0)
        {
            Global.SHOW_MESSAGE_1(10827);
            return;
        }
        currentWorlMapButton?.SetCover(false);
        currentWorlMapButton = ButtonsOf(CurrentMapPage).GetValueOrDefault(zone.mIndex);
        currentWorlMapButton?.SetCover(true);
        WorldMapPortalInfo?.SetDescription(zone);
    }

    public void OnClickExit() => WorldMapPortalInfo?.setActivate(false);
}
