namespace zolm.confapi;

public sealed partial class ConfApiManager
{
    public static bool IsInitOK() => hasInit;

    /// <summary>The tables need no fixing up.</summary>
    public void FixupConfData() { }

    /// <summary>Loads the tables one after another.</summary>
    public IEnumerator Init(InitProgressCallback? callback = null)
    {
        if (!Begin(callback)) yield break;
        foreach (var tableType in ConfTableRegistry.LoadList) yield return IELoad(tableType);
    }
}
