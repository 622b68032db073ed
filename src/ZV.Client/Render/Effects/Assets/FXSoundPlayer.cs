namespace ZV;

/// <summary>
/// Plays a sound whenever its effect is shown; half of the time one of the alternatives, if there are any.
/// </summary>
public sealed class FXSoundPlayer : Behaviour
{
    [Authored]
    private string _soundName = "";

    [Authored]
    private List<string> _randomSoundNames = [];
    private bool _isReused;

    protected override void OnEnable()
    {
        if (_soundName == "" && _randomSoundNames.Count == 0)
            return;

        // A new effect has not been put in its place yet.
        if (_isReused)
            Play();
        else
            CoroutineDelegate.Instance?.nextFrame(PlayFirst);
    }

    private void PlayFirst()
    {
        if (IsDestroyed || _isReused || !SceneObject.ActiveInHierarchy)
            return;

        Play();
        _isReused = true;
    }

    private void Play()
    {
        var name = _randomSoundNames.Count > 0 && Rng.Range(0, 2) == 1 ? _randomSoundNames.Random() : _soundName;
        SoundHelper.startSound(name, Transform.Position, ignoreCalmDown: false);
    }
}
