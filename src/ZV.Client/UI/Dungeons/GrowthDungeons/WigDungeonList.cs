/*
 * A row of numbered dungeon buttons with previous and next arrows, plus details and advice for the
 * selected one. Callers run Clear, then SetDungeonList, then SelectDungeonItem. A tap or an arrow
 * goes through _onClickItem, which selects the item and then tells the owner through the stored
 * callback. Selection is kept as an index into the item list, and everything displayed is derived
 * from it in RefreshUI. Evaluating an unlocked dungeon also records the warning that the owner
 * reads before entry.
 */
namespace ZV.UI;

/// <summary>A strip of numbered dungeons, and how the chosen one compares with the hero.</summary>
public sealed class WigDungeonList : Widget
{
    private const int INVALID_DUNGEON_INDEX = -1;
    private const float SpringStrength = 20;

    [Runtime]
    private List<DungeonListScrollItem> _dungeonItemList = [];

    private ScrollView _dungeonScrollView = null!;
    private DungeonListScrollItem _dungeonListScrollItem = null!;
    private Grid _dungeonScrollGrid = null!;
    private SceneObject _prevDungeonBtn = null!;
    private SceneObject _nextDungeonBtn = null!;
    private Sprite _dungeonRank = null!;
    private Label _dungeonDifficulty = null!;
    private Label _dungeonDifficultyNumber = null!;
    private Label _recommendLevel = null!;
    private Label _recommendBattlePower = null!;
    private Label _myBattlePower = null!;
    private Label? _requiredTributePoint = null;
    private Label _deungeonComment = null!;
    private bool _isGuildDungeon = false;
    /// <summary>
    /// Position in _dungeonItemList, or -1 when nothing is selected or the requested id is not in
    /// the list.
    /// </summary>
    private int _selectedDungeonIndex = INVALID_DUNGEON_INDEX;
    private Action<_ID_DungeonInfo>? _selectCallback;
    /// <summary>
    /// Written as a side effect of _getDungeonEvaluation and reset by Clear.
    /// </summary>
    private WarningType _enterWarning;

    public enum WarningType
    {
        None,
        Level,
        BattlePower,
    }

    public void SetDungeonList(IEnumerable<_ID_DungeonInfo> dungeonIDList, Action<_ID_DungeonInfo>? selectCallback)
    {
        // Items report to _onClickItem rather than directly to the caller's callback, so the strip
        // updates its own selection first.
        _dungeonItemList = _dungeonScrollGrid.Fill(
            _dungeonListScrollItem,
            dungeonIDList.Index(),
            (item, dungeon) => item.Init(dungeon.Item, dungeon.Index, _onClickItem)
        );
        _dungeonScrollView.ResetPosition();
        _selectCallback = selectCallback;
    }

    /// <summary>
    /// Selects without invoking the callback; a caller that needs the owner's reaction must trigger
    /// it itself. With duplicate ids the first match is taken.
    /// </summary>
    public void SelectDungeonItem(_ID_DungeonInfo dungeonID)
    {
        _selectedDungeonIndex = _dungeonItemList.FindIndex(item => item.GetDungeonID() == dungeonID);
        RefreshUI();
    }

    /// <summary>
    /// An index outside the list, including -1, yields id 0 instead of throwing.
    /// </summary>
    public _ID_DungeonInfo GetSelectedDungeonID() =>
        _dungeonItemList.ElementAtOrDefault(_selectedDungeonIndex)?.GetDungeonID() ?? 0;

    public List<_ID_DungeonInfo> GetAllDungeonIDList() => _dungeonItemList.ConvertAll(item => item.GetDungeonID());

    public WarningType GetWarningState() => _enterWarning;

    public void RefreshUI()
    {
        foreach (var item in _dungeonItemList)
        {
            item.SetSelect(item.Index == _selectedDungeonIndex);
            item.SetLock(!DungeonEntry.IsUnlocked(item.GetDungeonID()));
        }
        // Item frames and locks are already updated by now. Leaving here when the selection has no
        // row also keeps index -1 from reaching the list access below.
        if (Design.GetData_DungeonInfo(GetSelectedDungeonID()) is not { } dungeon)
            return;

        if (_dungeonScrollView.ShouldMove)
            _dungeonScrollView.Reveal(_dungeonItemList[_selectedDungeonIndex].Transform, SpringStrength);
        _setDungeonInfo(dungeon);
    }

    /// <summary>
    /// A badge needs both a stored entry and an unlocked dungeon, so a locked item shows none even
    /// when an entry exists.
    /// </summary>
    public void RefreshBadge(BadgeType badgeType)
    {
        foreach (var item in _dungeonItemList)
            item.SetBadge(
                BadgeManager.Contain(badgeType, (long)item.GetDungeonID())
                    && DungeonEntry.IsUnlocked(item.GetDungeonID())
            );
    }

    /// <summary>
    /// Drops the old callback and warning along with the rows, so neither carries over to the next
    /// list.
    /// </summary>
    public void Clear()
    {
        _dungeonScrollGrid.RemoveRows();
        _dungeonItemList.Clear();
        (_selectedDungeonIndex, _selectCallback, _enterWarning) = (INVALID_DUNGEON_INDEX, null, WarningType.None);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _prevDungeonBtn.OnTap(() => Step(-1));
        _nextDungeonBtn.OnTap(() => Step(1));
    }

    /// <summary>
    /// Returns only the first unmet condition, in the order previous dungeon, main quest, hero
    /// level. For example, with the previous dungeon cleared, the quest done and a level 30 hero
    /// facing OpenHeroLevel 35, the text names level 35. An empty string means none of these three
    /// is unmet.
    /// </summary>
    private static string _getDungeonLimitString(Data_DungeonInfo dungeon)
    {
        if (
            Design.GetData_DungeonInfo(dungeon.PreClearDungeon) is { } before
            && Me.DungeonManager.GetClearRankType((_ID_DungeonInfo)before.ID) == ClearRankType.Rank_None
        )
            return T_DUNGEON_OPEN_CONDITION_PREDUNGEON.Text(Names.DungeonDifficulty(before.ID));

        var questID = Realms.OpeningQuestOf(dungeon);
        if (Names.MainQuest(questID) is { } quest && !Logic.Quest.IsCompletedMainQuest(questID))
            return T_DUNGEON_OPEN_CONDITION_QUEST.Text(quest.Title);

        return MyHeroData.Level < dungeon.OpenHeroLevel
            ? T_DUNGEON_OPEN_CONDITION_LEVEL.Text(dungeon.OpenHeroLevel)
            : "";
    }

    /// <summary>
    /// Stepping past either end finds no item and does nothing. With nothing selected, a step of 1
    /// from -1 lands on the first item.
    /// </summary>
    private void Step(int direction)
    {
        if (_dungeonItemList.ElementAtOrDefault(_selectedDungeonIndex + direction) is { } item)
            _onClickItem(item.GetDungeonID());
    }

    /// <summary>
    /// The selection is set before the callback runs, so the owner can already read it through
    /// GetSelectedDungeonID.
    /// </summary>
    private void _onClickItem(_ID_DungeonInfo id)
    {
        SelectDungeonItem(id);
        _selectCallback?.Invoke(id);
    }

    private void _setDungeonInfo(Data_DungeonInfo dungeon)
    {
        var id = (_ID_DungeonInfo)dungeon.ID;
        var (unlocked, rank) = (DungeonEntry.IsUnlocked(id), Me.DungeonManager.GetClearRankType(id));
        // The lock takes precedence over any rank; an unlocked dungeon without a rank gets the
        // plain icon.
        _dungeonRank.SpriteName =
            !unlocked ? "icon_lock_2"
            : rank == ClearRankType.Rank_None ? "button_cave"
            : DungeonHelper.GetRankSpriteName(rank);
        _dungeonDifficulty.Text = Names.DungeonDifficulty(dungeon.ID);
        _dungeonDifficultyNumber.Text = $"{T_DUNGEON_DIFFICULTY.Text()} {Formats.Grouped(_selectedDungeonIndex + 1)}";
        // Each arrow shows only if there is a neighbour on its side. With 5 items and index 4,
        // previous is shown and next is hidden, as 4 + 1 is not below 5.
        _prevDungeonBtn.SetActive(_selectedDungeonIndex > 0);
        _nextDungeonBtn.SetActive(_selectedDungeonIndex + 1 < _dungeonItemList.Count);

        DungeonLook.ShowRecommendation(
            dungeon,
            _recommendLevel,
            _recommendBattlePower,
            _isGuildDungeon ? dungeon.GetRewardCombatPower : null
        );
        _myBattlePower.Text = Formats.Grouped(MainHero.Power);
        // The tribute label is optional and is written only for a guild member viewing a dungeon
        // that has a guild row.
        if (Me.GuildContainer.HasGuild && Design.GetData_GuildDungeonInfo(dungeon.ID) is { } guildRow)
            _requiredTributePoint?.Text = $"{ServicePrices.TributeFor(guildRow)}";

        // Only an unlocked dungeon is evaluated; a locked one shows its opening condition instead.
        _deungeonComment.Text = unlocked ? _getDungeonEvaluation(dungeon).Text() : _getDungeonLimitString(dungeon);
        _deungeonComment.Color = Formats.MetColor(unlocked);
    }

    /// <summary>
    /// Picks the advice text and stores the matching warning. Level is tested before power, so a
    /// dungeon above the hero in both respects warns about level.
    /// </summary>
    private _ID_TextTable _getDungeonEvaluation(Data_DungeonInfo dungeon)
    {
        _enterWarning =
            DungeonEntry.IsAboveLevel(dungeon) ? WarningType.Level
            : DungeonEntry.IsAbovePower(dungeon.RecommandAttack) ? WarningType.BattlePower
            : WarningType.None;
        var hero = MyHeroData;
        // Either margin is enough. With a level margin of 5 and a level 50 hero, a recommended
        // level of 44 counts as easy. With a power margin of 0.2 and power 1000, the limit is 800,
        // so a recommended 700 does too.
        var isEasy =
            dungeon.RecommandLevel < hero.Level - Config.DungeonEvaluationValue_Level
            || dungeon.RecommandAttack < (1.0 - Config.DungeonEvaluationValue_BattlePower) * MainHero.Power;
        // A warning overrides isEasy: a dungeon far below the hero's level but above their power
        // is still called dangerous.
        return _enterWarning switch
        {
            WarningType.Level => T_DUNGEON_EVALUATION_DANGER_LEVEL,
            WarningType.BattlePower => T_DUNGEON_EVALUATION_DANGER_ATTACKPOWER,
            _ => isEasy ? T_DUNGEON_EVALUATION_EASY : T_DUNGEON_EVALUATION_NOMAL,
        };
    }
}
