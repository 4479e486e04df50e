namespace Zolm.Logic.Ui;

/// <summary>The scene above the training's rows: the hero in use hits the straw dummy, and the squire cheers.</summary>
public sealed class TrainingYard : Component
{
    const float LungeDistance = 70;
    const float LungeSeconds = .2f;
    const float ReelDegrees = -24;

    public BattleRoleClassAnimationCtrl Hero = null!;
    public Transform Dummy = null!;
    public SceneObject BlowEffectGo = null!;
    public Skeleton Squire = null!;

    float heroRestingX;

    public void Strike()
    {
        Hero.ShowAttackAnimation();
        Hero.Transform.StopTweens();
        Hero.Transform.TweenAnchoredX(heroRestingX + LungeDistance, LungeSeconds).Eased(Ease.InBack).Then(Land);
    }

    protected override void OnStart()
    {
        heroRestingX = Hero.Transform.AnchoredPosition.X;
        Hero.LoadHeroAvatar(BackpackDataService.ChosenHero.Code);
    }

    void Land()
    {
        Hero.Transform.TweenAnchoredX(heroRestingX, .25f);
        UiUtil.Restart(BlowEffectGo);
        Dummy.StopTweens();
        Dummy.LocalAngle = ReelDegrees;
        Dummy.TweenAngle(0, 1.3f).Eased(Ease.OutElastic);
        Squire.Play("cheer", track: 1);
    }
}
