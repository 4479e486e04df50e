namespace ScriptsGame.Util;

/// <summary>What the items on the board add up to, and what a drop would change about it.</summary>
sealed class BagTotals(PanelBackPackBuJuCtrl panel)
{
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
        foreach (var (attr, value) in row.EquipedAddAttr) Attributes.AddAttrVal(attr, value);
    }

    public void Show(BackPackItemGeZiCtrl? exclude, bool animate)
    {
        Count(exclude);
        View.SetDamage(total.Damage, animate && total.Damage != shownTotal.Damage);
        View.SetPower(animate && total.Power != shownTotal.Power);
        View.SetAreaPower(total.AreaItems > 0, animate && total.AreaPower != shownTotal.AreaPower);
        View.SetHpHeal(total.Heal, animate && total.Heal != shownTotal.Heal);
        View.SetShield(total.Shield, animate && total.Shield != shownTotal.Shield);
        (shownTotal, shownChange) = (total, default);
    }

    public void Preview(BackPackItemGeZiCtrl dragged)
    {
        var (target, leaving) = (panel.backPackGeZiManager.DropTarget, panel.backPackGeZiManager.Leaving.Items);
        var counts = target.Other is { } other ? other.Place == ItemPlace.Board : target.Corner != null;

        // A gem that is in the way takes the dragged one's place, and may count there as well.
        if (target.Socket is { } socket && BackPackItemGeZiCtrl.On(socket) is { } before && !dragged.GetSpriteDragClick().Origin.IsOnBoard)
            leaving = [before];
        if (counts) Preview(dragged, target.Partner, leaving);
        else ShowChange(default);
    }

    public void Preview(BackPackItemGeZiCtrl dragged, BackPackItemGeZiCtrl? partner, IEnumerable<BackPackItemGeZiCtrl> leaving)
    {
        if (partner != null)
        {
            ShowChange(Values.Of(MergeChains.NextLevelOf(partner.Row)) - Values.Of(partner.Row));
            return;
        }

        ShowChange(leaving.Aggregate(Values.Of(dragged.Row), (change, item) => change - Values.Of(item.Row)));
    }

    // It is asked in every frame of a drag, and each new text is an allocation.
    void ShowChange(Values change)
    {
        if (change == shownChange) return;
        shownChange = change;
        View.ShowDamageChangeHint(change.Damage, isWorse: change.DamageASecond < 0);
        View.ShowPowerChangeHint(change.Power, change.AreaPower);
        View.ShowHpHealChangeHint(change.Heal);
        View.ShowShieldChangeHint(change.Shield);
    }

    readonly record struct Values(int Damage, int Heal, int Shield, float DamageASecond, float Power, float AreaPower, int AreaItems)
    {
        public Values Positive => this with { Damage = Math.Max(Damage, 0), Heal = Math.Max(Heal, 0), Shield = Math.Max(Shield, 0) };

        public static Values Of(BackpackItemConf? row) => row == null
            ? default
            : new(
                row.DamageVal, row.HealValPer, row.ShieldVal,
                row.CoolDownTime > 0 ? row.DamageVal / row.CoolDownTime : row.DamageVal,
                Added(row, BattleAttr.BattleAttrPowerFactor), Added(row, BattleAttr.BattleAttrDistanceDamageFactor), row.Aoe);

        public static Values operator +(Values a, Values b) => new(
            a.Damage + b.Damage, a.Heal + b.Heal, a.Shield + b.Shield, a.DamageASecond + b.DamageASecond,
            a.Power + b.Power, a.AreaPower + b.AreaPower, a.AreaItems + b.AreaItems);

        public static Values operator -(Values a, Values b) => new(
            a.Damage - b.Damage, a.Heal - b.Heal, a.Shield - b.Shield, a.DamageASecond - b.DamageASecond,
            a.Power - b.Power, a.AreaPower - b.AreaPower, a.AreaItems - b.AreaItems);

        static float Added(BackpackItemConf row, BattleAttr attr) => Array.Find(row.EquipedAddAttr, bonus => bonus.Attr == attr).Value;
    }
}
