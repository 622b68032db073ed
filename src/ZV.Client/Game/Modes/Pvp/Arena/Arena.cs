/*
 * Runs the arena match from loading to result. The stages come in through enterWaiting, readyGame,
 * startGame and ending; _isPlaying is true from startGame until ending or endGame, and while it is
 * false update keeps the controls disabled. Loading notes the entry level, evens out the heroes
 * and lists the team. The unit events keep the member list current, and the connection handlers
 * reset the crown and later resume or leave the match.
 */
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

/// <summary>The arena: two realm teams fight for a crown that scores for whoever holds it.</summary>
public sealed partial class Arena() : Base(Type.Arena)
{
    /// <summary>
    /// Gates the controls, the way later heroes are evened out, and the sync request after a
    /// reconnect.
    /// </summary>
    private bool _isPlaying;
    /// <summary>
    /// Set on reconnect and cleared by the next hero that loads or by a disconnect; while set, the
    /// crown buff on a loaded hero restores the holder.
    /// </summary>
    private bool _reconnection;
    private bool _recvedEndGame;

    public bool IsGameEnd => !_isPlaying;
    public bool IsReadyGame { get; private set; }
    public int EnterPreviousLevel { get; private set; } = 1;
    public int EnterPreviousExp { get; private set; } = 1;
    public long EnterPreviousBeyondExp { get; private set; } = 1;
    public int EnterPreviousAwakenLevel { get; private set; } = 1;
    public long EnterPreviousAwakenExp { get; private set; } = 1;

    private static WigArenaPlayInfo? Board => WorldScreen.Widget<WigArenaPlayInfo>();
    private static WinArenaResult? ResultWindow => WorldScreen.Window<WinArenaResult>();

    public void SetEnterPriviousLevelAndExp(int level, int exp, long beyondExp, int awakenLevel, long awakenExp)
    {
        (EnterPreviousLevel, EnterPreviousExp, EnterPreviousBeyondExp) = (level, exp, beyondExp);
        (EnterPreviousAwakenLevel, EnterPreviousAwakenExp) = (awakenLevel, awakenExp);
    }

    /// <summary>Notes where the result's experience bars start, before the hero takes the arena's level.</summary>
    public void NoteEntryLevel(Hero hero) =>
        SetEnterPriviousLevelAndExp(
            Me.CurrentHeroTotalLevel,
            hero.getExp(),
            hero.getBeyondExp(),
            Me.AwakenData.AwakenLevel,
            Me.AwakenData.AwakenExp
        );

    public override void update(float elapsed_time)
    {
        // Repeated on each update, so controls that something else enables before the start are
        // disabled again.
        if (!_isPlaying)
            Control?.disable();
        // A fallen player's render centre has to follow the holder, who moves. The stand does not
        // need this: StartDeathCamera sets its position once.
        if (CurrentCrownHeroIdx != 0 && MyHero?.isCorpse() == true && HeroWith(CurrentCrownHeroIdx) is { } holder)
            World.Instance.UnitRenderManager.SetRendererCenterPos(holder.getPosition());
    }

    public override void prepare()
    {
        (CurrentCrownHeroIdx, _isPlaying) = (0, false);
        WigRVRStrategyButton.ClickGimmickCallback = _GimmickClickCallback;
        GimmickManager.Instance.AddClosestGimmickCallback(StrategyWork.Offer);
    }

    public override void clear()
    {
        (_isPlaying, EnterPreviousLevel) = (false, 1);
        CountDown?.Hide();
    }

    public override void loadMainUI(Action? completeCallback) =>
        Manager.Instance.Setup(Manager.UIType.Arena, true, completeCallback);

    public override void mapLoadCompleted()
    {
        Control?.disable();
        CountDown?.SetTitle(T_MESSAGE_ARENA_COUNTDOWN_WAITPLAYER.Text());
        ListTeam();
        if (MyHero is { } hero)
        {
            // The entry level has to be noted before EvenOut changes the hero, or the result's
            // bars would start from the arena's values.
            NoteEntryLevel(hero);
            EvenOut(hero);
            Logic.Heroes.refreshMainHeroLevelAndExp(true);
        }
        else
        {
            Logger.error("The arena has loaded without the player's hero.");
        }
        PostModeStart();
        BMPopupManager.Instance?.CheckReserveBMPopupInfo.IsReturnArena = true;
    }

    public override void heroLoadComplete(UnitRef unit)
    {
        if (unit.InWorld() is not Hero hero)
            return;

        // The player's own hero is left out because mapLoadCompleted evens it out after noting its
        // entry level.
        if (!IsMyHero(hero))
            EvenOut(hero, hasBegun: _isPlaying);
        ChangeHp(unit);
        hero.enableAlwaysAnimate();
        if (_reconnection && hero.HasBuff(_ID_Buff.BUFF_Arena_Crown))
            SetCrownHero(hero.HeroIdx);
        _reconnection = false;
    }

    public override void unitAppear(UnitRef unit)
    {
        if (unit.InWorld() is Hero hero)
            WorldScreen.MemberList?.LoadComplete(hero.HeroIdx);
        ChangeHp(unit);
    }

    public override void unitDisappear(UnitRef unit)
    {
        if (unit.Target is Hero hero)
            WorldScreen.MemberList?.DisConnect(hero.HeroIdx);
        DeleteLabel(unit);
    }

    public override void ChangeHp(UnitRef unit)
    {
        if (unit.InWorld() is Hero hero)
            WorldScreen.MemberList?.RefreshPlayerState(hero.HeroIdx, hero.getHP(), hero.getMaxHP());
    }

    public override void OnReConnectedGameServer()
    {
        _reconnection = true;
        // With the end received but the result window not open, there is nothing left to resume,
        // so the player leaves. If the window does not exist at all, the comparison is null ==
        // false, which is false, and the match resumes instead.
        if (!_isPlaying && _recvedEndGame && ResultWindow?.IsActive() == false)
        {
            Logic.PvpMatch.LeaveWorldAfterLostConnection();
            return;
        }

        ResumeAfterReconnection();
        // Only a running match is synchronised with the server.
        if (_isPlaying)
            Logic.Arena.Req_SyncArena();
    }

    public override void OnDisconnectedGameServer()
    {
        _reconnection = false;
        CountDown?.Hide();
        // Puts the crown back for now; after the reconnect, heroLoadComplete can give it to its
        // bearer again by the buff.
        ResetCrownHero();
        DropOtherHeroes();
        WorldScreen.RevivalScreen?.Pause();
    }

    public override void enterWaiting(int remainSec)
    {
        ShowWaitingMessage();
        IsReadyGame = true;
        CountDown?.SetTitle("");
    }

    public override void readyGame(int remainSec)
    {
        StateMessage?.Hide();
        CountDown?.SetTitle(T_MESSAGE_ARENA_COUNTDOWN_WAITBATTLE.Text());
        // Counts one second more than remains: with 10 seconds left, StartCount gets 11.
        CountDown?.StartCount(remainSec + 1, CountedSeconds);
    }

    public override void startGame(int remainSec)
    {
        StateMessage?.Hide();
        Board?.StartTimer(remainSec);
        CountDown?.FinishAndGo();
        // Must be true before the controls are of use, since update disables them while it is
        // false.
        _isPlaying = true;
        Control?.enable(keepState: true);
    }

    public override void ending(int remainSec)
    {
        StateMessage?.Hide();
        MultipleDamageDisplay.clear();
        Board?.StopTimer(0);
        CountDown?.Hide();
        (_isPlaying, _recvedEndGame) = (false, true);
        Control?.disable();
        AutoPlay?.StopAll(false);
        ResultWindow?.SetRemainTime(remainSec);
    }

    public override void endGame(int remainSec) => _isPlaying = false;

    private static void ListTeam()
    {
        // The player's own entry decides which alliance to list; without it the list stays empty.
        if (Me.ArenaContainer.GetPlayerInfo(MyHeroData.HIDX) is not { } own)
        {
            Logger.error("The player's hero is not among the arena's players.");
            return;
        }

        // Lists the others of the same alliance, leaving out the player. The level shown is the
        // arena's shared one, not the mate's own.
        foreach (
            var mate in Me
                .ArenaContainer.GetAllPlayerInfo()
                .Where(other => other != own && other.AllianceType == own.AllianceType)
        )
            WorldScreen.MemberList?.AddPartyMember(
                mate.HeroIdx,
                (_ID_Hero)mate.ZParamID,
                mate.SecondClassID,
                SharedConstants.RVR_ARENA_CALIBRATE_LEVEL,
                mate.HeroName
            );
    }

    private static void _GimmickClickCallback(Gimmick? clicked)
    {
        // MayStart also has to turn away a null gimmick, because the code below uses clicked as
        // not null.
        if (!GimmickWork.MayStart(clicked))
            return;

        // The hero is stopped before the work begins. The work is timed on this client only when
        // it plays without a server.
        Control?.ForceStop();
        StrategyWork.Start(
            clicked!,
            Logic.Arena.Req_Obj_Handling_Action,
            timedHere: Main.PlayWithoutServer,
            reportsBreak: false
        );
    }
}
