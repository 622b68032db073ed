namespace ZV.Auto;

/// <summary>Finds the cheapest route through a small directed graph.</summary>
public sealed class PathFinder
{
    private readonly Dictionary<int, Dictionary<int, Node>> _nodeTable = [];

    /// <summary>Sets the edges that lead out of a node.</summary>
    public void AddNodes(int id, Dictionary<int, Node> table) => _nodeTable[id] = table;

    public Dictionary<int, Node>? GetNodes(int find_id)
    {
        if (!_nodeTable.TryGetValue(find_id, out var table))
            Logger.error("찾을수 없는 노드id:{0}", find_id);
        return table;
    }

    public void Reset() => _nodeTable.Clear();

    /// <summary>The route with both of its ends; the start alone when there is none.</summary>
    public List<int> FindShortestNodes(int startId, int finishId)
    {
        Dictionary<int, int> cameFrom = [];
        var open = new PriorityQueue<(int Id, int From), int>([((startId, startId), 0)]);
        while (!cameFrom.ContainsKey(finishId) && open.TryDequeue(out var step, out var cost))
        {
            if (!_nodeTable.TryGetValue(step.Id, out var edges) || !cameFrom.TryAdd(step.Id, step.From))
                continue;

            foreach (var (next, edge) in edges)
                open.Enqueue((next, step.Id), cost + edge.Weight);
        }

        List<int> route = [startId];
        for (var id = finishId; id != startId && cameFrom.TryGetValue(id, out var from); id = from)
            route.Insert(1, id);
        return route;
    }
}
