[assembly: ZV.Engine.StockComponents]

namespace ZV.Engine;

/// <summary>
/// Marks a library whose components keep their private fields to themselves: only their public and authored members
/// are filled by node names, none is required, and they never take a node away from a component further up.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class StockComponentsAttribute : Attribute;
