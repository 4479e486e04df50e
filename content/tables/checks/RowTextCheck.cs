namespace Pip.Content;

/// <summary>Every text key that the game forms from a row has a text.</summary>
sealed class RowTextCheck : TableCheck
{
    HashSet<string> keys = [];

    protected override void Check()
    {
        keys = TextMaker.KeysIn(Tables.Assets);

        // An error without a row is shown as unknown, whatever the texts hold.
        var errorCodes = typeof(GameExceptionCode).GetFields().Where(field => field.IsLiteral);
        NeedRows<GameExceptionCode>(errorCodes.Select(code => code.GetValue(null)!));
        foreach (var item in Each<BackpackItemConf>())
        {
            Need(Field(item.Id), LanguageKeysConst.BackpackItemName(item.Id));
            if (item.Description != "") Need(Field(item.Description), LanguageKeysConst.BackpackItemDescription(item.Id));
        }
        foreach (var skill in Each<SkillConf>(skill => skill.SkillCategory != BattleSkillCategory.Internal))
            Need(Field(skill.Code), LanguageKeysConst.SkillName(skill.Code), LanguageKeysConst.SkillDescription(skill.Code));
        foreach (var item in Each<ItemConf>())
            Need(Field(item.Code), LanguageKeysConst.ItemName(item.Code), LanguageKeysConst.ItemDescription(item.Code));
        foreach (var card in Each<BattleAttrCardConf>())
            Need(Field(card.AttrId), LanguageKeysConst.CardDescription(card.AttrId), LanguageKeysConst.AttributeName(card.AttrId));
        foreach (var step in Each<BattleAttrTrainUnlockConf>())
            Need(Field(step.UnlockOpenAttrs), step.UnlockOpenAttrs.Select(LanguageKeysConst.AttributeName));
        foreach (var stage in Each<BackpackStageConf>()) Need(Field(stage.StageCode), LanguageKeysConst.StageName(stage.StageCode));
        foreach (var offer in Each<PayItemConf>())
            Need(Field(offer.Id), LanguageKeysConst.PayItemTitle(offer.Id), LanguageKeysConst.PayItemDescription(offer.Id));
        foreach (var error in Each<GameExceptionCode>()) Need(Field(error.Code), LanguageKeysConst.Error(error.Code));
        foreach (var feature in Each<NewFunctionOpenConf>())
        {
            Need(Field(feature.FunctionKey), LanguageKeysConst.FunctionName(feature.FunctionKey));
            if (feature.DisableDescription != "")
                Need(Field(feature.DisableDescription), LanguageKeysConst.FunctionClosedHint(feature.FunctionKey));
        }
        CheckTranslations();
    }

    void CheckTranslations()
    {
        foreach (var hero in Each<HeroConf>(unit => unit.SubCategory == HeroCategory.Hero))
            Need(Field(hero.Code), LanguageKeysConst.HeroName(hero.Code), LanguageKeysConst.HeroDescription(hero.Code));
        foreach (var mail in Each<MailConf>())
            Need(Field(mail.TemplateId), LanguageKeysConst.MailTitle(mail.TemplateId), LanguageKeysConst.MailContent(mail.TemplateId));
        foreach (var step in Each<BattleAttrTrainUnlockConf>(step => step.Description != ""))
            Need(Field(step.Description), LanguageKeysConst.TrainUnlockDescription(step.TrainAttrGroup, step.UnlockLevel));
        foreach (var notice in Each<SystemNoticeConf>()) Need(Field(notice.Content), LanguageKeysConst.Notice(notice.Id));
        foreach (var tip in Each<BackpackShopValueableTipsConf>()) Need(Field(tip.Tips), LanguageKeysConst.ShopTip(tip.Id));
    }

    void Need(Cell cell, params IEnumerable<string> needed)
    {
        foreach (var key in needed) cell.Holds(keys.Contains(key), $"there is no text {key}");
    }
}
