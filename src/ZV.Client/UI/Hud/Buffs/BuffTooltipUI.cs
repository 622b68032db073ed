/*
 * Displays one buff at a time in a box that grows with its text, and remembers whose it is in
 * ParentsID. Describe does the whole job for a buff object; other callers use Show, SetInfo and
 * SetTime themselves. The owner has to call Follow or SetTime each frame, as nothing here counts
 * down.
 */
namespace ZV.UI;

/// <summary>A buff's name, description and time left. A tap on the world closes it.</summary>
public sealed class BuffTooltipUI : Behaviour
{
    private const int BACK_SPRITE_BASE_WIDTH = 260;
    private const int BACK_SPRITE_WIDTH = 30;
    private const int BACK_SPRITE_HEIGHT = 80;

    private Sprite _back = null!;
    private Label _title = null!;
    private Label _desc = null!;
    private Label _time = null!;
    private int _touchPriority;

    /// <summary>0 while it is hidden.</summary>
    public int ParentsID { get; private set; }

    public bool IsActive() => this.IsShown();

    public void Show(int parentsId)
    {
        this.SetShown(true);
        ParentsID = parentsId;
        // Show may be called for another buff while the tooltip is open; the tap is then
        // registered already and must not be added twice.
        if (_touchPriority == 0)
            _touchPriority = CameraControlArea.AddClick(Hide);
    }

    public void Hide()
    {
        this.SetShown(false);
        CameraControlArea.RemoveClick(_touchPriority);
        ParentsID = _touchPriority = 0;
    }

    public void SetPositionXY(float posX, float posY) => Transform.SetLocalPositionXY(posX, posY);

    public void SetTime(string time) => _time.Text = time;

    public void SetInfo(string title, string desc, string time)
    {
        (_title.Text, _desc.Text, _time.Text) = (title, desc, time);
        // The texts are set first because the sizes follow from them. The description is at least
        // 260 - 30 = 230 wide, or as wide as a longer title: a title of 300 gives a description of
        // 300 and a back of 330.
        _desc.Width = Math.Max(_title.Width, BACK_SPRITE_BASE_WIDTH - BACK_SPRITE_WIDTH);
        _back.SetSize(_desc.Width + BACK_SPRITE_WIDTH, _desc.Height + BACK_SPRITE_HEIGHT);
    }

    /// <summary>
    /// Rounds up, so that 0.4 seconds still reads as 1 and not as 0.
    /// </summary>
    internal static string TimeLeft(float seconds) =>
        T_BUFF_REMAIN_TIME.Text(Utility.GetRemainTime((int)MathF.Ceiling(seconds)));

    /// <returns>The tooltip was showing that buff.</returns>
    internal bool HideIfShowing(int id)
    {
        var isShowing = IsActive() && ParentsID == id;
        if (isShowing)
            Hide();
        return isShowing;
    }

    internal void Describe(Buff.Base buff)
    {
        Show((int)buff.Property.ParentSkillID);
        SetInfo(buff.Property.Name, buff.Property.Desc, "");
        // A buff with a Duration of 0 or less gets no time from Follow, so the empty text set
        // above stays.
        Follow(buff);
    }

    /// <param name="buff">Null once it has ended.</param>
    internal void Follow(Buff.Base? buff)
    {
        if (buff is null)
            Hide();
        else if (buff.Property.Duration > 0)
            SetTime(TimeLeft(buff.GetRemainTime()));
    }
}
