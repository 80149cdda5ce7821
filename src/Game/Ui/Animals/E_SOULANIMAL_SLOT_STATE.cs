namespace Vantor.Game;

/// <summary>What a place for hatching is.</summary>
public enum E_SOULANIMAL_SLOT_STATE
{
    NONE, NOT_OPEN,
    CAN_OPEN,                // the next that can be bought
    OPEN, HATCHING, HATCHING_COMPLETE, HATCHED, MAX,
}
