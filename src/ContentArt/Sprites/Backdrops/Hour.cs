namespace Vantor.ContentArt;

/// <summary>The hour and the weather in which a landscape is painted.</summary>
/// <param name="High">The sky above, also the shade on water.</param>
/// <param name="Low">The sky at the horizon and the mist.</param>
/// <param name="Glow">The air around the sun or the moon.</param>
/// <param name="Snow">How much of it lies on the mountains, up to 1. Some of it still falls.</param>
sealed record Hour(Vector3 High, Vector3 Low, Vector3 Glow, Vector3 Disc, Vector3 FarInk, Vector3 NearInk, float Snow = 0)
{
    public static readonly Hour Sunrise = new(
        Color(0xAAB8B8), Color(0xEFE5CF), Color(0xF4CB9C), Color(0xCF4F32), Color(0x8799A2), Color(0x101A21));
    public static readonly Hour Morning = new(
        Color(0x86A8A6), Color(0xE6EDDF), Color(0xF8F3D6), Color(0xFFFBEA), Color(0x789898), Color(0x0E201F));
    public static readonly Hour Evening = new(
        Color(0x6F6580), Color(0xF0C6A0), Color(0xF7A468), Color(0xD8442A), Color(0x8C7084), Color(0x1B1220));
    public static readonly Hour Night = new(
        Color(0x0E1A2E), Color(0x64809A), Color(0x98AEB2), Color(0xF6EDD2), Color(0x34506A), Color(0x040A14));
    public static readonly Hour Winter = new(
        Color(0x8C99A6), Color(0xE4E6E6), Color(0xEFEAE0), Color(0xF7F1E4), Color(0x8492A0), Color(0x18212B), Snow: 1);

    static Vector3 Color(uint value) => new Vector3((value >> 16) & 255, (value >> 8) & 255, value & 255) / 255;
}
