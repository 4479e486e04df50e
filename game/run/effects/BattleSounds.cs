namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// Plays the small sounds of a battle, and leaves out what would make a din of them: however many blows fall,
/// one hears a lively rhythm. It counts in real time, so the speed-up doesn't thicken it.
/// </summary>
public sealed class BattleSounds : Component
{
    /// <summary>The pictures of the items that sound like wood; in the same way the two below. All others ring like a blade.</summary>
    public string[] Wooden = [];

    public string[] Glassy = [];
    public string[] Explosive = [];

    public float SecondsBetweenAny = .09f;
    public float SecondsBetweenSame = .2f;

    readonly Dictionary<string, float> lastPlayedAt = [];
    float anyPlayedAt = float.NegativeInfinity;

    public void PlayHitOf(BackpackItemConf item) => Play(
        Wooden.Contains(item.Icon) ? SoundNames.WoodHit
        : Glassy.Contains(item.Icon) ? SoundNames.GlassHit
        : Explosive.Contains(item.Icon) ? SoundNames.Blast
        : SoundNames.BladeHit);

    /// <summary>A sound that stands out doesn't give way to others, only to itself.</summary>
    public void Play(string sound, bool standsOut = false)
    {
        var now = Time.RealTime;
        if (!standsOut && now - anyPlayedAt < SecondsBetweenAny) return;
        if (now - lastPlayedAt.GetValueOrDefault(sound, float.NegativeInfinity) < SecondsBetweenSame) return;
        lastPlayedAt[sound] = now;

        // A throw is a mere breath, and must not cost a hit its turn.
        if (sound != SoundNames.Thrown) anyPlayedAt = now;
        GameSoundManager.Instance.PlaySfxBattleBackpackItemAttackSound(sound);
    }
}
