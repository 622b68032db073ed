namespace ZV.Scenarios;

// Feet: the hero is steered along a path with the movement keys, as seen from the camera.
public sealed partial class Player
{
    private const float WalkingPatience = 90;
    private const float ArmsLength = 2;

    /// <summary>The sine of half the angle between two of the eight directions that keys can give.</summary>
    private const float KeyThreshold = 0.38f;

    private readonly NavigationPath _way = new();

    public static Vector3 PlaceOf(string area) =>
        AreaManager.Instance.getArea(area)?.getPosition()
        ?? throw new InvalidOperationException($"{Names.Map(CurrentMapID)} has no area \"{area}\".");

    /// <summary>Puts the hero there without walking.</summary>
    public static void StandAt(Vector3 place) => MyHero!.setPosition(place, immediatlyUpdate: true);

    /// <inheritdoc cref="StandAt(Vector3)"/>
    public static void StandAt(string area) => StandAt(PlaceOf(area));

    /// <summary>Puts the hero in front of a monster or a villager without walking.</summary>
    public static void StandBefore(Unit unit, float distance = ArmsLength) =>
        StandAt(unit.getPosition() - distance * Vector3.UnitZ);

    public void StandBefore(string villager)
    {
        // Or the hero would run on to the next foe.
        Control!.ForceStop();
        StandAt(PlaceOf($"Npc_{villager}") - ArmsLength * Vector3.UnitZ);
        Wait(1);
    }

    /// <param name="until">Ends the walk early.</param>
    public void WalkTo(string area, float within = 1, Func<bool>? until = null)
    {
        var place = PlaceOf(area);
        Walk(
            () => place,
            () => until?.Invoke() == true || Vector2.Distance(MyHero!.getPosition().XZ, place.XZ) < within,
            $"the hero to reach {area}"
        );
    }

    /// <summary>Heads for a goal, which may move, until something has happened.</summary>
    public void Walk(Func<Vector3> goal, Func<bool> done, string what, float seconds = WalkingPatience)
    {
        WaitUntil(
            () =>
            {
                var arrived = done();
                Steer(arrived ? Vector2.Zero : HeadingFor(goal()));
                return arrived;
            },
            seconds,
            what
        );
        Step();
    }

    private static void Steer(Vector2 heading)
    {
        var ahead = Engine.Camera.Main?.Transform.Forward.XZ.Normalized ?? Vector2.Zero;
        var (forward, right) = (Vector2.Dot(heading, ahead), Vector2.Dot(heading, new(ahead.Y, -ahead.X)));
        foreach (var (key, pull) in new[] { (Key.W, forward), (Key.S, -forward), (Key.D, right), (Key.A, -right) })
        {
            if (Input.IsHeld(key) != pull > KeyThreshold)
                Input.FeedKey(key, pull > KeyThreshold);
        }
    }

    private Vector2 HeadingFor(Vector3 goal)
    {
        const float Passed = 0.05f;
        var here = MyHero!.getPosition();
        Navigation.CalculatePath(here, goal, Navigation.AllAreas, _way);
        foreach (var corner in _way.Corners)
        {
            if (Vector2.Distance(corner.XZ, here.XZ) > Passed)
                return (corner - here).XZ.Normalized;
        }
        return Vector2.Zero;
    }
}
