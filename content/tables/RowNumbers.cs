using System.Globalization;
using System.Reflection;
using Zolm.Logic.Ui.Battle;

namespace Pip.Content;

/// <summary>The tables' numbers by the names that <see cref="Placeholders"/> give them.</summary>
sealed class RowNumbers(ContentFolder content)
{
    /// <summary>What a maker that uses them lists among its inputs.</summary>
    public static readonly string[] Inputs = ["tables", TableRows.Classes, "../game/run/units/Revival.cs"];

    readonly Dictionary<string, IReadOnlyList<KeyAbleConf>> rowsByTable = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The rows of a table, which is named without its ending and in any case; none if there is no such table.</summary>
    public IReadOnlyList<KeyAbleConf> Rows(string table)
    {
        if (rowsByTable.TryGetValue(table, out var rows)) return rows;
        var name = $"{table}ConfTable";
        var type = ConfTableRegistry.LoadList.FirstOrDefault(type => type.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        return rowsByTable[table] = type is null ? [] : content.Table(type).Rows;
    }

    /// <exception cref="ContentException">There is no such number, or there are several that differ.</exception>
    public decimal Find(string name, KeyAbleConf? row)
    {
        var constants = Rows("Const").Cast<ConstConf>().SelectMany(constant =>
            Number(constant.Name, constant.FloatValue == 0 ? constant.IntValue : constant.FloatValue));
        var values = constants.Concat(row is null ? [] : NumbersOf(row))
            .Where(number => number.Name == name).Select(number => number.Value).Distinct().ToList();
        if (values is [var only]) return only;
        throw new ContentException($"row {row?.KeyText} has {(values.Count == 0 ? "no" : string.Join(" and ", values) + " as")} {name}");
    }

    /// <summary>How often an effect strikes in all.</summary>
    public static int TimesOf(SkillEffectConf effect) =>
        effect.TimerPerSecond > 0 ? (int)MathF.Ceiling(effect.DurationSecond / effect.TimerPerSecond) : 1;

    /// <summary>Its fields, the attributes and actions that it holds, and the same of the skill and the effects behind it.</summary>
    IEnumerable<(string Name, decimal Value)> NumbersOf(KeyAbleConf row)
    {
        var fields = row.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
            .SelectMany(field => Number(field.Name, field.GetValue(row)!));
        return fields.Concat(row switch
        {
            BackpackItemConf item => item.EquipedAddAttr.SelectMany(Attribute)
                .Concat(item.ThrowEffect.Concat(item.HitTargetEffect).SelectMany(Action))
                .Concat(Rows("Skill").Where(skill => skill.KeyText == item.ReleaseSkillCode).SelectMany(NumbersOf)),
            SkillConf skill => skill.AddPlayerAttrs.SelectMany(Attribute)
                .Concat(EffectsOf(skill).SelectMany(NumbersOf))
                .Concat(LifeAfterFall()),
            SkillEffectConf effect => effect.ChangeAttrs.SelectMany(Attribute)
                .Concat(Number("EffectValInAll", effect.EffectVal).Select(once => (once.Name, once.Value * TimesOf(effect))))
                .Concat(StepsBack(effect)),
            HeroConf hero => hero.InitPlayerAttrs.SelectMany(Attribute),
            _ => [],
        });
    }

    /// <summary>What each hero gets up with.</summary>
    IEnumerable<(string Name, decimal Value)> LifeAfterFall()
    {
        var skills = Rows("Skill").ToLookup(skill => skill.KeyText);
        return Rows("Hero").Cast<HeroConf>().Where(hero => hero.SubCategory == HeroCategory.Hero).SelectMany(hero => Number(
            nameof(LifeAfterFall), Revival.ShareOfLife(skills[hero.OnReviveSkillCode].Cast<SkillConf>().SelectMany(EffectsOf))));
    }

    IEnumerable<SkillEffectConf> EffectsOf(SkillConf skill) =>
        Rows("SkillEffect").Cast<SkillEffectConf>().Where(effect => skill.Effects.Contains(effect.Code));

    static IEnumerable<(string Name, decimal Value)> StepsBack(SkillEffectConf effect) =>
        effect is { CtrlTargetTypePerFrame: BattleSkillEffectFrameCtrlTargetType.KnockBack, CtrlTargetParameters: [_, var distance] }
            ? Number(nameof(StepsBack), distance)
            : [];

    static IEnumerable<(string Name, decimal Value)> Attribute(AttrBonus<BattleAttr> bonus) =>
        Number($"{bonus.Attr}".Replace("BattleAttr", ""), bonus.Value);

    /// <summary>Reads "action:value" and, of the two actions that change an attribute, "action:attribute:value".</summary>
    static IEnumerable<(string Name, decimal Value)> Action(string entry) =>
        entry.Split(':', 2) is not [var action, var rest] || !Enum.TryParse<BattleActionEffectType>(action, out var code) ? []
        : code is BattleActionEffectType.AddPlayerLegionAttr or BattleActionEffectType.AddTargetAttr
            ? AttrBonus<BattleAttr>.TryParse(rest, out var bonus) ? Attribute(bonus) : []
        : Number($"{code}", rest.Split(':')[0]);

    /// <summary>Of a list the first entry counts, and of an entry such as "101:5:40" the last part.</summary>
    static IEnumerable<(string Name, decimal Value)> Number(string name, object value)
    {
        var text = Convert.ToString(value is string[] list ? list.FirstOrDefault() : value, CultureInfo.InvariantCulture) ?? "";
        return decimal.TryParse(text.Split(':')[^1], CultureInfo.InvariantCulture, out var number) ? [(name, number)] : [];
    }
}
