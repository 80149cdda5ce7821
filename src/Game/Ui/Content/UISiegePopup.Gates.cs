using static Vantor.Game.CastlePlan;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The gates and a map of them. A slot is a gate with its keeper, as <see cref="CastlePlan"/> counts them.
/// </summary>
public sealed partial class UISiegePopup
{
    public enum eGateState : byte { Open = 0, Close = 1, Broken = 2, None = 127 }

    /// <summary>Seconds that a gate takes to move.</summary>
    const float Moving = 3.2f;

    /// <summary>The gate that moves; no other does so meanwhile.</summary>
    public SceneObject? openingObj;

    /// <summary>The map's gates by slot from 1. Below each: another gate open and shut, one's own open and shut.</summary>
    public SceneObject?[] mapGates = [];

    /// <summary>For each slot the object that moves the gate, and what lies over that.</summary>
    public SceneObject?[] onObjs = [], gateAuthorizationObjs = [];

    /// <summary>For each slot the mark of an open gate and that of a shut one.</summary>
    public SceneObject?[] checks = [];

    int curGateType = Closed;

    /// <summary>What the page shows, so that nothing is changed while the gates stay as they are.</summary>
    (int Slot, eGateState Field, eGateState West, eGateState East, eGateState Hall)? shown;

    readonly eGateState[] gates = new eGateState[4];
    bool isMoving;

    /// <summary>Finds the gate with which the player has to do, by where he stands.</summary>
    void ComeToGate()
    {
        curGateType = InGameManager.Instance?.Players[0] is { } player ? SlotAt(player.GetCoord1()) : Closed;
        shown = null;
        LookAtGates();
    }

    void TellOfBrokenGate()
    {
        if (curGateType != Closed && gates[GateOf(curGateType)] == eGateState.Broken) Global.SHOW_MESSAGE_1(100652);
    }

    /// <summary>Finds how the gates stand, by what they do as monsters. One that is not there is broken.</summary>
    void LookAtGates()
    {
        const int shut = 1, open = 2;
        Array.Fill(gates, eGateState.Broken);
        isMoving = false;
        foreach (var monster in InGameManager.Instance?.Enemys ?? [])
        {
            if (monster is not { mValidState: true } || !monster.Check_Door()) continue;
            var gate = NumberOfGate(monster.MonsterInfo.mIndex);
            if (gate == CastlePlan.Prison) continue;
            gates[gate] = monster.ActionInfo.mIndex switch { open => eGateState.Open, shut => eGateState.Close, _ => eGateState.Broken };
            isMoving |= gates[gate] != eGateState.Broken && monster.GetMotionTime < Moving;
        }
    }

    protected override void Step()
    {
        if (popupType != Gates) return;
        LookAtGates();
        if (openingObj is { } sign && sign.IsActive != isMoving) sign.IsActive = isMoving;
        if (curGateType != Closed) UpdateUIGate();
    }

    public void UpdateUIGate()
    {
        var now = (curGateType, gates[0], gates[1], gates[2], gates[3]);
        if (now == shown) return;
        shown = now;
        for (var slot = 0; slot < Slots; slot++) ShowControls(slot);
        for (var slot = 1; slot < Slots; slot++) ShowOnMap(slot);
    }

    void ShowControls(int slot)
    {
        var state = gates[GateOf(slot)];
        var isHis = curGateType == AllGates ? slot == AllGates || state != eGateState.Broken : slot == curGateType && state != eGateState.Broken;
        onObjs.ElementAtOrDefault(slot)?.IsActive = isHis;
        gateAuthorizationObjs.ElementAtOrDefault(slot)?.IsActive = !isHis;
        if (slot != AllGates && state != eGateState.Broken) Check(slot, state == eGateState.Open);
    }

    void Check(int slot, bool isOpen)
    {
        checks.ElementAtOrDefault(2 * slot)?.IsActive = isOpen;
        checks.ElementAtOrDefault(2 * slot + 1)?.IsActive = !isOpen;
    }

    void ShowOnMap(int slot)
    {
        if (mapGates.ElementAtOrDefault(slot - 1) is not { } gate) return;
        var (state, isOwn) = (gates[GateOf(slot)], slot == Math.Max(curGateType, 1));
        var picture = (isOwn ? 2 : 0) + (state == eGateState.Close ? 1 : 0);
        var next = 0;
        foreach (var child in gate.Children)
        {
            if (child.Get<Sprite>() is not { } sprite) continue;
            sprite.Color = state == eGateState.Broken ? new Color(0.5f, 0.5f, 0.5f) : Color.White;
            child.IsActive = next++ == picture;
        }
    }

    public void OnClick_OpenGate(SceneObject obj) => Move(SlotOf(obj), isOpen: true);

    public void OnClick_CloseGate(SceneObject obj) => Move(SlotOf(obj), isOpen: false);

    /// <summary>The slot of a button, whose number stands in its name.</summary>
    static int SlotOf(SceneObject button)
    {
        for (var slot = 0; slot < Slots; slot++)
            if (button.Name.Contains((char)('0' + slot))) return slot;
        return Closed;
    }

    /// <summary>Moves a gate. Allies may shut what only the castle's guild may open.</summary>
    void Move(int slot, bool isOpen)
    {
        if (slot == Closed) return;
        Global.PLAY_UI_EFFECT_SOUND(Click);
        if (!(isOpen ? Check_SiegeMasterGuild() : Check_SiegeDefenseRelatedGuild()))
        {
            Refuse(isOpen ? 10193 : 10194);
            return;
        }
        LookAtGates();
        if (isMoving) return;
        if (slot != AllGates) Check(slot, isOpen);
        else for (var each = 1; each < onObjs.Length; each++) Check(each, isOpen);
        shown = null;                                            // the next look shows what is
        Network.T_CASTLE_OPEN_GATE(NumberOf(slot), isOpen ? 1 : 0);
    }
}
