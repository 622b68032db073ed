namespace ZV.UI;

/// <summary>Something rectangular that is being dragged, or that lies on a board.</summary>
public class DragUIBaseInfo
{
    public int ID { get; set; }
    public long Idx { get; set; }
    public int Width { get; set; }
    public int Height { get; set; }
    public string PrefabPath { get; set; } = "";
}
