namespace ZV.UI;

/// <summary>A record of an item grid.</summary>
public class ItemCellData : IReuseCellData
{
    public bool isEmpty;
    public int have_count;

    /// <summary>The owned item; 0 for none.</summary>
    public long refItemIdx;
    public _ID_Item zParamID;
    public _ID_StatInfo statInfo_ID;
    public int stat_value;

    public int index
    {
        get => Index;
        set => Index = value;
    }
    public bool selected
    {
        get => Selected;
        set => Selected = value;
    }
}
