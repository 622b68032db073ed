namespace ZV;

/// <summary>A node of a map's roads as designers lay them out; routes are searched in the path document.</summary>
public sealed class Area_PathNode : Area
{
    public int pointID = -1;
    public List<int> Linked_Points = [];
    public List<int> Linked_Costs = [];
}
