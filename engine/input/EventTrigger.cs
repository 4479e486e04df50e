namespace Pip.Engine;

public enum PointerEventKind
{
    Down,
    Up,
    Click,
    BeginDrag,
    Drag,
    EndDrag,
}

/// <summary>
/// Hands the pointer's events to operations. A template names each as "Class.Operation": a public one of a component here or above,
/// which takes a <see cref="PointerEvent"/> or nothing.
/// </summary>
public sealed class EventTrigger : Component, IPressHandler, IDragHandler
{
    public string Down = "";
    public string Up = "";
    public string Click = "";
    public string BeginDrag = "";
    public string Drag = "";
    public string EndDrag = "";

    Listeners<PointerEvent>?[]? entries;

    Listeners<PointerEvent>?[] Entries => entries ??= Array.ConvertAll([Down, Up, Click, BeginDrag, Drag, EndDrag], Bind);

    public bool Has(PointerEventKind kind) => Entries[(int)kind] != null;

    public void Add(PointerEventKind kind, Action<PointerEvent> listener) => (Entries[(int)kind] ??= new(this)).Add(listener);

    protected internal override void OnTemplateLoaded() => _ = Entries;

    void IPressHandler.OnPointerDown(PointerEvent pointer) => Tell(PointerEventKind.Down, pointer);

    void IPressHandler.OnPointerUp(PointerEvent pointer) => Tell(PointerEventKind.Up, pointer);

    void IPressHandler.OnClick(PointerEvent pointer) => Tell(PointerEventKind.Click, pointer);

    bool IDragHandler.WantsDrag(PointerEvent pointer) => Has(PointerEventKind.BeginDrag) || Has(PointerEventKind.Drag);

    void IDragHandler.OnBeginDrag(PointerEvent pointer) => Tell(PointerEventKind.BeginDrag, pointer);

    void IDragHandler.OnDrag(PointerEvent pointer) => Tell(PointerEventKind.Drag, pointer);

    void IDragHandler.OnEndDrag(PointerEvent pointer) => Tell(PointerEventKind.EndDrag, pointer);

    void Tell(PointerEventKind kind, PointerEvent pointer) => Entries[(int)kind]?.Invoke(pointer);

    Listeners<PointerEvent>? Bind(string call)
    {
        if (call == "") return null;
        var (type, name) = NamedOperation.Split(call);
        var operation = type.GetMethod(name, [typeof(PointerEvent)]) ?? type.GetMethod(name, [])
            ?? throw new InvalidDataException($"{type.Name} has no public operation {name} that takes a PointerEvent or nothing");
        var receiver = NamedOperation.Receiver(type, Transform, looksAbove: true);

        var listeners = new Listeners<PointerEvent>(this);
        var plain = operation.GetParameters().Length == 0 ? operation.CreateDelegate<Action>(receiver) : null;
        listeners.Add(plain == null ? operation.CreateDelegate<Action<PointerEvent>>(receiver) : _ => plain());
        return listeners;
    }
}
