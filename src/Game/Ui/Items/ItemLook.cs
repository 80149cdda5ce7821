using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What cells, slots of equipment and the detail panel show of a thing in the same way.</summary>
static class ItemLook
{
    public static E_ITEM_TYPE KindOf(int itemIndex) => (E_ITEM_TYPE)Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(itemIndex);

    /// <summary>The part of the equipment that a thing is; 1 for what is not worn.</summary>
    public static int PartOf(int itemIndex) => Tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(itemIndex);

    public static int LevelOf(int itemIndex) => Tables.GET_LEVEL_WITH_ITEM_DATA(itemIndex);

    public static void ShowIcon(Sprite? icon, Atlas? atlas, ITEM_FACTOR item) =>
        ShowIcon(icon, atlas, Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(ref item));

    public static void ShowIcon(Sprite? icon, Atlas? atlas, int number)
    {
        if (!icon.Exists()) return;
        (icon.Atlas, icon.SpriteName) = (atlas, IconForMe(atlas, number));
    }

    /// <summary>Shows the frame behind the icon. A costume's tells how many options it has.</summary>
    public static void ShowGrade(Sprite? frame, ITEM_FACTOR item)
    {
        if (KindOf(item.mIndex) == E_ITEM_TYPE.E_COSTUME) SetCostumeGradeBgSpr(frame, item.mIndex, item.mExperience, item.mImproveSafeDate);
        else if (frame.Exists()) frame.SpriteName = GET_ITEM_GRADE_BG(item.mIndex);
        SET_ACTIVE_GAMEOBJECT(item.mIndex > 0, frame);
    }

    /// <summary>Shows a word on the icons of combined costumes and of caps with options.</summary>
    public static void ShowMark(Sprite? mark, ITEM_FACTOR item)
    {
        var (isShown, kind) = KindOf(item.mIndex) switch
        {
            E_ITEM_TYPE.E_COSTUME => (IsCombineCostume(item.mIndex, item.mExperience, item.mImproveSafeDate), ITEM_MARK.COMBINED),
            E_ITEM_TYPE.E_DECORATION => (IsChangedCapItem(ref item), ITEM_MARK.CAP_CHANGED),
            _ => (false, ITEM_MARK.NONE),
        };
        SetActiveItemMarkIcon(mark, isShown, kind);
    }

    /// <summary>Writes an improvement as "+15"; nothing for a thing that was never improved.</summary>
    public static void ShowImprovement(Label? label, int value)
    {
        if (value != 0) SET_LABEL(label, $"+{value}", Color.White);
        SET_ACTIVE_GAMEOBJECT(value != 0, label);
    }

    /// <summary>How far a pet or soul animal has grown. It is cut, so that only a grown one shows 100.</summary>
    public static string Growth(float percent) =>
        percent >= 100 ? Format.Text("{0:n0}%", percent) : Format.Text("{0}%", MathF.Floor(percent * 100) / 100);

    public static bool IsSoldInShops(int itemIndex) => Tables.GET_MONSTER_DROP_WITH_ITEM_DATA(itemIndex) == 3;

    /// <summary>Shows which skill a jewel makes stronger.</summary>
    public static void ShowJewelSkill(Sprite? icon, int itemIndex)
    {
        const int firstIcon = 7;
        var skill = Check_Jewel(itemIndex) ? Tables.GET_JEWEL_SKILL_WITH_ITEM_DATA(itemIndex) : 0;
        if (skill > 0 && icon.Exists()) icon.SpriteName = $"UI_ICON_{skill + firstIcon}";
        SET_ACTIVE_GAMEOBJECT(skill > 0, icon);
    }

    /// <summary>Shows the sockets of a thing and the jewels in them.</summary>
    /// <param name="row">Everything of it; hidden for things without sockets.</param>
    /// <param name="scale">Of the jewels' pictures.</param>
    public static void ShowSockets(SceneObject? row, Sprite?[] jewels, Sprite?[] sockets, int itemIndex, int[]? content, float scale)
    {
        var hasSockets = itemIndex != 0 && content is not null
            && (CHECK_CAN_JEWEL_INSTALL(itemIndex, enabledAnimal: false) || CHECK_CAN_PET_JEWEL_INSTALL(itemIndex));
        if (hasSockets && jewels.Length > 0)
        {
            var count = Math.Min(GET_JEWEL_INSTALL_LIMIT(itemIndex), content!.Length);
            for (var i = 0; i < sockets.Length; i++)
            {
                SET_ACTIVE_GAMEOBJECT(i < count, sockets[i]);
                if (i >= count) continue;
                SET_JEWEL_SLOT_SPRITE(sockets[i], i, itemIndex);
                if (i < jewels.Length) ShowJewel(jewels[i], content[i], scale);
            }
        }
        SET_ACTIVE_GAMEOBJECT(hasSockets, row);
    }

    static void ShowJewel(Sprite? icon, int jewel, float scale)
    {
        if (!icon.Exists()) return;
        if (jewel == 0)
        {
            icon.SpriteName = "";
            return;
        }
        ShowIcon(icon, Tables.GetItemAtlas(jewel), Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(jewel));
        icon.Object.SetLocal(Vector3.Zero, Quaternion.Identity, new(scale));
    }
}
