using System.Net;
using System.Net.Sockets;

namespace Vantor.Engine.Tests;

/// <summary>A small web server on this machine. It hands out what a test puts in and notes what is asked for.</summary>
sealed class TestServer : IDisposable
{
    readonly HttpListener listener;

    public TestServer()
    {
        do (listener, Address) = Open(FreePort());
        while (!listener.IsListening);
        _ = Serve();
    }

    static int FreePort()
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        return ((IPEndPoint)free.LocalEndpoint).Port;
    }

    /// <returns>One that does not listen when another program has just taken the port.</returns>
    static (HttpListener Listener, string Address) Open(int port)
    {
        var (listener, address) = (new HttpListener(), $"http://127.0.0.1:{port}/");
        listener.Prefixes.Add(address);
        try { listener.Start(); }
        catch (HttpListenerException) { }
        return (listener, address);
    }

    public string Address { get; }

    public Dictionary<string, byte[]> Files { get; } = [];

    public List<string> Requests { get; } = [];

    /// <summary>Files of this name are begun and never finished.</summary>
    public string? Stuck { get; set; }

    async Task Serve()
    {
        while (listener.IsListening) _ = Answer(await listener.GetContextAsync());       // whoever hangs up ends his own call alone
    }

    async Task Answer(HttpListenerContext call)
    {
        var name = call.Request.Url!.AbsolutePath[1..];
        Requests.Add(name);
        if (name == Stuck)
        {
            call.Response.ContentLength64 = 100;
            await call.Response.OutputStream.WriteAsync(new byte[10]);
            return;
        }
        if (Files.TryGetValue(name, out var content)) await call.Response.OutputStream.WriteAsync(content);
        else call.Response.StatusCode = 404;
        call.Response.Close();
    }

    public void Dispose() => listener.Close();
}
