namespace Vantor.Engine;

/// <summary>
/// All letters of one style. They come from several faces: Chinese ones take their traditional forms, and what the
/// first face lacks is looked for in the others.
/// </summary>
sealed class FontFamily
{
    static readonly Lazy<FontFamily>[] styles =
    [
        new(() => new(["NotoSansCJK-Regular.ttc", "NotoSansKR-Regular.otf", "NanumGothic.ttf", "malgun.ttf", "AppleSDGothicNeo.ttc"])),
        new(() => new(["NotoSansCJK-Bold.ttc", "NotoSansKR-Bold.otf", "NanumGothicBold.ttf", "malgunbd.ttf", "AppleSDGothicNeo.ttc"])),
        new(() => new(["NotoSerifCJK-Bold.ttc", "NotoSerifKR-Bold.otf", "NanumMyeongjoBold.ttf", "batang.ttc", "AppleMyungjo.ttf"])),
    ];

    readonly Dictionary<int, Glyph> letters = [];
    readonly FontFace? main, chinese;

    FontFamily(string[] files)
    {
        var file = FontFiles.Find(files) ?? FontFiles.Find("NotoSansCJK-Regular.ttc") ?? AnyKoreanFont();
        if (file is null)
        {
            Log.Warning("The system has no font, so no text is shown; on Debian install fonts-noto-cjk");
            return;
        }
        main = FontFace.Open(file, "KR");
        chinese = FontFace.Open(file, "TC");
    }

    public static FontFamily Of(FontStyle style) => styles[(int)style].Value;

    /// <summary>Height of the capital letters as a share of the font size.</summary>
    public float CapHeight => main?.CapHeight ?? 0.73f;

    /// <summary>How a letter looks; null when the system has no font at all.</summary>
    public Glyph? Get(int letter)
    {
        if (letters.TryGetValue(letter, out var glyph) || main is null) return glyph;
        var face = IsChinese(letter) ? chinese! : main;
        if (!face.Has(letter)) face = Others.FirstOrDefault(other => other.Has(letter), main);
        return letters[letter] = face.Get(letter);
    }

    /// <summary>How much closer (below 0) a letter stands to the one before it, as a share of the font size.</summary>
    public static float Kerning(Glyph left, Glyph right) =>
        IsAlphabetic(left.Letter) && IsAlphabetic(right.Letter) && left.Face == right.Face ? left.Face.Kerning(left, right) : 0;

    static bool IsAlphabetic(int letter) => letter is > ' ' and < 0x1100;

    /// <summary>Chinese characters, and the punctuation that stands between them.</summary>
    public static bool IsChinese(int letter) =>
        letter is >= 0x3000 and < 0x3100 or >= 0x3400 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFF61 or >= 0x20000 and < 0x30000;

    /// <summary>Fonts with rarer signs, such as DejaVu.</summary>
    static IEnumerable<FontFace> Others => others.Value;

    static readonly Lazy<FontFace[]> others = new(() =>
        [.. new[] { "DejaVuSans.ttf", "FreeSans.ttf", "seguisym.ttf", "Symbola.ttf" }
            .Select(name => FontFiles.Find(name)).OfType<string>().Select(file => FontFace.Open(file, "")).OfType<FontFace>()]);

    static string? AnyKoreanFont()
    {
        string? any = null;
        foreach (var file in FontFiles.All)
        {
            if (FontFace.Open(file, "KR") is not { } face) continue;
            if (face.Has('가')) return file;
            any ??= file;
        }
        return any;
    }
}
