namespace ZV.Auto;

/// <summary>The end of an edge, with what it costs to go there.</summary>
public sealed class Node
{
    public int Weight;
}
