/*
 * Holds what stat and bonus fields share: the handle, the tap callback, the selection mark and the
 * effects. Setup has to run before a tap can report anything, and derived classes extend it to
 * fill in name and icon. Effects are kept by name, so Play restarts one that exists, and disabling
 * the field destroys them all.
 */
namespace ZV.UI;

/// <summary>A field of the passive board: a passive, or the bonus of a line.</summary>
public abstract class AbilitySkillListItem(PassiveType _passiveType) : Component
{
    private const string FXPath_BINGOSLECT = "FX_UI_PassiveBingo_Loop";

    protected Sprite _frame = null!;
    protected Picture _iconTexture = null!;
    protected Label _nameLabel = null!;

    private readonly Dictionary<string, InterfaceEffect> _effects = [];
    private SceneObject _selectedGO = null!;
    private Action<PassiveType, int>? _onTouchCallback;

    public PassiveType Type => _passiveType;

    /// <summary>The passive's id, or the bonus group's.</summary>
    public int Handle { get; private set; }

    public virtual void Setup(int handle, Action<PassiveType, int>? onTouchCallback) =>
        (Handle, _onTouchCallback) = (handle, onTouchCallback);

    public virtual void LevelUp() { }

    public virtual void SetBadge(bool active) { }

    public void Select(bool selected) => _selectedGO.SetActive(selected);

    public virtual void Activate(bool activate) => _iconTexture.Gray = !activate;

    /// <summary>
    /// Can be called on every refresh: the loop starts only if it isn't there yet and is destroyed
    /// only if it is.
    /// </summary>
    public void SetBingoFX(bool selected)
    {
        if (selected && !_effects.ContainsKey(FXPath_BINGOSLECT))
            Play(FXPath_BINGOSLECT, _frame, _frame, InterfaceEffect.Behind);
        else if (!selected && _effects.Remove(FXPath_BINGOSLECT, out var loop))
            loop.Destroy();
    }

    public void Clear()
    {
        foreach (var effect in _effects.Values)
            effect.Destroy();
        // Forgetting the names lets SetBingoFX start the loop again after the field was disabled;
        // a name left behind would block it.
        _effects.Clear();
    }

    public void OnClick() => _onTouchCallback?.Invoke(Type, Handle);

    protected override void OnDisable() => Clear();

    /// <summary>Starts an effect from its beginning; it is made the first time.</summary>
    protected void Play(string name, Element under, Element drawnWith, int queueOffset)
    {
        // A name already present keeps its stored effect, along with the queue offset from the
        // first call.
        _effects.TryAdd(name, new(name, queueOffset));
        _effects[name].Restart(drawnWith, under.Transform);
    }
}
