using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>One level of an item: its picture before the light of its quality, or a question mark until it is collected.</summary>
public sealed class BackpackItemLevelCtrl : Component
{
    const int NotCollectedBackground = 3;

    /// <summary>A badge without this keeps no secret.</summary>
    public SceneObject? notOpenHintGo;

    public Image ImageItem = null!;
    public Label TextLevel = null!;

    /// <summary>For the low qualities, for epic, for those above, and for what is not collected.</summary>
    public MultiImage MultiImageQualityBg = null!;

    Vector2? pictureRoom;

    /// <summary>Each picture resizes the image, so the room is measured before the first.</summary>
    public void DoInitImageIconOriginalSizeDelta() => pictureRoom ??= ImageItem.Transform.Size;

    public void ShowInfo(int itemId)
    {
        DoInitImageIconOriginalSizeDelta();
        var isSecret = notOpenHintGo != null && MockDb.GetPlayersBean().GetGuideItemState(itemId) == BackpackItemGuideState.Locked;
        notOpenHintGo?.SetActive(isSecret);
        TextLevel.SceneObject.SetActive(!isSecret);
        MultiImageQualityBg.SetImageIndex(isSecret ? NotCollectedBackground : BackgroundOf(itemId));
        if (isSecret)
        {
            // Also drops the picture of an earlier call, which would arrive on top of the question mark.
            PictureRequest.Replace(ImageItem, path: null);
            return;
        }
        TextLevel.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_content_level)
            + BackpackItemConfUtil.GetBackpackItemLevel(itemId);
        UiUtil.LoadBackpackItemSpriteImageOnly(itemId, ImageItem, pictureRoom!.Value, autoFitBestLaSheng: false);
    }

    static int BackgroundOf(int itemId) => (BackpackItemQuality?)BackpackItemConfTable.Instance.GetRecord(itemId)?.Quality switch
    {
        > BackpackItemQuality.Epic => 2,
        BackpackItemQuality.Epic => 1,
        _ => 0,
    };
}
