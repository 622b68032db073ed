/*
 * Deletes and renames heroes, sending each request to the server and changing the local copies
 * after it succeeds. A deletion passes through five stages: a server check, a question, a typed
 * random code, the delete request, and a cleanup when the closing notice goes away. A rename asks
 * for a name, checks it locally, sends it and then updates the cached records. Each hero is cached
 * in Me.CurrentHeroList and Me.CurrentAccountData.HeroList, with its change flags in
 * dicHeroChangeData, so an edit to one usually needs its counterpart in the others.
 */
using Shared;
using SharedWeb;
using ZV.UI;

namespace ZV;

// Deleting and renaming a hero.
public sealed partial class GameState_Character
{
    /// <summary>
    /// Numbers below this bound fit the six digits that the D6 format writes, so 42 becomes
    /// "000042". A larger bound needs a wider format as well.
    /// </summary>
    private const int DeletionCodes = 1_000_000;

    /// <summary>
    /// Only asks the server whether the hero may go; nothing is deleted yet. The entry found here
    /// is captured and passed through the later stages, so they act on this hero even if the
    /// selection changes meanwhile.
    /// </summary>
    private void _OnClickCharacterDelete()
    {
        if (HeroEntryOf((int)Me.CurrentHeroID) is not { } hero)
            return;

        Contents.ReqCheckDeleteHero(
            PlayerID,
            Me.AccountIDX,
            Me.LoginKey,
            hero.HIDX,
            Prompts.Awaiting<Error_ContetntsServer>(result =>
            {
                if (result == Error_ContetntsServer.SUCCESS)
                    Prompts.Ask(
                        T_MB_CHARACTER_DELETE_TITLE_01,
                        T_MB_CHARACTER_DELETE_DESC_01.Text(hero.HeroName),
                        () => AskForDeletionCode(hero)
                    );
                else
                    ShowRefusal(
                        result,
                        result == Error_ContetntsServer.FAILED_INFORMATION_REMAINS
                            ? T_CHARACTER_NOT_DELETE_REASON
                            : T_MB_CANNOT_DELETE_HERO
                    );
            })
        );
    }

    /// <summary>
    /// The same code is shown in the text and handed over as the expected input. A match sends the
    /// request, and a mismatch ends with a notice, so another try starts from the delete button
    /// with a new code.
    /// </summary>
    private void AskForDeletionCode(HeroSimpleData2 hero)
    {
        var code = $"{Rng.Range(0, DeletionCodes):D6}";
        Prompts.ConfirmByTyping(
            T_MB_CHARACTER_DELETE_TITLE_02,
            T_MB_CHARACTER_DELETE_DESC_02.Text(code),
            code,
            () => _requestDeleteCharacter(hero),
            () => Prompts.Notice(T_MB_CHARACTER_DELETE_TITLE_03, T_MASSAGE_DELETE_CONFIRM_FAILED)
        );
    }

    private void _requestDeleteCharacter(HeroSimpleData2 hero) =>
        Contents.ReqDeleteHero(
            PlayerID,
            Me.AccountIDX,
            Me.LoginKey,
            hero.HIDX,
            (ZParamData_Ziv.AllianceType)Me.CurrentAlliance,
            Prompts.Awaiting<ResDeleteHero>(answer =>
            {
                if (answer.ErrorResult != Error_ContetntsServer.SUCCESS)
                {
                    ShowRefusal(answer.ErrorResult, T_MB_FAILED_DELETE_HERO);
                    return;
                }

                // ForgetHero counts this list to see whether a hero is left, so the removal has to
                // come before it.
                Me.CurrentHeroList.Remove(hero);
                ClickLock.Unlock(LockName);
                // The remaining cleanup waits for the player to close the notice. If Notice
                // returns null, no callback is attached.
                Prompts
                    .Notice(T_MB_CHARACTER_DELETE_TITLE_03, T_MB_CHARACTER_DELETE_DONE_DESC)
                    ?.SetCallbackCloseFinished(() => ForgetHero(hero, answer));
                Logic.Map.RemoveLastDungeonKeyAll(Me.AccountIDX, (_ID_Hero)hero.ZParamID);
            })
        );

    private void ForgetHero(HeroSimpleData2 hero, ResDeleteHero answer)
    {
        // The box also closes when the lobby is left.
        if (_character_ui == null)
            return;

        // The entry is keyed by class, so a blank one keeps the deleted hero's flags from carrying
        // over to a later hero of that class.
        dicHeroChangeData[(_ID_Hero)hero.ZParamID] = new();
        // The account list holds another record type than CurrentHeroList, so the hero is matched
        // by HIDX rather than by reference.
        Me.CurrentAccountData.HeroList = Me.CurrentAccountData.HeroList.FindAll(record => record.HIDX != hero.HIDX);
        // The realm limits and the recommendation are taken over only when the last hero is gone.
        // While one remains, the earlier values stay.
        if (Me.CurrentHeroList.Count == 0)
        {
            WigCharacterSelectAlliance.IslimitVerereAlliance = answer.IsLimetedVerereAliiance;
            WigCharacterSelectAlliance.IslimitZivaradiAlliance = answer.IsLimetedZivaradiAliiance;
            WigCharacterSelectAlliance.recommendAlliance = (AllianceType)answer.RecommendedAlliance;
            if (_isRepresentationAccount)
                (_isRepresentationAccount, Me.RepresentationAccountIDX, Me.RepresentationServerGroupID) = (false, 0, 0);
        }

        _refreshHeroList(isFirst: false);
    }

    private void _OnClickChangeName() =>
        CharacterSelectUI.AskForName(
            ITEM_RENAMETICKET_POPUP_NOTICE,
            ITEM_RENAMETICKET_POPUP_EXPLAIN,
            ITEM_RENAMETICKET_POPUP_EDITOR_NOTICE,
            Rename
        );

    /// <summary>
    /// The current name is refused unless the hero is flagged as requiring a change; a class
    /// without an entry counts as not flagged. When the name check fails it has already told the
    /// player, so nothing more happens here.
    /// </summary>
    private void Rename(string name)
    {
        if (HeroEntryOf((int)_selected_hero_id) is not { } hero)
            return;

        if (
            name == hero.HeroName
            && dicHeroChangeData.GetValueOrDefault(_selected_hero_id) is not { IsRequireOwnerHeroNameChange: true }
        )
            Prompts.Notice(ITEM_RENAMETICKET_POPUP_CANT_USE_NAMECURRENT);
        else if (_checkNameAndNotify(name))
            Contents.ReqChangeHeroName(
                PlayerID,
                Me.LoginKey,
                hero.HIDX,
                name,
                Prompts.Awaiting<ResChangeHeroName>(answer => OnRenamed(hero, name, answer))
            );
    }

    private void OnRenamed(HeroSimpleData2 hero, string name, ResChangeHeroName answer)
    {
        if (answer.ErrorResult != Error_ContetntsServer.SUCCESS)
        {
            Logic.PacketResult.ShowErrorResult(answer.ErrorResult);
            return;
        }

        hero.HeroName = name;
        // Both flags are cleared, so the exception in Rename that lets the current name through no
        // longer applies.
        if (dicHeroChangeData.TryGetValue(_selected_hero_id, out var changes))
            changes.IsOwnerHeroNameChange = changes.IsRequireOwnerHeroNameChange = false;
        foreach (var record in Me.CurrentAccountData.HeroList.Where(record => record.HIDX == hero.HIDX))
            (record.IsDuplicateHeroName, record.IsOwnerHeroNameChange) = (false, 0);

        // This also frees the action button, unless the hero is banned.
        ShowSelection();
        Prompts.Notice(ITEM_RENAMETICKET_POPUP_USE_SUCCESS);
    }
}
