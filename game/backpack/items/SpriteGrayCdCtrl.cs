namespace ScriptsGame.Util;

/// <summary>A copy of an item's picture that lies over it, and drains away upwards while a cool-down runs.</summary>
public sealed partial class SpriteGrayCdCtrl : Component
{
    /// <summary>One unit wide and high, so that its scale is its size.</summary>
    public Transform spriteMaskTransform = null!;

    public Transform itemSpriteGrayTransform = null!;
    public SpriteRenderer itemSpriteGrayRenderer = null!;

    /// <summary>The seconds of a cool-down; set it before starting one.</summary>
    public float cdTotalTime = 2;

    BackPackItemGeZiCtrl? item;
    Func<bool>? isHeld;
    Vector2 fullSize = Vector2.One;
    float secondsOff;
    float secondsPassed;

    public bool IsDraining { get; private set; }

    public void AutoSetGrayInitDataAfterParentAsItemSprite(BackPackItemGeZiCtrl covered)
    {
        item = covered;
        MakeGrayFullSize();
        var picture = covered.GetComponent<SpriteRenderer>()!;
        itemSpriteGrayRenderer.Sprite = picture.Sprite;
        itemSpriteGrayRenderer.SortingOrder = picture.SortingOrder + 1;
        itemSpriteGrayTransform.LocalScale = picture.Transform.LocalScale;
        Transform.LocalAngles = default;
        ShowParts(false);
    }

    public void MakeGrayFullSize()
    {
        if (item == null) return;
        var cells = item.Row is { } row
            ? new Vector2(BackpackItemConfUtil.GetSpriteWidth(row), BackpackItemConfUtil.GetSpriteHeight(row))
            : new Vector2(item.width, item.height);
        fullSize = cells * BackPackItemGeZiCtrl.GeZiSize;
        Drain(0);
    }

    /// <param name="subTotalTime">Taken off the cool-down, if that is longer.</param>
    public void StartCooldown(float subTotalTime = 0)
    {
        (secondsOff, secondsPassed, IsDraining) = (subTotalTime, 0, true);
        SetGraySpriteState(show: true, stopOnGoingAnimation: false);
    }

    public void SetGraySpriteState(bool show, bool stopOnGoingAnimation)
    {
        if (stopOnGoingAnimation) IsDraining = false;
        ShowParts(show);
        MakeGrayFullSize();
        SceneObject.SetActive(show);
    }

    public void EndGrayCdAnimationDirectly()
    {
        IsDraining = false;
        ShowParts(false);
    }

    /// <summary>No time passes while the condition holds, as while the item's owner is stunned.</summary>
    public void HoldWhile(Func<bool>? condition) => isHeld = condition;

    /// <summary>Holds the cool-down while that side of a replayed fight is stunned, and once the fight is over.</summary>
    public void SetBackPackBattlePlayerCtrl(BackPackBattlePlayerCtrl? side) =>
        HoldWhile(() => side != null && (side.IsStun() || side.IsBattlingDone()));

    protected override void OnUpdate()
    {
        if (!IsDraining || isHeld?.Invoke() == true) return;
        secondsPassed += Time.DeltaTime;
        var seconds = secondsOff > 0 && secondsOff < cdTotalTime ? cdTotalTime - secondsOff : cdTotalTime;
        if (secondsPassed >= seconds) EndGrayCdAnimationDirectly();
        else Drain(secondsPassed / seconds);
    }

    // What is left stays at the top of the screen, however the item is turned.
    void Drain(float share)
    {
        var up = item?.Angle switch
        {
            0 or 360 => Vector2.UnitY,
            90 => -Vector2.UnitX,
            180 => -Vector2.UnitY,
            270 => Vector2.UnitX,
            _ => Vector2.Zero,
        };
        var gone = fullSize * up * share;
        spriteMaskTransform.LocalScale = new Vector3(fullSize - Vector2.Abs(gone), 1);
        spriteMaskTransform.AnchoredPosition = gone / 2;
    }

    void ShowParts(bool show)
    {
        spriteMaskTransform.SceneObject.SetActive(show);
        itemSpriteGrayTransform.SceneObject.SetActive(show);
    }
}
