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
    }

    public string Address { get; }

    public string Folder { get; }

    /// <summary>The names of the files asked for, in order.</summary>
    public IEnumerable<string> Requests => requests;

    /// <summary>Asked for every request by the file's name, on the server's threads.</summary>
    public Func<string, Fault> FaultFor { get; set; } = _ => Fault.None;

    public void Dispose()
    {
        app.StopAsync(new CancellationToken(canceled: true)).Wait();
        ((IDisposable)app).Dispose();
    }

    async Task Answer(HttpContext context)
    {
        var name = context.Request.Path.Value!.Replace($"/Bundles/{Platform.BundlePlatform}/", "");
        requests.Enqueue(name);
        var fault = FaultFor(name);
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
        context.Response.ContentLength = bytes.Length;
        await context.Response.Body.WriteAsync(bytes.AsMemory(0, fault == Fault.CutOff ? bytes.Length / 2 : bytes.Length));
    }
}
