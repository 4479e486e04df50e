namespace Velk.Util;

/// <summary>Nothing in this program calls the method: it is there for others. The build holds this true.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OfferedAttribute : Attribute;
