namespace ZV.UI;

/// <summary>A category in a cheat list.</summary>
public sealed class CheatCategoryCellData : IReuseCellData
{
    public string category = "";
    public Action? autoCheatCommandAction { get; set; }
}
