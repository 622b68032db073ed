namespace ZV;

public static class Target
{
    public static ZParam3.ZParamData_Ziv.FactionRelationType checkRelation(UnitRef caster, UnitRef target) =>
        NotBuilt.Value<ZParam3.ZParamData_Ziv.FactionRelationType>();
}
