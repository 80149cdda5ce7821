/*
 * Draws one socket: its jewel, texts, clasps, glow and the skill bonus of a special jewel.
 * setBasicInfo puts a socket up without movement, while JewelInfo shows a change and lets Turn
 * play the clasps. Both keep the former and the present jewel in prevJewel and currentJewelIndex,
 * where 0 means an empty socket, and the glow and bonus are worked out from the present one. The
 * selected item and the extraction come from the UIJewelManager above this object.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A socket: which colour it takes, and the jewel in it. Clasps close around a jewel that comes, and open when it goes.</summary>
public sealed class UIJewelSlotInfo : Component
{
    const int FineStep = 7;
    const string Lock = "JewelLock", Unlock = "JewelUnLock";

    public Sprite? jewelLcokSpr, jewelItemSpr;
    public Label? jewelNameLb, jewelOptionLb, SpecialOptionLabel;
    public ClipPlayer? jewelLock;
    public SceneObject? selectObj, extractBtn;

    /// <summary>The text that says that there is no jewel.</summary>
    public SceneObject? emptyObj;

    /// <summary>The sprites that glow for a jewel, and for a fine one.</summary>
    public Sprite?[] jewelEffects = [];

    int socketSlotIndex, prevJewel, currentJewelIndex;

    /// <summary>
    /// Looked up on first use and then kept; while nothing is found, the next use searches again.
    /// </summary>
    UIJewelManager? jewelManager => field ??= Object.GetAbove<UIJewelManager>();

    public int CurrentJewel => currentJewelIndex;

    /// <param name="jewelInfo">The colour's number.</param>
    public void RequireJewel(int jewelInfo)
    {
        if (jewelLcokSpr.Exists()) jewelLcokSpr.SpriteName = Format.Text(ItemInfoSlot.STR_FORMAT_JEWEL_SLOT, jewelInfo);
    }

    /// <summary>Shows the socket of another thing, as it is.</summary>
    public void setBasicInfo(int slotIndex, int initJewel, string ability)
    {
        (socketSlotIndex, prevJewel, currentJewelIndex) = (slotIndex, initJewel, initJewel);
        // Puts the clip that fits the socket's state at its end, closed for a jewel and open for
        // none, instead of playing it.
        jewelLock?.Stop();
        if (jewelLock?[initJewel != 0 ? Lock : Unlock] is { } clip) clip.Time = clip.Length;
        // Both fields already hold initJewel, so JewelInfo finds the former jewel equal to the new
        // one and Turn plays nothing.
        JewelInfo(initJewel, ability);
    }

    /// <summary>
    /// Moves the present jewel into prevJewel before storing the new one. The calls at the end read
    /// these fields, so they must come after that.
    /// </summary>
    public void JewelInfo(int jewelIndex, string ability)
    {
        (prevJewel, currentJewelIndex) = (currentJewelIndex, jewelIndex);
        var hasJewel = jewelIndex != 0;
        if (hasJewel) ShowIcon(jewelItemSpr, Tables.GetItemAtlas(jewelIndex), Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(jewelIndex));
        else if (jewelItemSpr.Exists()) jewelItemSpr.SpriteName = "";
        SET_LABEL_FIXCOLOR(jewelNameLb, hasJewel ? Tables.GET_NAME_WITH_ITEM_DATA(jewelIndex) : "");
        SET_LABEL_FIXCOLOR(jewelOptionLb, hasJewel ? ability : "");
        SET_ACTIVE_GAMEOBJECT(hasJewel, extractBtn);
        SET_ACTIVE_GAMEOBJECT(!hasJewel, emptyObj);
        Turn(prevJewel);
        ShowGlow();
        ShowSpecialOption();
    }

    /// <summary>Moves the clasps when there was another jewel before.</summary>
    public void Turn(int former)
    {
        // From 0 to a jewel plays Lock, from a jewel to 0 plays Unlock, and one jewel replaced by
        // another plays Lock again. The same jewel plays nothing.
        if (former != currentJewelIndex) jewelLock?.Play(currentJewelIndex != 0 ? Lock : Unlock);
    }

    /// <summary>
    /// Lights one sprite at most: the first below step 7, the second from step 7 on. Further
    /// sprites stay dark, and an empty socket lights none.
    /// </summary>
    void ShowGlow()
    {
        var isFine = Tables.GET_STEP_WITH_ITEM_DATA(currentJewelIndex) >= FineStep;
        for (var i = 0; i < jewelEffects.Length; i++)
        {
            if (jewelEffects[i].Exists()) jewelEffects[i]!.Color = Get_ParticleColor();
            SET_ACTIVE_GAMEOBJECT(currentJewelIndex != 0 && i == (isFine ? 1 : 0), jewelEffects[i]);
        }
    }

    public Color Get_ParticleColor()
    {
        var isFine = Tables.GET_STEP_WITH_ITEM_DATA(currentJewelIndex) == FineStep;
        // The first arm that fits wins, so the one for a fine jewel stands before the general one
        // of its kind. Kind 33 gives (21, 54, 176) when fine and (21, 61, 218) otherwise; kind 32
        // that is not fine falls through to the last arm.
        var (red, green, blue) = ((int)KindOf(currentJewelIndex), isFine) switch
        {
            (32, true) => (159, 30, 30),
            (33, true) => (21, 54, 176),
            (33, _) => (21, 61, 218),
            (34, true) => (68, 126, 18),
            (34, _) => (78, 148, 11),
            (35, true) => (129, 101, 16),
            (35, _) => (150, 108, 0),
            (36, true) => (85, 89, 103),
            (36, _) => (92, 98, 107),
            (37, true) => (158, 60, 15),
            (37, _) => (150, 59, 18),
            (38, true) => (19, 147, 174),
            (38, _) => (11, 124, 150),
            (39, true) => (141, 23, 193),
            (39, _) => (119, 18, 161),
            (45 or 46, _) => (255, 255, 255),
            _ => (152, 40, 40),
        };
        // The pet jewel's arm comes first, so it keeps 50 even when fine. Other fine jewels from
        // red upwards get 211, and the rest 119.
        var alpha = KindOf(currentJewelIndex) switch { E_ITEM_TYPE.E_45_JEWEL_PET => 50, >= E_ITEM_TYPE.E_32_JEWEL_RED when isFine => 211,
            _ => 119 };
        return Color.FromBytes((byte)red, (byte)green, (byte)blue, (byte)alpha);
    }

    /// <summary>Shows what a fine jewel does: it makes a skill stronger, if the character knows it and holds the weapon for it.</summary>
    void ShowSpecialOption()
    {
        // 0 stands for no bonus, whether the socket is empty or the jewel has none, and hides the
        // label.
        var option = currentJewelIndex == 0 ? 0 : Tables.GET_SOCKETSKILL_WITH_ITEM_DATA(currentJewelIndex);
        SET_ACTIVE_GAMEOBJECT(option > 0, SpecialOptionLabel);
        if (option < 1 || jewelManager is null) return;
        var weapon = Tables.mITEM_INFO[jewelManager.Get_SelectedItem().mIndex];
        // The skill must be known in either case, but a dark stone is excused from the weapon
        // test. An inactive bonus is still shown, with a remark added to its text.
        var isActive = HasSkill(GetSpecialSkillIndex(option))
            && (KindOf(currentJewelIndex) == E_ITEM_TYPE.E_46_JEWEL_DARKSTONE || IsCorrectSkillInWeapon(weapon, option));
        // It has no effect.
        SET_LABEL_FIXCOLOR(SpecialOptionLabel, GetSpecialOptionText(currentJewelIndex) + (isActive ? "" : VynStringTable.Get(10786)));
    }

    public void SelectObj(bool active) => SET_ACTIVE_GAMEOBJECT(active, selectObj);

    /// <summary>
    /// Hands on the slot number stored by setBasicInfo, which must therefore have run for this
    /// socket. Without a manager the click does nothing.
    /// </summary>
    public void OnClick_Extract() => jewelManager?.OnClick_JewelExtract(socketSlotIndex);
}
