namespace ZV;

/// <summary>Who hides a unit's model. It shows while nobody does.</summary>
[Flags]
public enum UnitVisibleKey
{
    None = 0,
    TestKeyProc = 1,
    ItemViewer = 2,
    UnitTopRoot = 4,
    RenderLimit = 8,
    SKILL_Brand = 16,
    BlackMerchant = 32,
    Event_Action = 64,
    SpecialMove_Teleport = 128,
    SKILL_Meruem_TeleportAttack = 256,
    SKILL_SoulAbyss_AmbushAttack = 512,
    SKILL_SoulAbyss_PhantomStrike = 1024,
    SKILL_SoulAbyss_Teleport = 2048,
    HighState_Deactivate_Remote = 4096,
    Talk = 8192,
}
