namespace Zolm.Logic.Ui;

/// <summary>Holds the one normal and the one light hint. A new hint cuts that of its kind, unless both bear the same key.</summary>
public sealed partial class SystemPopHintMsgManagerCtrl : Component
{
    public SystemNotifyPopHintTextCtrl HintTextTemplateGo = null!;
    public SystemNotifyPopHintTextCtrl HintTextQianSeTemplateGo = null!;
    public Transform HintTextParent = null!;
    public Transform HintQianSeDefaultPosTransform = null!;

    /// <summary>Shows the normal hint.</summary>
    public void ShowSystemPopMsg(string? msgKey, string? hintInfo) => Show(HintTextTemplateGo, msgKey, hintInfo, HintTextParent.Position);

    /// <summary>Shows the light hint, rising from a point of the world if one is given.</summary>
    public void ShowSystemPopMsgQianSe(string? msgKey, string? hintInfo, Vector3? beginPos = null) =>
        Show(HintTextQianSeTemplateGo, msgKey, hintInfo, beginPos ?? HintQianSeDefaultPosTransform.Position);

    static void Show(SystemNotifyPopHintTextCtrl hint, string? msgKey, string? hintInfo, Vector3 beginPos)
    {
        if (string.IsNullOrEmpty(msgKey) || msgKey != hint.ShowingKey) hint.ShowHintInfo(beginPos, msgKey, hintInfo);
    }
}
