using System.Collections.Concurrent;

namespace Vantor.Engine;

/// <summary>
/// All letters of one style. Those of the alphabets are part of the program; Korean and Chinese ones come from the
/// system, whose fonts for them are large. Texts are also measured on other threads, which read layouts.
/// </summary>
sealed class FontFamily
{
    static readonly Lazy<FontFamily>[] styles =
    [
        new(() => new("SourceSans3-Regular.otf", ["NotoSansCJK-Regular.ttc", "NotoSansKR-Regular.otf", "NanumGothic.ttf", "malgun.ttf"])),
        new(() => new("SourceSans3-Bold.otf", ["NotoSansCJK-Bold.ttc", "NotoSansKR-Bold.otf", "NanumGothicBold.ttf", "malgunbd.ttf"])),
        new(() => new("SourceSerif4Subhead-Semibold.otf", ["NotoSerifCJK-Bold.ttc", "NotoSerifKR-Bold.otf", "NanumMyeongjoBold.ttf", "batang.ttc"])),
    ];

    readonly ConcurrentDictionary<int, Glyph> letters = [];
    readonly FontFace alphabets;
    readonly FontFace? korean, chinese, signs;

    /// <param name="own">The program's own font for the alphabets.</param>
    /// <param name="files">Fonts for everything else; the first one that is installed is used.</param>
    FontFamily(string own, string[] files)
    {
        alphabets = FontFace.OpenOwn(own);
        if ((FontFiles.Find(files) ?? FontFiles.Find("NotoSansCJK-Regular.ttc") ?? FontFiles.All.FirstOrDefault(IsKorean)) is { } file)
        {
            korean = FontFace.Open(file, "KR");
            chinese = FontFace.Open(file, "TC");               // the same characters, in their traditional forms
        }
        if (FontFiles.Find("DejaVuSans.ttf", "seguisym.ttf") is { } rare) signs = FontFace.Open(rare, "");
    }

    public static FontFamily Of(FontStyle style) => styles[(int)style].Value;

    public bool HasKorean => korean is not null;

    /// <summary>How a letter looks. One that no font has is drawn as an empty box.</summary>
    public Glyph Get(int letter)
    {
        if (letters.TryGetValue(letter, out var glyph)) return glyph;
        lock (letters) return letters.GetOrAdd(letter, static (letter, family) => family.FaceFor(letter).Get(letter), this);
    }

    FontFace FaceFor(int letter)
    {
        if (alphabets.Has(letter)) return alphabets;
        var first = IsChinese(letter) ? chinese : korean;
        if (first?.Has(letter) ?? false) return first;
        return signs?.Has(letter) ?? false ? signs : alphabets;
    }

    /// <summary>Whether a letter is a Chinese character, or punctuation that stands between them.</summary>
    public static bool IsChinese(int letter) =>
        letter is >= 0x3000 and < 0x3100 or >= 0x3400 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFF61 or >= 0x20000 and < 0x30000;

    /// <summary>How much closer (below 0) a letter stands to the one before it, as a share of the font size.</summary>
    public static float Kerning(Glyph left, Glyph right) =>
        left.Face == right.Face && left.Letter < 0x1100 && right.Letter < 0x1100 ? left.Face.Kerning(left, right) : 0;

    static bool IsKorean(string file) => FontFace.Open(file, "KR")?.Has('가') ?? false;
}
