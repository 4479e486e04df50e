namespace Zolm.Logic.Ui.Battle;

/// <summary>The sound of an effect, heard each time that is played on the battlefield.</summary>
public sealed class EffectSound : Component
{
    /// <summary>One of the <see cref="SoundNames"/>.</summary>
    public string Sound = "";

    /// <summary>Is heard even in the thick of a fight.</summary>
    public bool StandsOut;

    protected override void OnTemplateLoaded()
    {
        if (!typeof(SoundNames).GetFields().Any(name => Sound.Equals(name.GetValue(null))))
            throw new InvalidDataException($"\"{Sound}\" is no sound");
    }

    protected override void OnEnable() => BWarSceneCtrl.Instance.OrNull()?.OnHitEffectCtrl.Sounds.Play(Sound, StandsOut);
}
