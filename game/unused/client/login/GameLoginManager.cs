/*
 * Returns the channel id straight from the constant in AppChannelConst.
 */
namespace Zolm.Logic;

public sealed partial class GameLoginManager
{
    public string GetChannelId() => AppChannelConst.ChannelId;
}
