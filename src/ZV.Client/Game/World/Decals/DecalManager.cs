namespace ZV;

/// <summary>Creates decals by name, ages them and destroys them.</summary>
public sealed class DecalManager : Singleton<DecalManager>
{
    private readonly List<Decal> _decalList = [];
    private readonly List<Decal> _removeList = [];

    /// <summary>
    /// A new decal with a material of its own; null, with an error logged, when there is no such template.
    /// </summary>
    public Decal? Create(string decal_name)
    {
        if (ResourceManager.Instance.Load<Decal>($"FX/Prefabs/Decal/{decal_name}") is not { } decal)
            return null;

        if (decal.GetMaterial() is { } shared)
            decal.SetMaterial(new(shared));
        _decalList.Add(decal);
        return decal;
    }

    /// <summary>The decal goes with the next update.</summary>
    public void Remove(Decal? dc)
    {
        if (dc is not null && _decalList.Contains(dc) && !_removeList.Contains(dc))
            _removeList.Add(dc);
    }

    public void RemoveAll() => _removeList.Replace(_decalList);

    public void update(float elapsedTime)
    {
        foreach (var decal in _decalList)
        {
            decal.UpdateElapsedTime(elapsedTime);
            if (!decal.GetLife())
                Remove(decal);
        }

        foreach (var decal in _removeList)
        {
            _decalList.Remove(decal);
            decal.OrNull()?.DecalDestroy();
        }
        _removeList.Clear();
    }
}
