using static Pip.Content.CellForms;

namespace Pip.Content;

/// <summary>Heroes and monsters: their references and ladders, and the numbers without which a battle never ends.</summary>
sealed class UnitCheck : TableCheck
{
    // Monsters come down lanes up to 7.5 units aside, and close fighters stay in theirs.
    const float ShortestHeroRange = 8;

    const int MostStars = 5;

    /// <summary>
    /// A frosty weapon slows by up to 12 % a blow, for good. A boss takes hundreds of them, and must not notice:
    /// pushed away by the hero's revival, he would stand about, out of reach and harmless.
    /// </summary>
    const float LeastHasteOfBoss = 5000;

    protected override void Check()
    {
        foreach (var unit in Each<HeroConf>())
        {
            Field(unit.RoleClass).Code<RoleClass>();
            Field(unit.MonsterLevelDataRef).Row<HeroConf>();
            Field(unit.ActiveSkillCode).Row<SkillConf>();
            Field(unit.OnReviveSkillCode).Row<SkillConf>();
            Field(unit.FragmentItemId).Currency();
            Field(unit.BuyType).UnlessZero().Currency();
            Field(unit.InitItems).Parts("cell:item", cell => cell.Whole().AtLeast(0), BackpackItem);
            Field(unit.SubClassItem).UnlessZero().Row<BackpackItemConf>();
            Field(unit.SubRoleClassDisplayItems).Row<BackpackItemConf>();
            Field(unit.HeadIcon).Must(icon => icon == unit.Appearance, "is the head of another");
            Field(unit.CardBigImage).Must(icon => icon == unit.Appearance, "shows another");
            Field(unit.UnLockPveStageCode).UnlessZero().Row<BackpackStageConf>();
        }
        foreach (var hero in Each<HeroConf>(unit => unit.SubCategory == HeroCategory.Hero))
        {
            Field(hero.InitHp).Above(0);
            Field(hero.AttackRange).AtLeast(ShortestHeroRange);
            if (hero.BuyType > 0) Field(hero.BuyPrice).AtLeast(1);
        }
        var bosses = Tables.Rows<BackpackStageConf>().Select(stage => stage.BossMonsterId).ToHashSet();
        foreach (var monster in Each<HeroConf>(unit => unit.SubCategory == HeroCategory.Monster))
        {
            var isBoss = bosses.Contains($"{monster.Code}");
            Field(monster.InitPlayerAttrs).Holds(!isBoss || IsHasty(monster), "lets frost stop a boss");
            Field(monster.IgnoreCtrl).Holds(!isBoss || monster.IgnoreCtrl == 1, "lets spells throw a boss about");
            Field(monster.InitHp).Above(0);
            Field(monster.InitDodge).Holds(monster.InitDodge < 100, "lets nobody hit it");
            Field(monster.InitMoveSpeed).Above(0);
            Field(monster.AttackRange).Above(0);
            Field(monster.InitAttackCooltime).Above(0);
            Field(monster.AttackAnimationName).Required().Must(name => name == "attack", "must be \"attack\"");
        }
        foreach (var growth in Each<HeroLittleMonsterLevelGrowConf>())
        {
            Field(growth.HeroMonsterCode).Row<HeroConf>();
            Field(growth.Dodge).Holds(growth.Dodge < 100, "lets nobody hit it");
        }
        foreach (var monster in Tables.Rows<HeroLittleMonsterLevelGrowConf>().GroupBy(growth => growth.HeroMonsterCode))
            NeedLadder<HeroLittleMonsterLevelGrowConf>(monster.Select(growth => growth.Level), owner: monster.Key);

        NeedLadder<HeroGeneralLevelConf>(Tables.Rows<HeroGeneralLevelConf>().Select(level => level.Level));
        foreach (var level in Each<HeroGeneralLevelConf>()) Field(level.AddPlayerAttrs).Parts("attribute:value", HeroBonusCode, FromOne);
        foreach (var stars in Tables.Rows<HeroStarLevelConf>().GroupBy(star => star.HeroCode, star => star.StarLevel))
            NeedLadder<HeroStarLevelConf>(stars, owner: stars.Key);
        foreach (var star in Each<HeroStarLevelConf>())
        {
            Field(star.HeroCode).Row<HeroConf>();
            Field(star.StarLevel).Must(level => int.Parse(level) <= MostStars, $"has no place: a hero shows {MostStars} stars");
            Field(star.AddPlayerAttrs).Parts("attribute:value", HeroBonusCode, FromOne);
        }
    }

    static bool IsHasty(HeroConf boss) => boss.InitPlayerAttrs.Any(
        bonus => bonus is { Attr: BattleAttr.BattleAttrSpeedUpMoveSpeedPercentage, Value: >= LeastHasteOfBoss });

    // Levels and stars number their attributes differently from every other table, and a run counts only these two.
    static void HeroBonusCode(Cell cell) =>
        cell.Must(code => code is "5" or "7", "is neither life (5) nor damage (7), so it would be shown and do nothing");
}
