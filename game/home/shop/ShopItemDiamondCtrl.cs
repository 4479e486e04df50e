namespace Zolm.Logic.Ui;

/// <summary>A heap of diamonds.</summary>
public sealed class ShopItemDiamondCtrl : ShelfItem
{
    public SceneObject firstDoubleGo = null!;
    public Label TextFirstBonus = null!;

    PayItemConf? _payItemConf;

    public void LoadItem(PayItemConf payItemConf)
    {
        _payItemConf = payItemConf;
        Show(payItemConf, $"{payItemConf.Diamonds + payItemConf.ExtraDiamonds}");
        TextFirstBonus.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_shop_first_bonus, payItemConf.Diamonds) ?? "";
        ShowFirstBonus();
    }

    protected override void OnUpdate() => ShowFirstBonus();

    void ShowFirstBonus() =>
        firstDoubleGo.SetActive(_payItemConf is { FisrtDouble: 1 } offer && PlayerDataService.GetBoughtCountTotal(offer.Id) == 0);
}
