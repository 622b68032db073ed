/*
 * Takes the hero's single main quest through its states. Offer builds a quest in Ready, accepting
 * it sets Progress, Advance counts hits on its target until the row's TargetValue turns it to
 * Achieve, and Complete pays the gold and offers the next row. The quest is kept on Player, and
 * the client is sent the list again after each change.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.QuestTargetType;
using static ZV.TestServer.SampleDesign;

namespace ZV.TestServer;

// The main quests, as far as they ask for talks and kills.
public sealed partial class GameServer
{
    public const int QuestGold = 100;

    private Data_QuestMain? QuestRow => RowOf(Player.Quest?.QuestZParamID ?? 0);

    private List<HeroQuestData> Quests => Player.Quest is { } quest ? [quest] : [];

    /// <summary>A main quest that is yet to be accepted. The very first one brings the intro with it.</summary>
    public static HeroQuestData? Offer(string quest) => Offer(RowOf(IdOf(quest)));

    private static HeroQuestData? Offer(Data_QuestMain? row) =>
        row is null
            ? null
            : new()
            {
                QuestCategory = (byte)row.Category,
                QuestZParamID = row.ID,
                State = QuestState.Ready,
            };

    /// <summary>
    /// The tables are tried in turn, so the second one matters only for an ID that the first lacks.
    /// </summary>
    private static Data_QuestMain? RowOf(int id) =>
        (Data_QuestMain?)Rows.GetData_QuestMain_Verere(id) ?? Rows.GetData_QuestMain_Zedezure(id);

    private void HandleQuests()
    {
        On.Req_QuestList = (_, _) => Send.Res_QuestList(Client, Reliable, Quests);
        On.Req_QuestStart = (_, _, category, id) =>
        {
            Player.Quest!.State = QuestState.Progress;
            Send.Res_QuestStart(Client, Reliable, Error_Quest.SUCCESS, category, id);
            TellQuests();
            // A talk is achieved at once; the talking is done by handing it in.
            if (QuestRow!.TargetType == (int)QTT_Talk)
                Advance(QuestRow.TargetZParamID);
            return true;
        };
        On.Req_QuestComplete = (_, _, _, id) => Complete(id);
    }

    private bool TellQuests() => Send.Send_QuestList(Client, Reliable, Quests, []);

    private void Advance(int target)
    {
        // The state check also ends the counting: once the quest is achieved, further hits on its
        // target are ignored.
        if (Player.Quest is not { State: QuestState.Progress } quest || QuestRow!.TargetZParamID != target)
            return;

        // With a TargetValue of 3, two hits leave the quest in Progress and the third achieves it.
        if (++quest.ProgressCount >= QuestRow.TargetValue)
            quest.State = QuestState.Achieve;
        TellQuests();
    }

    private bool Complete(int id)
    {
        if (Player.Quest is not { State: QuestState.Achieve } quest || quest.QuestZParamID != id)
            throw new InvalidOperationException($"The client handed in quest {id}, which is not achieved.");

        Player.Gold += QuestGold;
        // QuestRow still reads the finished quest here, because the right side is evaluated before
        // the assignment. If neither table has NextID, the quest becomes null and the list goes
        // out empty.
        Player.Quest = Offer(RowOf(QuestRow!.NextID));
        Send.Send_UpdateCostNItemDatas(
            Client,
            Reliable,
            ItemUpdateType.Quest,
            [Player.Purse],
            [],
            [],
            [],
            [],
            [],
            [],
            []
        );
        return Send.Res_QuestComplete(Client, Reliable, Error_Quest.SUCCESS) && TellQuests();
    }
}
