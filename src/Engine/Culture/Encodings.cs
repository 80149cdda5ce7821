using System.Text;

namespace Vantor.Engine;

/// <summary>The encodings of texts that come from servers and files. Unknown letters become question marks.</summary>
public static class Encodings
{
    public static Encoding Utf8 { get; } = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false);

    /// <summary>Two bytes for a letter, the lower one first.</summary>
    public static Encoding Utf16 { get; } = new UnicodeEncoding(bigEndian: false, byteOrderMark: false);

    /// <summary>Code page 949, which knows every Hangul syllable.</summary>
    public static Encoding Korean { get; } = CodePage(949);

    /// <summary>Code page 51949, "euc-kr": 2,350 syllables only, so that the same text can take fewer bytes.</summary>
    public static Encoding EucKr { get; } = CodePage(51949);

    /// <summary>Whether a text comes back as it was. Code pages lack many letters, and turn "é" into "e" unasked.</summary>
    public static bool Keeps(this Encoding encoding, string text) => encoding.GetString(encoding.GetBytes(text)) == text;

    static Encoding CodePage(int number) => CodePagesEncodingProvider.Instance.GetEncoding(number)!;
}
