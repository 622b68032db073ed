/*
 * Plays an effect over an item slot and reports when it ends, swallowing the back key meanwhile.
 * The hold on that key lives in one field, which is released when the effect ends, the connection
 * drops, the window closes or the tab is destroyed.
 */
using static ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>A page of work on equipment or talismans. The back key does nothing while its effect plays.</summary>
public abstract class WorkTab : Widget, IConnectListner
{
    private const float EffectLingerSeconds = 1;

    protected ProbControlType _activeEventProbType;
    private SceneObject? _goEventUpNotice = null;
    private EscapeListenerInfo? _escapeInfo;

    public void OnReconnectedGameServer() { }

    public void OnDisconnectedGameServer() => BackKey.Release(ref _escapeInfo);

    public override void OnCloseWindowDone() => BackKey.Release(ref _escapeInfo);

    public void SetEvent(bool active, ProbControlType type)
    {
        _activeEventProbType = active ? type : ProbControlType_None;
        _goEventUpNotice?.SetActive(active);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }

    protected void PlayWork(InterfaceEffect effect, ItemSlot slot, Action? done, float linger = EffectLingerSeconds)
    {
        effect.Hide();
        effect.Show(slot.GetIconTexture());
        BackKey.Release(ref _escapeInfo);
        _escapeInfo = BackKey.Swallow();
        // Read only after Show, since the effect may not exist before it. With 2 seconds and the
        // default linger, done runs at 2 and the effect hides at 3.
        var seconds = effect.Duration;
        CallLater(seconds + linger, effect.Hide);
        CallLater(
            seconds,
            () =>
            {
                BackKey.Release(ref _escapeInfo);
                done?.Invoke();
            }
        );
    }
}
