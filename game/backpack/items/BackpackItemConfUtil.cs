namespace ScriptsGame.Util;

/// <summary>What the item table says about an item: its types, card effects, footprint, merge chain and recipes.</summary>
public static partial class BackpackItemConfUtil
{
    /// <summary>Stands between attribute and value in the tables' texts.</summary>
    public const string MaoHao = ":";

    public static bool IsBag(BackpackItemConf item) => HasBackPackItemType(item, BackpackItemType.Bag);

    public static bool IsGemStone(BackpackItemConf item) => HasBackPackItemType(item, BackpackItemType.Gemstone);

    public static bool IsPlayingCard(BackpackItemConf item) => HasBackPackItemType(item, BackpackItemType.PlayingCard);

    public static bool IsPotion(BackpackItemConf item) => HasBackPackItemType(item, BackpackItemType.Potion);

    public static bool IsWeapon(BackpackItemConf item) =>
        HasBackPackItemType(item, BackpackItemType.MeleeWeapon) || HasBackPackItemType(item, BackpackItemType.RangedWeapon);

    public static bool HasBackPackItemType(BackpackItemConf item, BackpackItemType type) => HasBackPackItemType(item, (int)type);

    public static bool HasBackPackItemType(BackpackItemConf item, int type) => hasTypeOf(item.Type, type);

    public static int GetItemTotalTypesCount(BackpackItemConf item) => item.Type.Length;

    public static bool hasTypeOf(ReadOnlySpan<int> types, int type) => types.Contains(type);

    public static bool hasAnyTypeOf(ReadOnlySpan<int> myTypes, ReadOnlySpan<int> types) => myTypes.ContainsAny(types);

    /// <summary>Whether one of the types in a text like "8|12" is among mine.</summary>
    public static bool hasAnyTypeOfTypeArrayString(ReadOnlySpan<int> myTypes, string? types) =>
        !string.IsNullOrEmpty(types) && hasAnyTypeOf(myTypes, Array.ConvertAll(types.Split('|'), StringUtils.ToInt32));

    /// <summary>Whether all of a playing card's effects work when it is opened at this place of a chain of cards.</summary>
    public static bool IsPlayingCardEffectAbleToWorkInChain(int itemId, int cardChainSeq) => RowOf(itemId).EffectsBag
        .Select(BackpackSkillEffectConfTable.Instance.GetRecord)
        .All(effect => effect is null
            || (IsAbleToWork(effect.TriggerCondType1, effect.TriggerCondVal1, cardChainSeq)
                && IsAbleToWork(effect.TriggerCondType2, effect.TriggerCondVal2, cardChainSeq)));

    /// <summary>Whether one trigger condition holds at this place of a chain; conditions about anything else do.</summary>
    public static bool IsAbleToWork(string conditionType, string value, int cardChainSeq) =>
        (BackpackTriggerConditionType)StringUtils.ToInt32(conditionType) switch
        {
            BackpackTriggerConditionType.CondCardSeqIdInAllCards => StringUtils.ToInt32(value) == cardChainSeq,
            BackpackTriggerConditionType.CondQiOuOfPreTotalOpenedCards => StringUtils.ToInt32(value) == (cardChainSeq & 1) + 1,
            _ => true,
        };

    static BackpackItemConf RowOf(int itemId) =>
        BackpackItemConfTable.Instance.GetRecord(itemId) ?? throw new ArgumentException($"There is no backpack item {itemId}.");
}
