namespace ScriptsGame.Ui;

/// <summary>The parts of one prize of the journey; its row fills them.</summary>
public sealed class BattlePassItemRewardInfoCtrl : Component
{
    public bool SuperRewardFlag;
    public Button ButtonReward = null!;

    /// <summary>Shows a reward, a function or a backpack item.</summary>
    public MultiForOneObject ImageIconMultiForOneObject = null!;

    public Image ImageResIcon = null!;
    public Image FunctionImageIcon = null!;
    public Transform BackpackItemRootTransform = null!;
    public Label RewardNumText = null!;

    /// <summary>A second reward, smaller, beside the first.</summary>
    public RewardItemInfoCtrl? ExtraReward;

    public SceneObject AdvGo = null!;
    public SceneObject LockedGo = null!;
    public SceneObject RedPointGo = null!;
    public SceneObject ClaimedGo = null!;

    /// <summary>Only a golden prize has it.</summary>
    public SceneObject? NeedsPassGo;
    public SceneObject Flash = null!;
}
