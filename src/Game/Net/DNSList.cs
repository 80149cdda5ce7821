using System.Text.Json;

namespace Vantor.Game;

/// <summary>Servers are announced by address; those listed here are reached by their domain instead.</summary>
public sealed class DNSList
{
    sealed record DNSLists(List<DNS>? lists);

    static readonly JsonSerializerOptions format = new() { IncludeFields = true };

    public List<DNS> DNS_LIST { get; } = [];

    /// <summary>The entries of the file; null when it has no list.</summary>
    public static List<DNS>? FromJsonString(string jsonString) =>
        jsonString == "" ? [] : JsonSerializer.Deserialize<DNSLists>(jsonString, format)?.lists;

    /// <summary>The first entry for the address, or an empty one.</summary>
    public DNS GetDNS_Search_By_Address(string address) => DNS_LIST.Find(entry => entry.Address == address) ?? new();

    /// <summary>The first entry for the domain, or an empty one.</summary>
    public DNS GetDNS_Search_By_Domain(string domain) => DNS_LIST.Find(entry => entry.Domain == domain) ?? new();
}
