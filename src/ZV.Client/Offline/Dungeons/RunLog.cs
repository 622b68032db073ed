using Shared;

namespace ZV.Network;

/// <summary>
/// One hero's dungeons in offline play: its best ranks, the day's entries and how high it has climbed.
/// </summary>
internal sealed class RunLog
{
    private const int PointsForVictory = 10;

    private readonly Dictionary<int, ClearRankType> _best = [];
    private readonly Dictionary<int, int> _bestTimes = [];
    private readonly Dictionary<int, (int Entries, int Resets)> _today = [];
    private readonly GameDay _day = new();

    /// <param name="grown">Has been everywhere, with varying success.</param>
    public RunLog(bool grown)
    {
        if (!grown)
            return;

        InfinityFloor = 1;
        (Deathmatches.Win, Deathmatches.Lose, Deathmatches.Draw) = (10, 5, 5);
        foreach (var row in Design.GetAllData_DungeonInfo().Values)
            _best[row.ID] = (ClearRankType)Rng.Range((int)ClearRankType.Rank_C, (int)ClearRankType.Rank_Max);
    }

    /// <summary>The deathmatches fought this season.</summary>
    public DeathMatchData Deathmatches { get; set; } = new();

    public bool IsRankedInDeathmatches =>
        Deathmatches.Win + Deathmatches.Lose + Deathmatches.Draw >= SharedConstants.DEATHMATCH_ABLE_CLOSING_PLAYED;

    public int RankPoints =>
        Logic.Deathmatch.CalcRankPoint(Deathmatches.Win, Deathmatches.Lose, Deathmatches.Draw, Deathmatches.Point);

    /// <summary>A deathmatch has begun that has no outcome yet.</summary>
    public bool IsInDeathmatch { get; set; }

    /// <summary>What the challenge tower's ranking counts.</summary>
    public int TowerPoints { get; set; }

    /// <summary>The highest floor of the infinity tower that was won.</summary>
    public int InfinityFloor { get; set; }

    /// <summary>Where the hero left a field for a dungeon or a match; null once it has come back.</summary>
    public (int Map, Vector3 Position, byte Direction)? Entrance { get; set; }

    /// <summary>What the hero had when it entered the dungeon it is in.</summary>
    public (int Plain, long Beyond) ExpBefore { get; set; }

    /// <summary>The tower's floors up to the first that is not won yet, or else every other dungeon.</summary>
    public List<DungeonClearData> Records(bool tower)
    {
        var rows = Design
            .GetAllData_DungeonInfo()
            .Values.Where(row => row.Type == (int)DungeonType.ChallengeTower == tower);
        if (tower)
            rows = rows.TakeWhile(row => row.PreClearDungeon == 0 || BestOf(row.PreClearDungeon) != 0);
        return [.. rows.Select(RecordOf)];
    }

    public ClearRankType BestOf(int dungeon) => _best.GetValueOrDefault(dungeon);

    /// <summary>The hero's best time of the week in a dungeon, in milliseconds; 0 before the first clear.</summary>
    public int BestTimeOf(int dungeon) => _bestTimes.GetValueOrDefault(dungeon);

    public void ForgetBestTimes() => _bestTimes.Clear();

    public int EntriesOf(int dungeon) => Today(dungeon).Entries;

    public void Enter(int dungeon, int times) =>
        _today[dungeon] = Today(dungeon) with { Entries = Today(dungeon).Entries + times };

    public void Reset(int dungeon) => _today[dungeon] = (0, Today(dungeon).Resets + 1);

    public void Clear(int dungeon, ClearRankType rank, int milliseconds)
    {
        if (rank > BestOf(dungeon))
            _best[dungeon] = rank;
        if (milliseconds > 0 && (BestTimeOf(dungeon) == 0 || milliseconds < BestTimeOf(dungeon)))
            _bestTimes[dungeon] = milliseconds;
    }

    /// <summary>Counts a deathmatch, and returns the rank points that it brought or cost.</summary>
    public int CountDeathmatch(GameClearType outcome)
    {
        var before = RankPoints;
        IsInDeathmatch = false;
        switch (outcome)
        {
            case GameClearType.GCT_Win:
                Deathmatches.Win++;
                Deathmatches.Winingstreak++;
                Deathmatches.Point += PointsForVictory;
                return RankPoints - before;
            case GameClearType.GCT_Lose:
                Deathmatches.Lose++;
                break;
            default:
                Deathmatches.Draw++;
                break;
        }
        Deathmatches.Winingstreak = 0;
        return RankPoints - before;
    }

    private (int Entries, int Resets) Today(int dungeon)
    {
        if (_day.Advance())
            _today.Clear();
        return _today.GetValueOrDefault(dungeon);
    }

    private DungeonClearData RecordOf(Data_DungeonInfo row) =>
        new()
        {
            DungeonZParamID = row.ID,
            RankType = (byte)BestOf(row.ID),
            StartParam = Today(row.ID).Entries,
            ResetCount = (byte)Today(row.ID).Resets,
        };
}
