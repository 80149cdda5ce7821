namespace Vantor.Engine;

/// <summary>What an object is to cameras and to physics queries: its layer's number, and the names code asks for.</summary>
public static class SceneLayer
{
    public const int World = 0, Interface = 8, Obstacle = 10, Water = 11, LocalPlayer = 12, Effects = 13, Unlit = 14, Fence = 17, Canopy = 22;

    static readonly (int Number, string Name)[] names =
    [
        (World, "World"), (Interface, "2DUI"), (9, "Ground"), (Obstacle, "Obstacle"), (Water, "Water"),
        (LocalPlayer, "Player"), (Effects, "EFFECT"), (Unlit, "Unlit"), (16, "Building"), (Fence, "Fence"),
        (18, "Barrier1"), (19, "Barrier2"), (20, "Barrier3"), (21, "BarrierVagabond"), (Canopy, "Canopy"),
    ];

    /// <summary>The number of a named layer; an unknown name is a mistake in the program.</summary>
    public static int Number(string name)
    {
        foreach (var layer in names)
            if (layer.Name == name) return layer.Number;
        throw new ArgumentException($"There is no layer \"{name}\"");
    }

    /// <summary>The name of a layer; empty for one that has none.</summary>
    public static string Name(int number)
    {
        foreach (var layer in names)
            if (layer.Number == number) return layer.Name;
        return "";
    }

    /// <summary>Whether a mask has the bit of a layer.</summary>
    public static bool IsIn(int mask, int layer) => (mask & 1 << layer) != 0;
}
