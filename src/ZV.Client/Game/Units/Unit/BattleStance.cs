namespace ZV;

/// <summary>Whether a unit is at ease or ready to fight.</summary>
public enum BattleStance
{
    Normal,
    Battle,
}
