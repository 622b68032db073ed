namespace ZV.UI;

/// <summary>What a passive slot shows.</summary>
public enum PassiveState
{
    None,
    NeedLevel,
    Selecting,
    Upgrade,
}
