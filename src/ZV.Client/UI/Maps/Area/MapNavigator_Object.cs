/*
 * Backs one row of the area map's list, holding a handle, a target position and a callback. The
 * list fills it through InitButton, and a tap reaches Click, which switches the selection and
 * either runs the callback or stops the walk. It can also show a remaining time, for which it
 * keeps at most one notification registered.
 */
namespace ZV.UI;

/// <summary>An entry of the area map's list, which sends the hero walking to its marker.</summary>
public sealed class MapNavigator_Object : Behaviour
{
    private Label _ObjectName = null!;
    private SceneObject _Obj_Select = null!;
    private Label? _labelRemainTime = null;
    private Action? _btnCallback;
    private (ValueNotification.Type Type, Action<int> Callback)? _watch;

    public int GetHandle { get; private set; }
    public Vector3 TargetPosition { get; private set; }
    public string GetName => _ObjectName.Text;
    public bool GetIsSelect => _Obj_Select.ActiveSelf;

    public void InitButton(int handle, string name, Vector3 target, Action? callback) =>
        (GetHandle, _ObjectName.Text, TargetPosition, _btnCallback) = (handle, name, target, callback);

    public void SetSelect(bool select) => _Obj_Select.SetActive(select);

    /// <summary>
    /// The selection is flipped first and then read, so a tap on an unselected entry runs the
    /// callback, and a second tap cancels the walk.
    /// </summary>
    public void Click()
    {
        SetSelect(!GetIsSelect);
        if (GetIsSelect)
            _btnCallback?.Invoke();
        else
            AutoPlay?.DisableNavMove(false);
    }

    /// <summary>
    /// The former registration is dropped before the new one is made, so a repeated call does not
    /// leave two callbacks behind.
    /// </summary>
    public void SetDisplayRemainTime(bool active, ValueNotification.Type type, Action<int> callback)
    {
        _labelRemainTime?.Enabled = active;
        StopWatching();
        ValueNotification.Register(type, callback);
        _watch = (type, callback);
    }

    public void OnChangedRemainTime(int seconds)
    {
        if (this.IsShown())
            _labelRemainTime?.Text = $"[{Utility.GetRecordTimeStringFromSec(seconds)}]";
    }

    protected override void OnDestroy() => StopWatching();

    private void StopWatching()
    {
        // The pattern does not match null, so nothing is unregistered when no watch is set.
        if (_watch is var (type, callback))
            ValueNotification.Unregister(type, callback);
        _watch = null;
    }
}
