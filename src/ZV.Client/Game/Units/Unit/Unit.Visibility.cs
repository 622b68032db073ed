namespace ZV;

// Hiding the model and the name tag, each by keys that do not undo one another.
public partial class Unit
{
    private const int ShowPriorityLimit = 100;

    protected UnitVisibleKey _hiddenRenderKey;

    private readonly List<UnitTagVisibleKey> _hiddenUnitTagKeyList = [];
    private int? _showPriority;
    private Action? _onVisible;

    public bool IsShow() => _hiddenRenderKey == UnitVisibleKey.None;

    /// <param name="only">Asks instead whether nothing but <paramref name="key"/> hides the unit.</param>
    public bool HasUnitVisibleKey(UnitVisibleKey key, bool only = false) =>
        only ? (_hiddenRenderKey & ~key) == 0 : (_hiddenRenderKey & key) != 0;

    /// <summary>Hidden in a way that also keeps target searches from finding it.</summary>
    public virtual bool IsForceHidden() => false;

    public virtual void show(UnitVisibleKey key) => SetHiders(_hiddenRenderKey & ~key);

    public virtual void hide(UnitVisibleKey key) => SetHiders(_hiddenRenderKey | key);

    /// <summary>Runs once, the next time the unit comes out of hiding.</summary>
    public void AddVisibleCallback(Action callback) => _onVisible += callback;

    public void UpdateVisibleState()
    {
        if (isLoadCompleted())
            EnableRender(IsShow(), false);
    }

    public bool IsShowUnitTag() => _hiddenUnitTagKeyList.Count == 0;

    public void showUnitTag(UnitTagVisibleKey key)
    {
        _hiddenUnitTagKeyList.Remove(key);
        if (IsShowUnitTag())
            EnableUnitTag(true);
    }

    public void hideUnitTag(UnitTagVisibleKey key)
    {
        if (!_hiddenUnitTagKeyList.Contains(key))
            _hiddenUnitTagKeyList.Add(key);
        EnableUnitTag(false);
    }

    /// <summary>
    /// Ranks heroes for the limit on how many are drawn: fighters first, the rest by a lot that they keep.
    /// </summary>
    public float GetShowPriority()
    {
        _showPriority = IsFighting ? null : _showPriority ?? Rng.Range(1, ShowPriorityLimit);
        return _showPriority ?? 0;
    }

    protected virtual void _OnShow()
    {
        _meshRender.SetVisible(true);
        OneShot.Run(ref _onVisible);
    }

    protected virtual void _OnHide() => _meshRender.SetVisible(false);

    private void SetHiders(UnitVisibleKey keys)
    {
        var wasShown = IsShow();
        _hiddenRenderKey = keys;
        if (IsShow() == wasShown)
            return;

        if (wasShown)
            _OnHide();
        else
            _OnShow();
        UpdateVisibleState();
    }

    private void EnableUnitTag(bool enable)
    {
        if (isLoadCompleted())
            UnitWorld.Tags?.GetUnitTagBase(UnitTagIdx)?.SetUnitTagEnable(enable);
    }
}
