namespace Pip.Content;

/// <summary>How makers, checks, figures and places are found, so that a new one stands in no list.</summary>
static class Subclasses
{
    /// <summary>A new instance of each class of this program that derives from the type.</summary>
    public static List<T> Of<T>() =>
    [
        .. typeof(Subclasses).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract)
            .Select(type => (T)Activator.CreateInstance(type)!),
    ];
}
