using Zolm.Logic;

namespace Pip.Host;

/// <summary>What the player is told when the game has met an error that nobody expected.</summary>
static class Crash
{
    /// <summary>Call it when the progress is saved. The whole error goes to the console and to a file that the answer names.</summary>
    public static HostException Report(Exception error, string dataFolder)
    {
        Console.Error.WriteLine(error);
        if (error.GetBaseException() is DllNotFoundException missing)
        {
            return new HostException($"""
                游戏缺少文件，请重新安装。
                A part of the game is missing. Please install it again.

                {missing.Message.Split(". ")[0]}
                """);
        }

        var reporter = new DesktopCrashReporter(dataFolder);
        reporter.Report(error);
        return new HostException($"""
            游戏出错了，只好停下。你的进度已经保存。
            The game has met an error and had to stop. Your progress is saved.

            错误记录在这里：
            What went wrong is noted here:
            {reporter.ReportFile}
            """);
    }
}
