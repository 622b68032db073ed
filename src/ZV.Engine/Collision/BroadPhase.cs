/*
 * Finds the colliders near a box without testing all of them. MarkChanged only queues a collider;
 * Sync, which each Query runs first, updates the queued shapes and has Refile move them between
 * lists. A collider is listed in each cell its bounds touch, or in the large list if those cells
 * are too many. What is remembered about a collider lives in its own Entry, which must match the
 * lists it is in.
 */
namespace ZV.Engine;

/// <summary>
/// Files the active colliders in a grid over the ground plane, so that a query looks only at those near it.
/// </summary>
internal static class BroadPhase
{
    private const float CellSize = 8;
    /// <summary>
    /// A range of 8 by 8 cells still goes into the grid; one of 9 by 8, which is 72, counts as
    /// large.
    /// </summary>
    private const int MaxCells = 64;

    private static readonly Dictionary<(int X, int Z), List<Collider>> _cells = [];
    private static readonly LiveList<Collider> _all = [];
    private static readonly List<Collider> _large = [];
    private static readonly List<Collider> _changed = [];
    private static int _query;

    public static void MarkChanged(Collider collider)
    {
        if (collider.Entry.IsChanged)
            return;

        collider.Entry.IsChanged = true;
        _changed.Add(collider);
    }

    /// <summary>Catches up with the colliders that have moved, changed size, or been switched on or off.</summary>
    public static void Sync()
    {
        // UpdateShape must not mark a collider as changed, since adding to this list while it is
        // walked throws.
        foreach (var collider in _changed)
        {
            collider.Entry.IsChanged = false;
            if (collider.IsActiveAndEnabled)
                collider.UpdateShape();
            Refile(collider, collider.IsActiveAndEnabled ? CellRange.Of(collider.Shape.Min, collider.Shape.Max) : null);
        }
        _changed.Clear();
    }

    /// <summary>Appends the colliders on the given layers whose bounds touch a box.</summary>
    public static void Query(Vector3 min, Vector3 max, int layerMask, List<Collider> found)
    {
        Sync();
        // A new number for each query lets Consider skip a collider that it has already met in
        // another cell.
        _query++;
        var range = CellRange.Of(min, max);
        // With this many cells to look up, the query walks the whole list of active colliders
        // instead.
        if (range.IsLarge)
        {
            foreach (var collider in _all)
                Consider(collider);
            return;
        }

        // Large colliders are in no cell, so a query over the grid has to test them separately.
        foreach (var collider in _large)
            Consider(collider);
        for (var x = range.MinX; x <= range.MaxX; x++)
        for (var z = range.MinZ; z <= range.MaxZ; z++)
        {
            if (!_cells.TryGetValue((x, z), out var cell))
                continue;

            foreach (var collider in cell)
                Consider(collider);
        }

        void Consider(Collider collider)
        {
            if (collider.Entry.LastQuery == _query || !Layers.Includes(layerMask, collider.SceneObject.Layer))
                return;

            collider.Entry.LastQuery = _query;
            if (
                Vector3.LessThanOrEqualAll(collider.Shape.Min, max)
                && Vector3.LessThanOrEqualAll(min, collider.Shape.Max)
            )
                found.Add(collider);
        }
    }

    private static void Refile(Collider collider, CellRange? cells)
    {
        // A collider that moved within the same cells needs no refiling; Sync has already updated
        // its shape.
        if (cells == collider.Entry.Cells)
            return;
        // Removal relies on the range stored at filing time, as the shape already has its new
        // bounds.
        if (collider.Entry.Cells is { } old)
            ForEachList(old, collider, static (list, item) => list.Remove(item));

        collider.Entry.Cells = cells;
        if (cells is null)
        {
            _all.Remove(collider);
            return;
        }
        _all.Add(collider);
        ForEachList(cells.Value, collider, static (list, item) => list.Add(item));
    }

    private static void ForEachList(CellRange range, Collider collider, Action<List<Collider>, Collider> change)
    {
        if (range.IsLarge)
        {
            change(_large, collider);
            return;
        }

        for (var x = range.MinX; x <= range.MaxX; x++)
        for (var z = range.MinZ; z <= range.MaxZ; z++)
        {
            if (!_cells.TryGetValue((x, z), out var cell))
                _cells[(x, z)] = cell = [];
            change(cell, collider);
        }
    }

    /// <summary>What the broad phase remembers about a collider.</summary>
    public struct Entry
    {
        public CellRange? Cells;
        public bool IsChanged;
        public int LastQuery;
    }

    public readonly record struct CellRange(int MinX, int MinZ, int MaxX, int MaxZ)
    {
        private const float Farthest = 1e6f;

        /// <summary>
        /// Clamped cells can span about two million each way, and that product overflows an int,
        /// hence the long.
        /// </summary>
        public bool IsLarge => (long)(MaxX - MinX + 1) * (MaxZ - MinZ + 1) > MaxCells;

        public static CellRange Of(Vector3 min, Vector3 max) => new(Cell(min.X), Cell(min.Z), Cell(max.X), Cell(max.Z));

        /// <summary>
        /// Clamping comes before the conversion to int, so huge positions share the outermost
        /// cells. Flooring puts -1 in cell -1 and 1 in cell 0.
        /// </summary>
        private static int Cell(float position) =>
            Maths.FloorToInt(Math.Clamp(position / CellSize, -Farthest, Farthest));
    }
}
