namespace Zolm.Logic.Ui;

/// <summary>The odds of each quality in today's shop. It goes after a few seconds, or at the next touch.</summary>
public sealed class PanelBackPackShopRateCtrl : Component
{
    const float ShowSeconds = 3;

    /// <summary>By quality, from the common one up.</summary>
    public Label[] TextQualities = [];

    public Label TextRate = null!;

    public void ShowShopRate()
    {
        var run = BackpackDataService.LatestBackpackData;
        var table = BackpackShopConfTable.Instance;
        var row = table.GetRecord(run?.Round ?? 0, dropPosType: 0) ?? table.List[^1];
        foreach (var (label, odds) in TextQualities.Zip([row.Common, row.Rare, row.Epic, row.Legendary, row.Godly, row.Special]))
            label.Text = $"{odds}%";
        TextRate.Text = LanguageTextManager.GetText(
            LanguageKeysConst.ui_text_stall_rates, BackpackDataService.CalculateTotalUniqueItemsCount(),
            row.MaxOwnUniqueItems + (run?.OwnMaxUniqueExtraCount ?? 0)) ?? "";
        UiUtil.Restart(SceneObject);
        UiUtil.ShowUIPopAnimation(Transform);
        StartTask(DelayToHideWindown());
    }

    protected override void OnUpdate()
    {
        if (Pointer.IsHeld) SceneObject.SetActive(false);
    }

    IEnumerator DelayToHideWindown()
    {
        yield return new WaitForSeconds(ShowSeconds);
        SceneObject.SetActive(false);
    }
}
