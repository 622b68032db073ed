/*
 * Shows the sources of a material in a grid, keeps track of the chosen one and opens it. Init
 * fills the grid and chooses the first source; later taps come back from the slots through the
 * Choose handler stored in each record. Choose stores the id and kind that the go button reads,
 * and decides whether that button can be used. Closing hides the widget, and OnDisable gives the
 * back key listener up.
 */
namespace ZV.UI;

/// <summary>Lists where a material is found, and takes the player there.</summary>
public sealed class WigMaterialGetUI : Widget, IEscapeKeyListener
{
    private SceneObject _goto_contents_button = null!;
    private UIReuseGrid _reuse_grid = null!;
    private SceneObject? _close_button = null;
    /// <summary>
    /// Only a panel that stands alone listens to the back key; otherwise the key is left to others.
    /// </summary>
    private bool _is_solo_view = false;

    private int _current_selected_materialgetcontents_id = -1;
    private bool _is_current_selected_shop;
    private EscapeListenerInfo? _escape_info;

    public void Init(List<MaterialGetNode>? nodes)
    {
        if (nodes is null or [])
            Logger.error(nodes is null ? "획득 경로 데이터가 비어 있습니다." : "획득 경로 데이터가 갯수가 0입니다.");
        // Closing comes before the checks, so a null, empty or explained list leaves the panel
        // hidden instead of showing the former sources.
        Close();
        if (nodes is null or [] || MaterialSources.TryExplain(nodes))
            return;

        this.SetShown(true);
        if (_is_solo_view)
            _escape_info = BackKey.Listen(this);
        _reuse_grid.SetItems(
            nodes.Select(node => new MaterialGetCellData
            {
                IsShop = node.IsShop,
                MaterialGetContentsID = node.MaterialGetContentsID,
                MaterialGetContentsIcon = node.MaterialGetContentIcon,
                UpdateSlotAndButtonStateHandler = Choose,
            })
        );
        _reuse_grid.SetPostion(0);
        // The first source is chosen at once, so the button never keeps the state of an earlier
        // list. The grid has to be filled before this, as Choose also selects among its records.
        Choose(nodes[0].MaterialGetContentsID, nodes[0].IsShop);
    }

    public void Close() => this.SetShown(false);

    public void OnTouchEscapeKey() => Close();

    protected override void OnCreate()
    {
        base.OnCreate();
        _goto_contents_button.OnTap(_ClickGotoContentsButton);
        _close_button?.OnTap(Close);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        BackKey.Release(ref _escape_info);
    }

    private void Choose(int contentID, bool isShop)
    {
        (_current_selected_materialgetcontents_id, _is_current_selected_shop) = (contentID, isShop);
        // Id and kind are compared together, since dungeon 5 and shop tab 5 would otherwise both
        // match.
        _reuse_grid.Select<MaterialGetCellData>(cell =>
            (cell.MaterialGetContentsID, cell.IsShop) == (contentID, isShop)
        );
        // A shop only needs a tab id other than 0. A dungeon needs a row in the table and must be
        // open to the hero now.
        var reachable = isShop
            ? contentID != 0
            : MaterialSources.Dungeon(contentID) is { } dungeon && MaterialSources.CanEnter(dungeon);
        _goto_contents_button.SetUsable(reachable, ButtonFace.Accent, why: T_REFUSED_NO_WAY);
    }

    private void _ClickGotoContentsButton()
    {
        // Away from the open field the tap ends in a message, and the panel and other windows stay
        // open.
        if (!OnOpenField)
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_DUNGEON_ROUTE_ENTER_ERROR);
            return;
        }

        // Closing does not reset the chosen id and kind, so they can still be read below.
        Close();
        WorldScreen.CloseWindows();
        if (_is_current_selected_shop)
            MaterialSources.GoToShop(_current_selected_materialgetcontents_id);
        else if (MaterialSources.Dungeon(_current_selected_materialgetcontents_id) is { } dungeon)
            MaterialSources.GoToDungeon(dungeon);
    }
}
