/*
 * RefreshContent notes which object is on offer and in which arrangement, then fills and opens the
 * panel. The advert button hands OnGet to EarnByAdvert, and OnGet claims that noted object.
 */
namespace Zolm.Logic.Ui.Battle;

/// <summary>Offers an item of the storage box for an advert.</summary>
public sealed class PanelWatchAdvToGetBagItemCtrl : RunSubPanel
{
    public Transform rootTransform = null!;
    public OfferedItem Item = null!;
    public BackpackItemFactsCtrl FactsCtrl = null!;
    public Label TextDesc = null!;
    public Button ButtonClose = null!;
    public Button ButtonGetAdv = null!;

    PanelBackPackBuJuCtrl? arrangement;
    int offeredObjectId;

    public void RefreshContent(PanelBackPackBuJuCtrl buJuCtrl, int objectId, int itemId)
    {
        (arrangement, offeredObjectId) = (buJuCtrl, objectId);
        // Comes first, as it sets Item.Row: the facts are filled from it, and OnGet claims nothing
        // without it.
        Item.Show(itemId);
        if (Item.Row != null) FactsCtrl.Show(Item.Row);
        // The facts vanish as a whole when neither effect nor cooldown is active, so this check
        // has to follow Show.
        FactsCtrl.SceneObject.SetActive(FactsCtrl.EffectGo.ActiveSelf || FactsCtrl.CooldownGo.ActiveSelf);
        TextDesc.Text = LanguageTextManager.GetText(LanguageKeysConst.BackpackItemDescription(itemId)) ?? "";
        Open(isAsked: true);
    }

    public void OnGet()
    {
        if (Item.Row == null || arrangement == null) return;
        arrangement.ClaimAdvRewardItem(offeredObjectId);
        GameSoundManager.Instance.PlaySfxItemGot();
        Hide();
    }

    protected override void OnWake()
    {
        ButtonClose.OnTap(Hide);
        ButtonGetAdv.OnTap(() => EarnByAdvert(ConstConf.TOPON_ADV_SCENARIO_ID_BATTLE_GET_EXTRA_ITEM, OnGet));
    }

    protected override void OnEnable() => PopIn(rootTransform);
}
