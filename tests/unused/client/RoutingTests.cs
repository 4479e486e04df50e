namespace Pip.Tests;

public partial class RoutingTests
{
    [Fact]
    public void A_frame_whose_type_is_unknown_or_which_says_nothing_still_reaches_those_who_want_its_bytes()
    {
        foreach (var name in (string[])["Novelty", nameof(ProtoBackpackDataRes)])
            ZolmDataResponse.AddCallback(name, bytes => Heard.Add($"{name}: {bytes.Length} bytes"));
        ZolmDataResponse.AddCallback<ProtoBackpackDataRes>(_ => Heard.Add("typed"));
        link.Receive("Novelty", null);
        link.Receive("Unheard", null);
        link.Receive(nameof(ProtoBackpackDataRes), new ProtoBackpackDataRes());
        Game.Step();

        Assert.Equal(["Novelty: 2 bytes", "ProtoBackpackDataRes: 2 bytes"], Heard);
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
