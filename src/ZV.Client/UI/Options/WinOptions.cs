/*
 * Shows six tabs over three pages: the first four tabs share _wigOptions with a different category
 * each, while language and account have their own. _currentTab is the only state; Refresh shows
 * the page it calls for and fills it. It is not reset on opening, so the window returns to the tab
 * last chosen for as long as the instance lives.
 */
using Category = ZParam3.ZParamData_Ziv.GameOptionCategory;

namespace ZV.UI;

/// <summary>The player's settings, in tabs.</summary>
public sealed class WinOptions() : WindowBase(ID), IWindow
{
    private const int TABLE_PADDING_Y = 8;
    private const int TABLE_PADDING_Y_SOUND = 20;

    private List<SceneObject> _tabs = [];
    private WigOptions _wigOptions = null!;
    private WigLanguageOptions _wigLanguage = null!;
    private WigAccountOptions _wigAccount = null!;
    private TabType _currentTab = TabType.Account;

    public static WinID ID => WinID.Options;

    /// <summary>
    /// The order carries meaning: values index _tabs, and those before Language are cast straight
    /// to Category.
    /// </summary>
    public enum TabType
    {
        Graphic,
        Sound,
        Push,
        Game,
        Language,
        Account,
    }

    public void Refresh()
    {
        _wigOptions.SetShown(_currentTab < TabType.Language);
        _wigLanguage.SetShown(_currentTab == TabType.Language);
        _wigAccount.SetShown(_currentTab == TabType.Account);
        switch (_currentTab)
        {
            case TabType.Language:
                _wigLanguage.Refresh();
                break;
            case TabType.Account:
                _wigAccount.Refresh();
                break;
            default:
                // The gap is set before SetList, whose final step lays out the rows.
                _wigOptions.SetGrid(_currentTab == TabType.Sound ? TABLE_PADDING_Y_SOUND : TABLE_PADDING_Y);
                _wigOptions.SetList((Category)_currentTab);
                break;
        }
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        ZaltNotifications.GetRemotePushInfo();
        _tabs.TurnOn((int)_currentTab);
        // Called directly because Select ignores the tab that is already current.
        Refresh();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _tabs.Index())
            tab.HookTab(() => Select((TabType)i));
    }

    private void Select(TabType tab)
    {
        if (tab == _currentTab)
            return;

        _currentTab = tab;
        Refresh();
    }
}
