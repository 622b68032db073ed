namespace ZV.UI;

/// <summary>The item grid, showing rewards.</summary>
public sealed class WigRewardItemArea : WigHaveItemArea;
