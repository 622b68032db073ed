namespace ZV.Engine;

// The gap that a camera makes in whatever hides its subject.
public sealed partial class CameraView
{
    // In things near the camera the gap is wider, by this power of their nearness.
    private const float SightSpread = 3;
    private const float SightMargin = 4;

    // In metres: how deep in a room the camera's line is when nothing is left of it, and how far that line is followed.
    private const float RoomEdge = 0.25f;
    private const float RoomReach = 3;
    private const float RoomStep = 0.25f;

    private ClearSight? _sight;
    private Bounds _sightBounds;

    /// <summary>The middle of the gap in pixels, its radius, and the depth up to which it reaches.</summary>
    public Vector4 Sight { get; private set; }

    /// <summary>What the gap shows. Props that fade do so as a whole, by how near its line to the camera they stand.</summary>
    public Vector3 SightCenter { get; private set; }

    private void OpenSight(Camera camera)
    {
        _sight = null;
        if (camera.Sight is not { } sight || camera.Orthographic)
            return;

        var middle = camera.WorldToViewportPoint(sight.Center);
        var end = middle.Z - sight.Gap;
        if (end <= camera.NearClip)
            return;

        var (x, y, width, height) = Viewport;
        var pixelsPerMetre = height / (2 * middle.Z * MathF.Tan(camera.FieldOfView / 2 * Maths.DegToRad));
        (_sight, SightCenter) = (sight, sight.Center);
        var margin = new Vector3(sight.Radius * SightMargin);
        _sightBounds = Bounds.FromMinMax(
            Vector3.Min(Position, sight.Center) - margin,
            Vector3.Max(Position, sight.Center) + margin
        );
        Sight = new(x + middle.X * width, y + middle.Y * height, sight.Radius * pixelsPerMetre, end);
    }

    private float SpreadOf(Renderer renderer) =>
        IsRoom(renderer) || (_sight is { } sight && Layers.Includes(sight.Ground, renderer.SceneObject.Layer))
            ? 0
            : SightSpread;

    private bool StandsInSight(Renderer renderer) =>
        _sight is { } sight && _bounds.Intersects(_sightBounds) && !renderer.Transform.IsChildOf(sight.Owner);

    private Vector2 SharesLeft(DrawItem item, Renderer renderer) =>
        item.Influences == 0
            ? new(IsRoom(renderer) ? ShareLeft((MeshRenderer)renderer) : 1, 0)
            : _sight?.SharesLeft(Forward, _bounds.Center, MathF.Min(_bounds.Extents.X, _bounds.Extents.Z))
                ?? Vector2.One;

    private static bool IsRoom(Renderer renderer) =>
        renderer is MeshRenderer { Interior: var interior } && interior != Vector3.Zero;

    // From within, walls are not drawn, and what sticks out of them would hang in the air. The same would be seen through a
    // gap in a wall right before the camera.
    private float ShareLeft(MeshRenderer room)
    {
        var depth = 0f;
        for (var ahead = 0f; ahead <= RoomReach; ahead += RoomStep)
            depth = MathF.Max(depth, DepthIn(room, Position + Forward * ahead));
        return 1 - Maths.Clamp01(depth / RoomEdge);
    }

    /// <summary>How far a place is from the nearest side of the room that it is in; negative outside.</summary>
    private static float DepthIn(MeshRenderer room, Vector3 place)
    {
        var half = room.Interior / 2;
        var depth = half - Vector3.Abs(room.Transform.InverseTransformPoint(place) - Vector3.Up * half.Y);
        return MathF.Min(depth.X, MathF.Min(depth.Y, depth.Z));
    }
}
