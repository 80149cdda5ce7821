namespace Vantor.Game;

/// <summary>The glow of a weapon. Its colour and strength follow the weapon's improvement.</summary>
public sealed class EnhanceMaterials : Component
{
    // Levels from which on the lower glow, sparks and the red colour are there, counted as players see them: three for each improvement.
    const int LowerGlow = 60, Sparks = 120, Red = 150;

    static readonly Color ember = Color.FromBytes(255, 159, 107, 116), fire = Color.FromBytes(255, 11, 11, 116);

    /// <summary>The renderers that wear the level's material.</summary>
    public Renderer?[] UpperMesh = [];

    /// <summary>The renderers that join in at high levels.</summary>
    public Renderer?[] LowerMeshs = [];

    /// <summary>The particles that have the level's colour.</summary>
    public ParticleSystem?[] UpperMat = [];

    public ParticleSystem?[] LightParticle = [], ParticleChangeRed = [];

    /// <param name="isSet">The weapon belongs to a complete set, which keeps it from turning red.</param>
    public void SetMaterials_New(int improve, bool isSet, int weapoID)
    {
        if (UtilitySetting.WeaponEnhanceMaterial_New(improve) is { } material)
        {
            Tint(UpperMat, _ => material.Tint);
            foreach (var mesh in UpperMesh) mesh?.Materials = [material];
        }
        var hasSteps = S03_DATA_OBJECT.Instance.GET_STEP_WITH_ITEM_DATA(weapoID) > 0;
        var level = improve * UtilitySetting.EHANCE_MULTIPLE_VALUE;
        foreach (var mesh in LowerMeshs) mesh?.Object.IsActive = hasSteps || level >= LowerGlow;
        if (!hasSteps && level < Sparks) return;

        var alpha = GetAlphaValue(level) / 255f;
        Tint(LightParticle, color => color.WithAlpha(hasSteps ? alpha : 1));
        Tint(ParticleChangeRed, color => hasSteps ? color.WithAlpha(alpha) : level >= Red && !isSet ? fire : ember);
    }

    static void Tint(ParticleSystem?[] particles, Func<Color, Color> color)
    {
        foreach (var system in particles) system?.StartColor = color(system.StartColor);
    }

    /// <summary>The strength of the glow, which grows within each band of levels and begins anew in the next.</summary>
    public static byte GetAlphaValue(int realImprove)
    {
        const int brightest = 57;
        if (realImprove > brightest) return 255;
        var (from, to) = realImprove switch { <= 21 => (0, 21), <= 42 => (21, 42), _ => (42, brightest) };
        var steps = realImprove - from + 1;
        var alpha = (byte)Math.Min(255f * steps / to, 255);
        Log.Detail($"per : {100 * steps / to}%");
        Log.Detail($"AlphaLight 값 : {alpha}");
        return alpha;
    }
}
