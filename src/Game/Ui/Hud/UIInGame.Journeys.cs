/*
 * Answers taps on the event icons with a zone request, a window or a message that says why not.
 * Battles and raids check the world state and the character first, then send T_ZONE_1. The siege
 * button opens its window through SiegeUIOpen.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The icons that lead to where something goes on.</summary>
public sealed partial class UIInGame
{
    const int SharedRaidZone = 76;
    /// <summary>
    /// CheckSiege looks for a prefab of this name before it shows the icon, so the icon and the
    /// window depend on the same name.
    /// </summary>
    const string SiegeWindow = "UISiegeZoneEnterPopup";

    public void OnClickLevelCombatIcon()
    {
        if (CurrentAvatar.mKillPlayerPoint[1] >= 1) Global.SHOW_MESSAGE_1(10717);            // murderers stay away
        else onCallbackLevelCombat_ResponseOk();
    }

    public void onCallbackLevelCombat_ResponseOk()
    {
        var bracket = Get_LevelCombatIndex();
        // Below zero there is no bracket to look up in the battle arrays, so the tap ends without
        // a message.
        if (bracket < 0) return;
        if (CanEnterLevelCombat(bracket)) Network.T_ZONE_1(ZoneMove.ToLevelBattle, 0, 0);
        else Global.SHOW_MESSAGE_1(10275);                                                   // the gates are closed
    }

    public void OnclickRaidButton()
    {
        var zone = GetZoneIndexRaidEnterDungeonIcon();
        // A zone found by the lookup goes first; 76 replaces it if none was found and the shared
        // raid is open. A zone that stays negative can send no request and ends in one of the
        // messages.
        if (zone < 0 && World.mDungeonRaidState[0, 0, SharedRaid] == RaidOpen) zone = SharedRaidZone;      // which is everybody's
        if (zone == Global.mZONE_NUMBER) Global.SHOW_MESSAGE_1(10720);                       // you are here
        else if (CurrentAvatar.mLevel < GetRaidLevel(zone)) Global.SHOW_MESSAGE_1(10022, GET_LEVEL_STRING(GetRaidLevel(zone)));    // too weak
        else if (zone > 0 && zone != SharedRaidZone) Network.T_ZONE_1(ZoneMove.ByItself, zone, 0);
        // full
        else if (World.mDungeonRaidNowPerson[0, 0, SharedRaid] >= World.mDungeonRaidMaxPerson[0, 0, SharedRaid]) Global.SHOW_MESSAGE_1(12052);
        // no ticket
        else if (Get_inventoryItemTotalAmount(1548) + Get_inventoryItemTotalAmount(1547) == 0) Global.SHOW_MESSAGE_1(12058);
        else if (World.mDungeonRaidState[0, 0, SharedRaid] == RaidOpen) Network.T_ZONE_1(ZoneMove.ToHighRaid, SharedRaidZone, 0);
        else Global.SHOW_MESSAGE_1(10266);                                                   // closed
    }

    public void OnClick_SiegeBtn() => SiegeUIOpen(0);

    public void SiegeUIOpen(int npc) => UIController.Load<UISiegeZoneEnterPopup>(SiegeWindow)?.ActivateUI(npc);
}
