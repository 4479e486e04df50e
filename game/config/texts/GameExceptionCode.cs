namespace zolm.confapi;

/// <summary>An error that a server can report; one with a row is shown as <see cref="LanguageKeysConst.Error"/>.</summary>
public sealed partial class GameExceptionCode : KeyAbleConf<int>
{
    public int Code;

    // Part of the file's form, but without effect on the game.
    public string Name = "";
    public string Message = "";
    public int UserReloginFlag;
    public int PopHintWindow;
    public string PopHintColor = "";
    public string Comment = "";

    public override int GetConfKey() => Code;
}

public sealed class GameExceptionCodeTable : ConfTable<GameExceptionCodeTable, int, GameExceptionCode>;
