namespace ZV;

/// <summary>The bag that stands for any item but equipment.</summary>
public sealed class DropObject_Etc : DropObject_Item;
