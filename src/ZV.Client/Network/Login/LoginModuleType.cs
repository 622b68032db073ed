namespace ZV;

/// <summary>Whether the player is asked on the title screen, or the last choices are taken.</summary>
public enum LoginModuleType
{
    Normal,
    FastPass,
}
