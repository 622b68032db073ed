namespace ZV;

/// <summary>A side, as the player sees it.</summary>
public enum GimmickUnionType
{
    None,
    Neutral,
    Ours,
    Enemys,
}
