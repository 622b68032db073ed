/*
 * Handles several accounts under one sign-in on the character screen. Moving to a neighbour copies
 * that account's values into Me and rebuilds the screen through _InitData, while the refresh
 * methods bring the selector and the dormancy panel in line with the current account. Naming a
 * main account and waking a dormant one are server requests whose answers update Me first and the
 * screen afterwards. The requests identify the account by Me.AccountIDX, so it must match
 * Me.CurrentAccountData.
 */
using SharedWeb;
using ZV.UI;

namespace ZV;

// The accounts of one sign-in: switching between them, naming the main one, and waking a dormant one.
public sealed partial class GameState_Character
{
    // The two dormant values of an account's active state.
    private const byte RecoversAtOnce = 1;
    private const byte RecoversOnRequest = 2;

    private int _currAccountListIdx;
    private bool _showAccountSelector;
    private bool _isDormancyAccount;
    private bool _isRepresentationAccount;

    /// <summary>The scene is there already; only the screen needs the other account.</summary>
    private bool _isAccountChange;

    public enum AccountMove
    {
        /// <summary>
        /// The values are offsets added to the list index, so they must stay -1 and 1.
        /// </summary>
        Prev = -1,
        Next = 1,
    }

    /// <summary>
    /// Null when the server list has no row for the account's group and region. Callers differ: the
    /// selector shows an empty name, the main account question is not asked.
    /// </summary>
    private static string? ServerName() =>
        ZParam.GetServerListInfoData(Me.CurrentAccountData.ServiceGroupID, Me.CurrentRegionData?.ZaltServerID ?? "")
            is { } row
            ? Names.Server(row.Index)
            : null;

    private void _OnClickAccountMoveButtonCallback(AccountMove accountMove)
    {
        var count = Me.AccountDataList.Count;
        // The empty list is ruled out here because the step below divides by count.
        if (ClickLock.IsLock(LockName) || count == 0)
            return;

        // Adding count before the remainder makes the step wrap both ways. With three accounts,
        // Prev from 0 gives (0 - 1 + 3) % 3 = 2, and Next from 2 gives (2 + 1 + 3) % 3 = 0.
        var account = Me.CurrentAccountData = Me.AccountDataList[
            (_currAccountListIdx + (int)accountMove + count) % count
        ];
        // Me keeps its own copies of the awakening values and the account number, so they have to
        // follow the switch before the screen is rebuilt from them.
        Me.AwakenData.AwakenLevel = account.AwakenLevel;
        Me.AwakenData.AwakenExp = account.AwakenExp;
        Me.AccountIDX = account.AIDX;
        Logic.Account.CalculateAwakenExp(account.AwakenLevel);
        // Set before _InitData, so the rebuild can tell an account switch from a first opening of
        // the scene.
        _isAccountChange = true;
        _InitData();
    }

    private void RefreshAccountSelector()
    {
        var name = ServerName();
        if (name is null)
            Logger.error("The server group {0} has no name.", Me.CurrentAccountData.ServiceGroupID);
        _character_ui.SetAccountSelectorServerName(name ?? "");

        var hasHeroes = Me.CurrentAccountData.HeroList.Count > 0;
        _character_ui.SetRepresentationAccount(hasHeroes);
        // An account without heroes gets no main account marker and no prompt to become the main
        // one.
        if (!hasHeroes)
            return;

        _character_ui.SetupRepresentationAccount(_isRepresentationAccount);
        // Zero means that no main account has been named yet. The notice's button then sends the
        // request for the account on display.
        if (Me.RepresentationAccountIDX == 0)
            Prompts
                .Notice(T_MB_MESSAGE_MAIN_SLOT_01)
                ?.setButtonInfo(MessageBox.ButtonType._1, _ReqRepresentationAccount);
    }

    private void _OnClickRepresentationAccountButtonCallback()
    {
        if (ServerName() is { } name)
            Prompts.Ask(T_COMMON_NOTICE, T_MB_MESSAGE_MAIN_SLOT_SELECT.Text(name), _ReqRepresentationAccount);
    }

    private void _ReqRepresentationAccount() =>
        Contents.ReqRepresentationAccount(
            PlayerID,
            Me.AccountIDX,
            Me.LoginKey,
            Me.CurrentAccountData.ServiceGroupID,
            Prompts.Awaiting<Error_ContetntsServer>(result =>
            {
                // On failure nothing is changed, so the earlier main account stays in force both
                // in Me and on the screen.
                if (result != Error_ContetntsServer.SUCCESS)
                {
                    Logger.error("result = {0}", result);
                    return;
                }

                (Me.RepresentationAccountIDX, Me.RepresentationServerGroupID) = (
                    Me.AccountIDX,
                    Me.CurrentAccountData.ServiceGroupID
                );
                _isRepresentationAccount = true;
                _character_ui.SetupRepresentationAccount(true);
            })
        );

    private void RefreshDormancy()
    {
        _character_ui.SetDormancyAccountState(
            _isDormancyAccount ? WigDormancyAccount.State.Lock : WigDormancyAccount.State.Complete
        );
        // The action button is enabled for a dormant account, whatever state it was in before.
        if (_isDormancyAccount)
            _character_ui.SetEnableActionButton(enabled: true, grey: false);
        // An account in state 1 is woken without asking. One in state 2 stays locked until a
        // recovery is requested.
        if (Me.CurrentAccountData.ActiveState == RecoversAtOnce)
            _RecoveryDormancy();
    }

    private void _RecoveryDormancy()
    {
        // The panel shows progress while the answer is awaited; the result handler settles what
        // follows.
        _character_ui.SetDormancyAccountState(WigDormancyAccount.State.Progress);
        Contents.ReqRecoverInActiveAccount(
            PlayerID,
            Me.AccountIDX,
            Me.LoginKey,
            Prompts.Awaiting<Error_ContetntsServer>(_ProcessReqRecoverInActiveAccount)
        );
    }

    private void _ProcessReqRecoverInActiveAccount(Error_ContetntsServer result)
    {
        switch (result)
        {
            case Error_ContetntsServer.SUCCESS:
                (_isDormancyAccount, Me.CurrentAccountData.ActiveState) = (false, 0);
                // The account is marked active before its heroes are requested, so the refreshed
                // screen no longer treats it as dormant.
                Contents.ReqGetHeroList(
                    PlayerID,
                    Me.AccountIDX,
                    Me.LoginKey,
                    Prompts.Awaiting<ResGetHeroList>(answer =>
                    {
                        ClickLock.Clear();
                        // The flag is raised just around ReplaceHeroList, which makes that call
                        // refresh the screen in the existing scene, and is lowered so later calls
                        // are not affected.
                        _isAccountChange = true;
                        ReplaceHeroList(answer);
                        _isAccountChange = false;
                    })
                );
                break;
            case Error_ContetntsServer.FAILED_ACCOUNT_ACTIVE_STATE_1:
                Prompts.Notice(T_LOBBY_ACCOUNT_ACTIVE_STATE_1);
                break;
            default:
                // Goes back from progress to locked, so the panel does not stay in progress after
                // an unexpected result.
                _character_ui.SetDormancyAccountState(WigDormancyAccount.State.Lock);
                Logger.error("error ReqRecoverInActiveAccount result = {0}", result);
                break;
        }
    }
}
