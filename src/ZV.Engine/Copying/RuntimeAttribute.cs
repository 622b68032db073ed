namespace ZV.Engine;

/// <summary>
/// A field that code fills: it is not copied, not bound to a node, and not missed when a layout leaves it empty.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RuntimeAttribute : Attribute;
