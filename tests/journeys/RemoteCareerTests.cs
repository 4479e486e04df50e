using System.Runtime.CompilerServices;
using Google.Protobuf;
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>
/// A career on a server that hears nothing of how runs end: one with a sound link, and others where that breaks at every errand, or where
/// the answers come late, twice, emptily and in another order. There the language changes, too.
/// </summary>
public sealed class RemoteCareerTests
{
    static readonly Lazy<string> SoundStanding = new(() => StandingAfter(null));

    [Theory, InlineData(0, true), InlineData(1, true), InlineData(2, false), InlineData(3, false)]
    public void Neither_a_link_that_breaks_nor_muddled_answers_cost_the_player_anything(int life, bool breaksLink)
    {
        var seed = Environment.TickCount + life;
        var standing = StandingAfter(new Random(seed), breaksLink);
        Assert.True(standing == SoundStanding.Value, $"Seed {seed} leaves\n{standing}\ninstead of\n{SoundStanding.Value}");
    }

    static string StandingAfter(Random? misfortune, bool breaksLink = false)
    {
        using var player = new RemotePlayer(misfortune, breaksLink);
        return player.PlayCareer();
    }

    sealed class RemotePlayer(Random? misfortune, bool breaksLink) : RemoteGameTest
    {
        const int LetterId = 5;
        const int MostTries = 5;

        /// <summary>These say something even so.</summary>
        static readonly IReadOnlyList<string> MeantEmpty =
        [
            nameof(ProtoServerErrorNotifyRes), nameof(ProtoMailListRes), nameof(ProtoBackpackStartToBattleRes),
            nameof(ProtoBackpackCancelMatchingBattleRes), nameof(ProtoTestBackpackFightCaseRes), nameof(ProtoClaimAllMailAttachmentRes),
            nameof(ProtoDeleteMailsRes),
        ];

        static readonly IReadOnlyList<IMessage> EmptyReplies =
        [
            .. MessageReflection.Descriptor.MessageTypes
                .Where(type => type.Name.EndsWith("Res") || type.Name.EndsWith("Notify") || type.Name == nameof(PlayerEnterGameResp))
                .Where(type => !MeantEmpty.Contains(type.Name))
                .Select(type => type.Parser.ParseFrom(ByteString.Empty)),
        ];

        readonly RemoteCareer server = new();
        readonly AnswerMuddle muddle = new(misfortune?.Next() ?? 0);
        volatile bool muddlesAnswers;

        static PlayersBean Player => MockDb.GetPlayersBean();

        /// <summary>Returns how the player stands at the end.</summary>
        public string PlayCareer()
        {
            Server.Rules = request => server.AnswerTo(request) is { } answers
                ? muddlesAnswers ? [.. EmptyReplies, .. muddle.Of(answers, Server.Cuts)] : answers
                : null;
            LaunchToHome();
            Game.Log.AllowErrors("Websocket error");
            Game.SkipGuide();
            var pack = PayItemConfTable.Instance.Dict[PayItemConf.MagicMeteorPackage];
            server.Pack = (pack.Id, ItemConf.AdvPoint, (int)pack.AdvPointPrice, pack.Diamonds);
            server.Mails[LetterId] = new() { MailId = LetterId, Attachments = { Coins(50) } };
            Errand(MailDataService.Instance.ReqMails, () => MailDataService.Instance.MailIdList.Count == 1);

            Errand(() => SocketManager.SendReq(new ProtoChangePlayerNameReq { Name = "Robin" }), () => Role.MyRole.name == "Robin");
            PlayRun(stage: 1, isWon: true);
            Errand(
                () => new HomePlayer(Game).OpenChests(1),
                () => MockDb.getPlayerBackpackData().StageBeansDict.GetValueOrDefault(1)?.claimedRewardPass == 1);
            Errand(() => Tap("ButtonZuFu", "Train1/ButtonUpgrade"), () => Player.TrainBattleAttrsLevelDict.Values.Sum() > 0);
            // Which cards come decides what the diamonds are spent on.
            Chance.Seed(1);
            Errand(() => new HomePlayer(Game).PlayCards(new(BWar.GetKeyBaseInitAttrData(), [])), () => Player.AttrCardOwnDict.Count > 0);
            Errand(
                () => Tap("ButtonShopItemMagicMeteor", "UIShopMagicMeteorPackage/ButtonBuy"),
                () => MockPlayerDataService.HasBoughtPayItem(PayItemConf.MagicMeteorPackage));
            Errand(
                () =>
                {
                    UIManager.OpenUIAsync<UIMail>();
                    Game.Advance(1);
                    Tap("MailTitleGo");

                    // Any answer about letters folds the one that lies open.
                    if (Game.CanTap("MailContentCtrl/ButtonClaim")) Tap("MailContentCtrl/ButtonClaim");
                },
                () => server.Mails.Count == 0);
            PlayRun(stage: 2, isWon: false);
            Fight();
            HearTheEnd();

            // A total or a list of letters that came late holds until the next login.
            muddlesAnswers = false;
            Server.Cut();
            Recover();
            Assert.True(Game.IsShown<UICommon>() && Game.IsShown<UISystemNotify>() && Game.IsShown<UIGuide>());
            return Standing();
        }

        void PlayRun(int stage, bool isWon)
        {
            new HomePlayer(Game).TurnTo(stage);
            StartRun();
            Game.WaitUntil(() => Game.Run.Phase != RunPhase.Opening);
            Chance.Seed(1);
            if (isWon) Game.Run.unitDataPlayer.AddAttrVal(BattleAttr.BattleAttrPowerFactor, 10);
            var player = new RunPlayer(Game) { Tries = isWon, Revives = false, FramesPerSecond = 20 };
            if (misfortune != null)
            {
                player.PlayUntilDay(misfortune.Next(1, isWon ? 3 : 2));
                AwaitLink();
                SendLateAnswers();
                AwaitReceived();
                if (breaksLink) Server.Cut();
            }
            Assert.Equal(isWon, player.PlayToEnd().IsWon);
            Recover();
        }

        // A run that is dealt behind the black of a new language would be dealt differently.
        void StartRun() => Errand(() => Tap("pveButton"), () => BWar.Instance.BattleRoundHome != null, changesLanguage: false);

        void Fight()
        {
            StartRun();
            AwaitLink();
            Receive(new ProtoBackpackStartToBattleRes { Matching = true });
            Game.WaitFor<UIBattleMatching>();
            Receive(server.Fight(SampleFight.Push()));
            if (breaksLink) Server.Cut();
            Game.WaitUntil(() => Game.CanTap("ButtonClickThenContinue"), seconds: 60).Tap("ButtonClickThenContinue");
            Game.WaitUntilHome();
            Recover();
        }

        void HearTheEnd()
        {
            StartRun();
            AwaitLink();
            SendLateAnswers();
            Receive(server.End());
            Game.WaitUntilHome();
            Recover();
        }

        /// <summary>What seems to have come to nothing is tried again, as a player would.</summary>
        void Errand(
            Action act, Func<bool> isDone, bool changesLanguage = true, [CallerArgumentExpression(nameof(act))] string what = "")
        {
            var moment = breaksLink ? misfortune?.Next(4) : null;
            muddlesAnswers = misfortune != null && (!breaksLink || misfortune.Next(2) == 0);
            for (var tries = 0; !isDone(); tries++)
            {
                if (tries == MostTries) Assert.Fail($"In vain: {what}, showing {string.Join(" | ", Game.Texts())}");
                if (tries > 0)
                {
                    Recover();
                    if (isDone()) break;
                }
                else if (moment == 0) Server.Cut();
                else Server.NextBreak = (LinkBreak)(moment ?? 0);
                act();
                if (changesLanguage && misfortune?.Next(3) == 0)
                    UISystemNotify.Instance!.DoSwitchLanguageToLocale(LanguageSetting.GetLanguageLocale());
                for (var frames = 0; frames < 1000 && !isDone(); frames++)
                {
                    if (frames == 300)
                    {
                        AwaitAnswers();
                        SendLateAnswers();
                        AwaitAnswers();
                    }
                    Game.Step();
                }
                Server.NextBreak = LinkBreak.None;
            }
            if (BWar.Instance.BattleRoundHome == null) Recover();
        }

        void SendLateAnswers() => Server.Send(muddle.TakeLate(Server.Cuts));

        void AwaitLink() => Await(() =>
        {
            if (Logins == 1 + Server.Cuts) return true;
            Skip(.02);

            // In a battle time flies, and on a busy machine the game may have given up calling the server by its end.
            if (Game.CanTap("UIManuallyReLoginCtrl/ButtonLogin"))
            {
                Game.Tap("UIManuallyReLoginCtrl/ButtonLogin");
                AwaitHome();
            }
            return false;
        });

        /// <summary>Waits until the link is there and all that was asked is answered or lost: on a busy machine slow isn't lost.</summary>
        void AwaitAnswers()
        {
            var isHeard = false;
            ZolmDataResponse.AddCallback<Pong>(_ => isHeard = true);
            while (!isHeard)
            {
                // Counted first, as the link can break as soon as it is found sound.
                var (cuts, asked) = (Server.Cuts, Count<Pong>());
                AwaitLink();
                SocketManager.SendReq(new Pong());
                Await(() => Count<Pong>() > asked || Server.Cuts != cuts);
                Server.Send(new Pong());
                Await(() => isHeard || Server.Cuts != cuts);
            }
        }

        /// <summary>Leaves the home screen bare, over a link that has lasted for a while. No two purses may differ.</summary>
        void Recover()
        {
            AwaitAnswers();
            Skip(11);
            AwaitReceived();
            Game.WaitUntil(() => !UISystemNotify.Instance!.ImageDayNightBlackMask.SceneObject.ActiveSelf).CloseWindowsAtHome();
            foreach (var item in MockDb.GetPlayerItemsDb().ItemsDict.Values)
                Assert.Equal(item.count, ItemDataService.Instance.GetItemCount(item.itemCategory, item.itemId));
        }

        string Standing()
        {
            var run = BackpackDataService.LatestBackpackData!;
            var items = MockDb.GetPlayerItemsDb().ItemsDict.Values.OrderBy(item => (item.itemCategory, item.itemId));
            return $"""
                stage {run.PveMaxStageCode} {run.PveMaxStagePassed} {run.PveCurrentStageMaxRound}, run "{run.BattleMode}"
                {string.Join(' ', items.Select(item => $"{item.itemCategory}:{item.itemId}:{item.count}"))}
                {Role.MyRole.name}, training {Player.TrainBattleAttrsLevelDict.Values.Sum()}, cards {Player.AttrCardOwnDict.Values.Sum()}
                unlocked {string.Join(' ', Player.UnlockBackpackItems.Order())}, letters {MailDataService.Instance.MailIdList.Count}
                """;
        }
    }
}
