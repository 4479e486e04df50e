using Google.Protobuf;

namespace Pip.Tools;

/// <summary>What a real server brings, mail and rank lists, and the small windows.</summary>
sealed class PostSamples : SampleSet
{
    static readonly string[] Names = ["Wren", "Bramble", "Tamsin", "Odo", "Juniper", "Fig", "Marlow", "Nettle", "Quill", "Sorrel"];

    public override IEnumerable<Sample> Samples =>
    [
        new("PanelFunctionMore", game => game.Advance(1).Tap("ButtonMore")),
        new("UIGameHome.online", RevealOnlineButtons) { Leave = [] },
        Sample.Of<UIMail>("empty"),
        Sample.Of<UIMail>("full", Deliver),
        new("UIMail.letter", game =>
        {
            Deliver(game);
            UIManager.OpenUIAsync<UIMail>();
            game.WaitFor<UIMail>().ShowMailContent(MailDataService.Instance.GetMailInfo(1)!);
        })
        { Leave = ["ButtonFold", "ButtonClose"] },

        Sample.Of<UIRankPVE>("full", game => Rank(game, Names.Length)),
        Sample.Of<UIRankPVE>("empty", game => Rank(game, 0)),
        Sample.Of<UIRankPVE>("loading"),

        Sample.Of<UIPanelChangePlayerName>("free"),
        Sample.Of<UIPanelChangePlayerName>("paid", _ => Role.UsedFreeChangeName = true),
        Sample.Of<UIExchangeCode>(),
        Sample.Of<UICommunity>(),
        Sample.Of<UIGameReview>(),
    ];

    static void RevealOnlineButtons(HeadlessGame game) =>
        game.Canvas.GetComponentsInChildren<OnlyOnline>(includeInactive: true).ForEach(button => button.SceneObject.SetActive(true));

    static void Deliver(HeadlessGame game) => Receive(game, new ProtoMailListRes
    {
        Mail =
        {
            Mail(1, MailConf.ExchangeCodeReward, days: 6, (ItemConf.Money, 50), (ItemConf.Coin, 800), (ItemConf.SoulStone, 12)),
            Mail(2, MailConf.GiftHpReward, days: 2, (ItemConf.Hp, 10)),
            Mail(3, MailConf.SystemMaintainWithHour, days: 0),
        },
    });

    static ProtoMailInfo Mail(int id, int template, int days, params (int Item, int Count)[] gifts) => new()
    {
        MailId = id,
        TemplateId = template,
        SendTime = -id,
        ExpirationTime = Time.Now.AddDays(days + .5).ToUnixTimeSeconds(),
        ContentArguments = { gifts is [] ? "2" : Names[0] },
        Attachments =
        {
            gifts.Select(gift => new ProtoItemInfo { ItemType = ItemCategoryConf.Item, ItemId = gift.Item, TotalCount = gift.Count }),
        },
    };

    static void Rank(HeadlessGame game, int players) => Receive(game, new ProtoGetRankDataRes
    {
        RankType = (int)RankType.PveStage,
        PveStageCode = "1",
        PlayerData =
        {
            Names[..players].Select((name, index) => new ProtoPlayerRankData
            {
                Rank = index + 1,
                Score = 970_000_000 - 83_456 - index * 4_210,
                SimpleInfo = new() { Name = name, Level = 20 - index, Head = $"{1001 + (index + 1) % 4}" },
            }),
        },
    });

    static void Receive(HeadlessGame game, IMessage message)
    {
        NetClientManager.Instance.FireMockServerMessage(message);
        game.Step(2);
    }
}
