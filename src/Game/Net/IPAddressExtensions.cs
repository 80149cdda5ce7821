using System.Net;
using System.Net.Sockets;

namespace Vantor.Game;

public static class IPAddressExtensions
{
    /// <summary>Writes down which server was reached.</summary>
    internal static void NoteConnection(this IPAddress address, int port) =>
        Log.Detail($"Connect Success, AddressFamily : {address.AddressFamily}, ip : {address}, port : {port} ");

    /// <summary>The address as one of the newer protocol, for the log: connections use the address itself.</summary>
    /// <param name="ref_ToString">Gets a line about each step.</param>
    public static IPAddress? MapToIPv6_ForNorn3D(this IPAddress addr, ref string ref_ToString)
    {
        ref_ToString += $"\nAddressFamily : {addr.AddressFamily}, IP : {addr} ";
        switch (addr.AddressFamily)
        {
            case AddressFamily.InterNetwork:
                var mapped = IPAddress.Parse($"::ffff:{addr}");
                ref_ToString += $"\nIPV4 ({addr}) to IPV6 ({mapped}) ";
                return mapped;
            case AddressFamily.InterNetworkV6:
                ref_ToString += $"\nIPV6 : {addr} ";
                return addr;
            default:
                ref_ToString += "\n";
                return null;
        }
    }
}
