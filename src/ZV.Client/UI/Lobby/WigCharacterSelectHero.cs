/*
 * Holds the lobby's main page together: SelectHero marks a class slot and then shows either the
 * hero's summary or the description of the class, with the buttons that fit. Init shows the page,
 * asks for the server name and sets up the slots from Me.CurrentHeroList; since that clears the
 * marks, SelectHero has to follow it. Taps leave through static callbacks.
 */
using ZV.Network;

namespace ZV.UI;

/// <summary>The lobby's main page: the four classes, and the selected hero or class.</summary>
public sealed class WigCharacterSelectHero : Widget
{
    private WigCharacterClassInfo _wigCharacterClassInfo = null!;
    private WigCharacterSelectHeroInfo _wigCharacterSelectHeroInfo = null!;
    private WigCharacterHeroSlot _wigCharacterHeroSlot = null!;
    private WigSimpleOption _wigSimpleOption = null!;
    private Label _lblServerName = null!;
    private SceneObject _realmBadge = null!;
    private Picture _imgAlliance = null!;
    private Label _lblAlliance = null!;
    private SceneObject _recommendGroup = null!;
    private SceneObject _btnBack = null!;
    private SceneObject _btnShapeChange = null!;
    private SceneObject _btnNameChange = null!;
    private SceneObject _btnOption = null!;
    private SceneObject _btnDelete = null!;
    private SceneObject _btnLogout = null!;
    private Grid _grid = null!;
    private SceneObject _eventPopup = null!;
    private SceneObject _btnEventPopupConfirm = null!;

    /// <summary>
    /// These are read at the tap, so they may be set after the page was created, and a button whose
    /// callback is null does nothing.
    /// </summary>
    public static Action? OnClickBackCallback { get; set; }
    public static Action? OnClickShapeChangeCallback { get; set; }
    public static Action? OnClickNameChangeCallback { get; set; }
    public static Action? OnClickDeleteCallback { get; set; }

    public void Init()
    {
        this.SetShown(true);
        _SetServerName();
        SetRecommendIcon();
        _wigCharacterHeroSlot.Init(Me.CurrentHeroList);
    }

    public void SelectHero(
        _ID_Hero hero_id,
        GameState_Character.State state,
        GameState_Character.HeroChangeData? heroChangeData
    )
    {
        _wigCharacterHeroSlot.SelectSlot(hero_id);
        // During creation only the slot's mark moves; the panels and buttons below stay as they
        // were.
        if (state == GameState_Character.State.Creation)
            return;

        // Only the opened state looks for a hero. Any other state, or a class without an entry,
        // gives null and leads to the class description.
        var hero = state == GameState_Character.State.Select_Opened ? HeroEntryOf((int)hero_id) : null;
        // Changing shape or name takes both a hero and the matching flag, so null change data
        // hides these two buttons, while deleting needs only the hero.
        _btnShapeChange.SetActive(hero is not null && heroChangeData is { IsOwnerShapeDataChange: true });
        _btnNameChange.SetActive(hero is not null && heroChangeData is { IsOwnerHeroNameChange: true });
        _btnDelete.SetActive(hero is not null);
        // Runs after the buttons are switched, so that the grid is laid out for those now visible.
        _grid.Reposition();
        if (hero is null)
        {
            _wigCharacterClassInfo.Init(hero_id);
            _wigCharacterSelectHeroInfo.Hide();
            return;
        }

        // The two levels count as one: level 60 with 5 beyond is shown as 65. The progress is
        // worked out from the same sum.
        var level = hero.Level + hero.BeyondLevel;
        var progress = Logic.LevelProgress.At(level, hero.Exp, hero.BeyondExp, Me.AwakenData.AwakenExp);
        _wigCharacterClassInfo.Hide();
        _wigCharacterSelectHeroInfo.Init(
            hero_id,
            level,
            Me.AwakenData.AwakenLevel,
            hero.HeroName,
            (float)progress.Share,
            hero.BattlePower,
            Names.Map(hero.LastZoneZParamID),
            heroChangeData is { IsRequireOwnerHeroNameChange: true },
            hero.SecondClassID
        );
    }

    /// <summary>
    /// Shown only while the account has a realm but no hero. Ruling out None matters, because
    /// otherwise a missing recommendation would match a missing realm.
    /// </summary>
    public void SetRecommendIcon() =>
        _recommendGroup.SetActive(
            Me is { CurrentHeroList.Count: 0, CurrentAlliance: not AllianceType.None }
                && WigCharacterSelectAlliance.recommendAlliance == Me.CurrentAlliance
        );

    /// <summary>
    /// The title and crest are set even when the badge is hidden, so they follow the current realm
    /// in both cases.
    /// </summary>
    public void SetAlliance(bool visible)
    {
        _realmBadge.SetActive(visible);
        _lblAlliance.Text = Me.CurrentAlliance.Title;
        _imgAlliance.ShowCrest(Me.CurrentAlliance);
    }

    public void ShowEventPopup()
    {
        _eventPopup.SetActive(true);
        // The escape key does the same as the confirm button while the popup is open, and
        // CloseEventPopup gives the key up again.
        CharacterSelectUI.OnTouchEscapeKey = CloseEventPopup;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnBack.OnTap(() => OnClickBackCallback?.Invoke());
        _btnShapeChange.OnTap(() => OnClickShapeChangeCallback?.Invoke(), offset: false);
        _btnNameChange.OnTap(() => OnClickNameChangeCallback?.Invoke(), offset: false);
        _btnDelete.OnTap(() => OnClickDeleteCallback?.Invoke(), offset: false);
        // Unlike the callbacks above, this binds to the option window right here, so
        // _wigSimpleOption has to be assigned by now.
        _btnOption.OnTap(_wigSimpleOption.Open);
        _btnEventPopupConfirm.OnTap(CloseEventPopup);
        _btnLogout.OnTap(WigAccountOptions.AskToLogOut);
    }

    private void CloseEventPopup()
    {
        _eventPopup.SetActive(false);
        CharacterSelectUI.OnTouchEscapeKey = null;
    }

    private void _SetServerName() =>
        Interface
            .sender<ILoginSender>()
            .ReqGetServerGroupInfos(
                Main.LoginAuthKey,
                answer =>
                {
                    // The chosen group is read when the answer arrives; without one the label
                    // keeps its text. The answer's entry with the same ID is preferred, and the
                    // stored group serves if the list is null or lacks it. The label may be gone
                    // by then, hence OrNull.
                    if (WigCharacterSelectAlliance.SelectSererGroupData is { } chosen)
                        _lblServerName
                            .OrNull()
                            ?.Text = ServerGroups.NameOf(
                                answer.ServerGroupList?.Find(group => group.ID == chosen.ID) ?? chosen
                            );
                }
            );
}
