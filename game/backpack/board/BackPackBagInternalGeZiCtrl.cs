namespace Zolm.Logic.Ui;

/// <summary>Marks a cell inside a bag.</summary>
[Offered]
public sealed class BackPackBagInternalGeZiCtrl : Component;
