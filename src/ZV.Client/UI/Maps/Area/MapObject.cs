/*
 * Draws one marker of the area map: an icon, one of several labels, a direction arrow and a
 * selection frame. InitObject fills a fresh copy and decodes a packed number that says which label
 * is used and how far it is moved. Afterwards the map moves, turns, selects or touches the marker
 * and finds it again by its handle.
 */
namespace ZV.UI;

/// <summary>A marker on the area map.</summary>
public sealed class MapObject : Behaviour
{
    /// <summary>
    /// The kind is added to both depths, so icons take 100 to 107 and labels 110 to 117, and the
    /// two ranges do not overlap.
    /// </summary>
    private const int Slots = 10;
    private const int Upwards = 10000;
    private const int IconDepth = 100;
    private const int LabelDepth = 110;

    private Sprite _icon = null!;
    private Sprite _direction = null!;
    private List<Label> _info = [];
    private SceneObject _select = null!;
    private Action<int>? _touchCallback;

    public int GetHandle { get; private set; } = -1;
    public string GetName { get; private set; } = "";
    public eMapObjectType GetObjectType { get; private set; }
    public Vector3 GetAreaPosition { get; private set; }
    public string GetNavigatorName { get; set; } = "";

    /// <summary>Names the timed boss event whose marker this is; empty for any other.</summary>
    public string BossOnTimeEventSpawnobj { get; set; } = "";

    /// <summary>
    /// Call it once for each copy: the shift is added to where the labels already stand, so a
    /// second call would move them again.
    /// </summary>
    public void InitObject(
        eMapObjectType type,
        int handle,
        string icon,
        string text,
        Vector3 areaPosition,
        int location = 0,
        Action<int>? touchCallback = null,
        string nameColor = Formats.White
    )
    {
        GetObjectType = type;
        GetHandle = handle;
        GetName = text;
        GetAreaPosition = areaPosition;
        _touchCallback = touchCallback;
        (_icon.SpriteName, _icon.Depth, _direction.Depth) = (icon, IconDepth + (int)type, IconDepth + (int)type);
        _icon.UseNaturalSize();

        var (slot, shift) = ReadLocation(location);
        foreach (var (i, label) in _info.Index())
        {
            // A slot without a matching label leaves the marker nameless.
            label.SetShown(i == slot);
            label.Text = i == slot ? text : "";
            label.Tint = nameColor;
            label.Depth = LabelDepth + (int)type;
            label.Transform.LocalPosition += new Vector3(shift, shift, 0);
        }
        // Markers of the remaining kinds, such as the hero and the party, do not take touches
        // through this box.
        GetComponent<TouchBox>()?.Enabled =
            type is eMapObjectType.Npc or eMapObjectType.Monster or eMapObjectType.Portal;
    }

    public void SetPosition(Vector2 position) => Transform.LocalPosition = new(position, 0);

    public void SetHeroDirection(float angleZ)
    {
        _direction.SetShown(true);
        _direction.Transform.EulerAngles = new(0, 0, angleZ);
    }

    public void SetSelect(bool select) => _select.SetActive(select);

    public bool GetSelect() => _select.ActiveSelf;

    public void Touch() => _touchCallback?.Invoke(GetHandle);

    /// <summary>
    /// The last digit picks a label; the next three move it down and left, or up and right after a leading 1.
    /// </summary>
    internal static (int Slot, int Shift) ReadLocation(int location) =>
        (location % Slots, location % Upwards / Slots * (location / Upwards == 1 ? 1 : -1));
}
