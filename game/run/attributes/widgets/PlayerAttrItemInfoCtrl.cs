using System.Globalization;
using System.Text;

namespace Zolm.Logic.Ui;

/// <summary>One line for a gain of a <see cref="BackpackAttr"/>: picture, amount and name.</summary>
public sealed class PlayerAttrItemInfoCtrl : Component
{
    public PlayerAttrIconCtrl AttrIconCtrl = null!;
    public Label TextAttrInfo = null!;
    public Label TextAttrExplain = null!;

    /// <summary>Appends name and amount; nothing for an attribute without a name.</summary>
    public static void BuildAttrExplainForBattle(StringBuilder sb, int attr, string attrVal)
    {
        if (FightAttrWords.Name(attr) is not "" and var name) sb.Append(name).Append(' ').Append(Gain(attr, attrVal));
    }

    public void SetAttrData(int attrType, float attrVal)
    {
        TextAttrInfo.Text = Gain(attrType, attrVal.ToString(CultureInfo.InvariantCulture));
        TextAttrExplain.Text = FightAttrWords.Name(attrType);
        AttrIconCtrl.SetImageIcon(attrType);
    }

    /// <summary>As in "+30%".</summary>
    internal static string Gain(int attr, string amount) => PlayerAttrIconCtrl.IsPercentageAttr(attr) ? $"+{amount}%" : $"+{amount}";
}
