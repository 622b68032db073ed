/*
 * Plays the server for agents, adverts and mail, answering at once with fixed data. Agent and
 * advert answers go straight to the callback passed in, while mail goes through the player's
 * receiver, with the callback stored in GameReceiver beforehand. The only state kept is Sent,
 * whose count decides which errand is free, so a new run needs a new instance.
 */
using Shared;
using ZV.Network;
using AgentType = ZParam3.ZParamData_Ziv.AgentType;

namespace ZV.Scenarios;

/// <summary>
/// A server's answers about agents, of whom only the first goes free and the third is back, and adverts.
/// </summary>
public sealed class ErrandsAndAdverts(Player player)
{
    /// <summary>
    /// Four hours, or 14400 seconds.
    /// </summary>
    private const int ErrandSeconds = 4 * 3600;

    /// <summary>
    /// Kinds in the order they were requested, repeats included.
    /// </summary>
    public List<AgentType> Sent { get; } = [];

    public void ReqAgentDatas(Action<List<AgentData>> answer) =>
        answer([
            .. Enumerable
                .Range(1, 4)
                .Select(kind => new AgentData
                {
                    Type = (byte)kind,
                    Level = 1,
                    IsDone = kind == 3,
                }),
        ]);

    /// <summary>
    /// The kind is added before the answer is built, so the first call sees a count of 1 and is
    /// free, while the second sees 2 and is not.
    /// </summary>
    public void ReqStartAgent(AgentType kind, Action<List<CostData>, AgentData> answer)
    {
        Sent.Add(kind);
        answer(
            [],
            new()
            {
                Type = (byte)kind,
                Level = 1,
                IsDone = true,
                IsFree = Sent.Count == 1,
                RemainTime = ErrandSeconds,
            }
        );
    }

    /// <summary>
    /// The kind is ignored: whichever agent is asked about, the reward is the same three chat
    /// tickets with no costs.
    /// </summary>
    public void ReqRewardAgent(AgentType kind, Action<byte, int, bool, List<ItemData>, List<CostData>> answer) =>
        answer(
            2,
            45,
            false,
            [
                new()
                {
                    ItemIdx = 900_000,
                    ZParamID = (int)_ID_Item.Item_Chat_ticket,
                    ItemStack = 3,
                    ItemState = ItemState.Inven,
                },
            ],
            []
        );

    public void Req_GetAdvertiseChoiceInfo(Action<AdvertiseMessage, List<AdvertiseChoiceData>> answer) =>
        answer(
            AdvertiseMessage.AD_SUCCESS,
            [Offer(AdvertiseChoiceType.CAT_Base, 1), Offer(AdvertiseChoiceType.CAT_Choice, 2)]
        );

    /// <summary>
    /// Takes the first two posts of the design table, so that table needs at least two rows. The
    /// callback is stored before the reply is delivered, so it is in place when the receiver
    /// handles the mail.
    /// </summary>
    public void ReqGetMailList(Action? answered)
    {
        var letters = Design.GetAllData_PostInfo().Keys.ToList();
        GameReceiver.ResGetMailListCallback = answered;
        player.Receiver.ResGetMailList(
            [],
            new(),
            [Letter(letters[0], wait: 0, rewards: 1), Letter(letters[1], wait: 600, rewards: 2)]
        );
    }

    /// <summary>
    /// Enumerable.Repeat takes a value that is computed once, so a letter with 2 rewards lists the
    /// same 500 gold twice.
    /// </summary>
    private static AdvertiseMailData Letter(int post, int wait, int rewards) =>
        new()
        {
            PostInfoZParamID = post,
            advertiseData = new() { maxCount = 3, remainTime = wait },
            Rewards = [.. Enumerable.Repeat(CostSets.Of(CurrencyType.Gold, 500), rewards)],
        };

    private static AdvertiseChoiceData Offer(AdvertiseChoiceType type, int group) =>
        new()
        {
            advertiseData = new() { advertiseChoiceType = (byte)type, maxCount = 3 },
            RewardGroupIndex = group,
        };
}
