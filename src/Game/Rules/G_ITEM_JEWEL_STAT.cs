namespace Vantor.Game;

/// <summary>What one jewel gives the item that holds it.</summary>
public struct G_ITEM_JEWEL_STAT
{
    public int key;                              // the stat
    public float value;
    public bool itemHave;                        // the item had a line for the stat already
}
