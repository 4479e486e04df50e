namespace zolm.confapi;

/// <summary>The wording of a mail; {0}, {1}… take the mail's arguments.</summary>
public sealed class MailConf : KeyAbleConf<int>
{
    public const int SystemMaintainWithHour = 1;
    public const int SystemMaintainWithMinute = 2;
    public const int RedPacketActivity = 3;
    public const int MasterRewardTop = 4;
    public const int MasterRewardNormal = 5;
    public const int ExchangeCodeReward = 8;
    public const int GiftHpReward = 9;
    public const int BattleLordReward = 11;
    public const int MysteryCommonReward = 12;
    public const int MysteryActivityReward = 13;

    public int TemplateId;
    public string Title = "";
    public string Content = "";

    // Part of the file's form, but without effect on the game.
    public string TemplateName = "";

    public override int GetConfKey() => TemplateId;
}

public sealed class MailConfTable : ConfTable<MailConfTable, int, MailConf>;
