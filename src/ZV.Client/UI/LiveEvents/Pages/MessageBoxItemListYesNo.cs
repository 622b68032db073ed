namespace ZV.UI;

/// <summary>A list of items with a question.</summary>
public sealed class MessageBoxItemListYesNo : MessageBoxItemList;
