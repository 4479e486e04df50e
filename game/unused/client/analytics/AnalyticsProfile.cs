/*
 * Answers with constants, so type and gender are the same for every player.
 */
namespace Zolm.Logic;

public sealed partial class AnalyticsProfile
{
    public string Type => "anonymous";

    public string Gender => "male";
}
