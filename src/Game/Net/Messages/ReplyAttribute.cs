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

    /// <summary>The locks that the reply frees, whatever its result.</summary>
    public Locks Frees { get; init; }

    /// <summary>Whether the player is no longer shown that the server is asked.</summary>
    public bool EndsWait { get; init; }

    /// <summary>
    /// Whether this reply's own locks are freed only after its handler: as a rule they are freed before it, because what it calls sends the next
    /// request.
    /// </summary>
    public bool FreesLate { get; init; }

    /// <summary>A method of <see cref="S02_NETWORK_OBJECT"/> that says of each message whether it frees its locks.</summary>
    public string? FreesIf { get; init; }

    /// <summary>How many numbers that the program does not use follow the fields.</summary>
    public int Unused { get; init; }

    /// <summary>
    /// The values of the first field that belong to this declaration. Messages of one number can have as many declarations as they have forms.
    /// </summary>
    public int[] Sorts { get; init; } = [];
}
