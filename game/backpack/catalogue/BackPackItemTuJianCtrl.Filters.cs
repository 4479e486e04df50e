using static zolm.confapi.BackpackItemType;

namespace Zolm.Logic.Ui;

// The filters. Their state is which marks are shown. A template leaves out those that no item needs.
public sealed partial class BackPackItemTuJianCtrl
{
    public Button? ButtonClassShouGeZhe, ButtonClassGongJianShou, ButtonClassFaShi, ButtonClassZhanShi;
    public SceneObject? ButtonClassShouGeZheSelectedGo, ButtonClassGongJianShouSelectedGo, ButtonClassFaShiSelectedGo;
    public SceneObject? ButtonClassZhanShiSelectedGo;

    public Button? ButtonQualityAll, ButtonQuality1, ButtonQuality2, ButtonQuality3, ButtonQuality4, ButtonQuality5, ButtonQuality6;
    public SceneObject? ButtonQualityAllSelectedGo, ButtonQuality1SelectedGo, ButtonQuality2SelectedGo, ButtonQuality3SelectedGo;
    public SceneObject? ButtonQuality4SelectedGo, ButtonQuality5SelectedGo, ButtonQuality6SelectedGo;

    public Button? ButtonItemTypeAll, ButtonItemTypeBag, ButtonItemTypeWeapon, ButtonItemTypeHuJia, ButtonItemTypeTouKui;
    public Button? ButtonItemTypeShouTao, ButtonItemTypeXueZi, ButtonItemTypeFood, ButtonItemTypeGem, ButtonItemTypePet;
    public Button? ButtonItemTypeYaoShui, ButtonItemTypeKaPai, ButtonItemTypePeiJian, ButtonItemTypeOthers;
    public SceneObject? ButtonItemTypeAllSelectedGo, ButtonItemTypeBagSelectedGo, ButtonItemTypeWeaponSelectedGo;
    public SceneObject? ButtonItemTypeHuJiaSelectedGo, ButtonItemTypeTouKuiSelectedGo, ButtonItemTypeShouTaoSelectedGo;
    public SceneObject? ButtonItemTypeXueZiSelectedGo, ButtonItemTypeFoodSelectedGo, ButtonItemTypeGemSelectedGo;
    public SceneObject? ButtonItemTypePetSelectedGo, ButtonItemTypeYaoShuiSelectedGo, ButtonItemTypeKaPaiSelectedGo;
    public SceneObject? ButtonItemTypePeiJianSelectedGo, ButtonItemTypeOthersSelectedGo;

    public Button? ButtonItemPropsAll, ButtonItemTypeMoFa, ButtonItemTypeDark, ButtonItemTypeGodly, ButtonItemTypeFire, ButtonItemTypeIce;
    public Button? ButtonItemTypeNature, ButtonItemTypeXiXue, ButtonItemTypePoison;
    public SceneObject? ButtonItemPropsAllSelectedGo, ButtonItemTypeMoFaSelectedGo, ButtonItemTypeDarkSelectedGo;
    public SceneObject? ButtonItemTypeGodlySelectedGo, ButtonItemTypeFireSelectedGo, ButtonItemTypeIceSelectedGo;
    public SceneObject? ButtonItemTypeNatureSelectedGo, ButtonItemTypeXiXueSelectedGo, ButtonItemTypePoisonSelectedGo;

    public Toggle? ToggleAbleToBeCompositedItem, ToggleNotAbleToBeCompositedItem, ToggleOnlyShopItem, ToggleNotShopItem;

    RoleClass roleClass = RoleClass.Reaper;

    Chip[] Qualities => field ??=
    [
        new(ButtonQuality1, ButtonQuality1SelectedGo),
        new(ButtonQuality2, ButtonQuality2SelectedGo),
        new(ButtonQuality3, ButtonQuality3SelectedGo),
        new(ButtonQuality4, ButtonQuality4SelectedGo),
        new(ButtonQuality5, ButtonQuality5SelectedGo),
        new(ButtonQuality6, ButtonQuality6SelectedGo),
    ];

    Chip[] Kinds => field ??=
    [
        new(ButtonItemTypeBag, ButtonItemTypeBagSelectedGo, Bag),
        new(ButtonItemTypeWeapon, ButtonItemTypeWeaponSelectedGo, MeleeWeapon, RangedWeapon),
        new(ButtonItemTypeHuJia, ButtonItemTypeHuJiaSelectedGo, Armor),
        new(ButtonItemTypeTouKui, ButtonItemTypeTouKuiSelectedGo, Helmet),
        new(ButtonItemTypeShouTao, ButtonItemTypeShouTaoSelectedGo, Gloves),
        new(ButtonItemTypeXueZi, ButtonItemTypeXueZiSelectedGo, Shoes),
        new(ButtonItemTypeFood, ButtonItemTypeFoodSelectedGo, Food),
        new(ButtonItemTypeGem, ButtonItemTypeGemSelectedGo, Gemstone),
        new(ButtonItemTypePet, ButtonItemTypePetSelectedGo, Pet),
        new(ButtonItemTypeYaoShui, ButtonItemTypeYaoShuiSelectedGo, Potion),
        new(ButtonItemTypeKaPai, ButtonItemTypeKaPaiSelectedGo, PlayingCard),
        new(ButtonItemTypePeiJian, ButtonItemTypePeiJianSelectedGo, Accessory),
        new(ButtonItemTypeOthers, ButtonItemTypeOthersSelectedGo, Shield, SpellScroll, DragEgg),
    ];

    Chip[] Elements => field ??=
    [
        new(ButtonItemTypeMoFa, ButtonItemTypeMoFaSelectedGo, Magic),
        new(ButtonItemTypeDark, ButtonItemTypeDarkSelectedGo, Dark),
        new(ButtonItemTypeGodly, ButtonItemTypeGodlySelectedGo, Holy),
        new(ButtonItemTypeFire, ButtonItemTypeFireSelectedGo, Fire),
        new(ButtonItemTypeIce, ButtonItemTypeIceSelectedGo, Ice),
        new(ButtonItemTypeNature, ButtonItemTypeNatureSelectedGo, Nature),
        new(ButtonItemTypeXiXue, ButtonItemTypeXiXueSelectedGo, Vampiric),
        new(ButtonItemTypePoison, ButtonItemTypePoisonSelectedGo, Poison),
    ];

    public static void SwitchSelectedState(SceneObject? mark) => mark?.SetActive(!mark.ActiveSelf);

    public void SetFilterClass(RoleClass chosen)
    {
        roleClass = chosen;
        ButtonClassShouGeZheSelectedGo?.SetActive(chosen == RoleClass.Reaper);
        ButtonClassGongJianShouSelectedGo?.SetActive(chosen == RoleClass.Ranger);
        ButtonClassFaShiSelectedGo?.SetActive(chosen == RoleClass.Pyromancer);
        ButtonClassZhanShiSelectedGo?.SetActive(chosen is not (RoleClass.Reaper or RoleClass.Ranger or RoleClass.Pyromancer));
    }

    /// <summary>The rows that pass, in table order: of one of the chosen qualities and kinds, and of all the chosen elements.</summary>
    public List<BackpackItemConf> FindBackPackItems() =>
    [
        .. BackpackItemConfTable.Instance.List.Where(item =>
            item.Disable != 1 && (item.RoleClassType == 0 || item.RoleClassType == (int)roleClass)
            && (IsShown(ButtonQualityAllSelectedGo) || IsShown(Qualities.ElementAtOrDefault(item.Quality - 1)?.Mark))
            && (IsShown(ButtonItemTypeAllSelectedGo) || Kinds.Any(kind => IsShown(kind.Mark) && kind.Describes(item)))
            && (IsShown(ButtonItemPropsAllSelectedGo) || Elements.All(element => !IsShown(element.Mark) || element.Describes(item)))
            && Passes(item.ComposeByItems.Length > 0, ToggleAbleToBeCompositedItem, ToggleNotAbleToBeCompositedItem)
            && Passes(item.InShop == 1 || item.ShopSellNeedItem > 0, ToggleOnlyShopItem, ToggleNotShopItem)),
    ];

    static bool IsShown(SceneObject? mark) => mark is { ActiveSelf: true };

    static bool Passes(bool holds, Toggle? yes, Toggle? no) => yes == null || no == null || yes.IsOn == no.IsOn || holds == yes.IsOn;

    static void KeepOneOn(Toggle? one, Toggle? other)
    {
        if (one == null || other == null) return;
        one.Changed.Add(isOn => other.IsOn |= !isOn);
        other.Changed.Add(isOn => one.IsOn |= !isOn);
    }

    // "Any" gives way to a choice, comes back when the last one is put out, and puts out all of them.
    static void BindRow(Chip any, Chip[] choices)
    {
        any.Button?.OnTap(() =>
        {
            any.Mark?.SetActive(true);
            foreach (var choice in choices) choice.Mark?.SetActive(false);
        });
        foreach (var choice in choices)
        {
            choice.Button?.OnTap(() =>
            {
                SwitchSelectedState(choice.Mark);
                any.Mark?.SetActive(!choices.Any(each => IsShown(each.Mark)));
            });
        }
    }

    void BindFilters()
    {
        ButtonClassShouGeZhe?.OnTap(() => SetFilterClass(RoleClass.Reaper));
        ButtonClassGongJianShou?.OnTap(() => SetFilterClass(RoleClass.Ranger));
        ButtonClassFaShi?.OnTap(() => SetFilterClass(RoleClass.Pyromancer));
        ButtonClassZhanShi?.OnTap(() => SetFilterClass(RoleClass.Berserker));
        BindRow(new(ButtonQualityAll, ButtonQualityAllSelectedGo), Qualities);
        BindRow(new(ButtonItemTypeAll, ButtonItemTypeAllSelectedGo), Kinds);
        BindRow(new(ButtonItemPropsAll, ButtonItemPropsAllSelectedGo), Elements);
        KeepOneOn(ToggleAbleToBeCompositedItem, ToggleNotAbleToBeCompositedItem);
        KeepOneOn(ToggleOnlyShopItem, ToggleNotShopItem);
    }

    sealed record Chip(Button? Button, SceneObject? Mark, params BackpackItemType[] Types)
    {
        public bool Describes(BackpackItemConf item) => Types.Any(type => BackpackItemConfUtil.HasBackPackItemType(item, type));
    }
}
