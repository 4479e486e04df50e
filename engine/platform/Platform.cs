using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Security.Cryptography.X509Certificates;

namespace Pip.Engine;

/// <summary>What the host tells the game of the device, and does for it. As it stands here it is a device without a window.</summary>
/// <param name="persistentFolder">The folder for the player's data.</param>
public class Platform(string persistentFolder)
{
    readonly List<Uri> openedUrls = [];
    readonly ConcurrentQueue<DeviceNotice> notices = [];

    public static Platform Current => World.Current.Platform;

    public static string ProductName { get; } = typeof(Platform).Assembly.GetCustomAttribute<AssemblyProductAttribute>()!.Product;

    /// <summary>The name of the folder below "Bundles" that holds this kind of device's bundles.</summary>
    public static string BundlePlatform => OperatingSystem.IsMacOS() ? "MacOS" : "Windows";

    public string Version { get; init; } = typeof(Platform).Assembly.GetName().Version!.ToString(3);

    public string PersistentFolder { get; } = Path.GetFullPath(persistentFolder);

    /// <summary>The folder of what ships with the program.</summary>
    public string ShippedFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "data");

    /// <summary>The folder of the bundles that ship with the program.</summary>
    public string ShippedBundles => Path.Combine(ShippedFolder, "Bundles", BundlePlatform);

    /// <summary>The command line.</summary>
    public IReadOnlyList<string> Arguments { get; init; } = [];

    /// <summary>"Chinese", "ChineseTraditional", "English", or the code of another language.</summary>
    public string SystemLanguage { get; init; } = "Chinese";

    /// <summary>Empty where the device has none to give.</summary>
    public string DeviceId { get; init; } = "";

    public string SystemName { get; } = RuntimeInformation.OSDescription;
    public string DeviceModel { get; } = $"Desktop {RuntimeInformation.OSArchitecture}";
    public int ProcessorCount { get; } = Environment.ProcessorCount;
    public int MemoryMegabytes { get; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    public int GraphicsMemoryMegabytes { get; init; }
    public int LargestTextureSize { get; set; }

    public virtual bool IsHeadless => true;

    /// <summary>Without a window, what the wall clock showed when the world began; a test moves it to skip days.</summary>
    public DateTimeOffset StartedAt { get; set; } = DateTimeOffset.Now;

    public virtual DateTimeOffset Now => StartedAt.AddSeconds(World.Current.Clock.RealTime);

    /// <summary>The most frames a second that the host draws; below 1, as many as the screen shows.</summary>
    public int TargetFrameRate { get; set; } = -1;

    public virtual string Clipboard { get; set; } = "";

    /// <summary>Where set, certificates are checked against this root instead of the system's.</summary>
    public X509Certificate2? TrustedRoot { get; init; }

    /// <summary>The one client behind all web requests and web sockets. It sends no cookies and no credentials.</summary>
    public HttpClient Http => field ??= NewHttpClient();

    public bool IsQuitRequested { get; private set; }

    /// <summary>What <see cref="QuitWithError"/> was told.</summary>
    public string? FatalError { get; private set; }

    public bool HasNotice => !notices.IsEmpty;

    /// <summary>From then on, an asset that can't be read is no sign of damage.</summary>
    public bool HasRunOutOfMemory { get; internal set; }

    /// <summary>Without a window, the addresses that a browser would have shown.</summary>
    public IReadOnlyList<Uri> OpenedUrls => openedUrls;

    /// <summary>Keeps a notice until the game can show it, unless one of its kind is waiting already.</summary>
    public void Tell(DeviceTrouble trouble, string detail)
    {
        if (trouble == DeviceTrouble.DamagedAsset && HasRunOutOfMemory) trouble = DeviceTrouble.NoMemory;
        if (!notices.Any(notice => notice.Trouble == trouble)) notices.Enqueue(new DeviceNotice(trouble, detail));
    }

    public DeviceNotice? TakeNotice() => notices.TryDequeue(out var notice) ? notice : null;

    /// <summary>Asks the host to end the program after this frame.</summary>
    public void Quit() => IsQuitRequested = true;

    /// <summary>Quits, and has the host tell the player why: for a game that can't even draw its own words.</summary>
    public void QuitWithError(string message)
    {
        FatalError = message;
        Quit();
    }

    /// <summary>Shows an http or https address in the browser. Anything else could start a program, so it is refused.</summary>
    public bool OpenUrl(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var url) || url.Scheme is not ("http" or "https"))
        {
            EngineLog.Warning("Refused to open an address that is not http or https");
            return false;
        }
        ShowInBrowser(url);
        return true;
    }

    /// <summary>Writes a whole file, on a worker. A secret keeps no older copy, in which one that was deleted would live on.</summary>
    protected internal virtual void Store(string file, byte[] bytes, bool isSecret) =>
        SafeFile.Write(file, bytes, keepPrevious: !isSecret, isSecret);

    protected virtual void ShowInBrowser(Uri url) => openedUrls.Add(url);

    HttpClient NewHttpClient()
    {
        var handler = new SocketsHttpHandler { UseCookies = false, UseProxy = !IsHeadless };
        if (TrustedRoot != null)
        {
            handler.SslOptions.CertificateChainPolicy = new X509ChainPolicy
            {
                TrustMode = X509ChainTrustMode.CustomRootTrust,
                CustomTrustStore = { TrustedRoot },
                RevocationMode = X509RevocationMode.NoCheck, // a root of one's own publishes no lists
            };
        }
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    }
}
