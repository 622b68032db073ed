namespace ZV;

/// <summary>A node of a map's roads, with the state of the last search that reached it.</summary>
public sealed class PathNodeData
{
    public int Index = -1;
    public Vector3 Position;
    public List<int> Linked_Points = [];
    public List<int> Linked_Costs = [];
    public int gCost;
    public int hCost;
    public PathNodeData? Parent;

    public int F_Cost => gCost + hCost;
}
