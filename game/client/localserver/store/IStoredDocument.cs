namespace Zolm.Logic.Ui.MockServer;

interface IStoredDocument
{
    /// <summary>What it is called in the players' saves. It stays when the class gets another name.</summary>
    static abstract string Key { get; }

    /// <summary>Its values are such that the game can read them. One that isn't sound counts as damaged.</summary>
    bool IsSound { get; }
}
