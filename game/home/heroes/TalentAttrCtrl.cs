namespace Zolm.Logic.Ui;

/// <summary>One talent: the attribute's picture and name, and the value as the profile would show it.</summary>
public sealed class TalentAttrCtrl : Component
{
    public Image Icon = null!;
    public Label TextName = null!;
    public Label TextVal = null!;

    BattleAttr attr;

    /// <summary>Never below 0.</summary>
    public int Value { get; private set; }

    public void SetBuffVal(BattleAttr attrType, Sprite? picture, int buffVal)
    {
        attr = attrType;
        (Icon.Sprite, Icon.Enabled) = (picture, picture != null);
        TextName.Text = BattleAttrIconContainerCtrl.GetBattleAttrName(attr);
        RefreshTextVal(buffVal);
    }

    public void RefreshTextVal(int newVal)
    {
        Value = Math.Max(newVal, 0);
        var unit = new UnitData();
        unit.CopyFrom(BWar.GetKeyBaseInitAttrData());
        unit.AddAttrVal(attr, Value);
        TextVal.Text = BattleAttrIconContainerCtrl.FormatBattleAttrDisplayVal(attr, unit.GetAttrFixUpVal(attr));
    }

    public void RefreshNewVal(int newVal)
    {
        RefreshTextVal(newVal);
        ShowAnimation();
    }

    public void ShowAnimation() => Transform.Pulse(1.2f, .2f);
}
