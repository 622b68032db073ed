namespace ZV.Auto;

/// <summary>What it costs to go from one node of a <see cref="PathFinder"/> to the next.</summary>
public sealed class Node
{
    public int Weight;
}
