/*
 * Checks that each object path on the home screen named by a guide step, as condition or as click
 * target, finds an object in the running game.
 */
namespace Pip.Tests;

public sealed class GuideRowTests
{
    [Fact]
    public void What_the_guide_points_at_on_the_home_screen_is_there()
    {
        using var game = HeadlessGame.AtHome().Advance(1);

        var paths = GuideConfTable.Instance.List
            .SelectMany(step => new[] { step.PreCondActiveSceneObjectPath, step.ClickTargetSceneObjectId })
            .Where(path => path.Contains($"/{nameof(UIGameHome)}/"))
            .ToList();

        // Assert.All passes on an empty list, so a filter that matched nothing would go unnoticed
        // without this.
        Assert.NotEmpty(paths);
        Assert.All(paths, path => Assert.NotNull(SceneObject.Find(path)));
    }
}
