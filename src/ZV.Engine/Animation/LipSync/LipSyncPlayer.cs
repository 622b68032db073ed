/*
 * Runs its own clock for a spoken line and, in each late update, blends from the last mark passed
 * to the next one. Play resets the clock and starts the sound. After the last mark the mouth
 * closes and playing ends, while the sound may run on; disabling the component stops both.
 */
namespace ZV.Engine;

/// <summary>
/// Plays a spoken line, and moves the mouth of the face that the object's <see cref="BlendShapeDriver"/> points at.
/// </summary>
public sealed class LipSyncPlayer : Behaviour
{
    private const float CloseSeconds = 0.2f;

    private LipSyncClip? _clip;
    private float _time;

    public bool IsPlaying => _clip is not null;

    private BlendShapeDriver Shapes => field ??= GetOrAddComponent<BlendShapeDriver>();

    private AudioSource Voice => field ??= GetOrAddComponent<AudioSource>();

    public void Play(LipSyncClip clip)
    {
        Stop();
        (_clip, _time) = (clip, 0);
        Shapes.Release();
        Voice.Clip = clip.Sound;
        Voice.Play();
    }

    /// <summary>Closes the mouth, and with <paramref name="stopAudio"/> ends the sound too.</summary>
    public void Stop(bool stopAudio = true)
    {
        _clip = null;
        // Unlike Shapes, GetComponent adds no driver merely to stop.
        GetComponent<BlendShapeDriver>()?.Release();
        if (stopAudio)
            GetComponent<AudioSource>()?.Stop();
    }

    protected override void OnDisable() => Stop();

    protected override void OnLateUpdate()
    {
        if (_clip is not { Marks: var marks })
            return;

        _time += Time.UnscaledDelta;
        var from = new LipSyncMark(0, "", 0);
        var next = 0;
        for (; next < marks.Count && marks[next].Time <= _time; next++)
            from = marks[next];
        // Past the last mark the mouth closes: a mark at 0.5 s fades out by 0.7 s. Only this
        // closing target can be reached below, as a real next mark still lies ahead of the time.
        var to = next < marks.Count ? marks[next] : new LipSyncMark(from.Time + CloseSeconds, "", 0);
        if (_time >= to.Time)
        {
            Stop(stopAudio: false);
            return;
        }

        var blend = Maths.SmoothStep(0, 1, Maths.InverseLerp(from.Time, to.Time, _time));
        var leaving = from.Weight * (1 - blend);
        Shapes.Release();
        Shapes.Set(from.Shape, leaving);
        // When both marks share a shape, this Set overwrites the one before, so the leaving part
        // is added: 60 to 100 at half blend gives 50 + 30 = 80.
        Shapes.Set(to.Shape, to.Weight * blend + (to.Shape == from.Shape ? leaving : 0));
    }
}
