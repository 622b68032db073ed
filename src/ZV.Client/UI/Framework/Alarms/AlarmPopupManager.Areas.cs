namespace ZV.UI;

// The places where announcements appear, each with its own queue.
public sealed partial class AlarmPopupManager
{
    private const float FadeSeconds = 0.3f;

    // "Opens in 5 minutes" is wrong by the time that a player closes a window.
    private const float NewsSeconds = 30;

    private Area CreateArea(string name, int depth)
    {
        var root = new SceneObject(name, Transform) { Layer = Canvas.Layer }.AddComponent<Panel>();
        root.Depth = depth;
        return new(root);
    }

    private void Advance(Area area, float elapsed)
    {
        while (area.Requests.TryPeek(out var old) && IsBanner(old.Type) && Time.Real - old.Asked > NewsSeconds)
            area.Requests.Dequeue();
        if (area is { State: State.FadeIn, Current: { } stale } && Time.Real > area.StaleAt)
        {
            stale.Hide();
            (area.State, area.Current) = (State.None, null);
        }

        if (area.State == State.None && area.Requests.TryDequeue(out var next))
            Begin(area, next);
        else if (area is { State: State.FadeIn, Current: { } popup })
            Hold(area, popup, elapsed);
    }

    private void Begin(Area area, PopupData request)
    {
        if (!_popupObjectDic.TryGetValue(request.Type, out var popup))
            return;

        (area.State, area.Current, _touched) = (State.FadeIn, popup, false);
        area.StaleAt = IsBanner(request.Type) ? Time.Real + NewsSeconds : float.MaxValue;
        request.Show(popup);
        area.Root.Alpha = 0;
        AlphaTween.Begin(area.Root.SceneObject, FadeSeconds, 1);
    }

    private void Hold(Area area, AlarmPopupBase popup, float elapsed)
    {
        _touched |= Input.Touches.Count > 0;
        if (_touched)
            popup.Skip();
        if (!popup.IsFinished())
        {
            popup.UpdatePopup(elapsed);
            return;
        }

        area.State = State.FadeOut;
        AlphaTween.Begin(area.Root.SceneObject, FadeSeconds, 0).Finished = () =>
        {
            (area.State, area.Current) = (State.None, null);
            popup.OrNull()?.Hide();
        };
    }

    private sealed class Area(Panel root)
    {
        public Panel Root => root;
        public Queue<PopupData> Requests { get; } = [];
        public State State { get; set; }
        public AlarmPopupBase? Current { get; set; }
        public float StaleAt { get; set; }
    }
}
