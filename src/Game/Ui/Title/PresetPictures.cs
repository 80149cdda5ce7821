/*
 * Builds sprite names from kind, tribe and gender for a row of buttons, skipping empty places, and
 * falls back to the first tribe, and to the man where gender counts, when the tribe is outside 1
 * to 3.
 */
namespace Vantor.Game;

/// <summary>The pictures on the buttons with which looks are chosen.</summary>
static class PresetPictures
{
    static readonly string[] tribes = ["JUNGPA", "SAPA", "MAGYO"];

    static readonly string[,] weapons =
    {
        { "JUNGPA_GUM", "JUNGPA_DO", "JUNGPA_KWON" },
        { "SAPA_SSANGKEUK", "SAPA_TAEDO", "SAPA_BEEPA" },
        { "MAGYO_BAKDO", "MAGYO_JANGCHANG", "MAGYO_GUMKANGJU" },
    };

    /// <param name="tribe">From 1.</param>
    /// <param name="gender">1 for men.</param>
    public static void ShowHair(Button?[] buttons, int tribe, int gender) => Show(buttons, "HAIR", tribe, gender);

    public static void ShowFaces(Button?[] buttons, int tribe, int gender) => Show(buttons, "FACE", tribe, gender);

    static void Show(Button?[] buttons, string kind, int tribe, int gender)
    {
        var isKnown = tribe is >= 1 and <= 3;
        // Tribe 2 with gender 2 gives SAPA-WOMAN, so the first hair button gets
        // UI_ICON_HAIR_SAPA-WOMAN_01.
        var people = $"{tribes[isKnown ? tribe - 1 : 0]}-{(gender == 1 || !isKnown ? "MAN" : "WOMAN")}";
        for (var i = 0; i < buttons.Length; i++) buttons[i]?.NormalSprite = $"UI_ICON_{kind}_{people}_0{i + 1}";
    }

    public static void ShowWeapons(Button?[] buttons, int tribe)
    {
        var row = tribe is >= 1 and <= 3 ? tribe - 1 : 0;
        // The table has three columns; buttons after the third keep their picture.
        for (var i = 0; i < Math.Min(buttons.Length, 3); i++) buttons[i]?.NormalSprite = $"UI_ICON_WEAPON_{weapons[row, i]}";
    }
}
