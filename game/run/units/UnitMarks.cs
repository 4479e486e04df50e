namespace Zolm.Logic.Ui.Battle;

/// <summary>What a unit borrows to show how it is: its life bar, the stars of a stun, and the signs at its feet.</summary>
sealed class UnitMarks(BUnitCtrl unit)
{
    const string Stun = "new_e_stun";
    const string FooterDefense = "new_e_buff_footer_defense_loop";
    const string FooterAttack = "new_e_buff_footer_strong_state_loop_yellow";
    const string FooterInvisible = "new_e_buff_footer_baguazhen_loop";

    readonly List<SceneObject> footSigns = [];
    SceneObject? stars;
    bool hasAskedForStars;
    int shownShield;
    (float Life, float Most) shownLife;

    public HpBarCtrl? Bar { get; set; }

    UnitData Data => unit.GetUnitData();

    int Shield => GameUtil.Whole(Data.GetShield());

    bool IsGone => unit == null || unit.IsDeath();

    /// <summary>For every frame: most of a crowd are as they were, and their bars are left alone.</summary>
    public void FollowLife()
    {
        if (unit.BossFlag || shownLife != (Data.GetHp(), Data.GetHpMax())) RefreshBar();
        else RefreshShield();
    }

    public void RefreshBar()
    {
        if (Bar == null) return;
        var (life, most) = shownLife = (Data.GetHp(), Data.GetHpMax());
        if (most > 0) Bar.UpdateHpBarProgress(life / most, hideWhileProgressFull: !unit.BossFlag);
        if (unit.BossFlag) Bar.UpdateHpVal(GameUtil.Whole(life), GameUtil.Whole(most));
        RefreshShield();
    }

    public void RefreshShield()
    {
        if (shownShield != Shield) Bar?.HeroKeyBuffCtrl?.RefreshShieldVal(shownShield = Shield);
    }

    public void ShowFirstShield() => Bar?.HeroKeyBuffCtrl?.SetInitShieldVal(shownShield = Shield);

    public void ShowStun(bool isStunned)
    {
        if (isStunned == hasAskedForStars) return;
        hasAskedForStars = isStunned;
        if (isStunned) BattleEffects.Spawn(Stun, this, static (effect, marks) => marks.WearStars(effect));
        else if (stars != null) WarPool.Instance.Despawn(stars);
        if (!isStunned) stars = null;
    }

    /// <summary>For what the unit is when it comes; they don't change later.</summary>
    public void ShowFootSigns()
    {
        if (Data.GetDefense() > 0) Show(FooterDefense);
        if (Data.HasStateInvisible()) Show(FooterInvisible);
        if (Data.GetAttrVal(BattleAttr.BattleAttrStateDisplayBuffAtkSuperHigh) > 0) Show(FooterAttack);

        void Show(string sign) => BattleEffects.Spawn(sign, this, static (effect, marks) => marks.StandOn(effect));
    }

    public void GiveBack()
    {
        BWar.Instance.HpBarManagerCtrl.ReleaseHpBar(Bar);
        Bar = null;
        ShowStun(false);
        foreach (var sign in footSigns) WarPool.Instance.Despawn(sign);
        footSigns.Clear();
    }

    // A cold pool answers late, when the stun may be over, or a second one has its stars already.
    void WearStars(SceneObject? effect)
    {
        if (effect == null || IsGone || !hasAskedForStars || stars != null) WarPool.Instance.Despawn(effect);
        else Attach(stars = effect, unit.StunPointTransform, scale: 1);
    }

    void StandOn(SceneObject? effect)
    {
        if (effect == null || IsGone)
        {
            WarPool.Instance.Despawn(effect);
            return;
        }
        footSigns.Add(effect);
        var layer = effect.GetOrAddComponent<RenderLayer>();
        (layer.sortingLayer, layer.sortingOrder) = (SortingLayer.GamePlay, -1);
        Attach(effect, unit.Transform, unit.GetAvatarScale());
        layer.Set();
    }

    static void Attach(SceneObject effect, Transform point, float scale)
    {
        effect.Transform.SetParent(point, keepWorldPlacement: false);
        (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, new Vector3(scale));
        effect.SetActive(true);
    }
}
