/*
 * Fades the card in, holds it, fades it out, then hides it and runs the caller's callback. Show
 * starts the fade-in and the timer for FadeOut together, so the configured duration counts from
 * the start of the fade-in. Finish is attached to the fade-out tween only.
 */
namespace ZV.UI;

/// <summary>The title card that opens a chapter of the story.</summary>
public sealed class WigQuestChapter : Widget
{
    private const float FadeOutSeconds = 0.35f;

    private Panel _panel = null!;
    private AlphaTween _tweenAlpha = null!;
    private Label _chapter = null!;
    private Label _mainTitle = null!;
    private Label _subTitle = null!;
    private Action? _finishCallback;
    private float _fade_in_time;

    public void Show(Data_QuestChapter data, Action? finishCallback)
    {
        (_panel.Depth, _panel.Alpha) = (Constants.DEPTH_QUEST_CHAPTER, 0);
        this.SetShown(true);
        _finishCallback = finishCallback;
        _chapter.Text = TextInfo.QuestChapter.Chapter.Of(data.ID);
        _mainTitle.Text = TextInfo.QuestChapter.MainTitle.Of(data.ID);
        _subTitle.Text = TextInfo.QuestChapter.SubTitle.Of(data.ID);
        Fade(1, _fade_in_time, null);
        Postpone(Config.QuestChapterUI_OpenDuration, FadeOut);
        SoundHelper.startSound("SndUI_Chapter_Title_Loop");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Read before the first Fade, which overwrites the tween's duration; read later, it would
        // give the 0.35 seconds of a fade-out.
        _fade_in_time = _tweenAlpha.Duration;
        this.SetShown(false);
    }

    private void FadeOut() => Fade(0, FadeOutSeconds, Finish);

    private void Fade(float to, float seconds, Action? finished)
    {
        _tweenAlpha.From = 1 - to;
        _tweenAlpha.To = to;
        _tweenAlpha.Duration = seconds;
        _tweenAlpha.Finished = finished;
        _tweenAlpha.Restart();
    }

    private void Finish()
    {
        // Hidden before the callback runs, so that a callback which shows the next chapter is not
        // undone.
        this.SetShown(false);
        OneShot.Run(ref _finishCallback);
    }
}
