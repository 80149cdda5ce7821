namespace Vantor.Game;

/// <summary>
/// Knows the ground of the zone: how high it lies, and whether a step, a jump or a shot is free. Points are in metres.
/// Beside that it does small services for texts and objects.
/// </summary>
public sealed partial class S04_UTILITY_OBJECT : Component
{
    static S04_UTILITY_OBJECT? mInstance;

    /// <summary>Metres by which heights may miss a limit: they come from a ray, which rounds.</summary>
    const float Rounding = 0.001f;

    public static S04_UTILITY_OBJECT Instance => Lasting.Get(ref mInstance, "UTILITY_OBJECT");

    static bool FindBelow(float x, float y, float z, out RayHit hit) =>
        Physics.CastRay(new(new(x, y, z), -Vector3.UnitY), out hit, layers: S15_GAME_DEF.LM_CHECK_Y_COORD);
}
