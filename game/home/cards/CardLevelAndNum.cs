namespace Zolm.Logic.Ui;

/// <summary>A level of an attribute card, and the copies that it takes in all.</summary>
public sealed record CardLevelAndNum(int Level, int Num);
