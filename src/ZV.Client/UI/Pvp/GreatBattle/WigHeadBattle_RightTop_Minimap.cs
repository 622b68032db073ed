/*
 * Wires the buttons in the corner of a great battle and gives out the minimap's parent. The exit
 * button, the back key and the main menu's exit all lead to OnTouchEscapeKey, which asks before it
 * returns the player to the field. OnStart claims the back key and the static ExitClickAction, and
 * OnDestroy gives both up.
 */
namespace ZV.UI;

/// <summary>The great battle's corner of the display: the minimap's place, and the buttons above it.</summary>
public sealed class WigHeadBattle_RightTop_Minimap : Widget, IEscapeKeyListener
{
    private Transform _minimapRoot = null!;
    private SceneObject _menuButton = null!;
    private SceneObject _exitButton = null!;
    private SceneObject _openWinStateButton = null!;
    private EscapeListenerInfo? _escapeInfo;

    public Transform GetMinimapRootTransform() => _minimapRoot;

    public void OnTouchEscapeKey() =>
        Prompts.Ask(
            T_COMMON_NOTICE,
            T_MB_MESSAGE_ASKEXITRVRGREATBATTLE,
            () =>
            {
                Logic.Map.ReturnToLastField();
                BackKey.Release(ref _escapeInfo);
            }
        );

    protected override void OnStart()
    {
        base.OnStart();
        _menuButton.OnTap(Hud.OpenMenu);
        _exitButton.OnTap(OnTouchEscapeKey);
        _openWinStateButton.OnTap(OpenStateWindow);
        _escapeInfo = BackKey.Listen(this);
        WigMainMenu.ExitClickAction = OnTouchEscapeKey;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
        // Delegates are equal when target and method match, so an action set by another object is
        // left alone.
        if (WigMainMenu.ExitClickAction == OnTouchEscapeKey)
            WigMainMenu.ExitClickAction = null;
    }

    private static void OpenStateWindow()
    {
        if (ModeType == GameMode.Type.HeadBattle)
            Logic.HeadBattle.Open_Battle_State_Window();
    }
}
