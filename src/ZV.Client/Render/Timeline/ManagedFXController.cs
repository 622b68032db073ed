namespace ZV;

/// <summary>The lasting effects of one timeline: at most one for each event.</summary>
public sealed class ManagedFXController
{
    // A helper that has ended by itself may be lent out again, so the loan is remembered with it.
    private readonly Dictionary<ManagedFX, (FXHelper Helper, int Loan)> _dictManagedFX = [];

    public enum CheckType
    {
        AnimationChanged,
        UnitDeath,
    }

    public void AddManagedFX(ManagedFX evt, FXHelper effect) => _dictManagedFX[evt] = (effect, effect.Loan);

    public bool Contain(ManagedFX evt) => _dictManagedFX.ContainsKey(evt);

    public void Check(CheckType type)
    {
        var isDeath = type == CheckType.UnitDeath;
        foreach (var evt in _dictManagedFX.Keys)
        {
            if (Running(evt) is null || (isDeath ? evt.RemoveAtDeath : evt.RemoveAtChangeAni))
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

    private FXHelper? Running(ManagedFX evt)
    {
        var (helper, loan) = _dictManagedFX[evt];
        return helper != null && helper.Loan == loan && !helper.isDestroyed() ? helper : null;
    }

    private void End(ManagedFX evt, bool immediately)
    {
        Running(evt)?.destroy(immediately);
        _dictManagedFX.Remove(evt);
    }
}
