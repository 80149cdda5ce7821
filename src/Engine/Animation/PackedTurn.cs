using System.Runtime.Intrinsics;

namespace Vantor.Engine;

/// <summary>A quaternion in half the memory, as finely as model files write it.</summary>
readonly struct PackedTurn
{
    const float Whole = 32768;

    readonly Vector64<short> shares;

    /// <summary>Packs a turn. A share of 1 is out of reach and one of -1 is not, but a turn and its opposite are the same.</summary>
    public PackedTurn(Vector4 turn)
    {
        var shares = Vector4.Round(turn * Whole).AsVector128();
        if (Vector128.GreaterThanAny(shares, Vector128.Create(Whole - 1))) shares = -shares;
        this.shares = Vector128.NarrowWithSaturation(Vector128.ConvertToInt32(shares), default).GetLower();
    }

    public Vector4 Value => Vector128.ConvertToSingle(Vector128.WidenLower(shares.ToVector128())).AsVector4() / Whole;
}
