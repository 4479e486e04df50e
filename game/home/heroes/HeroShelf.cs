namespace Zolm.Logic.Ui;

/// <summary>The portraits at the foot of the hero page, and the buttons that narrow them to one class.</summary>
public sealed class HeroShelf : Component
{
    const int CardsAFrame = 5;

    public PanelHomeHeroItemCtrl HeroItemGo = null!;
    public Transform ScrollContentTransform = null!;

    /// <summary>For all heroes, then for each class that has portraits, in the order of their codes.</summary>
    public Button[] FilterButtons = [];

    public Dictionary<int, PanelHomeHeroItemCtrl> Cards { get; } = [];

    /// <summary>Makes the portraits, a few in each frame. They stay hidden until the shelf is arranged.</summary>
    public IEnumerator Fill(PanelHomeHeroCtrl page)
    {
        foreach (var hero in HeroConfTable.Instance.List.Where(HasPortrait).Where(hero => !Cards.ContainsKey(hero.Code)))
        {
            Cards[hero.Code] = HeroItemGo.CopyTo(ScrollContentTransform, $"Hero{hero.Code}");
            Cards[hero.Code].LoadHeroItemInfo(page, hero, hero.Owned != null, hero.Code == HeroRoster.CodeInUse);
            if (Cards.Count % CardsAFrame == 0) yield return null;
        }
    }

    /// <summary>Shows the portraits of a class, the hero in use and the owned ones first; answers the first, if there is one.</summary>
    public PanelHomeHeroItemCtrl? Arrange(int roleClassType)
    {
        var chosen = roleClassType > 0 && roleClassType < FilterButtons.Length ? roleClassType : 0;
        foreach (var (index, button) in FilterButtons.Index())
            button.GetComponent<MultiForOneObject>()?.SetObjectIndex(index == chosen ? 1 : 0);
        foreach (var card in Cards.Values) card.SceneObject.SetActive(false);

        var shown = Cards.Values.Where(card => card.IsMatchFilterCondition(roleClassType))
            .OrderBy(card => (!card.IsUsing(), !card.IsOwn(), card.GetHeroConf().RoleClass, card.GetHeroConf().Code)).ToList();
        foreach (var (index, card) in shown.Index())
        {
            card.Transform.SiblingIndex = index;
            card.SceneObject.SetActive(true);
        }
        return shown.FirstOrDefault();
    }

    static bool HasPortrait(HeroConf hero) => hero.OpenFlag == 1 && (RoleClass)hero.RoleClass is RoleClass.Ranger or RoleClass.Reaper;
}
