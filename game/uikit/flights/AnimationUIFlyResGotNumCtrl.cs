namespace Zolm.Logic.Ui.Animation;

/// <summary>A gained amount that rises, fades and destroys itself.</summary>
public sealed class AnimationUIFlyResGotNumCtrl : Component
{
    const float RoomAtTop = 100 * FlightSpace.Unit;
    const float LineHeight = 108 * FlightSpace.Unit;

    public Label TextNum = null!;
    public Image ImageIcon = null!;
    public Color ColorDisappear = Color.White;
    public float moveYTime = .8f;
    public float fadeTime = .5f;

    /// <summary>The height in the world that it rises to, once it has set out.</summary>
    float? goal;

    /// <summary>After a delay, rises from a point of the world by so many canvas units, but never off the screen.</summary>
    /// <param name="itemId">What is gained. Its picture shows beside the number, or none for 0.</param>
    public void ShowFlyGotNum(
        long num, Transform parentEffectContainer, Vector3 beginPos, float delayTime, int screenBeginFlyRange, float screenMoveY,
        int itemId = 0)
    {
        TextNum.Text = "";
        Transform.SetParent(parentEffectContainer, keepWorldPlacement: false);
        Transform.Position = FlightSpace.Scattered(beginPos, screenBeginFlyRange);
        SceneObject.SetActive(true);
        StartTask(RiseAndFade(num, itemId, delayTime, screenMoveY));
    }

    IEnumerator RiseAndFade(long amount, int itemId, float delay, float rise)
    {
        if (delay > 0) yield return new WaitForSeconds(delay);
        TextNum.Text = $"{amount}";
        UiUtil.LoadImageSprite(ImageIcon.Transform, ImageIcon, UiUtil.IconPathOf(ItemCategoryConf.Item, itemId));
        var highest = UIManager.Instance.camera.ScreenToWorldPoint(Screen.Size).Y - RoomAtTop;
        var top = Math.Min(Transform.Position.Y + rise * FlightSpace.Unit, highest);
        var line = FreeLineFrom(top, LineHeight);
        if (line > highest) line = FreeLineFrom(top, -LineHeight);
        Transform.Position += Vector3.UnitY * (line - top);
        goal = line;
        yield return Transform.TweenPositionY(line, moveYTime).Eased(Ease.OutBack);
        TextNum.Color = ColorDisappear with { A = 1 };
        ImageIcon.TweenAlpha(0, fadeTime);
        yield return TextNum.TweenAlpha(0, fadeTime);
        SceneObject.Destroy();
    }

    // The amounts of one reward set out together, and 10 beside 1 would read as 101.
    float FreeLineFrom(float height, float step)
    {
        var others = Transform.Parent!.GetComponentsInChildren<AnimationUIFlyResGotNumCtrl>();
        foreach (var taken in others.Select(other => other.goal).OfType<float>().OrderBy(line => line * step))
            if (Math.Abs(taken - height) < LineHeight) height = taken + step;
        return height;
    }
}
