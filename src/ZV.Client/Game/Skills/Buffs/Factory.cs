namespace ZV.Buff;

/// <summary>Makes a buff of the class that bears its id's name, or else a plain one.</summary>
public static class Factory
{
    public static Base create(_ID_Buff buff_id, UnitRef owner, UnitRef caster) =>
        NamedClasses<Base>.Create("ZV.Buff.", buff_id, owner, caster) ?? new Base(owner, caster);
}
