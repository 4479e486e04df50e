namespace Pip.Content;

/// <summary>Every text key that the game forms from a row has a text.</summary>
sealed class RowTextCheck : TableCheck
{
    Dictionary<string, string> chineseByKey = [];

    public override bool ReadsOnlyTables => false;

    protected override void Check()
    {
        chineseByKey = TextMaker.ChineseIn(Tables.Assets);

        // An error without a row is shown as unknown, whatever the texts hold.
        var errorCodes = typeof(GameExceptionCode).GetFields().Where(field => field.IsLiteral);
        NeedRows<GameExceptionCode>(errorCodes.Select(code => code.GetValue(null)!));
        foreach (var item in Each<BackpackItemConf>())
        {
            Need(Field(item.Id), LanguageKeysConst.BackpackItemName(item.Id));
            if (item.Description != "") Need(Field(item.Description), LanguageKeysConst.BackpackItemDescription(item.Id));
        }
        foreach (var item in Each<ItemConf>())
            Need(Field(item.Code), LanguageKeysConst.ItemName(item.Code), LanguageKeysConst.ItemDescription(item.Code));
        foreach (var card in Each<BattleAttrCardConf>())
            Need(Field(card.AttrId), LanguageKeysConst.CardDescription(card.AttrId), LanguageKeysConst.AttributeName(card.AttrId));
        foreach (var step in Each<BattleAttrTrainUnlockConf>())
            Need(Field(step.UnlockOpenAttrs), step.UnlockOpenAttrs.Select(LanguageKeysConst.AttributeName));
        foreach (var stage in Each<BackpackStageConf>())
        {
            Need(Field(stage.StageCode), LanguageKeysConst.StageName(stage.StageCode), LanguageKeysConst.StageAdvice(stage.StageCode));
            if (stage.BossMonsterId != "") Need(Field(stage.BossMonsterId), LanguageKeysConst.StageBossAdvice(stage.StageCode));
        }
        foreach (var offer in Each<PayItemConf>())
            Need(Field(offer.Id), LanguageKeysConst.PayItemTitle(offer.Id), LanguageKeysConst.PayItemDescription(offer.Id));
        foreach (var error in Each<GameExceptionCode>()) Need(Field(error.Code), LanguageKeysConst.Error(error.Code));
        foreach (var feature in Each<NewFunctionOpenConf>())
        {
            Need(Field(feature.FunctionKey), LanguageKeysConst.FunctionName(feature.FunctionKey));
            if (feature is { AutoTrigger: 1, FunctionOpenUIName: "" })
                Need(Field(feature.AutoTrigger), LanguageKeysConst.FunctionMeaning(feature.FunctionKey));
            if (feature.DisableDescription != "")
                Need(Field(feature.DisableDescription), LanguageKeysConst.FunctionClosedHint(feature.FunctionKey));
        }
        foreach (var skill in Each<SkillConf>(skill => skill.SkillCategory != BattleSkillCategory.Internal))
            Need(Field(skill.Code), LanguageKeysConst.SkillName(skill.Code), LanguageKeysConst.SkillDescription(skill.Code));
        foreach (var hero in Each<HeroConf>(unit => unit.SubCategory == HeroCategory.Hero))
            Need(Field(hero.Code), LanguageKeysConst.HeroName(hero.Code), LanguageKeysConst.HeroDescription(hero.Code));
        foreach (var monster in Each<HeroConf>(unit => unit.SubCategory == HeroCategory.Monster))
            Need(Field(monster.Code), LanguageKeysConst.HeroName(monster.Code));
        foreach (var mail in Each<MailConf>())
            Need(Field(mail.TemplateId), LanguageKeysConst.MailTitle(mail.TemplateId), LanguageKeysConst.MailContent(mail.TemplateId));
        foreach (var step in Each<BattleAttrTrainUnlockConf>(step => step.UnlockLevel > 0))
            Need(Field(step.UnlockLevel), LanguageKeysConst.TrainUnlockDescription(step.TrainAttrGroup, step.UnlockLevel));
        foreach (var notice in Each<SystemNoticeConf>()) Need(Field(notice.Id), LanguageKeysConst.Notice(notice.Id));
        foreach (var tip in Each<BackpackShopValueableTipsConf>()) Need(Field(tip.Id), LanguageKeysConst.ShopTip(tip.Id));

        Differ(Tables.ItemChains().Select(levels => levels[0]), item => LanguageKeysConst.BackpackItemName(item.Id));
        Differ(Tables.Rows<ItemConf>(), item => LanguageKeysConst.ItemName(item.Code));
        Differ(Tables.Rows<BackpackStageConf>(), stage => LanguageKeysConst.StageName(stage.StageCode));
        var cards = Tables.Rows<SkillConf>().Where(skill => skill.SkillCategory != BattleSkillCategory.Internal);
        foreach (var shelf in cards.GroupBy(skill => (skill.SkillCategory, skill.Quality)))
            Differ(shelf, skill => LanguageKeysConst.SkillName(skill.Code));
    }

    /// <summary>Of those that lie side by side, no two have one name.</summary>
    void Differ<TRow>(IEnumerable<TRow> rows, Func<TRow, string> nameOf) where TRow : KeyAbleConf
    {
        var named = rows.DistinctBy(nameOf).Where(row => chineseByKey.ContainsKey(nameOf(row)));
        foreach (var alike in named.GroupBy(row => chineseByKey[nameOf(row)]))
            foreach (var row in alike.Skip(1))
                Field(row, nameOf(row), alike.Key).Complain($"row {alike.First().KeyText} is called {alike.Key}, too");
    }

    void Need(Cell cell, params IEnumerable<string> needed)
    {
        foreach (var key in needed) cell.Holds(chineseByKey.ContainsKey(key), $"there is no text {key}");
    }
}
