namespace Zolm.Logic.Ui;

/// <summary>Where an item lies. It follows from the parent of its root.</summary>
public enum ItemPlace
{
    /// <summary>In the hand or in flight, or a copy that belongs to no board.</summary>
    Nowhere,

    Board,
    Storage,
    Socket,
}
