namespace Zolm.Logic.Ui.Battle;

/// <summary>One reel: a ring of skill icons that rolls downwards past a window.</summary>
public sealed partial class BigTurnTableGroupItemsCtrl : Component
{
    /// <summary>A turn lasts so long for each icon, and a second more.</summary>
    public const float SecondsPerIcon = .05f;

    const int Laps = 3;
    const float SlowingSeconds = 1;

    /// <summary>A reel turns so much longer than the one at its left, so that they are seen to stop one by one.</summary>
    const float LongerSeconds = .1f;

    public Transform Content = null!;

    /// <summary>From one icon to the next.</summary>
    public float Pitch = 200;

    int slot;
    int resultIndex;

    /// <summary>The index of the icon in the window's middle; between two icons while the reel turns.</summary>
    float position;

    /// <summary>Puts the skills on the reel. Each reel starts two entries further on than the one at its left.</summary>
    public void RefreshContents(SceneObject skillIconTemplateGo, IReadOnlyList<int> skills, int slotIndex)
    {
        slot = slotIndex;
        this.StopTweens();
        UiUtil.RemoveAllChildren(Content, immediate: true);
        for (var i = 0; i < skills.Count; i++)
            UiUtil.LoadSkillIconItemInParent(skillIconTemplateGo, Content, skills[(i + 2 * slotIndex) % skills.Count], null);
        TurnTo(0);
    }

    /// <summary>Draws the skill on which the next turn ends.</summary>
    public SkillConf AllocateRandomReward()
    {
        resultIndex = Chance.Range(0, Content.ChildCount);
        return Content.GetChild(resultIndex).GetComponent<PlayerProfileSkillIconCtrl>()!.GetSkillConf()!;
    }

    public void ShowAnimation(float oneMoveThenWaitTime) => StartTask(IEShow(oneMoveThenWaitTime));

    public IEnumerator IEShow(float oneMoveThenWaitTime)
    {
        var seconds = Content.ChildCount * oneMoveThenWaitTime + SlowingSeconds + slot * LongerSeconds;
        yield return this.TweenValue(() => position % Content.ChildCount, TurnTo, Laps * Content.ChildCount + resultIndex, seconds);
        GameSoundManager.Instance.PlaySfxBackpackItemDropDown();
        Content.GetChild(resultIndex).TweenScale(1.18f, .1f).Looped(2, backAndForth: true);
    }

    void TurnTo(float index)
    {
        position = index;
        for (var i = 0; i < Content.ChildCount; i++)
            Content.GetChild(i).AnchoredPosition = new Vector2(0, MathF.IEEERemainder(i - index, Content.ChildCount) * Pitch);
    }
}
