namespace ZV.UI;

/// <summary>The game's guide: topics that fold open, and the text of the chosen one.</summary>
public sealed class WinAdvice() : WindowBase(ID), IWindow
{
    private ScrollView _scrollView = null!;
    private Table _table = null!;
    private WigAdviceMainTab _sampleMainTab = null!;
    private WigAdviceSubTab _sampleSubTab = null!;
    private WigAdviceContents _wigAdvice = null!;
    private readonly Dictionary<int, AdviceGroup> _adviceGroupDictionary = [];
    private AdviceGroup? _currentGroup;

    [Runtime]
    private WigAdviceSubTab? _currnetSubTab;

    public static WinID ID => WinID.Advice;

    public void QuickLink(int adviceID, WinID returnWinID)
    {
        if (Design.GetData_Advice(adviceID) is not { } row || Design.GetData_AdviceType(row.Type) is null)
            return;

        Open(returnWinID);
        var group = _adviceGroupDictionary[row.Type];
        _SelectMainTab(group, enableToggle: false);
        _SelectSubTab(group.SubTabs.Find(tab => tab.AdviceID == adviceID));
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        if (_currentGroup is not null || _adviceGroupDictionary.Values.FirstOrDefault() is not { } first)
            return;

        _SelectMainTab(first, enableToggle: false);
        _SelectSubTab(first.SubTabs.FirstOrDefault());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var type in Design.GetAllData_AdviceType().Values)
        {
            var main = _table.AddRow(_sampleMainTab);
            var group = _adviceGroupDictionary[type.ID] = new(
                main,
                [.. Design.GetAllData_Advice().Values.Where(row => row.Type == type.ID).Select(AddSubTab)]
            );
            main.Init(TextInfo.AdviceType.TabName.Of(type.ID), type.Image);
            main.SceneObject.OnTap(() => _SelectMainTab(group, enableToggle: true), offset: false);
            group.Unfold(false);
        }
        _table.Reposition();
    }

    private WigAdviceSubTab AddSubTab(Data_Advice row)
    {
        var tab = _table.AddRow(_sampleSubTab);
        tab.AdviceID = row.ID;
        tab.Init(TextInfo.Advice.Desc.Of(row.ID));
        tab.SceneObject.OnTap(() => _SelectSubTab(tab), offset: false);
        return tab;
    }

    private void _SelectMainTab(AdviceGroup group, bool enableToggle)
    {
        var folds = enableToggle && group == _currentGroup && group.MainTab.IsUnfolded;
        _currentGroup?.Unfold(false);
        _currentGroup = group;
        group.Unfold(!folds);
        _table.Reposition();
        ScrollTo(group.MainTab);
    }

    // Brings a topic as near to the top of the column as the column's length allows.
    private void ScrollTo(WigAdviceMainTab tab)
    {
        _scrollView.ContentChanged();
        _scrollView.ResetPosition();
        var first = _adviceGroupDictionary.Values.First().MainTab;
        var above = first.Transform.LocalPosition.Y - tab.Transform.LocalPosition.Y;
        var hidden = _scrollView.Bounds.Size.Y - _scrollView.Panel.ClearView.Size.Y;
        _scrollView.MoveRelative(new(0, Math.Max(0, Math.Min(above, hidden)), 0));
    }

    private void _SelectSubTab(WigAdviceSubTab? subtab)
    {
        if (subtab == null || subtab == _currnetSubTab)
            return;

        _currnetSubTab?.Select(false);
        _currnetSubTab = subtab;
        subtab.Select(true);
        _wigAdvice.SetContents(subtab.AdviceID);
    }

    private sealed record AdviceGroup(WigAdviceMainTab MainTab, List<WigAdviceSubTab> SubTabs)
    {
        public void Unfold(bool open)
        {
            MainTab.Select(open);
            SubTabs.ForEach(tab => tab.SetShown(open));
        }
    }
}
