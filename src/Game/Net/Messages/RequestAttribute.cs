namespace Vantor.Game;

/// <summary>
/// Marks what the program asks a server for. On the wire it is the number and then the fields, without a length. How it
/// is written, read and measured is made from the declaration when the program is built.
/// </summary>
/// <param name="opcode">The login server and the zone servers count for themselves, so some numbers exist twice.</param>
[AttributeUsage(AttributeTargets.Struct)]
public sealed class RequestAttribute(int opcode) : Attribute
{
    public int Opcode => opcode;

    public Servers To { get; init; } = Servers.Zone;

    /// <summary>The locks of which none may be set, else the request is refused.</summary>
    public Locks WaitsFor { get; init; }

    /// <summary>The locks that the request sets, until a reply frees them.</summary>
    public Locks Locks { get; init; }

    /// <summary>Whether the player sees that the server is asked, and can touch nothing until it answers.</summary>
    public bool ShowsWait { get; init; }
}

/// <summary>The servers that understand a request.</summary>
[Flags]
public enum Servers { Login = 1, Zone = 2 }
