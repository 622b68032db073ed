/*
 * Addresses tabs by position: eTabArgument is cast to an index into _list_tab, and OnCreate casts
 * the index back for the click callback, so the order of the list decides which tab is which.
 */
namespace ZV.UI;

/// <summary>A row of tabs whose captions are set by code.</summary>
public sealed class TabGroup : Behaviour
{
    private List<SceneObject> _list_tab = [];

    public Action<eTabArgument>? Callback_TabClick { get; set; }

    public enum eTabArgument
    {
        _1,
        _2,
        _3,
        _4,
        _5,
        _6,
    }

    public void SetTabLabel(eTabArgument arg, string tab_title)
    {
        var tab = TabOf(arg, "SetTabLabel");
        tab?.SetActive(true);
        tab?.SetCaption(tab_title);
    }

    public void SetTabActive(eTabArgument arg, bool is_active) => TabOf(arg, "SetTabLabelActive")?.SetActive(is_active);

    public void EnableAllTab(bool is_enable, _ID_TextTable why) =>
        _list_tab.ForEach(tab => tab.SetUsable(is_enable, why: why));

    public void ResetState() => ChangeTabManually(eTabArgument._1);

    public void ChangeTabManually(eTabArgument arg) => _list_tab.TurnOn((int)arg);

    protected override void OnCreate()
    {
        // The callback is looked up at the click, so it can be set or replaced after creation.
        foreach (var (i, tab) in _list_tab.Index())
            tab.HookTab(() => Callback_TabClick?.Invoke((eTabArgument)i));
    }

    private SceneObject? TabOf(eTabArgument arg, string caller)
    {
        // An index past the end is logged and gives null, which the callers skip with ?., so
        // nothing changes.
        if ((int)arg >= _list_tab.Count)
            Logger.error("{0} : {1} / {2} OutofRange", caller, arg, _list_tab.Count);
        return _list_tab.ElementAtOrDefault((int)arg);
    }
}
