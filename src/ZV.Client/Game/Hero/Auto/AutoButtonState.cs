namespace ZV;

/// <summary>The positions of the auto-battle button.</summary>
public enum AutoButtonState
{
    Off,
    UseSkill,
    WithoutSkill,
    Max,
}
