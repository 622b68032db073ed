/*
 * Shows the stages of one event dungeon as numbered buttons, with the details of the selected
 * stage. SetEventDungeonInfo comes first: it stores the data, builds the buttons and calls
 * SelectStage, which can afterwards be called alone to move between stages. Taps are only passed
 * on through the three callbacks, so the owner decides what follows and calls back. SelectStage
 * expects _stageButtons to match the stored data, as it uses one index for both.
 */
namespace ZV.UI;

/// <summary>The chosen stage of an event dungeon: its story, rewards and fee.</summary>
public sealed class WigEventDungeonInfo : Widget
{
    private WigEventDungeonStageButtonItem _stageButtonItem = null!;
    private SceneObject _Lock = null!;
    private SceneObject _UnLock = null!;
    private SceneObject _btnPrev = null!;
    private SceneObject _btnNext = null!;
    private SceneObject _btnEnter = null!;
    private SceneObject _lblRecommendBattlePower = null!;
    private Grid _stageButtonGrid = null!;
    private UIReuseGrid _rewardGrid = null!;
    private Picture _texCurrency = null!;
    private Picture _imgRepresent = null!;
    private Label _lblStageType = null!;
    private Label _lblEnterCost = null!;
    private Label _lblStageTitle = null!;
    private Label _lblStageDesc = null!;
    private Label _lblRecommendLevel = null!;
    private Label _lblRecommendBattlePowerValue = null!;
    private Logic.EventDungeon.EventDungeonData _eventDungeonData = new();
    /// <summary>
    /// The dungeon of the stage last shown; the enter button hands this id to its callback.
    /// </summary>
    private int _dungeonID;

    [Runtime]
    private List<WigEventDungeonStageButtonItem> _stageButtons = [];

    /// <summary>
    /// Receives the stage's index, counted from 0, and not the number on the button.
    /// </summary>
    public Action<int>? OnClickStageButton { get; set; }

    /// <summary>
    /// Receives a step, -1 or 1, which the owner has to add to its current index.
    /// </summary>
    public Action<int>? OnClickMoveStageButton { get; set; }

    public Action<int>? OnClickEnterButton { get; set; }

    public void SetLock(bool locked) => _Lock.ShowInsteadOf(_UnLock, locked);

    /// <summary>
    /// An index without a button is ignored.
    /// </summary>
    public void SetBadge(int stageIdx) => _stageButtons.ElementAtOrDefault(stageIdx)?.SetBadge(BadgeState.New);

    public void SetEventDungeonInfo(Logic.EventDungeon.EventDungeonData data, int stageIdx)
    {
        _eventDungeonData = data;
        SetLock(!data.IsEnterable);
        // A dungeon that cannot be entered shows only its lock; buttons and details are not
        // rebuilt.
        if (!data.IsEnterable)
            return;

        _stageButtons = _stageButtonGrid.Fill(
            _stageButtonItem,
            data.StageDungeonIDList.Index(),
            (button, stage) =>
            {
                // Stages count from 0 but are labelled from 1. With LastOpenStageIdx at 2, the
                // buttons 1 to 3 can be tapped, while the fourth is locked and gets no handler.
                var (i, dungeonID) = stage;
                button.SetData(i + 1, Design.GetData_DungeonInfo(dungeonID)?.Type == (int)DungeonType.Elite);
                button.SetLock(i > data.LastOpenStageIdx);
                if (i <= data.LastOpenStageIdx)
                    button.SceneObject.OnTap(() => OnClickStageButton?.Invoke(i));
            }
        );
        // Comes last because it marks one of the buttons just built.
        SelectStage(stageIdx);
    }

    public void SelectStage(int stageIdx)
    {
        var entry = _eventDungeonData;
        // An index outside the list, or an id without a design row, leaves the page as it was. The
        // check also comes before the direct access to _stageButtons below.
        if (Design.GetData_DungeonInfo(entry.StageDungeonIDList.ElementAtOrDefault(stageIdx)) is not { } row)
            return;

        _dungeonID = row.ID;
        foreach (var (i, button) in _stageButtons.Index())
            button.SelectButton(i == stageIdx);
        // Looking at a stage counts as having seen it, so its badge goes.
        _stageButtons[stageIdx].SetBadge(BadgeState.Hide);
        _btnPrev.SetActive(stageIdx != 0);
        // Hidden at the last stage and at the last open one. With five stages and LastOpenStageIdx
        // at 2, it disappears at index 2.
        _btnNext.SetActive(stageIdx + 1 != entry.StageCount && stageIdx != entry.LastOpenStageIdx);
        _imgRepresent.ShowArt(row.RepresentTexture);
        _lblRecommendLevel.Text = T_TEXT_LEVEL_TEXT_DEFAULT.Text(row.RecommandLevel);
        // A recommended attack of 0 means there is none to show: the caption is hidden and the
        // value gets null.
        _lblRecommendBattlePower.SetActive(row.RecommandAttack != 0);
        _lblRecommendBattlePowerValue.Show(row.RecommandAttack != 0 ? Formats.Grouped(row.RecommandAttack) : null);
        // The stage number is added only where there is more than one stage.
        _lblStageTitle.Text =
            entry.StageCount > 1
                ? T_MAP_DESC_DUNGEON_TITLE_NUMBER.Text(stageIdx + 1, Names.Dungeon(row.ID))
                : Names.Dungeon(row.ID);
        _lblStageDesc.Text = Names.DungeonDescription(row.ID);
        _rewardGrid.ShowRewards(
            Me.DungeonManager.GetDungeonClearRewardList((_ID_DungeonInfo)row.ID, out _),
            withAmounts: false
        );
        _rewardGrid.m_ScrollView?.ResetPosition();
        ShowEntry(row);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnPrev.OnTap(() => OnClickMoveStageButton?.Invoke(-1));
        _btnNext.OnTap(() => OnClickMoveStageButton?.Invoke(1));
        _btnEnter.OnTap(() => OnClickEnterButton?.Invoke(_dungeonID));
    }

    /// <summary>
    /// Shows the fee and type of entry, and allows entering if the dungeon takes no ticket or the
    /// player holds at least one.
    /// </summary>
    private void ShowEntry(Data_DungeonInfo row)
    {
        var ticket = DungeonEntry.TicketOf(row);
        DungeonLook.ShowCost(row, _texCurrency, _lblEnterCost);
        _lblStageType.Text = (
            row.Type == (int)DungeonType.Elite ? T_DUNGEON_ENTER_MATCH : T_EVENTDUNGEON_ENTER_STORY
        ).Text();
        _btnEnter.SetUsable(ticket == CurrencyType.None || Holdings.Of(ticket) > 0, why: T_REFUSED_NO_TICKET);
    }
}
