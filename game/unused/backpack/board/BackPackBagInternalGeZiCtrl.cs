namespace Zolm.Logic.Ui;

/// <summary>Marks a cell inside a bag.</summary>
public sealed class BackPackBagInternalGeZiCtrl : Component;
