namespace Vantor.Engine.Tests;

public sealed class HangulComposerTests
{
    /// <summary>Types letters on a two-set keyboard; "&lt;" is the key that erases.</summary>
    static string Typed(string letters)
    {
        var composer = new HangulComposer();
        var finished = "";
        foreach (var letter in letters)
        {
            if (letter != '<') finished += composer.Add(letter);
            else if (!composer.Erase()) finished = finished[..^1];
        }
        return finished + composer.Syllable;
    }

    [Theory]
    [InlineData("ㅎㅏㄴㄱㅡㄹ", "한글")]
    [InlineData("\u1112\u1161\u1102", "한")]                // as X11 keyboards deliver them
    [InlineData("ㄱㅏㄱㅏ", "가가")]                        // a final letter moves on to the next vowel
    [InlineData("ㅇㅣㄹㄱㅇㅓ", "읽어")]
    [InlineData("ㅇㅣㄹㄱㅓ", "일거")]
    [InlineData("ㅇㅗㅏㅇㄱㅜㅓㄴ", "왕권")]
    [InlineData("ㄲㅗㅊㅇㅡㅣ", "꽃의")]
    [InlineData("ㄱㅏㄸㅏ", "가따")]                        // never stands at the end of a syllable
    [InlineData("ㅋㅋㅠㅠㅏ", "ㅋ큐ㅠㅏ")]
    [InlineData("ㅗㅏㄴ", "ㅘㄴ")]
    [InlineData("ㄷㅏㄹㄱ<", "달")]
    [InlineData("ㄷㅏㄹ<<<ㄴㅏ", "나")]
    [InlineData("ㄱㅏㄴㅏ<<<", "")]
    public void Single_letters_become_syllables(string letters, string text) => Assert.Equal(text, Typed(letters));
}
