namespace Velk.Util;

/// <summary>Nothing in this program uses the method or the class: it is there for others. The build holds this true.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Class)]
public sealed class OfferedAttribute : Attribute;
