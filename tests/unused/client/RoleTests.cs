namespace Pip.Tests;

public partial class RoleTests
{
    [Fact]
    public void A_login_replaces_the_tasks_and_a_push_or_a_claim_changes_one()
    {
        Me.SinkData(Login("Pip", "hunt"));
        Me.SinkData(Login("Bruna", "fish"));
        Assert.Null(Me.GetTaskItemStateRecord("hunt"));
        Assert.True(Me.HasTaskAbleToClaim());

        Server.Push(new ProtoPlayerTaskDataUpdatedNotify { UpdateTaskData = new() { TaskItem = { Task("fish", progress: 1) } } });
        Assert.False(Me.HasTaskAbleToClaim());
        Server.Push(new ProtoPlayerTaskDataUpdatedNotify { UpdateTaskData = new() { TaskItem = { Task("fish", progress: 2) } } });
        Assert.True(Me.HasTaskAbleToClaim());
        Me.MarkTaskClaimed("fish");
        Assert.False(Me.HasTaskAbleToClaim());
    }

    [Fact]
    public void A_volume_holds_at_once_and_goes_to_the_server()
    {
        GameSoundManager.Instance.ChangeMusicVolume(.25f);
        Assert.Equal(.25f, PlayerClientSetting.GetMusicVolume());
        var sent = Assert.IsType<ProtoSetPlayerSettingDataRecordReq>(Assert.Single(Server.Requests));
        Assert.Equal(("MusicVolume", "0.25"), (sent.Key, sent.Value));
    }
}
