/*
 * Tries out a fighter by hand: TestLoadRole loads the avatar of hero 1001, and TestAtk starts 20
 * attacks, each after a random wait of up to a second.
 */
namespace ScriptsGame.Util;

public sealed partial class BattleRoleClassAnimationCtrl
{
    /// <summary>Where the attacks of its items begin.</summary>
    public Transform? casterWeaponPoint;

    const int FirstHero = 1001;

    public void TestLoadRole() => LoadHeroAvatar(FirstHero);

    public void TestAtk() => StartTask(Spar());

    IEnumerator Spar()
    {
        yield return null;
        for (var round = 0; round < 20; round++)
        {
            yield return new WaitForSeconds(Chance.ForLooks.Range(0f, 1f));
            ShowAttackAnimation();
            // One of two equally likely draws adds a hit to the attack.
            if (Chance.ForLooks.Range(0, 2) == 0) ShowOnHitAnimation();
        }
    }
}
