namespace Velk.UI;

public abstract partial class UIAssetBase
{
    public bool ReadyToUse => State == UIAssetState.ReadyToUse;
}
