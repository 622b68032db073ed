/*
 * Leads from the choice of a realm to a finished hero. The realm goes into Me.CurrentAlliance,
 * _refreshNewHeroData combines it with a class in _new_hero_data, and _createHeroFinaly adds the
 * name and sends everything with the encoded look. On success onCreateHero adds the hero to the
 * cached lists, leaves the customizing screen and reports the creation. On refusal it shows the
 * reason and, for a bad name, asks again with the name that was tried. The local name check also
 * serves renaming.
 */
using SharedWeb;
using ZV.UI;
using static ZV.CheckValidString;

namespace ZV;

// Choosing a realm, naming a new hero and creating it.
public sealed partial class GameState_Character
{
    /// <summary>
    /// Doubles as the list of failures: a check result without a row here counts as a valid name. A
    /// new kind of fault therefore needs a row before it can stop anyone.
    /// </summary>
    private static readonly Dictionary<CheckValidString, (_ID_TextTable Title, _ID_TextTable Text)> _nameRefusals =
        new()
        {
            [CHECK_EMPTY] = (T_COMMON_NOTICE, T_MB_NAME_EMPTY),
            [CHECK_SPACE] = (T_COMMON_NOTICE, T_MESSAGE_BOX_NO_SPACE),
            [CHECK_NUMBER_ON_FIRST] = (T_COMMON_NOTICE, T_MB_MESSAGE_NAME_FIRSTWORD_ERROR),
            [CHECK_GUILDNAME_MINIMUM_LENGTH] = (T_MB_TITLE_NOTICE, T_WINDOW_GUILD_MSG_NEED_NAME),
            [CHECK_MAXIMUM_NICKNAME_LENGTH] = (T_MB_TITLE_NOTICE, T_MB_MESSAGE_NICNAME_LENGTH_OVERFLOW),
            [CHECK_NAME_BAD_WORD] = (T_MB_TITLE_NOTICE, T_MB_MESSAGE_CANT_CREATE_BADNAME),
            [CHECK_VALID_LANGUAGE] = (T_COMMON_NOTICE, T_MB_NAME_LANGUAGE),
            [CHECK_SPECIAL_CHARACTER] = (T_COMMON_NOTICE, T_MB_MESSAGE_NAME_WORD_ERROR),
            [CHECK_EM_SIZE_CHARACTER] = (T_COMMON_NOTICE, T_MB_MESSAGE_NAME_WORD_ERROR),
            [CHECK_HAS_WHITE_SPACE_CHARACTER] = (T_MB_TITLE_NOTICE, T_MB_FRIEND_SEARCH_ERROR_USESPACE),
            [CHECK_COMPLETION_TYPE] = (T_MB_TITLE_NOTICE, T_MB_FRIEND_SEARCH_ERROR_SPECIALCHARACTERS),
            [CHECK_VALID_RANGE] = (T_COMMON_NOTICE, T_MB_NAME_RANGE),
        };

    /// <summary>Null unless a class without a hero is selected.</summary>
    private NewHeroData? _new_hero_data;

    /// <summary>
    /// Returns true for an acceptable name. Otherwise it shows the reason and, once that notice
    /// closes, reopens the name prompt with the rejected text, so callers just stop on false.
    /// </summary>
    private static bool _checkNameAndNotify(string name)
    {
        var fault = Utility.CheckString(name, _nameRefusals);
        if (!_nameRefusals.TryGetValue(fault, out var refusal))
            return true;

        Prompts
            .Notice(refusal.Title, refusal.Text)
            ?.SetCallbackCloseFinished(() => CharacterSelectUI.AskForNameAgain(name));
        return false;
    }

    /// <summary>
    /// Call it after the hero has joined CurrentHeroList, because the logged count is meant to
    /// include it. The hero already exists on the server by then, so a failed answer is logged and
    /// not shown to the player.
    /// </summary>
    private static void ReportCreation(HeroData hero)
    {
        Contents.ReqCNPayRoleInfo(
            Main.LoginAuthKey,
            Me.LoginKey,
            hero.HIDX,
            Me.AccountIDX,
            answer =>
            {
                if (answer.ErrorResult != Error_ContetntsServer.SUCCESS)
                {
                    Logger.error("The new hero's role facts did not arrive: {0}", answer.ErrorResult);
                }
                else if (ZaltMain.PlayerInfo is { } player)
                {
                    player.SetWqRoleInfo(answer, hero.HIDX, hero.HeroName);
                    Wq.WqPluginManager.SetRoleInfo(player, ZaltPlayerInfo.WqInfoType.CHARACTER_CREATE);
                }
            }
        );

        // Gives the class's one-based place among the enum's values in ascending order: the first
        // yields 0 + 1 = 1. A value that is not in the enum yields -1 + 1 = 0.
        var heroType = Array.IndexOf(Enum.GetValues<_ID_Hero>(), (_ID_Hero)hero.ZParamID) + 1;
        XRLLog.CharacterCreated(hero.HIDX, heroType, hero.Level, Me.CurrentHeroList.Count, hero.AllianceType);
    }

    // The screen opens the hero panel next, whose first selection shows the warrior.
    private void _OnSelectAlliance(AllianceType selectAlliance)
    {
        _state = State.Select_Closed;
        Me.CurrentAlliance = selectAlliance;
        _character_ui.SetAlliance(true);
    }

    /// <summary>
    /// The realm is copied at this moment, so a later change of Me.CurrentAlliance does not reach
    /// data that was already built.
    /// </summary>
    private void _refreshNewHeroData(_ID_Hero hero_id) => _new_hero_data = new(hero_id, Me.CurrentAlliance);

    private void _OnChangeModeCharacterCreate() =>
        _InitCharacterCustomizing(_isPreReserveCharacter ? CustomizingMode.PreReserve : CustomizingMode.Create);

    /// <summary>
    /// Runs the local checks in order, creation data, name and free slot, and sends the request
    /// only when all three pass. The answer arrives in onCreateHero.
    /// </summary>
    private void _createHeroFinaly(string heroName)
    {
        if (_new_hero_data is not { } wish)
        {
            Logger.error("A creation was confirmed without creation data.");
            return;
        }

        // Stored before the check and the request, because onCreateHero reads it back to refill
        // the prompt after a refusal.
        wish.Name = heroName;
        if (!_checkNameAndNotify(heroName))
            return;

        // The limit is the number of rows in the hero table: with five classes, an account that
        // lists five heroes is stopped here.
        if (Me.CurrentHeroList.Count >= Design.GetAllData_Hero().Count)
        {
            Prompts.Notice(T_MB_MESSAGE_CANT_CREATE_HERO_ANYMORE);
            return;
        }

        // Sent for the first creation only; later ones find the flag set and skip the packet.
        if (!Me.readFlag(DBFlagPerAccount.FLAG_FirstCharacterCreation))
            Me.writeFlagAndSendPacket(DBFlagPerAccount.FLAG_FirstCharacterCreation, true);
        Contents.ReqCreateHero(
            PlayerID,
            Me.AccountIDX,
            Me.LoginKey,
            (int)wish.HeroID,
            wish.Name,
            wish.Alliance,
            (byte)ZParamData_Ziv.MarketType.MT_ONE,
            EncodeLook(),
            Prompts.Awaiting<ResHeroCreate>(onCreateHero)
        );
    }

    private void onCreateHero(ResHeroCreate result)
    {
        if (result.ErrorResult != Error_ContetntsServer.SUCCESS)
        {
            // Reads the name when the notice closes, not now, and falls back to an empty prompt if
            // the creation data is gone by then.
            void AskAgain() => CharacterSelectUI.AskForNameAgain(_new_hero_data?.Name ?? "");
            (_ID_TextTable Text, Action? Closed) refusal = result.ErrorResult switch
            {
                Error_ContetntsServer.FAILED_INCORRECT_DATA => (T_MB_MESSAGE_NAME_WORD_ERROR, AskAgain),
                Error_ContetntsServer.FAILED_DUPLICATE_NAME => (T_MB_MESSAGE_USED_HERO_NAME_ERROR, AskAgain),
                Error_ContetntsServer.FAILED_USE_BAD_WORD => (T_MB_MESSAGE_CANT_CREATE_BADNAME, AskAgain),
                Error_ContetntsServer.FAILED_ALREADY_EXISTS_HERO_TYPE => (
                    T_MB_ALREADY_EXISTS_HERO_TYPE,
                    Logic.MaintenancePopup.gotoTitle
                ),
                _ => (T_MB_FAILED_CREATE_HERO, null),
            };
            // Refusals about the name reopen the prompt, an existing hero of the class leads to
            // the title, and the default case has no follow-up.
            ShowRefusal(result.ErrorResult, refusal.Text, refusal.Closed);
            return;
        }

        // The order matters. Both lists and the change flags must hold the hero before
        // FinishCustomizing refreshes the panel around its HIDX, and ReportCreation logs the
        // list's new count.
        var hero = result.HeroData;
        Me.CurrentAccountData.HeroList = [.. Me.CurrentAccountData.HeroList, hero];
        Me.CurrentHeroList.Add(Utility.converter(hero));
        dicHeroChangeData[(_ID_Hero)hero.ZParamID] = ChangesOf(hero);
        FinishCustomizing(hero.HIDX);
        ReportCreation(hero);
    }

    /// <summary>The hero that the player is about to create.</summary>
    public sealed record NewHeroData(_ID_Hero HeroID, AllianceType Alliance)
    {
        public string Name { get; set; } = "";
    }
}
