using System.Security.Cryptography;
using System.Text;

namespace Vantor.PracticeServer;

/// <summary>Payments of real money that players have received something for.</summary>
sealed partial class Market
{
    /// <summary>What the store gives for a payment is a secret, so only its traces are kept.</summary>
    public HashSet<string> PaidOut = [];

    public bool IsPaidOut(string token) => PaidOut.Contains(TraceOf(token));

    public void PayOut(string token) => PaidOut.Add(TraceOf(token));

    static string TraceOf(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
