/*
 * Checks how Format.Text fills numbers and texts into patterns and how many bytes several
 * encodings need for Korean text.
 */
namespace Vantor.Engine.Tests;

public sealed class FormatTests
{
    /// <summary>
    /// Halves are rounded away from zero, so 2.5 gives 3 and 0.125 gives 0.13. D3 pads whole
    /// numbers, is ignored for text and spoils the pattern for 1.5. If one placeholder cannot be
    /// filled, the whole pattern comes back unchanged.
    /// </summary>
    public static TheoryData<string, object?[], string> Cases => new()
    {
        { "{0:n0} gold, {1}%", [1234567, 0.57f * 100], "1,234,567 gold, 57%" },
        { "{0}", [0.1f + 0.2f], "0.3" },
        { "{0}", [1572864 / 1048576f], "1.5" },
        { "{0:n0} {1:n0} {2:n0}", [0.5, 2.5f, -2.5], "1 3 -3" },
        { "{0:f2}", [0.125], "0.13" },
        { "{0:n0}", [double.PositiveInfinity], "Infinity" },
        { "{0:D3}.prefab {1:D3}", ["Dust", -7], "Dust.prefab -007" },
        { "{0}-{1}", [null, "a"], "-a" },
        { "{0} of {1}", [1], "{0} of {1}" },
        { "50% {", [1], "50% {" },
        { "{name}", [1], "{name}" },
        { "{0:D3}", [1.5f], "{0:D3}" },
    };

    [Theory, MemberData(nameof(Cases))]
    public void Values_are_filled_in_and_a_broken_pattern_stays_as_is(string pattern, object?[] values, string text) =>
        Assert.Equal(text, Format.Text(pattern, values));

    /// <summary>
    /// The syllable takes two bytes in Korean, but in EucKr a single one stands in for it, so with
    /// the A the counts are 3 and 2.
    /// </summary>
    [Theory]
    [InlineData("가나", 4, 4, 4, 6)]
    [InlineData("똠A", 3, 2, 4, 4)]       // a syllable that "euc-kr" does not have
    public void Each_encoding_counts_its_own_bytes(string text, int korean, int eucKr, int utf16, int utf8) =>
        Assert.Equal([korean, eucKr, utf16, utf8],
            new[] { Encodings.Korean, Encodings.EucKr, Encodings.Utf16, Encodings.Utf8 }.Select(x => x.GetByteCount(text)));
}
