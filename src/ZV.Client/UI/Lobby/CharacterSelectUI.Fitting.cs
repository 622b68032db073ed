/*
 * Lets a developer dress the lobby hero from lists of weapons, sets and costumes. A select button
 * opens the list and runs its callback, which can fill it through the Add...Button methods. The
 * buttons are copies of one template, placed by index and remembered in _itemList so that
 * AllButtonClear can remove them. The list and the select buttons take each other's place on the
 * screen.
 */
namespace ZV.UI;

// The developers' item lists.
public sealed partial class CharacterSelectUI
{
    private const int ItemColumns = 6;

    private static readonly Vector2 _firstItem = new(-285, 300);
    private static readonly Vector2 _itemStep = new(110, -70);

    private readonly List<SceneObject> _itemList = [];

    private SceneObject RootItemListGO = null!;
    private SceneObject ItemListGO = null!;
    private SceneObject ItemSelectButtonGO = null!;
    private SceneObject ItemButton = null!;
    private ScrollView scrollview = null!;

    public void AddWeaponSelectButton(Action callback) => AddSelectButton("SelectWeaponItem", callback);

    public void AddSetitemSelectButton(Action callback) => AddSelectButton("SelectSetItem", callback);

    public void AddCostumeSelectButton(Action callback) => AddSelectButton("SelectCostume", callback);

    /// <summary>
    /// Adding never removes earlier buttons, so this must run before the list is filled anew, or
    /// new buttons would lie over old ones with the same index.
    /// </summary>
    public void AllButtonClear()
    {
        _itemList.ForEach(button => button.DestroyNow());
        _itemList.Clear();
    }

    /// <summary>
    /// A weapon is equipped right here, while sets and costumes are handed back to the caller's
    /// callback.
    /// </summary>
    public void AddWeaponButton(HeroRef hero, Data_Item item, int index) =>
        AddItemButton(item.Name, index, () => ItemHelper.equipItem(hero, item.ID, async: true, null));

    public void AddSetItemButton(Data_SetItemInfo set, Action<Data_SetItemInfo> callback, int index) =>
        AddItemButton(set.Name, index, () => callback(set));

    public void AddCostumeButton(Data_CostumeInfo costume, Action<Data_CostumeInfo> callback, int index) =>
        AddItemButton(costume.Name, index, () => callback(costume));

    private void ShowItemList(bool shown) => ItemListGO.ShowInsteadOf(ItemSelectButtonGO, shown);

    private void AddSelectButton(string name, Action callback) =>
        SceneObject.OnTap(
            name,
            () =>
            {
                // The list is shown, then filled, and only then scrolled to its start, so that the
                // reset applies to the new content.
                ShowItemList(true);
                callback();
                scrollview.ResetPosition();
            }
        );

    private void AddItemButton(string name, int index, Action chosen)
    {
        var button = ItemButton.CopyUnder(scrollview.Transform);
        // Rows of six, filled left to right and then downward. Index 8 gives column 2, row 1, so
        // the button lies at (-285 + 220, 300 - 70) = (-65, 230).
        button.Transform.LocalPosition = new(
            _firstItem + _itemStep * new Vector2(index % ItemColumns, index / ItemColumns),
            0
        );
        button.SetCaption(name);
        _itemList.Add(button);
        button.OnTap(() =>
        {
            chosen();
            ShowItemList(false);
        });
    }
}
