namespace ZV;

/// <summary>The chest that stands for a piece of equipment.</summary>
public sealed class DropObject_Equipment : DropObject_Item;
