using Google.Protobuf;

namespace Zolm.Logic.Ui.MockServer;

/// <summary>Stands between a remote server and what the device keeps, as that server can't know all that is earned and won here.</summary>
sealed class GoBetween : IGoBetween
{
    readonly OwnChests ownChests = new();

    public bool Keeps(IMessage request) => request is ProtoClaimPVEStageRewardReq claim && ownChests.Contain(claim.StageCode);

    public void Reconcile(IMessage told)
    {
        switch (told)
        {
            case ProtoPlayerWarehouseRes warehouse:
                SharedPurse.Take(warehouse);
                break;
            case ProtoPlayerItemChangedNotifyRes changes:
                SharedPurse.Take(changes);
                break;
            case ProtoGetAllPVEStageRewardInfoRes stages:
                ownChests.Complete(stages);
                break;
            case ProtoNotifyPVEStageRewardInfoUpdatedReq stage:
                ownChests.Note(stage.StageRewardInfo);
                break;
            case ProtoGetShopPayItemDataRes counts:
                foreach (var count in counts.ShopItem) MockPlayerDataService.HandOverIfBought(count.Id, count.TotalBoughtCount);
                break;
            case ProtoBuyShopPayItemRes purchase:
                MockPlayerDataService.HandOverIfBought(purchase.Id, purchase.TotalBoughtCount)?.Invoke();
                break;
        }
    }

    /// <summary>Puts what the device tells into the remote server's terms. False if that server's own word stands instead.</summary>
    public bool Translate(IMessage own)
    {
        if (own is ProtoPlayerItemChangedNotifyRes changes) SharedPurse.Address(changes);
        return own is not ProtoNotifyPVEStageRewardInfoUpdatedReq win || ownChests.Contain(win.StageRewardInfo.StageCode);
    }
}
