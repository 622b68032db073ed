using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>A monster falls, unless it is of a kind that is thrown back instead.</summary>
public sealed class UnitState_Corpse(UnitRef owner) : UnitState(owner, Type.Corpse)
{
    public override void enter(Type prev_state_type, UnitStateData? state_data, object[]? prev_state_data)
    {
        if ((Owner as Monster)?.getMonsterData().DeadType != (int)DeadType.KNOCKBACK_DEAD)
            Owner.playAni(Constants.DIE_ANI_NAME);
    }
}
