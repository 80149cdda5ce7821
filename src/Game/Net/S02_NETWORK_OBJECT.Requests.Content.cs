/*
 * Sends the requests for quests, news, castles, animals, pets and events. The methods only
 * translate parameter names into request fields and return whether Send took the request. Nothing
 * is changed in advance: new gear, experience and silver are stored when the R_ methods receive
 * them. Slots are passed on as given, so callers must keep the animal's, the item's and the
 * equipment's numbers apart.
 */
namespace Vantor.Game;

/// <summary>News, quests, events, castles, soul animals and pets.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    public bool T_QUEST(int tSort) => Send(new QuestRequest { Work = tSort });

    /// <summary>
    /// Describes the item by its index and its improve, melt and experience values, not by the slot
    /// it lies in.
    /// </summary>
    public bool T_NEWS(int tSort, int tItemIndex, int tImprove, int tMelt, int tExperience) =>
        Send(new NewsRequest
        {
            Sort = tSort, Item = tItemIndex, Improve = tImprove, Melt = tMelt, Experience = tExperience,
        });

    public bool T_DAY_QUEST(int tSort) => Send(new DayQuestRequest { Work = tSort });
    public bool T_ANIMAL_SUMMON_STATE(int tState) => Send(new AnimalSummonStateRequest { State = tState });
    /// <summary>
    /// Takes no argument, since the answer, R_EGG_INFO_SIZE_OK, only says whether a new slot was
    /// opened. The slot count itself comes with R_EGG_INFO.
    /// </summary>
    public bool T_EGG_INFO_SIZE() => Send(new EggInfoSizeRequest());

    /// <summary>
    /// The three numbers together name the object to be picked up, not the animal that picks it.
    /// </summary>
    public bool T_ANIMAL_PICK_ITEM(int tOtherObjectSort, int tOtherObjectIndex, int tOtherUniqueNumber) =>
        Send(new AnimalPickItemRequest
        {
            ObjectSort = tOtherObjectSort, ObjectIndex = tOtherObjectIndex, UniqueNumber = tOtherUniqueNumber,
        });

    public bool T_CASTLE_COSTUME_STATE(int tState) => Send(new CastleCostumeStateRequest { State = tState });
    public bool T_CASTLE_COSTUME_VIEW_STATE(int tState) => Send(new CastleCostumeViewStateRequest { State = tState });
    public bool T_CASTLE_OPEN_PRISON() => Send(new CastleOpenPrisonRequest());

    public bool T_CASTLE_OPEN_GATE(int tGate, int tState) =>
        Send(new CastleOpenGateRequest { Gate = tGate, State = tState });

    public bool T_CASTLE_OUTSIDE() => Send(new CastleOutsideRequest());
    public bool T_CASTLE_OCCUPY() => Send(new CastleOccupyRequest());
    public bool T_CASTLE_FIX() => Send(new CastleFixRequest());

    /// <summary>
    /// The array of material slots goes into the request itself and is not copied here.
    /// R_PET_ANIMAL_EXTRA_ADD_EXP answers with the grown item and the new total of silver.
    /// </summary>
    public bool T_PET_ANIMAL_EXTRA_ADD_EXP(
        int tEquipInfoIndex, int tInventoryInfoIndex, int[] tInventoryInfoIndex_material) =>
        Send(new FeedRequest
        {
            EquipSlot = tEquipInfoIndex, InventorySlot = tInventoryInfoIndex,
            Materials = tInventoryInfoIndex_material,
        });

    public bool T_MINI_GAME_DICE() => Send(new MiniGameDiceRequest());

    /// <summary>
    /// Serves for putting gear on and for taking it off, as tIsEquip decides. The first number is
    /// the animal's slot although its name does not say so, the second the gear's and the third the
    /// place on the animal.
    /// </summary>
    public bool T_ANIMAL_ITEM_EQUIP(
        int tInventoryInfoIndex, int tItemInventoryInfoIndex, int tEquipInfoIndex, bool tIsEquip) =>
        Send(new AnimalItemEquipRequest
        {
            AnimalSlot = tInventoryInfoIndex, ItemSlot = tItemInventoryInfoIndex, EquipSlot = tEquipInfoIndex,
            IsEquip = tIsEquip,
        });

    /// <summary>
    /// The assisting item's slot is sent as MaterialSlot. R_ANIMAL_ITEM_REINFORCE takes the answer,
    /// in which only a negative result leaves the silver as it was.
    /// </summary>
    public bool T_ANIMAL_ITEM_REINFORCE(
        int tAnimalInventoryInfoIndex, int tEquipInfoIndex, int tReinforceAssistItemInventoryInfoIndex) =>
        Send(new AnimalItemReinforceRequest
        {
            AnimalSlot = tAnimalInventoryInfoIndex, EquipSlot = tEquipInfoIndex,
            MaterialSlot = tReinforceAssistItemInventoryInfoIndex,
        });

    /// <summary>
    /// Ordered like T_ANIMAL_ITEM_EQUIP, but the first number is a pet's slot and the request is a
    /// different one, so the two calls cannot stand in for each other.
    /// </summary>
    public bool T_PET_ITEM_EQUIP(
        int tInventoryInfoIndex, int tItemInventoryInfoIndex, int tEquipInfoIndex, bool tIsEquip) =>
        Send(new PetItemEquipRequest
        {
            PetSlot = tInventoryInfoIndex, ItemSlot = tItemInventoryInfoIndex, EquipSlot = tEquipInfoIndex,
            IsEquip = tIsEquip,
        });

    /// <summary>
    /// Also sent from this class: the answer to the improve event request calls it when the player
    /// is in zones 1 to 3.
    /// </summary>
    public bool T_GET_TRIBE_4_INFO_BY_ONE_USER() => Send(new VagabondsRequest());
    /// <summary>
    /// Its answer stores the event's time and, in zones 1 to 3, leads on to the request above.
    /// </summary>
    public bool T_GET_EXTREME_IMPROVE_EVENT_STATE_BY_ONE_USER() => Send(new ImproveEventRequest());
}
