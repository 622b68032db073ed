namespace ZV.Toolkit;

// The rows that code makes from a template. What the layout itself holds stays beside them.
public abstract partial class Arranger
{
    private readonly List<SceneObject> _rows = [];

    /// <summary>Replaces the rows by one copy of the template for each entry.</summary>
    public List<TRow> Fill<TRow, TEntry>(TRow template, IEnumerable<TEntry> entries, Action<TRow, TEntry> draw)
        where TRow : Component
    {
        RemoveRows();
        List<TRow> rows = [];
        foreach (var entry in entries)
        {
            var row = AddRow(template);
            rows.Add(row);
            draw(row, entry);
        }

        Reposition();
        return rows;
    }

    public List<SceneObject> Fill<TEntry>(
        SceneObject template,
        IEnumerable<TEntry> entries,
        Action<SceneObject, TEntry> draw
    ) =>
        Fill(template.Transform, entries, (row, entry) => draw(row.SceneObject, entry))
            .ConvertAll(row => row.SceneObject);

    /// <summary>
    /// Adds one row, for lists whose templates differ. <see cref="Reposition"/> puts it in its place.
    /// </summary>
    public TRow AddRow<TRow>(TRow template)
        where TRow : Component => AddRow(template.SceneObject).GetComponent<TRow>()!;

    public SceneObject AddRow(SceneObject template)
    {
        var row = template.Instantiate(Transform);
        (row.Transform.LocalPosition, row.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        row.SetActive(true);
        _rows.Add(row);
        return row;
    }

    /// <summary>Takes the rows away at once. They may be in the middle of a touch, and end with the frame.</summary>
    public void RemoveRows()
    {
        foreach (var row in _rows.Where(row => !row.IsDestroyed))
        {
            row.SetActive(false);
            row.Transform.SetParent(null, keepWorldPose: false);
            row.Destroy();
        }

        _rows.Clear();
    }
}
