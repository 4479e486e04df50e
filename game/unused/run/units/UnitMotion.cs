namespace Zolm.Logic.Ui.Battle;

sealed partial class UnitMotion
{
    public float RecoilSpeed => recoil.Speed;
}
