/// <summary>One named reference of a <see cref="UIReferenceCollector"/>.</summary>
public sealed record ReferenceCollectorData(string key, EngineObject? sceneObject);

/// <summary>
/// Orders entries by the character codes of their keys, not by a language's rules, so "Z" comes
/// before "a". A null entry counts as one with a null key and comes first.
/// </summary>
public sealed class ReferenceCollectorDataComparer : IComparer<ReferenceCollectorData>
{
    public int Compare(ReferenceCollectorData? x, ReferenceCollectorData? y) => string.CompareOrdinal(x?.key, y?.key);
}

/// <summary>Objects of a template by keys: <c>&lt;UIReferenceCollector Keys="ok, title" Objects="ButtonOk, Ribbon"/&gt;</c>.</summary>
public sealed class UIReferenceCollector : Component
{
    /// <summary>
    /// Keys[i] names Objects[i], so the two must keep the same order.
    /// </summary>
    public string[] Keys = [];
    public SceneObject[] Objects = [];

    /// <summary>
    /// The pairs are made anew at each enumeration, so a change to either array shows in the next
    /// lookup.
    /// </summary>
    public IEnumerable<ReferenceCollectorData> data => Keys.Zip(Objects, (key, target) => new ReferenceCollectorData(key, target));

    /// <summary>The object of the first entry with that key, or none.</summary>
    public EngineObject? GetObject(string key) => data.FirstOrDefault(entry => entry.key == key)?.sceneObject.OrNull();

    /// <summary>
    /// An object of another type gives null, just as a missing key does.
    /// </summary>
    public T? Get<T>(string key) where T : EngineObject => GetObject(key) as T;

    public T? GetReferComponent<T>(string key) where T : class => Get<SceneObject>(key)?.GetComponent<T>();

    /// <summary>
    /// Subclasses match too, so asking for a base type finds the first component derived from it.
    /// </summary>
    public Component? GetReferComponent(string key, Type type) =>
        Get<SceneObject>(key)?.GetComponents<Component>().Find(type.IsInstanceOfType);

    public void OnClickButton(string key, Action call)
    {
        // A missing key and an object without a Button end in the same error line.
        if (GetReferComponent<Button>(key) is { } button) button.Clicked.Add(call);
        else EngineLog.Error($"{Name} not found button: {key}");
    }

    protected override void OnTemplateLoaded()
    {
        // Zip stops at the shorter array: with three keys and two objects, the third key would
        // seem not to exist.
        if (Keys.Length != Objects.Length) throw new InvalidDataException("there must be an object for each key");
    }
}
