namespace Zolm.Logic.Ui;

/// <summary>The attributes that the player sets out with.</summary>
public sealed class UIPlayerProfile : AttributeSheet;
