/*
 * A list of filter buttons that is either folded to the chosen one or open with a shield behind
 * it. Each tap goes to Choose, which opens the list or reports and stores a new filter, while a
 * tap on the shield folds it with the choice unchanged. Fold is the one place that sets the state
 * and redraws.
 */
namespace ZV.UI;

/// <summary>The drop-down that narrows a list to what is owned or not. Folded, it shows only the choice.</summary>
public sealed class WigCostumeCardFilter : Widget
{
    private Grid _grid = null!;
    private SceneObject _backShield = null!;
    private List<SceneObject> _listButton = [];
    private bool _isFolding = true;
    private CostumeContainer.ListFilterType _currFilterType;

    public Action<CostumeContainer.ListFilterType>? OnClickCostumeCardFilterCallback { get; set; }

    /// <summary>
    /// Sets the choice without calling the callback, so the owner must show the full list itself.
    /// </summary>
    public void Init() => _SelectFilter(CostumeContainer.ListFilterType.All);

    internal static void Draw(Grid grid, List<SceneObject> buttons, SceneObject shield, int chosen, bool open)
    {
        foreach (var (i, button) in buttons.Index())
        {
            button.SetActive(open || i == chosen);
            button.GetComponentInChildren<Label>(includeInactive: true)!.Tint =
                i == chosen ? Formats.Notice : Formats.White;
        }
        shield.SetActive(open);
        grid.Reposition();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _backShield.OnTap(() => _SelectFilter(_currFilterType), offset: false);
        // The position in the list is cast to the filter, so the buttons must stand in the order
        // of the enum values.
        foreach (var (i, button) in _listButton.Index())
            button.OnTap(() => Choose((CostumeContainer.ListFilterType)i));
    }

    /// <summary>
    /// While folded, only the current choice can be tapped, so that tap opens the list.
    /// </summary>
    private void Choose(CostumeContainer.ListFilterType filter)
    {
        if (filter != _currFilterType)
            OnClickCostumeCardFilterCallback?.Invoke(filter);
        if (_isFolding)
            Fold(false);
        else if (filter != _currFilterType)
            _SelectFilter(filter);
    }

    private void _SelectFilter(CostumeContainer.ListFilterType filter)
    {
        _currFilterType = filter;
        Fold(true);
    }

    private void Fold(bool folded)
    {
        _isFolding = folded;
        Draw(_grid, _listButton, _backShield, (int)_currFilterType, !folded);
    }
}
