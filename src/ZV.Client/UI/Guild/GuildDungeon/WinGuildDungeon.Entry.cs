/*
 * Runs the open and enter buttons of the guild dungeon window. Opening sends a request for the
 * selected dungeon and reloads the window in its callback. Entering goes from the checks in
 * TryToEnter to _EnterProc, which either sends the entry check at once or shows a price box whose
 * buttons ask once more. Both ways meet in CheckEntry, and only its positive answer leads to the
 * map change.
 */
namespace ZV.UI;

// Opening a dungeon, and entering the open dungeon, free at first and then for tribute points or diamonds.
public sealed partial class WinGuildDungeon
{
    private static bool HadAllRewards =>
        Me.GuildDungeonContainer.RewardCount >= GuildDungeonContainer.GUILD_DUNGEON_REWARD_MAX;

    /// <summary>
    /// Asks first when the player has had all of today's rewards, and would open it for the others alone.
    /// </summary>
    private void TryToOpen()
    {
        if (HadAllRewards)
            Prompts.Ask(T_MB_TITLE_NOTICE, T_GUILD_DUNGEON_OPEN_FOR_OTHERS, Open);
        else
            Open();

        // Selected is read when the request is sent, so after a prompt it is the choice at the
        // time of the answer. The 0 lets _Init pick the dungeon to show.
        void Open() => Logic.GuildDungeon.Req_GuildRaidDungeonOpen((int)Selected, () => _Init(0));
    }

    private void TryToEnter()
    {
        // A dungeon without a row asks for a power of 0. Too little power only brings up a
        // question, whereas the two checks before it end the attempt.
        var needed = Design.GetData_DungeonInfo(Selected)?.GetRewardCombatPower ?? 0;
        if (HadAllRewards)
            Prompts.Notice(T_POPUP_GUILD_DUNGEON_NOT_ALLOWED_ENTER_DESC);
        else if (Me.MultiMatchContainer.HasMatching())
            Prompts.Tell(T_SYSTEM_MESSAGE_GUILDDUNGEON_CANT_ENTRY_MATCHING);
        else if (MainHero.Power >= needed)
            _EnterProc();
        else
            Prompts.Ask(
                T_MB_TITLE_NOTICE,
                $"{T_GUILD_DUNGEON_GET_REWARD_COMBAT_POWER.Text()} : {Formats.Unmet($"{needed}")}\n\n{T_CANCEL_MATCHING_OK.Text()}",
                _EnterProc
            );
    }

    private void _EnterProc()
    {
        // No price means a free entry, so the box is skipped.
        if (ServicePrices.ForGuildDungeonEntry(Me.GuildDungeonContainer.EnterCount) is not { } price)
        {
            CheckEntry(useDia: false);
            return;
        }
        if (
            Prompts.Show<MessageBoxUseCost2>(
                eMessageBox.UseCost2,
                T_POPUP_TITLE_GUILD_DUNGEON_REENTRY,
                T_POPUP_DESC_GUILD_DUNGEON_REENTRY.Text()
            )
            is not { } box
        )
            return;

        // A price of 0 hides its button: 10 tribute and 0 diamonds leave only the tribute button.
        box.SetButtonState(price.Tribute > 0, price.Dia > 0);
        box.setButtonInfo(
            MessageBox.ButtonType._2,
            $"{price.Tribute}",
            () => Confirm(T_POPUP_DESC_GUILD_DUNGEON_REENTRY_TRIBUTE, price.Tribute, useDia: false)
        );
        box.setButtonInfo(
            MessageBox.ButtonType._1,
            $"{price.Dia}",
            () => Confirm(T_POPUP_DESC_GUILD_DUNGEON_REENTRY_DIA, price.Dia, useDia: true)
        );
        // The balances are compared once the box has finished opening, and a balance equal to the
        // price is enough.
        box.SetCallbackOpenFinished(() =>
        {
            box.setButtonEnabledWithColor(
                MessageBox.ButtonType._2,
                Me.GuildDungeonContainer.GuildTributePoint >= price.Tribute
            );
            box.setButtonEnabledWithColor(MessageBox.ButtonType._1, Holdings.Of(CurrencyType.Dia) >= price.Dia);
        });
    }

    private void Confirm(_ID_TextTable question, int cost, bool useDia) =>
        Prompts.Ask(T_COMMON_NOTICE, question.Text(cost), () => CheckEntry(useDia));

    private void CheckEntry(bool useDia) =>
        Logic.GuildDungeon.Req_GuildRaidDungeonEnterEnableCheck(
            (int)Selected,
            useDia,
            mayEnter =>
            {
                if (mayEnter)
                    _enterDungeonProc();
                else
                    _Init(0);
            }
        );

    private void _enterDungeonProc()
    {
        // Selected is read again after the answer, so the dungeon chosen by now must itself be the
        // opened one.
        if (
            Me.GuildDungeonContainer.IsOpenedGuildDungeon((int)Selected)
            && Design.GetData_DungeonInfo(Selected) is { } dungeon
        )
            Logic.Map.prepareChangeField((_ID_Map)dungeon.PairMapID, "");
        else
            Logger.error("진입을 시도하는 길드 던전 ID가 유효하지 않습니다!!");
    }
}
