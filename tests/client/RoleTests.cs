namespace Pip.Tests;

public partial class RoleTests : StandInServerTest
{
    static Role Me => Role.MyRole;

    [Fact]
    public void A_second_login_replaces_the_profile_but_only_overlays_the_settings()
    {
        Me.SinkData(Login("Pip", "hunt", ("MusicEnable", "0"), ("SfxEnable", "0")));
        Me.SinkData(Login("Bruna", "fish", ("SfxEnable", "1"), ("ShakeEnable", "yes")));
        Assert.Throws<ArgumentException>(() => Me.SinkData(new PlayerEnterGameResp()));

        Assert.Equal(("Bruna", "21", "61"), (Me.name, Me.headFrame, Me.chenHao));
        Assert.Equal((false, true), (PlayerClientSetting.IsMusicOn(), PlayerClientSetting.IsSFXOn()));
        Assert.False(PlayerClientSetting.IsShakeOn());
        Assert.Empty(Server.Requests);
    }

    [Fact]
    public void A_setting_holds_at_once_and_goes_to_the_server()
    {
        PlayerClientSetting.SetNewUserGuideStepInServer("TrainingBattle", 100);
        PlayerClientSetting.Sfx.Set(false);

        Assert.Equal((100, false), (PlayerClientSetting.GetNewUserGuideStep("TrainingBattle"), PlayerClientSetting.IsSFXOn()));
        Assert.Equal(
            ["NewUserGuideStep-TrainingBattle=100", "SfxEnable=0"],
            Server.Requests.Cast<ProtoSetPlayerSettingDataRecordReq>().Select(request => $"{request.Key}={request.Value}"));
    }

    [Fact]
    public void Pushes_keep_the_level_up_to_date_and_tell_the_screens()
    {
        Listen(ZolmEvent.RoleLevelExpChanged, ZolmEvent.ForceRefreshMainTaskState);
        Me.SinkData(Login("Pip", "hunt"));
        Server.Push(new ProtoNotifyPlayerLevelExpChangeRes { PreLevel = 99, NowLevel = 4, Exp = 10, ExpAdd = 70 });
        Server.Push(new ProtoPlayerTaskDataUpdatedNotify { UpdateTaskData = new() });
        Server.Push(new ProtoPlayerTaskDataUpdatedNotify { UpdateTaskData = new() { TaskItem = { Task("hunt", progress: 1) } } });

        Assert.Equal(["RoleLevelChanged 3 4 10 70", "ForceRefreshMainTaskState"], Heard);
        Assert.Equal((4, 10), (Me.level, Me.exp));
    }

    static PlayerEnterGameResp Login(string name, string finishedTask, params (string Key, string Value)[] settings) => new()
    {
        PlayerInfo = new() { Name = name, Level = 3, HeadKuang = "21", ChenHaoItemId = "61" },
        TaskData = new() { TaskItem = { Task(finishedTask, progress: 2) } },
        SettingData = new() { Record = { settings.Select(pair => new ProtoPlayerSettingRecord { Key = pair.Key, Value = pair.Value }) } },
    };

    static ProtoPlayerTaskItemRecord Task(string id, int progress) => new() { TaskId = id, Progress = progress, Condition = 2 };
}
