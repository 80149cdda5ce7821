/*
 * Serves the files of one folder over HTTP to this machine, and can refuse, damage, renew or slow
 * them as the settings say. The constructor only starts the server in the background; reading the
 * address or disposing waits until it runs. Each request goes through Answer, which logs the name,
 * chooses a status or has Content pick the bytes, and leaves the sending to Send. Bytes are
 * altered in memory, so the folder stays as it was built.
 */
using System.Collections.Concurrent;
using System.IO.Compression;
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Vantor.PracticeServer;

/// <summary>Hands out what the content build made, as badly as the settings ask for.</summary>
sealed class ContentServer : IDisposable
{
    const string Place = "/AssetBundle/", Manifest = "Android";
    const int Refusals = 3;

    readonly string folder;
    readonly PracticeSettings settings;
    readonly Task<WebApplication> server;
    /// <summary>
    /// Made once, on first use, and shared: the hash written into the manifest must belong to the
    /// very bytes sent later.
    /// </summary>
    readonly Lazy<byte[]> renewed;
    readonly ConcurrentQueue<string> requests = [];

    /// <param name="folder">The one with the bundles.</param>
    public ContentServer(string folder, PracticeSettings settings)
    {
        (this.folder, this.settings) = (folder, settings);
        renewed = new(() => Change(File.ReadAllBytes(PathOf(settings.Renew)), static bundle => bundle.Comment = "renewed"));
        server = Task.Run(Start);                    // it takes a while, and the game has a window to open
    }

    public IReadOnlyCollection<string> Requests => requests;

    /// <summary>The address before the platform's name and the file's.</summary>
    public string Address => server.Result.Urls.First() + Place;

    /// <summary>Spares a game on this machine the download, unless something is to happen to it.</summary>
    public void HandOver(BundleCache cache)
    {
        // A bundle already in the cache need not be requested, and then no setting could act on
        // it.
        if (settings is not { Refuse: "", Damage: "", Renew: "", Speed: 0 } || !File.Exists(PathOf(Manifest))) return;
        using var list = Bundle.Open(PathOf(Manifest));
        if (list.Load<BundleManifest>(AssetBundleManager.ManifestAsset) is { } offered) cache.Offer(folder, offered);
    }

    async Task<WebApplication> Start()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        // Port 0 lets the system choose a free one, so the address is known only after the start.
        builder.WebHost.UseKestrelCore().ConfigureKestrel(static options => options.Listen(IPAddress.Loopback, 0));
        var application = builder.Build();
        application.Run(Answer);
        await application.StartAsync();
        return application;
    }

    async Task Answer(HttpContext call)
    {
        var name = Path.GetFileName(call.Request.Path.Value!);
        requests.Enqueue(name);
        // The request itself is already in the queue, so the first one counts 1; a refused file
        // fails for counts 1 to 3 and arrives with the fourth.
        var count = requests.Count(earlier => earlier == name);
        if (!File.Exists(PathOf(name))) call.Response.StatusCode = StatusCodes.Status404NotFound;
        else if (name == settings.Refuse && count <= Refusals) call.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
        else
        {
            await using var content = Content(name, isFirst: count == 1);
            await Send(call.Response, content, call.RequestAborted);
        }
    }

    Stream Content(string name, bool isFirst)
    {
        if (name == settings.Renew) return new MemoryStream(renewed.Value);
        // Only the first answer is damaged, so a second try gets the intact file.
        if (name == settings.Damage && isFirst) return new MemoryStream(Damaged(File.ReadAllBytes(PathOf(name))));
        if (name == Manifest && settings.Renew != "") return new MemoryStream(WithNewHash(File.ReadAllBytes(PathOf(name))));
        return File.OpenRead(PathOf(name));
    }

    static byte[] Damaged(byte[] content)
    {
        // Flips one bit and keeps the length: of 10 bytes, the sixth changes.
        content[content.Length / 2] ^= 1;
        return content;
    }

    byte[] WithNewHash(byte[] manifest) => Change(manifest, bundle =>
    {
        using var stream = bundle.Entries.Single().Open();
        var text = new StreamReader(stream).ReadToEnd();
        stream.SetLength(0);
        // Replaces the hash only where the manifest writes it as 32 lowercase hex digits, padded
        // with zeros.
        stream.Write(Encodings.Utf8.GetBytes(text.Replace(
            $"{BundleManifest.HashOf(File.ReadAllBytes(PathOf(settings.Renew))):x32}", $"{BundleManifest.HashOf(renewed.Value):x32}")));
    });

    static byte[] Change(byte[] bundle, Action<ZipArchive> change)
    {
        var stream = new MemoryStream();
        stream.Write(bundle);
        // The archive writes its changes when disposed, so the bytes may be taken only after this
        // block.
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Update, leaveOpen: true)) change(archive);
        return stream.ToArray();
    }

    /// <summary>Sends piece by piece: many who are slow to listen would fill the memory.</summary>
    async Task Send(HttpResponse response, Stream content, CancellationToken end)
    {
        const int partsInSecond = 20, usual = 64 * 1024;         // bytes
        response.ContentLength = content.Length;
        // Speed counts KiB per second: 100 gives parts of 5120 bytes, one every 50 ms.
        var part = new byte[settings.Speed > 0 ? settings.Speed * 1024 / partsInSecond : usual];
        while (await content.ReadAsync(part, end) is > 0 and var size)
        {
            await response.Body.WriteAsync(part.AsMemory(0, size), end);
            if (settings.Speed > 0) await Task.Delay(1000 / partsInSecond, end);
        }
    }

    string PathOf(string name) => Path.Combine(folder, name);

    public void Dispose() => ((IDisposable)server.Result).Dispose();
}
