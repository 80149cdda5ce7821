namespace Vantor.Engine;

/// <summary>
/// Where a text may go on in the next line: after spaces, and between Chinese characters, which have none. Korean has
/// words and is kept together like the alphabets.
/// </summary>
static class LineBreaks
{
    const string NeverFirst = "、。，．・：；？！）］｝〕〉》」』】…‥ー々!),.:;?]}";
    const string NeverLast = "（［｛〔〈《「『【([{";

    public static bool IsAllowed(int before, int letter)
    {
        if (letter == ' ') return false;
        if (before == ' ') return true;
        return (FontFamily.IsChinese(before) || FontFamily.IsChinese(letter)) && !NeverFirst.Contains((char)letter)
            && !NeverLast.Contains((char)before);
    }
}
