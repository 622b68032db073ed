namespace ZV.Toolkit;

/// <summary>
/// Finds what touches and the wheel hit, and calls the methods of that object's enabled components by name:
/// OnPress(bool), OnClick(), OnDragStart(), OnDrag(Vector2), OnDragEnd(), OnDragOver(SceneObject),
/// OnDragOut(SceneObject), OnDrop(SceneObject), OnScroll(float) and OnSelect(bool). Drags and wheel turns that the
/// object has no method for go to the scroll view around it.
/// </summary>
public static class Pointer
{
    private const float DragDistance = 5;
    private const float ClickDistance = 14;
    private const int WheelId = -1;

    private static readonly List<PointerTouch> _touches = [];
    private static readonly HashSet<SceneObject> _held = [];
    private static readonly PointerTouch _wheel = new() { Id = WheelId };

    /// <summary>The touch whose event is being delivered, or was last.</summary>
    public static PointerTouch Current { get; private set; } = _wheel;

    /// <summary>Where in the world the current touch is.</summary>
    public static Vector3 HitPoint => Current.WorldPoint;

    /// <summary>The object that was pressed last. It hears of it, and of losing it, through OnSelect.</summary>
    public static SceneObject? Selected
    {
        get => field.OrNull();
        set
        {
            if (ReferenceEquals(field, value))
                return;

            var before = field;
            field = value;
            before.OrNull()?.Send("OnSelect", false);
            if (ReferenceEquals(field, value))
                value.OrNull()?.Send("OnSelect", true);
        }
    }

    /// <summary>Presses an object, or lets it go, without a touch: for the key that stands for it.</summary>
    public static void Hold(SceneObject target, bool pressed)
    {
        if (pressed ? _held.Add(target) : _held.Remove(target))
            target.OrNull()?.Send("OnPress", pressed);
    }

    public static bool IsPressed(SceneObject target)
    {
        if (_held.Contains(target))
            return true;

        foreach (var touch in _touches)
        {
            if (ReferenceEquals(touch.Pressed, target))
                return true;
        }
        return false;
    }

    /// <summary>The topmost touchable object at a point of the screen.</summary>
    public static SceneObject? HitAt(Vector2 screenPoint) => TopAt(Survey(screenPoint));

    /// <summary>Every touchable object at a point of the screen, the topmost first.</summary>
    public static List<SceneObject> HitsAt(Vector2 screenPoint)
    {
        var point = Survey(screenPoint);
        var hits = Compositor.TouchBoxes.Where(hit => Contains(hit, point));
        return [.. hits.OrderBy(RankOf).Reverse().Select(hit => hit.Box.SceneObject)];
    }

    /// <summary>Makes an object act as if it had been tapped.</summary>
    public static void Click(SceneObject target) => target.Send("OnClick");

    internal static void Update()
    {
        for (var i = 0; i < Input.Touches.Count; i++)
            Follow(Input.Touches[i]);
        if (Input.Wheel != 0)
            TurnWheel();
    }

    internal static void Reset()
    {
        _touches.Clear();
        _held.Clear();
        Current = _wheel;
        Selected = null;
    }

    private static Vector2 Survey(Vector2 screenPoint)
    {
        Compositor.Survey();
        return Canvas.ScreenToWorld(screenPoint).XY;
    }

    private static SceneObject? TopAt(Vector2 point)
    {
        SceneObject? top = null;
        var topRank = (int.MinValue, 0);
        foreach (var hit in Compositor.TouchBoxes)
        {
            if (Contains(hit, point) && RankOf(hit).CompareTo(topRank) >= 0)
                (top, topRank) = (hit.Box.SceneObject, RankOf(hit));
        }
        return top;
    }

    private static bool Contains((TouchBox Box, PanelDrawing Drawing) hit, Vector2 point) =>
        hit.Drawing.WorldClip?.Contains(point) != false && hit.Box.Contains(point);

    private static (int, int) RankOf((TouchBox Box, PanelDrawing Drawing) hit) =>
        (hit.Drawing.Rank, hit.Box.GetComponent<Element>()?.Depth ?? 0);

    private static void Follow(Touch input)
    {
        if (input.Phase == TouchPhase.Began)
        {
            Press(new() { Id = input.FingerId, Position = input.Position });
            return;
        }
        if (Find(input.FingerId) is not { } touch)
            return;
        if (input.Position != touch.Position)
            Move(touch, input.Position);
        if (input.IsOver)
            Release(touch, input.Phase == TouchPhase.Canceled);
    }

    private static PointerTouch? Find(int id)
    {
        foreach (var touch in _touches)
        {
            if (touch.Id == id)
                return touch;
        }
        return null;
    }

    private static void Press(PointerTouch touch)
    {
        Current = touch;
        _touches.Add(touch);
        var target = touch.Pressed = touch.Over = HitAt(touch.Position);
        Selected = target;
        if (target == null)
            return;

        touch.Scrolling = ViewAround(target, unlessItHandles: "OnDrag");
        // A press that stops a list in flight is not meant for what happens to be under it.
        if (touch.Scrolling is { IsGliding: true })
            touch.ClickMode = ClickMode.Never;
        touch.Scrolling?.Press(true);
        target.Send("OnPress", true);
    }

    private static void Move(PointerTouch touch, Vector2 position)
    {
        Current = touch;
        (touch.Delta, touch.Position) = (position - touch.Position, position);
        touch.TotalDelta += touch.Delta;
        var distance = touch.TotalDelta.Length() / Canvas.PixelsPerUnit;
        touch.HasStrayed |= distance > ClickDistance;
        if (touch.Pressed is not { } pressed || !touch.IsDragging && distance < DragDistance)
            return;

        if (!touch.IsDragging)
        {
            (touch.IsDragging, touch.Delta, touch.Over) = (true, touch.TotalDelta, null);
            pressed.Send("OnDragStart");
        }
        var over = HitAt(position);
        if (!ReferenceEquals(over, touch.Over))
        {
            touch.Over?.Send("OnDragOut", pressed);
            touch.Over = over;
            over?.Send("OnDragOver", pressed);
        }
        touch.Scrolling.OrNull()?.Drag();
        pressed.Send("OnDrag", touch.Delta);
    }

    private static void Release(PointerTouch touch, bool canceled)
    {
        Current = touch;
        _touches.Remove(touch);
        if (touch.Pressed is not { } pressed)
            return;
        if (touch.IsDragging)
        {
            touch.Over?.Send("OnDragOut", pressed);
            pressed.Send("OnDragEnd");
        }
        touch.Scrolling.OrNull()?.Press(false);
        pressed.Send("OnPress", false);

        var clicks =
            touch.ClickMode == ClickMode.Always || touch.ClickMode == ClickMode.ByDistance && !touch.HasStrayed;
        if (!canceled && clicks && pressed.ActiveInHierarchy && pressed.GetComponent<TouchBox>() is { Enabled: true })
            Click(pressed);
        else if (!canceled && touch.IsDragging && !ReferenceEquals(touch.Over, pressed))
            touch.Over?.Send("OnDrop", pressed);
        touch.Pressed = null;
    }

    private static void TurnWheel()
    {
        Current = _wheel;
        _wheel.Position = Input.MousePosition;
        _wheel.Over = HitAt(_wheel.Position);
        if (_wheel.Over is not { } target)
            return;

        ViewAround(target, unlessItHandles: "OnScroll")?.Scroll(Input.Wheel);
        target.Send("OnScroll", Input.Wheel);
    }

    private static ScrollView? ViewAround(SceneObject target, string unlessItHandles) =>
        target.GetComponent<ScrollDrag>() switch
        {
            { Enabled: false } => null,
            null when target.Handles(unlessItHandles) => null,
            var link => link?.ScrollView.OrNull() ?? target.GetComponentInParent<ScrollView>(),
        };
}
