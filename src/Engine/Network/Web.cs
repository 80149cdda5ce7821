using System.Net;

namespace Vantor.Engine;

/// <summary>Fetches files from web servers. Nothing is tried twice: that is for the caller to decide.</summary>
public static class Web
{
    /// <summary>How long a server may send nothing until the download counts as failed.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Bytes of the largest file that is read into memory: lists and settings are small; anything larger is a mistake or an attack.
    /// </summary>
    const int LargestInMemory = 1024 * 1024;

    /// <summary>Servers on this machine are asked directly: the player's proxy cannot reach them.</summary>
    static readonly HttpClient near = Client(usesProxy: false), far = Client(usesProxy: true);

    static HttpClient Client(bool usesProxy) =>
        new(new HttpClientHandler { AutomaticDecompression = DecompressionMethods.All, UseProxy = usesProxy }) { Timeout = Timeout.InfiniteTimeSpan };

    public static Pending<byte[]> GetBytes(string address) => new(released => Read(address, released));

    public static Pending<string> GetText(string address) =>
        new(async released => Encodings.Utf8.GetString(await Read(address, released)));

    /// <summary>A bundle that is kept in memory only.</summary>
    public static Pending<Bundle> GetBundle(string address) =>
        new(async released => Bundle.Open(FileName(address), await Read(address, released)));

    /// <summary>The part of an address after its last slash.</summary>
    internal static string FileName(string address) => address[(address.LastIndexOf('/') + 1)..];

    static async Task<byte[]> Read(string address, CancellationToken released)
    {
        using var content = new MemoryStream();
        await Copy(address, content, LargestInMemory, released);
        return content.ToArray();
    }

    /// <exception cref="InvalidDataException">More came than allowed.</exception>
    internal static async Task Copy(string address, Stream target, long most, CancellationToken released)
    {
        using var clock = CancellationTokenSource.CreateLinkedTokenSource(released);
        try
        {
            clock.CancelAfter(patience);
            var client = new Uri(address).IsLoopback ? near : far;
            using var answer = await client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, clock.Token);
            answer.EnsureSuccessStatusCode();
            using var body = await answer.Content.ReadAsStreamAsync(clock.Token);
            var buffer = new byte[64 * 1024];
            while (await body.ReadAsync(buffer, clock.Token) is > 0 and var count)
            {
                if ((most -= count) < 0) throw new InvalidDataException($"{address} does not end");
                await target.WriteAsync(buffer.AsMemory(0, count), clock.Token);
                clock.CancelAfter(patience);
            }
        }
        catch (OperationCanceledException) when (!released.IsCancellationRequested)
        {
            throw new TimeoutException($"{address} sent nothing for {patience.TotalSeconds} seconds");
        }
    }
}
