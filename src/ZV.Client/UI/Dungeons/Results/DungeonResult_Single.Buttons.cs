/*
 * Wires the buttons of the solo result screen and decides which of them may be used.
 * _OnActiveButtons works out whether a replay and a next floor are open and shows the buttons to
 * match. Replay, next floor and exit are also reached from the countdown, the delayed exit or the
 * escape key, so they share _packetlock, which lets one of them through and turns the others away.
 */
namespace ZV.UI;

// Playing again, the next floor, and leaving.
public sealed partial class DungeonResult_Single
{
    private SceneObject _btnRegame = null!;
    private SceneObject _btnExit = null!;
    private SceneObject _btnNextFloor = null!;
    private Grid _buttonGrid = null!;
    private bool _isEnableRegame;
    private bool _isEnableNextGame;
    private bool _packetlock;
    /// <summary>
    /// Set by the first Restart, so a further attempt goes ahead without requesting the clear info
    /// again.
    /// </summary>
    private bool _isResponseDungeonInfo;

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnRegame.OnTap(_OnRegame);
        _btnExit.OnTap(_OnExit).AnswerTo(Key.Enter);
        _btnNextFloor.OnTap(_OnTouchNextTowerFloor);
        _nextBtnRoot.OnTap(_ontouchNextBtn);
        _restartBtnRoot.OnTap(_ontouchRestartBtn);
        // Noted at creation; _autoBtnProc and ShowTowerDetails use this value later instead of
        // asking again.
        _currInfinityTower = InInfinityTower;
    }

    protected override void _OnExit()
    {
        if (_packetlock)
            return;

        _packetlock = true;
        // Released before the screen is destroyed, so that escape no longer reaches it while the
        // map changes.
        BackKey.Release(ref _escapeInfo);
        WorldScreen.DestroyOnTop<DungeonResult_Single>();
        WigMainMenu.ExitClickAction = null;
        // A run left before its start goes straight back to the last field, without the usual exit
        // from a dungeon.
        if (_isExitBeforStartGame)
            Logic.Map.ReturnToLastField();
        else
            Logic.Map.exitSingleDungeon(GameMode.Dungeon_Single.OverReason.MonsterKill);
    }

    private static bool MayEnter(int dungeonID) =>
        Me.DungeonManager.IsEnableEntrance((_ID_DungeonInfo)dungeonID, out _);

    private void _OnActiveButtons()
    {
        var dungeon = Dungeon;
        // A replay needs open entry, a solo dungeon other than the infinity tower, and at least
        // one kind of revival in the dungeon's row.
        _isEnableRegame =
            MayEnter(dungeon.ID)
            && (DungeonType)dungeon.Type is not DungeonType.InfinityTower and var type
            && DungeonHelper.IsSingleDungeon(type)
            && (dungeon.ReviveNormal > 0 || dungeon.ReviveCash > 0);
        // _existNext comes from ShowTowerDetails, which must have run before.
        _isEnableNextGame = _existNext && MayEnter(dungeon.NextDungeonID);
        _btnRegame.SetActive(_isEnableRegame);
        _btnNextFloor.SetActive(_isEnableNextGame);
        // Laid out again after the buttons have been switched, so that hidden ones leave no gap.
        _buttonGrid.Reposition();

        _nextBtnRoot.SetActive(IsChallengeTower && _isEnableNextGame);
        _restartBtnRoot.SetActive(IsChallengeTower && _isEnableRegame);
        _refreshBtnIcon(Logic.ChallengeTower.AutoChoice);
        _autoBtnGrid.Reposition();
    }

    private void _OnRegame()
    {
        if (_packetlock)
            return;

        _packetlock = true;
        if (_isResponseDungeonInfo)
            Restart();
        else
            Logic.Map.ReqDungeonClearInfo(Restart);
    }

    private void Restart()
    {
        _isResponseDungeonInfo = true;
        // The answer becomes the lock: a refused entry unlocks the buttons again, an accepted one
        // keeps them locked while the dungeon restarts.
        _packetlock = Logic.Map.checkEnterDungeon((_ID_DungeonInfo)Dungeon.ID);
        if (!_packetlock)
            return;

        BackKey.Release(ref _escapeInfo);
        Logic.Map.restartSingleDungeon();
    }

    private void _OnTouchNextTowerFloor()
    {
        // checkEnterDungeon comes last, so it is asked only when the screen is unlocked and the
        // next floor has a design row.
        if (
            _packetlock
            || Design.GetData_DungeonInfo(Dungeon.NextDungeonID) is not { } next
            || !Logic.Map.checkEnterDungeon((_ID_DungeonInfo)next.ID)
        )
            return;

        _packetlock = true;
        // The ticket count must be set for the next floor's row before that floor is started.
        Me.DungeonManager.SetCurrentDungeonTicketClearCount(next, ServicePrices.EntryTickets(next));
        Logic.Map.nextSingleDungeon();
    }
}
