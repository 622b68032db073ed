/*
 * Receives answers and notices about the hero's growth and hands them to the controller for that
 * subject. The Res handlers release the response lock for their own message first and then deliver
 * the data. They use no callback slots, so the controller is the one that reacts. The Send and
 * Sync handlers are plain relays and touch no lock.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

// Answers and notices about skills, classes, quests and achievements.
public sealed partial class GameReceiver
{
    public void ResChangeSkillQuickSlot(List<int> zparamIDs)
    {
        // Releasing before the controller runs means that the controller can send a further
        // request guarded by the lock.
        ResponseLock.Unlock(Common.Res_ChangeSkillQuickSlot);
        Logic.ActiveSkill.ResChangeSkillQuickSlot(zparamIDs);
    }

    /// <summary>
    /// Costs and items arrive together, so the controller can update what was spent along with the
    /// skill.
    /// </summary>
    public void ResSkillLevelUp(List<CostData> costDatas, List<ItemData> itemDatas)
    {
        ResponseLock.Unlock(Common.Res_SkillLevelUp);
        Logic.ActiveSkill.ResSkillLevelUp(costDatas, itemDatas);
    }

    public void ResResetSkillLevel(List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_ResetSkillLevel);
        Logic.ActiveSkill.ResResetSkillLevel(costDatas);
    }

    public void Res_ChangeSecondClass(Error_ChangeSecondClass error, List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_ChangeSecondClass);
        Logic.ChangeClass.Received_ChangeSecondClass(error, itemDatas, costDatas);
    }

    /// <summary>
    /// The error goes along with the data, so the controller has to check it before using the data.
    /// </summary>
    public void ResRemoteHeroInfo(Error_Remote error, RemoteData data)
    {
        ResponseLock.Unlock(Common.Res_RemoteHeroInfo);
        Logic.Heroes.ReceiveRemoteHeroInfo(error, data);
    }

    /// <summary>
    /// A refused revival also releases the lock; the controller gets the error to act on.
    /// </summary>
    public void Res_RevivalSubHero(Error_Revival error)
    {
        ResponseLock.Unlock(Common.Res_RevivalSubHero);
        Logic.Heroes.Received_RevivalSubHero(error);
    }

    /// <summary>
    /// Ends the wait for the rank page and nothing more; the ranks are not passed on from here.
    /// </summary>
    public void Res_Infinity_RankPage(List<InfinityRankData> datas, int myRank, int myStage) =>
        ResponseLock.Unlock(Common.Res_Infinity_RankPage);

    public void Res_QuickClearSingleGame_Infinity(GameResult game_result, List<QuickClearReward> uiRewards)
    {
        ResponseLock.Unlock(Common.Res_QuickClearSingleGame_Infinity);
        Logic.Map.Received_QuickClearSingleGame_Infinity(game_result, uiRewards);
    }

    /// <summary>
    /// The answer has no content, so the quest controller must already know which talk it concerns.
    /// </summary>
    public void ResQuestNPCTalk()
    {
        ResponseLock.Unlock(Common.Res_QuestNPCTalk);
        Logic.Quest.Res_NpcTalk();
    }

    public void Send_UpdateAchievementList(List<AchievementData> datas) =>
        Logic.Achievement.Received_AchievementList(datas);

    /// <summary>
    /// Changed and removed quests come in one call, so the controller can apply both in one update.
    /// </summary>
    public void SendQuestList(List<HeroQuestData> quests, List<IntPair> removed) =>
        Logic.Quest.Received_QuestList(quests, removed);

    public void Sync_HeroSkillNPassiveDatas(List<SkillData> skills, List<PassiveData> passives) =>
        Logic.Combat.Sync_HeroSkillNPassiveDatas(skills, passives);

    /// <summary>
    /// Names a unit, unlike Sync_HeroSkillNPassiveDatas, which has no unit index and goes to
    /// Logic.Combat.
    /// </summary>
    public void Send_UpdatePassiveSkills(int unitIdx, List<PassiveData> passives) =>
        Logic.PassiveSkill.Send_UpdatePassiveSkills(unitIdx, passives);

    public void Send_ChangeSecondClass(int unitIdx, int classID) =>
        Logic.ChangeClass.Received_Send_ChangeSecondClass(unitIdx, classID);

    public void SendAwakenInfo(int level, long exp, int lowRewards, int highRewards, int bonusExp) =>
        Logic.HallOfHero.ReceiveAwakenInfo(level, exp, lowRewards, highRewards, bonusExp);
}
