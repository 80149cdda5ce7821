using System.Runtime.InteropServices;

namespace Vantor.Engine;

/// <summary>What shaders need of a corner, packed as graphics cards take it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct MeshCorner()
{
    public const int MostBones = 4;

    public Vector3 Position;

    /// <summary>The direction of the surface: three signed bytes, x lowest.</summary>
    public uint Normal;

    public Vector2 TexCoord;

    /// <summary>The place on the light map: two shares of 65535, x lowest.</summary>
    public uint LightCoord;

    /// <summary>Red, green, blue and opacity as bytes, red lowest.</summary>
    public uint Color = uint.MaxValue;

    /// <summary>
    /// Up to four bones as bytes, the strongest lowest, and how much each counts: together 255, or 0 for a corner that follows none.
    /// </summary>
    public uint Bones, Weights;

    public readonly int BoneAt(int place) => (int)(Bones >> place * 8 & 255);

    public readonly int WeightAt(int place) => (int)(Weights >> place * 8 & 255);

    public static uint PackNormal(Vector3 normal)
    {
        var bytes = normal.Normalized() * sbyte.MaxValue;
        return (byte)(sbyte)MathF.Round(bytes.X) | (uint)(byte)(sbyte)MathF.Round(bytes.Y) << 8 | (uint)(byte)(sbyte)MathF.Round(bytes.Z) << 16;
    }

    public static Vector3 UnpackNormal(uint normal) =>
        new Vector3((sbyte)normal, (sbyte)(normal >> 8), (sbyte)(normal >> 16)) / sbyte.MaxValue;

    public static uint PackShares(Vector2 place)
    {
        var shares = Vector2.Clamp(place, Vector2.Zero, Vector2.One) * ushort.MaxValue;
        return (uint)shares.X | (uint)shares.Y << 16;
    }

    public static Vector2 UnpackShares(uint place) => new Vector2((ushort)place, place >> 16) / ushort.MaxValue;

    /// <summary>Lets the corner follow bones. The strongest takes what rounding leaves.</summary>
    public void Follow(Vector4 bones, Vector4 shares)
    {
        Span<(float Share, int Bone)> all =
            [(shares.X, (byte)bones.X), (shares.Y, (byte)bones.Y), (shares.Z, (byte)bones.Z), (shares.W, (byte)bones.W)];
        all.Sort(static (one, other) => other.Share.CompareTo(one.Share));
        (Bones, Weights) = (0, 0);
        var left = 255;
        for (var i = MostBones - 1; i >= 0; i--)
        {
            var share = i == 0 ? left : Math.Min(left, (int)(all[i].Share * 255 + 0.5f));
            if (share == 0) continue;
            left -= share;
            Bones |= (uint)all[i].Bone << i * 8;
            Weights |= (uint)share << i * 8;
        }
    }
}
