using ScriptsGame.Util;
using Zolm.Logic.Ui;

namespace Pip.Content;

/// <summary>Backpack items: their shapes, chains and references, and the numbers without which a battle hangs.</summary>
sealed class ItemCheck : TableCheck
{
    // The cooldown task waits for the cooldown less the throw's 0.2 s.
    const float ShortestCooldown = 0.4f;

    const int LongestChain = 10;

    protected override void Check()
    {
        var templates = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (var item in Each<BackpackItemConf>())
        {
            Field(item.Template).Required().Must(templates.Add, "belongs to an earlier row");
            Field(item.Quality).Code<BackpackItemQuality>();
            Field(item.Type).Required().Code<BackpackItemType>();
            Field(item.RoleClassType).Code<RoleClass>();
            Field(item.SpriteWidth).AtLeast(1);
            Field(item.SpriteHeight).AtLeast(1);
            CheckShape(item);
            Field(item.SpriteStarXYs).Split('|').Entries("x,y[,kind]", star => Array.ForEach(star, part => part.Whole()), ',');
            CheckStarCondition(item.StarLightCondType, Field(item.StarLightCondVal).Split('|'));
            CheckStarCondition(item.StarRectLightCondType, Field(item.StarRectLightCondVal).Split('|'));
            Field(item.ComposeByItems).Row<BackpackItemConf>();
            Field(item.ShopSellNeedItem).UnlessZero().Row<BackpackItemConf>();
            Field(item.EffectsBag).Row<BackpackSkillEffectConf>();
            Field(item.ReleaseSkillCode).Row<SkillConf>();
            Field(item.ExtraDisplayExplainsUI)
                .Must(name => typeof(BackPackItemDescCtrl).GetField($"Explain{name}Go") is not null, "is no explanation of the panel");
            Field(item.ThrowEffect).BattleActions();
            Field(item.HitTargetEffect).BattleActions();

            if (item.AffectTarget == BattleAffectTarget.MySelf || BackpackItemConfUtil.IsBag(item)) continue;
            Field(item.FlySpeed).Above(0);
            Field(item.CoolDownTime).AtLeast(ShortestCooldown);
        }
        CheckChains();
        NeedUpgradePrices();

        foreach (var price in Each<BackpackItemQualityUpgradePriceConf>()) Field(price.Price).AtLeast(1);
        foreach (var effect in Each<BackpackSkillEffectConf>())
        {
            Field(effect.TriggerCondType1).Code<BackpackTriggerConditionType>();
            Field(effect.TriggerCondType2).Code<BackpackTriggerConditionType>();
        }
        foreach (var weapon in Each<PlayerInitWeaponConf>())
        {
            Field(weapon.BackpackItemId).Row<BackpackItemConf>();
            Field(weapon.BuyItemId).Row<ItemConf>();
            Field(weapon.BuyPrice).AtLeast(1);
        }
    }

    void CheckChains()
    {
        var nextById = Tables.Rows<BackpackItemConf>().ToLookup(item => $"{item.Id}", item => item.NextHighLevelItem);
        var taken = new HashSet<string>();
        foreach (var item in Each<BackpackItemConf>())
        {
            var chain = new HashSet<string>();
            var next = item.NextHighLevelItem;
            while (next is not null && chain.Add(next)) next = nextById[next].FirstOrDefault();

            var link = Field(item.NextHighLevelItem).Row<BackpackItemConf>().Holds(!chain.Contains($"{item.Id}"), "the chain loops");
            if (item.Disable != 1) link.Must(taken.Add, "is already the next level of another item");
        }
    }

    // Without its price, a level can't be bought at home.
    void NeedUpgradePrices()
    {
        var rising = Tables.Rows<BackpackItemConf>().Where(item => item.Disable != 1 && item.NextHighLevelItem != "").ToList();
        var lowerById = rising.ToLookup(item => item.NextHighLevelItem);
        NeedRows<BackpackItemQualityUpgradePriceConf>(rising.Select(item => (object)(item.Quality, LevelOf(item))).Distinct());

        int LevelOf(BackpackItemConf item)
        {
            var level = 1;
            for (; level < LongestChain && lowerById[$"{item.Id}"].FirstOrDefault() is { } lower; level++) item = lower;
            return level;
        }
    }

    void CheckShape(BackpackItemConf item)
    {
        var (lastColumn, lastRow) = (BackpackItemConfUtil.GetSpriteWidth(item) - 1, 1 - BackpackItemConfUtil.GetSpriteHeight(item));
        var (columns, rows) = (new HashSet<int?>(), new HashSet<int?>());
        Field(item.SpriteTakeUpXYs).Split('|').Entries("x,y", cell =>
        {
            columns.Add(cell[0].Whole().Between(0, lastColumn).Passed());
            rows.Add(cell[1].Whole().Between(lastRow, 0).Passed());
        }, ',');

        // Without a shape, an item fills its box.
        if (item.SpriteTakeUpXYs == "") return;
        Field(item.SpriteWidth).Holds(columns.Contains(lastColumn), "is wider than the shape");
        Field(item.SpriteHeight).Holds(rows.Contains(lastRow), "is higher than the shape");
    }

    static void CheckStarCondition(BackpackStarLightCondType condition, Cell values) => _ = condition switch
    {
        BackpackStarLightCondType.SpecifiedItemTypes => values.Required().Code<BackpackItemType>(),
        BackpackStarLightCondType.EmptyOrTypes => values.Code<BackpackItemType>(),
        BackpackStarLightCondType.SpecifiedItemQualities => values.Required().Code<BackpackItemQuality>(),
        BackpackStarLightCondType.SpecifiedItems => values.Required().Row<BackpackItemConf>(),
        _ => values,
    };
}
