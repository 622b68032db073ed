/*
 * Holds what one brain shares with its high states. The constructor takes the patrol centre from
 * the owner and copies the tuning row for the current hero and battle type; with BattleType.None
 * or no matching row, the tuning stays at zero. From then on the target, the destination and the
 * enabled flag change as the brain runs. Targets go through SetTargetUnit, which also updates the
 * owner in the world and obeys the lock set by LockTargetUnit.
 */
namespace ZV.Auto;

/// <summary>What a brain and all its states know: the tuning, the target and where to go.</summary>
public sealed class Property
{
    private TargetLockType _targetLockType;

    public Property(Category category, BattleType battleType, UnitRef owner)
    {
        (Category, BattleType, Owner) = (category, battleType, owner);
        // An owner outside the world leaves the centre at the origin until StartPos is set, for
        // instance by CampHere.
        StartPos = owner.InWorld()?.getPosition() ?? Vector3.Zero;
        if (battleType == BattleType.None)
            return;

        var heroClass = (int)Me.CurrentHeroID;
        if (
            Design
                .GetAllData_AutoPlay()
                .Values.FirstOrDefault(row => row.HeroID == heroClass && row.AutoBattleType == (int)battleType)
            is not { } tuning
        )
        {
            Logger.error("AutoPlay 자동진행 데이타를 찾을 수 없다, {0}/{1}", category, battleType);
            return;
        }

        AttackTryRepeat = tuning.AttackTryRepeat.Unscaled();
        SearchingRepeat = tuning.SearchingRepeat.Unscaled();
        PatrolRepeat = tuning.PatrolRepeat.Unscaled();
        (EngageMaxDist, EngageMinDist) = (tuning.EngageMaxDist, tuning.EngageMinDist);
        SearchingDist = tuning.SearchingDist;
        SearchingDist_Y = tuning.SearchingDist_Y;
        PatrolDist = tuning.PatrolDist;
    }

    /// <summary>
    /// The groups of skills that a brain may use: the normal attack, the primary and the secondary skills.
    /// </summary>
    [Flags]
    public enum SkillTypeFlag
    {
        NONE = 0,
        SKILL_NORMAL = 1,
        SKILL_1 = 2,
        SKILL_2 = 4,
        /// <summary>
        /// Has every bit but the sign bit, so it includes each group: ALL &amp; SKILL_2 gives 4,
        /// while SKILL_NORMAL &amp; SKILL_2 gives 0.
        /// </summary>
        ALL = int.MaxValue,
    }

    [Flags]
    public enum TargetLockType
    {
        NONE = 0,
        Taunt = 1,
    }

    public Category Category { get; }
    public BattleType BattleType { get; }
    public UnitRef Owner { get; }
    public float AttackTryRepeat { get; }
    public float EngageMaxDist { get; }
    public float EngageMinDist { get; }
    public float SearchingRepeat { get; }
    public float SearchingDist { get; }
    public float SearchingDist_Y { get; }
    public float PatrolDist { get; }
    public float PatrolRepeat { get; }
    public HeroController Controller { get; set; } = HeroController.Instance;
    public Skill.PropertyContainer? SkillContainer { get; set; }
    public SkillTypeFlag SkillType { get; set; } = SkillTypeFlag.ALL;
    public SimpleQuestInfo? SimpleQuestInfo { get; set; }

    /// <summary>The goal of a journey.</summary>
    public NavPointInfo? NavPointInfo { get; set; }

    /// <summary>The centre of the patrol and of the search for enemies.</summary>
    public Vector3 StartPos { get; set; }
    public UnitRef TargetUnit { get; private set; } = UnitRef.Null;

    /// <summary>Where the hero walks to.</summary>
    public Vector3 TargetPos { get; private set; }

    /// <summary>Where the thing stands that it walks to.</summary>
    public Vector3 TargetCenterPos { get; private set; }
    public bool IsEnabled { get; set; }
    public bool IsTargetUnitLocked => _targetLockType != TargetLockType.NONE;

    public QuestBase? Quest => SimpleQuestInfo is null ? null : Me.QuestContainer.Find(SimpleQuestInfo);

    /// <param name="force">Pins the target.</param>
    public void SetTargetUnit(UnitRef? target, bool force = false)
    {
        // A lock wins even over force, so code that must change a locked target has to call
        // UnlockTargetUnit first, as the taunt handlers do.
        if (IsTargetUnitLocked)
            return;

        // Without a living owner the request is dropped and the target cleared, whatever was
        // passed.
        if (Owner.Living() is not { } owner)
        {
            TargetUnit = UnitRef.Null;
            return;
        }

        owner.setMainTargetUnit(target, force, true);
        Logic.Targeting.TargetedCallback?.Invoke();
        // The target is read back from the owner, not taken from the argument: a living pinned
        // target goes before the main one, so TargetUnit can differ from what was asked for.
        TargetUnit = owner.GetPinnedTarget().Living() is null ? owner.getMainTargetUnit() : owner.GetPinnedTarget();
        if (Ref.check(target))
            Logic.Targeting.CheckTargetNullByDistance(owner, target);
    }

    public void SetTargetPos(Vector3 targetPos, Vector3 targetCenterPos) =>
        (TargetPos, TargetCenterPos) = (targetPos, targetCenterPos);

    public void LockTargetUnit(TargetLockType type) => _targetLockType |= type;

    /// <summary>
    /// Clears just the given bits: with Taunt set, 1 &amp; ~1 gives 0 and the target is free again.
    /// Clearing a flag that is not set changes nothing.
    /// </summary>
    public void UnlockTargetUnit(TargetLockType type) => _targetLockType &= ~type;
}
