/*
 * Checks how a SpriteAvatar turns an action's name and an angle into frames, and how its child
 * avatars keep up with it. The first test asks an AvatarAction directly, while the others set the
 * avatar's properties between steps of a game and look at the result on the body and its Hat.
 */
using SpriteAvatar;

namespace Pip.Tests;

public sealed class SpriteAvatarTests
{
    [Theory]
    [InlineData(45, 0, 0)]
    [InlineData(-315, 0, 0)]
    [InlineData(135, 0, 2)]
    [InlineData(225, 0, 2)]
    [InlineData(315, 0, 0)]
    [InlineData(0, 90, 1)]
    public void An_angle_picks_the_clip_of_its_sector(float angle, float offset, int clip)
    {
        // Four clips make sectors of 90 degrees centred on 0, 90, 180 and 270. An angle on a
        // border goes to the even clip: 45 / 90 = .5 gives 0, 135 / 90 = 1.5 gives 2, and 315 / 90
        // = 3.5 gives 4, which wraps to 0.
        var action = new AvatarAction { offsetAngle = offset, clips = [new(), new(), new(), new()] };
        Assert.Same(action.clips[clip], action.GetSpriteAnimationClip(angle));
    }

    [Fact]
    public void The_layers_follow_an_action_that_comes_together_with_new_data()
    {
        using var game = HeadlessGame.WithServices();
        var avatar = game.Show("""
            <Object><SpriteAvatar childAvatars="Hat" action="idle"/><Object Name="Hat"><SpriteAvatar/></Object></Object>
            """).GetComponent<SpriteAvatar.SpriteAvatar>()!;
        // Lets the first action take hold, so that the change below meets a running avatar.
        game.Step(2);
        (avatar.avatarData, avatar.action) = (new AvatarData(), "die");
        game.Step();
        // The new data holds no action called "die", yet the name must still reach the layer.
        Assert.Equal("die", avatar.childAvatars[0].action);
    }

    /// <summary>
    /// A finished "cheer" falls back to "idle", "die" stays, and "attack", which the data lacks,
    /// turns into "walk" without reporting an end.
    /// </summary>
    [Theory]
    [InlineData("cheer", "idle", "cheer")]
    [InlineData("die", "die", "die")]
    [InlineData("attack", "walk", "")]
    public void An_action_plays_its_frames_on_the_avatar_and_its_layers_and_ends_once(string action, string afterwards, string completed)
    {
        using var game = HeadlessGame.WithServices();
        var body = game.Show("""
            <SpriteRenderer Name="Body">
              <SpriteAnimation/><Isometric/><SpriteAvatar childAvatars="Hat" action="idle"/>
              <Image Name="Hat"><SpriteAnimation/><SpriteAvatar/></Image>
            </SpriteRenderer>
            """);
        List<Sprite> frames = [game.Load<Sprite>("kit/star.png")!, game.Load<Sprite>("kit/pin.png")!];
        var data = new AvatarData { avatarActions = [Of("idle", true), Of("walk", true), Of("cheer", false), Of("die", false)] };
        var (avatar, heard) = (body.GetComponent<SpriteAvatar.SpriteAvatar>()!, "");
        avatar.avatarData = avatar.childAvatars[0].avatarData = data;
        // Names are appended, so an action that reported its end twice would give "cheercheer" and
        // fail.
        game.Step(2);
        (avatar.action, avatar.sActionComplete) = (action, name => heard += name);

        var seen = Enumerable.Range(0, 60).Select(_ => game.Step().Find<Image>("Hat").Sprite).ToHashSet();
        // The first argument is the smaller set: each frame must have been seen, and other values
        // in between are allowed.
        Assert.Superset(frames.ToHashSet<Sprite?>(), seen);
        Assert.Equal((afterwards, completed), (avatar.action, heard));
        // The clips' flip shows as a half turn of the body about Y.
        Assert.Equal(180, body.Transform.Angles.Y);

        AvatarAction Of(string name, bool loops) => new() { action = name, clips = [new() { frames = frames, loop = loops, flip = true }] };
    }
}
