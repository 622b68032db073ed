namespace ZV.UI;

/// <summary>Counts three seconds down to the start of a deathmatch.</summary>
public sealed class CountDownDeathmatch : Behaviour
{
    private ClipPlayer _countAnimation = null!;
    private Action? _finishCallback;

    public void ShowCount(Action? finishCallback)
    {
        _finishCallback = finishCallback;
        Postpone(GameMode.PVP.COUNTDOWN, Finish);
        _countAnimation.SetShown(true);
        _countAnimation.Stop();
        _countAnimation.Play("Count");
    }

    public void Cancel() => CancelCalls(Finish);

    private void Finish() => OneShot.Run(ref _finishCallback);
}
