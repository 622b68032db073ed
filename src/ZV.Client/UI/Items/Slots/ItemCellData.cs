namespace ZV.UI;

/// <summary>A record of an item grid. Its index and selection are the screen's own, apart from those that the grid writes.</summary>
public class ItemCellData : IReuseCellData
{
    public int index;
    public bool isEmpty;
    public bool selected;
    public int have_count;

    /// <summary>The owned item; 0 for none.</summary>
    public long refItemIdx;
    public _ID_Item zParamID;
    public _ID_StatInfo statInfo_ID;
    public int stat_value;

    public new int Index
    {
        get => index;
        set => index = value;
    }
    public new bool Selected
    {
        get => selected;
        set => selected = value;
    }
}
