namespace Vantor.ContentBuilder;

/// <summary>The hour at which a landscape is painted.</summary>
/// <param name="High">The sky above, also the shade on water.</param>
/// <param name="Low">The sky at the horizon and the mist.</param>
/// <param name="Glow">The air around the sun or the moon.</param>
sealed record Hour(Vector3 High, Vector3 Low, Vector3 Glow, Vector3 Disc, Vector3 FarInk, Vector3 NearInk)
{
    public static readonly Hour Sunrise = new(
        Color(0xAAB8B8), Color(0xEFE5CF), Color(0xF4CB9C), Color(0xCF4F32), Color(0x8799A2), Color(0x101A21));
    public static readonly Hour Night = new(
        Color(0x121C26), Color(0x6F8087), Color(0x93A3A3), Color(0xF3ECD6), Color(0x3C4E5A), Color(0x05090D));

    static Vector3 Color(uint value) => new Vector3((value >> 16) & 255, (value >> 8) & 255, value & 255) / 255;
}
