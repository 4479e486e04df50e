namespace Pip.Tests;

public class AppSettingTests
{
    [Theory]
    [InlineData("--software", false)]
    [InlineData("--dev", true)]
    public void The_shipped_game_plays_locally_and_shows_developer_tools_only_on_request(string argument, bool showsTools)
    {
        using var game = HeadlessGame.WithServices(folder => new Platform(folder) { Arguments = [argument] });

        Assert.Equal(showsTools, AppSetting.IsEnableDevGmDebug());
        Assert.False(AppSetting.IsLocalPcDevelopmentMode());
        Assert.False(AppStageEditor.IsEnableStageEditor());
        Assert.True(AppSetting.IsEnablePureIAA());
        Assert.True(NetClientManager.Instance.IsLocalPlay);
    }

    [Theory]
    [InlineData("EnablePureIAA", false, "center")]
    [InlineData("SubChannel", true, "shop")]
    public void The_channel_decides_the_edition_and_what_it_leaves_out_has_a_default(string given, bool isAdvertOnly, string subChannel)
    {
        using var game = HeadlessGame.WithServices();
        AppProperty.AddProperties(new Dictionary<string, PropertyObject> { [given] = new(given, "shop", IntValue: 0) });
        AppSetting.Instance!.InitKeyChannelProperties();

        Assert.Equal((isAdvertOnly, subChannel), (AppSetting.IsEnablePureIAA(), AppSetting.Instance.SubChannle));
    }
}
