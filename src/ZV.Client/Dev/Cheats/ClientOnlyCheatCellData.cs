namespace ZV.UI;

/// <summary>A cheat that needs no server.</summary>
public sealed class ClientOnlyCheatCellData : IReuseCellData
{
    public Action<UIReuseScrollViewCell, IReuseCellData?>? Action_Callback { get; set; }
    public string Callback_Name { get; set; } = "";
}
