/*
 * Plays one duel result as two tweens with a wait between them. SetData must come before
 * StartEffect, since it picks the sprite and the sound. The end of the second tween destroys the
 * object.
 */
namespace ZV.UI;

/// <summary>The outcome of a duel, which slides in, holds, slides out and is gone.</summary>
public sealed class WigDuelPVPResultEffectItem : Widget
{
    private const float WAIT_TIME = 2;

    /// <summary>
    /// In the order of ResultType, whose value is the index: Lose is 1 and takes the second name.
    /// </summary>
    private static readonly string[] _fxSounds =
    [
        "SndUI_DUEL_RESULT_WIN_01",
        "SndUI_DUEL_RESULT_LOSE_01",
        "SndUI_DUEL_RESULT_DRAW_01",
    ];

    private List<SceneObject> _sprites = [];
    private List<PositionTween> _tweens = [];
    private string _currSoundName = "";

    public void SetData(WigDuelPVP.ResultType resultType)
    {
        _sprites.ShowOnly((int)resultType);
        _currSoundName = _fxSounds[(int)resultType];
    }

    public void StartEffect()
    {
        SoundHelper.startSound(_currSoundName);
        Play(0, () => CallLater(WAIT_TIME, () => Play(1, () => SceneObject.Destroy())));
    }

    protected override void OnDestroy()
    {
        _ownerBase.OrNull()?.UnRegisterWidget(this);
        base.OnDestroy();
    }

    private void Play(int step, Action finished)
    {
        _tweens[step].Finished = finished;
        _tweens[step].Restart();
    }
}
