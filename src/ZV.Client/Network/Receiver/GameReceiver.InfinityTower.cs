/*
 * Handles answers about the infinity dungeon by ending the wait for the request and then, where
 * there is data to deliver, handing it to the fairy, hero or map logic.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Res_Infinity_UseFairySkill(ErrorResult result, int energy)
    {
        ResponseLock.Unlock(Common.Res_Infinity_UseFairySkill);
        Logic.Fairy.Received_Infinity_UseFairySkill((int)result, energy);
    }

    public void Res_InfinityDungeonInfo(int stage, int battlePower)
    {
        // Taken first but run last, so the callback finds the stage and battle power already
        // delivered. It can be null, and then only the hero logic hears of the answer.
        var done = AnsweredIfAsked(Common.Res_InfinityDungeonInfo, ref Res_InfinityDungeonnfo_Callback);
        Logic.Heroes.Received_InfinityDungeonInfo(stage, battlePower);
        done?.Invoke();
    }

    public void Res_RevivalSubHero(Error_Revival error)
    {
        ResponseLock.Unlock(Common.Res_RevivalSubHero);
        Logic.Heroes.Received_RevivalSubHero(error);
    }

    public void Res_Infinity_RankPage(List<InfinityRankData> datas, int myRank, int myStage) =>
        ResponseLock.Unlock(Common.Res_Infinity_RankPage);

    public void Res_QuickClearSingleGame_Infinity(GameResult game_result, List<QuickClearReward> uiRewards)
    {
        ResponseLock.Unlock(Common.Res_QuickClearSingleGame_Infinity);
        Logic.Map.Received_QuickClearSingleGame_Infinity(game_result, uiRewards);
    }
}
