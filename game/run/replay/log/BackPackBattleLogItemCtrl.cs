/*
 * Fills one row of the log: the owner call picks background and font colour, the content call
 * swaps picture codes for tags before the label gets the text.
 */
namespace Zolm.Logic.Ui;

/// <summary>One row of the battle log, in its side's colours.</summary>
public sealed class BackPackBattleLogItemCtrl : Component
{
    public Image ImageBg = null!;
    public Label TextLogItem = null!;
    public Sprite ImageBgMe = null!;
    public Sprite ImageBgEnemy = null!;
    public Color FontColorMe;
    public Color FontColorEnemy;
    public FightAttrPictures AttrPictures = null!;

    public void SetLogOwner(bool me) =>
        (ImageBg.Sprite, TextLogItem.Color) = me ? (ImageBgMe, FontColorMe) : (ImageBgEnemy, FontColorEnemy);

    public void SetLogContent(string content)
    {
        // A picture named x.png is tagged as x, without its extension. An attribute listed in
        // PictureCodes must have a picture, as the null check is waived.
        foreach (var (attr, code) in AttrChangeWords.PictureCodes)
            content = content.Replace(code, $"<picture={Path.GetFileNameWithoutExtension(AttrPictures.Of(attr)!.Name)}>");
        (TextLogItem.Pictures, TextLogItem.Text) = (AttrPictures.Pictures, content);
    }
}
