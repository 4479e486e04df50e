namespace Zolm.Logic.Ui;

static partial class CardLevels
{
    /// <summary>Works out the levels ahead of the first question; the tables must be loaded.</summary>
    public static void Prepare() => _ = LevelsByQuality;
}
