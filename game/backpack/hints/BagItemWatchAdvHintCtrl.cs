namespace Zolm.Logic.Ui.Battle;

/// <summary>The badge on an item that is to be had for an advert.</summary>
public sealed class BagItemWatchAdvHintCtrl : Component
{
    /// <summary>What the badge is called below its item.</summary>
    public const string ObjectName = "advhint";

    public Transform advIconTransform = null!;

    /// <summary>Lies down on the item, with the icon on its upper edge.</summary>
    public void SetBelongsToBagItem(Transform parentTransform)
    {
        Transform.SetParent(parentTransform, keepWorldPlacement: false);
        Transform.Position = parentTransform.Position;
        Transform.Size = parentTransform.Size;
        advIconTransform.AnchoredPosition = advIconTransform.AnchoredPosition with { Y = parentTransform.Height / 2 };
        SceneObject.Name = ObjectName;
        SceneObject.SetActive(true);
    }
}
