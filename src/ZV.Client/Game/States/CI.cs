using ZV.UI;

namespace ZV;

/// <summary>Whether the first logo is showing, or is over.</summary>
public enum CI_State
{
    Zorvanel_CI,
    Ombrel_CI,
}

/// <summary>Plays the logos one after another. The scene's tweens call it as they finish.</summary>
public sealed class CI : Behaviour
{
    public const string GameObjectName = "CI";

    public SceneObject startBG = null!;
    public Tween bgTweener = null!;
    public List<Tween> ciList = [];

    private int _index;
    private CI_State _ci_state;

    [Runtime]
    private MessageBox? _messageBoxObj;

    [Runtime]
    private Tween? _current;

    public CI_State GetCIState() => _ci_state;

    public void _startCI() => _tweenFinished0();

    /// <summary>The opening background is over.</summary>
    public void _tweenFinished0()
    {
        _ci_state = CI_State.Zorvanel_CI;
        startBG.SetActive(false);
        bgTweener.SetShown(true);
        ShowLogo();
    }

    /// <summary>A logo is over.</summary>
    public void _tweenFinished1()
    {
        _ci_state = CI_State.Ombrel_CI;
        ciList[_index++].SetShown(false);
        if (_index < ciList.Count)
            ShowLogo();
        else
            bgTweener.Enabled = true;
    }

    /// <summary>The closing background is over.</summary>
    public void _tweenFinished2() => GameStateManager.Instance.changeState(GameState.Type.Prepare);

    public void ActionTouchEscape()
    {
        if (_messageBoxObj != null)
            return;

        _current?.Enabled = false;
        _messageBoxObj = PreBundleBox.Show(Transform, "Info", "앱을 종료합니다.");
        _messageBoxObj.setButtonInfo(MessageBox.ButtonType._1, Application.Quit);
    }

    protected override void OnCreate() => ciList.ForEach(logo => logo.SetShown(false));

    private void ShowLogo()
    {
        _current = ciList[_index];
        _current.SetShown(true);
    }
}
