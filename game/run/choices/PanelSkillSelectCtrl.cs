using static zolm.confapi.EventSkillSelectActionType;

namespace Zolm.Logic.Ui.Battle;

/// <summary>
/// Offers skills on cards: to choose one, to take all, or in exchange for a drawback. The trader brings them, or a chest.
/// The round home has one of these for each occasion, with only the parts that it needs.
/// </summary>
public sealed partial class PanelSkillSelectCtrl : RunSubPanel
{
    const int NoChest = -1;

    public BattleSkillItemSelectCtrl supplyItemGo = null!;
    public Transform supplyParentTransform = null!;
    public Transform RootTransform = null!;
    public Label? TextPurpose;
    public MultiForOneObject? MultiForOneObjectTitle;
    public Transform? ImageBusinessManRect;
    public ChestOpenShakeAnimationCtrl? chestOpenShakeAnimationCtrl;
    public Button? ButtonGetAll;
    public Button? ButtonComposite;
    public Button? ButtonNo;
    public Button? ButtonYes;
    public Button? ButtonProfile;
    public SceneObject? ExchangeRootGo;
    public ItemWithSmallHintCtrl? ExchangeHintCtrl;
    public Label? TextPrice;

    EventSkillSelectActionType action;
    int openChestIndex = NoChest;
    SkillConf? price;
    int choicesLeft;
    Vector2 traderPlace;

    List<BattleSkillItemSelectCtrl> Cards => supplyParentTransform.GetComponentsInChildren<BattleSkillItemSelectCtrl>(true);

    /// <summary>Lets so many choices follow each other; to be set before the first of them is shown.</summary>
    public void SetLeftChooseOneInThreeCounter(int counter) => choicesLeft = counter;

    public void AutoSubLeftChooseOneInThreeCounter()
    {
        if (action == ChooseOneInThree) choicesLeft--;
    }

    /// <summary>Without a purpose, the trader says what he always says.</summary>
    public void ShowUIChooseSkillByMeet(IEnumerable<int> skills, string? purpose = null) =>
        Offer(skills, ChooseOneInThree, purpose: purpose);

    /// <summary>Offers the skills for another one, whose code is given as a text.</summary>
    public void ShowUIChooseSkillByMeetCost(string? exchangeCostSkill, IEnumerable<int> skills)
    {
        price = SkillConfTable.Instance.GetRecord(exchangeCostSkill);
        if (price != null && ExchangeHintCtrl != null)
        {
            ExchangeHintCtrl.RefreshContent(price.LightDescriptionBelowNumber);
            TextPrice?.Text = price.LocalValue;
            PictureRequest.Replace(ExchangeHintCtrl.Icon, price.IconPath);
        }
        Offer(skills, ExchangeForOne);
    }

    public void ShowUIGetSkillsByChest(int chestIndex, IEnumerable<int> skills, bool gotDirectly) =>
        Offer(skills, gotDirectly ? GotDirectly : ChooseOneInThree, chestIndex);

    /// <summary>Opens the panel for any way of taking skills. No event upgrades or combines them, and combining only closes it.</summary>
    public void Offer(IEnumerable<int> skills, EventSkillSelectActionType actionType, int chestIndex = NoChest, string? purpose = null)
    {
        Hide();
        var usual = actionType == CompositeOne ? LanguageKeysConst.ui_text_choice_two_make_one : LanguageKeysConst.ui_text_choice_take_one;
        TextPurpose?.Text = string.IsNullOrEmpty(purpose) ? LanguageTextManager.GetText(usual) ?? "" : purpose;
        (action, openChestIndex) = (actionType, chestIndex);
        UiUtil.RemoveAllChildren(supplyParentTransform, immediate: true);
        foreach (var (seq, skillId) in skills.Index()) LoadItem(skillId, seq);
        if (supplyParentTransform.ChildCount == 0)
        {
            SkipEvent();
            return;
        }
        SkillCard.EvenOut(Cards);
        ShowOffer(false);
        AutoSubLeftChooseOneInThreeCounter();
        Open();
        PopIn(RootTransform);
        Introduce();
    }

    public void ReShowForChooseOneForThree() =>
        Offer(RoundHome.EventSelectCtrl.GetRandomExpSelectSkills(), action, purpose: TextPurpose?.Text);

    /// <summary>Adds a card, if there is such a skill.</summary>
    public void LoadItem(int skillId, int seq)
    {
        if (SkillConfTable.Instance.GetRecord(skillId) == null) return;
        supplyItemGo.CopyTo(supplyParentTransform, $"Skill{seq + 1}").RefreshContent(this, skillId, action, seq);
    }

    public void ShowChestOpenAnimation() => chestOpenShakeAnimationCtrl?.ShowChestOpenAnimation(openChestIndex, ShowSkillsPopAnimation);

    public void ShowSkillsPopAnimation()
    {
        if (IsRunning) StartTask(IEShowSkillsPopAnimation());
    }

    /// <summary>Takes the chosen skill, whose picture flies off from a place in the world.</summary>
    public void OnSelect(SkillConf skillConf, Vector3 position)
    {
        if (!IsOpen) return;
        RoundHome.Skills.Take(skillConf, position);
        if (action == ChooseOneInThree && choicesLeft > 0) ReShowForChooseOneForThree();
        else FinishEvent();
    }

    public void DoGetAllSkills()
    {
        if (!IsOpen) return;
        if (action is ExchangeForOne or GotDirectly)
        {
            foreach (var card in Cards) RoundHome.Skills.Take(card.GetSkillConf(), card.ImageIcon.Transform.Position);
            GameSoundManager.Instance.PlaySfxItemGot();
        }
        FinishEvent();
    }

    public void DoExchangeYes()
    {
        if (IsOpen && price != null) RoundHome.Skills.Suffer(price.Code, ExchangeHintCtrl?.Icon.Transform);
        DoGetAllSkills();
    }

    public void DoExchangeNo() => FinishEvent();

    public void DoCompositeSkill() => FinishEvent();

    protected override void OnWake()
    {
        traderPlace = ImageBusinessManRect?.AnchoredPosition ?? default;
        ButtonGetAll?.OnTap(DoGetAllSkills);
        ButtonComposite?.OnTap(DoCompositeSkill);
        ButtonNo?.OnTap(DoExchangeNo);
        ButtonYes?.OnTap(DoExchangeYes);
        ButtonProfile?.Opens<UIPlayerProfileBattle>();
    }

    // The answers come with the cards, so that nobody takes or refuses these unseen.
    void ShowOffer(bool isShown)
    {
        supplyParentTransform.SceneObject.SetActive(isShown);
        ButtonGetAll?.SceneObject.SetActive(isShown && action == GotDirectly);
        ButtonComposite?.SceneObject.SetActive(isShown && action == CompositeOne);
        ButtonNo?.SceneObject.SetActive(isShown && action == ExchangeForOne);
        ButtonYes?.SceneObject.SetActive(isShown && action == ExchangeForOne);
    }

    void Introduce()
    {
        MultiForOneObjectTitle?.SetObjectIndex((int)action);
        ExchangeRootGo?.SetActive(action == ExchangeForOne && price != null);
        var isChest = openChestIndex >= 0;
        ImageBusinessManRect?.SceneObject.SetActive(!isChest);
        chestOpenShakeAnimationCtrl?.SceneObject.SetActive(isChest);
        if (isChest && chestOpenShakeAnimationCtrl != null) ShowChestOpenAnimation();
        else if (!isChest && ImageBusinessManRect is { } trader)
            UiAnimationUtil.ShowFlyInAnimation(trader, FlyInAnimationDir.RightToLeft, traderPlace, 500, .5f, ShowSkillsPopAnimation);
        else ShowSkillsPopAnimation();
    }

    IEnumerator IEShowSkillsPopAnimation()
    {
        var cards = Cards;
        foreach (var card in cards) card.Transform.LocalScale = Vector3.Zero;
        ShowOffer(true);
        ComeAnew();
        foreach (var (index, card) in cards.Index())
        {
            card.Transform.TweenScale(1, .35f).Eased(Ease.OutBack);
            yield return new WaitForSeconds((index + 1) * .1f);
        }
    }
}
