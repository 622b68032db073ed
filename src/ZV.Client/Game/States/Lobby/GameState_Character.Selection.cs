/*
 * Handles the choice of a hero or class and the request that leads into the world.
 * _clickedHeroSlot sets the selection, the displayed model, the camera and the action button, and
 * locks further clicks until _SelectAniElapsed releases them. _clickedAction then acts on _state:
 * an owned hero goes to _enterWorld, a class without one to the creation screen. _enterWorld asks
 * for the game server, and OnGameServerInfo either stores the addresses and reserves the world
 * state or shows the refusal and unlocks the buttons.
 */
using Shared;
using SharedWeb;
using ZV.Network;
using ZV.UI;

namespace ZV;

// Choosing a hero or a class, and entering the world.
public sealed partial class GameState_Character
{
    private _ID_Hero _selected_hero_id;

    /// <summary>0 while a class without a hero is selected.</summary>
    private long _selected_hero_idx;

    /// <summary>The hero last played or created, on which the lobby opens.</summary>
    private long _lastest_selected_hero_idx;
    private bool _req_server_info_timeout_flag;

    private static int BattlePowerOf(HeroSimpleData2 hero)
    {
        UnitStat.initCorrectionData();
        var stats = new UnitStat();
        stats.setup(1, (_ID_BaseStat)(Design.GetData_Hero(hero.ZParamID)?.BaseStatID ?? 0), true);
        List<OptionSkillData> optionSkills = [.. hero.EquippedItemList.SelectMany(item => item.OptionSkillDataList)];
        // The call's own result is not used: the power is read from stats afterwards. Levels are
        // summed, so level 60 with 5 beyond counts as 65.
        BattlePower.CalculateBattlePower(
            (_ID_Hero)hero.ZParamID,
            hero.Level + hero.BeyondLevel,
            stats,
            optionSkills,
            hero.EquippedItemList
        );
        return (int)stats.getStat(STAT_BattlePower);
    }

    private void _OnModeChangedHeroSelect()
    {
        // The last played hero may be deleted or belong to another account. The first hero takes
        // its place, and an account without heroes gets the Warrior class.
        var hero =
            Me.CurrentHeroList.Find(own => own.HIDX == _lastest_selected_hero_idx)
            ?? Me.CurrentHeroList.FirstOrDefault();
        var heroID = (_ID_Hero?)hero?.ZParamID ?? _ID_Hero.H_Warrior;

        // The lock is for clicks. If it held back this choice, the panel and the stage would show different heroes.
        ClickLock.Unlock(LockName);
        _clickedHeroSlot(heroID);
    }

    private void _clickedHeroSlot(_ID_Hero hero_id)
    {
        if (ClickLock.IsLock(LockName))
            return;

        // A dormant account takes no lock, so its heroes can be browsed without waiting for
        // _SelectAniElapsed.
        if (!_isDormancyAccount)
            ClickLock.Lock(LockName);
        Me.CurrentHeroID = _selected_hero_id = hero_id;
        _character_ui.SetEnableActionButton(enabled: false, grey: false);
        _actionSelectAniTimeElapsed = _SelectAniElapsed;

        // Either branch sets _state and _selected_hero_idx, which ShowSelection and the action
        // button depend on, so this comes before ShowSelection.
        if (HeroEntryOf((int)hero_id) is { } hero)
            _selectedOwnHero(hero);
        else
            _selectedNotOwnHero(hero_id);
        _hero_direction = -Constants.MODEL_FORWARD;
        _changeCamera(hero_id);
        ShowSelection();
    }

    private void _selectedOwnHero(HeroSimpleData2 hero)
    {
        (_state, _selected_hero_idx, _new_hero_data) = (State.Select_Opened, hero.HIDX, null);
        _createDisplayHero(hero);
        // 0 stands for not yet worked out. The result is stored on the hero, so selecting it again
        // skips the calculation.
        if (hero.BattlePower == 0)
            hero.BattlePower = BattlePowerOf(hero);
    }

    private void _selectedNotOwnHero(_ID_Hero hero_id)
    {
        (_state, _selected_hero_idx) = (State.Select_Closed, 0);
        _refreshNewHeroData(hero_id);
        _createDisplayHero(hero_id);
    }

    private void ShowSelection()
    {
        // Dormancy is tested first and outranks _state, since such an account has to be recovered
        // before its heroes can be played.
        _character_ui.changeActionMode(
            _isDormancyAccount ? CharacterSelectUI.ActionButtonMode.DormancyAccount
            : _state == State.Select_Opened ? CharacterSelectUI.ActionButtonMode.Enter
            : CharacterSelectUI.ActionButtonMode.Create
        );
        _character_ui.select(_selected_hero_id, _state, dicHeroChangeData.GetValueOrDefault(_selected_hero_id));
    }

    private void _SelectAniElapsed()
    {
        ClickLock.Unlock(LockName);
        // A hero that must take a new name holds a second lock, and the action button then stays
        // disabled although the slots are free again.
        if (!ClickLock.IsLock(CharacterSelectUI.RequireChangeNameClickLockName))
            _character_ui.OrNull()?.SetEnableActionButton(enabled: true, grey: false);
    }

    private void _clickedAction()
    {
        if (_isDormancyAccount)
        {
            _RecoveryDormancy();
            return;
        }

        // The automatic start presses the button while the first selection still holds the lock.
        if (ClickLock.IsLock(LockName) && !(Main.AutoGameStart && Me.CurrentHeroList.Count > 0))
            return;

        if (_state == State.Select_Opened)
        {
            _enterWorld();
        }
        else if (_state == State.Select_Closed)
        {
            _character_ui.changeMode(CharacterSelectUI.Mode.Create);
            _state = State.Creation;
        }
    }

    private void _enterWorld()
    {
        // Keeps a second click from sending the requests twice. A refusal releases the lock in
        // OnGameServerInfo, and on success it lasts until leave clears it.
        ClickLock.Lock(LockName);
        _lastest_selected_hero_idx = _selected_hero_idx;
        Preferences.SetString(Constants.PLAYER_PREFS__LASTEST_SELECT_HERO_IDX, $"{_selected_hero_idx}");
        Preferences.SetString(Constants.PLAYER_PREFS__LASTEST_SELECT_ACCOUNT_IDX, $"{Me.CurrentAccountData.AIDX}");

        var answered = Prompts.Awaiting<ResGameServerInfo>(OnGameServerInfo);
        Contents.ReqConnEvent(Me.AccountIDX, Me.LoginKey, _selected_hero_idx, PlayerID, _ => { });
        // Reset for each attempt, or the answer to a retry after a timeout would be ignored.
        _req_server_info_timeout_flag = false;
        Contents.ReqGameServerInfo(PlayerID, Me.AccountIDX, Me.LoginKey, Me.CurrentAlliance, answered);
    }

    private void OnGameServerInfo(ResGameServerInfo answer)
    {
        // Once a timeout has been reported, a late answer to that request must not move the player
        // into the world. The screen is null after leave.
        if (_req_server_info_timeout_flag || _character_ui == null)
            return;

        Logic.MaintenancePopup.HidePopup();
        Interface.client<IContents>().clearTimeoutCallback();
        var result = answer.ErrorResult;
        if (result == Error_ContetntsServer.SUCCESS)
        {
            LeaveForWorld(answer);
            return;
        }

        ClickLock.Unlock(LockName);
        _req_server_info_timeout_flag = result == Error_ContetntsServer.FAILED_TIMEOUT;
        if (result == Error_ContetntsServer.FAILED_DISCARD_VERSION)
            ShowRefusal(result, T_MB_TITLE_LOGIN_DISCARD_VERSION, closed: Main.Restart);
        else
            ShowRefusal(
                result,
                _req_server_info_timeout_flag
                    ? T_MB_CONTENTS_CANNOT_RECEIVE_GAME_SERVER_INFO_NETWORK_TIMEOUT
                    : T_MB_CANNOT_RECEIVE_GAME_SERVER_INFO
            );
    }

    private void LeaveForWorld(ResGameServerInfo answer)
    {
        Me.prepareInitialServerDataFlags();
        Me.prepareResettableServerDataFlags();
        Me.prepareContainers(false);
        // The answer brings a new login key, which replaces the one sent with the requests so far.
        Me.LoginKey = answer.LoginKey;

        var server = Interface.client<IGame>();
        (server.IP, server.Port, server.ZoneIdx) = (answer.GameServerIp, answer.GameServerPort, 0);
        (ChatManager.serverIP, ChatManager.serverPort) = (answer.ChatServerIp, answer.ChatServerPort);
        if (Me.CurrentHeroList.Find(own => own.HIDX == _selected_hero_idx) is { } hero)
            (Me.ConnectedHeroIdx, Me.LastZoneZParamID) = (hero.HIDX, hero.LastZoneZParamID);
        // This reserves the change of state, so the server addresses and the hero index have to be
        // stored before it.
        Reserve(Type.World);
    }
}
