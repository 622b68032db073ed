namespace ZV.UI;

/// <summary>Where the ping of a region's login service stands.</summary>
public enum PingCondition
{
    None,
    Sended,
    Received,
}

/// <summary>The title screen's list of service regions, each with its signal strength.</summary>
public sealed class WigServiceAreaList : TitlePanel
{
    private SceneObject _selectButton = null!;
    private UIReuseGrid _grid = null!;

    private List<AreaInfoCellData> _cells = [];
    private int _selectedID;
    private int _oldSelectedID;

    public void Init(TitleUI titleUI, int defaultSelectId, List<int> displayServerIDList)
    {
        OpenOver(titleUI);
        _cells =
        [
            .. Design
                .GetAllData_LoginServerRegion()
                .Values.Where(region => displayServerIDList.Contains(region.ID))
                .Select(region => new AreaInfoCellData(this, region)),
        ];
        _grid.SetItems(_cells);
        _oldSelectedID = defaultSelectId;
        SelectedArea(defaultSelectId);
    }

    public void RefreshGrid()
    {
        _oldSelectedID = _selectedID;
        _grid.UpdateAllCellData();
    }

    /// <summary>A region whose ping is still under way is passed over.</summary>
    public void RefreshLoginPing()
    {
        foreach (var cell in _cells.Where(cell => cell.PingState != PingCondition.Sended))
        {
            cell.PingState = PingCondition.Sended;
            VeskarUtilPlugin.GetLoginServerPing(
                cell.Region.IP,
                (ping, _) => (cell.PING, cell.PingState) = (ping, PingCondition.Received)
            );
        }
    }

    public void SelectedArea(int id)
    {
        _selectedID = id;
        _grid.Select(_cells.Find(cell => cell.Region.ID == id));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _selectButton.OnTap(Apply);
    }

    // The old region is applied anew, which reconnects after a failed sign-in.
    protected override void Cancel()
    {
        SelectedArea(_oldSelectedID);
        Apply();
    }

    private void Apply()
    {
        this.SetShown(false);
        _titleUI?.RefreshTime = 0;
        _titleUI?.OnClickServiceRegionSelect(_selectedID);
    }

    /// <summary>A region, and how well it can be reached.</summary>
    public sealed class AreaInfoCellData(WigServiceAreaList list, Data_LoginServerRegion region) : IReuseCellData
    {
        public WigServiceAreaList parent { get; } = list;
        public Data_LoginServerRegion Region { get; } = region;
        public PingCondition PingState { get; set; }

        /// <summary>Milliseconds; 0 before the first answer, and -1 for none.</summary>
        public int PING { get; set; }

        public string AreaName => TitleUI.NameOf(Region);
    }
}
