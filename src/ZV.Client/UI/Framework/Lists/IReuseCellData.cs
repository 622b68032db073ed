namespace ZV.UI;

/// <summary>A record of a recycling list. Each feature derives its own.</summary>
public class IReuseCellData
{
    /// <summary>The record's place in the list, which the grid writes.</summary>
    public int Index { get; set; }
    public bool Selected { get; set; }
}
