/*
 * Keeps the running effect of each managed event so that it can be ended later by a change of
 * animation, a death, a removal key or a full clear. These all go through End, which destroys the
 * effect and forgets the event.
 */
namespace ZV;

/// <summary>The lasting effects of one timeline: at most one for each event.</summary>
public sealed class ManagedFXController
{
    private readonly Dictionary<ManagedFX, HeldFX> _dictManagedFX = [];

    public enum CheckType
    {
        AnimationChanged,
        UnitDeath,
    }

    public void AddManagedFX(ManagedFX evt, FXHelper effect) => _dictManagedFX[evt] = new(effect);

    public bool Contain(ManagedFX evt) => _dictManagedFX.ContainsKey(evt);

    public void Check(CheckType type)
    {
        var isDeath = type == CheckType.UnitDeath;
        // End removes entries while the keys are being walked, which Dictionary permits for Remove
        // but not for adding.
        foreach (var evt in _dictManagedFX.Keys)
        {
            // An effect that no longer plays is dropped whatever its flags say. A death does not
            // destroy at once, even where the event asks for it.
            if (_dictManagedFX[evt].Playing is null || (isDeath ? evt.RemoveAtDeath : evt.RemoveAtChangeAni))
                End(evt, immediately: !isDeath && evt.FXDestroyimmediately);
        }
    }

    public void Check(string removeKey)
    {
        foreach (var evt in _dictManagedFX.Keys)
        {
            if (evt.RemoveKey == removeKey)
                End(evt, immediately: false);
        }
    }

    public void Clear()
    {
        foreach (var evt in _dictManagedFX.Keys)
            End(evt, immediately: false);
    }

    private void End(ManagedFX evt, bool immediately)
    {
        _dictManagedFX[evt].Playing?.destroy(immediately);
        _dictManagedFX.Remove(evt);
    }
}
