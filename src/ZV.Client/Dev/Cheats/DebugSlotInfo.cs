namespace ZV.UI;

/// <summary>Marks a slot's debugging overlay.</summary>
public sealed class DebugSlotInfo : Component;
