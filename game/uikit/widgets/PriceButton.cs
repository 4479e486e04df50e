namespace Zolm.Logic.Ui;

/// <summary>A button with a price. While the player can't pay, it is grey and its price is red.</summary>
public sealed class PriceButton : Component
{
    /// <summary>How much dearer the next of a quick row may be. Before a larger jump, the price has to be seen.</summary>
    public const float ExpectedRise = 1.6f;

    public Button Button = null!;
    public Label Amount = null!;
    public Color AmountColor;
    public Color ShortColor;

    /// <summary>Lit while the player can pay.</summary>
    public SceneObject? Dot;

    /// <summary>So long after a purchase, taps buy nothing.</summary>
    public float PauseSeconds = .35f;

    int currency;
    int? price;
    bool isForServer;

    public bool IsAffordable => price is { } amount && (isForServer
        ? Purse.CanPayServer((ItemCategoryConf.Item, currency, amount))
        : Purse.CanPay(currency, amount));

    /// <param name="forServer">The game server takes the price, not the screen.</param>
    public void Ask(int currencyId, int amount, bool forServer = false)
    {
        var mark = Button.GetComponent<MustBeSeen>();
        if (amount > price * ExpectedRise) mark?.ComeAnew();
        mark?.WaitsForPause = currencyId == ItemConf.Money;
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
    public void OnBuy(Action buy, Action? whenShort)
    {
        var pause = new TapPause(PauseSeconds);
        Button.Clicked.Add(() =>
        {
            if (IsAffordable)
            {
                GameSoundManager.Instance.PlaySfxButtonClickSound();
                if (pause.TryBegin()) buy();
            }
            else if (!pause.IsRunning) whenShort?.Invoke();
        });
    }

    protected override void OnUpdate() => ShowMeans();

    void ShowMeans()
    {
        var isAffordable = IsAffordable;
        UiUtil.UpdateButtonImageGrayIfNeeded(Button, gray: !isAffordable);
        Amount.Color = isAffordable ? AmountColor : ShortColor;
        Dot?.SetActive(isAffordable);
    }
}
