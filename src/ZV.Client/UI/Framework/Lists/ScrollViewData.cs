namespace ZV.UI;

/// <summary>The record behind a <see cref="ScrollViewSlot"/>.</summary>
public class ScrollViewData : IReuseCellData;
