using Shared;
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

public sealed partial class Dungeon_Single
{
    private readonly List<ItemData> _itemGainAtDungeon = [];

    public int _goldGainAtDungeon { get; private set; }
    public int _expGainAtDungeon { get; private set; }

    /// <summary>The gain, less what would go beyond the highest level.</summary>
    public static int GetLastGainExp(int gainExp, out bool isFullExp)
    {
        var (hero, top) = (MyHeroData, Logic.Account.GetHeroMaxLevel());
        isFullExp = hero.Level >= top && gainExp > 0;
        if (hero.Level >= top)
            return isFullExp ? 0 : gainExp;

        return Math.Min(gainExp, Math.Max((Design.GetData_ExpTable(top)?.Exp ?? 0) - hero.Exp, 0));
    }

    public void AddGainGold(int gold) => _goldGainAtDungeon += gold;

    public void AddGainExp(int exp) => _expGainAtDungeon += exp;

    /// <summary>Notes drops, as totals, before they go into the bag.</summary>
    public void AddGainItem(List<ItemData> items)
    {
        foreach (var item in items)
        {
            if (_itemGainAtDungeon.Find(noted => noted.ZParamID == item.ZParamID) is not { } entry)
            {
                entry = item.AsGain(item.ItemStack);
                entry.ItemIdx = Constants.INVALID_ITEM_IDX;
                _itemGainAtDungeon.Add(entry);
            }
            if (Holdings.Bag.GetItemByIdx(item.ItemIdx) is not null)
                entry.ItemStack = item.GainOverBag();
        }
    }

    private static void _ErrorDungeonOver(OverReason overReason, ErrorResult errorResult)
    {
        var reason = errorResult switch
        {
            ErrorResult.FAILED_NOT_TIME_UNMET => T_MESSAGE_BOX_ERROR_DUNGEON_HACK_TIME.Text(),
            ErrorResult.FAILED_INCORRECT_DATA => T_MESSAGE_BOX_ERROR_DUNGEON_ID_NOT_INVALID.Text(),
            ErrorResult.FAILED => T_MESSAGE_BOX_ERROR_DUNGEON_SERVER.Text(),
            _ => errorResult.ToString(),
        };
        Prompts
            .Notice("Error", $"{overReason} : {reason}")
            ?.OnDismissed(() => Logic.Map.exitSingleDungeon(OverReason.GiveUpSingle));
    }

    private void _OnRecvDungeonResultFromServer(ErrorResult errorResult, GameResult resultData, OverReason overReason)
    {
        if (errorResult != ErrorResult.SUCCESS || resultData.DungeonZParamID == 0)
        {
            _ErrorDungeonOver(overReason, errorResult == ErrorResult.SUCCESS ? ErrorResult.FAILED : errorResult);
            return;
        }

        _ProcessDungeonResultData(resultData);
        Logic.Heroes.ReceiveDungeonResult(resultData);
        (_resultRecved, _currentFinishState) = (true, FinishState.Waiting_DisplayResult);
    }

    private void _ProcessDungeonResultData(GameResult result)
    {
        var outcome = (GameClearType)result.ClearType;
        if (outcome == GameClearType.GCT_TimeOver)
            RunReport.FillInLevel(result.ExpLevelData);
        if (
            outcome is GameClearType.GCT_GiveUp or GameClearType.GCT_TimeOver
            && !Me.readFlag(DBFlagPerAccount.FLAG_First_Fail)
        )
            Me.writeFlagAndSendPacket(DBFlagPerAccount.FLAG_First_Fail, true);

        Me.DungeonManager.ResultData = RunReport.Describe(result, _resultPreLv, _resultPreAwakenLv, _itemGainAtDungeon);
        MyHeroData.Exp = result.ExpLevelData.HeroExp;
        Me.DungeonManager.UpdateGameResult(result);
        RunReport.LogScore(result);
    }

    private void DisplayDungeonResult()
    {
        Ui?.CloseViewMode();
        WorldScreen.Main?.HideUIWhenDungeonEnd();
        if (WorldScreen.CreateOnTop<DungeonResult_Single>(Constants.DEPTH_DUNGEON_RESULT) is not { } screen)
            return;

        screen.SetIsExitBeforStart(_isExitBeforStartGame);
        if (Me.DungeonManager.ResultData is { } data)
            screen.SetResultInfo(
                data,
                () => StageHero(data.DisplayType),
                level => Logic.Heroes.heroLevelupEffect(false, level),
                level => Logic.Heroes.heroAwakenLevelupEffect(false, level)
            );
        screen.SetRewardMagnificationLabel(CurrDungeon_ClearCount);
    }

    private void StageHero(DungeonResult.DisplayType outcome)
    {
        if (
            _overReason != OverReason.MonsterKill
            && AreaManager.Instance.getArea<Area_Point>("StartPoint") is { } start
        )
        {
            MyHero?.setPosition(start.getPosition(), immediatlyUpdate: true);
            MyHero?.setDirection(start.getDirection(), immediate: true);
        }
        FrameHero();
        Logic.Heroes.PlayCombatResultAnimation(outcome);
    }
}
