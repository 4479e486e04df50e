namespace Zolm.Logic.Ui.MockServer;

interface IStoredDocument
{
    /// <summary>Its values are such that the game can read them. One that isn't sound counts as damaged.</summary>
    bool IsSound { get; }
}
