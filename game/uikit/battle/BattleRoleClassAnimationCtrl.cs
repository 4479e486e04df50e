namespace ScriptsGame.Util;

/// <summary>A hero among screen elements: it stands, strikes, and flashes pink when it is struck.</summary>
public sealed partial class BattleRoleClassAnimationCtrl : Component
{
    const string UsualAttack = "attack";

    static readonly Color HitColor = new(1, .6f, .6f, 1);

    public Skeleton Skeleton = null!;

    string attackAnimationName = UsualAttack;

    /// <summary>An unknown hero, or one without a figure, leaves the one that is shown.</summary>
    public void LoadHeroAvatar(int heroId)
    {
        if (HeroConfTable.Instance.GetRecord(heroId) is not { Appearance: not "" } hero) return;
        attackAnimationName = hero.AttackAnimationName == "" ? UsualAttack : hero.AttackAnimationName;
        HeroAvatar.Load(Skeleton, hero);
    }

    public void ShowAttackAnimation() => Skeleton.Play(attackAnimationName);

    public void ShowOnHitAnimation()
    {
        Skeleton.StopTweens();
        Skeleton.Color = Color.White;
        Skeleton.TweenColor(HitColor, .1f).Looped(2, backAndForth: true);
    }

    protected override void OnWake() => Skeleton.Ended += name =>
    {
        if (name == attackAnimationName) Skeleton.Play(HeroAvatar.Stand, loop: true);
    };
}
