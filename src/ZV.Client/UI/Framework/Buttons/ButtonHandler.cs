using System.Collections;

namespace ZV.UI;

/// <summary>
/// Makes a touchable object a button: clicks, presses and long presses, with a sound and a small shift.
/// </summary>
public partial class ButtonHandler : Behaviour
{
    /// <summary>Free for the owner: the number of a slot, a tab or a kind.</summary>
    public int Index;

    private static bool _isLock;

    private float _pressTime = 0.5f;
    private bool _is_longpress;

    public delegate void @listener(ButtonHandler button);

    public event listener? OnButtonClick;

    /// <summary>Raised when the touch goes down, and again when it is lifted.</summary>
    public event listener? OnButtonPress;

    public event listener? OnButtonLongPress;

    public static bool AreAllLocked => _isLock;

    /// <summary>Null for an object that cannot be touched. <see cref="Buttons"/> has what windows call.</summary>
    public static ButtonHandler? Click(
        SceneObject? go,
        listener? eventClick,
        string? soundName = null,
        bool isReplace = false
    )
    {
        if (go != null && go.GetComponent<TouchBox>() == null)
            return null;

        var handler = Attach(go, soundName);
        if (handler is not null && eventClick is not null)
            handler.OnButtonClick = isReplace ? eventClick : handler.OnButtonClick + eventClick;
        return handler;
    }

    public static ButtonHandler? Press(SceneObject? go, listener? eventClick, string? soundName = null)
    {
        var handler = Attach(go, soundName);
        handler?.OnButtonPress += eventClick;
        return handler;
    }

    public static ButtonHandler? LongPress(SceneObject? go, listener? eventClick, string? soundName = null)
    {
        var handler = Attach(go, soundName);
        handler?.OnButtonLongPress += eventClick;
        return handler;
    }

    public static void LockAll() => _isLock = true;

    public static void UnlockAll() => _isLock = false;

    public void SetPressTime(float pressTerm) => _pressTime = pressTerm;

    /// <summary>Code may call this to act as a touch.</summary>
    public void OnClick()
    {
        PlayClickSound();
        if (_isLock)
            return;

        if (!_isEnabled)
        {
            Prompts.Tell(_refusal);
            return;
        }

        if (!_is_longpress)
            OnButtonClick?.Invoke(this);
        _is_longpress = false;
    }

    public void OnPress(bool press)
    {
        if (!press)
            StopAllRoutines();
        if (_isLock || !_isEnabled)
            return;

        OnButtonPress?.Invoke(this);
        if (!press)
        {
            DragUIObject.Inst?.SetVisible(false);
            DragUIObject.Inst?.DeleteCover();
            return;
        }

        // A long press that went on into a drag had no click to end it.
        _is_longpress = false;
        if (OnButtonLongPress is not null && SceneObject.ActiveInHierarchy)
            StartRoutine(AwaitLongPress(Pointer.Current.Position));
    }

    public void OnDragOver() => DragUIObject.Inst?.Drag(SceneObject);

    public void OnDrop() => DragUIObject.Inst?.Drop(SceneObject);

    protected override void OnStart()
    {
        if (IsEnabled)
            IsEnabled = true;
        if (UseSound)
            UseSound = true;
        if (UseOffset)
            UseOffset = true;
    }

    private static ButtonHandler? Attach(SceneObject? go, string? soundName)
    {
        if (go == null)
        {
            Logger.error("The button's target object cannot be found.");
            return null;
        }

        var handler = go.GetOrAddComponent<ButtonHandler>();
        if (!string.IsNullOrEmpty(soundName))
            handler.soundName = soundName;
        return handler;
    }

    private IEnumerator AwaitLongPress(Vector2 pressedPos)
    {
        double beginTime = Time.Real;
        while (Time.Real - beginTime <= _pressTime)
            yield return Wait.EndOfFrame;

        foreach (var touch in Input.Touches.Where(touch => !touch.IsOver).Take(1).ToArray())
        {
            var drift = Vector2.Abs(touch.Position - pressedPos);
            if (Math.Max(drift.X, drift.Y) > Config.LongPress_Interval)
                break;

            _is_longpress = true;
            OnButtonLongPress?.Invoke(this);
        }
    }
}
