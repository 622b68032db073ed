using Shared;
using ZV.GameMode;
using ZV.Network;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.Logic;

// A match from its loading screen to its result.
public static partial class Deathmatch
{
    private const int NoGameScore = 12;

    private static PVP? Match => Mode<PVP>();

    public static void ReceiveEnterDeathmatch(
        string ip,
        int port,
        int zone_idx,
        MapPoint eMapPoint,
        List<HeroSimpleData2> datas,
        long hero_idx,
        int unit_idx
    ) =>
        GameReceiver.Send_ServerLoadCompleteCallback = hero =>
        {
            var own = datas.Find(entry => IsMyHero(entry.HIDX)) ?? datas.LastOrDefault();
            var other = datas.Find(entry => entry != own);
            var (first, second) = eMapPoint switch
            {
                MapPoint.PVP1 => (own, other),
                MapPoint.PVP2 => (other, own),
                _ => (null, null),
            };
            ShowLoadingScreen(first, second);
            if (datas.Count != 2)
            {
                Logger.error("데스매치 로딩 데이터가 2개가 아니고 {0}개이다.", datas.Count);
                return;
            }

            if (first is not null && second is not null)
                (PVP.Player1_HeroIdx, PVP.Player2_HeroIdx) = (first.HIDX, second.HIDX);
            else
                Logger.error("실시간 데스매치 입장하라고 준 데이터에 MapPoint : {0}가 왔다.", eMapPoint);
            Map.prepareEnterMultiMapWithoutRequest(
                _ID_Map.WM_Colosseum_01,
                GameMode.Type.PVP_Multi,
                hero_idx,
                unit_idx,
                hero,
                () => ShowPowers(datas)
            );
        };

    public static void ReceiveEnterDeathmatch(
        string ip,
        int port,
        int zone_idx,
        AI_HeroData data,
        long hero_idx,
        int unit_idx
    )
    {
        RefreshOwnEntry();
        GameReceiver.Send_ServerLoadCompleteCallback = hero =>
        {
            ShowLoadingScreen(
                MyHeroEntry,
                new()
                {
                    ZParamID = data.HeroZParmID,
                    HeroName = data.HeroName,
                    AllianceType = data.AllianceType,
                    Level = data.Level,
                    BattlePower = data.BattlePower,
                    EquippedItemList = data.EquippedItemList,
                    EquippedWingData = data.EquippedWingData,
                    EquippedCostumeList = data.EquippedCostumList,
                    HeroShapeData = data.HeroShapeData,
                    HeroVisibleData = new() { ShowHelmet = 1, ShowWing = 1 },
                }
            );
            (PVP.Player1_HeroIdx, PVP.Player2_HeroIdx) = (MyHeroData.HIDX, Constants.AI_HERO_IDX);
            Map.prepareEnterMultiMapWithoutRequest(
                _ID_Map.WM_Colosseum_02,
                GameMode.Type.PVP_Single,
                hero_idx,
                unit_idx,
                hero,
                () => (Match as PVP_Single)?.CreateEnemyHero(data)
            );
        };
    }

    public static void Receive_ModePauseState(bool bPause, int nLeftTime_Sec, int nWaitTime_Sec)
    {
        if (Match is not { } mode)
            return;

        if (bPause)
        {
            mode.Puase(nLeftTime_Sec, nWaitTime_Sec);
            Control?.disable();
        }
        else
        {
            mode.Resume(nLeftTime_Sec);
            Control?.enable();
        }
    }

    public static void Reiceive_DeathMatch_Progress_State(DeathMatch_ModeState nState, int nRemainSec)
    {
        if (Match is not { } mode)
        {
            Logger.error(
                "데스매치 상태정보를 받았는데 현제 GameMode : {0}이고 받은 정보는 State : {1}, RemainSec : {2} 이다",
                ModeType,
                nState,
                nRemainSec
            );
            return;
        }

        if (nState == DeathMatch_ModeState.StartGameing)
            PostModeStart();
        Action<int> phase = nState switch
        {
            DeathMatch_ModeState.EnterWaiting => mode.enterWaiting,
            DeathMatch_ModeState.Readying => mode.readyGame,
            DeathMatch_ModeState.StartGameing => mode.startGame,
            DeathMatch_ModeState.GameEnding => mode.ending,
            DeathMatch_ModeState.GameEnd => mode.endGame,
            _ => _ => Logger.error("데스매치 상태정보를 받았는데 {0}인 상태가 날라왔다.", nState),
        };
        phase(nRemainSec);
    }

    public static void ReceiveDeathMatchResult(string guid_matchid, Shared.DeathMatchResult result)
    {
        if (Match is not { } mode)
        {
            Logger.error("게임모드가 : {0}인데 데스매치 결과를 받았다", ModeType);
            return;
        }
        if (!mode.ReceiveGameResult())
        {
            Logger.error("데스매치 결과를 이미 받았는데 또 결과가 왔다");
            return;
        }

        var outcome = (GameClearType)result.ClearType;
        var isCanceled = outcome == GameClearType.GCT_NoGame;
        PvpMatch.LogScore(XRL_Mode_ID.DEATHMATCH, isCanceled ? NoGameScore : PvpMatch.ScoreOf(outcome), guid_matchid);
        if (isCanceled)
        {
            PvpMatch.LeaveCanceledMatch(mode.IsReadyGame);
            return;
        }

        StopMyHero();
        var coins = result.CostDatas.Find(cost => cost.CostSet.Type == (int)CostType.CT_GamePoint)?.CostSet.Amount ?? 0;
        var gained = (int)Math.Max(0, coins - Holdings.Of(CurrencyType.AllianceCoin));
        Items.updateCurrency(result.CostDatas, XRL_ACTION_DEATHMATCH);
        if (PvpMatch.ShowResult<UI.DeathMatchResult>(Constants.DEPTH_DEATHMATCH_RESULT) is not { } screen)
        {
            Logger.error(
                "데스매치 결과를 받았는데 결과창UI프리펩을 로드하지 못했다 prefab_name : {0}",
                PVP.ResultLayout
            );
            return;
        }

        screen.SetGainGamePint(gained);
        screen.SetResult(result, () => ShowClosingShot(outcome));
    }

    private static void ShowLoadingScreen(HeroSimpleData2? first, HeroSimpleData2? second)
    {
        Map.ShowLoadingScreen(
            Loading.Type.DeathMatch,
            false,
            new DeathMatchLoadingData { playerData_1 = first, playerData_2 = second }
        );
        Loading.Instance.SetCameraRender(true);
    }

    /// <summary>The entry of the hero list still has what the hero wore there.</summary>
    private static void RefreshOwnEntry()
    {
        if (MyHeroEntry is not { } entry)
            return;

        (entry.Level, entry.BattlePower) = (MyHeroData.Level, MainHero.Power);
        entry.EquippedItemList = [.. MyHeroData.EquippedItemList];
        entry.EquippedCostumeList = Me.CostumeContainer.GetEquippedCostumeData();
        entry.EquippedWingData = Me.WingContainer.GetEquippedWing()?.GetSharedWingData();
        entry.HeroVisibleData = Heroes.ShownParts();
    }

    private static void ShowPowers(List<HeroSimpleData2> players)
    {
        if (Match is { } mode)
            players.ForEach(player => mode.SetBattlePower(player.HIDX, player.BattlePower));
        else
            Logger.error("데스매치 입장 후 로딩이 완료 되었는데 게임모드가 PVP가 아니고 {0}이다.", ModeType);
    }

    private static void ShowClosingShot(GameClearType outcome)
    {
        if (outcome == GameClearType.GCT_Lose)
        {
            Rig?.SetGameClearFail();
            return;
        }

        // The loser's body would lie in the picture of the winner.
        Match?.GetEnemyHero().InWorld()?.hide(UnitVisibleKey.UnitTopRoot);
        FrameHero();
        Heroes.PlayDeathMatchAnimation(outcome);
    }
}
