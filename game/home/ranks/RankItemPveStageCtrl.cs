/*
 * Fills one row of a rank list from a player's entry: name, level, head, rounds, time and rank.
 * The score packs rounds and time into one number, which LoadRankData takes apart again. ShowRank
 * then picks a medal or a number, and the background that goes with the rank.
 */
using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>One player's row of a rank list.</summary>
public sealed class RankItemPveStageCtrl : Component
{
    // A score is this less the rounds and the milliseconds, so that the highest is the best.
    const long TopScore = 1_000_000_000;
    /// <summary>
    /// One round weighs as much as 10,000,000 milliseconds, so fewer rounds beat any shorter time.
    /// The time has to stay below this value, or it would be read as a further round.
    /// </summary>
    const long CostOfRound = 10_000_000;

    public Label TextRank = null!;
    public SceneObject Rank1ImageGo = null!;
    public SceneObject Rank2ImageGo = null!;
    public SceneObject Rank3ImageGo = null!;
    public Image ImageBg = null!;
    public Sprite ImageBgTop1 = null!;
    public Sprite ImageBgTop2 = null!;
    public Sprite ImageBgTop3 = null!;
    public Sprite ImageBgSpriteJiShu = null!;
    public Sprite ImageBgSpriteOuShu = null!;
    public Image ImageHeadIcon = null!;
    public Label TextPlayerName = null!;
    public Label TextPlayerLevel = null!;
    public Label TextRound = null!;
    public Label TextCostTime = null!;

    /// <summary>Milliseconds as seconds with two decimals.</summary>
    public static string formatLogicTime(long costTime) =>
        LanguageTextManager.GetText(LanguageKeysConst.ui_text_rank_seconds, (costTime / 1000m).ToString("F2", CultureInfo.InvariantCulture))
        ?? "";

    public void LoadRankData(ProtoPlayerRankData row)
    {
        Transform.LocalScale = new Vector3(.8f);
        Transform.TweenScale(1, .25f);

        // An entry without player info gets an empty one, so its score and rank are still shown.
        var player = row.SimpleInfo ?? new();
        TextPlayerName.Text = player.Name;
        TextPlayerLevel.Text = $"Lv {player.Level}";
        UiUtil.ShowPlayersHead(ImageHeadIcon, player.Head);

        // A score of 949,876,544 leaves 50,123,456, which splits into 5 rounds and 123,456
        // milliseconds, shown as 123.46 seconds.
        var (rounds, milliseconds) = Math.DivRem(TopScore - row.Score, CostOfRound);
        TextRound.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_rank_rounds, rounds) ?? "";
        TextCostTime.Text = formatLogicTime(milliseconds);
        ShowRank(row.Rank);
    }

    void ShowRank(int rank)
    {
        TextRank.Text = $"{rank}";
        TextRank.SceneObject.SetActive(rank > 3);
        Rank1ImageGo.SetActive(rank == 1);
        Rank2ImageGo.SetActive(rank == 2);
        Rank3ImageGo.SetActive(rank == 3);
        // The first three have backgrounds of their own; below them the rows alternate by parity,
        // so rank 4 takes ImageBgSpriteOuShu and rank 5 ImageBgSpriteJiShu.
        ImageBg.Sprite = rank switch
        {
            1 => ImageBgTop1,
            2 => ImageBgTop2,
            3 => ImageBgTop3,
            _ => rank % 2 == 0 ? ImageBgSpriteOuShu : ImageBgSpriteJiShu,
        };
    }
}
