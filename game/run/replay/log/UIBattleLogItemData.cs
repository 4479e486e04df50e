namespace Zolm.Logic.Ui;

/// <summary>One line of the battle log, and whether it is the own side's. A "[n]" in it stands for a picture.</summary>
public sealed record UIBattleLogItemData(bool me = false, string content = "");
