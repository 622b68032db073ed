namespace ZV;

/// <summary>The traps of the map: fires them when the script says so, and again as their cool-downs end.</summary>
public sealed class TrapManager : Singleton<TrapManager>
{
    private const float ShortestCooldown = 0.1f;

    private readonly Dictionary<TrapRef, Event.TrapRegisterInfo> _trapInfoTable = new(TrapRef.ByUnit);
    private readonly List<TrapRef> _coolingTrapList = [];
    private SceneObject? _characterRoot;
    private bool _pause;

    /// <summary>Casts a skill from a trap at a target, and tells whether it could.</summary>
    internal Func<UnitRef, UnitRef, _ID_Skill, bool> Fire { get; set; } = TryCast;

    public void Init(SceneObject? characterRoot) => _characterRoot = characterRoot;

    public void ClearAll()
    {
        _trapInfoTable.Clear();
        _coolingTrapList.Clear();
        _characterRoot = null;
    }

    public void SetPause(bool pause) => _pause = pause;

    public Dictionary<TrapRef, Event.TrapRegisterInfo> GetTrapInfos() => _trapInfoTable;

    /// <summary>The spawned traps that the script knows by a tag.</summary>
    public List<TrapRef> FindTraps(string tag) =>
        [.. _trapInfoTable.Where(trap => trap.Value.Tag == tag && Ref.check(trap.Key)).Select(trap => trap.Key)];

    /// <param name="rotation">The direction that it faces.</param>
    public TrapRef Spawn(Event.TrapRegisterInfo info, Vector3 position, Vector3 rotation)
    {
        var reference = UnitCreator.createTrap(info.Name);
        var trap = reference.get();
        trap.setParent(_characterRoot, world_position_stays: false);
        trap.setPosition(position);
        trap.setDirection(rotation, immediate: true);
        if (!_trapInfoTable.TryAdd(reference, info))
            Logger.error("같은 트랩이 이미 테이블 있다고?");
        return reference;
    }

    public void ActivateTrap(TrapRef trap, UnitRef target)
    {
        if (trap.InWorld() is not { } unit || _coolingTrapList.Exists(trap.Equals))
            return;
        if (!_trapInfoTable.TryGetValue(trap, out var info))
        {
            Logger.error("테이블에 등록안된 Trap이 스킬 트랩을 사용하려 했다.");
            return;
        }
        if (!Fire(trap.asUnit(), target, info.SkillID))
            return;

        unit.SetCoolTime(Math.Max(info.Cooltime, ShortestCooldown), OnCooldownEnd);
        unit.setMainTargetUnit(target);
        _coolingTrapList.Add(trap);
    }

    /// <summary>
    /// A trap stopped while it cools stays in the cooling list, and so is out of action for the rest of the map.
    /// </summary>
    public void DeactivateTrap(TrapRef trap)
    {
        trap.InWorld()?.SetCoolTime(0, null);
        trap.InWorld()?.setMainTargetUnit(null);
    }

    public void lateUpdate(float elapsed_time)
    {
        if (_pause)
            return;

        // A trap that fires leaves the list and joins it again.
        using var cooling = Scratch<TrapRef>.Rent();
        cooling.Items.AddRange(_coolingTrapList);
        foreach (var trap in cooling.Items)
            trap.InWorld()?.UpdateCoolTime(elapsed_time);
    }

    private static bool TryCast(UnitRef caster, UnitRef target, _ID_Skill skillID)
    {
        if (Design.GetData_Skill(skillID) is not { } row)
            return false;

        var skill = new Skill.Property(row);
        skill.CalcTotalSkillAniLength(caster);
        if (Skill.Executor.checkValidate(caster, skill) != Skill.Executor.CheckResult.Success)
            return false;

        var casting = CastingInfo.create(caster, target, Config.TargetSearchDist, Config.TargetSearchDist_Y);
        Skill.Executor.execute(
            caster,
            casting,
            skill,
            startCoolTime: true,
            stop_moving: true,
            Skill.Object.EffectProcessType.None
        );
        return true;
    }

    private void OnCooldownEnd(TrapRef trap)
    {
        var target = trap.get().getMainTargetUnit();
        if (
            _coolingTrapList.RemoveAll(trap.Equals) > 0
            && _trapInfoTable.GetValueOrDefault(trap)?.Cooltime > 0
            && Ref.check(target)
        )
            ActivateTrap(trap, target);
    }
}
