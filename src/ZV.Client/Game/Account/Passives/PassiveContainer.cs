namespace ZV;

/// <summary>The passive effects on each hero in the world, and the passive window's pending choice.</summary>
public sealed class PassiveContainer
{
    private readonly Dictionary<long, PassiveEffectInfo> _dicPassiveEffectInfo = [];

    public PassiveInfo? PassiveSelectInfo { get; set; }
    public bool PassiveApplyComplete { get; set; }

    public void SetPassiveEffectInfo(HeroRef hero, PassiveEffectInfo info) => _dicPassiveEffectInfo[KeyOf(hero)] = info;

    public PassiveEffectInfo? GetPassiveEffectInfo(HeroRef hero) =>
        _dicPassiveEffectInfo.GetValueOrDefault(KeyOf(hero));

    public void RemovePassiveEffectInfo(HeroRef hero) => _dicPassiveEffectInfo.Remove(KeyOf(hero));

    public void Clear() => _dicPassiveEffectInfo.Clear();

    private static long KeyOf(HeroRef hero) => hero.get().getDescription().DBUniqueIdx;
}
