namespace Vantor.Engine;

/// <summary>
/// Joins single Korean letters to syllables, as they are typed on a two-set keyboard. Some systems deliver only the
/// letters and leave this to the program.
/// </summary>
sealed class HangulComposer
{
    const string Initials = "ㄱㄲㄴㄷㄸㄹㅁㅂㅃㅅㅆㅇㅈㅉㅊㅋㅌㅍㅎ";
    const string Vowels = "ㅏㅐㅑㅒㅓㅔㅕㅖㅗㅘㅙㅚㅛㅜㅝㅞㅟㅠㅡㅢㅣ";
    const string Finals = " ㄱㄲㄳㄴㄵㄶㄷㄹㄺㄻㄼㄽㄾㄿㅀㅁㅂㅄㅅㅆㅇㅈㅊㅋㅌㅍㅎ";

    /// <summary>The letters that become one: two, and what they join to, again and again.</summary>
    const string Pairs = "ㅗㅏㅘㅗㅐㅙㅗㅣㅚㅜㅓㅝㅜㅔㅞㅜㅣㅟㅡㅣㅢㄱㅅㄳㄴㅈㄵㄴㅎㄶㄹㄱㄺㄹㅁㄻㄹㅂㄼㄹㅅㄽㄹㅌㄾㄹㅍㄿㄹㅎㅀㅂㅅㅄ";

    // What was typed for the syllable so far: at most one initial, two letters of a vowel and two of a final.
    string initial = "", vowel = "", final = "";

    public static bool IsLetter(char typed) => Letter(typed) is var letter && (IsVowel(letter) || Initials.Contains(letter));

    /// <summary>The letter that a key stands for. Keyboards deliver letters for showing alone or for joining; they are the same to us.</summary>
    static char Letter(char typed) => typed switch
    {
        >= '\u1100' and <= '\u1112' => Initials[typed - '\u1100'],
        >= '\u1161' and <= '\u1175' => Vowels[typed - '\u1161'],
        _ => typed,
    };

    static bool IsVowel(char letter) => Vowels.Contains(letter);

    /// <summary>The syllable in the making, or nothing.</summary>
    public string Syllable
    {
        get
        {
            if (vowel == "") return initial;
            if (initial == "") return $"{Join(vowel)}";
            var last = final == "" ? 0 : Finals.IndexOf(Join(final));
            return $"{(char)('가' + (Initials.IndexOf(initial[0]) * Vowels.Length + Vowels.IndexOf(Join(vowel))) * Finals.Length + last)}";
        }
    }

    /// <returns>The syllable that this letter finished, or nothing.</returns>
    public string Add(char typed)
    {
        var letter = Letter(typed);
        if (IsVowel(letter) ? AddVowel(letter) : AddConsonant(letter)) return "";

        var moves = IsVowel(letter) && final != "";            // "각" and "ㅏ" are "가가"
        var first = moves ? final[^1..] : "";
        if (moves) final = final[..^1];
        var finished = Syllable;
        Clear();
        if (IsVowel(letter)) (initial, vowel) = (first, $"{letter}");
        else initial = $"{letter}";
        return finished;
    }

    bool AddVowel(char letter)
    {
        if (final != "" || vowel != "" && Join(vowel + letter) == 0) return false;
        vowel += letter;
        return true;
    }

    bool AddConsonant(char letter)
    {
        if (initial == "" && vowel == "")
        {
            initial = $"{letter}";
            return true;
        }
        if (initial == "" || vowel == "" || !Finals.Contains(letter) || final != "" && Join(final + letter) == 0) return false;
        final += letter;
        return true;
    }

    /// <summary>Takes back the last letter.</summary>
    /// <returns>Whether there was one.</returns>
    public bool Erase()
    {
        if (final != "") final = final[..^1];
        else if (vowel != "") vowel = vowel[..^1];
        else if (initial != "") initial = "";
        else return false;
        return true;
    }

    public void Clear() => initial = vowel = final = "";

    /// <summary>The letter that one or two become; 0 when two do not go together.</summary>
    static char Join(string letters)
    {
        if (letters.Length == 1) return letters[0];
        if (letters.Length == 2)
            for (var i = 0; i < Pairs.Length; i += 3)
                if (Pairs[i] == letters[0] && Pairs[i + 1] == letters[1]) return Pairs[i + 2];
        return '\0';
    }
}
