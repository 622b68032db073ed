namespace ZV.UI;

/// <summary>
/// Plays a small effect under every new touch, and tells the idle timers that the player is there, also by the keys.
/// </summary>
public sealed class TouchEvent() : ManagedBehaviour(UpdateType.LateUpdate)
{
    private const string TOUCH_FX = "FX/Prefabs/FXUI/FX_UI_Click";
    private const int MAX_COUNT = 5;

    private readonly List<SceneObject> _fx_list = [];
    private int index;
    private bool _hide;

    public void Show() => _hide = false;

    public void Hide()
    {
        _hide = true;
        _fx_list.ForEach(effect => effect.SetActive(false));
    }

    public override void lateUpdate(float elapsed_time)
    {
        if (_hide || Input.Touches.Count + Input.Typed.Count == 0)
            return;

        foreach (var touch in Input.Touches.Where(touch => touch.Phase == TouchPhase.Began))
            Play(Canvas.ScreenToWorld(touch.Position));

        Logic.PowerSaveMode.ResetByTouchEvent();
        (Here?.getGameMode() as GameMode.IIdleWatcher)?.ResetAfkUserTimer();
    }

    protected override void OnStart()
    {
        base.OnStart();
        while (_fx_list.Count < MAX_COUNT && FXUIHelper.GetFxUI(TOUCH_FX, Transform) is { } effect)
        {
            effect.SetActive(false);
            _fx_list.Add(effect);
        }
    }

    private void Play(Vector3 point)
    {
        if (_fx_list.ElementAtOrDefault(index) is not { } effect)
            return;

        effect.SetActive(false);
        effect.Transform.Position = point;
        effect.SetActive(true);
        index = (index + 1) % _fx_list.Count;
    }
}
