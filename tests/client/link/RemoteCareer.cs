/*
 * Plays a game server's side for one account: AnswerTo turns each request into the messages that
 * answer it and keeps the account up to date. Start, Claim and Sell check their condition before
 * they change anything, so a refusal leaves the account as it was. Item changes go through Give,
 * which books the amount and reports the new total. The run's data goes out as clones, as the one
 * object behind it keeps changing.
 */
using Google.Protobuf;

namespace Pip.Tests;

/// <summary>The rules of a game server that keeps one player's account. It hears nothing of what is earned on the device.</summary>
sealed class RemoteCareer
{
    /// <summary>
    /// The hero's unique id. Plain items use their item id as the unique id, so this one must
    /// differ from theirs.
    /// </summary>
    const long HeroObjectId = 70;
    const int StaminaOfARun = 5;

    readonly Dictionary<int, long> items = new()
    {
        [ItemConf.Coin] = 300,
        [ItemConf.Money] = 100,
        [ItemConf.Hp] = 60,
        [ItemConf.AdvPoint] = 500,
    };

    readonly Dictionary<int, int> bought = [];
    readonly ProtoBackpackData run = new() { HeroObjectId = HeroObjectId, PveMaxStageCode = "1", PveCurrentStageMaxRound = 1 };
    /// <summary>
    /// Start and End both count up, so each gives the run a fresh BattleId: a first start makes it
    /// "1", giving up "2", the next start "3".
    /// </summary>
    int runs;
    string name = "Wren";

    public Dictionary<long, ProtoMailInfo> Mails { get; } = [];

    /// <summary>The one offer, which is sold once.</summary>
    public (int Id, int Currency, int Price, int Diamonds) Pack { get; set; }

    /// <summary>
    /// The login answer comes first and the warehouse second; AnswerMuddle recognizes a login by
    /// its first message. Null means that there is no rule for the request.
    /// </summary>
    public IMessage[]? AnswerTo(IMessage request) => request switch
    {
        PlayerEnterGameReq => [new PlayerEnterGameResp { PlayerInfo = new() { Name = name, Head = "1001" } }, Warehouse()],
        ProtoBackpackDataReq => [new ProtoBackpackDataRes { BackpackData = run.Clone() }],
        ProtoBackpackStartNewBattleReq start => Start(start),
        ProtoBackpackGiveUpOngoingBattleReq => End(),
        ProtoChangePlayerNameReq wish => [new ProtoChangePlayerNameRes { Name = name = wish.Name, UsedFreeChangeName = true }],
        ProtoMailListReq => [new ProtoMailListRes { Mail = { Mails.Values.Select(mail => mail.Clone()) } }],
        ProtoClaimMailAttachmentReq claim => Claim(claim),
        ProtoGetShopPayItemDataReq => [new ProtoGetShopPayItemDataRes
        {
            ShopItem = { bought.Select(count => new ProtoShopPayItemInfo { Id = count.Key, TotalBoughtCount = count.Value }) },
        }],
        ProtoBuyShopPayItemReq purchase => Sell(purchase.Id),
        _ => null,
    };

    /// <summary>A fight that ends the run under way.</summary>
    public ProtoBackpackBattleResultNotifyRes Fight(ProtoBackpackBattleResultNotifyRes fight)
    {
        // Clears the mode before the clone is taken, so the result itself tells the game that no
        // run is under way. The message passed in is filled and returned, not copied.
        run.BattleMode = "";
        fight.BackpackData = new() { BackpackData = run.Clone() };
        return fight;
    }

    /// <summary>The run under way is over, whoever wanted it.</summary>
    public IMessage[] End()
    {
        (run.BattleMode, run.BattleId) = ("", $"{++runs}");
        return [new ProtoBackpackGiveUpOngoingBattleRes { BackpackData = run.Clone() }];
    }

    static ProtoServerErrorNotifyRes Refusal => new() { Code = GameExceptionCode.INVALID_OPERATION };

    ProtoPlayerWarehouseRes Warehouse() => new()
    {
        Items =
        {
            items.Select(item => new ProtoItemInfo
            {
                Id = item.Key,
                ItemType = ItemCategoryConf.Item,
                ItemId = item.Key,
                TotalCount = item.Value,
            }),
            new ProtoItemInfo { Id = HeroObjectId, ItemType = ItemCategoryConf.Hero, ItemId = 1001, TotalCount = 1, HeroAttrInfo = new() },
        },
    };

    IMessage Give(int itemId, long count) => new ProtoPlayerItemChangedNotifyRes
    {
        ChangedEvent =
        {
            new ProtoPlayerItemChangedEvent
            {
                // LatestTotalTimes below carries the total after the change, not the change
                // itself: 5 stamina taken from 60 is reported as 55. An item not owned so far
                // starts from 0.
                ItemUniqueId = itemId,
                ItemType = ItemCategoryConf.Item,
                ItemId = itemId,
                LatestTotalTimes = items[itemId] = items.GetValueOrDefault(itemId) + count,
            },
        },
    };

    IMessage[] Start(ProtoBackpackStartNewBattleReq start)
    {
        // The 60 stamina at the outset pay for 12 runs; the next is refused.
        if (items[ItemConf.Hp] < StaminaOfARun) return [Refusal];
        (run.BattleMode, run.BattleId, run.PveUsingStageCode) = ("3", $"{++runs}", start.PveStageCode);
        // Compared as numbers, since as text "10" would come before "9". Only a stage beyond the
        // highest so far resets its progress; replaying an earlier one keeps it.
        if (int.Parse(start.PveStageCode) > int.Parse(run.PveMaxStageCode))
            (run.PveMaxStageCode, run.PveMaxStagePassed, run.PveCurrentStageMaxRound) = (start.PveStageCode, false, 1);
        return [Give(ItemConf.Hp, -StaminaOfARun), new ProtoBackpackStartNewBattleRes { BackpackData = run.Clone() }];
    }

    IMessage[] Claim(ProtoClaimMailAttachmentReq claim)
    {
        // Removing the mail is what makes a second claim of it fail.
        if (!Mails.Remove(claim.MailId, out var mail)) return [Refusal];
        // Lazy, and Give books as it runs: the spread below goes through it once, while a second
        // pass would credit everything twice.
        var gains = mail.Attachments.Select(item => Give(item.ItemId, item.TotalCount));
        return [new ProtoClaimMailAttachmentRes { MailId = claim.MailId }, .. gains];
    }

    IMessage[] Sell(int payItemId)
    {
        // The id is checked first, so a wrong one leaves no entry in bought. TryAdd fails on the
        // second purchase, which keeps the offer to one sale.
        if (payItemId != Pack.Id || !bought.TryAdd(payItemId, 1)) return [Refusal];
        var receipt = new ProtoBuyShopPayItemRes { Id = payItemId, TotalBoughtCount = 1 };
        // With a pack that costs 100 coins for 20 diamonds, a new account is told of 200 coins and
        // then of 120 in ItemConf.Money, before the receipt.
        return [Give(Pack.Currency, -Pack.Price), Give(ItemConf.Money, Pack.Diamonds), receipt];
    }
}
