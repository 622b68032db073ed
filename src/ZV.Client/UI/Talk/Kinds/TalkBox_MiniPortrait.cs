/*
 * Shows a remark at once, without a fade. A speaker with a studio shot gets a cropped part of that
 * texture, and others get the base class's portrait.
 */
namespace ZV.UI;

/// <summary>A remark at the edge of the screen while play goes on.</summary>
public sealed class TalkBox_MiniPortrait : SmallTalkBox
{
    public override void Open(TalkInfo info)
    {
        base.Open(info);
        ReportOpened();
    }

    public override void CloseImmediately()
    {
        texture_portrait.ReleaseIcon();
        base.CloseImmediately();
    }

    protected override void _SetPortraitImg(string speakerName)
    {
        if (TalkPortraits.StudioShot(speakerName) == null)
        {
            base._SetPortraitImg(speakerName);
            return;
        }

        var studio = HeroPortraitStudio.Instance;
        if (speakerName == TalkInfo.MyHeroUltra)
            studio.shotSecond();
        // The crop is prepared before its four values are read into UvRect below.
        studio.setMiniPortraiUVrect();
        texture_portrait.Texture = TalkPortraits.StudioShot(speakerName);
        texture_portrait.UvRect = new(
            studio.MiniPortraitU,
            studio.MiniPortraitV,
            studio.MiniPortraitWidth,
            studio.MiniPortraitHeight
        );
    }
}
