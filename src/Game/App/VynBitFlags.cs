namespace Vantor.Game;

/// <summary>32 switches in one number.</summary>
public struct VynBitFlags
{
    public int Val { get; private set; }

    public void Set(int flag) => Val |= flag;

    public void Unset(int flag) => Val &= ~flag;

    /// <summary>Whether every bit of the flag is set.</summary>
    public readonly bool IsSet(int flag) => (Val & flag) == flag;

    public void Clear() => Val = 0;
}
