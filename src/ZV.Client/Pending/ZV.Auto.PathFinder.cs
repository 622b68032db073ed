namespace ZV.Auto;

public class PathFinder
{
    public void AddNodes(int id, Dictionary<int, Node> table) => NotBuilt.Call();

    public void Reset() => NotBuilt.Call();

    public List<int> FindShortestNodes(int startId, int finishId) => NotBuilt.Value<List<int>>();
}
