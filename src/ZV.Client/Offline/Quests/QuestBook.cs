using Shared;

namespace ZV.Network;

/// <summary>
/// One hero's quests as a server keeps them: which are open, how far each has come, and what follows.
/// </summary>
internal sealed class QuestBook
{
    private readonly Dictionary<int, QuestInfo> _rows;

    /// <summary>The quest that each one follows, by the id of the later.</summary>
    private readonly Dictionary<int, int> _before;
    private readonly OrderedDictionary<int, HeroQuestData> _held = [];
    private readonly HashSet<int> _done = [];

    /// <summary>The daily quests of an earlier day whose reward still waits. Today's follow once it is taken.</summary>
    private readonly HashSet<int> _owed = [];
    private readonly GameDay _day = new();

    /// <param name="grown">The story and the side quests are done.</param>
    public QuestBook(AllianceType realm, bool grown)
    {
        _rows = RowsOf(realm).ToDictionary(row => row.QuestZParamID);
        _before = _rows
            .Values.Where(row => row.NextQuestZParamID != 0)
            .ToDictionary(r => r.NextQuestZParamID, r => r.QuestZParamID);
        if (!grown)
            return;

        foreach (var row in _rows.Values.Where(row => row.QuestType is QuestType.Main or QuestType.Sub))
            _done.Add(row.QuestZParamID);
        foreach (var type in (QuestType[])[QuestType.Main, QuestType.Sub])
        {
            if (_rows.Values.Where(row => row.QuestType == type).MaxBy(row => row.Index) is { } last)
                Hold(last, Shared.QuestState.Completed);
        }
    }

    /// <summary>
    /// The guild lists its own. Of what is done only the last of each line is listed: the client finds its place in the
    /// line by it.
    /// </summary>
    public List<HeroQuestData> List =>
        [
            .. _held
                .Values.Where(record =>
                    record.QuestCategory != (byte)QuestType.Guild
                    && (record.State != Shared.QuestState.Completed || IsEndOfLine(record))
                )
                .Select(record => record.Copy()),
        ];

    /// <summary>The place in the line of the last main quest that is done.</summary>
    public int StoryReached =>
        _done
            .Select(id => _rows[id])
            .Where(row => row.QuestType == QuestType.Main)
            .Select(row => row.Index)
            .DefaultIfEmpty()
            .Max();

    /// <summary>Takes up the quests whose turn has come, and returns them.</summary>
    public List<HeroQuestData> Open(int level)
    {
        if (_day.Advance())
            BeginDay(level);
        return _rows
            .Values.Where(row => IsDue(row, level))
            .Select(row => Hold(row, IsRecurring(row) ? Shared.QuestState.Progress : Shared.QuestState.Ready))
            .ToList();
    }

    public QuestInfo? Find(int id) => _rows.GetValueOrDefault(id);

    /// <summary>Takes a quest of the guild, which nobody is offered.</summary>
    public void Take(int id)
    {
        _rows[id] = new(QuestType.Guild, id);
        Hold(_rows[id], Shared.QuestState.Progress);
    }

    public void Drop(int id) => _held.Remove(id);

    public void DropGuildQuests()
    {
        foreach (var row in _rows.Values.Where(row => row.QuestType == QuestType.Guild))
            _held.Remove(row.QuestZParamID);
    }

    public HeroQuestData? RecordOf(int id) => _held.GetValueOrDefault(id);

    public bool Start(int id) => Move(id, Shared.QuestState.Ready, Shared.QuestState.Progress);

    /// <summary>Counts a deed towards every quest that asks for it, and returns those that moved.</summary>
    /// <param name="map">Where it was done.</param>
    public List<HeroQuestData> Count(QuestTargetType deed, int target, int map, int amount)
    {
        var moved = _held
            .Values.Where(record =>
                record.State == Shared.QuestState.Progress && Asks(_rows[record.QuestZParamID], deed, target, map)
            )
            .ToList();
        return moved.ConvertAll(record => Advance(record, amount));
    }

    /// <summary>Reaches the goal of a quest that nothing is counted for.</summary>
    public List<HeroQuestData> Achieve(int id) =>
        _held.GetValueOrDefault(id) is { State: Shared.QuestState.Progress } record
            ? [Advance(record, _rows[id].TargetValue)]
            : [];

    /// <summary>Hands a quest in; null when its goal is not reached.</summary>
    public QuestInfo? Complete(int id)
    {
        if (!Move(id, Shared.QuestState.Achieve, Shared.QuestState.Completed))
            return null;

        if (_owed.Remove(id))
            _held.Remove(id);
        else
            _done.Add(id);
        return _rows[id];
    }

    /// <summary>Begins a repeatable quest again, until the hero has outgrown it.</summary>
    public List<HeroQuestData> Renew(QuestInfo row, int level) =>
        row.QuestType == QuestType.Repeat && level <= row.OpenLevelMax ? [Hold(row, Shared.QuestState.Progress)] : [];

    public void GiveUp(int id)
    {
        if (_held.ContainsKey(id))
            Hold(_rows[id], Shared.QuestState.Ready);
    }

    private static IEnumerable<QuestInfo> RowsOf(AllianceType realm)
    {
        var own = Realms.QuestsOf(realm).Select(row => new QuestInfo(row.Type, row.ID));
        var events = Design
            .GetAllData_QuestEvent()
            .Values.Where(row => row.AllianceType == 0 || row.AllianceType == (int)realm)
            .Select(row => new QuestInfo((QuestType)row.Category, row.ID));
        return own.Concat(events);
    }

    private static bool IsRecurring(QuestInfo row) => row.QuestType is QuestType.Daily or QuestType.Repeat;

    private static bool Asks(QuestInfo row, QuestTargetType deed, int target, int map) =>
        (
            row.TargetType == deed
            || (row.TargetType, deed) == (QuestTargetType.MonsterKillCollect, QuestTargetType.MonsterKill)
        )
        && (row.TargetZParamID == 0 || row.TargetZParamID == target || AreHealing(row.TargetZParamID, target))
        && (
            deed != QuestTargetType.MonsterKill
            || map == (row.TargetMoveType == QuestMoveType.Dungeon ? MapOf(row.TargetOptionID) : row.TargetMapID)
        )
        && (row.TargetPercent == 0 || DesignUnits.Rolls(row.TargetPercent));

    /// <summary>Whoever asks a hero to drink a healing potion is content with any.</summary>
    private static bool AreHealing(int asked, int drunk) =>
        Design.GetData_Item(asked)?.Middle == IC_Middle_Potion
        && Design.GetData_Item(drunk)?.Middle == IC_Middle_Potion;

    /// <summary>A party's dungeon is played on a map of its own; any other is one.</summary>
    private static int MapOf(int dungeon) =>
        Design.GetData_DungeonInfo(dungeon) is { PairMapID: not 0 } row ? row.PairMapID : dungeon;

    // A main quest is sent before the hero has its level: the client offers it once the level is reached.
    private bool IsDue(QuestInfo row, int level) =>
        !_held.ContainsKey(row.QuestZParamID)
        && !_done.Contains(row.QuestZParamID)
        && row.QuestType != QuestType.Guild
        && (row.QuestType == QuestType.Main || level >= row.OpenLevel)
        && (!IsRecurring(row) || level <= row.OpenLevelMax)
        && (row.PrevMainQuestZParamID == 0 || _done.Contains(row.PrevMainQuestZParamID))
        && (!_before.TryGetValue(row.QuestZParamID, out int before) || _done.Contains(before));

    private bool IsEndOfLine(HeroQuestData done)
    {
        var index = _rows[done.QuestZParamID].Index;
        return !_held.Values.Any(other =>
            other.QuestCategory == done.QuestCategory
            && other.State == Shared.QuestState.Completed
            && _rows[other.QuestZParamID].Index > index
        );
    }

    private void BeginDay(int level)
    {
        foreach (var row in _rows.Values.Where(row => row.QuestType == QuestType.Daily))
        {
            var state = _held.GetValueOrDefault(row.QuestZParamID)?.State;
            if (state == Shared.QuestState.Achieve)
            {
                _owed.Add(row.QuestZParamID);
                continue;
            }

            // Nothing follows one that the hero has outgrown, and the game would go on with it in vain.
            if (state == Shared.QuestState.Progress && level > row.OpenLevelMax)
                continue;

            _held.Remove(row.QuestZParamID);
            _done.Remove(row.QuestZParamID);
        }
    }

    private HeroQuestData Hold(QuestInfo row, Shared.QuestState state)
    {
        HeroQuestData record = new()
        {
            QuestCategory = (byte)row.QuestType,
            QuestZParamID = row.QuestZParamID,
            State = state,
        };
        _held[row.QuestZParamID] = record;
        return record.Copy();
    }

    private bool Move(int id, Shared.QuestState from, Shared.QuestState to)
    {
        if (_held.GetValueOrDefault(id) is not { } record || record.State != from)
            return false;

        record.State = to;
        return true;
    }

    private HeroQuestData Advance(HeroQuestData record, int amount)
    {
        var goal = _rows[record.QuestZParamID].TargetValue;
        record.ProgressCount = Math.Min(record.ProgressCount + amount, goal);
        if (record.ProgressCount == goal)
            record.State = Shared.QuestState.Achieve;
        return record.Copy();
    }
}
