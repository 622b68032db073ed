/*
 * Frames the battle map and offers one way out for several inputs. OnStart registers for the back
 * key and gives OnTouchEscapeKey to the exit button and the main menu as well, so all three act
 * alike. The scores, the score container and the leader's cool-down are set from outside.
 */
namespace ZV.UI;

/// <summary>The frame around the occupation battle's map, with both realms' scores and the way out.</summary>
public sealed class WigRvRMiniMap_Occupy : Widget, IEscapeKeyListener
{
    private const string OwnBar = "gauge_bar_3";
    private const string EnemyBar = "gauge_bar_2";

    private Label _labelVerereScore = null!;
    private Label _labelZivaradiScore = null!;
    private Sprite _forgroundVerere = null!;
    private Sprite _forgroundZivaradi = null!;
    private ProgressBar _slderVerere = null!;
    private ProgressBar _slderZivaradi = null!;
    private Transform _minimapRoot = null!;
    private SceneObject _menuButton = null!;
    private SceneObject _exitButton = null!;
    private SceneObject _openWinRVRButton = null!;
    private SceneObject _scoreContainer = null!;
    private Sprite _leaderOrderCooltime = null!;
    private EscapeListenerInfo? _escapeInfo;

    public Transform GetMinimapRootTransform() => _minimapRoot;

    public void EnableLeaderOrder(bool enable) => _leaderOrderCooltime.SetShown(enable);

    /// <summary>
    /// The sprite's visibility is the only record of this state, so hiding the sprite in some other
    /// way would change the answer.
    /// </summary>
    public bool IsActiveLeaderOrder() => _leaderOrderCooltime.IsShown();

    /// <param name="ratio">The share of the cool-down that is left.</param>
    public void LeaderCooltimeUpdate(float ratio) => _leaderOrderCooltime.FillAmount = 1 - ratio;

    public void SetActiveScoreContianer(bool active) => _scoreContainer.SetActive(active);

    public void SetActiveWindowOpenBtn(bool active) => _openWinRVRButton.SetActive(active);

    public void SetScore(FactionGroupType realm, int current, int maximum)
    {
        // FGT_PC_1 uses the Verere widgets and any other realm the Zivaradi ones.
        var (label, bar) =
            realm == FactionGroupType.FGT_PC_1
                ? (_labelVerereScore, _slderVerere)
                : (_labelZivaradiScore, _slderZivaradi);
        PvpLook.ShowScore(label, bar, current, maximum);
    }

    public void OnTouchEscapeKey()
    {
        // A real battle asks before leaving, with a text of its own for a guild battle. The
        // tutorial uses the ordinary exit from the map, but not during a conversation; in other
        // modes nothing happens.
        if (ModeType == GameMode.Type.RVROccupy)
            Prompts.Ask(
                T_COMMON_NOTICE,
                Me.GuildWarContainer.IsGuildOccupyMode ? T_HUD_LEAVE_GUILD_BATTLE : T_HUD_LEAVE_OCCUPATION,
                Logic.RVROccupy.LeaveOccupy
            );
        else if (ModeType == GameMode.Type.RVROccupyTutorial && !Hud.IsTalking)
            Logic.Map.CheckAndExitWorld(true, null);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The registration is kept so that OnDestroy can release it.
        _escapeInfo = BackKey.Listen(this);
        _menuButton.OnTap(Hud.OpenMenu);
        _exitButton.OnTap(OnTouchEscapeKey);
        // The bar sprites are chosen once, right after this, from the player's team, so the own
        // realm has the same look on either side.
        _openWinRVRButton.OnTap(OpenWarWindow);
        (_forgroundVerere.SpriteName, _forgroundZivaradi.SpriteName) = Me.IsTeamA
            ? (OwnBar, EnemyBar)
            : (EnemyBar, OwnBar);
        WigMainMenu.ExitClickAction = OnTouchEscapeKey;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }

    private static void OpenWarWindow()
    {
        // The button has no effect in the tutorial, which has a mode type of its own.
        if (ModeType == GameMode.Type.RVROccupy)
            Logic.RVROccupy.OpenRVRWindow();
    }
}
