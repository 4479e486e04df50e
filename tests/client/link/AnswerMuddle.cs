using System.Threading;
using Google.Protobuf;

namespace Pip.Tests;

/// <summary>Holds some answers back, gives some twice, and mixes up their order. A lost link takes along what is late.</summary>
sealed class AnswerMuddle(int seed)
{
    readonly Lock gate = new();
    readonly Random dice = new(seed);
    readonly List<(IMessage Answer, int Link)> late = [];

    /// <summary>What goes out now in place of these answers. A login has its own first.</summary>
    public IMessage[] Of(IReadOnlyList<IMessage> answers, int link)
    {
        lock (gate)
        {
            if (answers[0] is PlayerEnterGameResp login) return [login, .. Of([.. answers.Skip(1)], link)];
            List<IMessage> overtaken = dice.Next(3) == 0 ? [.. Drain(link)] : [];
            List<IMessage> now = [];
            foreach (var answer in answers)
            {
                var fate = dice.Next(4);
                if (fate != 0) now.Add(answer);
                if (fate <= 1) late.Add((answer, link));
            }
            IMessage[] mixed = [.. now, .. overtaken];
            dice.Shuffle(mixed);
            return mixed;
        }
    }

    public IMessage[] TakeLate(int link)
    {
        lock (gate) return [.. Drain(link)];
    }

    List<IMessage> Drain(int link)
    {
        var answers = late.Where(each => each.Link == link).Select(each => each.Answer).ToList();
        late.Clear();
        return answers;
    }
}
