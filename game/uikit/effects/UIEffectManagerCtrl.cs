namespace Zolm.Logic.Ui;

/// <summary>Owns the camera of the effects that are drawn over the screens, and the two that show off a shop package.</summary>
public sealed class UIEffectManagerCtrl : Component
{
    static readonly PerWorld<UIEffectManagerCtrl?> instance = new();

    public Transform rootCamera = null!;
    public UIEffectRunLoopCtrl MagicStaffUIEffectCtrl = null!;
    public UIEffectRunLoopCtrl ElectricOrbUIEffectCtrl = null!;

    bool wasShownBeforePackage;

    public static UIEffectManagerCtrl? Instance
    {
        get => instance.Value.OrNull();
        private set => instance.Value = value;
    }

    public Camera camera { get; private set; } = null!;

    bool IsPackageShown => MagicStaffUIEffectCtrl.IsWorking || ElectricOrbUIEffectCtrl.IsWorking;

    public bool IsUIHomeEffectEnableShow() => rootCamera.SceneObject.ActiveInHierarchy;

    public void EnableUIHomeEffectShow() => rootCamera.SceneObject.SetActive(true);

    /// <summary>Hides all that the effect camera draws.</summary>
    public void StopUIHomeEffectShow() => rootCamera.SceneObject.SetActive(false);

    public void BeginShowMagicStaffUIEffect() => BeginPackage(MagicStaffUIEffectCtrl);

    public void StopShowMagicStaffUIEffect() => StopPackage(MagicStaffUIEffectCtrl);

    public void BeginShowElectricOrbUIEffect() => BeginPackage(ElectricOrbUIEffectCtrl);

    public void StopShowElectricOrbUIEffect() => StopPackage(ElectricOrbUIEffectCtrl);

    protected override void OnWake()
    {
        Instance = this;
        camera = rootCamera.GetComponentInChildren<Camera>(includeInactive: true)!;
        SceneObject.KeepAcrossScenes();
    }

    void BeginPackage(UIEffectRunLoopCtrl effect)
    {
        if (!IsPackageShown) wasShownBeforePackage = IsUIHomeEffectEnableShow();
        EnableUIHomeEffectShow();
        effect.BeginShow();
    }

    // The camera also draws the home screen's effects, so it goes back to the state that it was found in.
    void StopPackage(UIEffectRunLoopCtrl effect)
    {
        var wasWorking = effect.IsWorking;
        effect.StopShow(disable: true);
        if (wasWorking && !IsPackageShown && !wasShownBeforePackage) StopUIHomeEffectShow();
    }
}
