/*
 * Shows whether the equipped animal is there and fed, and asks the server to call it or send it
 * away. A tap goes from OnClickSummonVehicle to CallAnimal, which answers with a message or sends
 * a request through Summon. ServerSoulAnimalStateChanged then brings the skill blocks and the
 * greeting button in line with the state.
 */
using static Vantor.Game.ActionKind;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The button of the animal that accompanies or carries the character.</summary>
public sealed partial class UIInGame
{
    const int FirstVehicle = 2611;

    public SceneObject? soulAnimalHungrySprite, soulAnimalEmpySprite;
    public Sprite? soulAnimalSprite;

    /// <summary>Shows the button of the animal. A hungry one stays at home.</summary>
    void refresh_SoulAnimal()
    {
        ref readonly var animal = ref CurrentAvatar.mEquipInfo[EquipSlot.Animal];
        // Index 0 means an empty slot, and a parameter below 1 means hunger. The hungry mark needs
        // an animal as well, so an empty slot shows the empty sprite alone.
        var (isThere, isHungry) = (animal.mIndex != 0, animal.Get_AnimalHungryParameter() < 1);
        if (isThere) soulAnimalSprite?.SpriteName = animal.Get_ItemSpriteName();
        if (isHungry) InGameManager.Instance?.Players[0]?.VanishAnimal();
        soulAnimalEmpySprite?.IsActive = !isThere;
        SET_ACTIVE_GAMEOBJECT(isThere, soulAnimalSprite);
        soulAnimalHungrySprite?.IsActive = isThere && isHungry;
        BroadCastMessenger.Broadcast(BCMsgID.UI_TOGGLE_SPAWN_SOUL_ANIMAL);
    }

    public void ServerSoulAnimalStateChanged()
    {
        UISkillBtns?.ResetHotBtnBlocks();
        UICommonSKills?.ResetCommonSkillBlocks();
        CheckEmotionObjActivate();
    }

    /// <summary>Shows the button of greetings: nobody bows from the saddle.</summary>
    public void CheckEmotionObjActivate()
    {
        EmotionObj?.IsActive = !IsRidingAnimal();
        UIIngameChat?.OnClickEmotionClose();
    }

    public void OnClickSummonVehicle()
    {
        if (Network.mWaitForAnimalSummonPacket) return;                  // or a double tap would send it away again
        InGameManager.Instance?.DoWhenFree<AnimalSummonStateRequest>(CallAnimal);
    }

    /// <summary>Calls the animal, or sends it away.</summary>
    static void CallAnimal()
    {
        if (InGameManager.Instance?.Players[0] is not { } own) return;
        ref readonly var animal = ref CurrentAvatar.mEquipInfo[EquipSlot.Animal];
        var (state, action) = (CurrentAvatar.mAnimalSummonState, own.ActionInfo.mIndex);
        if (animal.mIndex == 0) Global.SHOW_MESSAGE_1(100612);                                       // there is none
        else if (animal.Get_AnimalHungryParameter() < 1) Global.SHOW_MESSAGE_1(100613);              // it is hungry
        else if (animal.mIndex < FirstVehicle) Summon(state == 0);
        else if (state != 0)
        {
            // In state 1 these two actions keep the animal from being sent away; otherwise it
            // goes.
            if (state == 1 && action == HeldMounted) Global.SHOW_MESSAGE_1(11988);
            else if (state == 1 && action == SecondSkillMounted) Global.SHOW_MESSAGE_1(100653);
            else Summon(false);
        }
        else if (IsShortJump(action) || action is Held or Dies or BeginsMeditation or Meditates or >= LongJumpStarts and <= PartySkill
            or WorksMounted or TreadsWater or Swims or Works or Teleports) Global.SHOW_MESSAGE_1(10718);
        else if (Check_InSiegeCastle(own.GetCoord1())) Global.SHOW_MESSAGE_1(10719);
        else Summon(true);
    }

    /// <summary>
    /// Sends the wish alone and leaves mAnimalSummonState as it is, so a caller cannot count on a
    /// new state afterwards.
    /// </summary>
    static void Summon(bool isWanted) => S02_NETWORK_OBJECT.Instance.T_ANIMAL_SUMMON_STATE(isWanted ? 1 : 0);
}
