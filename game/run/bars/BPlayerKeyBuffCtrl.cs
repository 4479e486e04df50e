namespace Zolm.Logic.Ui.Battle;

/// <summary>The hero's counters of shield and gained attack, and the numbers of his healing.</summary>
public sealed partial class BPlayerKeyBuffCtrl : BHeroKeyBuffCtrl
{
    const float AttackPulse = 1.2f;

    public Digits TextAtkVal = null!;
    public SceneObject AtkGo = null!;
    public AnimationRecoverHpHintCtrl recoverHpGo = null!;
    public Transform recoverHpRootTransform = null!;

    /// <summary>Heals in quick succession take these places in turn, so that each can be read. There are never more at a time.</summary>
    public Vector2[] HealPlaces = [Vector2.Zero];

    readonly List<AnimationRecoverHpHintCtrl> healNumbers = [];
    int nextPlace;

    public void SetInitAtkVal(int val) => Count(AtkGo, TextAtkVal, val);

    public void RefreshAtkVal(int val) => Count(AtkGo, TextAtkVal, val, AttackPulse);

    public void ShowRecoverHpEffect(int val)
    {
        if (val <= 0) return;
        if (nextPlace == healNumbers.Count) healNumbers.Add(recoverHpGo.CopyTo(recoverHpRootTransform));
        healNumbers[nextPlace].Transform.AnchoredPosition = HealPlaces[nextPlace];
        healNumbers[nextPlace].ShowRecoverHpValEffect(val);
        nextPlace = (nextPlace + 1) % HealPlaces.Length;
    }

    protected override void OnWake()
    {
        base.OnWake();
        SetInitAtkVal(0);
        BWar.Instance.PlayerKeyBuffCtrl = this;
    }
}
