/*
 * Compares the constants declared in two classes with the rows of their tables, matching them by
 * name. CheckTypes goes over the declared fields and makes sure that a row exists and fills the
 * field that belongs to the constant's type. The calls of ValueOf then apply rules to single
 * constants, such as references to other tables. Both rely on ReadFields, so a constant of a new
 * type needs an entry there.
 */
using static zolm.confapi.ConstConf;

namespace Pip.Content;

/// <summary>Every constant that the game reads has its row, with the value in the field that is read; no secret is shipped.</summary>
sealed class ConstantCheck : TableCheck
{
    /// <summary>Where the game looks for a value of each type.</summary>
    static readonly Dictionary<Type, string> ReadFields = new()
    {
        [typeof(Constant<int>)] = nameof(NamedConstant.IntValue),
        [typeof(Constant<float>)] = nameof(NamedConstant.FloatValue),
        [typeof(Constant<string>)] = nameof(NamedConstant.StringValue),
        [typeof(Constant<string[]>)] = nameof(NamedConstant.StringArrayValue),
        [typeof(Constant<int[]>)] = nameof(NamedConstant.StringArrayValue),
    };

    protected override void Check()
    {
        CheckTypes<ConstConf>();
        CheckTypes<ConstServerConf>();

        // Cell rules can be chained on a constant just as on a field, since ValueOf wraps the
        // value that belongs to the constant's type.
        ValueOf(BackpackOneDiamondConvertCoinRate).AtLeast(1);
        ValueOf(AdvPointExtraRewardsNeedCount).AtLeast(1);
        // Late boxes hold items of the second level, which sell for twice as much.
        if (ValueOf(BackpackStorageSpaceRefreshPrice).Whole().Values is [var refresh, ..])
            ValueOf(BackpackItemSellPrice).AtLeast(1).Must(
                price => 2 * int.Parse(price) < int.Parse(refresh), "lets one item pay for the refresh that brings it");
        ValueOf(BackpackPlayerInitWeaponItemId).Row<BackpackItemConf>();
        ValueOf(BackpackBattleAttrCardLotteryFirstCard).Row<BattleAttrCardConf>();
        ValueOf(BackpackStageRerollBaseItems).Row<BackpackItemConf>();
        ValueOf(BackpackNewUserGuideChuWuGeDragItem).Row<BackpackItemConf>();
        // An empty list gives Row nothing to reject, so only Required notices it.
        ValueOf(MeetEvilRandomPunishSkills).Required().Row<SkillConf>();
        ValueOf(ConstServerConf.RoleInitClassHeroCode).Row<HeroConf>();
        ValueOf(ConstServerConf.RoleInitItems).Rewards();

        foreach (var constant in Each<ConstServerConf>())
            Field(constant.Name).Holds(!constant.Name.Contains("SUPER_TEST_ACCOUNT"), "every player can read this file");
    }

    void CheckTypes<TRow>() where TRow : NamedConstant
    {
        foreach (var constant in typeof(TRow).GetFields())
        {
            // Fields of other types are no constants to check and are passed over in silence.
            if (!ReadFields.TryGetValue(constant.FieldType, out var readField)) continue;
            NeedRows<TRow>(constant.Name);
            foreach (var row in Each<TRow>(row => row.Name == constant.Name))
            {
                // Picks the first field that holds something. An int constant whose row has only
                // the text "5" yields StringValue and is reported; a row with nothing filled in
                // falls back to the read field, so a plain 0 is accepted.
                var filledField = row switch
                {
                    { IntValue: not 0 } => nameof(row.IntValue),
                    { FloatValue: not 0 } => nameof(row.FloatValue),
                    { StringValue: not "" } => nameof(row.StringValue),
                    { StringArrayValue: not [] } => nameof(row.StringArrayValue),
                    _ => readField,
                };
                if (filledField != readField) Field(row, filledField, "").Complain($"the game reads {readField}");
                // Whole numbers in a list are stored as texts, so their form has to be checked
                // here.
                if (constant.FieldType == typeof(Constant<int[]>)) Field(row.StringArrayValue).Whole();
                if (row.Name.Contains("Odds")) Field(row.FloatValue).Between(0, 1);
            }
        }
    }

    /// <summary>What the game reads; empty while the row is missing.</summary>
    Cell ValueOf<TValue>(Constant<TValue> constant)
    {
        // Rows of ConstConf win over those of ConstServerConf when both have the name. The
        // substitute row keeps the rules running when neither has it.
        var row = Tables.Rows<ConstConf>().Concat<NamedConstant>(Tables.Rows<ConstServerConf>())
            .FirstOrDefault(row => row.Name == constant.Name) ?? new ConstConf { Name = constant };
        // Throws for a type that ReadFields lacks, whereas CheckTypes skips such a constant.
        var field = ReadFields[typeof(Constant<TValue>)];
        return Field(row, field, typeof(NamedConstant).GetField(field)!.GetValue(row)!);
    }
}
