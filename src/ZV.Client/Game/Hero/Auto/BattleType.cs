namespace ZV.Auto;

/// <summary>Chooses a brain's row of the AutoPlay table.</summary>
public enum BattleType
{
    None,
    Quest,
    PVP,
    Camp,
    Dungeon,
    Arena,
    SubHero,
}
