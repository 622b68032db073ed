namespace ZV.UI;

/// <summary>A drop-down list of named choices, which closes when anything else is touched.</summary>
public sealed class UIPopupList_Custom() : ManagedBehaviour(UpdateType.Update)
{
    public const string ItemNamePrefix = "PopupItem_";

    private static readonly Vector2 _backgroundMargin = new(10, 8);

    private readonly List<PopupItemInfo> _popupItemList = [];

    [Runtime]
    private List<SceneObject> _entries = [];
    private Grid _gridForPopupItems = null!;
    private SceneObject _objPrefabPopupItem = null!;
    private Label? _labelSelectItem = null;
    private Sprite? _spriteBG = null;

    // What was pressed to open the list.
    [Runtime]
    private SceneObject? mSelection;
    private bool _listOpened;

    /// <summary>Told the id of what is chosen, and at the start that of the default.</summary>
    public Action<int>? OnTouchedItem { get; set; }

    public void RegisterPopupItem(int id, string name, bool defaultSelect = false)
    {
        if (_popupItemList.Exists(item => item.id == id))
            Logger.error("이미 등록된 아이디 : {0}", id);
        else
            _popupItemList.Add(new(id, name, defaultSelect));
    }

    public void RemoveAllPopupItem() => _popupItemList.Clear();

    public void Show()
    {
        if (_listOpened)
            return;

        (mSelection, _listOpened) = (Pointer.Selected, true);
        _entries = _gridForPopupItems.Fill(
            _objPrefabPopupItem,
            _popupItemList,
            (entry, item) =>
            {
                entry.Name = ItemNamePrefix + item.id;
                entry.GetComponentInChildren<Label>(includeInactive: true)!.Text = item.Name;
                entry.OnTap(() => Choose(item));
            }
        );
        var width = SceneObject.Part<Sprite>("ButtonListOpen").Width;
        var height = _entries.Count * (int)Math.Abs(_gridForPopupItems.CellHeight);
        _spriteBG?.SetSize(width + (int)_backgroundMargin.X, height + (int)_backgroundMargin.Y);
        _spriteBG?.SetShown(true);
    }

    public override void update(float elapsed_time)
    {
        if (_listOpened && Pointer.Selected != mSelection && !_entries.Contains(Pointer.Selected!))
            CloseList();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (_popupItemList.Find(item => item.DefaultSelect) is { } first)
            Choose(first);
        CloseList();
    }

    private void Choose(PopupItemInfo item)
    {
        CloseList();
        _labelSelectItem?.Text = item.Name;
        OnTouchedItem?.Invoke(item.id);
    }

    private void CloseList()
    {
        _gridForPopupItems.RemoveRows();
        _entries.Clear();
        _spriteBG?.SetShown(false);
        (mSelection, _listOpened) = (null, false);
    }

    private sealed record PopupItemInfo(int id, string Name, bool DefaultSelect);
}
