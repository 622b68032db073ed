/*
 * Keeps two independent lists of fading messages and draws each into its own row of labels. A new
 * message goes to the front of its list and shows the widget; update then advances all the lines
 * and copies their text and alpha to the labels. A line that has faded out removes itself through
 * its callback, and once a list is empty its root is hidden, and the widget too when both are.
 */
namespace ZV.UI;

/// <summary>The fading lines of the world screen: notices at the top, system messages lower down.</summary>
public sealed class WigSystemMessage() : Widget(UpdateType.Update)
{
    // The first label of each shows the newest line.
    public Label[] Label_Top = [];
    public Label[] Label_Bottom = [];

    private SceneObject _ObjMessageRootNotice = null!;
    private SceneObject _ObjMessageRootSystem = null!;
    private Vector3 _noticePlace;

    /// <summary>
    /// Made on first use rather than at construction, when the root and labels are not yet set. The
    /// area keeps the array it was given, so a label array assigned later does not reach it.
    /// </summary>
    private Area Notices => field ??= new(_ObjMessageRootNotice, Label_Top);
    private Area Systems => field ??= new(_ObjMessageRootSystem, Label_Bottom);

    public void OnRecvNotice(string noticeMsg, int depth, float durationTime = 0) =>
        Add(Notices, noticeMsg, depth, durationTime);

    public void OnRecvSystem(string msg, int depth) => Add(Systems, msg, depth, 0);

    /// <summary>
    /// Takes the oldest line, which is the last one. With no lines it passes null, which removes
    /// nothing.
    /// </summary>
    public void DeleteNoticeMessage() => Remove(Notices, Notices.Lines.LastOrDefault());

    public void DeleteSystemMessage() => Remove(Systems, Systems.Lines.LastOrDefault());

    public override void update(float elapsed_time)
    {
        // Notices follow the stage's title bar while there is one, and otherwise return to the
        // place noted in OnCreate.
        Notices.Root.Transform.LocalPosition = Stage.TitleBar ?? _noticePlace;
        Notices.Advance();
        Systems.Advance();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _noticePlace = _ObjMessageRootNotice.Transform.LocalPosition;
        HideWhatIsEmpty();
    }

    private void Add(Area area, string text, int depth, float duration)
    {
        this.SetShown(true);
        var line = new SystemMessage();
        line.InitMessage(text, duration, () => Remove(area, line));
        area.Lines.Insert(0, line);
        // One line per label: with 3 labels, a fourth message pushes out the oldest at once,
        // without a fade. That line is no longer updated, so its callback does not run.
        if (area.Lines.Count > area.Labels.Length)
            area.Lines.RemoveAt(area.Lines.Count - 1);
        area.Show();
        // The depth is applied only when the area appears; messages that join a visible area keep
        // the depth it has.
        if (area.Root.ActiveSelf)
            return;

        area.Root.SetActive(true);
        area.Root.GetOrAddComponent<Panel>().Depth = depth;
    }

    private void Remove(Area area, SystemMessage? line)
    {
        // Removing a line that has already gone does nothing, so a deletion by hand and a fade-out
        // cannot disturb each other.
        area.Lines.Remove(line!);
        HideWhatIsEmpty();
    }

    private void HideWhatIsEmpty()
    {
        if (Notices.Lines.Count == 0)
            Notices.Root.SetActive(false);
        if (Systems.Lines.Count == 0)
            Systems.Root.SetActive(false);
        if (Notices.Lines.Count + Systems.Lines.Count == 0)
            this.SetShown(false);
    }

    private sealed record Area(SceneObject Root, Label[] Labels)
    {
        /// <summary>Newest first.</summary>
        public List<SystemMessage> Lines { get; } = [];

        public void Advance()
        {
            // Backwards, as a line that has faded out removes itself.
            for (var i = Lines.Count - 1; i >= 0; i--)
                Lines[i].update();
            Show();
        }

        public void Show()
        {
            for (var i = 0; i < Labels.Length; i++)
            {
                // Labels beyond the last line are blanked, which also wipes the text of a removed
                // line.
                var line = Lines.ElementAtOrDefault(i);
                (Labels[i].Text, Labels[i].Alpha) = (line?.Message ?? "", line?.MessageAlpha ?? 0);
            }
        }
    }
}
