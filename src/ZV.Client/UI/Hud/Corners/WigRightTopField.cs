/*
 * Wires the corner's buttons to their windows and keeps the badges and the button grid in step
 * with the game's state. OnCreate stores this widget's methods in Logic.RefreshUI and subscribes
 * to BadgeManager, so badge and button changes are pushed in from outside. OnStart then applies
 * the state that exists already, since a push reports just later changes. OnDestroy ends the
 * BadgeManager subscription and gives back the back key registration taken in OnCreate.
 */
namespace ZV.UI;

/// <summary>The top right corner outside dungeons: the menu and the shortcuts beside it.</summary>
public sealed class WigRightTopField : Widget, IEscapeKeyListener
{
    private SceneObject _buttonMainMenu = null!;
    private SceneObject _buttonContentsView = null!;
    private SceneObject _buttonMail = null!;
    private SceneObject _buttonCashShop = null!;
    private SceneObject _buttonBag = null!;
    private SceneObject _buttonDungeon = null!;
    private SceneObject _buttonRestoreBeyondExp = null!;
    private BadgeItem _badgeMainMenu = null!;
    private BadgeItem _badgeMail = null!;
    private BadgeItem _badgeContentsNavi = null!;
    private Grid _buttonGrid = null!;
    private EscapeListenerInfo? _escapeInfo;

    public void SetMainBadge(BadgeState state) => _badgeMainMenu.OrNull()?.SetBadge(state);

    public void SetMailBadge(BadgeState state) => _badgeMail.OrNull()?.SetBadge(state);

    public void SetContentsNaviBadge(BadgeState state) => _badgeContentsNavi.OrNull()?.SetBadge(state);

    public void SetRestoreBeyondExpButtonState(bool shown) =>
        Hud.ShowButton(_buttonGrid, _buttonRestoreBeyondExp, shown);

    public void ShowHideContentsNaviBtn(bool shown) => Hud.ShowButton(_buttonGrid, _buttonContentsView, shown);

    /// <summary>
    /// Null means that no event is running and turns the badge off, because data?.Active is then
    /// null and null == true is false. An event whose type lies outside the range leaves the badge
    /// as it was. The range test relies on the declared order of ProbControlType.
    /// </summary>
    public void _Action_EventProbChange(BadgeManager.EventProbData? data)
    {
        if (
            data is null
            || data.EventType
                is >= ProbControlType.ProbControlType_EnchantItem_1
                    and <= ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_3
        )
            _badgeMainMenu.SetActiveEventProbBadge(data?.Active == true);
    }

    public void OnTouchEscapeKey() => OnTouchBackButton();

    public override bool OnTouchBackButton()
    {
        // During a talk the press is turned down with false and the exit check is not started.
        // OnTouchEscapeKey goes the same way but drops the result.
        if (Hud.IsTalking)
            return false;

        Logic.Map.CheckAndExitWorld(false, null);
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _escapeInfo = BackKey.Listen(this);
        Logic.RefreshUI.MainMenuBadge = SetMainBadge;
        Logic.RefreshUI.MailBadge = SetMailBadge;
        Logic.RefreshUI.ContentsNaviBadge = SetContentsNaviBadge;
        Logic.RefreshUI.SetBeyondExpButtonState = SetRestoreBeyondExpButtonState;
        BadgeManager.Action_EventProb_Change += _Action_EventProbChange;
        ShowHideContentsNaviBtn(!Me.ContentsNaviContainer.AllCompleted);

        _buttonMainMenu.OnTap(Hud.OpenMenu);
        _buttonContentsView.OnTap(() => WorldScreen.Open(WinID.ContentsNavi));
        _buttonMail.OnTap(() => WorldScreen.Menu?.OpenMainMenu(WinID.Mail, 0));
        _buttonCashShop.OnTap(() => WorldScreen.Menu?.OpenMainMenu(WinID.Shop, Logic.Shop.PremiumWindowID));
        _buttonBag.OnTap(() => WorldScreen.Open(WinID.Bag, opened: Logic.Items.OnOpenBagWindowTab));
        _buttonDungeon.OnTap(() => WorldScreen.Open(WinID.DungeonSelectAdventure));
        // The window is opened by the callback handed to the request, not by the tap itself.
        _buttonRestoreBeyondExp.OnTap(() =>
            Me.Req_RestoreBeyondExpList(() => WorldScreen.Open(WinID.RestoreBeyondExp))
        );
    }

    protected override void OnStart()
    {
        base.OnStart();
        // With no running event FirstOrDefault gives null, which the handler takes as the order to
        // switch the badge off.
        _Action_EventProbChange(WigMainMenu.RunningProbEvents().FirstOrDefault());
        // The list pattern needs at least one element, so a null or an empty list hides the
        // button.
        SetRestoreBeyondExpButtonState(Me.CurrentHeroRestoreBeyondExpDataList is [_, ..]);
        Hud.ShowButton(_buttonGrid, _buttonDungeon, ModeType != GameMode.Type.OutLawField);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BadgeManager.Action_EventProb_Change -= _Action_EventProbChange;
        BackKey.Release(ref _escapeInfo);
    }
}
