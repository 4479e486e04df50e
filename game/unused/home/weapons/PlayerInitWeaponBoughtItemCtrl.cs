using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>One of the player's weapons in <see cref="UIPlayerInitWeapon"/>: the one in use, or one that can be picked.</summary>
public sealed class PlayerInitWeaponBoughtItemCtrl : Component
{
    public Transform ItemRootTransform = null!;
    public Button ButtonImageIcon = null!;
    public Button ButtonUse = null!;
    public SceneObject UsingHintButtonGo = null!;
    public SceneObject UsingHintBgGo = null!;

    UIPlayerInitWeapon panel = null!;
    int id;

    public void LoadItem(int itemId, UIPlayerInitWeapon owner)
    {
        (id, panel) = (itemId, owner);
        ShownItem.Put(id, ItemRootTransform);
        RefreshUsingState();
    }

    public void RefreshUsingState()
    {
        var isInUse = MockDb.GetPlayersBean().GetPlayerUsingInitWeaponItem() == id;
        UsingHintButtonGo.SetActive(isInUse);
        UsingHintBgGo.SetActive(isInUse);
        ButtonUse.SceneObject.SetActive(!isInUse);
    }

    protected override void OnWake()
    {
        ButtonImageIcon.OnTap(() => UiUtil.ShowUIBackPackItemDescription(id));
        ButtonUse.OnTap(() =>
        {
            MockDb.ChangePlayer(player => player.SetPlayerUsingInitWeaponItem(id));
            panel.OnUseItemSwitch();
        });
    }
}
