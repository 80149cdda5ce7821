/*
 * Holds the palettes of light and matter, one constant set for each hour, from which a landscape
 * takes its colours. Most entries are hexadecimal RGB passed through Color, which comes from the
 * static import of Daylight; Sun and Shade are given as plain vectors, because sunlight may exceed
 * 1 in a channel. Nothing is computed between the sets, so one can be tuned without touching the
 * others.
 */
using static Vantor.ContentArt.Daylight;

namespace Vantor.ContentArt;

/// <summary>The hours at which landscapes are painted.</summary>
static class Hours
{
    /// <summary>
    /// Some relations hold in every set and keep a new one in line: Low is lighter than High, Mist
    /// than MistShade, Rock than DarkRock and Leaf than DarkLeaf. Sun exceeds Shade in each
    /// channel, and Shade is strongest in blue. At Dawn that makes red about 3.4 times as strong in
    /// Sun as in Shade, but blue only 1.4 times, so lit sides turn warm and shaded ones cool. Night
    /// alone has a Sun that is bluest and stays below 1. Only Winter passes Snow; the rest take its
    /// default.
    /// </summary>
    public static readonly Daylight
        Morning = new(
            High: Color(0x4E97B4), Low: Color(0xD3E6DC), Glow: Color(0xFFEFC4), Disc: Color(0xFFFBEC),
            Sun: new(1.38f, 1.20f, 0.86f), Shade: new(0.36f, 0.50f, 0.62f), Mist: Color(0xFBF6E6), MistShade: Color(0x9CC3CC),
            Rock: Color(0xC2B79C), DarkRock: Color(0x5B6A70), Leaf: Color(0x8DB257), DarkLeaf: Color(0x1C4A46)),
        Dawn = new(
            High: Color(0x8DA9B4), Low: Color(0xF4E2C4), Glow: Color(0xF8CB98), Disc: Color(0xD24A2C),
            Sun: new(1.35f, 1.08f, 0.80f), Shade: new(0.40f, 0.46f, 0.58f), Mist: Color(0xFBEBD2), MistShade: Color(0xB2B8BE),
            Rock: Color(0xB4AFA4), DarkRock: Color(0x565E68), Leaf: Color(0x7E9A62), DarkLeaf: Color(0x24443F)),
        Sunrise = new(
            High: Color(0x5F86A8), Low: Color(0xFBD9B0), Glow: Color(0xFFE3A8), Disc: Color(0xFFF6DC),
            Sun: new(1.55f, 1.12f, 0.74f), Shade: new(0.36f, 0.42f, 0.60f), Mist: Color(0xFFEBCD), MistShade: Color(0x9FA6C4),
            Rock: Color(0xB9A48E), DarkRock: Color(0x5C5F70), Leaf: Color(0x7F9A55), DarkLeaf: Color(0x2A4A4C)),
        Night = new(
            High: Color(0x0B1638), Low: Color(0x3F5E90), Glow: Color(0x8FA6C8), Disc: Color(0xF6EDD2),
            Sun: new(0.46f, 0.60f, 0.90f), Shade: new(0.13f, 0.17f, 0.34f), Mist: Color(0x7F93BE), MistShade: Color(0x27375F),
            Rock: Color(0xA7A3B8), DarkRock: Color(0x4A4C68), Leaf: Color(0x5E7C7A), DarkLeaf: Color(0x1C3048)),
        Dusk = new(
            High: Color(0x3A3A74), Low: Color(0xF2B5A0), Glow: Color(0xFFCF96), Disc: Color(0xFFF0D0),
            Sun: new(1.42f, 0.94f, 0.72f), Shade: new(0.34f, 0.36f, 0.60f), Mist: Color(0xF8D2C0), MistShade: Color(0x8478A8),
            Rock: Color(0xA49A9C), DarkRock: Color(0x545068), Leaf: Color(0x9C8A4E), DarkLeaf: Color(0x4A3A40)),
        Blaze = new(
            High: Color(0x3D6480), Low: Color(0xF6C594), Glow: Color(0xFFDC92), Disc: Color(0xFFF4D0),
            Sun: new(1.50f, 1.06f, 0.68f), Shade: new(0.34f, 0.34f, 0.50f), Mist: Color(0xFAD2A4), MistShade: Color(0xA8807C),
            Rock: Color(0xC08A66), DarkRock: Color(0x7A4438), Leaf: Color(0xA88A4A), DarkLeaf: Color(0x54382C)),
        Embers = new(
            High: Color(0x141830), Low: Color(0xB65438), Glow: Color(0xFFA050), Disc: Color(0xFFC078),
            Sun: new(1.35f, 0.66f, 0.38f), Shade: new(0.20f, 0.22f, 0.36f), Mist: Color(0xDE8458), MistShade: Color(0x4A3448),
            Rock: Color(0xA08C84), DarkRock: Color(0x484450), Leaf: Color(0x7A6A50), DarkLeaf: Color(0x2E2C34)),
        Winter = new(
            High: Color(0x7C9CBC), Low: Color(0xE6ECF0), Glow: Color(0xFFF0DC), Disc: Color(0xFFFBF0),
            Sun: new(1.05f, 0.96f, 0.84f), Shade: new(0.46f, 0.54f, 0.68f), Mist: Color(0xF6F6F4), MistShade: Color(0xB0C2D4),
            Rock: Color(0x9A9CA0), DarkRock: Color(0x4A5260), Leaf: Color(0x6E8C7C), DarkLeaf: Color(0x2A4650), Snow: 1);
}
