using Google.Protobuf;

namespace Pip.Tests;

/// <summary>Takes the local server's place: it notes each request, and answers only what a test pushes.</summary>
sealed class StandInServer : ILocalServer
{
    public StandInServer() => NetClientManager.Instance.LocalServer = this;

    public bool IsOn { get; set; } = true;

    public List<IMessage> Requests { get; } = [];

    public void ProcessReq(IMessage request) => Requests.Add(request);

    public void Push(IMessage message) => NetClientManager.Instance.FireMockServerMessage(message);
}
