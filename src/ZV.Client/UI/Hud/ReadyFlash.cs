/*
 * Loads one effect up front, keeps it switched off, and switches it on for the length of its own
 * animation at each Play.
 */
namespace ZV.UI;

/// <summary>The flash on a button whose cool-down has ended.</summary>
internal sealed class ReadyFlash
{
    private const string Path = "FX/Prefabs/FXUI/FX_UI_Skill_CooldownTme_End";

    private readonly SceneObject? _effect;

    public ReadyFlash(Transform parent, Element? above, int renderQueueOffset)
    {
        _effect = FXUIHelper.GetFxUI(Path, parent, above, 0, renderQueueOffset);
        _effect?.SetActive(false);
    }

    public Transform? Transform => _effect?.Transform;

    public void Play()
    {
        if (_effect == null)
            return;
        // Switching off first makes an effect that is still on start over.
        _effect.SetActive(false);
        _effect.SetActive(true);
        // The effect may be gone when the timer fires, hence OrNull.
        CoroutineDelegate.Instance.startTimer(Utility.GetFXDuration(_effect), () => _effect.OrNull()?.SetActive(false));
    }
}
