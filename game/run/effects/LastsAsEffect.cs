namespace Zolm.Logic.Ui.Battle;

/// <summary>Lets particles live for as long as the effect around them is shown, which is as long as its skill works.</summary>
public sealed class LastsAsEffect : Component
{
    protected override void OnEnable()
    {
        if (GetComponentInParent<DelayDestroyToPool>() is { } effect) GetComponent<ParticleSystem>()!.Life = new(effect.DelayTime);
    }
}
