namespace ZV;

/// <summary>Who hides a unit's name tag. It shows while nobody does.</summary>
public enum UnitTagVisibleKey
{
    None,
    TestKeyProc,
    ItemViewer,
    UnitTopRoot,
    SKILL_Brand,
    BlackMerchant,
    Event_Action,
    CityFlight,
    Beast_Jump,
    GodScrap_SpawnDown,
}
