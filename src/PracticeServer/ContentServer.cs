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
        if (settings is not { Refuse: "", Damage: "", Renew: "", Speed: 0 } || !File.Exists(PathOf(Manifest))) return;
        using var list = Bundle.Open(PathOf(Manifest));
        if (list.Load<BundleManifest>(AssetBundleManager.ManifestAsset) is { } offered) cache.Offer(folder, offered);
    }

    async Task<WebApplication> Start()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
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
        var count = requests.Count(earlier => earlier == name);
        if (!File.Exists(PathOf(name))) call.Response.StatusCode = StatusCodes.Status404NotFound;
        else if (name == settings.Refuse && count <= Refusals) call.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
        else if (settings is { Damage: "", Renew: "", Speed: 0 })            // piece by piece: many who do not listen would fill the memory
        {
            call.Response.ContentLength = new FileInfo(PathOf(name)).Length;
            await call.Response.SendFileAsync(PathOf(name), call.RequestAborted);
        }
        else await Send(call.Response, await Content(name, isFirst: count == 1), call.RequestAborted);
    }

    async Task<byte[]> Content(string name, bool isFirst)
    {
        if (name == settings.Renew) return renewed.Value;
        var content = await File.ReadAllBytesAsync(PathOf(name));
        if (name == settings.Damage && isFirst) content[content.Length / 2] ^= 1;
        return name == Manifest && settings.Renew != "" ? WithNewHash(content) : content;
    }

    byte[] WithNewHash(byte[] manifest) => Change(manifest, bundle =>
    {
        using var stream = bundle.Entries.Single().Open();
        var text = new StreamReader(stream).ReadToEnd();
        stream.SetLength(0);
        stream.Write(Encodings.Utf8.GetBytes(text.Replace(
            $"{BundleManifest.HashOf(File.ReadAllBytes(PathOf(settings.Renew))):x32}", $"{BundleManifest.HashOf(renewed.Value):x32}")));
    });

    static byte[] Change(byte[] bundle, Action<ZipArchive> change)
    {
        var stream = new MemoryStream();
        stream.Write(bundle);
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Update, leaveOpen: true)) change(archive);
        return stream.ToArray();
    }

    async Task Send(HttpResponse response, byte[] content, CancellationToken end)
    {
        const int partsInSecond = 20;
        response.ContentLength = content.Length;
        var part = settings.Speed > 0 ? settings.Speed * 1024 / partsInSecond : content.Length;
        for (var sent = 0; sent < content.Length; sent += part)
        {
            await response.Body.WriteAsync(content.AsMemory(sent, Math.Min(part, content.Length - sent)), end);
            if (settings.Speed > 0) await Task.Delay(1000 / partsInSecond, end);
        }
    }

    string PathOf(string name) => Path.Combine(folder, name);

    public void Dispose() => ((IDisposable)server.Result).Dispose();
}
