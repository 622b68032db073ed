namespace ZV.UI;

/// <summary>The symbols or backgrounds to choose from.</summary>
public sealed class WigGuildEmblemList : Widget
{
    public static Action<int>? SelectEmblemItemCallback;

    private readonly List<WigGuildEmblemItem> _listEmblem = [];
    private Table _table = null!;
    private SceneObject _gobEmblemItem = null!;
    private SceneObject _Selector = null!;

    public void Init(List<Data_GuildEmblemInfo> listEmblem, int SelectItemIdx)
    {
        Leave();
        foreach (var (index, row) in listEmblem.Index())
        {
            var item = _gobEmblemItem.CopyAs<WigGuildEmblemItem>(_table.Transform);
            item.SetData(row);
            item.SceneObject.OnTap(
                () =>
                {
                    SelectEmblemItemCallback?.Invoke(index);
                    MarkRow(index);
                },
                offset: false
            );
            _listEmblem.Add(item);
        }
        _table.Reposition();
        MarkRow(SelectItemIdx);
        _table.GetComponentInParent<ScrollView>()?.ResetPosition();
    }

    public void Leave()
    {
        _Selector.SetActive(false);
        _listEmblem.ForEach(item => item.SceneObject.DestroyNow());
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
