namespace ZV.UI;

/// <summary>An interface effect that is made when first needed and is then shown, replayed and hidden.</summary>
/// <param name="name">A name under "FX/Prefabs/FXUI", or a whole path.</param>
public sealed class InterfaceEffect(string name, int queueOffset = 1, int sortingOffset = 0)
{
    public const string Selection = "FX_UI_FourBM_Select";

    /// <summary>The flash on a button whose cool-down has ended.</summary>
    public const string Ready = "FX_UI_Skill_CooldownTme_End";

    /// <summary>The offset of an effect that is drawn just before its element.</summary>
    public const int Behind = -1;

    private const string Folder = "FX/Prefabs/FXUI/";

    private SceneObject? _effect;
    private Routine? _hiding;

    public Transform? Transform => _effect.OrNull()?.Transform;
    public bool IsShown => _effect.OrNull()?.ActiveSelf == true;

    /// <summary>The seconds that it plays, once it has been shown.</summary>
    public float Duration => Utility.GetFXDuration(_effect.OrNull());

    /// <summary>An effect that is already shown goes on undisturbed.</summary>
    public void Show(Element anchor, bool shown = true, Transform? parent = null)
    {
        if (shown)
            _effect =
                _effect.OrNull()
                ?? FXUIHelper.GetFxUI(
                    name.Contains('/') ? name : Folder + name,
                    parent ?? anchor.Transform,
                    anchor,
                    sortingOffset,
                    queueOffset
                );
        _effect.OrNull()?.SetActive(shown);
    }

    /// <summary>Starts over, and stays.</summary>
    public void Restart(Element anchor, Transform? parent = null)
    {
        Hide();
        Show(anchor, parent: parent);
    }

    /// <summary>Plays from the start, and hides <paramref name="cutShort"/> seconds before its end.</summary>
    public void Play(Behaviour owner, Element anchor, float cutShort = 0, Transform? parent = null)
    {
        Hide();
        if (!owner.SceneObject.ActiveInHierarchy)
            return;

        Show(anchor, parent: parent);
        _hiding = owner.CallLater(Math.Max(0, Duration - cutShort), Hide);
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
