namespace Vantor.Game;

/// <summary>A stat and by how much it changed.</summary>
public sealed class StatMsg
{
    public int Stat { get; set; }
    public int ChangeStat { get; set; }
}
