namespace Vantor.Game;

/// <summary>
/// Marks what a server tells the program, asked or not. On the wire it is the whole length, the number and the fields.
/// How it is read, written and measured, and the way to its handler, is made from the declaration when the program is
/// built.
/// </summary>
/// <param name="handler">The method of <see cref="S02_NETWORK_OBJECT"/> that takes it.</param>
[AttributeUsage(AttributeTargets.Struct)]
public sealed class ReplyAttribute(int opcode, string handler) : Attribute
{
    public int Opcode => opcode;

    public string Handler => handler;

    /// <summary>The locks that it frees, whatever its result.</summary>
    public Locks Frees { get; init; }

    /// <summary>The player is no longer shown that the server is asked.</summary>
    public bool EndsWait { get; init; }

    /// <summary>
    /// Locks are freed before the handler runs, because what it calls sends the next request. This one's come after it.
    /// </summary>
    public bool FreesLate { get; init; }

    /// <summary>A method of <see cref="S02_NETWORK_OBJECT"/> that says of each message whether it frees its locks.</summary>
    public string? FreesIf { get; init; }

    /// <summary>Numbers behind the fields that the program does not use.</summary>
    public int Unused { get; init; }

    /// <summary>What the first field must be. Messages of one number can have as many declarations as they have forms.</summary>
    public int[] Sorts { get; init; } = [];
}
