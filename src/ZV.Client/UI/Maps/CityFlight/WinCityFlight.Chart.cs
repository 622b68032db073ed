/*
 * Draws the routes of the chosen flight master over the picture of the map. _InitMinimap runs each
 * time the window opens, after the routes and the quest flight have been found. It takes the ends
 * of each route from its spline, then places a point icon for each station and a line for each
 * route. Points and lines report taps by route index, the same index that the list uses.
 */
namespace ZV.UI;

// The map with its stations and routes.
public sealed partial class WinCityFlight
{
    private const int MAX_MAP_SIZE = 500;

    // A line stops this far short of either of its points.
    private const int LineGap = 20;

    /// <summary>
    /// Kept in the order of the routes, since _OnSelectFlightPoint picks the line to highlight by
    /// index.
    /// </summary>
    [Runtime]
    private readonly List<Sprite> _listPathLine = [];
    private Picture _minimap = null!;
    private Transform _routes = null!;
    private Label _lblMapName = null!;
    private SceneObject _gobjPointIcon = null!;
    private SceneObject _gobjPathLine = null!;
    private Sprite _quest_blink = null!;

    /// <summary>
    /// The middle of the ground becomes (0, 0) and its edges -250 and 250. A place 100 units along
    /// X from the middle of a ground 1000 wide lands at 50.
    /// </summary>
    private static Vector2 _GetIconLocalPosition(Vector3 world)
    {
        var ground = World.Instance.MapCollider!;
        var (offset, size) = (world - ground.GetCenter(), ground.GetSize());
        return new Vector2(offset.X / size.X, offset.Z / size.Z) * MAX_MAP_SIZE;
    }

    private static (Vector2 Start, Vector2 End) EndsOf(Data_CityFlightPathInfo route)
    {
        var path = ResourceManager.Instance.Load<SplinePath>("GameData/CityFlight", route.PathPrefabName);
        // A missing path, or one with fewer than two waypoints, puts both ends at (0, 0). The path
        // is needed only for its ends and is destroyed afterwards.
        var ends = path?.Waypoints is [var first, .., var last]
            ? (_GetIconLocalPosition(first.Position), _GetIconLocalPosition(last.Position))
            : default;
        path?.SceneObject.Destroy();
        return ends;
    }

    private void _InitMinimap()
    {
        var map = MapRow!;
        _lblMapName.Text = Names.Map(map.ID);
        _minimap.Texture = ResourceManager.Instance.GetMinimap(map.MiniMapLarge);
        // The width is fixed and the height follows the picture's proportions, so one twice as
        // wide as high becomes 500 by 250.
        if (_minimap.Texture is { } picture)
            _minimap.SetSize(MAX_MAP_SIZE, MAX_MAP_SIZE * picture.Height / picture.Width);
        _minimap.Transform.LocalEulerAngles = new(0, 0, map.MapRoateAngle);
        _routes.DestroyChildren();
        _listPathLine.Clear();

        var ends = _listCurrNpcPathData.ConvertAll(EndsOf);
        // Point 0 is the start of the first route, and point i is the end of route i - 1. Three
        // routes thus give four points, and no routes give none.
        List<Vector2> points = [.. ends.Take(1).Select(route => route.Start), .. ends.Select(route => route.End)];
        foreach (var (i, point) in points.Index())
        {
            var icon = Place(_gobjPointIcon, $"Point_{i}", point, -map.MapRoateAngle);
            // The departure point keeps its icon, takes no tap and has no line.
            if (i == 0)
                continue;

            icon.SpriteName = "icon_airplane_2";
            icon.SceneObject.OnTap(() => _OnSelectFlightPoint(i - 1), offset: false);
            DrawLine(i - 1, points[0], point);
        }

        // Without a quest flight the comparison with null is false, so the marker is off. It is
        // also off when the point lies beyond the routes.
        _quest_blink.Enabled = _questFlight?.Point < points.Count;
        if (_quest_blink.Enabled)
            _quest_blink.Transform.LocalPosition = new(points[_questFlight!.Point], 0);
    }

    /// <summary>
    /// From (0, 0) to (100, 0) the line starts at (20, 0) and is 60 wide, so it ends at 80. Points
    /// closer than 40 give a width of 0, and the lower bound of 1 avoids dividing by zero when they
    /// coincide.
    /// </summary>
    private void DrawLine(int route, Vector2 from, Vector2 to)
    {
        var way = to - from;
        var line = Place(
            _gobjPathLine,
            $"Path_{route}",
            from + way * LineGap / Math.Max(1, way.Length()),
            float.RadiansToDegrees(MathF.Atan2(way.Y, way.X))
        );
        line.Width = Math.Max(0, (int)way.Length() - 2 * LineGap);
        line.SceneObject.OnTap(() => _OnSelectFlightPoint(route), offset: false);
        _listPathLine.Add(line);
    }

    /// <summary>
    /// The template must carry a Sprite, because callers use the result without checking it.
    /// </summary>
    private Sprite Place(SceneObject template, string name, Vector2 position, float angle)
    {
        var copy = template.CopyUnder(_routes);
        copy.Name = name;
        copy.Transform.LocalPosition = new(position, 0);
        copy.Transform.LocalEulerAngles = new(0, 0, angle);
        return copy.GetComponent<Sprite>()!;
    }
}
