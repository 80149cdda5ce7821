namespace Vantor.Game;

/// <summary>What the program asks a server for.</summary>
public interface IRequest : IRecord
{
    static abstract RequestAttribute Declaration { get; }

    /// <summary>Bytes on the wire, its number included.</summary>
    static abstract int Size { get; }
}
