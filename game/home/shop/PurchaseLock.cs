using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Stands on a screen that sells. What is being bought there isn't asked for again before the server has answered.</summary>
public sealed class PurchaseLock : ComponentBase
{
    /// <summary>A refusal may come without a message, so no answer is awaited for longer.</summary>
    const float PatienceSeconds = 1;

    /// <summary>Who is glad of a sale.</summary>
    public HappyHop? Seller;

    int lastPayItemId;
    float tappedAt;
    float sentAt;
    bool isAnswered;

    /// <summary>The link was lost before the answer. Until the server has told what was bought, it may be for sale no longer.</summary>
    bool isInDoubt;

    /// <summary>
    /// Begins a purchase by a tap on that button, from which the goods will fly. Answers false while the last one is under way; outside
    /// any lock each tap counts.
    /// </summary>
    public static bool TryBegin(Component button, int payItemId)
    {
        if (button.GetComponentInParent<PurchaseLock>() is { } owner && !owner.TryClose(payItemId)) return false;
        Gains.FlyFrom(button.Transform);
        return true;
    }

    protected override void OnWake()
    {
        Listen<ProtoBuyShopPayItemRes>(TakeReply);
        Listen<ProtoGetShopPayItemDataRes>(_ => isInDoubt = false);
        Listen(ZolmEvent.EventNetworkDisconnectToServer, _ => isInDoubt = lastPayItemId != 0 && !isAnswered);
    }

    bool TryClose(int payItemId)
    {
        var isTooSoon = (!isAnswered && Time.SeenTime - tappedAt < PatienceSeconds) || ServerMocker.IsHeldUp
            || NetClientManager.Instance.IsAwaited(typeof(ProtoBuyShopPayItemRes), sentAt);
        if (payItemId == lastPayItemId && (isTooSoon || isInDoubt)) return false;
        (lastPayItemId, tappedAt, sentAt, isAnswered) = (payItemId, Time.SeenTime, Time.RealTime, false);
        return true;
    }

    void TakeReply(ProtoBuyShopPayItemRes reply)
    {
        if (reply.Id != lastPayItemId) return;
        isAnswered = true;
        Seller?.Play();
    }
}
