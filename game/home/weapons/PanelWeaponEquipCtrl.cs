namespace Zolm.Logic.Ui;

/// <summary>The page on which starting items are packed: the backpack has a pocket for each slot that the player has.</summary>
public sealed class PanelWeaponEquipCtrl : SpeakerEntrance
{
    public SceneObject[] Pockets = [];

    /// <summary>Lies in the first pocket while nothing is packed: the weapon that a run then falls back on.</summary>
    public SceneObject DefaultWeaponGo = null!;

    public Transform DefaultWeaponRoot = null!;
    public SceneObject EmptyRackGo = null!;

    public void ShowPacking(int slots, int packed, int onRack, int defaultWeapon)
    {
        foreach (var (index, pocket) in Pockets.Index()) pocket.SetActive(index < slots);
        DefaultWeaponGo.SetActive(packed == 0);
        if (packed == 0) ShownItem.Put(defaultWeapon, DefaultWeaponRoot);
        EmptyRackGo.SetActive(onRack == 0);
    }
}
