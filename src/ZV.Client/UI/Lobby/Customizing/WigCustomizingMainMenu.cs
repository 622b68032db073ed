/*
 * Builds the categories and their menu buttons from the design data once, in OnCreate, and
 * remembers for each menu its header and button. A tap goes through Choose, which selects the menu
 * and then tells the listener. SelectMenu alone changes only this view and the camera, so other
 * code can use it without causing a page change.
 */
using CustomizingCameraPivotType = ZParam3.ZParamData_Ziv.CustomizingCameraPivotType;

namespace ZV.UI;

/// <summary>The customizing screen's folding categories, each with its menus.</summary>
public sealed class WigCustomizingMainMenu : Widget
{
    private const string SELECTED_OBJECT_NAME = "imgSelected";

    /// <summary>
    /// Filled by AddCategory and keyed by menu ID; SelectMenu ignores an ID that is missing here.
    /// </summary>
    private readonly Dictionary<int, (WigCustomizingMainMenuTabItem Category, SceneObject Button)> _dictMenuItem = [];

    private Table _table = null!;
    private WigCustomizingMainMenuTabItem _categoryItem = null!;
    private SceneObject _menuItem = null!;

    public Action<int>? OnClickMenu { get; set; }

    /// <summary>
    /// An unknown menu leaves everything as it was, the camera included.
    /// </summary>
    public void SelectMenu(int menuID)
    {
        if (
            Design.GetData_CustomizingMenuInfo(menuID) is not { } menu
            || !_dictMenuItem.TryGetValue(menuID, out var chosen)
        )
            return;

        SetCameraMode((CustomizingCameraPivotType)menu.CameraPivotType);
        foreach (var (category, button) in _dictMenuItem.Values)
        {
            // Runs once for each menu, so a category with three menus is set three times, each
            // time to the same state. Only the chosen menu's category stays open.
            category.SetFolding(category != chosen.Category);
            button.Transform.Find(SELECTED_OBJECT_NAME)?.SetShown(button == chosen.Button);
        }

        // Folding changes the height of the rows, so the table is laid out last.
        _table.Reposition();
    }

    public void SetCameraMode(CustomizingCameraPivotType pivot) =>
        Rig?.GetCameraOffset<CameraOffset_Customizing>()?.SetPivotType(pivot);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var category in Design.GetAllData_CustomizingCategoryInfo().Values.OrderBy(row => row.Order))
            AddCategory(category);
        _table.Reposition();
    }

    private void AddCategory(Data_CustomizingCategoryInfo category)
    {
        // Menu IDs without design data drop out here, so a category can end up empty.
        var menus = Design
            .GetAllData_CustomizingCategoryGroupInfo()
            .Values.Where(row => row.Group == category.CategoryGroup)
            .OrderBy(row => row.Order)
            .Select(row => Design.GetData_CustomizingMenuInfo(row.CustomizingMenuInfoID))
            .OfType<Data_CustomizingMenuInfo>()
            .ToList();
        // The header opens menus[0], so a category without menus gets no row.
        if (menus.Count == 0)
            return;

        var header = _table.AddRow(_categoryItem);
        header.SetTabName(TextInfo.CustomizingCategoryInfo.Title.Of(category.ID));
        header.Button.OnTap(() => Choose(menus[0].ID), offset: false);
        foreach (var menu in menus)
        {
            var button = header.GetUIGrid().AddRow(_menuItem);
            button.Name = menu.MenuIcon;
            button.GetComponent<Sprite>()?.SpriteName = menu.MenuIcon;
            button.OnTap(() => Choose(menu.ID), offset: false);
            // A menu listed in two categories stays tied to the first one, which is the one that
            // unfolds for it.
            _dictMenuItem.TryAdd(menu.ID, (header, button));
        }
    }

    private void Choose(int menuID)
    {
        SelectMenu(menuID);
        OnClickMenu?.Invoke(menuID);
    }
}
