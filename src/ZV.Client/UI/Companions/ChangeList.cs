namespace ZV.UI;

/// <summary>Sections of rows, made from templates, that tell what a growth step changes.</summary>
public abstract class ChangeList : Component
{
    private readonly List<SceneObject> _instanceList = [];
    private Table _parentTable = null!;
    private ScrollView? _scrollView = null;

    protected static void ShowSection(Table? section, bool shown)
    {
        section?.SetShown(shown);
        section?.Reposition();
    }

    protected void RemoveRows()
    {
        _instanceList.ForEach(row => row.DestroyNow());
        _instanceList.Clear();
    }

    protected T AddRow<T>(T template, Table section)
        where T : Component
    {
        var row = template.SceneObject.CopyAs<T>(section.Transform);
        _instanceList.Add(row.SceneObject);
        return row;
    }

    protected void AddSpeedRow(StatInfo template, Table section, float percent)
    {
        var row = AddRow(template, section);
        row.SetInfo(STAT_MoveSpeed, 0);
        row.SetValueText($"{percent:F2}%");
    }

    protected void Arrange()
    {
        _parentTable.Reposition();
        _scrollView?.ResetPosition();
    }
}
