namespace Zolm.Logic.Ui;

/// <summary>A step of the podium, with a player's hero on it.</summary>
public sealed class PodiumPlace : Component
{
    public Image ImageHero = null!;
    public Label TextName = null!;

    /// <summary>Without a player the step is empty.</summary>
    public void Show(ProtoPlayerSimpleInfo? player)
    {
        SceneObject.SetActive(player != null);
        if (player == null) return;
        var heroes = HeroConfTable.Instance;
        TextName.Text = player.Name;
        UiUtil.RefreshHeroBigImage(ImageHero, (int.TryParse(player.Head, out var code) ? heroes.GetRecord(code) : null) ?? heroes.List[0]);
    }
}
