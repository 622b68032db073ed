namespace ZV.UI;

public sealed partial class AlarmPopupManager
{
    private const float FadeSeconds = 0.3f;
    private const float TargetBarRoom = 37;
    private const float NarrowScale = 0.8f;

    // The rise in battle power that waited for the same box goes first.
    private const float FreeSeconds = 0.1f;

    // What is covered sooner is announced again.
    private const float ReadSeconds = 1;
    private const float NewsSeconds = 20;

    private Area CreateArea(string name, int depth)
    {
        var root = new SceneObject(name, Transform) { Layer = Canvas.Layer }.AddComponent<Panel>();
        root.Depth = depth;
        return new(root);
    }

    private void Advance(Area area, float elapsed)
    {
        while (area.State == State.None && area.Requests.TryPeek(out var old) && IsStale(old))
            area.Requests.Dequeue();

        if (area.Current is { } shown && IsCovered(area.Requests.Peek()))
            CutShort(area, shown);
        else if (area.State == State.None && area.Requests.TryPeek(out var next))
        {
            area.Free = MustWaitForBoss(next) || IsMiddleTaken() || IsCovered(next) ? 0 : area.Free + elapsed;
            if (area.Free >= FreeSeconds)
                Begin(area, next);
        }
        else if (area is { State: State.FadeIn, Current: { } popup })
            Hold(area, popup, elapsed);
    }

    /// <summary>A purchase's own box has told of it long ago.</summary>
    private bool IsStale(PopupData request) => request.Type == Type.Contents && _clock - request.Asked > NewsSeconds;

    /// <summary>The player reads something else: a box, or a window opened since this was acquired.</summary>
    private static bool IsCovered(PopupData request) =>
        Hud.IsReadingBox || (request.Type == Type.Contents && Hud.IsReadingOtherThan(request.Windows));

    private static void CutShort(Area area, AlarmPopupBase popup)
    {
        popup.Hide();
        if (area.State == State.FadeOut || area.Age >= ReadSeconds)
            area.Requests.Dequeue();
        (area.State, area.Current) = (State.None, null);
    }

    // A new level or class, a raid's result, a map's title and the count of a rise in battle power lie where the announcements do.
    // In a narrow window, so does the offer of an item.
    private static bool IsMiddleTaken() =>
        Logic.Heroes.IsLevelNews
        || AutoEquipValue.IsCounting
        || (NarrowOffset.IsNarrow && Here?.GetGoodItemRecommander()?.IsOffering == true)
        || MapTitle.IsAnyShown
        || ClassChangeFront.IsAnyShown
        || WorldScreen.Main?.GetUI<FieldRaidSimpleResult>(Manager.Layer.TOP) != null;

    private static bool MustWaitForBoss(PopupData request) =>
        request.Type == Type.ContentsOpen && WorldScreen.Widget<WigTargetInfo>()?.ShowsBoss == true;

    private void Begin(Area area, PopupData request)
    {
        if (!_popupObjectDic.TryGetValue(request.Type, out var popup))
        {
            area.Requests.Dequeue();
            return;
        }

        (area.State, area.Current, area.Age, area.Free, _touched) = (State.FadeIn, popup, 0, 0, false);
        // In a narrow window the target's bar lies where announcements otherwise do, and the map and the cards are near.
        if (area == _top)
            area.Root.Transform.SetLocalPositionY(NarrowOffset.IsNarrow ? -TargetBarRoom : 0);
        area.Root.Transform.LocalScale = new(NarrowOffset.IsNarrow ? NarrowScale : 1);
        request.Show(popup);
        area.Root.Alpha = 0;
        AlphaTween.Begin(area.Root.SceneObject, FadeSeconds, 1);
    }

    private void Hold(Area area, AlarmPopupBase popup, float elapsed)
    {
        area.Age += elapsed;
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
            // A box may have cut it short.
            if (area.State != State.FadeOut)
                return;
            (area.State, area.Current) = (State.None, null);
            area.Requests.Dequeue();
            popup.OrNull()?.Hide();
        };
    }

    private sealed class Area(Panel root)
    {
        public Panel Root => root;

        /// <summary>The first is being shown, unless the state is none.</summary>
        public Queue<PopupData> Requests { get; } = [];
        public State State { get; set; }
        public AlarmPopupBase? Current { get; set; }

        /// <summary>Seconds for which it has been up.</summary>
        public float Age { get; set; }

        /// <summary>Seconds for which nothing has lain where the next announcement goes.</summary>
        public float Free { get; set; }
    }
}
