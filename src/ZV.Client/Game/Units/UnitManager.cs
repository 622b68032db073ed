namespace ZV;

/// <summary>
/// Owns and drives the units of the scene. A removal is only reserved, and carried out as the next frame begins.
/// </summary>
public sealed class UnitManager : Singleton<UnitManager>
{
    private readonly OrderedDictionary<int, Unit> _unit_table = [];

    /// <summary>In step with the table, index for index.</summary>
    private readonly List<UnitRef> _unitRefList = [];
    private readonly List<int> _reserved_disappear_list = [];
    private readonly List<int> _reserved_exclude_list = [];

    /// <summary>A snapshot, so that units may come and leave while it is walked.</summary>
    public List<Hero> Heroes => [.. Staying<Hero>().Where(hero => !hero.isDisappeared())];

    /// <inheritdoc cref="Heroes"/>
    public List<Monster> Monsters => [.. Staying<Monster>().Where(monster => !monster.isDisappeared())];

    /// <returns><see cref="UnitRef.Null"/> when the handle is taken.</returns>
    public UnitRef appear(
        int handle,
        UnitType unit_type,
        UnitDescription desc,
        bool async,
        ModelLoadCompleteCallback? callback
    )
    {
        // A raid's server sends a unit again right after removing it.
        if (_unit_table.ContainsKey(handle) && ModeType == GameMode.Type.MultiRaid)
            cleanupDisappeared();
        if (_unit_table.ContainsKey(handle))
            return UnitRef.Null;

        Unit unit = unit_type switch
        {
            UnitType.Hero => new Hero(handle),
            UnitType.Monster => new Monster(handle),
            UnitType.Npc => new Npc(handle),
            UnitType.Trap => new Trap(handle),
            _ => throw new ArgumentOutOfRangeException(
                nameof(unit_type),
                unit_type,
                "No unit of this kind can appear."
            ),
        };
        unit.appear(desc, async, callback);
        _unit_table.Add(handle, unit);
        _unitRefList.Add(new UnitRef(unit));
        return new UnitRef(unit);
    }

    /// <summary>The dummy is not registered: it is neither updated nor found.</summary>
    public UnitRef appear_fairy_dummy(int handle, UnitType unit_type, UnitRef ownerHero)
    {
        if (!Ref.check(ownerHero))
            return UnitRef.Null;

        var dummy = new Unit(handle, unit_type);
        dummy.appear_fairy_dummy(handle, ownerHero);
        return new UnitRef(dummy);
    }

    public void update(float elapsed_time) => Drive(elapsed_time, static (unit, time) => unit.update(time));

    public void lateUpdate(float elapsed_time) => Drive(elapsed_time, static (unit, time) => unit.lateUpdate(time));

    public void fixedUpdate(float elapsed_time) => Drive(elapsed_time, static (unit, time) => unit.fixedUpdate(time));

    public void disappear(int handle)
    {
        if (handle != 0)
            _reserved_disappear_list.Add(handle);
    }

    /// <summary>
    /// Reserves taking a unit out of the table without tearing it down. The caller must hold it from then on.
    /// </summary>
    public void exclude(int handle) => _reserved_exclude_list.Add(handle);

    public bool IsAlreadyExistDisappearList(int handle) => _reserved_disappear_list.Contains(handle);

    public void cleanupDisappeared()
    {
        foreach (var handle in _reserved_exclude_list)
            Unregister(handle);
        _reserved_exclude_list.Clear();

        // A unit that leaves may reserve others, which then leave in this same pass.
        for (var i = 0; i < _reserved_disappear_list.Count; i++)
            Remove(_reserved_disappear_list[i], with_texture: false);
        _reserved_disappear_list.Clear();
    }

    /// <summary>Removes at once every unit that is not marked <see cref="Unit.ExplicitDisappear"/>.</summary>
    public void disappearAll()
    {
        _reserved_disappear_list.Clear();
        foreach (var unit in _unit_table.Values.Where(unit => !unit.ExplicitDisappear).ToList())
            Remove(unit.getHandle(), with_texture: true);

        // The next map may use the same handles.
        _reserved_exclude_list.RemoveAll(handle => !_unit_table.ContainsKey(handle));
    }

    /// <summary>The shared list, for scans that must not allocate. Do not change it, and test each entry.</summary>
    public List<UnitRef> getAllUnits() => _unitRefList;

    public List<UnitRef> getAllUnits<T>()
        where T : Unit => [.. Staying<T>().Select(unit => new UnitRef(unit))];

    public List<HeroRef> getAllHeroes() => [.. Staying<Hero>().Select(unit => new HeroRef(unit))];

    public List<MonsterRef> getAllMonsters() => [.. Staying<Monster>().Select(unit => new MonsterRef(unit))];

    public List<NpcRef> getAllNpcs() => [.. Staying<Npc>().Select(unit => new NpcRef(unit))];

    public List<TrapRef> getAllTraps() => [.. Staying<Trap>().Select(unit => new TrapRef(unit))];

    public UnitRef getUnit(int handle) =>
        _unit_table.IndexOf(handle) is >= 0 and var index && !IsAlreadyExistDisappearList(handle)
            ? _unitRefList[index]
            : UnitRef.Null;

    public Unit? _getUnit(int handle) =>
        IsAlreadyExistDisappearList(handle) ? null : _unit_table.GetValueOrDefault(handle);

    public HeroRef getHero(long hero_idx) => new(_getHero(hero_idx));

    public Hero? _getHero(long hero_idx)
    {
        foreach (var unit in _unit_table.Values)
        {
            if (unit is Hero hero && hero.HeroIdx == hero_idx)
                return IsAlreadyExistDisappearList(hero.getHandle()) ? null : hero;
        }
        return null;
    }

    public void SetAllMonsterAIActive(bool active)
    {
        foreach (var monster in Staying<Monster>())
        {
            if (active)
                monster.resumeAI();
            else
                monster.stopAI();
        }
    }

    public void ApplyUnitShaderOption()
    {
        foreach (var unit in Staying<Unit>())
            unit.ApplyUnitShaderOption();
    }

    private IEnumerable<T> Staying<T>()
        where T : Unit => _unit_table.Values.OfType<T>().Where(unit => !IsAlreadyExistDisappearList(unit.getHandle()));

    /// <summary>Walks a copy, as a unit's step may bring others into the world.</summary>
    private void Drive(float elapsed, Action<Unit, float> step)
    {
        using var units = Scratch<Unit>.Rent();
        units.Items.AddRange(_unit_table.Values);
        foreach (var unit in units.Items)
        {
            if (!unit.isDisappeared())
                step(unit, elapsed);
        }
    }

    private void Remove(int handle, bool with_texture)
    {
        _unit_table.GetValueOrDefault(handle)?.disappear(with_texture);
        Unregister(handle);
    }

    private void Unregister(int handle)
    {
        var index = _unit_table.IndexOf(handle);
        if (index < 0)
            return;

        _unit_table.RemoveAt(index);
        _unitRefList.RemoveAt(index);
    }
}
