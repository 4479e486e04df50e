namespace ScriptsGame.Util;

public static partial class BackpackItemConfUtil
{
    /// <summary>The one star of every playing card.</summary>
    public const string PLAYINGCARD_STAR = "0,1";

    public static int GetItemTotalTypesCount(BackpackItemConf item) => item.Type.Length;

    public static bool hasAnyTypeOf(ReadOnlySpan<int> myTypes, ReadOnlySpan<int> types) => myTypes.ContainsAny(types);

    /// <summary>Whether one of the types in a text like "8|12" is among mine.</summary>
    public static bool hasAnyTypeOfTypeArrayString(ReadOnlySpan<int> myTypes, string? types) =>
        !string.IsNullOrEmpty(types) && hasAnyTypeOf(myTypes, Array.ConvertAll(types.Split('|'), StringUtils.ToInt32));

    // Playing cards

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

    /// <summary>The cells where the item can light stars, written like <see cref="BackpackItemConf.SpriteStarXYs"/>.</summary>
    public static string GetItemSpriteStarXYs(int itemId)
    {
        var item = RowOf(itemId);
        return IsPlayingCard(item) ? PLAYINGCARD_STAR : item.SpriteStarXYs;
    }

    // Recipes

    public static Dictionary<int, BackpackItemConf> GetAbleToBeComposedItemsDict() => ItemRecipes.Products;

    public static List<int> GetAbleToBeUsedForComposedList() => ItemRecipes.MaterialIds;

    public static bool IsItemAbleToBeUsedToHeChengOtherItem(int itemId) => ItemRecipes.MaterialIds.Contains(itemId);

    public static void AddItemCanComposedToAnotherItemRecord(int itemId, int toItemId) => ItemRecipes.Note(itemId, toItemId);

    /// <summary>The items that this one was recorded as a material of, or null.</summary>
    public static List<int>? GetItemCanComposedToAnotherItems(int itemId) => ItemRecipes.ProductsByMaterial.GetValueOrDefault(itemId);

    public static int CalculateItemCompositeSortPoint(BackpackItemConf item) => ItemRecipes.SortPointsOf(item);
}
