namespace Pip.Tests;

public partial class RoutingTests
{
    [Fact]
    public void A_frame_of_an_unknown_type_still_reaches_those_who_want_its_bytes()
    {
        ZolmDataResponse.AddCallback("Novelty", bytes => Heard.Add($"{bytes.Length} bytes"));
        link.Receive("Novelty", null);
        link.Receive("Unheard", null);
        Game.Step();

        Assert.Equal(["2 bytes"], Heard);
    }

    [Fact]
    public void A_callback_that_throws_does_not_keep_a_message_from_those_who_hear_any_type_or_want_its_bytes()
    {
        ZolmDataResponse.AddCallback<Pong>(_ => throw new InvalidOperationException());
        ZolmDataResponse.AddCallback(typeof(Pong), _ => Heard.Add("untyped"));
        ZolmDataResponse.AddCallback(nameof(Pong), _ => Heard.Add("bytes"));
        link.Receive(nameof(Pong), new Pong());
        Game.Step();
        Assert.Equal(["untyped", "bytes"], Heard);

        Heard.Clear();
        Server.Push(new Pong());
        Assert.Equal(["untyped"], Heard);
        Game.Log.ExpectError("Process net message");
    }
}
