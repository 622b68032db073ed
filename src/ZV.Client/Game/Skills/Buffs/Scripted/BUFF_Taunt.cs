namespace ZV.Buff;

/// <summary>A taunt that the server may hand from one taunter to another.</summary>
public sealed class BUFF_Taunt(UnitRef owner, UnitRef caster) : Base(owner, caster)
{
    public override void UpdateFromServer(Shared.BuffData buff_data)
    {
        var taunter = UnitManager.Instance.getUnit(buff_data.CasterObjIdx);
        if (!Ref.check(taunter))
            return;

        _caster = taunter;
        if (IsMyHero(_owner))
            Feature.Taunt.Provoke(taunter);
    }
}
