namespace Zolm.Logic.Ui.Battle;

/// <summary>A cell's root: it shows the cell as open, as closed, or as on offer for an advert.</summary>
public sealed class BBackpackGroundGeZiAdvCtrl : Component
{
    public SceneObject bgGeZiGo = null!;
    public SceneObject colliderGo = null!;
    public SceneObject advGo = null!;
    public Button ButtonOpenByAdv = null!;

    /// <summary>On offer, or else open.</summary>
    public void SetGeZiState(bool advEnable) => Show(open: !advEnable, offered: advEnable);

    /// <summary>Closed, or else open.</summary>
    public void SetDisableState(bool disable) => Show(open: !disable, offered: false);

    /// <summary>The advert has been watched.</summary>
    public void OpenGeZiByAdv()
    {
        SetGeZiState(advEnable: false);
        var board = GetComponentInParent<BackPackGeZiManager>()!;
        board.ItemEffectsCtrl.ShowItemNewEffect(Transform.Position);
        board.ShowAllOpenGeZiDecorationDots();
    }

    protected override void OnWake() => ButtonOpenByAdv.OnTap(() => BWar.Instance.EnlargeBagSpaceCtrl?.Show(OpenGeZiByAdv));

    void Show(bool open, bool offered)
    {
        bgGeZiGo.SetActive(open);
        colliderGo.SetActive(open);
        advGo.SetActive(offered);
    }
}
