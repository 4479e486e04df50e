namespace Zolm.Logic.Ui;

/// <summary>A button with a price. While the player can't pay, it is grey and its price is red.</summary>
public sealed class PriceButton : Component
{
    /// <summary>How much dearer than the first the others of a run of clicks may be. A higher price has to be seen.</summary>
    public const float ExpectedRise = 1.6f;

    public Button Button = null!;
    public Label Amount = null!;
    public Color AmountColor;
    public Color ShortColor;

    /// <summary>Lit while the player can pay.</summary>
    public SceneObject? Dot;

    int currency;
    int? price;
    int? firstPrice;
    float runBeginning;
    bool isForServer;

    public bool IsAffordable => price is { } amount && (isForServer
        ? Purse.CanPayServer((ItemCategoryConf.Item, currency, amount))
        : Purse.CanPay(currency, amount));

    /// <param name="forServer">The game server takes the price, not the screen.</param>
    public void Ask(int currencyId, int amount, bool forServer = false)
    {
        Button.GetComponent<MustBeSeen>()!.WaitsForPause = currencyId is ItemConf.Money or ItemConf.SoulStone;
        (currency, price, isForServer) = (currencyId, amount, forServer);
        Amount.Text = $"{amount}";
        ShowMeans();
    }

    /// <summary>A tap buys, or says that the money is short.</summary>
    public void OnBuy(Action buy) => OnBuy(buy, whenShort: () =>
    {
        GameSoundManager.Instance.PlaySfxButtonClickSound();
        UiUtil.ShowShortage(currency, price ?? 0);
    });

    /// <summary>A tap clicks and buys; on a grey button it does only what is given for that.</summary>
    public void OnBuy(Action buy, Action? whenShort) => Button.Clicked.Add(() =>
    {
        if (!IsAffordable)
        {
            whenShort?.Invoke();
            return;
        }
        if (runBeginning != Pointer.RunBeginning) (runBeginning, firstPrice) = (Pointer.RunBeginning, price);
        GameSoundManager.Instance.PlaySfxButtonClickSound();
        buy();
        if (price > firstPrice * ExpectedRise) Button.GetComponent<MustBeSeen>()!.ComeAnew(isSurprise: true);
    });

    protected override void OnUpdate() => ShowMeans();

    void ShowMeans()
    {
        var isAffordable = IsAffordable;
        UiUtil.UpdateButtonImageGrayIfNeeded(Button, gray: !isAffordable);
        Amount.Color = isAffordable ? AmountColor : ShortColor;
        Dot?.SetActive(isAffordable);
    }
}
