namespace ZV.UI;

/// <summary>The summed bonuses of all completed collections.</summary>
public class WigStat : Widget
{
    private const int ADDED_UI_DEPTH = 5;

    private List<StatInfo> _list_stat_info = [];

    public virtual void UpdateStat()
    {
        var sums =
            from record in Me.CollectionContainer.GetDBCollectionList()
            let row = Design.GetData_CollectionInfo(record.index)
            where record.complete && row is { StatID: >= 1 }
            group row.StatValue by (_ID_StatInfo)row.StatID;
        foreach (var sum in sums)
        {
            if (_list_stat_info.Find(row => row.GetStatType == sum.Key) is { } line)
                line.SetValue(sum.Sum());
            else
                Logger.error(
                    "엑셀 Collection.xlsx 에 있는 {0} 값은 UIPrefab_WinCollection > WigStat 에 등록되어 있지 않다. 엑셀 확인 필요",
                    sum.Key
                );
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _list_stat_info.ForEach(row => row.ApplyByEdit());
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        CallNextFrame(RaisePanels);
    }

    private void RaisePanels()
    {
        if (Transform.Parent?.GetComponentInParent<Panel>() is not { } above)
            return;

        foreach (var panel in SceneObject.GetComponentsInChildren<Panel>(includeInactive: true))
            panel.Depth = above.Depth + ADDED_UI_DEPTH;
    }
}
