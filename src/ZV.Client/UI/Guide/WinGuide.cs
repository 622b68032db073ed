/*
 * Lists a guide's topics as tabs and shows the page of the selected one. OpenWith calls Init,
 * which builds the tabs and notes the first, and then Open; OnOpenWindow selects the noted tab,
 * and later taps go through _SelectMainTab as well. Closing clears _isInitialized, so each opening
 * needs a fresh Init.
 */
namespace ZV.UI;

/// <summary>The window that explains a mode's rules, one tab to a topic.</summary>
public sealed class WinGuide() : WindowBase(ID), IWindow
{
    private ScrollView _scrollView = null!;
    private Table _table = null!;
    private WigGuideMainTab _objMainTabSample = null!;
    private Label _labelTitle = null!;
    private WigGuideContents _wigGuideContents = null!;

    [Runtime]
    private WigGuideMainTab? _currentMainTab;
    private int _currentMainTabIndex;
    private bool _isInitialized;

    public static WinID ID => WinID.Guide;

    protected override bool DimsScreen => true;

    public static void OpenWith(_ID_GuideInfo guide)
    {
        var window = WorldScreen.Window<WinGuide>();
        window?.Init(guide);
        window?.Open();
    }

    /// <summary>Must precede every opening.</summary>
    public void Init(_ID_GuideInfo guideInfoID)
    {
        (_isInitialized, _currentMainTab) = (true, null);
        _labelTitle.Text = TextInfo.GuideInfo.Name.Of((int)guideInfoID);
        _table.Fill(
            _objMainTabSample,
            Design.GetAllData_GuideList().Values.Where(row => row.GuideListGroup == (int)guideInfoID),
            (tab, row) =>
            {
                tab.Init(TextInfo.GuideList.GuideListName.Of(row.Index), row.GuideListIcon);
                tab.SceneObject.OnTap(() => _SelectMainTab(tab, row.Index), offset: false);
                // Init has cleared the field, so only the first row gets in here and becomes the
                // tab to open with.
                if (_currentMainTab is null)
                    (_currentMainTab, _currentMainTabIndex) = (tab, row.Index);
            }
        );
        _table.RepositionLater();
    }

    public override void OnOpenWindow()
    {
        if (!_isInitialized)
        {
            Logger.error("WinGuide를 초기화하지 않고 열려고 한다!!!");
            return;
        }
        base.OnOpenWindow();
        _SelectMainTab(_currentMainTab, _currentMainTabIndex);
        _scrollView.ResetPosition();
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        _isInitialized = false;
        // When popups are to be unloaded, the window destroys itself, and the next OpenWith has to
        // load it anew.
        if (Main.s_unloadIngamePopupWindow)
            m_wndManager.DestroyWindowObj(WinID.Guide);
    }

    private void _SelectMainTab(WigGuideMainTab? tab, int index)
    {
        // The old mark goes before the new one is set, so choosing the selected tab again leaves
        // it marked.
        _currentMainTab?.Select(false);
        (_currentMainTab, _currentMainTabIndex) = (tab, index);
        tab?.Select(true);
        // A guide without topics has no tab, and the page is left as it was.
        if (tab is not null)
            _wigGuideContents.SetContents(index);
    }
}
