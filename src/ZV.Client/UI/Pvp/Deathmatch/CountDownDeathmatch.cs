namespace ZV.UI;

/// <summary>Counts three seconds down to the start of a deathmatch.</summary>
public sealed class CountDownDeathmatch() : ManagedBehaviour(UpdateType.Update)
{
    private ClipPlayer _countAnimation = null!;
    private float _secondsLeft;
    private Action? _finishCallback;

    public void ShowCount(Action? finishCallback)
    {
        (_secondsLeft, _finishCallback) = (GameMode.PVP.COUNTDOWN, finishCallback);
        _countAnimation.SetShown(true);
        _countAnimation.Stop();
        _countAnimation.Play("Count");
    }

    public void Cancel() => _finishCallback = null;

    public override void update(float elapsed_time)
    {
        if ((_secondsLeft -= elapsed_time) <= 0)
            OneShot.Run(ref _finishCallback);
    }
}
