namespace Vantor.Game;

/// <summary>Every table of the game and what can be asked of them. Nothing changes a table but loading it anew.</summary>
public sealed partial class S03_DATA_OBJECT : Component
{
    static S03_DATA_OBJECT? mInstance;

    public static S03_DATA_OBJECT Instance => Lasting.Get(ref mInstance, "DATA_OBJECT");

    public static void ExplicitInit() => _ = Instance;
}
