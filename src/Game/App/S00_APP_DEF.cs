using System.Net;
using System.Text.Json;

namespace Vantor.Game;

/// <summary>What a build of the client is: its version, its switches and where its servers are.</summary>
public static class S00_APP_DEF
{
    public const int mVERSION_VALUE = 1453;
    public const int mLOCATE_PORT = 50001;

    /// <summary>Whether the title scene offers the platform's sign-ins; a desktop has none, so it asks for account and password.</summary>
    public static bool SOCIAL_LOGIN_CHECK => Input.IsPhone;

    /// <summary>Whether assets come from downloaded bundles.</summary>
    public static bool ASSET_BUNDLE_MODE => true;

    /// <summary>Whether the content comes from the live servers, and chat lines pass the filter for bad words.</summary>
    public static bool CDN_LIVE_ADDRESS_CHECK => true;

    public static GameSettings Settings { get; set; } = new();

    public static string LOCATE_DEFAULT_ADDRESS => Settings.Locate;

    public static string STORE_PAGE_ADDRESS => Settings.StorePage;

    /// <summary>The locate server's domain; while it is empty, its address counts.</summary>
    public static string mLOCATE_DOMAIN => "";

    public static string mLOCATE_ADDRESS => LOCATE_DEFAULT_ADDRESS;

    public static DNSList DNSList { get; } = new();

    /// <summary>The address that a server is reached at: its domain's first one, else the address as it is written.</summary>
    /// <exception cref="FormatException">The text is no address.</exception>
    public static async Task<IPAddress?> GetIPAddress(string domain, string defaultIPAddress)
    {
        if (defaultIPAddress == "") return null;
        var address = domain == "" ? IPAddress.Parse(defaultIPAddress) : (await Dns.GetHostAddressesAsync(domain)).FirstOrDefault();
        if (address is null) return null;
        var line = domain == "" ? "domain is null or empty, " : "";
        var mapped = address.MapToIPv6_ForNorn3D(ref line);
        Log.Detail($"{line} ipType : {address.AddressFamily}, \r\n ipAddress : {address}, \r\n mapToIPv6_Norn3D : {mapped}, \r\n ");
        return address;
    }

    public static Task<IPAddress?> FindLocateAddress() => GetIPAddress(mLOCATE_DOMAIN, mLOCATE_ADDRESS);

    /// <summary>Reads which servers are reached by a domain.</summary>
    public static bool ReadDNSConfig()
    {
        DNSList.DNS_LIST.Clear();
        if (Resources.Load<TextFile>("DNS") is not { } file) return false;
        try
        {
            if (DNSList.FromJsonString(file.Text) is not { } entries) return false;
            DNSList.DNS_LIST.AddRange(entries);
            return true;
        }
        catch (JsonException e)
        {
            Log.Failure(e, "Reading the list of server domains");
            return false;
        }
    }
}
