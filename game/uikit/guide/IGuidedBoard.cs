namespace Zolm.Logic.Ui;

/// <summary>What the guide asks of the screen that holds the backpack.</summary>
public interface IGuidedBoard
{
    /// <summary>The first of the cells that holds an item other than a bag, or -1.</summary>
    int FindOneGeZiWithNotBagItem(int[] geziList);

    /// <summary>Moves the first item on these cells to a cell and an angle.</summary>
    void ForceGeZiItemToSpaceIndexAndJiaoDu(int[] geziList, int[] posAndJiaoDu);
}
