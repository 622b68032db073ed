/*
 * Answers how two sides relate, from units or from faction groups, with a separate static setup
 * step.
 */
namespace ZV;

public static class Target
{
    public static ZParam3.ZParamData_Ziv.FactionRelationType checkRelation(UnitRef caster, UnitRef target) =>
        NotBuilt.Value<ZParam3.ZParamData_Ziv.FactionRelationType>();

    /// <summary>
    /// Receives faction groups, so it cannot tell whether both sides are the same unit.
    /// </summary>
    public static ZParamData_Ziv.FactionRelationType checkRelationExceptSameUnit(
        ZParamData_Ziv.FactionGroupType faction_1,
        ZParamData_Ziv.FactionGroupType faction_2
    ) => NotBuilt.Value<ZParamData_Ziv.FactionRelationType>();

    public static void setupRelationData() => NotBuilt.Call();
}
