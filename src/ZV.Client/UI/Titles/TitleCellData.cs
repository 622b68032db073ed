namespace ZV.UI;

/// <summary>A title in the list.</summary>
public sealed class TitleCellData(int zparamId, Action<int> infoCallback) : IReuseCellData
{
    public int ZParamId => zparamId;

    /// <summary>Explains how the title is earned.</summary>
    public Action<int> InfoCallback => infoCallback;
}
