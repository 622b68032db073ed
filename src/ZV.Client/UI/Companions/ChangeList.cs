namespace ZV.UI;

/// <summary>Sections of rows, made from templates, that tell what a growth step changes.</summary>
public abstract class ChangeList : Component
{
    private Table _parentTable = null!;
    private ScrollView? _scrollView = null;

    protected static void ShowSection(Table? section, bool shown)
    {
        section?.SetShown(shown);
        section?.Reposition();
    }

    protected void RemoveRows() =>
        Array.ForEach(GetComponentsInChildren<Table>(includeInactive: true), section => section.RemoveRows());

    protected void AddSpeedRow(StatInfo template, Table section, float percent)
    {
        var row = section.AddRow(template);
        row.SetInfo(STAT_MoveSpeed, 0);
        row.SetValueText(Formats.Percent(percent));
    }

    protected void Arrange()
    {
        _parentTable.Reposition();
        _scrollView?.ResetPosition();
    }
}
