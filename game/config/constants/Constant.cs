using System.Runtime.CompilerServices;

namespace zolm.confapi;

/// <summary>The name of a constant, which knows the type of its value. It also serves as the text that it is.</summary>
public sealed class Constant<TValue>([CallerMemberName] string name = "")
{
    public string Name { get; } = name;

    public static implicit operator string(Constant<TValue> constant) => constant.Name;

    public override string ToString() => Name;
}
