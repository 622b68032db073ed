namespace ZV.Engine;

/// <summary>A fixed hierarchy of boxes over triangles, to find the few that a query must look at.</summary>
internal sealed class BoxTree
{
    private const int LeafSize = 4;
    private const int MaxDepth = 64;

    // Keeps flat boxes from slipping between the rounding errors of a ray.
    private static readonly Vector3 _padding = new(1e-3f);

    private readonly Node[] _nodes;
    private readonly int[] _triangles;
    private int _nodeCount = 1;

    /// <param name="corners">Three for each triangle.</param>
    public BoxTree(Vector3[] corners)
    {
        _triangles = [.. Enumerable.Range(0, corners.Length / 3)];
        _nodes = new Node[Math.Max(1, _triangles.Length)];
        if (_triangles.Length > 0)
            Build(0, 0, _triangles.Length, corners, new float[_triangles.Length]);
    }

    /// <summary>A search for the triangle with the lowest score, such as a distance.</summary>
    public interface IQuery
    {
        /// <summary>A score that nothing inside the box can beat.</summary>
        float Estimate(Vector3 min, Vector3 max);

        float Score(int triangle);
    }

    public Vector3 Min => _nodes[0].Min;
    public Vector3 Max => _nodes[0].Max;

    /// <summary>The best triangle scoring at most <paramref name="limit"/>, which becomes its score; or -1.</summary>
    public int FindBest<TQuery>(in TQuery query, ref float limit)
        where TQuery : struct, IQuery
    {
        var best = -1;
        if (_triangles.Length == 0)
            return best;

        limit = Math.Min(limit, float.MaxValue);
        Span<(int Node, float Estimate)> stack = stackalloc (int, float)[MaxDepth];
        stack[0] = (0, query.Estimate(Min, Max));
        for (var depth = 1; depth > 0; )
        {
            var (index, estimate) = stack[--depth];
            if (estimate > limit)
                continue;

            ref var node = ref _nodes[index];
            if (node.Count == 0)
            {
                var left = query.Estimate(_nodes[node.First].Min, _nodes[node.First].Max);
                var right = query.Estimate(_nodes[node.First + 1].Min, _nodes[node.First + 1].Max);
                stack[depth + (left < right ? 1 : 0)] = (node.First, left);
                stack[depth + (left < right ? 0 : 1)] = (node.First + 1, right);
                depth += 2;
                continue;
            }

            foreach (var triangle in _triangles.AsSpan(node.First, node.Count))
            {
                var score = query.Score(triangle);
                if (score <= limit)
                    (best, limit) = (triangle, score);
            }
        }
        return best;
    }

    private void Build(int index, int first, int count, Vector3[] corners, float[] keys)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var triangle in _triangles.AsSpan(first, count))
        {
            foreach (var corner in corners.AsSpan(triangle * 3, 3))
                (min, max) = (Vector3.Min(min, corner - _padding), Vector3.Max(max, corner + _padding));
        }

        if (count <= LeafSize)
        {
            _nodes[index] = new Node(min, max, first, count);
            return;
        }

        var size = max - min;
        var axis =
            size.X >= size.Y && size.X >= size.Z ? 0
            : size.Z >= size.Y ? 2
            : 1;
        for (var i = first; i < first + count; i++)
        {
            var corner = _triangles[i] * 3;
            keys[i] = (corners[corner] + corners[corner + 1] + corners[corner + 2])[axis];
        }
        Array.Sort(keys, _triangles, first, count);

        var children = _nodeCount;
        _nodeCount += 2;
        _nodes[index] = new Node(min, max, children, 0);
        Build(children, first, count / 2, corners, keys);
        Build(children + 1, first + count / 2, count - count / 2, corners, keys);
    }

    /// <summary>A leaf holds Count triangles from First on; any other node has its two children at First.</summary>
    private readonly record struct Node(Vector3 Min, Vector3 Max, int First, int Count);
}
