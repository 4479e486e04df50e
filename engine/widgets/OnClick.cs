using System.Reflection;

namespace Pip.Engine;

/// <summary>What a tap on the object's button does, said in a template. An object may carry several.</summary>
[Repeatable]
public sealed class OnClick : Component
{
    public SceneObject? Show;
    public SceneObject? Hide;

    /// <summary>Shown if it is hidden, hidden if it is shown.</summary>
    public SceneObject? Switch;

    /// <summary>A public operation, as "Class.Operation".</summary>
    public new string Call = "";

    /// <summary>The operation's one argument, if it takes one.</summary>
    public string? With;

    /// <summary>The object that bears the class; left out, the nearest that does, from the button upwards.</summary>
    public SceneObject? Target;

    protected internal override void OnTemplateLoaded()
    {
        if (GetComponent<Button>() == null) throw new InvalidDataException("the object has no Button");
        if (Call != "") BindCall();
        else if ((Show ?? Hide ?? Switch) == null) throw new InvalidDataException("say Show, Hide, Switch or Call");
    }

    protected override void OnWake() => GetComponent<Button>()?.Clicked.Add(Run);

    void Run()
    {
        if (!Enabled) return;
        Show?.SetActive(true);
        Hide?.SetActive(false);
        Switch?.SetActive(!Switch.ActiveSelf);
        if (Call != "") BindCall()();
    }

    Action BindCall()
    {
        var (type, name) = NamedOperation.Split(Call);
        var count = With == null ? 0 : 1;
        var operation = Array.Find(type.GetMethods(), method => method.Name == name && method.GetParameters().Length == count)
            ?? throw new InvalidDataException($"{type.Name} has no public operation {name} that takes {count} argument(s)");
        var receiver = operation.IsStatic ? null : NamedOperation.Receiver(type, Target?.Transform ?? Transform, Target is null);
        object?[] arguments = With == null ? [] : [Constant(With, operation.GetParameters()[0].ParameterType)];
        return () => operation.Invoke(receiver, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    static object Constant(string text, Type type) => type.IsEnum ? Enum.Parse(type, text) : Convert.ChangeType(text, type);
}
