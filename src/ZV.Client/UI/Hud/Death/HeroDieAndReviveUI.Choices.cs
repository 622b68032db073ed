/*
 * Decides which ways back to life the death screen offers and carries out the one that is picked.
 * HookChoices ties the taps to the buttons when the screen is created; _OnActiveButtons later
 * shows some of them, going by the game mode and _reservedInfo, so SetDisplayInfo has to have run
 * by then. The free choices end in the _actionDontRevive callback, the paid one in a request
 * through Logic.Heroes, and the way home in a quest. When the countdown runs out, update calls
 * ChooseNormal or ReturnToAlliance as well, so neither may count on a tap.
 */
namespace ZV.UI;

// The ways back to life, with their prices.
public sealed partial class HeroDieAndReviveUI
{
    private const float ArenaShadeAlpha = 0.3f;

    private SceneObject m_btnNormalRevive = null!;
    private SceneObject m_btnDungeonGiveup = null!;
    private SceneObject m_btnImmediatelyRevive = null!;
    private SceneObject m_btnOpenWinRVR = null!;
    private SceneObject m_btnRoleSelect = null!;
    private SceneObject m_btnShowDungeonResult = null!;
    private SceneObject m_btnReturnOurAlliance = null!;
    private SceneObject m_btnShowDeathCam = null!;
    private Grid _gridButtons = null!;
    private Label m_reviveCost = null!;
    private Label m_MultiRaidReviveCount = null!;
    private Label m_normalReviveDesc = null!;
    private Sprite _blackShild = null!;
    private SceneObject _buttonRoot = null!;
    private SceneObject _objDisableRevevie = null!;
    private SceneObject _objnormalRevevie = null!;

    private ButtonHandler PaidButton => m_btnImmediatelyRevive.GetOrAddComponent<ButtonHandler>();

    /// <summary>
    /// The price counts as at least 1: with a ReviveCost of 0 and nothing in hand the result is
    /// false, with 1 in hand it is true.
    /// </summary>
    public bool _CheckReviveCost() => _reservedInfo.HaveReviveCurrentAmount >= Math.Max(1, _reservedInfo.ReviveCost);

    /// <summary>Offers the choices of the mode. The layout calls it once the screen has faded in.</summary>
    public void _OnActiveButtons()
    {
        var mode = ModeType;
        m_reviveCost.Text = $"x{Formats.Grouped(_reservedInfo.ReviveCost)}";
        PaidButton.SetExceptionWidget(m_reviveCost);
        if (!_CheckReviveCost())
        {
            PaidButton.SetUsable(false, why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY);
            m_reviveCost.Color = Formats.MetColor(false);
        }
        m_normalReviveDesc.Text = (
            mode switch
            {
                GameMode.Type.MultiRaid => T_HUD_DEATH_RAID_ENTRANCE,
                GameMode.Type.Dungeon_Guild => T_HUD_DEATH_GUILD_ENTRANCE,
                _ => T_HUD_DEATH_SAFE_PLACE,
            }
        ).Text();

        var isRaid = mode is GameMode.Type.MultiRaid or GameMode.Type.Dungeon_Guild;
        var isRealmBattle = mode is GameMode.Type.RVROccupy or GameMode.Type.HeadBattle;
        var isAbroad = mode == GameMode.Type.Field && !Logic.Map.IsOurAllianceMap();
        var normal = _reservedInfo.BtnTypeNormal;
        // A raid shows this button whatever the offer says, as && binds before ||. Elsewhere a
        // Revive offer is dropped abroad and in realm battles: on a Field map that is not our
        // alliance's, the return button takes its place.
        m_btnNormalRevive.SetActive(isRaid || normal == DisplayInfo.Revive && !isAbroad && !isRealmBattle);
        m_btnDungeonGiveup.SetActive(normal == DisplayInfo.GiveUp);
        m_btnImmediatelyRevive.SetActive(isRaid || _reservedInfo.BtnActiveImmediately && !isRealmBattle);
        m_btnShowDungeonResult.SetActive(normal == DisplayInfo.NoNormalChoice && !_reservedInfo.BtnActiveImmediately);
        m_btnReturnOurAlliance.SetActive(isAbroad);
        m_btnOpenWinRVR.SetActive(isRealmBattle);
        m_btnRoleSelect.SetActive(mode == GameMode.Type.RVROccupy);
        m_btnShowDeathCam.SetActive(
            mode == GameMode.Type.MultiRaid && Me.PartyDataContainer.GetMemberDataList().Count > 0
        );

        _buttonRoot.SetActive(mode != GameMode.Type.Arena);
        _msgRoot.SetActive(mode == GameMode.Type.Arena);
        if (mode == GameMode.Type.Arena)
            _blackShild.Alpha = ArenaShadeAlpha;
        if (isRaid)
            CountPaidRevivals();
        // Comes after the SetActive calls, so that the grid lays out the final set of buttons.
        _gridButtons.Reposition();
    }

    /// <summary>
    /// Null when the table has no such dungeon, since null minus a number is null. A
    /// ReviveCash_Count of 3 with 1 used gives 2; more used than allowed gives a negative number,
    /// which the callers treat like 0.
    /// </summary>
    private static int? RevivalsLeft(int? dungeonID, int used) =>
        Design.GetData_DungeonInfo(dungeonID ?? 0)?.ReviveCash_Count - used;

    /// <summary>
    /// Handles the same two modes as isRealmBattle in _OnActiveButtons, which shows the button; a
    /// mode added there needs a branch here.
    /// </summary>
    private static void OpenBattleStatus()
    {
        if (ModeType == GameMode.Type.HeadBattle)
            Logic.HeadBattle.Open_Battle_State_Window();
        else if (ModeType == GameMode.Type.RVROccupy)
            Logic.RVROccupy.OpenRVRWindow();
        else
            Logger.error("전투현황창 열려는데 알수없는 게임모드 세팅됨, {0}", ModeType);
    }

    private static void OpenRoles()
    {
        if (ModeType == GameMode.Type.RVROccupy)
            Mode<GameMode.RVROccupy>()?.OpenRolePopup();
        else
            Logger.error("역할선택창 열려는데 알수없는 게임모드 세팅됨, {0}", ModeType);
    }

    private void HookChoices()
    {
        m_btnNormalRevive.OnTap(ChooseNormal);
        m_btnDungeonGiveup.OnTap(ChooseNormal);
        m_btnImmediatelyRevive.OnTap(ChoosePaid);
        m_btnOpenWinRVR.OnTap(OpenBattleStatus);
        m_btnRoleSelect.OnTap(OpenRoles);
        m_btnShowDungeonResult.OnTap(ChooseResult);
        m_btnReturnOurAlliance.OnTap(ReturnToAlliance);
        m_btnShowDeathCam.OnTap(WatchPartyMember);
    }

    private void CountPaidRevivals()
    {
        if (Mode<GameMode.MultiRaid>() is { } raid)
        {
            // A raid that is not bound has no known count: left is null but usedUp stays false, so
            // the button can be used and just the number is hidden. Once bound, null counts as
            // used up, like 0, because "is not > 0" holds for both.
            var left = raid.IsBinded
                ? RevivalsLeft(Logic.MultiRaid.CurrentPairIDInfo.DungeonID, raid.ReviveCount)
                : null;
            ShowPaidRevivals(left, usedUp: raid.IsBinded && left is not > 0);
        }
        else if (Mode<GameMode.Dungeon_Guild>() is { } dungeon)
        {
            var left = RevivalsLeft(Logic.GuildDungeon.CurrentPairIDInfo.DungeonID, dungeon.ReviveCount);
            ShowPaidRevivals(left, usedUp: left is not > 0);
        }
        else
        {
            Logger.error(
                ModeType == GameMode.Type.MultiRaid
                    ? "멀티레이드에서 부활ui 버튼 처리하려는데 게임모드 자체가 null이다"
                    : "길드 던전에서 부활ui 버튼 처리하려는데 게임모드 자체가 null이다"
            );
        }
    }

    /// <summary>
    /// Sets the button by the revivals left alone, replacing what _OnActiveButtons set for the
    /// price. The price merely colours the cost here, and ChoosePaid checks it again on the tap.
    /// </summary>
    private void ShowPaidRevivals(int? left, bool usedUp)
    {
        m_MultiRaidReviveCount.Text = T_HUD_DEATH_REVIVALS_LEFT.Text(left);
        m_MultiRaidReviveCount.SetShown(left > 0);
        _objDisableRevevie.ShowInsteadOf(_objnormalRevevie, usedUp);
        PaidButton.SetUsable(!usedUp, why: T_REFUSED_NO_REVIVAL);
        if (!_CheckReviveCost())
            m_reviveCost.Color = Formats.MetColor(false);
    }

    /// <summary>
    /// Does not close the screen: after a timeout update does that, and after a tap it stays open
    /// unless the callback closes it. The callback gets true for a timeout, as update sets
    /// _timeOver first.
    /// </summary>
    private void ChooseNormal()
    {
        AutoPlay?.StopAll(false);
        _actionDontRevive?.Invoke(_timeOver);
    }

    private void ChoosePaid()
    {
        if (!_CheckReviveCost())
        {
            Logic.Heroes.PopupDiaIsEnough();
            return;
        }
        MyHero?.RequestingRevive = true;
        Logic.Heroes.RequestRevivalHero(true);
        Dismiss();
    }

    private void ChooseResult()
    {
        _actionDontRevive?.Invoke(_timeOver);
        Dismiss();
    }

    // Without a quest that leads back, the hero revives as usual rather than stay dead.
    private void ReturnToAlliance()
    {
        if (
            Me
                .QuestContainer.GetQuestList()
                .Find(quest => quest.GetTargetMoveType() == QuestMoveType.UIPortal && quest.IsOnTargetMap)
            is not { } invasion
        )
        {
            ChooseNormal();
            return;
        }
        Logic.Quest.Req_QuestReturnZone(invasion.GetSimpleInfo());
        Dismiss();
    }

    private void WatchPartyMember()
    {
        if (MyHero is not { } me || !me.isCorpse())
        {
            Logger.error("@@부활 ui에서 파티원 찾으려는데 내가 시체가 아니다. 데드맨워킹이다 isCorpse :  {0}", false);
            return;
        }
        // Cleared before the list is checked, so with an empty party the line stays blank.
        _labelMessage.Text = "";
        var members = Me.PartyDataContainer.GetMemberDataList();
        if (members.Count == 0)
            return;

        // OfType drops the nulls, so members without a living hero fall out. If nobody is left,
        // Random gives null and the camera goes to the player's own hero.
        var living = members
            .Select(member => UnitManager.Instance.getHero(member.heroIdx).Living())
            .OfType<Hero>()
            .ToArray();
        var watched = living.Random() ?? me;
        SetLabelFromExternal($"{T_CAMERA_WATCHING.Text()}:{watched.Name}");
        CameraAnchor.Instance.setFollowTarget(new HeroRef(watched), true);
        CameraAnchor.Instance.setDofHeroFocus(watched);
    }
}
