using ZV.Auto;
using ZV.UI;
using static ZV.GameMode.Type;

namespace ZV;

/// <summary>
/// Decides what the player's hero does by itself. It has one brain at a time, and keeps the state of the auto-battle
/// button.
/// </summary>
public sealed partial class AutoPlayManager
{
    private bool _isBattleButton;
    private bool _isBattleButtonForDungeon;
    private Auto.Object? _autoPlay;
    private Ticker _battleRestartTimer;
    private bool _hasFought;

    /// <summary>Searches prefer enemy heroes to monsters.</summary>
    public bool IsEnablePVP_Battle { get; set; }

    /// <summary>A factor on how far auto battle looks for enemies.</summary>
    public float SearchingDistRatio { get; private set; }
    public AutoButtonState AutoState { get; private set; }
    public AutoButtonState LastAutoStateField { get; private set; }
    public AutoButtonState LastAutoStateDungeon { get; private set; }

    /// <summary>The HUD last started outside dungeons and matches.</summary>
    public bool LastTypeIsField { get; private set; }

    /// <summary>The button is on. Dungeons and matches have a switch of their own.</summary>
    public bool IsActiveBattleButton
    {
        get => UsesDungeonButton ? _isBattleButtonForDungeon : _isBattleButton;
        set => (UsesDungeonButton ? ref _isBattleButtonForDungeon : ref _isBattleButton) = value;
    }

    private static bool UsesDungeonButton =>
        ModeType is Dungeon_Elite or Dungeon_Single or PVP_Single or PVP_Multi or GameMode.Type.Arena;
    private static bool UsesDungeonMemory => UsesDungeonButton || ModeType is RVROccupy or HeadBattle;
    private static HeroController Controller => HeroController.Instance;
    private static WigQuestAutoPlayMessage? AutoPlayBanner => WorldScreen.Widget<WigQuestAutoPlayMessage>();
    private static WigAutoMoveMessage? MoveBanner => WorldScreen.Widget<WigAutoMoveMessage>();

    public void Init()
    {
        WigBattleController.AutoBattleButtonCallback = _BattleButtonCallback;
        WigBattleController.PVP_ButtonCallback = _PvpButtonCallback;
        HelperCard_Quest.InvasionButtonCallback = Logic.Quest.OnClickInvasionPortal;
        WinAutoProgressDailyQuest.AutoProgressQuestStartCallback = _ProgressQuestHelperCallback;
        BindTrackButtons(_QuestHelperCallback);
        CounterAttackFlag = Options.IsOn(GameOptionType.Option_Game_CountAttack);
        SearchingDistRatio = 1;
    }

    public void Destroy()
    {
        WigBattleController.AutoBattleButtonCallback = null;
        WigBattleController.PVP_ButtonCallback = null;
        HelperCard_Quest.InvasionButtonCallback = null;
        WinAutoProgressDailyQuest.AutoProgressQuestStartCallback = null;
        BindTrackButtons(null);
        _autoPlay = null;
    }

    /// <summary>Forgets the brain without stopping it.</summary>
    public void Clear()
    {
        _autoPlay = null;
        _acceptFromNpcQuest = null;
    }

    /// <summary>After a map change: a brain that was not taken up again still belongs to the last map's hero.</summary>
    public void DropOrphan()
    {
        if (_autoPlay is not { IsOrphan: true })
            return;

        if (IsEnabledNavMove())
        {
            DisableNavMove(false);
        }
        else
        {
            Drop();
            FollowBattleButton();
        }
    }

    public Auto.Object? GetAutoPlay() => _autoPlay;

    public void update(float elapsed_time)
    {
        if (_autoPlay is null)
            return;

        _autoPlay.update(elapsed_time);
        _hasFought |= _autoPlay?.CurrentStateType() == HighState.Type.Engage;
        if (!IsActiveBattleButton)
            _battleRestartTimer = default;
        else if (_autoPlay?.IsEnabled() == false)
            AwaitRestart(elapsed_time);
    }

    /// <param name="modeCount">1 for a tap, 0 to apply the state again, 3 to switch off.</param>
    public void _BattleButtonCallback(int modeCount)
    {
        var highest = Options.IsOn(GameOptionType.Option_Game_EnableNormalAttackOnly)
            ? AutoButtonState.WithoutSkill
            : AutoButtonState.UseSkill;
        SetAutoState(AutoState + modeCount > highest ? AutoButtonState.Off : AutoState + modeCount);
        IsActiveBattleButton = AutoState != AutoButtonState.Off;
        if (Here?.LoadCompleted == true && (IsActiveBattleButton || !IsEnableDungeonBattle))
            FollowBattleButton();
    }

    public void _PvpButtonCallback(bool enable) => IsEnablePVP_Battle = enable;

    public void SetAutoState(AutoButtonState state)
    {
        AutoState = state;
        if (UsesDungeonMemory)
            LastAutoStateDungeon = state;
        else
            LastAutoStateField = state;
    }

    public void SetLastAutoStateField(AutoButtonState state) => LastAutoStateField = state;

    public void SetLastAutoStateDungeon(AutoButtonState state) => LastAutoStateDungeon = state;

    public void SetLastType() => LastTypeIsField = !UsesDungeonMemory;

    public void ChangeSearchingDistRatio(float dist) => SearchingDistRatio = dist;

    /// <param name="off_AutoButton">Switches the button off too; otherwise auto battle may start again.</param>
    public void StopAll(bool off_AutoButton)
    {
        if (off_AutoButton)
            WorldScreen.SkillButtons?.DisableAutoBattleButton();
        DisableQuest(true);
        DisableNavMove(false);
        StopAllBattle(false);
        DisableTouchNpc();
    }

    public void StopAllBattle(bool off_AutoButton)
    {
        if (off_AutoButton)
            WorldScreen.SkillButtons?.DisableAutoBattleButton();
        DisableDungeonBattle();
        DisableBattle();
        DisableCounterAttack();
    }

    public void EnableTouchNpc(UnitRef target) => Start(Factory.CreateInteraction(MyHeroRef, target));

    public void DisableTouchNpc()
    {
        if (!Has(Category.TouchNpc))
            return;

        Drop();
        FollowBattleButton();
    }

    private static void BindTrackButtons(Action<SimpleQuestInfo>? follow) =>
        HelperCard_Quest.HelperButtonCallback =
            WigQuestMenuMain.TrackButtonCallback =
            WigQuestMenuDaily.TrackButtonCallback =
            WigGuildQuest.TrackButtonCallback =
                follow;

    private bool Has(Category category) => _autoPlay?.GetCategory() == category;

    private bool Runs(Category category) => Has(category) && _autoPlay!.IsEnabled();

    private void Start(Auto.Object? brain)
    {
        // The new brain shows a banner of its own.
        AutoPlayBanner?.Hide();
        _autoPlay = brain;
        brain?.Enable();
    }

    private void Drop()
    {
        _autoPlay?.Disable();
        _autoPlay = null;
    }

    /// <summary>Makes way for a quest or a journey.</summary>
    private void DisableAll()
    {
        // A quest that a counter attack has interrupted is not taken up again.
        _returnQuestFromCountAttack = null;
        DisableQuest(true);
        DisableNavMove(false);
        DisableCounterAttack();
        DisableBattle();
    }

    /// <summary>With nothing else to do, the hero does as the button says.</summary>
    private void FollowBattleButton()
    {
        if (IsActiveBattleButton)
            EnableBattle();
        else
            DisableBattle();
    }

    private void AwaitRestart(float elapsed)
    {
        if (Here is not { } world)
        {
            Logger.error("Autoplay.update(), World.Instance  가 null 이다 ");
            return;
        }

        if (!world.NowPlaying || InCutscene || world.IsInTown)
            return;
        if (!Controller.isEnabled() || Mode<GameMode.Dungeon_Single>()?.IsExistOverReason() == true)
            return;

        if (!_battleRestartTimer.Ticks(elapsed, Config.AutoPlayBattleRestartTime))
            return;

        // While the player steers, the brain would only stop the hero and switch itself off again.
        if (Controller.GetMoveController() == HeroController.Controller.Manual)
            return;

        // Said only after a fight: in a village the hero stops at every turn, and the line would repeat.
        if (_hasFought)
            Prompts.Tell(T_AUTOPLAY_RESUMED);
        _hasFought = false;
        EnableBattle();
    }
}
