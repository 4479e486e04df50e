using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;

namespace Pip.Host;

/// <summary>The system's own message box, for what must be said without the game's window. Each call waits for the answer.</summary>
static unsafe partial class MessageBox
{
    const int TryAgain = 1;
    const int Quit = 2;
    const int MostLettersOfLine = 56;

    // On Linux the box may be set in the display server's own fonts, and nothing tells whether those have Chinese.
    static bool HasChinese => !OperatingSystem.IsLinux();

    static string Title => HasChinese ? $"皮普的背包 · {Platform.ProductName}" : Platform.ProductName;

    public static void ShowError(string message)
    {
        try
        {
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, Title, Showable(message), null);
        }
        catch (DllNotFoundException)
        {
            ShowByDesktop(message);
        }
    }

    /// <summary>Answers whether the player wants another try. Where no box can be shown, nobody does.</summary>
    public static bool OffersToSaveAgain(string cause)
    {
        var message = $"""
            最新的进度还没有存上。是磁盘满了，还是文件夹不能写入？
            Your latest progress is not saved yet. Is the disk full, or the folder locked?

            {cause}
            """;
        fixed (byte* title = Utf8(Title))
        fixed (byte* text = Utf8(Showable(message)))
        fixed (byte* tryAgain = Utf8(HasChinese ? "再试一次 Try again" : "Try again"))
        fixed (byte* quit = Utf8(HasChinese ? "放弃进度 Quit anyway" : "Quit anyway"))
        {
            var buttons = stackalloc SDL_MessageBoxButtonData[]
            {
                new() { buttonID = Quit, text = quit },
                new() { buttonID = TryAgain, text = tryAgain, flags = SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT },
            };
            var box = new SDL_MessageBoxData
            {
                flags = SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR,
                title = title,
                message = text,
                numbuttons = 2,
                buttons = buttons,
            };
            int pressed;
            return SDL_ShowMessageBox(&box, &pressed) && pressed == TryAgain;
        }
    }

    /// <summary>The messages say everything twice: this leaves the English lines, with "?" for the Chinese in a path.</summary>
    public static string WithoutChinese(string message) => string.Join('\n', message.Split('\n')
        .Where(line => line is not [>= '\u4E00' and <= '\u9FFF', ..])
        .Select(line => string.Concat(line.Select(letter => letter < '\u2E80' ? letter : '?')))).Trim();

    /// <summary>Breaks the lines that would run off a screen of 800 pixels: X11's box shows each as it is.</summary>
    public static string Broken(string message)
    {
        var broken = new StringBuilder();
        foreach (var line in message.Split('\n'))
        {
            var left = line;
            while (left.Length > MostLettersOfLine)
            {
                var end = left.LastIndexOf(' ', MostLettersOfLine);
                if (end <= 0) end = left.LastIndexOf('/', MostLettersOfLine);
                if (end <= 0) end = MostLettersOfLine;
                broken.Append(left[..end]).Append('\n');
                left = left[end..].TrimStart(' ');
            }
            broken.Append(left).Append('\n');
        }
        return broken.ToString().TrimEnd('\n');
    }

    static string Showable(string message) => HasChinese ? message : Broken(WithoutChinese(message));

    /// <summary>For a game without SDL's library: asks for whatever box the system itself can show.</summary>
    static void ShowByDesktop(string message)
    {
        if (OperatingSystem.IsWindows())
        {
            ShowByWindows(0, message, Title, 0x10);
            return;
        }
        string[][] commands = [["zenity", "--error", "--no-markup", "--text"], ["kdialog", "--error"], ["xmessage", "-center"]];
        foreach (var command in commands)
        {
            try
            {
                Process.Start(command[0], [.. command[1..], Showable(message)]).WaitForExit();
                return;
            }
            catch (Win32Exception)
            {
                // It isn't installed.
            }
        }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowByWindows(nint owner, string text, string title, uint kind);

    static byte[] Utf8(string text) => Encoding.UTF8.GetBytes(text + '\0');
}
