namespace ZV.UI;

/// <summary>One line of a craft's cost.</summary>
public sealed class CraftCostSlot : CostSlot;
