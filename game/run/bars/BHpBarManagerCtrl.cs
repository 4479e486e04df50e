namespace Zolm.Logic.Ui.Battle;

/// <summary>Hands out the bars over the monsters' heads, which it uses again and again, and holds the boss's.</summary>
public sealed class BHpBarManagerCtrl : Component
{
    const float BossFillSeconds = .75f;

    /// <summary>As a share of the boss's height.</summary>
    const float FaceRadius = .4f;

    public HpBarCtrl hpBarGo = null!;
    public Transform HpBarsTransform = null!;
    public HpBarCtrl BossHpBarCtrl = null!;
    public Image BossFace = null!;

    readonly Stack<HpBarCtrl> spare = [];
    BUnitCtrl? boss;

    /// <summary>A bar that follows a point of the field, until it is given back.</summary>
    public HpBarCtrl NewHpBar(Transform trackPosTransform)
    {
        var bar = spare.TryPop(out var used) ? used : hpBarGo.CopyTo(HpBarsTransform);
        bar.trackPosTransform = trackPosTransform;
        bar.Stays = false;
        bar.SetHpBarShowState(show: true, showMaxHp: false);
        bar.UpdatePosByTrackPos();
        bar.SceneObject.SetActive(true);
        return bar;
    }

    /// <summary>Takes a bar back; its owner must forget it.</summary>
    public void ReleaseHpBar(HpBarCtrl? bar)
    {
        if (bar == null || bar == BossHpBarCtrl || !bar.SceneObject.ActiveSelf) return;
        bar.SceneObject.SetActive(false);
        bar.trackPosTransform = null;
        spare.Push(bar);
    }

    /// <summary>Lets the boss's bar fill up, with its face on it. The boss keeps it up to date from then on.</summary>
    public HpBarCtrl ShowBossBar(BUnitCtrl boss)
    {
        this.boss = boss;
        var (bar, life) = (BossHpBarCtrl, boss.GetUnitData());
        bar.SetHpBarShowState(show: true, showMaxHp: true);
        bar.UpdateHpBarProgress(1, hideWhileProgressFull: false);
        bar.UpdateHpVal(GameUtil.Whole(life.GetHp()), GameUtil.Whole(life.GetHpMax()));
        bar.ShowBossHpShowUpAnimation(BossFillSeconds);
        UiUtil.RefreshUIHeadIcon(BossFace, boss.GetHeroConf()?.KeyText);
        return bar;
    }

    /// <summary>Whether a place of the screen's layer lies on the boss, whose face no number and no other's bar may hide.</summary>
    public bool IsOverBoss(Vector3 place)
    {
        if (boss.OrNull() is not { } figure) return false;
        var (feet, head) = (BWar.ToUIWorldPos(figure.Transform.Position), BWar.ToUIWorldPos(figure.HeadHpBarTransform.Position));
        return Vector3.Distance(place with { Z = 0 }, (feet + head) with { Z = 0 } / 2) < FaceRadius * Vector3.Distance(feet, head);
    }

    /// <summary>Takes all bars back, for when the monsters are gone.</summary>
    public void Clear()
    {
        foreach (var bar in HpBarsTransform.Children) ReleaseHpBar(bar.GetComponent<HpBarCtrl>());
        HideBossBar();
    }

    public void HideBossBar() => BossHpBarCtrl.SetHpBarShowState(show: false, showMaxHp: false);

    protected override void OnWake()
    {
        BWar.Instance.HpBarManagerCtrl = this;
        HideBossBar();
    }
}
