namespace ScriptsGame.Ui;

/// <summary>Strikes out an advert's mark for a player who has bought their way out of adverts.</summary>
public sealed class AdvNoAdvRedLineCtrl : Component
{
    public SceneObject redLineGo = null!;

    protected override void OnUpdate() => redLineGo.SetActive(PlayerDataService.HasEnableNoAds());
}
