using System.Xml.Linq;
using Pip.Engine;
using Velk.Util;

namespace Pip.Content;

/// <summary>Every picture, template, skeleton and line-up that a row names is among the assets.</summary>
sealed class RowAssetCheck : TableCheck
{
    /// <summary>In metres. The ring may lie on either side of the edge.</summary>
    const float WidthOfRing = .35f;

    public override bool ReadsOnlyTables => false;

    protected override void Check()
    {
        foreach (var item in Each<BackpackItemConf>()) Field(item.Template).Asset("backpackitems/template/{0}");
        foreach (var item in Each<ItemConf>()) Field(item.Icon).Asset("itemiconimage/{0}.png");
        foreach (var skill in Each<SkillConf>()) Field(skill.Icon).Required().Asset("skillicon/{0}.png");
        foreach (var offer in Each<PayItemConf>()) Field(offer.ShowIcon).Required().Asset("shopimages/{0}.png");
        foreach (var happening in Each<BattleEventConf>()) Field(happening.Icon).Asset("{0}.png");
        foreach (var feature in Each<NewFunctionOpenConf>())
        {
            Field(feature.FunctionIcon).Required().Asset("FunctionIcon/{0}.png");
            if (feature.AutoTrigger == 1) Field(feature.FunctionOpenUIName).Asset("ui/{0}/{0}");
        }
        foreach (var unit in Each<HeroConf>())
        {
            if (unit.SubCategory == HeroCategory.Building) Field(unit.Appearance).Required().Asset("battleunits/building/{0}.png");
            else CheckSkeleton(unit);
            Field(unit.CardBigImage).Asset("rolecardbigimage/{0}.png");
            Field(unit.HeadIcon).Asset("roleheadicon/{0}.png");
        }
        foreach (var hero in Each<HeroConf>(unit => unit.SubCategory == HeroCategory.Hero))
        {
            Field(hero.CardBigImage).Required();
            Field(hero.HeadIcon).Required();
        }
        foreach (var stage in Each<BackpackStageConf>())
        {
            Field(stage.StageImageIcon).Required().Asset("template/stageicongroup/{0}");
            Field(stage.StageImageIcon).Asset("template/stagescenery/{0}");
            Field(stage.BattleMap).Required().Asset("battlescene/{0}.png");
            Field(stage.BossStageId).Asset("config/recommendzhenrong/Stage_{0}.txt");
        }
        foreach (var effect in Each<SkillEffectConf>())
        {
            Field(effect.EffectFlyBulletRes).Asset("Effect/{0}");
            Field(effect.EffectEndOrBulletBlastRes).Asset("Effect/{0}");
            Field(effect.EffectResPreparing).Asset("Effect/{0}");
            Field(effect.EffectMainRes).Asset("Effect/{0}");
            if (effect.Target == BattleSkillEffectTarget.Enemy) CheckReach(effect);
        }
    }

    /// <summary>Players see how far an effect reaches by a ring, or by the ground that it covers.</summary>
    void CheckReach(SkillEffectConf effect)
    {
        var widest = (
            from name in new[] { effect.EffectMainRes, effect.EffectEndOrBulletBlastRes }
            where name != "" && Tables.Assets.Contains($"Effect/{name}")
            from width in XElement.Parse(Tables.Assets.Text($"Effect/{name}")).Descendants().Attributes("StartWidth")
            select StringUtils.ToSingle(width.Value.Split(' ')[^1])).DefaultIfEmpty().Max();
        Field(effect.AoeRadius).Must(
            radius => MathF.Abs(widest / 2 - StringUtils.ToSingle(radius)) < WidthOfRing, $"is shown by a picture {widest} metres wide");
    }

    void CheckSkeleton(HeroConf unit)
    {
        const string Pattern = "animation/qird/{0}_SkeletonData.asset";
        if (Field(unit.Appearance).Required().Asset(Pattern).Values is []) return;

        var animations = SkeletonFile.Parse(Tables.Assets.Bytes(string.Format(Pattern, unit.Appearance))).Animations;
        foreach (var name in new[] { Field(unit.IdleAnimationName), Field(unit.WalkAnimationName), Field(unit.AttackAnimationName) })
            name.Must(wanted => animations.Any(animation => animation.Name == wanted), $"is no animation of {unit.Appearance}");
    }
}
