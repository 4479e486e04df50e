using Google.Protobuf;

namespace Pip.Tests;

public partial class RoutingTests : StandInServerTest
{
    readonly StandInLink link = new();

    /// <summary>
    /// The base constructor has started the services by now, so the manager exists and gets this
    /// link before a test sends anything.
    /// </summary>
    public RoutingTests() => NetClientManager.Instance.Link = link;

    [Fact]
    public void A_request_leaves_the_device_only_while_the_local_server_is_off()
    {
        SocketManager.SendReq(new PingReq());
        Server.IsOn = false;
        SocketManager.SendReq(new ProtoMailListReq());

        Assert.IsType<PingReq>(Assert.Single(Server.Requests));
        Assert.IsType<ProtoMailListReq>(Assert.Single(link.Sent));
    }

    [Fact]
    public void A_callback_that_throws_ends_its_own_chain_for_that_message_only()
    {
        // The throw happens while the argument is evaluated, so nothing is noted, and the second
        // callback is skipped for that message. The next message runs through both, which leaves
        // one "first" and one "second".
        ZolmDataResponse.AddCallback<Pong>(pong => Heard.Add(pong.Timestamp == "bad" ? throw new InvalidOperationException() : "first"));
        ZolmDataResponse.AddCallback<Pong>(_ => Heard.Add("second"));
        link.Receive(nameof(Pong), new Pong { Timestamp = "bad" });
        link.Receive(nameof(Pong), new Pong());
        Game.Step();

        Assert.Equal(["first", "second"], Heard);
        Game.Log.ExpectError("Process net message callback error: msg=Pong, socketId=0");

        Heard.Clear();
        Server.Push(new Pong { Timestamp = "bad" });
        Assert.Empty(Heard);
        Game.Log.ExpectError("Process net message mock callback error: msg=Pong");
    }

    [Fact]
    public void A_callback_is_called_as_often_as_it_was_added_and_not_removed()
    {
        void Hear(Pong _) => Heard.Add("pong");
        ZolmDataResponse.RemoveCallback<Pong>(Hear);
        ZolmDataResponse.AddCallback<Pong>(Hear);
        ZolmDataResponse.AddCallback<Pong>(Hear);
        // Two additions and one removal after each push leave 2, 1 and 0 registrations, so Heard
        // gets 2 + 1 + 0 = 3 entries. The removal before the first addition must not count against
        // them. The third push is the one that logs the missing handler, hence the log check
        // before each push.
        for (var i = 0; i < 3; i++)
        {
            Assert.False(Game.Log.Contains("No handler"));
            Server.Push(new Pong());
            ZolmDataResponse.RemoveCallback<Pong>(Hear);
        }

        Assert.Equal(3, Heard.Count);
        Assert.True(Game.Log.Contains("==> No handler to handle msg type: Pong"));
    }

    [Fact]
    public void Connection_events_come_before_the_frames_messages_and_a_failing_listener_loses_none()
    {
        EventManager.AddListener(ZolmEvent.EventNetworkConnectToServer, _ => throw new InvalidOperationException("deaf"));
        Listen(ZolmEvent.EventNetworkDisconnectToServer, ZolmEvent.EventNetworkReconnectToServer);
        ZolmDataResponse.AddCallback<Pong>(_ => Heard.Add("pong"));
        // Queued ahead of the events, yet expected last in Heard: a frame dispatches its
        // connection events before its messages.
        link.Receive(nameof(Pong), new Pong());
        link.Raise(NetClientEventType.Connected, NetClientEventType.DisConnected);
        link.Raise(NetClientEventType.FailedToConnect, NetClientEventType.ReConnected);
        Game.Step();

        Assert.Equal(["EventNetworkDisconnectToServer 0", "EventNetworkReconnectToServer 0", "pong"], Heard);
        Game.Log.ExpectError("deaf");
    }

    sealed class StandInLink : IServerLink
    {
        readonly Queue<NetClientEvent> events = [];
        readonly Queue<NetRawData> frames = [];

        public List<IMessage> Sent { get; } = [];

        public void Receive(string name, IMessage? message)
        {
            var frame = DataObjectPool.Factory<NetRawData>();
            (frame.msgName, frame.message, frame.decodedMessageBytes) = (name, message, [1, 2]);
            frames.Enqueue(frame);
        }

        public void Raise(params NetClientEventType[] types)
        {
            foreach (var type in types)
            {
                var raised = DataObjectPool.Factory<NetClientEvent>();
                raised.eventType = type;
                events.Enqueue(raised);
            }
        }

        public void SendMessage(IMessage pbMsg) => Sent.Add(pbMsg);
        public void GetNetEvents(List<NetClientEvent> list) => Move(events, list);
        public void GetAllMessage(List<NetRawData> list) => Move(frames, list);
        public void CloseSocket() { }

        /// <summary>
        /// Clearing the queue hands each entry over once; otherwise the next frame would dispatch
        /// it again.
        /// </summary>
        static void Move<T>(Queue<T> from, List<T> to)
        {
            to.AddRange(from);
            from.Clear();
        }
    }
}
