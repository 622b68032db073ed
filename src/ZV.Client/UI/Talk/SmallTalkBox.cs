/*
 * Fills a one-portrait box from the left speaker of a line, then starts the timers of
 * TimedTalkBox; the right speaker is not used.
 */
namespace ZV.UI;

/// <summary>A box with one small portrait, which leaves the rest of the interface as it is.</summary>
public abstract class SmallTalkBox : TimedTalkBox
{
    private const string HeroColor = "A5FFBD";
    private const string OtherColor = "FFC333";

    protected Picture texture_portrait = null!;

    private Label label_talkerName = null!;

    protected override float Duration => Config.TalkBoxMiniPortraitDuration;

    public override void Open(TalkInfo info)
    {
        base.Open(info);
        _SetPortraitImg(info.Left.SpeakerName);
        label_talkerName.Text = info.Left.ShownName;
        label_talkerName.Tint = info.Left.TalkerName == TalkInfo.MyHero ? HeroColor : OtherColor;
        // Comes after base.Open, which sets the auto-advance timer to 0 and would cancel the
        // countdown.
        StartTimers();
    }

    protected virtual void _SetPortraitImg(string speakerName)
    {
        texture_portrait.UvRect = new(0, 0, 1, 1);
        // Keeps the picture shown before when there is no icon for the speaker.
        texture_portrait.Texture = TalkPortraits.Icon(speakerName) ?? texture_portrait.Texture;
    }
}
