using Shared;

namespace ZV.Scenarios;

/// <summary>Other players, as a server would tell of them.</summary>
internal static class SocialSteps
{
    public static HeroZoneData Stranger(long idx, string name, _ID_Hero hero = _ID_Hero.H_Mage) =>
        new()
        {
            HIDX = idx,
            HeroName = name,
            Level = 24,
            HeroZParamID = (int)hero,
            ZoneZParamID = CurrentMapID,
        };
}
