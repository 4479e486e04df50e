namespace ScriptsGame.Util;

/// <summary>What the items on the board add up to, and what a drop would change about it.</summary>
sealed class BagTotals(PanelBackPackBuJuCtrl panel)
{
    readonly List<BackPackItemGeZiCtrl> covered = [];
    Values total;
    Values shownTotal;
    Values shownChange;

    public UnitData Attributes { get; } = new();

    BBagPropsOverViewCtrl View => panel.BagPropsOverViewCtrl;

    public void Count(BackPackItemGeZiCtrl? exclude)
    {
        total = default;
        Attributes.Clear();
        foreach (var item in panel.Items.Where(item => item != exclude)) Add(item);
    }

    /// <summary>A gem counts with its host, as it does in battle.</summary>
    public void Add(BackPackItemGeZiCtrl item)
    {
        if ((item.Host ?? item).Place != ItemPlace.Board || item.Row is not { } row) return;
        total += Values.Of(row).Positive;
        foreach (var parts in row.EquipedAddAttr.Select(entry => entry.Split(BackpackItemConfUtil.MaoHao)))
            Attributes.AddAttrVal((BattleAttr)StringUtils.GetInt32(parts, 0), StringUtils.GetSingle(parts, 1));
    }

    public void Show(BackPackItemGeZiCtrl? exclude, bool animate)
    {
        Count(exclude);
        View.SetDamage(total.Damage, animate && total.Damage != shownTotal.Damage);
        View.SetHpHeal(total.Heal, animate && total.Heal != shownTotal.Heal);
        View.SetShield(total.Shield, animate && total.Shield != shownTotal.Shield);
        (shownTotal, shownChange) = (total, default);
    }

    public void Preview(BackPackItemGeZiCtrl dragged, ContactMap contacts)
    {
        var target = DropTarget.Of(dragged, contacts);
        covered.Clear();
        if (target.Other is { } other)
        {
            if ((other.Host ?? other).Place == ItemPlace.Board) Preview(dragged, target.Partner, null);
            else ShowChange(default);
        }
        else if (target.Corner == null) ShowChange(default);
        else
        {
            var id = dragged.SceneObject.InstanceId;
            foreach (var cell in panel.backPackGeZiManager.CellsUnder(dragged, target))
                if (cell.GetOtherNotBagItemOnThisGeZi(id) is { } item && !covered.Contains(item)) covered.Add(item);
            Preview(dragged, null, covered);
        }
    }

    public void Preview(BackPackItemGeZiCtrl dragged, BackPackItemGeZiCtrl? partner, List<BackPackItemGeZiCtrl>? pushedAway)
    {
        if (partner != null)
        {
            ShowChange(Values.Of(MergeChains.NextLevelOf(partner.Row)) - Values.Of(partner.Row));
            return;
        }

        var change = Values.Of(dragged.Row);
        for (var index = 0; index < pushedAway?.Count; index++) change -= Values.Of(pushedAway[index].Row);
        ShowChange(change);
    }

    // It is asked in every frame of a drag, and each new text is an allocation.
    void ShowChange(Values change)
    {
        if (change == shownChange) return;
        shownChange = change;
        View.ShowDamageChangeHint(change.Damage, isWorse: change.DamageASecond < 0);
        View.ShowHpHealChangeHint(change.Heal);
        View.ShowShieldChangeHint(change.Shield);
    }

    readonly record struct Values(int Damage, int Heal, int Shield, float DamageASecond)
    {
        public Values Positive => new(Math.Max(Damage, 0), Math.Max(Heal, 0), Math.Max(Shield, 0), DamageASecond);

        public static Values Of(BackpackItemConf? row) => row == null
            ? default
            : new(row.DamageVal, row.HealValPer, row.ShieldVal, row.CoolDownTime > 0 ? row.DamageVal / row.CoolDownTime : row.DamageVal);

        public static Values operator +(Values a, Values b) =>
            new(a.Damage + b.Damage, a.Heal + b.Heal, a.Shield + b.Shield, a.DamageASecond + b.DamageASecond);

        public static Values operator -(Values a, Values b) =>
            new(a.Damage - b.Damage, a.Heal - b.Heal, a.Shield - b.Shield, a.DamageASecond - b.DamageASecond);
    }
}
