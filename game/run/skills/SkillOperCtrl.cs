using System.Globalization;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The button of one skill. A tap tells what it does; once it has cooled down, it is dragged onto the field to cast it.</summary>
public sealed class SkillOperCtrl : Component, IDragHandler
{
    public const string TagF1 = "F1";

    /// <summary>The bar hides the description while the pointer is down, so it must come a moment after the tap.</summary>
    const float DescriptionDelaySeconds = .05f;

    public Image ImageIcon = null!;
    public Image ImageCd = null!;
    public Digits TextCdTime = null!;
    public SceneObject readyHintBorderGo = null!;
    public Button ButtonIcon = null!;

    ProfileSkillDescCtrl? description;
    float cooledSeconds;

    public SkillConf? Skill { get; private set; }

    public bool WasCast { get; private set; }

    public bool IsReady => readyHintBorderGo.ActiveSelf;

    bool CanCast => IsReady && IsWorking();
    ScrollView Row => GetComponentInParent<ScrollView>()!;

    public void LoadSkill(SkillConf skillConf, ProfileSkillDescCtrl? descCtrl)
    {
        (Skill, description, cooledSeconds) = (skillConf, descCtrl, 0);
        UiUtil.LoadImageSpriteAsOriginalSize(ImageIcon.Transform, ImageIcon, Skill.IconPath, useOriginalSize: false);
        readyHintBorderGo.SetActive(false);
    }

    /// <summary>A skill without a cooldown is always ready.</summary>
    public void SetCdReadyState(bool cdReady)
    {
        cooledSeconds = 0;
        readyHintBorderGo.SetActive(cdReady || Skill is not { CooldownTimeSecond: > 0 });
        ShowCover(false);
    }

    public bool IsWorking() => BWarSceneCtrl.Instance.IsWorking();

    public void OnSpriteBeginDrag() => OnSpriteDrag();

    public void OnSpriteDrag()
    {
        if (CanCast) SkillOperHintDragFromToCtrl.Instance.ShowHint(Transform, Pointer.Position, Skill!);
    }

    /// <summary>Casts where the pointer is, unless that is back on the bar or beyond the screen.</summary>
    public void OnSpriteEndDrag()
    {
        // In any case: the hero may have fallen during the drag.
        SkillOperHintDragFromToCtrl.Instance.HideHint();
        if (Skill == null || !CanCast || Camera.Main!.RectContains(Row.Transform, Pointer.Position)) return;
        if (!new Rect(default, Screen.Size).Contains(Pointer.Position)) return;

        var (from, to) = SkillOperHintDragFromToCtrl.WayOf(Transform, Pointer.Position, Skill);
        WasCast = true;
        SetCdReadyState(false);
        if (Skill.CooldownTimeSecond <= 0) SceneObject.Destroy();
        BWar.Instance.SkillEffectManagerCtrl.CasterSkill(BWar.Instance.BattlePlayerCtrl.UnitCtrl, Skill.Code, to, from);
    }

    // A drag along a bar that has more buttons than it shows is left to the bar. The skill may get ready on the way.
    bool IDragHandler.WantsDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return Row.Content.Width <= Row.Transform.Width + 1 || way.X < 3 * way.Y;
    }

    void IDragHandler.OnBeginDrag(PointerEvent pointer) => OnSpriteBeginDrag();

    void IDragHandler.OnDrag(PointerEvent pointer) => OnSpriteDrag();

    void IDragHandler.OnEndDrag(PointerEvent pointer)
    {
        if (pointer.IsLost) SkillOperHintDragFromToCtrl.Instance.HideHint();
        else OnSpriteEndDrag();
    }

    protected override void OnWake() => ButtonIcon.OnTap(() => Timer.Instance.AddTimerTask(DescriptionDelaySeconds, () =>
    {
        if (this != null && Skill != null) description.OrNull()?.ShowHintInfo(Skill.LocalDescription);
    }));

    protected override void OnUpdate()
    {
        if (Skill == null || IsReady || !IsWorking()) return;
        cooledSeconds += Time.DeltaTime;
        var total = Skill.CooldownTimeSecond > 0 ? Skill.CooldownTimeSecond : 1;
        if (cooledSeconds >= total)
        {
            SetCdReadyState(true);
            GameSoundManager.Instance.PlaySfxBattleBackpackItemAttackSound(SoundNames.SkillReady);
            return;
        }
        ShowCover(true);
        ImageCd.FillAmount = 1 - cooledSeconds / total;
        Span<char> seconds = stackalloc char[12];
        (total - cooledSeconds).TryFormat(seconds, out var length, TagF1, CultureInfo.InvariantCulture);
        TextCdTime.Show(seconds[..length]);
    }

    void ShowCover(bool show)
    {
        ImageCd.SceneObject.SetActive(show);
        TextCdTime.SceneObject.SetActive(show);
    }
}
