/*
 * Covers the screen, then starts the cut scene behind the cover, which is lifted once the scene
 * reports its start. The step to the next talk is reserved with TalkBoxManager, whose
 * ExecuteReservedNextTalk is handed to the cut scene.
 */
namespace ZV.UI;

/// <summary>A link of a talk chain that plays a cut scene in place of words.</summary>
public sealed class TalkBox_CutScene : TalkBox
{
    private const float FadeSeconds = 0.2f;

    public override void Open(TalkInfo info)
    {
        base.Open(info);
        SetAlpha(0);
        Manager.Instance.ShowFadingCover(false, FadeSeconds, Play);
    }

    private void Play()
    {
        // The box may have closed during the fade, yet the cover must still be lifted.
        if (IsDestroyed || !IsBoxOpened)
        {
            Manager.Instance.HideFadingCover(FadeSeconds);
            return;
        }

        SetAlpha(1);
        var talks = TalkBoxManager.Instance;
        World.Instance.PlayCutscene(
            _info.CutSceneFileName,
            _info.CutSceneName,
            talks.ExecuteReservedNextTalk,
            true,
            (int)_info.NextTalkID,
            started: () => Manager.Instance.HideFadingCover(FadeSeconds)
        );
        ReportOpened();
        talks.ReserveNextTalkCallback = _NextTalk;
    }
}
