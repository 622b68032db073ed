namespace ZV;

// These states do nothing themselves: they hold the unit while something else animates it.

/// <summary>From construction until the first state is asked for.</summary>
public sealed class UnitState_Spawn(UnitRef owner) : UnitState(owner, Type.Spawn);

/// <summary>A skill plays its animations.</summary>
public sealed class UnitState_Skill(UnitRef owner) : UnitState(owner, Type.Skill);

/// <summary>Stunned, knocked down or otherwise out of control.</summary>
public sealed class UnitState_Abnormal(UnitRef owner) : UnitState(owner, Type.Abnormal);

/// <summary>The pose at the end of a match.</summary>
public sealed class UnitState_FinishFighting(UnitRef owner) : UnitState(owner, Type.FinishFighting);

/// <summary>On a flying mount.</summary>
public sealed class UnitState_Flying(UnitRef owner) : UnitState(owner, Type.Flying);

/// <summary>
/// Acting in a cut scene. It passes for flying, so that whatever leaves a flier alone leaves an actor alone too.
/// </summary>
public sealed class UnitState_CutScene(UnitRef owner) : UnitState(owner, Type.Flying);
