using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>A corner with the precision that models have. Corners that nobody can tell apart become one, and the rest packs well.</summary>
/// <param name="Normal">Signed bytes, x lowest, as are the four <paramref name="Bones"/> and their <paramref name="Shares"/>.</param>
readonly record struct Vertex(Vector3 Position, uint Normal, Vector2 TexCoord, Vector2 LightCoord, uint Color, uint Bones, uint Shares)
{
    /// <summary>
    /// Steps in a metre, in a picture and in a turn: powers of two, so that places of different models that fit each other still do.
    /// </summary>
    const float PlacesInMetre = 8192, PlacesInPicture = 16384, PlacesInTurn = 32768;

    public static Vertex Of(in Corner corner)
    {
        var (bones, shares) = Packed(corner.Bones);
        return new(Rounded(corner.Position), Packed(corner.Normal == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(corner.Normal)),
            Rounded(corner.TexCoord), Rounded(corner.LightCoord), corner.Color.Packed, bones, shares);
    }

    public static Vector3 Rounded(Vector3 place) => Vector3.Round(place * PlacesInMetre) / PlacesInMetre;

    public static Quaternion Rounded(Quaternion turn) => (Vector4.Round(turn.AsVector4() * PlacesInTurn) / PlacesInTurn).AsQuaternion();

    static Vector2 Rounded(Vector2 place) => Vector2.Round(place * PlacesInPicture) / PlacesInPicture;

    static uint Packed(Vector3 normal) => Byte(normal.X) | Byte(normal.Y) << 8 | Byte(normal.Z) << 16;

    static uint Byte(float share) => (byte)(sbyte)MathF.Round(share * sbyte.MaxValue);

    /// <summary>The bones and their shares in bytes. The greatest share takes what is left, so that they still add up to a whole.</summary>
    static (uint Bones, uint Shares) Packed(in BoneShares corner)
    {
        ReadOnlySpan<int> places = [corner.A, corner.B, corner.C, corner.D];
        var (bones, shares, left, greatest) = (0u, 0u, 255u, 0);
        for (var i = 1; i < 4; i++)
            if (corner.Shares[i] > corner.Shares[greatest]) greatest = i;
        for (var i = 0; i < 4; i++)
            if (i != greatest) Put(i, (uint)(corner.Shares[i] * 255 + 0.5f), places);
        Put(greatest, left, places);
        return (bones, shares);

        void Put(int i, uint share, ReadOnlySpan<int> places)
        {
            if (share == 0) return;
            left -= share;
            bones |= (uint)places[i] << i * 8;
            shares |= share << i * 8;
        }
    }
}
