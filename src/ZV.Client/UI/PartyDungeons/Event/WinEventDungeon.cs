namespace ZV.UI;

/// <summary>The dungeons of the running events, and their stages.</summary>
public sealed class WinEventDungeon() : WindowBase(ID), IWindow
{
    private WigEventDungeonTab _wigEventDungeonTab = null!;
    private WigEventDungeonInfo _wigEventDungeonInfo = null!;
    private List<Logic.EventDungeon.EventDungeonData> _eventDungeonList = [];
    private int _currTabIdx;
    private int _currStageIdx;

    public static WinID ID => WinID.EventDungeon;

    protected override Followed[] Follows => [CurrencyType.EventTicket];

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        _eventDungeonList = Logic.EventDungeon.GetEventDungeonData();
        _wigEventDungeonInfo.SetLock(_eventDungeonList.Count == 0);
        _wigEventDungeonTab.CreateTabList(_eventDungeonList);
        if (_eventDungeonList is [var first, ..])
            _SelectTab(0, first.LastPlayStageIdx);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wigEventDungeonTab.OnClickTab = tab =>
        {
            if (tab != _currTabIdx)
                _SelectTab(tab, _eventDungeonList[tab].LastPlayStageIdx);
        };
        _wigEventDungeonInfo.OnClickStageButton = SelectStage;
        _wigEventDungeonInfo.OnClickMoveStageButton = offset => SelectStage(_currStageIdx + offset);
        _wigEventDungeonInfo.OnClickEnterButton = id =>
            Logic.EventDungeon.EnterEventDuneon(
                (_ID_DungeonInfo)id,
                _eventDungeonList[_currTabIdx].EventDungeonIndex,
                _currStageIdx
            );
    }

    protected override void Redraw()
    {
        if (_currTabIdx < _eventDungeonList.Count)
            _SelectTab(_currTabIdx, _currStageIdx);
    }

    private static void _ShowNoticeMessage(Logic.EventDungeon.EventDungeonData entry)
    {
        if (entry.IsShowAllClearStage || entry.IsShowNewOpenStage)
            Prompts.Notice(
                entry.IsShowAllClearStage ? WINDOW_EVENTDUNGEON_EP_CLEAR_02 : WINDOW_EVENTDUNGEON_EP_CLEAR_01
            );
        entry.IsShowAllClearStage = entry.IsShowNewOpenStage = false;
    }

    private void SelectStage(int stageIdx)
    {
        if (stageIdx == _currStageIdx)
            return;

        _currStageIdx = stageIdx;
        _wigEventDungeonInfo.SelectStage(stageIdx);
    }

    private void _SelectTab(int tabIdx, int stageIdx)
    {
        (_currTabIdx, _currStageIdx) = (tabIdx, stageIdx);
        var entry = _eventDungeonList[tabIdx];
        _wigEventDungeonTab.SelectTab(tabIdx);
        _wigEventDungeonInfo.SetEventDungeonInfo(entry, stageIdx);
        if (entry.IsShowNewOpenStage)
            _wigEventDungeonInfo.SetBadge(entry.LastOpenStageIdx);
        if (entry.StageCount > 1)
            _ShowNoticeMessage(entry);
    }
}
