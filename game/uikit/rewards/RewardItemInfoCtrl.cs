using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>One reward: the icon of an item or a hero with its count. A tap opens the item's tooltip.</summary>
public sealed partial class RewardItemInfoCtrl : Component
{
    const float LargestIconSide = 130;

    public Button ButtonItem = null!;
    public Image ImageIcon = null!;
    public Label TextNum = null!;
    public bool EnableClickToShowItemDesc = true;

    int category;
    int code;
    long amount;
    bool showsAmount = true;
    bool opensTooltip = true;

    /// <summary>Shows an item or a hero, and answers whether it has an icon.</summary>
    public bool LoadItemData(int itemCategory, int itemCode, long count, bool showNum = true, bool enableShowItemDesc = true)
    {
        (category, code, amount, showsAmount, opensTooltip) = (itemCategory, itemCode, count, showNum, enableShowItemDesc);
        return Refresh();
    }

    /// <summary>Shows the reward anew, and answers whether it has an icon.</summary>
    public bool Refresh()
    {
        TextNum.Text = amount > 0 ? amount.ToString(CultureInfo.InvariantCulture) : "";
        TextNum.SceneObject.SetActive(showsAmount);
        var path = UiUtil.IconPathOf(category, code);
        PictureRequest.Replace(
            ImageIcon, path,
            shown: () => ImageIcon.Transform.Size = Vector2.Min(ImageIcon.NativeSize, new Vector2(LargestIconSide)),
            failed: () => LogUtil.Error("Failed to load item icon >>>>>>>>>>>>>>>>>>>>>>> {0}", path));
        return path != null;
    }

    protected override void OnWake()
    {
        if (EnableClickToShowItemDesc) ButtonItem.Clicked.Add(OpenTooltip);
    }

    void OpenTooltip()
    {
        if (!opensTooltip || UiUtil.IconPathOf(category, code) == null) return;
        UIGameItemDesc.OpenUI(category, code, Transform.Position);
    }
}
