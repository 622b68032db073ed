using Shared;

namespace ZV;

/// <summary>One hero of the arena match.</summary>
public sealed class ArenaPlayerInfo(HeroSimpleData2 hero, AllianceType alliance)
{
    public long HeroIdx = hero.HIDX;
    public int ZParamID = hero.ZParamID;
    public int SecondClassID = hero.SecondClassID;
    public string HeroName = hero.HeroName;
    public AllianceType AllianceType = alliance;
    public int Level = hero.Level;
    public short Kill;
    public short Score;
    public bool IsMvp;
    public bool IsCrown;
    public bool IsLoading = true;
    public bool IsLogout;
}
