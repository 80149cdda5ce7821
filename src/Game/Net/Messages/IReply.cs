namespace Vantor.Game;

/// <summary>What a server tells the program.</summary>
public interface IReply : IRecord
{
    static abstract ReplyAttribute Declaration { get; }

    /// <summary>Bytes on the wire, its length and number included.</summary>
    static abstract int Size { get; }
}
