namespace Zolm.Logic.Ui;

/// <summary>What the screens ask about the playable heroes and about the player's own.</summary>
public static class HeroRoster
{
    /// <summary>None before the run's data has come.</summary>
    public static int? CodeInUse => BackpackDataService.HeroInUse?.Code;

    /// <summary>Those that are offered, in the order in which a player meets them.</summary>
    public static List<HeroConf> InOrder =>
    [
        .. HeroConfTable.Instance.List.Where(hero => hero is { OpenFlag: 1, RoleClass: not 0, Appearance: not "" })
            .OrderBy(hero => (hero.UnLockPveStageCode, hero.Quality, hero.Code)),
    ];

    /// <summary>None for a code that is unknown, or a monster's.</summary>
    public static HeroConf? Find(int code) => HeroConfTable.Instance.GetRecord(code) is { RoleClass: not 0 } hero ? hero : null;

    extension(HeroConf hero)
    {
        public string ShownName => LanguageTextManager.GetText(LanguageKeysConst.HeroName(hero.Code)) ?? hero.Name;

        public string ShownDescription => LanguageTextManager.GetText(LanguageKeysConst.HeroDescription(hero.Code)) ?? hero.Description;

        /// <summary>The player's record of the hero. It stays when its last copy has gone into a star.</summary>
        public ProtoItemInfo? Owned => ItemDataService.Instance.GetItem(ItemCategoryConf.Hero, hero.Code);

        public long Copies => hero.Owned?.TotalCount ?? 0;

        public int OwnLevel => hero.Owned?.HeroAttrInfo?.GeneralLevel ?? 0;

        public int OwnStars => hero.Owned?.HeroAttrInfo?.StarLevel ?? 0;

        public HeroGeneralLevelConf? NextLevel => HeroGeneralLevelConfTable.Instance.GetRecord(hero.OwnLevel + 1);

        public HeroStarLevelConf? NextStar => HeroStarLevelConfTable.Instance.GetRecord(hero.Code, hero.OwnStars + 1);

        /// <summary>Whether the player has yet to reach the stage at which the hero is sold.</summary>
        public bool IsLocked => hero.Owned == null && PlayerDataService.GetCurrentMainStageLevel() < hero.UnLockPveStageCode;

        /// <summary>The first stage whose chests bring the hero for nothing; none if no chest does.</summary>
        public int? StageOfChest => BackpackStageConfTable.Instance.List.FirstOrDefault(stage =>
            stage.PassRewards.Concat(stage.PassBigWinRewards).Concat(stage.PassPerfectWinRewards)
                .Any(reward => reward.StartsWith($"{ItemCategoryConf.Hero}:{hero.Code}:", StringComparison.Ordinal)))?.StageCode;

        public string LockedHint => LanguageTextManager.GetText(LanguageKeysConst.ui_text_hero_locked_until, hero.UnLockPveStageCode) ?? "";

        /// <summary>For a card, whose padlock says the rest.</summary>
        public string ShortLockedHint =>
            LanguageTextManager.GetText(LanguageKeysConst.ui_text_hero_locked_until_short, hero.UnLockPveStageCode) ?? "";
    }
}
