/*
 * Counts a castle's guards by kind and hires another by using up a contract from the inventory.
 * CountGuards has to run first, since it stores the person spoken to and the counts that the two
 * buttons hand to Hire. Hire then sends the request and closes the popup, or names the first
 * condition that is not met.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Before a siege the lord of a castle hires guards for it: some for the gates, some with bows.</summary>
public sealed partial class UISiegePopup
{
    const int MostGuards = 20, HiresSwordsmen = 466, HiresBowmen = 467;

    public Label? lbMeleeCount, lbRangeCount;

    /// <summary>The covers of the two kinds of guards: each of the two people hires one alone.</summary>
    public SceneObject? meleeBlock, rangeBlock;

    int npcIndex, npcObjectIndex, meleeGuard, rangeGuard;

    void CountGuards(int npc, int objectIndex)
    {
        (npcIndex, npcObjectIndex, meleeGuard, rangeGuard) = (npc, objectIndex, 0, 0);
        foreach (var monster in InGameManager.Instance?.Enemys ?? [])
        {
            if (monster is not { mValidState: true } || !CastlePlan.IsGuard(monster.MonsterInfo.mIndex)) continue;
            // The kinds alternate from FirstGuard on: an offset of 4 is a melee guard, 5 a ranged
            // one.
            if ((monster.MonsterInfo.mIndex - CastlePlan.FirstGuard) % 2 == 0) meleeGuard++;
            else rangeGuard++;
        }
        // The 20 is written out here and in the next line, so both must change along with
        // MostGuards.
        SET_LABEL_FIXCOLOR(lbMeleeCount, Format.Text("{0:D2}/20", meleeGuard));
        SET_LABEL_FIXCOLOR(lbRangeCount, Format.Text("{0:D2}/20", rangeGuard));
        // Each person covers the kind that the other one hires; with any other npc neither is
        // covered.
        meleeBlock?.IsActive = npc == HiresBowmen;
        rangeBlock?.IsActive = npc == HiresSwordsmen;
    }

    /// <summary>
    /// otherPerson is the one who does not hire this kind, so that Hire can refuse him.
    /// </summary>
    public void OnClick_SummonMelee() => Hire(1526, meleeGuard, otherPerson: HiresBowmen, isFull: 11162, hasNone: 11163, isOther: 11164);

    public void OnClick_SummonRange() => Hire(1527, rangeGuard, otherPerson: HiresSwordsmen, isFull: 11166, hasNone: 11167, isOther: 11168);

    void Hire(int contract, int guards, int otherPerson, [TextId] int isFull, [TextId] int hasNone, [TextId] int isOther)
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        var slot = Get_InventoryInfoSlotIndex(contract);
        // The order decides which message appears: a member who is not the master hears only that,
        // even if the guards are full as well.
        if (CurrentAvatar.Get_GuildRole() != GuildRole.Master) Say(11161);
        else if (guards >= MostGuards) Say(isFull);
        else if (slot < 0) Say(hasNone);
        else if (npcIndex == otherPerson) Say(isOther);
        else if (Get_SiegeWarState() != CastleWar.HiringGuards) Refuse(11165);
        else
        {
            // The counts are not raised here; CountGuards takes them afresh from the monsters
            // present.
            Network.T_USE_INVENTORY_ITEM(slot, npcObjectIndex, -1);
            OnClick_Close();
        }
    }

    static void Say([TextId] int text) => Global.SHOW_MESSAGE_2(VynStringTable.Get(text), Color.White);
}
