namespace Zolm.Logic.Ui.Animation;

/// <summary>Lets its object rattle now and then, as if something wanted to get out.</summary>
public sealed class Rattling : Component
{
    const float Period = 1.8f;
    const float RattleSeconds = .55f;
    const float Degrees = 9;
    const float SwingsPerSecond = 8;

    float phase;

    protected override void OnEnable() => phase = Chance.ForLooks.Range(0, Period);

    protected override void OnUpdate()
    {
        phase = (phase + Time.DeltaTime) % Period;
        var strength = phase < RattleSeconds ? float.SinPi(phase / RattleSeconds) : 0;
        Transform.LocalAngle = Degrees * strength * float.SinPi(2 * SwingsPerSecond * phase);
        Transform.LocalScale = new Vector3(1 + .1f * strength);
    }
}
