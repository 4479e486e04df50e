/*
 * Sends malformed, unknown and oversized frames from the test server to a running game and checks
 * that the log, the memory and the link stay within bounds. Each test first launches to the home
 * screen, since frames need a link. Deliver then sends raw frames and returns once the game has
 * worked through them, so the counts that follow are final. The oversized frame is sent without
 * Deliver, because it ends the link.
 */
using System.Net.WebSockets;

namespace Pip.Tests;

/// <summary>
/// One test measures the managed heap of the whole process, so whatever runs beside it would count
/// into the result.
/// </summary>
[Collection(nameof(WholeProcess))]
public sealed class HostileFrameTests : RemoteGameTest
{
    [Fact]
    public void Broken_frames_are_dropped_with_one_log_line_for_each_kind()
    {
        LaunchToHome();
        var heard = 0;
        ZolmDataResponse.AddCallback<ProtoServerErrorNotifyRes>(_ => heard++);
        const string name = nameof(ProtoServerErrorNotifyRes);
        byte[] body = [0x08, 0x02];
        var sound = TestFrames.Of(name, body);
        // Every proper prefix of a sound frame, then four false values in each of the two length
        // fields, then an empty name, then two spoiled bodies under correct lengths. The length of
        // the whole frame is a lie too, as the name or body is only a part of it.
        byte[][] broken =
        [
            .. Enumerable.Range(0, sound.Length).Select(length => sound[..length]),
            .. new[] { -1, int.MinValue, int.MaxValue, sound.Length }.SelectMany(
                lie => new[] { TestFrames.Of(name, body, nameLength: lie), TestFrames.Of(name, body, bodyLength: lie) }),
            TestFrames.Of("", body),
            TestFrames.Of(name, [0x12, 0x7F]),
            TestFrames.Of(name, [0x12, 0x01, 0xFF]),
        ];

        Deliver(broken);
        // The second delivery repeats the same frames and must add no line to this count.
        var lines = Game.Log.Entries.Count;
        Deliver(broken);

        Assert.Equal((0, 3, lines), (heard, LogLines("Failed to decode message"), Game.Log.Entries.Count));
        Game.Log.ExpectError("Failed to decode message: its lengths don't fit the frame");
        Game.Log.ExpectError("Failed to decode message: it names no type");
        Game.Log.ExpectError($"Failed to decode message: the body is no {name}");

        Deliver([sound], WebSocketMessageType.Text);
        Assert.Equal(1, heard);
    }

    [Fact]
    public void An_unknown_type_is_logged_once()
    {
        LaunchToHome();
        Deliver([TestFrames.Of("News", [1]), TestFrames.Of("News", [2]), TestFrames.Of($"Pong, Evil\nERROR {new string('x', 9999)}", [])]);

        Assert.Equal(1, LogLines("Not found PBMessage type: Zolm.Protobuf.Message.News"));
        Assert.InRange(Game.Log.Entries.Single(entry => entry.Message.Contains("Evil?ERROR")).Message.Length, 0, 200);
        Game.Log.ExpectError("Not found PBMessage type");
    }

    [Fact]
    public void A_flood_of_noise_and_new_names_grows_neither_the_log_nor_the_memory()
    {
        LaunchToHome();
        var chance = new Random(1);
        // The warm-up uses up the lines allowed for unknown names and for each kind of broken
        // frame, so the measured flood has to add none.
        Deliver(Noise(200));
        var (linesBefore, bytesBefore) = (Game.Log.Entries.Count, GC.GetTotalMemory(forceFullCollection: true));

        Deliver(Noise(2000)); // 40 MB of names

        Assert.Equal(linesBefore, Game.Log.Entries.Count);
        // The heap may shrink by any amount; only growth beyond 8 MB fails, a fraction of the
        // names sent.
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - bytesBefore, long.MinValue, 8_000_000);
        Assert.Equal(NetConst.MostUnknownNames, LogLines("Not found PBMessage type"));
        Game.Log.ExpectError("Not found PBMessage type");
        Game.Log.ExpectError("Failed to decode message");

        IEnumerable<byte[]> Noise(int rounds) => Enumerable.Range(0, rounds).SelectMany(_ => new[]
        {
            RandomBytes(chance.Next(200)),
            TestFrames.Of(Convert.ToHexString(RandomBytes(10_000)), RandomBytes(20)),
            TestFrames.Of(nameof(ProtoBackpackFightEvent), RandomBytes(chance.Next(200))),
        });

        byte[] RandomBytes(int count)
        {
            var bytes = new byte[count];
            chance.NextBytes(bytes);
            return bytes;
        }
    }

    [Fact]
    public void A_frame_beyond_the_size_limit_ends_the_link_which_is_then_restored()
    {
        LaunchToHome();
        // The length of a frame with an empty body is what the rest of the frame takes. The first
        // frame thus has exactly the permitted length, and one more byte exceeds it.
        var longestBody = new byte[NetConst.LongestFrameBytes - TestFrames.Of("Big", []).Length];

        _ = Server.Send([TestFrames.Of("Big", longestBody), TestFrames.Of("Big", [.. longestBody, 0])]);
        Await(() => Logins == 2);

        Assert.Equal(1, LogLines("Not found PBMessage type: Zolm.Protobuf.Message.Big"));
        Game.Log.ExpectError("Not found PBMessage type");
        Game.Log.ExpectError("Websocket error: A frame is longer than");
    }

    void Deliver(IEnumerable<byte[]> frames, WebSocketMessageType kind = WebSocketMessageType.Binary)
    {
        // Sending runs on a worker, so this thread can go on stepping the game. The lazy noise is
        // generated there as well, and chance is not used from two threads at once because each
        // delivery is awaited.
        var sending = Task.Run(() => Server.Send(frames, kind));
        Await(() => sending.IsCompleted);
        Assert.Null(sending.Exception);
        AwaitReceived();
    }
}
