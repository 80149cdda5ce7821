using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The weather and the hour of a land, by which lands differ that are otherwise alike.</summary>
/// <param name="SunTurn">The direction that sun or moon shine in, as pitch and yaw.</param>
/// <param name="Sky">The sky's colour and that of the mountains on it, as in a material.</param>
/// <param name="Sun">Colour of the light, followed by that from above and from below.</param>
/// <param name="Mist">Metres at which mist begins, and at which it hides everything.</param>
sealed record Weather(Vector3 SunTurn, (string Color, string Tint) Sky, string Sun, string Above, string Below, (int Start, int End) Mist,
    string MistColor)
{
    public static readonly Weather
        SnowyDay = new(new(26, 130, 0), ("E2ECFA68", "C4D4F0"), "FFE4C0", "90A8DC", "8090B4", (60, 1050), "D2E2F6"),
        FrostyDawn = new(new(17, 168, 0), ("D8A0B890", "8C80D0"), "FFB47C", "7888D0", "8888B8", (50, 900), "ECB8C4") { Peaks = new(1, 0.80f, 0.84f) },
        FrostyNight = new(new(30, 176, 0), ("2C448868", "94ACDC"), "C6D0EE", "4E7AA6", "4C5C88", (50, 1250), "40588C")
            { Edges = "DCE6FF", Peaks = new(0.34f, 0.46f, 0.74f) },
        WindyNoon = new(new(27, 52, 0), ("A8DCEC78", "9CA8D0"), "FFE2B4", "8CA6D4", "80705C", (90, 1150), "C8DCE8"),
        Moonlight = new(new(60, 277, 0), ("3A4CA45A", "B4A4F4"), "C4D4FF", "7868C8", "22606C", (56, 980), "4850A0") { Edges = "DCE6FF" },
        GreyMorning = new(new(28, 318, 0), ("B4CCD0A0", "7C9CB0"), "F0E4CC", "7C98A8", "56686C", (24, 330), "BCD0D2"),
        VioletDusk = new(new(20, 276, 0), ("A060A878", "C05890"), "FFA890", "7C68B4", "58406C", (34, 420), "B06C9C"),
        AshenDay = new(new(30, 300, 0), ("A88478", "F08858"), "E0B49C", "80808E", "64504A", (40, 1100), "8C7A74"),
        EmberNight = new(new(24, 284, 0), ("5C344868", "C04830"), "FF9C78", "8074A8", "94584A", (40, 1100), "6C3838") { Edges = "FFC8A8" },
        RedEvening = new(new(20, 278, 0), ("FF907080", "903848"), "FFA468", "847098", "785048", (46, 1100), "E08460");

    /// <summary>The colour of people's edges before the sun or the moon.</summary>
    public string Edges { get; init; } = "000000";

    /// <summary>The colour that the air gives to mountains beyond the land.</summary>
    public Color Peaks { get; init; } = Color.White;

    public string SkyMaterial => $"""<Material Shader="Sky" Color="{Sky.Color}" Tint="{Sky.Tint}"/>""";
}
