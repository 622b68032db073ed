/*
 * Fills a table with emblem rows and moves a single marker onto the chosen one. A tap passes the
 * row's position to the static callback and then marks the row, so whoever sets that callback must
 * look the position up in the same list that was given to Init.
 */
namespace ZV.UI;

/// <summary>The symbols or backgrounds to choose from.</summary>
public sealed class WigGuildEmblemList : Widget
{
    [Runtime]
    private List<WigGuildEmblemItem> _listEmblem = [];

    private Table _table = null!;
    private WigGuildEmblemItem _gobEmblemItem = null!;
    private SceneObject _Selector = null!;

    public static Action<int>? SelectEmblemItemCallback { get; set; }

    public void Init(List<Data_GuildEmblemInfo> listEmblem, int SelectItemIdx)
    {
        // Hidden first, because MarkRow does nothing for an index outside the list, such as -1
        // when no row matched.
        _Selector.SetActive(false);
        _listEmblem = _table.Fill(
            _gobEmblemItem,
            listEmblem.Index(),
            (item, row) =>
            {
                item.SetData(row.Item);
                item.SceneObject.OnTap(
                    () =>
                    {
                        SelectEmblemItemCallback?.Invoke(row.Index);
                        MarkRow(row.Index);
                    },
                    offset: false
                );
            }
        );
        MarkRow(SelectItemIdx);
        _table.GetComponentInParent<ScrollView>()?.ResetPosition();
    }

    public void Leave()
    {
        _Selector.SetActive(false);
        _table.RemoveRows();
        _listEmblem.Clear();
    }

    private void MarkRow(int index)
    {
        if (_listEmblem.ElementAtOrDefault(index) is not { } item)
            return;

        _Selector.SetActive(true);
        _Selector.Transform.Position = item.Transform.Position;
    }
}
