namespace ZV.Auto;

public class Node
{
    public int Weight { get; set; }
}
