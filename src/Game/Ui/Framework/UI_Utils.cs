using System.Buffers;
using System.Globalization;

namespace Vantor.Game;

/// <summary>What a name that a player types consists of.</summary>
public static class UI_Utils
{
    static readonly SearchValues<char> special = SearchValues.Create("~!@#$%^&*()=+|\\/:;?\"<>'");

    /// <summary>Whether it has a letter of a writing without capitals, such as Korean or Chinese.</summary>
    public static bool IsContainKorLangauge(string text) =>
        text.Any(static letter => char.GetUnicodeCategory(letter) == UnicodeCategory.OtherLetter);

    /// <summary>Whether it has a character that no name may have.</summary>
    public static bool CheckingSpecialText(string text) => text.AsSpan().ContainsAny(special);
}
