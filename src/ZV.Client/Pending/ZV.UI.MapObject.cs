/*
 * Identifies a map entry by handle and position, with separate plain and navigator names.
 */
namespace ZV.UI;

public class MapObject : Behaviour
{
    public int handle { get; set; }

    public Vector3 areaPosition { get; set; }

    public string GetName() => NotBuilt.Value<string>();

    public string GetNavigatorName() => NotBuilt.Value<string>();
}
