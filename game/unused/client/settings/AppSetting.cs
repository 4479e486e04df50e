namespace Zolm.Logic;

public sealed partial class AppSetting
{
    /// <summary>Runs an operation that players must not reach, if the developer tools are on.</summary>
    public static void ForDevelopers(Action operation)
    {
        if (IsEnableDevGmDebug()) operation();
    }
}
