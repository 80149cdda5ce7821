using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>A way to paint surfaces, by the name that materials ask for it.</summary>
/// <param name="Option">A word that its shaders are made with.</param>
/// <param name="Rim">How clearly people's edges light up towards the sun and darken away from it.</param>
sealed record WorldLook(string Name, string Fragments, string Option = "", float Rim = 0, bool IsSeeThrough = false,
    BlendMode Blend = BlendMode.Alpha)
{
    /// <summary>What the shader of particles and strokes is made with: they have no hard edge where they meet something solid.</summary>
    public string SoftOption { get; } = $"SOFT {Option}".TrimEnd();

    /// <summary>All looks that the game has. A new one is a line here and a file in Shaders.</summary>
    public static readonly WorldLook[] All =
    [
        new("Lit", "lit.frag", Rim: 0.35f),
        new("Flagstone", "lit.frag", Option: "LAID"),
        new("Inlaid", "lit.frag", Option: "INLAID"),
        new("Carpet", "lit.frag", Option: "WOVEN"),
        new("Monster", "lit.frag", Option: "MONSTER", Rim: 0.35f),
        new("Foliage", "lit.frag", Option: "WIND"),
        new("Clumps", "lit.frag", Option: "WIND"),
        new("Ground", "ground.frag"),
        new("Meadow", "ground.frag"),
        new("Unlit", "unlit.frag"),
        new("UnlitFoliage", "unlit.frag", Option: "WIND"),
        new("Mist", "unlit.frag", Option: "BANK", IsSeeThrough: true),
        new("Water", "water.frag", IsSeeThrough: true),
        new("Puddle", "water.frag", Option: "PUDDLE", IsSeeThrough: true),
        new("Pond", "water.frag", Option: "CLEAR", IsSeeThrough: true),
        new("Falls", "falls.frag", IsSeeThrough: true),
        new("Spray", "spray.frag", IsSeeThrough: true),
        new("Shade", "shade.frag", IsSeeThrough: true),
        new("Alpha", "glow.frag", IsSeeThrough: true),
        new("Additive", "glow.frag", IsSeeThrough: true, Blend: BlendMode.Additive),
        new("Ink", "ink.frag", IsSeeThrough: true, Blend: BlendMode.AlphaPremultiply),
        new("Smoke", "ink.frag", Option: "SMOKE", IsSeeThrough: true, Blend: BlendMode.AlphaPremultiply),
        new("Heaven", "ink.frag", Option: "HEAVENLY", IsSeeThrough: true, Blend: BlendMode.AlphaPremultiply),
        new("Glow", "ink.frag", IsSeeThrough: true, Blend: BlendMode.AddColors),
        new("Elemental", "elemental.frag"),
        new("Molten", "elemental.frag", Option: "MOLTEN"),
        new("Lava", "lava.frag"),
        new("Lavafall", "lavafall.frag"),
        new("Halo", "glow.frag", Option: "HALO", IsSeeThrough: true, Blend: BlendMode.Additive),
    ];

    /// <summary>The look of this name; whatever asks for another one is lit.</summary>
    public static WorldLook Of(string name) => Array.Find(All, look => look.Name == name) ?? All[0];
}
