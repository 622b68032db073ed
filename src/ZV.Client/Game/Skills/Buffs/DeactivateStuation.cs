namespace ZV.Buff;

/// <summary>Why a unit's buffs all end.</summary>
public enum DeactivateStuation
{
    Corpsed,
    ChangedMap,
    Logout,
}
