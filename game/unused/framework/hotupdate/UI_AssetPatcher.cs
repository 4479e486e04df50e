namespace Zolm.AssetPatch;

/// <summary>A mark for an object that shows the hot update. It does nothing itself.</summary>
public sealed class UI_AssetPatcher : Component;
