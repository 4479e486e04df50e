namespace Zolm.Logic.Ui.Battle;

/// <summary>Lets monsters carry the items of the next box. It is only show: the box gets them whoever carried them.</summary>
public sealed partial class BMonsterDropItemManageCtrl : Component
{
    const int MonstersWithoutBattle = 4;
    const float CollectSeconds = 1;

    public MonsterHeadDropItemCtrl headDropItemGo = null!;
    public Transform dropItemsRootTransform = null!;

    readonly HashSet<int> carriedSlots = [];
    IReadOnlyList<int> itemIds = [];
    int generatedMonsters;

    public void SetMonsterDropItems(IReadOnlyList<int> list)
    {
        ClearAllDroppedItems();
        itemIds = list;
    }

    /// <summary>The first monsters past a tenth, three tenths and half of the battle's count get one item each.</summary>
    public void CheckDropItemOnMonsterGenerated(BUnitCtrl monster)
    {
        var progress = (float)++generatedMonsters / GetTotalGenMonsters();
        if (progress <= .1f) return;
        var slot = progress <= .3f ? 0 : progress <= .5f ? 1 : 2;
        if (slot < itemIds.Count && carriedSlots.Add(slot)) ShowDropItemOnMonsterHead(itemIds[slot], monster);
    }

    public MonsterHeadDropItemCtrl ShowDropItemOnMonsterHead(int itemId, BUnitCtrl monster)
    {
        var carried = headDropItemGo.CopyTo(monster.HeadDropItemTransform);
        var place = carried.Transform;
        (place.LocalPosition, place.LocalScale) = (Vector3.Zero, Vector3.One);
        var isRightOfHero = place.Position.X > BWar.Instance.BattlePlayerCtrl.Transform.Position.X;
        // Only the picture leans: the glow that comes later lies flat on the ground.
        carried.Picture.Transform.LocalAngle = Chance.ForLooks.Range(30, 60) * (isRightOfHero ? -1 : 1);
        carried.SceneObject.SetActive(true);
        carried.ShowDropItem(itemId);
        return carried;
    }

    public int GetTotalGenMonsters() => BWarSceneCtrl.Instance.GetMonsterGenContext()?.totalMonsters ?? MonstersWithoutBattle;

    /// <summary>What has fallen flies to the hero.</summary>
    public IEnumerator IEShowItemsCollectedAnimation()
    {
        foreach (var item in dropItemsRootTransform.Children)
        {
            item.StopTweens();
            item.TweenPosition(BWar.Instance.BattlePlayerCtrl.Transform.Position, CollectSeconds).Eased(Ease.InCubic);
            item.TweenScale(item.LocalScale * .7f, CollectSeconds).Eased(Ease.InCubic);
        }
        yield return new WaitForSeconds(CollectSeconds);
        ClearAllDroppedItems();
    }

    /// <summary>What a monster still carries goes with that monster.</summary>
    public void ClearAllDroppedItems()
    {
        // Or the vanguard of the next run would carry them.
        itemIds = [];
        carriedSlots.Clear();
        generatedMonsters = 0;
        UiUtil.RemoveAllChildren(dropItemsRootTransform);
    }

    protected override void OnWake() => BWar.Instance.MonsterDropItemManageCtrl = this;
}
