namespace Vantor.Game;

/// <summary>The cushions on which eggs of soul animals lie, in their order.</summary>
public sealed class UISoulAnimalHatchingManager : Component
{
    public UISoulAnimalHatchingSlot?[] _slots = [];

    public void Initialize()
    {
        for (var i = 0; i < _slots.Length; i++) _slots[i]?.Initialize(i);
    }

    public void Reset()
    {
        foreach (var slot in _slots) slot?.Reset();
    }

    public E_SOULANIMAL_SLOT_STATE GetCurrSelectSlotState(int currSelectSlotIndex) =>
        _slots.ElementAtOrDefault(currSelectSlotIndex)?.GetSlotState() ?? E_SOULANIMAL_SLOT_STATE.NONE;
}
