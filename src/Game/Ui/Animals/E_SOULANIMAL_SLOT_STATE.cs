namespace Vantor.Game;

/// <summary>The states of a place for hatching.</summary>
public enum E_SOULANIMAL_SLOT_STATE
{
    NONE, NOT_OPEN,
    CAN_OPEN,                // the next that can be bought
    OPEN, HATCHING, HATCHING_COMPLETE, HATCHED, MAX,
}
