namespace ZV.UI;

/// <summary>The sound that loops while the scores of a result count up.</summary>
internal sealed class GaugeSound
{
    private SoundHelper? _playing;

    public void Start()
    {
        Stop();
        _playing = SoundHelper.startSound("SndUI_RvR_Result_Gage", Vector3.Zero);
        _playing?.setLoop();
    }

    public void Stop()
    {
        _playing.OrNull()?.stop();
        _playing = null;
    }
}
