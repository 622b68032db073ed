namespace ZV.Buff;

/// <summary>A marker: skills that a hero casts under it hit only critically.</summary>
public sealed class BUFF_PerfectCritical(UnitRef owner, UnitRef caster) : Base(owner, caster);
