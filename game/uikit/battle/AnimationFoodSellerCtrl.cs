namespace Zolm.Logic.Ui.Animation;

/// <summary>Lets the food seller walk up to the player on the battlefield.</summary>
public sealed class AnimationFoodSellerCtrl : Component
{
    public Skeleton FoodSeller = null!;

    /// <summary>Walks in from the right in so many seconds, and is then hidden.</summary>
    public void DoAnimationShowUp(float time)
    {
        var player = BWar.Instance.BattlePlayerCtrl.UnitCtrl.FeetPosition;
        FoodSeller.SceneObject.SetActive(true);
        FoodSeller.FacesLeft = true;
        FoodSeller.Play("move", loop: true);
        FoodSeller.Transform.StopTweens();
        FoodSeller.Transform.Position = player + new Vector3(12, 0, -1.5f);
        FoodSeller.Transform.TweenPositionX(player.X + 3, time).Eased(Ease.OutExpo).Then(() => FoodSeller.SceneObject.SetActive(false));
    }

    protected override void OnWake() => FoodSeller.SceneObject.SetActive(false);
}
