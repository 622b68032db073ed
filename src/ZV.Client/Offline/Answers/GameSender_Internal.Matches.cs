using Shared;
using GameClearType = ZParam3.ZParamData_Ziv.GameClearType;
using ZoneKind = ZParam3.ZParamData_Ziv.MapType;

namespace ZV.Network;

// How a search ends: with a run for the group, with a duel against the hero's own echo, or with nobody.
public sealed partial class GameSender_Internal
{
    private const int SearchSeconds = 6;
    private const int LonelySearchSeconds = 20;
    private const int DuelSeconds = UI.WigDeathMatch.UsualSeconds + GameMode.PVP.COUNTDOWN;
    private const int DuelResultSeconds = 20;
    private const int CoinsForVictory = 20;
    private const int CoinsForDefeat = 5;

    /// <summary>Still waits for an entry when the time has come; leaving the map drops the search.</summary>
    private void Search(byte mode, int zoneID, bool startsAtOnce)
    {
        var isPlayed =
            (ZoneKind)mode is ZoneKind.MT_EliteDungeon or ZoneKind.MT_EventEliteDungeon or ZoneKind.MT_DeathMatch;
        After(
            isPlayed ? SearchSeconds : LonelySearchSeconds,
            () =>
            {
                if (!Me.MultiMatchContainer.HasMatching((ZoneKind)mode))
                    return;

                if (isPlayed)
                {
                    _receiver.Send_MatchedGame_Start_Inquire(mode, zoneID, 0, 0, startsAtOnce);
                    return;
                }

                UI.Prompts.Tell(T_GUILDWAR_MATCHING_FAIL, Logic.MultiMatch.GetMatchingName((ZoneKind)mode));
                _receiver.Send_Matching_Cancel_InMatchingRoom(
                    mode,
                    Error_GroupMatching.FAILED_NOT_ENABLE_MATCHING_TIME
                );
            }
        );
    }

    private void EnterMatch(ZoneKind mode, int zoneID)
    {
        if (mode == ZoneKind.MT_DeathMatch)
        {
            _receiver.Send_UpdateCostDataList(
                (int)XRL_ACTION_DEATHMATCH,
                [Changed(CurrencyType.DeathMatchPVPTicket, -1)]
            );
            _receiver.SendEnterDeathMatch_AI("", 0, 0, Echo(), MyHeroData.HIDX, Me.CurrentUnitIdx);
            Journal.Did(QuestTargetType.ModeEnter, zoneID);
            Journal.Count(ZParam3.ZParamData_Ziv.AchievementMission.AM_ModeEnd, (int)mode);
        }
        else if (
            Design.GetData_DungeonInfo(zoneID) is { } dungeon
            && PayEntry(dungeon, ServicePrices.EntryTickets(dungeon))
        )
        {
            if (mode == ZoneKind.MT_EliteDungeon)
                _receiver.SendEnterEliteDungeon("", 0, dungeon.PairMapID, 0, MyHeroData.HIDX, Me.CurrentUnitIdx);
            else
                _receiver.Send_EnterEventDungeon("", 0, dungeon.PairMapID, 0, MyHeroData.HIDX, Me.CurrentUnitIdx);
        }
        else
        {
            Refuse(T_OFFLINE_CANNOT_PAY);
            return;
        }
        PlaceHero(MyHeroData, FullHealth, default);
    }

    private static AI_HeroData Echo() =>
        new()
        {
            HeroZParmID = MyHeroData.ZParamID,
            HeroName = T_OFFLINE_ECHO.Text(MyHeroData.HeroName),
            AllianceType = (byte)(
                Me.CurrentAlliance == AllianceType.Verere ? AllianceType.Zivaradi : AllianceType.Verere
            ),
            Level = MyHeroData.Level,
            HeroShapeData = MyHeroData.HeroShapeData,
            SkillDataList = [.. MyHeroData.SkillDataList],
            SkillQuickSlotZParamIDs = [.. MyHeroData.SkillQuickSlotZParamIDs],
            EquippedItemList = [.. MyHeroData.EquippedItemList],
            BattlePower = MainHero.Power,
        };

    private void StartDuel()
    {
        _receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.Readying, ReadySeconds);
        After(
            ReadySeconds,
            () =>
            {
                _receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.StartGameing, DuelSeconds);
                WatchDuel(DuelSeconds);
            }
        );
    }

    private void WatchDuel(int secondsLeft)
    {
        if (Mode<GameMode.PVP_Single>() is not { } duel || MyHero is not { } hero)
            return;

        GameClearType? outcome =
            hero.isCorpse() ? GameClearType.GCT_Lose
            : duel.GetEnemyHero().get()?.isCorpse() == true ? GameClearType.GCT_Win
            : secondsLeft <= 0 ? GameClearType.GCT_Draw
            : null;
        if (outcome is { } reached)
            EndDuel(reached);
        else
            After(1, () => WatchDuel(secondsLeft - 1));
    }

    private void EndDuel(GameClearType outcome)
    {
        var points = Runs.Fought(outcome);
        _receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.GameEnding, EndingSeconds);
        After(
            EndingSeconds,
            () =>
            {
                var won = outcome == GameClearType.GCT_Win;
                _receiver.SendDeathMatch_Result(
                    "",
                    new()
                    {
                        HIDX = MyHeroData.HIDX,
                        ClearType = (byte)outcome,
                        ClearPoint = points,
                        Winningstreak = (short)Runs.Duels.Winingstreak,
                        CostDatas = [Changed(CurrencyType.AllianceCoin, won ? CoinsForVictory : CoinsForDefeat)],
                        ExpLevelData = OfflineLevels.Foresee(0).Reached,
                    }
                );
                _receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.GameEnd, DuelResultSeconds);
                After(
                    DuelResultSeconds,
                    () =>
                        UI
                            .WorldScreen.Main?.GetUI<UI.DeathMatchResult>(
                                UI.Manager.Layer.TOP,
                                GameMode.PVP.ResultLayout
                            )
                            ?.OnTouchEscapeKey()
                );
            }
        );
    }
}
