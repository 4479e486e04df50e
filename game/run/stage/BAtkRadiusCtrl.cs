namespace Zolm.Logic.Ui.Battle;

/// <summary>A ring on the ground that shows how far a kind of tower reaches. At a scale of 1 its radius is a metre.</summary>
public sealed class BAtkRadiusCtrl : Component
{
    public Visual sprite = null!;

    public void ShowAtkRadius(float range)
    {
        Transform.LocalScale = new Vector3(range);
        sprite.SceneObject.SetActive(true);
    }

    public void HideAtkRadius() => sprite.SceneObject.SetActive(false);
}
