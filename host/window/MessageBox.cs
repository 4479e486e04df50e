using System.Text;

namespace Pip.Host;

/// <summary>The system's own message box, for what must be said without the game's window. Each call waits for the answer.</summary>
static unsafe class MessageBox
{
    const int TryAgain = 1;
    const int Quit = 2;

    // On Linux the box may be set in the display server's own fonts, and nothing tells whether those have Chinese.
    static bool HasChinese => !OperatingSystem.IsLinux();

    static string Title => HasChinese ? GameWindow.Title : GameWindow.LatinTitle;

    public static void ShowError(string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, Title, HasChinese ? message : WithoutChinese(message), null);

    /// <summary>Answers whether the player wants another try. Where no box can be shown, nobody does.</summary>
    public static bool OffersToSaveAgain(string cause)
    {
        var message = $"""
            最新的进度还没有存上。是磁盘满了，还是文件夹不能写入？
            Your latest progress is not saved yet. Is the disk full, or the folder locked?

            {cause}
            """;
        fixed (byte* title = Utf8(Title))
        fixed (byte* text = Utf8(HasChinese ? message : WithoutChinese(message)))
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

    static byte[] Utf8(string text) => Encoding.UTF8.GetBytes(text + '\0');
}
