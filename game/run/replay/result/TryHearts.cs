namespace Zolm.Logic.Ui;

/// <summary>A heart for each try that the run has left.</summary>
public sealed class TryHearts : Component
{
    /// <summary>One child a try, each with an "Icon".</summary>
    public Transform retryScrollContent = null!;

    /// <summary>The heart that was just lost swells and is gone.</summary>
    public void ShowRetryData(bool win, int leftTries)
    {
        for (var index = 0; index < retryScrollContent.ChildCount; index++)
        {
            var heart = retryScrollContent.GetChild(index).Find("Icon")!;
            var isJustLost = !win && index == leftTries;
            heart.SceneObject.SetActive(index < leftTries || isJustLost);
            if (!isJustLost) continue;
            heart.LocalScale = new Vector3(.5f);
            heart.TweenScale(2, .25f).Then(() => heart.TweenScale(0, .8f).Then(() => heart.SceneObject.SetActive(false)));
        }
    }
}
