namespace Zolm.Logic.Ui;

/// <summary>A button with a price. While the player can't pay, it is grey and its price is red.</summary>
public sealed class PriceButton : Component
{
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

    public bool IsAffordable => ItemDataService.Instance.GetItemCount(currency) >= price;

    public void Ask(int currencyId, int amount)
    {
        (currency, price) = (currencyId, amount);
        Amount.Text = $"{amount}";
        ShowMeans();
    }

    /// <summary>A tap buys, or says that the money is short.</summary>
    public void OnBuy(Action buy) => OnBuy(buy, whenShort: () =>
    {
        GameSoundManager.Instance.PlaySfxButtonClickSound();
        UiUtil.ShowHintInfoCurrencyNotEnough();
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
