/*
 * Picks the clip for the wanted action and angle and gives it to the SpriteAnimation on the same
 * object. OnUpdate compares avatarData, action and angle with those last used and calls UpdateClip
 * only on a difference; shown starts as null, so the first update picks a clip. Children get the
 * same action, angle and speed, but look up clips in their own data. OnLateUpdate then checks
 * whether the clip has ended and reports the finished action.
 */
namespace SpriteAvatar;

/// <summary>An avatar of frame-by-frame clips. Its child avatars, such as a weapon's layer, do as it does.</summary>
public sealed class SpriteAvatar : Avatara
{
    public AvatarData? avatarData;
    public List<SpriteAvatar> childAvatars = [];

    SpriteAnimation? animation;
    AvatarData? dataInUse;
    AvatarAction? actionInUse;
    (string Action, float Angle)? shown;
    float speedInUse = 1;

    /// <summary>
    /// Without an animation of its own, the first child's decides; with neither, this is false.
    /// </summary>
    public bool isActionComplete => (animation ?? childAvatars.FirstOrDefault()?.animation)?.isComplete == true;

    public bool IsPlaying() => animation is { Enabled: true };

    public void Synchronous() => animation?.Synchronous();

    public void ClearData()
    {
        (avatarData, dataInUse, actionInUse) = (null, null, null);
        animation?.ClearData();
    }

    public override void Pause()
    {
        base.Pause();
        animation?.Enabled = false;
        childAvatars.ForEach(child => child.Pause());
    }

    public override void Resume()
    {
        base.Resume();
        animation?.Enabled = true;
        childAvatars.ForEach(child => child.Resume());
    }

    protected override void OnWake() => (dataInUse, animation) = (avatarData, GetComponent<SpriteAnimation>());

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Replaced before the comparison below, so that the children walk as well.
        if ((action, dataInUse) is ("attack", { hasAttackAction: false }) or ("confused", { hasConfusedAction: false })) action = "walk";
        var (hasNewData, isDoingNew) = (avatarData != dataInUse, shown != (action, angle));
        if (hasNewData)
        {
            dataInUse = avatarData;
            animation?.ResetData();
        }
        if (isDoingNew)
        {
            foreach (var child in childAvatars)
            {
                (child.action, child.angle) = (action, angle);
                child.UpdateClip();
            }
        }
        if (hasNewData || isDoingNew) UpdateClip();

        if (speed == speedInUse) return;
        speedInUse = speed;
        foreach (var child in childAvatars) child.speed = speed;
        if (actionInUse != null) animation?.frameTime = actionInUse.frameTime / speed;
    }

    protected override void OnLateUpdate()
    {
        // An ended clip counts only while its action is still the wanted one; an action set since
        // then has not been shown yet.
        if (!isActionComplete || shown?.Action != action) return;
        var completed = action;
        // Set before the call, so that an action chosen in OnActionComplete isn't overwritten:
        // after "attack", action is "idle" and the call gets "attack".
        if (action != "die" && !action.Contains("level")) action = "idle";
        OnActionComplete(completed);
    }

    void UpdateClip()
    {
        // Read before shown is overwritten; a mere turn then swaps the clip without another Play
        // while the animation is playing.
        var isNewAction = shown?.Action != action;
        (shown, HasSentCompletion) = ((action, angle), false);
        if (dataInUse == null || animation == null) return;

        actionInUse = dataInUse.GetAvatarAction(action);
        animation.clip = actionInUse?.GetSpriteAnimationClip(angle);
        GetComponent<Isometric>()?.flip = animation.clip is { flip: true };
        if (actionInUse == null) return;
        if (animation.clip == null)
        {
            EngineLog.Info($"<color=red> action={action} angle={angle}avatarAction is null</color>");
            return;
        }
        animation.frameTime = actionInUse.frameTime;
        if (isNewAction || !animation.IsPlaying) animation.Play();
    }
}
