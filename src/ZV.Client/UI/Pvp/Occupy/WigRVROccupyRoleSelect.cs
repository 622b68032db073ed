/*
 * Keeps one card per role and tracks which one has the focus. The cards are built in OnCreate, and
 * the Set methods then pass selection, focus, cool-down and head counts on to them or to the OK
 * button. A tap on OK only reports the focused role through the static callback; it neither closes
 * the window nor marks the role as taken.
 */
using Shared;

namespace ZV.UI;

/// <summary>Offers the four roles of an occupation war. The mode decides whether a choice is accepted.</summary>
public sealed class WigRVROccupyRoleSelect : Widget
{
    private RVROccupyRoleSelectItem _prefabRoleSelectItem = null!;
    private Grid _itemGrid = null!;
    private SceneObject _okButton = null!;
    private Label _okButtonLabel = null!;
    private Label _title = null!;
    private SceneObject _toolTip = null!;
    private Transform _toolTipContainer = null!;
    private Label _toopTipName = null!;
    private Label _toopTipDesc = null!;
    private readonly Dictionary<Occupy_Role, RVROccupyRoleSelectItem> _itemList = [];
    /// <summary>
    /// Starts as true, so a new role cannot be confirmed until SetCoolTime(false) is called.
    /// </summary>
    private bool _isCooltime = true;
    private Occupy_Role _focusedRoleType;
    private OpenType _OpenType;

    public static Action<Occupy_Role, bool>? ClickOkButtonCallback { get; set; }

    public enum OpenType
    {
        FirstSelect,
        ChangeRole,
    }

    public void Open(OpenType type)
    {
        // Stored before the button is refreshed, because the button's label depends on it.
        _OpenType = type;
        _title.Text = (
            type == OpenType.ChangeRole
                ? T_WINDOW_RVR_OCCUPY_ROLE_SELECT_TITLE
                : T_WINDOW_RVR_OCCUPY_ROLE_FIRST_SELECT_TITLE
        ).Text();
        this.SetShown(true);
        _RefreshOkButton();
        Ui?.AlarmPopupManager?.Pause();
    }

    public void Close()
    {
        this.SetShown(false);
        Ui?.LowerShield();
        // Undoes the pause that Open put on the alarm popups, so the two calls belong together.
        Ui?.AlarmPopupManager?.Resume();
    }

    public void SetRoleSelect(Occupy_Role roleType)
    {
        foreach (var (role, card) in _itemList)
            card.SetGray(role == roleType);
    }

    public void SetRoleFocus(Occupy_Role roleType)
    {
        _focusedRoleType = roleType;
        foreach (var (role, card) in _itemList)
            card.SetFocus(role == roleType);
        _RefreshOkButton();
    }

    public void SetCoolTime(bool isCooltime)
    {
        _isCooltime = isCooltime;
        _RefreshOkButton();
    }

    public void SetRoleCount(List<Occupy_RoleInfo> info_list)
    {
        // Goes through every role, not only those in the list, so a role that nobody holds falls
        // back to 0. The cards must exist, as the indexer throws for a missing one.
        foreach (var role in OccupyRole.All)
            _itemList[role.Role].SetRoleCount(info_list.Count(info => info.eRole == (byte)role.Role), role.Limit());
    }

    public void SetRoleEmblem(int unitIdx, Occupy_Role roleType)
    {
        // OR_NONE and a unit that is not found leave the present icon alone; a role without a
        // definition sets an empty icon name.
        if (roleType != Occupy_Role.OR_NONE && UnitWith(unitIdx) is { } unit)
            Ui?.UnitLabelManager?.UpdateIcon(unit.UnitTagIdx, IconType.RVRRole, OccupyRole.Of(roleType)?.Emblem ?? "");
    }

    public void ShowTooltip(string title, string desc, Vector3 localPos)
    {
        (_toopTipName.Text, _toopTipDesc.Text, _toolTipContainer.LocalPosition) = (title, desc, localPos);
        _toolTip.SetActive(true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _itemGrid.Fill(
            _prefabRoleSelectItem,
            OccupyRole.All,
            (card, role) =>
            {
                _itemList[role.Role] = card;
                card.Init(role.Role, this);
            }
        );
        // Has to follow the filling of the grid, which puts the cards in the dictionary; the empty
        // list gives each card a count of 0 with its limit.
        SetRoleCount([]);
        _okButton.OnTap(_ClickOkButton).SetUsable(false, ButtonFace.Accent, explains: true);
        _toolTip.OnTap(() => _toolTip.SetActive(false), offset: false);
        this.SetShown(false);
    }

    private void _RefreshOkButton()
    {
        // A focus without a card counts as not current.
        var isCurrent = _itemList.GetValueOrDefault(_focusedRoleType)?.IsSeleted() == true;
        _okButtonLabel.Text = (
            _OpenType == OpenType.FirstSelect ? T_WINDOW_RVR_OCCUPY_ROLE_SELECT
            : isCurrent ? T_WINDOW_RVR_OCCUPY_ROLE_KEEP
            : T_WINDOW_RVR_OCCUPY_ROLE_CHANGE
        ).Text();
        // The current role can be confirmed even during the cool-down, since keeping it changes
        // nothing; another role has to wait until it is over.
        _okButton.SetUsable(isCurrent || !_isCooltime, ButtonFace.Accent, explains: true);
    }

    private void _ClickOkButton()
    {
        // Until a card has the focus there is nothing to report, so the player is told to choose a
        // role first.
        if (_itemList.TryGetValue(_focusedRoleType, out var card))
            ClickOkButtonCallback?.Invoke(_focusedRoleType, card.IsSelectedFull());
        else
            Prompts.Tell(T_SYSTEM_MESSAGE_FIRST_ROLE_SELECT);
    }
}
