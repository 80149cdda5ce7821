namespace Vantor.Game;

/// <summary>The languages that the game speaks.</summary>
public static class VynLocalization
{
    /// <summary>The number of Korean, for every device whose language is not among the game's.</summary>
    const int DEF_LANG_IDX = 0;

    public const int English = 10;

    /// <summary>The platform's numbers of the languages, and below them the endings of their text files.</summary>
    static readonly int[] LangID = [23, English, 41, 30, 37];

    public static readonly string[] LangExt = ["kor", "eng", "chn_bun", "rus", "tur"];

    /// <summary>Takes the texts that come with the program.</summary>
    public static void Initialize() => VynStringTable.Init();

    /// <summary>Takes the texts that were downloaded.</summary>
    public static bool RESetup() => VynStringTable.RESetup();

    public static string LangIDToExt(int lang) => LangExt[Math.Max(Array.IndexOf(LangID, lang), DEF_LANG_IDX)];

    public static int LangExtToID(string langExt) => LangID[Math.Max(Array.IndexOf(LangExt, langExt), DEF_LANG_IDX)];

    public static int LangExtToID(int index) => IsSupportLanguage(index) ? index : LangID[DEF_LANG_IDX];

    public static bool IsSupportLanguage(int sLang) => LangID.Contains(sLang);
}
