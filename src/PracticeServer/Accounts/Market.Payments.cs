using System.Security.Cryptography;
using System.Text;

namespace Vantor.PracticeServer;

/// <summary>Payments of real money that players have received something for.</summary>
sealed partial class Market
{
    /// <summary>Traces of the payments that were paid out: what the store gives for one is a secret.</summary>
    public HashSet<string> PaidOut = [];

    public bool IsPaidOut(string token) => PaidOut.Contains(TraceOf(token));

    public void PayOut(string token) => PaidOut.Add(TraceOf(token));

    static string TraceOf(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
