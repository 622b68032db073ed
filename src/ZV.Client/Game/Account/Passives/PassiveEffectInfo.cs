namespace ZV;

/// <summary>What a hero's passives have applied, so that it can be taken off again.</summary>
public sealed class PassiveEffectInfo
{
    public Dictionary<_ID_StatInfo, int> dicStatEffect = [];
    public _ID_Buff buffID;
    public _ID_Skill skillID;
}
