namespace Zolm.Logic.Ui;

/// <summary>Shows the items that suit a hero, one in each child. No screen has it: a run doesn't give them, so it would mislead.</summary>
public sealed class HeroClassItemsCtrl : Component
{
    public void Show(HeroConf hero)
    {
        foreach (var (place, itemId) in Transform.Children.Zip(hero.SubRoleClassDisplayItems)) ShownItem.Put(itemId, place);
    }
}
