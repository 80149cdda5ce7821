using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// A zone on the map of the world: what it looks like, and what the way there costs. Whoever has time for the hidden valleys can go to them
/// from here, too.
/// </summary>
public sealed class UIMapDescription : Component
{
    public Picture? LandTexture, MapTexture;
    public Label? LBDescTitle, LevelLabel, LBDescription, LBMapPointMoveCost, LBMapPointMoveCost_P;
    public WorldMapPortal? WorldMapPortal;
    public SceneObject? Grp_NormalButton, Grp_PremiunmButton;

    // Of each three one is seen: he is there, he may not go there, he can travel. The second three are for whoever paid.
    public SceneObject? CurPosObj, ImpossibleObj, EnterBtn;
    public SceneObject? CurPosObj_P, ImpossibleObj_P, EnterBtn_P;

    /// <summary>The cover over the button that leads to the hidden valley.</summary>
    public SceneObject? ImpossibleObj_Dungeon_Btn_P;

    int currZoneIndex, moveCost;

    public void Initialzie() => setActivate(false);

    public void Reset() => setActivate(false);

    public void setActivate(bool isActive) => Object.IsActive = isActive;

    public void SetActive(bool isActive, int zoneIndex)
    {
        if (isActive) SetDescription(S03_DATA_OBJECT.Instance.GetZoneData(zoneIndex));
        setActivate(isActive);
    }

    public void SetDescription(ZONE_DATA zone)
    {
        currZoneIndex = zone.mIndex;
        SET_LABEL_FIXCOLOR(LBDescTitle, zone.GetMapName());
        SET_LABEL_FIXCOLOR(LevelLabel, zone.MapLevelString());
        LandTexture?.Image = AssetLoad.GetLandTexture(zone.mResourceIndex);
        MapTexture?.Image = zone.GetMapTexture();

        var isHere = zone.mIndex == Global.mZONE_DATA.mIndex;
        var isOpen = zone.IsMyTribeZone() && CurrentAvatar.mLevel >= zone.mMinLevel;
        if (CheckRemainPremiumTime())
        {
            ShowOne(CurPosObj_P, ImpossibleObj_P, EnterBtn_P);
            ImpossibleObj_Dungeon_Btn_P?.IsActive = !isOpen || !zone.IsLinkPremiumZone();
        }
        else ShowOne(CurPosObj, ImpossibleObj, EnterBtn);

        moveCost = Journey.PriceOf(Global.mZONE_DATA, zone, CurrentAvatar.GetTribe_Look());
        setCostLabel(moveCost);

        void ShowOne(SceneObject? here, SceneObject? impossible, SceneObject? enter)
        {
            here?.IsActive = isHere;
            impossible?.IsActive = !isHere && !isOpen;
            enter?.IsActive = !isHere && isOpen;
        }
    }

    /// <summary>Shows the buttons for whoever has time in the hidden valleys, or those for all others.</summary>
    public bool CheckRemainPremiumTime()
    {
        var hasTime = HasTime;
        Grp_PremiunmButton?.IsActive = hasTime;
        Grp_NormalButton?.IsActive = !hasTime;
        return hasTime;
    }

    static bool HasTime => CurrentAvatar.mPremiumDungeonTime > 0 || SetRemainTime(CurrentAvatar.mPremiumDungeonDate) > TimeSpan.Zero;

    void setCostLabel(int cost)
    {
        SET_LABEL(LBMapPointMoveCost, $"{cost:n0}", Color.White);
        SET_LABEL(LBMapPointMoveCost_P, $"{cost:n0}", Color.White);
    }

    /// <summary>Travels to the zone, if the player has the silver, which the server takes.</summary>
    public void OnClickMoveZone()
    {
        if (!Check_HaveSilverCoin(moveCost)) Global.SHOW_MESSAGE_1(10816);
        else if (currZoneIndex == Global.mZONE_DATA.mIndex) Global.SHOW_MESSAGE_1(10817);                  // he is there
        else Travel(currZoneIndex);
    }

    public void OnClickMoveZone_P()
    {
        var valley = S03_DATA_OBJECT.Instance.GetZoneData(currZoneIndex).GetPremiumZoneNumber();
        if (!HasTime) Global.SHOW_MESSAGE_1(10818);
        else if (valley == Global.mZONE_NUMBER) Global.SHOW_MESSAGE_1(10819);                              // he is there
        else if (valley != 0) Travel(valley);
    }

    /// <summary>Asks the server for the way to a zone, and keeps the camera's distance and turn for it.</summary>
    static void Travel(int zone)
    {
        if (InGameManager.Instance?.MainCamObj is { } camera) Global.SaveInGameCameraInfo(camera.CurrentDistance, camera.CurrentRotation);
        S02_NETWORK_OBJECT.Instance.T_ZONE_1(ZoneMove.OverMap, zone, 0);
    }
}
