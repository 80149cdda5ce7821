/*
 * Lets the player leaf through the floors of one of two towers and pay to be brought to the chosen
 * one. Init must come first: it sets the tower, the highest floor and the floor to begin with. The
 * arrows then change Floor through TurnTo, and UpdateUI derives price, sign and button from it.
 * Confirming sends the zone of that floor to the server.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The keeper of a tower brings whoever pays to any of its floors.</summary>
public sealed class UIDragonWarDungeon : Component
{
    public enum DUNGEON_KIND { GAP_DUNGEON, KYUNG_DUNGEON }

    const int Highest = 15;

    /// <summary>The sign in the place of the button, for the floor on which the character stands.</summary>
    public SceneObject? BlockConfirmObj;

    public SceneObject? ConfirmBtn;
    public Label? FloorLabel, SilverLabel, InventorySilverLabel, TitleLabel, DungeonNameLabel;

    DUNGEON_KIND DungeonKind;
    int Floor, MaxFloor = Highest;

    static int CurrentZone => S01_GLOBAL_OBJECT.Instance.mZONE_NUMBER;

    /// <returns>-1 for a zone that has to do with no tower, 0 for one from which people go there.</returns>
    public static int GetFloor(int zoneNumber) => Journey.FloorOf(zoneNumber);

    /// <summary>
    /// Gives zones 165 to 179 for floors 1 to 15 of KYUNG_DUNGEON. The other tower has 86 to 99 for
    /// floors 1 to 14, but its floor 15 lies apart in zone 41.
    /// </summary>
    int Zone => DungeonKind == DUNGEON_KIND.KYUNG_DUNGEON ? Floor + 164 : Floor == Highest ? 41 : Floor + 85;

    public int GetWarpCost() => Journey.PriceOfFloor(CurrentZone, Zone);

    public static int GetInventorySilver() => CurrentAvatar.mInventorySilverMoney;

    public void Init(int dungeonKind)
    {
        DungeonKind = (DUNGEON_KIND)dungeonKind;
        var isRavine = DungeonKind == DUNGEON_KIND.KYUNG_DUNGEON;
        SET_LABEL_FIXCOLOR(TitleLabel, VynStringTable.Get(isRavine ? 12159 : 11775));
        SET_LABEL_FIXCOLOR(DungeonNameLabel, VynStringTable.Get(isRavine ? 12161 : 11776));
        var scales = S03_DATA_OBJECT.Instance.GET_CONTENTS_DATA(isRavine ? S14_CONTENTS_KEY.CONTENTS_KEY_308
            : S14_CONTENTS_KEY.CONTENTS_KEY_307).mScales;
        // A missing or empty list, or a first entry of zero or less, leaves the limit at 15.
        MaxFloor = scales?.FirstOrDefault() is > 0 and var floors ? floors : Highest;
        // Zones outside the tower give 0 or -1, so the choice begins at floor 1; -1 then closes
        // the panel.
        Floor = Math.Max(GetFloor(CurrentZone), 1);
        if (GetFloor(CurrentZone) < 0) Close();
        else UpdateUI();
    }

    void UpdateUI()
    {
        SET_LABEL_FIXCOLOR(FloorLabel, Format.Text(VynStringTable.Get(10527), Floor));
        SET_LABEL_FIXCOLOR(SilverLabel, Format.Text("{0:n0}", GetWarpCost()));
        SET_LABEL_FIXCOLOR(InventorySilverLabel, Format.Text("{0:n0}", GetInventorySilver()));
        // Exactly one of sign and button is shown, so the floor underfoot can't be bought.
        SET_ACTIVE_GAMEOBJECT(Zone == CurrentZone, BlockConfirmObj);
        SET_ACTIVE_GAMEOBJECT(Zone != CurrentZone, ConfirmBtn);
    }

    public void OnClickLeftArrowBtn() => TurnTo(Floor - 1);

    public void OnClickRightArrowBtn() => TurnTo(Floor + 1);

    void TurnTo(int floor)
    {
        // A step past either end is ignored; the floors don't wrap around.
        if (floor < 1 || floor > MaxFloor) return;
        Floor = floor;
        UpdateUI();
    }

    public void OnClickedConfirmBtn()
    {
        const int throughPortal = 2, tower = 1;
        Log.Detail($"To floor {Floor}");
        // The price is worked out anew for the floor now chosen. Too little silver sends nothing
        // and leaves the panel open.
        if (!Check_HaveSilverCoin(GetWarpCost())) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10528);           // too little silver
        else S02_NETWORK_OBJECT.Instance.T_ZONE_1(throughPortal, Zone, tower);
    }

    public void OnClickedCloseBtn() => Close();

    public void Close() => Object.SafeDestroy();
}
