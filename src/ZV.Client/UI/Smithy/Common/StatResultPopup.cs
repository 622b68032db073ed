namespace ZV.UI;

/// <summary>A result that lists each stat of an item beside what it was before the work.</summary>
public abstract class StatResultPopup : WorkPopup
{
    protected ItemSlot _slot = null!;
    private readonly List<ItemStatInfo> _beforeStatList = [];
    private Label _itemName = null!;
    private StatChangeRow _prefab_statInfo = null!;
    private Grid _statInfo_grid = null!;
    private SceneObject _button = null!;

    public void SetBeforeStat(List<ItemStatInfo> statList)
    {
        _beforeStatList.Clear();
        _beforeStatList.AddRange(statList);
    }

    public void SetResultInfo(Item? item)
    {
        if (item is null)
        {
            Close();
            return;
        }

        _slot.ShowNamed(_itemName, item);
        var (afterColor, mark) = ShowOutcome(item);
        var basic = item.GetBaseStatInfoList();
        var stats = basic.Concat(item.GetBonusStatInfoList()).Index().Where(entry => entry.Item._type != STAT_None);
        _statInfo_grid.Fill(
            _prefab_statInfo,
            stats,
            (row, entry) =>
            {
                var after = entry.Item;
                var before = _beforeStatList.Find(stat => stat._type == after._type);
                if (before is not null)
                    _beforeStatList.Remove(before);
                row.SceneObject.Name = $"statInfo_{after._type}";
                row.Show(
                    after.Texts().Name,
                    (before ?? new(after._type, 0)).Texts().Value,
                    after.Texts().Value,
                    mark ?? StatChangeRow.MarkOf(before?._value ?? 0, after._value),
                    before is null
                );
                row.Tint(entry.Index < basic.Count ? Formats.White : Formats.Gain, Formats.White, afterColor);
            }
        );
    }

    /// <summary>Gives the colour of the new values, and the mark of every row if they share one.</summary>
    protected abstract (string Color, string? Mark) ShowOutcome(Item item);

    protected override void OnCreate()
    {
        base.OnCreate();
        _button.OnTap(Close).AnswerTo(Key.Enter);
    }

    protected override void OnClosed()
    {
        _statInfo_grid.RemoveRows();
        _beforeStatList.Clear();
        base.OnClosed();
    }
}
