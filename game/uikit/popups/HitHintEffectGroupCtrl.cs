namespace ScriptsGame.Util;

/// <summary>Lets numbers and words pop up over the battlefield, later ones above earlier ones, and moves them all.</summary>
public sealed partial class HitHintEffectGroupCtrl : Component
{
    const float Seconds = .75f;

    /// <summary>As far as a monster walks while its numbers last.</summary>
    const float SameSpot = .4f;

    static readonly Vector2 LeastDetour = new(130, 70);

    /// <summary>Ways out of a crowd, the shortest first, in widths and heights of the number that takes them.</summary>
    static readonly IReadOnlyList<Vector2> Detours =
        [new(-1, 1.1f), new(1, 1.1f), new(0, 2.6f), new(-1, 0), new(1, 0), new(-1, 2.3f), new(1, 2.3f)];

    public HitHintEffectCtrl EffectTemplateSceneObject = null!;

    /// <summary>More can't be read, and would hide the fight: the oldest makes way.</summary>
    public int MostAtOnce = 32;

    /// <summary>When so many of one colour rise from one spot, as from the hero in a swarm, the newest sums up all further ones.</summary>
    public int MostAtOneSpot = 3;

    /// <summary>The size of a 1; each tenfold adds <see cref="SizePerDigit"/>, so that a heavy blow is known before it is read.</summary>
    public float SmallestSize = 1;

    public float SizePerDigit;

    // Oldest first.
    readonly List<HitHintEffectCtrl> shown = [];
    readonly Stack<HitHintEffectCtrl> spare = [];
    readonly (int Sum, int Most, Vector3 Place)[] sums = new (int, int, Vector3)[Enum.GetValues<PopTextColorType>().Length];

    public IReadOnlyList<HitHintEffectCtrl> Shown => shown;

    public void ShowPopNum(int num, bool crit, PopTextColorType colorType, Vector3 beginPos)
    {
        if (NewestOfCrowd(beginPos, colorType) is { } sum) sum.Add(num);
        else
        {
            var popUp = PopUpAt(beginPos, SizeOf(num));
            popUp.ShowNumPopEffect(num, colorType, crit, Seconds);
            KeepClear(popUp);
        }
    }

    /// <summary>Shows what a whole crowd suffers in one frame as one number of its colour, over the one who suffers most.</summary>
    public void SumUp(int num, PopTextColorType colorType, Vector3 beginPos)
    {
        ref var sum = ref sums[(int)colorType];
        sum.Sum += num;
        if (num > sum.Most) (sum.Most, sum.Place) = (num, beginPos);
    }

    public void ShowPopNotNumMessage(string msg, PopTextColorType colorType, Vector3 beginPos) =>
        PopUpAt(beginPos, size: 1).ShowNotNumPopEffect(msg, colorType, Seconds);

    public void ShowTextHintNormal(string hintText, Vector3 pos) => ShowPopNotNumMessage(hintText, PopTextColorType.NotNumPurple, pos);

    protected override void OnWake() => BWar.Instance.DamageTextHintEffectGroupCtrl = this;

    protected override void OnLateUpdate()
    {
        for (var i = shown.Count - 1; i >= 0; i--)
            if (!shown[i].Advance(Time.DeltaTime)) Retire(i);
        for (var kind = 0; kind < sums.Length; kind++)
        {
            if (sums[kind].Sum > 0) ShowPopNum(sums[kind].Sum, crit: false, (PopTextColorType)kind, sums[kind].Place);
            sums[kind] = default;
        }
    }

    protected override void OnDisable()
    {
        while (shown.Count > 0) Retire(shown.Count - 1);
    }

    // From ten thousand on a number grows no wider: late in the game, two of them would hide a boss.
    float SizeOf(int num) => (SmallestSize + SizePerDigit * MathF.Log10(Math.Clamp(num, 1, 1000))) * 4 / MathF.Log10(Math.Max(num, 10_000));

    HitHintEffectCtrl? NewestOfCrowd(Vector3 position, PopTextColorType colorType)
    {
        var (newest, count) = ((HitHintEffectCtrl?)null, 0);
        foreach (var popUp in shown)
            if (popUp.IsNumberOf(colorType) && Vector2.Distance(popUp.Transform.Position.AsVector2(), position.AsVector2()) < SameSpot)
                (newest, count) = (popUp, count + 1);
        return count >= MostAtOneSpot && newest!.IsFresh ? newest : null;
    }

    void KeepClear(HitHintEffectCtrl popUp)
    {
        var (start, stride) = (popUp.Transform.AnchoredPosition, Vector2.Max(popUp.Extent, LeastDetour));
        var edge = (Transform.Width - popUp.Extent.X) / 2;
        var place = OnScreen(popUp.Destination);
        for (var i = 0; i < Detours.Count && !IsClear(place, popUp); i++)
        {
            var aside = OnScreen(start + Detours[i] * stride);
            if (IsClear(aside, popUp)) place = aside;
        }
        popUp.FlyTo(place);

        Vector2 OnScreen(Vector2 point) => point with { X = Math.Max(-edge, Math.Min(point.X, edge)) };
    }

    bool IsClear(Vector2 place, HitHintEffectCtrl popUp)
    {
        if (BWar.Instance.HpBarManagerCtrl.IsOverBoss(Transform.TransformPoint(new Vector3(place, 0)))) return false;
        foreach (var other in shown)
        {
            var apart = Vector2.Abs(other.Destination - place) / ((other.Extent + popUp.Extent) / 2);
            if (other != popUp && apart is { X: < 1, Y: < 1 }) return false;
        }
        return true;
    }

    HitHintEffectCtrl PopUpAt(Vector3 position, float size)
    {
        if (shown.Count >= MostAtOnce) Retire(0);
        var popUp = spare.TryPop(out var used) ? used : EffectTemplateSceneObject.CopyTo(Transform);
        popUp.Transform.SetAsLastSibling();
        popUp.Transform.Position = position with { Z = Transform.Position.Z };
        popUp.Transform.LocalScale = EffectTemplateSceneObject.Transform.LocalScale * size;
        popUp.SceneObject.SetActive(true);
        shown.Add(popUp);
        return popUp;
    }

    void Retire(int index)
    {
        shown[index].SceneObject.SetActive(false);
        spare.Push(shown[index]);
        shown.RemoveAt(index);
    }
}
