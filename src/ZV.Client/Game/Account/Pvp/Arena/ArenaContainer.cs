using Shared;

namespace ZV;

/// <summary>The roster and scores of the arena match, who wears the crown, and the day's arena missions.</summary>
public sealed class ArenaContainer
{
    /// <summary>The day's wins are kept in one number with the day, which counts in these.</summary>
    private const int DayUnit = 1000;

    private readonly List<ArenaMission> _missionList = [];
    private readonly List<ArenaPlayerInfo> _playerInfoList = [];

    private static string WinsKey => $"ArenaWins_{Me.ConnectedHeroIdx}";

    private static int Today =>
        (int)((Me.TimeContainer.DailyResetTimeInfo?.LatestReset ?? default) - DateTime.UnixEpoch).TotalDays;

    public void Init(List<ArenaMission> missionList, int winCount)
    {
        _missionList.Replace(missionList);
        KeepWinCount(winCount);
    }

    public List<ArenaMission> GetTodayMissionList() => _missionList;

    public int GetTodayWinCount()
    {
        var (day, wins) = Math.DivRem(Preferences.GetInt(WinsKey, 0), DayUnit);
        return day == Today ? wins : 0;
    }

    /// <summary>No message tells how many there are, so the results are counted.</summary>
    public void AddWin() => KeepWinCount(GetTodayWinCount() + 1);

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

    private static void KeepWinCount(int wins) => Preferences.SetInt(WinsKey, Today * DayUnit + wins);
}
