using System.Runtime.InteropServices;

namespace ZV.Engine;

/// <summary>A way over the navigation mesh. Keep one and have it filled again: that allocates nothing.</summary>
public sealed class NavigationPath
{
    private readonly List<Vector3> _corners = [];
    private readonly List<int> _triangles = [];

    public PathStatus Status { get; internal set; } = PathStatus.Invalid;

    /// <summary>The start, each turn and the end: exactly two for a straight walk.</summary>
    public ReadOnlySpan<Vector3> Corners => CollectionsMarshal.AsSpan(_corners);

    public void Clear()
    {
        _corners.Clear();
        _triangles.Clear();
        Status = PathStatus.Invalid;
    }

    /// <summary>A corner with the triangle through which the path leaves it.</summary>
    internal MeshPoint PointAt(int corner) => new(_triangles[corner], _corners[corner]);

    internal void Add(MeshPoint corner)
    {
        _corners.Add(corner.Position);
        _triangles.Add(corner.Triangle);
    }
}
