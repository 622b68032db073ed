namespace ZV.Buff;

public class Manager
{
    public Manager(UnitRef owner) => NotBuilt.Call();

    public void update(float elapsed_time) => NotBuilt.Call();

    public bool HasBuff(_ID_Buff buff_id) => NotBuilt.Value<bool>();

    public bool hasFeature(ZParamData_Ziv.BuffFeature feature_type) => NotBuilt.Value<bool>();

    public void deactivateAll() => NotBuilt.Call();

    public void deactivateAllBySituation(DeactivateStuation situation) => NotBuilt.Call();

    public void SetBuffActiveCallback(Action? callback) => NotBuilt.Call();

    public static void AddSelfBuff(UnitRef owner, SelfProcessBuffType type) => NotBuilt.Call();
}
