namespace Zolm.Logic.Ui;

/// <summary>The currency bar.</summary>
public sealed class GameResCtrl : Component
{
    public Button? ButtonIconDiamond, ButtonIconCoin, ButtonIconTiLi, ButtonSoulStone, ButtonIconZhiBi, ButtonIconAdvPoint;

    /// <summary>Whether the bar has an icon for that currency, and shows it unless that is ignored.</summary>
    public bool IsItemIdAbleToFlyIn(int itemId, bool ignoreActive) =>
        IconOf(itemId) is { } icon && (ignoreActive || icon.SceneObject.ActiveInHierarchy);

    /// <summary>Where the currency's icon is in the world; zero if the bar has none.</summary>
    public Vector3 GetItemIdAbleToFlyInToPos(int itemId) => IconOf(itemId)?.Transform.Position ?? Vector3.Zero;

    Button? IconOf(int itemId) => itemId switch
    {
        ItemConf.Money => ButtonIconDiamond,
        ItemConf.Coin => ButtonIconCoin,
        ItemConf.Hp => ButtonIconTiLi,
        ItemConf.SoulStone => ButtonSoulStone,
        12 => ButtonIconZhiBi,
        ItemConf.AdvPoint => ButtonIconAdvPoint,
        _ => null,
    };
}
