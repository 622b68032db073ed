using Shared;

namespace ZV;

/// <summary>The roster and scores of the arena match, who wears the crown, and the day's arena missions.</summary>
public sealed class ArenaContainer
{
    private readonly List<ArenaMission> _missionList = [];
    private readonly List<ArenaPlayerInfo> _playerInfoList = [];
    private int _winCount;

    public void Init(List<ArenaMission> missionList, int winCount)
    {
        _missionList.Replace(missionList);
        _winCount = winCount;
    }

    public List<ArenaMission> GetTodayMissionList() => _missionList;

    public int GetTodayWinCount() => _winCount;

    public void InitPlayerInfo(List<HeroSimpleData2> arkHeroDataList, List<HeroSimpleData2> belHeroDataList)
    {
        _playerInfoList.Replace(arkHeroDataList.Select(hero => new ArenaPlayerInfo(hero, AllianceType.Verere)));
        _playerInfoList.AddRange(belHeroDataList.Select(hero => new ArenaPlayerInfo(hero, AllianceType.Zivaradi)));
    }

    public void UpdatePlayerInfo(ArenaHeroResult playerInfo)
    {
        if (GetPlayerInfo(playerInfo.HIDX) is not { } player)
            return;

        player.Kill = playerInfo.KillCount;
        player.Score = playerInfo.Score;
        player.IsMvp = playerInfo.bMvp;
    }

    public List<ArenaPlayerInfo> GetAllPlayerInfo() => _playerInfoList;

    public ArenaPlayerInfo? GetPlayerInfo(long heroIdx) => _playerInfoList.Find(player => player.HeroIdx == heroIdx);

    public void SetCrownHero(long heroIdx) =>
        _playerInfoList.ForEach(player => player.IsCrown = player.HeroIdx == heroIdx);

    public void ResetCrownHero() => _playerInfoList.ForEach(player => player.IsCrown = false);

    public ArenaPlayerInfo? GetCrownPlayerInfo() => _playerInfoList.Find(player => player.IsCrown);
}
