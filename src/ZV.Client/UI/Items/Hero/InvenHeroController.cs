using static ZV.UI.TurnByDrag;

namespace ZV.UI;

/// <summary>Turns a viewer's model by dragging, zooms and pans it with two fingers, and passes taps on.</summary>
public sealed class InvenHeroController() : ManagedBehaviour(UpdateType.Update)
{
    private const float TapDistanceSquared = 200;

    private WigInvenHeroViewer heroViewer = null!;
    private Vector2 m_beganTouchPos;
    private Vector2 _last_touch_pos;
    private bool m_heroPressed;
    private bool _isRight;
    private (Vector2 First, Vector2 Second)? _lastPositions;

    public override void update(float elapsed_time)
    {
        if (Input.Touches is [var first, var second])
        {
            Pinch(first.Position, second.Position);
            return;
        }

        _lastPositions = null;
        if (!m_heroPressed)
            return;

        var dx = Finger.X - _last_touch_pos.X;
        _last_touch_pos = Finger;
        if (dx != 0 && dx > 0 != _isRight)
            (_isRight, m_beganTouchPos) = (dx > 0, Finger);
        heroViewer.InvenHeroRotate(Degrees(dx));
    }

    private void OnPress(bool pressed)
    {
        m_heroPressed = pressed;
        if (pressed)
            m_beganTouchPos = _last_touch_pos = Finger;
        else if (_lastPositions is null && Vector2.DistanceSquared(m_beganTouchPos, Finger) < TapDistanceSquared)
            heroViewer.InvenHeroIdleTouch();
    }

    private void Pinch(Vector2 first, Vector2 second)
    {
        if (_lastPositions is var (oldFirst, oldSecond))
        {
            heroViewer.InvenHeroZoom(Vector2.Distance(first, second) - Vector2.Distance(oldFirst, oldSecond));
            var (a, b) = (first - oldFirst, second - oldSecond);
            if (a + b != Vector2.Zero)
                heroViewer.InvenHeroCamMove(Vector2.Normalize(a + b), (a.Length() + b.Length()) / 2);
        }

        (_lastPositions, _last_touch_pos) = ((first, second), first);
    }
}
