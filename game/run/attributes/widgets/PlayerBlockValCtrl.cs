/*
 * Shows a shield's number on a badge whose size follows it in steps. RefreshBlock stores the value
 * and starts the scaling, and HideIfGone reads the stored value when that ends.
 */
using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>A fighter's shield as a badge that grows with it.</summary>
public sealed partial class PlayerBlockValCtrl : Component
{
    public Transform ImageBlockRect = null!;
    public Label TextBlock = null!;

    int block;

    /// <summary>
    /// The first arm that fits wins, so the limits must fall: 84 gives 1, 85 gives 1.1.
    /// </summary>
    public static float GetBlockScale(int block) => block switch
    {
        >= 100 => 1.2f,
        >= 85 => 1.1f,
        >= 70 => 1,
        >= 55 => .9f,
        >= 40 => .8f,
        >= 30 => .7f,
        >= 25 => .65f,
        >= 20 => .6f,
        >= 15 => .55f,
        >= 1 => .5f,
        _ => 0,
    };

    /// <summary>Without any shield the badge shrinks away.</summary>
    public void RefreshBlock(int block)
    {
        this.block = block;
        SceneObject.SetActive(true);
        TextBlock.Text = block > 0 ? block.ToString(CultureInfo.InvariantCulture) : "";
        var scale = GetBlockScale(block);
        ImageBlockRect.StopTweens();
        // Hiding waits for the tween, or the shrinking to 0 would not be seen.
        ImageBlockRect.TweenScale(new Vector3(scale, scale, 1), .35f).Then(HideIfGone);
    }

    protected override void OnWake() => HideIfGone();

    void HideIfGone()
    {
        if (block <= 0) SceneObject.SetActive(false);
    }
}
