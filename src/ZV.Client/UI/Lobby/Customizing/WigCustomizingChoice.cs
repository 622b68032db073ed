/*
 * Base for controls that pick one cell of a grid. A subclass builds its cells with AddCells in
 * Fill, and a tap then runs through OnCellClicked to Choose, which moves the frame and reports the
 * number.
 */
namespace ZV.UI;

/// <summary>A control that chooses one cell of a grid. Cells count from 1.</summary>
public abstract class WigCustomizingChoice : WigCustomizingControl
{
    private List<SceneObject> _cells = [];

    private Grid _grid = null!;
    private SceneObject _cellTemplate = null!;
    private SceneObject _selector = null!;

    /// <summary>Only moves the frame; a number that has no cell hides it.</summary>
    public void SelectItem(int idx)
    {
        // Cell 1 is at position 0. Both 0 and -1 give a negative position, which yields null and
        // hides the frame.
        var cell = _cells.ElementAtOrDefault(idx - 1);
        _selector.SetActive(cell is not null);
        if (cell is null)
            return;

        _selector.Transform.SetParent(cell.Transform, keepWorldPose: false);
        _selector.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>
    /// 0 stands for the first cell; -1 stays -1, so the frame is hidden and -1 is reported.
    /// </summary>
    protected override void ResetTo(float value) => Choose((int)value == 0 ? 1 : (int)value);

    protected virtual void OnCellClicked(int idx) => Choose(idx);

    protected void Choose(int idx)
    {
        SelectItem(idx);
        Report(idx);
    }

    /// <summary>
    /// Replaces the known cells, so call it before choosing one. Numbers follow the order of the
    /// rows.
    /// </summary>
    protected void AddCells<T>(IEnumerable<T> rows, Action<SceneObject, T> paint) =>
        _cells = _grid.Fill(
            _cellTemplate,
            rows.Index(),
            (cell, row) =>
            {
                cell.Name = $"Choice{row.Index + 1}";
                paint(cell, row.Item);
                cell.OnTap(() => OnCellClicked(row.Index + 1), offset: false);
            }
        );
}
