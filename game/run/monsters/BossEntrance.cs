/*
 * Play calls the boss out by sound and text, then lifts its avatar alone and drops it back to its
 * local zero, so the unit itself keeps its place throughout. When the fall ends, Land moves the
 * dust there, shakes the camera and lets the squashed figure spring back.
 */
namespace Zolm.Logic.Ui.Battle;

/// <summary>The boss drops from the sky, the ground shakes, and its name is called out. It can be hit all the while.</summary>
public sealed class BossEntrance : Component
{
    const float DropHeight = 16;
    const float DropSeconds = .45f;
    const float QuakeSeconds = .5f;

    public SceneObject Dust = null!;

    public void Play(BUnitCtrl boss)
    {
        GameSoundManager.Instance.PlaySfxBossShowUp();
        var name = LanguageTextManager.GetText(LanguageKeysConst.HeroName(boss.GetHeroConf()!.Code));
        var call = LanguageTextManager.GetText(LanguageKeysConst.ui_text_battle_boss_arrives, name);
        BWar.Instance.DangerHintCtrl.ShowHintAnimation(call, DangerHintCtrl.Red);

        var figure = boss.Avatar.Transform;
        figure.LocalPosition = new Vector3(0, DropHeight, 0);
        figure.TweenLocalPosition(Vector3.Zero, DropSeconds).Eased(Ease.InQuad).Then(() => Land(figure));
    }

    protected override void OnDisable() => Dust.SetActive(false);

    void Land(Transform figure)
    {
        Dust.SetActive(false);
        Dust.Transform.Position = figure.Position;
        Dust.SetActive(true);
        BattleCameraCtrl.Instance.Shake(QuakeSeconds);

        // Read before the squash, so that the figure springs back to its own size, whatever that
        // is.
        var standing = figure.LocalScale;
        figure.LocalScale = standing * new Vector3(1.3f, .62f, 1);
        figure.TweenScale(standing, .7f).Eased(Ease.OutElastic);
    }
}
