namespace Zolm.Logic.Ui;

/// <summary>Raises attributes for good, for coins: three groups of them, each on a page of its own.</summary>
public sealed class PanelHomeTrainingCtrl : Component
{
    public const int MenuAttack = 0;
    public const int MenuDefense = 1;
    public const int MenuUtil = 3;

    const string FirstHintKey = "MSGKEY_TRAINFUNC";

    public PanelHomeTrainingPanelPropsGroupCtrl AttackGroupCtrl = null!;
    public PanelHomeTrainingPanelPropsGroupCtrl DefenseGroupCtrl = null!;
    public PanelHomeTrainingPanelPropsGroupCtrl UtilGroupCtrl = null!;
    public Button ButtonAtk = null!;
    public Button ButtonDefense = null!;
    public Button ButtonUtil = null!;
    public MultiForOneObject ButtonAtkMultiForOneObject = null!;
    public MultiForOneObject ButtonDefenseMultiForOneObject = null!;
    public MultiForOneObject ButtonUtilMultiForOneObject = null!;
    public BattleAttrIconContainerCtrl IconContainerCtrl = null!;
    public Transform ButtonProfile = null!;
    public TrainingYard Yard = null!;

    /// <summary>Builds the rows of all three groups; their values are shown on top of the given ones.</summary>
    public void LoadContents(UnitData playerBaseAttrData, BattleAttrIconContainerCtrl icons)
    {
        AttackGroupCtrl.LoadAttrs(this, playerBaseAttrData, icons);
        DefenseGroupCtrl.LoadAttrs(this, playerBaseAttrData, icons);
        UtilGroupCtrl.LoadAttrs(this, playerBaseAttrData, icons);
    }

    public void ShowSelectedMenu(int menu) => SetState(menu == MenuAttack, menu == MenuDefense, menu > MenuDefense);

    public void SetState(bool attack, bool defense, bool util)
    {
        ButtonAtkMultiForOneObject.SetChosen(attack, AttackGroupCtrl.SceneObject);
        ButtonDefenseMultiForOneObject.SetChosen(defense, DefenseGroupCtrl.SceneObject);
        ButtonUtilMultiForOneObject.SetChosen(util, UtilGroupCtrl.SceneObject);
    }

    protected override void OnWake()
    {
        ButtonAtk.OnTap(() => ShowSelectedMenu(MenuAttack));
        ButtonDefense.OnTap(() => ShowSelectedMenu(MenuDefense));
        ButtonUtil.OnTap(() => ShowSelectedMenu(MenuUtil));
    }

    protected override void OnEnable()
    {
        if (PlayerClientSetting.HasShowTrainingToastHintMsg()) return;
        var hint = LanguageTextManager.GetText(LanguageKeysConst.ui_text_panel_train_first_open_hint);
        UISystemNotify.Instance?.ShowHintInfoQinSe(hint, FirstHintKey);
        PlayerClientSetting.SetHasShowTrainingToastHintMsg();
    }

    protected override void OnStart()
    {
        LoadContents(BWar.GetKeyBaseInitAttrData(), IconContainerCtrl);
        ShowSelectedMenu(MenuAttack);
    }
}
