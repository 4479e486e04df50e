namespace Zolm.Logic.Ui.Animation;

/// <summary>A gained amount that rises, fades and destroys itself.</summary>
public sealed class AnimationUIFlyResGotNumCtrl : Component
{
    /// <summary>Pictures of the two kinds of money that a run earns.</summary>
    public const string Notes = "<picture=notes>", Coins = "<picture=coins>";

    const float RoomAtTop = 100 * FlightSpace.Unit;
    const float LineHeight = 96 * FlightSpace.Unit;

    public Label TextNum = null!;
    public Color ColorDisappear = Color.White;
    public float moveYTime = .8f;
    public float fadeTime = .5f;

    /// <summary>The height in the world that it rises to, once it has set out.</summary>
    float? goal;

    /// <summary>
    /// After a delay, rises from a point of the world by so many canvas units, but never off the screen. The picture says what is gained.
    /// </summary>
    public void ShowFlyGotNum(
        long num, Transform parentEffectContainer, Vector3 beginPos, float delayTime, int screenBeginFlyRange, float screenMoveY,
        string picture = "")
    {
        TextNum.Text = "";
        Transform.SetParent(parentEffectContainer, keepWorldPlacement: false);
        Transform.Position = FlightSpace.Scattered(beginPos, screenBeginFlyRange);
        SceneObject.SetActive(true);
        StartTask(RiseAndFade(picture == "" ? $"{num}" : $"+{num}{picture}", delayTime, screenMoveY));
    }

    IEnumerator RiseAndFade(string gain, float delay, float rise)
    {
        if (delay > 0) yield return new WaitForSeconds(delay);
        TextNum.Text = gain;
        var highest = UIManager.Instance.camera.ScreenToWorldPoint(Screen.Size).Y - RoomAtTop;
        goal = Math.Min(FreeLineFrom(Transform.Position.Y + rise * FlightSpace.Unit), highest);
        yield return Transform.TweenPositionY(goal.Value, moveYTime).Eased(Ease.OutBack);
        TextNum.Color = ColorDisappear with { A = 1 };
        yield return TextNum.TweenAlpha(0, fadeTime);
        SceneObject.Destroy();
    }

    // The amounts of one reward set out together, and could not be read on top of each other.
    float FreeLineFrom(float height)
    {
        var others = Transform.Parent!.GetComponentsInChildren<AnimationUIFlyResGotNumCtrl>();
        foreach (var taken in others.Select(other => other.goal).OfType<float>().Order())
            if (Math.Abs(taken - height) < LineHeight) height = taken + LineHeight;
        return height;
    }
}
