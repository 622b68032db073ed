/*
 * Gives the helper cards their common parts: an id and a type, a slide-in, a flare, and the layout
 * of title and task. HelperCardManager sets the id and type after loading a card and starts slide
 * and flare for every type but Quest and Event, whose cards start their own movement when their
 * content is set.
 */
namespace ZV.UI;

/// <summary>A card in the stack at the side of the screen.</summary>
public abstract class HelperCard(UpdateType type = UpdateType.None) : ManagedBehaviour(type)
{
    internal const string CompleteIcon = "Icon_Quest_complete";

    protected Transform? _fxContainer = null;

    private const float FlareSeconds = 0.7f;
    private const float IntroDistance = 400;
    private const float IntroSeconds = 0.5f;

    private static readonly (float Title, float Task) _heightsOfShort = (12, -9);
    private static readonly (float Title, float Task) _heightsOfLong = (19, -8.5f);

    private readonly InterfaceEffect _startFX = new("FX_UI_Quest_Flare");
    private SceneObject? _animationContainer = null;

    /// <summary>
    /// The values are powers of two, but HelperCardManager looks up one type at a time: a
    /// combination has no layout and yields no card.
    /// </summary>
    [Flags]
    public enum Type
    {
        None = 0,
        Quest = 1,
        Achievement = 2,
        PartyNoticeInvite = 4,
        PartyNoticeJoin = 8,
        EliteDungeonJoinAsk = 16,
        GroupMatching = 32,
        Event = 64,
        EventQuest = 128,
    }

    public int Id { get; set; }

    public Type CardType { get; set; }

    /// <summary>The card tells of a reward that waits.</summary>
    internal virtual bool ShowsCompletion => false;

    public virtual void ShowProgressFX() { }

    public virtual void HideProgressFX() { }

    public void PlayIntroAnimation()
    {
        if (_animationContainer is not null)
            SlideIn(_animationContainer, IntroDistance, IntroSeconds);
    }

    public void ShowStartFX()
    {
        if (Loading.Instance?.NowLoading() == true)
        {
            _startFX.Hide();
            return;
        }
        if (_fxContainer is not null && GetComponentInChildren<Label>() is { } label)
            _startFX.Show(label, parent: _fxContainer);
        Postpone(FlareSeconds, _startFX.Hide);
    }

    /// <summary>A title and its task in the middle of the card; a task of two lines needs all the room.</summary>
    protected static void ShowTask(Label title, Label task, string text)
    {
        task.Text = text;
        // Measured after the text is set, since PrintedSize depends on it. With a font size of 20
        // the limit is 40: a printed height of 44 counts as long.
        var isLong = task.PrintedSize.Y > 2 * task.FontSize;
        var heights = isLong ? _heightsOfLong : _heightsOfShort;
        title.Transform.SetLocalPositionY(heights.Title);
        task.Transform.SetLocalPositionY(heights.Task);
    }

    /// <summary>
    /// The part comes to rest at its parent's origin, so that has to be its proper place.
    /// </summary>
    protected static void SlideIn(SceneObject part, float distance, float seconds)
    {
        part.Transform.LocalPosition = new(distance, 0, 0);
        PositionTween.Begin(part, seconds, Vector3.Zero).Easing = Easing.CubicOut;
    }
}
