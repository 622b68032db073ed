namespace ZV.UI;

/// <summary>An interface effect that is made when first needed and is then shown, replayed and hidden.</summary>
public sealed class CompanionEffect(string name, int queueOffset)
{
    public const string Selection = "FX_UI_FourBM_Select";

    private const string Folder = "FX/Prefabs/FXUI/";

    private SceneObject? _effect;
    private Routine? _hiding;

    public Transform? Transform => _effect.OrNull()?.Transform;
    public bool IsShown => _effect.OrNull()?.ActiveSelf == true;

    /// <summary>An effect that is already shown goes on undisturbed.</summary>
    public void Show(Element anchor, bool shown = true, Transform? parent = null)
    {
        if (shown)
            _effect =
                _effect.OrNull()
                ?? FXUIHelper.GetFxUI(Folder + name, parent ?? anchor.Transform, anchor, 0, queueOffset);
        _effect.OrNull()?.SetActive(shown);
    }

    /// <summary>Plays from the start, and hides <paramref name="cutShort"/> seconds before its end.</summary>
    public void Play(Behaviour owner, Element anchor, float cutShort = 0, Transform? parent = null)
    {
        Hide();
        if (!owner.SceneObject.ActiveInHierarchy)
            return;

        Show(anchor, parent: parent);
        _hiding = owner.CallLater(Math.Max(0, Utility.GetFXDuration(_effect) - cutShort), Hide);
    }

    public void Hide()
    {
        _hiding?.Stop();
        _hiding = null;
        _effect.OrNull()?.SetActive(false);
    }

    public void Destroy()
    {
        Hide();
        _effect.OrNull()?.Destroy();
        _effect = null;
    }
}
