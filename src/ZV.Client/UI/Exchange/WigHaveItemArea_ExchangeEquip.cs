namespace ZV.UI;

/// <summary>The item grid of the equipment exchange.</summary>
public sealed class WigHaveItemArea_ExchangeEquip : WigHaveItemArea;
