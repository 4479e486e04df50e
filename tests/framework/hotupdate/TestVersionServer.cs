using System.Collections.Concurrent;
using System.Threading;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Hosting;

namespace Pip.Tests;

/// <summary>Serves a folder on loopback, and misbehaves on request.</summary>
public sealed class TestVersionServer : IDisposable
{
    const int SlowPieces = 40;
    const int PauseMilliseconds = 100;

    readonly WebApplication app;
    readonly ConcurrentQueue<string> requests = [];

    public TestVersionServer(string root)
    {
        Folder = Directory.CreateDirectory(Path.Combine(root, "Bundles", Platform.BundlePlatform)).FullName;
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0");
        app = builder.Build();
        app.Run(Answer);
        app.Start();
        Address = app.Urls.Single();
    }

    public enum Fault
    {
        None,
        NotFound,
        WrongBytes,
        CutOff,
        Silence,
        Trickle,
        Slowness,
    }

    public string Address { get; }

    public string Folder { get; }

    /// <summary>The names of the files asked for, in order.</summary>
    public IEnumerable<string> Requests => requests;

    /// <summary>Asked for every request by the file's name, on the server's threads.</summary>
    public Func<string, Fault> FaultFor { get; set; } = _ => Fault.None;

    /// <summary>Otherwise a request for a range of bytes gets the whole file.</summary>
    public bool ServesRanges { get; set; }

    /// <summary>Takes the place of <see cref="FaultFor"/> for a range that is served, and is asked by its first byte.</summary>
    public Func<long, Fault> FaultForRange { get; set; } = _ => Fault.None;

    /// <summary>Puts a file on the server and answers its address.</summary>
    public string Offer(string name, byte[] content)
    {
        File.WriteAllBytes($"{Folder}/{name}", content);
        return UrlOf(name);
    }

    public string UrlOf(string name) => $"{Address}/{AssetManager.GetAssetLookupPath(name)}";

    public void Dispose()
    {
        app.StopAsync(new CancellationToken(canceled: true)).Wait();
        ((IDisposable)app).Dispose();
    }

    async Task Answer(HttpContext context)
    {
        var name = context.Request.Path.Value!.Replace($"/Bundles/{Platform.BundlePlatform}/", "");
        requests.Enqueue(name);
        var range = ServesRanges ? context.Request.GetTypedHeaders().Range?.Ranges.Single() : null;
        var fault = range == null ? FaultFor(name) : FaultForRange(range.From!.Value);
        if (fault == Fault.Silence) await Task.Delay(Timeout.Infinite, context.RequestAborted);
        if (fault == Fault.NotFound || !File.Exists($"{Folder}/{name}"))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        while (fault == Fault.Trickle)
        {
            await context.Response.Body.WriteAsync(new byte[100], context.RequestAborted);
            await Task.Delay(10, context.RequestAborted);
        }

        var bytes = fault == Fault.WrongBytes ? "<html>"u8.ToArray() : File.ReadAllBytes($"{Folder}/{name}");
        if (range != null)
        {
            context.Response.StatusCode = StatusCodes.Status206PartialContent;
            bytes = bytes[(int)range.From!..((int)range.To! + 1)];
        }
        context.Response.ContentLength = bytes.Length;
        if (fault == Fault.Slowness)
        {
            foreach (var piece in bytes.Chunk(bytes.Length / SlowPieces + 1))
            {
                await context.Response.Body.WriteAsync(piece);
                await Task.Delay(PauseMilliseconds);
            }
            return;
        }
        await context.Response.Body.WriteAsync(bytes.AsMemory(0, fault == Fault.CutOff ? bytes.Length / 2 : bytes.Length));
    }
}
