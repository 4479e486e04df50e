using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

/// <summary>The battlefield, with items and skills of the tests' own.</summary>
public abstract class StrikeTest : BattlefieldTest
{
    readonly Transform bag;
    int lastCode = 990_000;

    protected StrikeTest() => BWar.Instance.BagItemsRootTransform = bag = new SceneObject("Bag").Transform;

    protected static BattleSkillEffectManagerCtrl Skills => BWar.Instance.SkillEffectManagerCtrl;

    protected static float Attr(BUnitCtrl unit, BattleAttr attribute) => unit.GetUnitData().GetAttrVal(attribute);

    /// <summary>A monster that neither moves nor dies, beyond its own reach.</summary>
    protected static BUnitCtrl Dummy(float x = 0, float ahead = 5) =>
        With(Put(Post, x, ahead), (BattleAttrMaxHP, 1000), (BattleAttrHp, 1000));

    protected static float Lost(BUnitCtrl dummy) => 1000 - Life(dummy);

    /// <summary>Packs a dagger that deals 10 damage once a second, or what is made of that.</summary>
    protected BackPackItemGeZiCtrl Pack(Action<BackpackItemConf>? change = null)
    {
        var row = new BackpackItemConf
        {
            Id = ++lastCode,
            Icon = "dagger",
            Quality = 1,
            DisableUnlockInBattle = 1,
            DamageVal = 10,
            CoolDownTime = 1,
            FlySpeed = 30,
            AffectTarget = BattleAffectTarget.EnemyNearby,
        };
        change?.Invoke(row);
        BackpackItemConfTable.Instance.Add(row);
        var item = BackPackItemGeZiCtrl.On(Game.Load<SceneObject>("backpackitems/template/ItemDagger1")!.CopyTo(bag).Transform)!;
        item.ItemId = row.Id;
        item.SceneObject.AddComponent<BBattleBagItemCtrl>().SetBackPackItemGeZiCtrl(item);
        return item;
    }

    /// <summary>A skill whose one effect deals 10 damage to the nearest monster, or what is made of that.</summary>
    protected SkillConf Skill(Action<SkillEffectConf>? change = null)
    {
        var effect = new SkillEffectConf
        {
            Code = $"effect{++lastCode}",
            Odds = 1,
            Target = BattleSkillEffectTarget.Enemy,
            TargetSearchCondition = BattleSkillEffectTargetCondition.Nearby,
            Category = BattleSkillEffectCategory.Damage,
            EffectVal = "10",
        };
        change?.Invoke(effect);
        var skill = new SkillConf { Code = lastCode, Icon = "frost", Effects = [effect.Code] };
        SkillEffectConfTable.Instance.Add(effect);
        SkillConfTable.Instance.Add(skill);
        return skill;
    }

    /// <summary>Starts a day without monsters, and waits until the items are ready.</summary>
    protected void Fight()
    {
        BeginEmptyDay();
        Game.WaitUntil(Scene.IsWorking);
    }

    /// <summary>The hero casts, and the effect's object has time to load.</summary>
    protected void Cast(SkillConf skill, BUnitCtrl? target = null)
    {
        Skills.CasterSkill(Hero, skill.Code, target, 0);
        Game.Advance(.1);
    }
}
