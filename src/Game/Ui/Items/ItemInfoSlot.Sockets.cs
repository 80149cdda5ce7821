/*
 * Turns the contents of a thing's sockets into rows of a section and draws the sockets above them.
 * Set_SocketAbilities first gathers stats, their order in validAbilitiesIndex and their amounts in
 * a dictionary, then the jewels that bring a skill. Only then is the number of rows known, which
 * Begin needs for the height. Begin also hides all rows, so rows are written after it.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What is in a thing's sockets and what it brings: jewels, a pet's jewel, or the gear of a soul animal.</summary>
public sealed partial class ItemInfoSlot
{
    /// <param name="itemSocket">Null for a thing whose sockets are all empty.</param>
    public void Set_SocketAbilities(int itemIndex, int[]? itemSocket)
    {
        var takesPetJewel = CHECK_CAN_PET_JEWEL_INSTALL(itemIndex);
        // Null becomes five empty sockets, so the frames are still drawn as far as the limit
        // allows.
        var content = itemSocket ?? [0, 0, 0, 0, 0];
        var limit = GET_JEWEL_INSTALL_LIMIT(itemIndex);
        var values = new Dictionary<int, float>();                   // by stat: of two jewels of a kind, the last one counts
        validAbilitiesIndex.Clear();
        if (takesPetJewel) FindPetJewelStats(itemIndex, content.ElementAtOrDefault(0), values);
        else
            foreach (var jewel in content.Take(limit))
                if (jewel != 0 && GetFindJewelStat(jewel) is not -1 and var stat) AddStat(stat, FindValidAbilitiesValue_Jewel(stat, jewel), values);
        // Skills are not merged as stats are: two jewels with a skill make two rows, and a jewel
        // that has both a stat and a skill gets a row for each.
        var skills = takesPetJewel
            ? []
            : content.Take(limit).Where(static jewel => jewel != 0 && Tables.GET_SOCKETSKILL_WITH_ITEM_DATA(jewel) > 0).ToList();

        var holdsEquipment = takesPetJewel || KindOf(itemIndex) == E_ITEM_TYPE.E_SOUL_ANIMAL;
        var rows = validAbilitiesIndex.Count + skills.Count;
        if (holdsEquipment) BeginSockets(11369, rows);
        else BeginSockets(10393, rows);

        var row = 0;
        foreach (var stat in validAbilitiesIndex)
            SetRow(
                row++,
                FindValidAbilitiesName(stat, -1, -1, -1),
                Format.Text(stat == (int)E_STAT_TYPE.E11_Critical ? "{0:0.#}" : "{0:n0}", values[stat]));
        foreach (var jewel in skills) SetRow(row++, GetSpecialOptionText(jewel), value: null);
        ShowSockets(itemIndex, content, limit, holdsEquipment);
    }

    /// <summary>
    /// Sockets make the head 34 + 40 = 74 units high; with two rows, a section that is not plain is
    /// 74 + 2 * 23 + 7 = 127 high.
    /// </summary>
    void BeginSockets([TextId] int title, int rows)
    {
        Begin(title, rows, hasSockets: true);
    }

    /// <summary>
    /// A stat enters the list only once, together with its key in the dictionary, so the later
    /// lookup by stat finds a value for each row.
    /// </summary>
    void AddStat(int stat, float value, Dictionary<int, float> values)
    {
        if (!values.ContainsKey(stat)) validAbilitiesIndex.Add(stat);
        values[stat] = value;
    }

    /// <summary>Adds what a jewel gives a pet. Some pets make more of it than others.</summary>
    void FindPetJewelStats(int pet, int jewel, Dictionary<int, float> values)
    {
        // Life has number 21 on a jewel but 12 on a pet, so it is looked up under one and listed
        // under the other.
        const int attack = 5, defence = 6, life = 12, lifeOfJewel = 21;
        foreach (var (ofJewel, ofPet) in (ReadOnlySpan<(int, int)>)[(attack, attack), (defence, defence), (lifeOfJewel, life)])
            if (FindValidAbilitiesValue_Jewel(ofJewel, jewel) is > 0 and var value) AddStat(ofPet, Tables.GetPetOptionScale(pet) * value, values);
    }

    void ShowSockets(int itemIndex, int[] content, int limit, bool holdsEquipment)
    {
        const int weapon = 9, thirdOfWeapon = 9;                     // a part of the equipment, the frame of its third socket
        for (var i = 0; i < jewelSlotData.Length; i++)
        {
            // The limit may exceed the stored array: with a limit of 5 and three entries, the
            // fourth and fifth sockets are hidden instead of read.
            var isShown = i < limit && i < content.Length;
            SET_ACTIVE_GAMEOBJECT(isShown, jewelSlotData[i]);
            if (!isShown || jewelSlotData[i] is not { } socket) continue;
            var held = content[i];
            if (holdsEquipment)
            {
                socket.Set_SlotInfo(FrameOf(Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(held) switch { 2 => 3, 3 => 4, 4 => 8, _ => 10 }));
                var picture = held == 0 ? "" : IconOfItem(held);
                socket.SetItemSprite(picture, held == 0 ? null : Tables.GetItemAtlas(held), isSetLocker: false, isShowLcoker: false);
                continue;
            }
            // Frames alternate between the first two colours, so the first, third and fifth socket
            // share one, except that a weapon's third takes frame 9.
            var isThird = i == 2 && PartOf(itemIndex) == weapon;
            socket.Set_SlotInfo(FrameOf(isThird ? thirdOfWeapon : GET_REQUIRE_JEWEL_COLOR(itemIndex)[i % 2]));
            if (held == 0) socket.Set_JewelInfo("");
            else socket.Set_JewelInfo(held);
        }

        static string FrameOf(int color) => Format.Text(STR_FORMAT_JEWEL_SLOT, color);
    }
}
