namespace ScriptsGame.Util;

/// <summary>Slides the board with its box down over the screen's lower edge, and up again.</summary>
static class BoardSlide
{
    public const float BoxHidden = -540;
    public const float AllHidden = -2000;

    public static void To(Transform board, float y, float seconds)
    {
        board.StopTweens();

        // Off the screen it must stay active, as its items fight; faded, a battle's frames skip its two hundred pictures.
        var fade = board.SceneObject.GetOrAddComponent<CanvasGroup>();
        var alphaThere = y == AllHidden ? 0 : 1;
        fade.Alpha = seconds > 0 ? 1 : alphaThere;
        if (seconds > 0) board.TweenAnchoredY(y, seconds).Then(() => fade.Alpha = alphaThere);
        else board.AnchoredPosition = board.AnchoredPosition with { Y = y };
    }
}
