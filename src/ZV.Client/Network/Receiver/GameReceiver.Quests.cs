using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResQuickClearQuest(Error_Quest result, List<HeroQuestData> quests, List<ItemData> items) =>
        Answered(Common.Res_QuestComplete, ref ResQuickClearQuestCallback)(result, quests, items);

    public void ResQuestNPCTalk()
    {
        ResponseLock.Unlock(Common.Res_QuestNPCTalk);
        Logic.Quest.Res_NpcTalk();
    }

    public void SendQuestList(List<HeroQuestData> quests, List<IntPair> removed) =>
        Logic.Quest.Received_QuestList(quests, removed);
}
