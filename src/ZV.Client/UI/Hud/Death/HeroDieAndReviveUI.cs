/*
 * Runs the screen that follows the hero's death: killer, losses, a hint, and a countdown that ends
 * in a choice. OnCreate hooks the buttons and picks the hint; SetDisplayInfo stores the offer that
 * the buttons and the clock read, and SetActionDontRevive the callback for the free choice. Each
 * update adds the elapsed time until _autoReviveTime is reached, then takes the same path as a tap
 * and dismisses the screen. The clock stands still while _pause is set, during loading, and for an
 * offer of NoCountdown.
 */
namespace ZV.UI;

/// <summary>
/// The screen after the hero's death: who did it, what it costs, and the time until the choice is made for the player.
/// </summary>
public sealed partial class HeroDieAndReviveUI()
    : ManagedBehaviour(UpdateType.Update | UpdateType.WithAlwaysUpdate),
        IConnectListner
{
    private const float PANEL_Z_POS = -800;
    private const float DefaultWaitSeconds = 60;
    private const float ArenaTitleSeconds = 3;
    private const float ArenaTitleFadeSeconds = 0.5f;

    private Label m_labelKiller = null!;
    private Label m_labelTimer = null!;
    private Label m_labelReviveTimer = null!;
    private Sprite m_labelTitleFrame = null!;
    private SceneObject _msgRoot = null!;
    private SceneObject _titleLabelRoot = null!;
    private SceneObject _objGuide = null!;
    private Sprite _spriteIcon = null!;
    private Label _labelMessage = null!;
    private Label _beyondExpDownMessage = null!;
    private SceneObject _lossWarPointGroup = null!;
    private Label _lossWarPointMessage = null!;
    private float _autoReviveTime = DefaultWaitSeconds;
    private float _TotalElapsedTime;
    private bool _timeOver;
    private bool _pause;
    private Action<bool>? _actionDontRevive;
    private DisplayInfo _reservedInfo;

    private static bool HasMatchEnded =>
        Here?.getGameMode() switch
        {
            GameMode.RVR battle => battle.IsGameEnd(),
            GameMode.Arena arena => arena.IsGameEnd,
            GameMode.Dungeon_Single dungeon => dungeon.IsFinishState(),
            GameMode.Dungeon_Elite dungeon => dungeon._gameEnd,
            _ => false,
        };

    /// <summary>
    /// Keeps _TotalElapsedTime, so a new offer runs against the time already passed: 20 seconds in,
    /// an AutoReviveTimeSec of 30 leaves 10. Zero or less falls back to 60.
    /// </summary>
    public void SetDisplayInfo(DisplayInfo info)
    {
        _reservedInfo = info;
        _autoReviveTime = info.AutoReviveTimeSec > 0 ? info.AutoReviveTimeSec : DefaultWaitSeconds;
        ShowKiller();
        ShowLosses();
    }

    /// <param name="action">The free choice. It is told whether the time ran out.</param>
    public void SetActionDontRevive(Action<bool>? action) => _actionDontRevive = action;

    /// <summary>
    /// Moves the screen out of the camera's view without switching it off, so the countdown goes on
    /// unless Pause is called too.
    /// </summary>
    public void Hide() => Transform.SetLocalPositionY(Constants.UICAMERA_OUTSIDE_VALUE);

    /// <summary>
    /// Once the match has ended, the screen stays out of view even when asked to show.
    /// </summary>
    public void Show() => Transform.SetLocalPositionY(HasMatchEnded ? Constants.UICAMERA_OUTSIDE_VALUE : 0);

    /// <summary>
    /// One flag serves cutscenes, lost connections and callers alike, so a single Resume lifts it
    /// whoever set it.
    /// </summary>
    public void Pause() => _pause = true;

    public void Resume() => _pause = false;

    public void OnDisconnectedGameServer() => Pause();

    public void OnReconnectedGameServer() => Resume();

    public void SetLabelFromExternal(string msg) => _labelMessage.Show(msg);

    public override void update(float elapsed_time)
    {
        if (_timeOver || _pause)
            return;
        if (Loading.Instance?.NowLoading() == true)
        {
            // After a lost connection the hero lies where it fell, and its player still has to choose.
            if (Here?.AutoReconnEnterZone != true)
                Dismiss();
            return;
        }
        if (_reservedInfo.BtnTypeNormal == DisplayInfo.NoCountdown)
            return;

        // SecondsLeft is never below 0, so -1 forces the label to be written on the first pass.
        // After that it is rewritten when the whole second changes: from 58.9 to 58.7 nothing
        // happens, from 58.1 to 57.9 it does.
        var shown = _TotalElapsedTime > 0 ? SecondsLeft() : -1;
        _TotalElapsedTime += elapsed_time;
        if (SecondsLeft() != shown)
            ShowCountdown();
        if (_TotalElapsedTime < _autoReviveTime)
            return;

        // Set before the choice, because ChooseNormal passes the flag to the callback, and so that
        // no later update chooses again.
        _timeOver = true;
        if (Logic.Map.IsEnemyAllianceMap())
            ReturnToAlliance();
        else
            ChooseNormal();
        Dismiss();
    }

    protected override void OnCreate()
    {
        GetComponent<Panel>()?.Alpha = 0;
        HookChoices();
        ShowHint();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Manager.RecalculatePanelDepth(SceneObject);
        Transform.SetLocalPositionZ(PANEL_Z_POS);
        // In a cutscene the screen waits out of view with its clock stopped; it takes both Resume
        // and Show to bring it back.
        if (InCutscene)
        {
            Pause();
            Hide();
        }
        // With the clock paused, update does not write the labels, so they get a placeholder for
        // the seconds here.
        if (
            Here?.getGameMode() is GameMode.RVR or GameMode.Arena
            && Network.Interface.client<Network.IGame>().IsTryReconnecting()
        )
        {
            Pause();
            m_labelTimer.Text = T_HUD_DEATH_GIVE_UP_IN.Text(Formats.None);
            m_labelReviveTimer.Text = T_HUD_DEATH_RETURN_IN.Text(Formats.None);
        }
    }

    private static void Dismiss() => Manager.Instance.DestroyHeroDieAndReviveUI();

    private static string BeyondLossOf(Hero.ReviveQuestionInfo offer)
    {
        switch (offer.DecreasedBeyondExpType)
        {
            case Shared.DecreasedBeyondExpType.None:
                return T_HUD_DEATH_NO_LOSS.Text();
            case Shared.DecreasedBeyondExpType.Protect:
                return T_HUD_DEATH_PROTECTED.Text(offer.BeyondExpProtectCount);
            case Shared.DecreasedBeyondExpType.Exp:
                return T_HUD_DEATH_LOST_EXP.Text();
            case Shared.DecreasedBeyondExpType.Level:
                return T_HUD_DEATH_LOST_LEVEL.Text();
            default:
                Logger.error(
                    "DecreasedBeyondExpType이 Enum 정의에 속하지 않습니다. Type : {0}",
                    offer.DecreasedBeyondExpType
                );
                return "";
        }
    }

    /// <summary>
    /// The cast cuts off the fraction: 59.5 seconds left read as 59, and the last second reads as
    /// 0.
    /// </summary>
    private int SecondsLeft() => (int)Math.Max(0, _autoReviveTime - _TotalElapsedTime);

    private void ShowKiller()
    {
        m_labelKiller.Text = string.IsNullOrEmpty(Logic.Combat.WhoKilledMe)
            ? T_HUD_DEATH_NO_KILLER.Text()
            : T_HUD_DEATH_KILLER.Text(Logic.Combat.WhoKilledMe);
        // Emptied once shown, so that a later death without a known killer does not show this
        // name. A second SetDisplayInfo for the same death would therefore show no killer.
        Logic.Combat.WhoKilledMe = "";
        if (ModeType != GameMode.Type.Arena)
            return;

        m_labelTitleFrame.Height /= 2;
        AlphaTween.Begin(_titleLabelRoot, ArenaTitleFadeSeconds, 0).Delay = ArenaTitleSeconds;
    }

    private void ShowLosses()
    {
        // Without a hero the offer is null and the comparisons come out false: no text, and no
        // group for war points.
        var offer = MyHero?.questionInfo_Revive;
        _beyondExpDownMessage.Text =
            offer is { } terms && MyHero?.getLevel() >= Logic.Heroes.TopOrdinaryLevel ? BeyondLossOf(terms) : "";
        _lossWarPointGroup.SetActive(offer?.LossWarPoint > 0);
        _lossWarPointMessage.Text = $"-{Formats.Grouped(offer?.LossWarPoint ?? 0)}";
    }

    private void ShowHint()
    {
        if (ModeType == GameMode.Type.MultiRaid)
        {
            // The hint's line will name the party member who is watched.
            _msgRoot.SetActive(false);
            _spriteIcon.SetShown(false);
            _labelMessage.SetShown(false);
            return;
        }

        var isMatch =
            ModeType
            is GameMode.Type.RVROccupy
                or GameMode.Type.PVP_Single
                or GameMode.Type.PVP_Multi
                or GameMode.Type.Arena
                or GameMode.Type.HeadBattle;
        // A match offers no hints. The empty list makes Random return null, as does a list where
        // no condition holds, and the guide is hidden.
        var hints = isMatch ? [] : GrowthHint.All.Where(hint => hint.CheckCondition()).ToArray();
        var chosen = hints.Random();
        _objGuide.SetActive(chosen is not null);
        if (chosen is not null)
            (_spriteIcon.SpriteName, _labelMessage.Text) = (chosen.GetIconName(), chosen.GetTextID().Text());
    }

    private void ShowCountdown()
    {
        // Modes that are not listed show no timer, yet update still counts and chooses when the
        // time is up.
        var (label, text) = ModeType switch
        {
            GameMode.Type.Dungeon_Single or GameMode.Type.Dungeon_Elite => (m_labelTimer, T_HUD_DEATH_GIVE_UP_IN),
            GameMode.Type.Arena => (m_labelReviveTimer, T_HUD_DEATH_RETURN_IN),
            GameMode.Type.Field
            or GameMode.Type.RVROccupyTutorial
            or GameMode.Type.RVROccupy
            or GameMode.Type.GuildTerritory
            or GameMode.Type.HeadBattle => (m_labelTimer, T_HUD_DEATH_REVIVE_IN),
            _ => (null, T_COMMON_NONE),
        };
        m_labelTimer.SetShown(label == m_labelTimer);
        m_labelReviveTimer.SetShown(label == m_labelReviveTimer);
        label?.Text = text.Text(SecondsLeft());
    }

    /// <summary>What the server offers after a death.</summary>
    public struct DisplayInfo
    {
        /// <summary>
        /// These values are compared for equality, not combined as flags. A DisplayInfo that was
        /// never filled in has 0, which lets the clock run.
        /// </summary>
        public const int NoNormalChoice = 0;
        public const int Revive = 1;
        public const int GiveUp = 2;
        public const int NoCountdown = 4;

        /// <summary>One of the constants above.</summary>
        public int BtnTypeNormal;
        public bool BtnActiveImmediately;
        public float AutoReviveTimeSec;
        public int HaveReviveCurrentAmount;
        public int ReviveCost;
    }
}
