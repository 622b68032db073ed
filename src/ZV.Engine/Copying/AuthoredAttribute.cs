namespace ZV.Engine;

/// <summary>
/// On a field or property: copies of the component take it over, as they do public fields and whatever markup set.
/// On a plain class: it is layout data, which each copy gets its own of.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Class)]
public sealed class AuthoredAttribute : Attribute;
