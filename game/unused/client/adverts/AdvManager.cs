/*
 * Gets the SDK key by handing Setting a test and a production property name.
 */
namespace Zolm.Logic;

public sealed partial class AdvManager
{
    public string? SdkKey => Setting(GameChannelPropertyConf.ToponSdkKeyTest, GameChannelPropertyConf.ToponSdkKeyProd);
}
