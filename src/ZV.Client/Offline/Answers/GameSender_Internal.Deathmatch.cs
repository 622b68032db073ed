using Shared;
using ZV.UI;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    private const int DeathmatchSeconds = GameMode.PVP.FightSeconds + GameMode.PVP.COUNTDOWN;
    private const int DeathmatchResultSeconds = 20;
    private const int CoinsForVictory = 20;
    private const int CoinsForDefeat = 5;
    private const int DeathmatchRanks = 300;

    public override void ReqDeathMatchMyInfo(Action<DeathMatchData>? callback)
    {
        Log("데스매치 기록요청");
        NextFrame(() => Park(ref Res_DeathMatch_MyInfoCallback, callback).Res_DeathMatch_MyInfo(Runs.Deathmatches));
    }

    public override void Req_DeathMatch_RankPage(int startNum, int count, Action<List<DeathMatchRankData>>? callback)
    {
        Log("데스매치 랭킹 페이지 데이터 요청 StartNum : {0}, Count : {1}", startNum, count);
        NextFrame(() =>
            Park(ref Res_DeathMatch_RankPageCallback, callback)
                .Res_DeathMatch_RankPage([.. DeathmatchRanking().Skip(startNum - 1).Take(count)])
        );
    }

    public override void Req_DeathMatch_SearchStep(byte searchStep, Action<ErrorResult>? callback)
    {
        Log("데스매치 매칭 스텝 :{0} 로 설정", searchStep);
        NextFrame(() =>
            Park(ref Res_DeathMatch_SearchStepCallback, callback).Res_DeathMatch_SearchStep(ErrorResult.SUCCESS)
        );
    }

    /// <summary>A hero who has fought often enough this season stands among the others by its points.</summary>
    private static List<DeathMatchRankData> DeathmatchRanking()
    {
        var ranking = Numbered(0, DeathmatchRanks, DeathmatchRank);
        if (Runs.IsRankedInDeathmatches && !OfflineAccount.IsReadyHero)
            ranking.Insert(
                ranking.Count(other => RankPoints(other) > Runs.RankPoints),
                new()
                {
                    Point = Runs.Deathmatches.Point,
                    Win = Runs.Deathmatches.Win,
                    Lose = Runs.Deathmatches.Lose,
                    Draw = Runs.Deathmatches.Draw,
                    AllianceType = (byte)Me.CurrentAlliance,
                    HeroDisplayData = MainHero.Display,
                }
            );
        foreach (var (place, entry) in ranking.Index())
            entry.Rank = place + 1;
        return ranking;

        static int RankPoints(DeathMatchRankData other) =>
            Logic.Deathmatch.CalcRankPoint(other.Win, other.Lose, other.Draw, other.Point);
    }

    private static DeathMatchRankData DeathmatchRank(int place)
    {
        const int OwnPlace = 38;
        var lost = (short)(place / 2);
        var hero = place == OwnPlace && OfflineAccount.IsReadyHero ? MainHero.Display : Strangers.Of(place);
        return new()
        {
            Point = 1500 - 5 * place,
            Win = (short)(150 - lost),
            Lose = lost,
            Draw = lost,
            AllianceType = (byte)Strangers.RealmOf(hero),
            HeroDisplayData = hero,
        };
    }

    private static AI_HeroData Echo() =>
        new()
        {
            HeroZParmID = MyHeroData.ZParamID,
            HeroName = T_OFFLINE_ECHO.Text(MyHeroData.HeroName),
            AllianceType = (byte)Me.CurrentAlliance.Rival,
            Level = Me.CurrentHeroTotalLevel,
            HeroShapeData = MyHeroData.HeroShapeData,
            SkillDataList = [.. MyHeroData.SkillDataList],
            SkillQuickSlotZParamIDs = [.. MyHeroData.SkillQuickSlotZParamIDs],
            EquippedItemList = [.. MyHeroData.EquippedItemList],
            BattlePower = MainHero.Power,
        };

    /// <summary>Gives a fighter the life of the mode's rows, without which the first blows would decide.</summary>
    private static void Fortify(HeroRef? fighter)
    {
        UnitStat.ApplyCorrectionPerModeData(fighter, World.Instance.MapType, CurrentMapID);
        fighter.InWorld()?.getStat().calculate();
    }

    private void StartDeathmatch()
    {
        Runs.IsInDeathmatch = true;
        _receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.Readying, ReadySeconds);
        After(
            ReadySeconds,
            () =>
            {
                Fortify(MyHeroRef);
                Fortify(Mode<GameMode.PVP_Single>()?.GetEnemyHero());
                _receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.StartGameing, DeathmatchSeconds);
                WatchDeathmatch(DeathmatchSeconds);
            }
        );
    }

    private void WatchDeathmatch(int secondsLeft)
    {
        if (Mode<GameMode.PVP_Single>() is not { } match || MyHero is not { } hero)
            return;

        GameClearType? outcome =
            hero.isCorpse() ? GameClearType.GCT_Lose
            : match.GetEnemyHero().Target?.isCorpse() == true ? GameClearType.GCT_Win
            : secondsLeft <= 0 ? GameClearType.GCT_Draw
            : null;
        if (outcome is { } reached)
            EndDeathmatch(reached);
        else
            After(1, () => WatchDeathmatch(secondsLeft - 1));
    }

    private void EndDeathmatch(GameClearType outcome)
    {
        var points = Runs.CountDeathmatch(outcome);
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
                        Winningstreak = (short)Runs.Deathmatches.Winingstreak,
                        CostDatas = [Changed(CurrencyType.AllianceCoin, won ? CoinsForVictory : CoinsForDefeat)],
                        ExpLevelData = OfflineLevels.Foresee(0).Reached,
                    }
                );
                _receiver.Send_DeathMatch_Progress_State(DeathMatch_ModeState.GameEnd, DeathmatchResultSeconds);
                After(DeathmatchResultSeconds, () => WorldScreen.OnTop<UI.DeathMatchResult>()?.OnTouchEscapeKey());
            }
        );
    }
}
