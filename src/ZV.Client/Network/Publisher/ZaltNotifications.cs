/*
 * Works out which reminders are due and raises PushCreated for each, with its texts and delay in
 * seconds. The three SetLocalPush methods find the remaining times of agents, relics and tickets,
 * and all end in CreateLocalPush, which looks up the texts by push id. A listener must subscribe
 * before they run, because a reminder raised without one is not kept.
 */
using ZV.Sdk;
using PushType = ZParam3.ZParamData_Ziv.PushType;

namespace ZV;

/// <summary>
/// Chooses the reminders of finished agents, relics and recharged tickets. No device service shows them yet.
/// </summary>
public static class ZaltNotifications
{
    private const int TicketPush = (int)_ID_PushInfo.Push_Ticket;

    /// <summary>
    /// The order matters: SetLocalPush_Relic pairs the first slot with the first entry and so on,
    /// and Zip stops at the shorter list, so a fifth slot would get no reminder.
    /// </summary>
    private static readonly _ID_PushInfo[] _relicPushes =
    [
        _ID_PushInfo.Push_Relic1,
        _ID_PushInfo.Push_Relic2,
        _ID_PushInfo.Push_Relic3,
        _ID_PushInfo.Push_Relic4,
    ];

    /// <summary>A reminder has been chosen: its id, title, message and the seconds until it is due.</summary>
    public static event Action<int, string, string, int>? PushCreated;

    public static NotificationInfo? PlayerPushInfo { get; set; }

    public static void SetAndroidAllowPush(bool isOn)
    {
        SetLocalPush_Agent(isOn);
        SetLocalPush_Relic(isOn);
        SetLocalPush_Ticket(isOn);
    }

    // This edition has no push service, so there are no consents to fetch or to store.
    public static void GetRemotePushInfo() { }

    public static void SetUserRemotePush(GameOptionType type, bool agreed) { }

    public static void SetLocalPush_Agent(bool isCreate)
    {
        // The agents' times have to be requested first; CreateAgentPushes chooses the reminders
        // once it is handed the list.
        if (isCreate)
            Logic.Agent.ReqAgentDatas(CreateAgentPushes);
    }

    public static void SetLocalPush_Relic(bool isCreate)
    {
        // Without a bag or its slots there is nothing to time, and the method ends quietly.
        if (!isCreate || Holdings.Bag?.GetRelicRegisterSlots() is not { } slots)
            return;

        foreach (var (slot, push) in slots.Zip(_relicPushes))
        {
            // A finished or empty time needs no reminder. The row is checked here too, so a relic
            // push without data is skipped without the error that CreateLocalPush would log.
            if (slot.RemainTime > 0 && Design.GetData_PushInfo(push) is not null)
                CreateLocalPush((int)push, 0, (int)slot.RemainTime);
        }
    }

    public static void SetLocalPush_Ticket(bool isCreate)
    {
        const CurrencyType Ticket = CurrencyType.BloodWing;
        // A reminder is due while fewer tickets are held than ChargeCount: with a count of 5,
        // holding 4 gives one and holding 5 none. If the cost info is missing, the comparison with
        // null is false and none is made. Without a DungeonManager the delay is 0.
        if (Design.GetData_PushInfo(TicketPush) is null)
            Logger.error("티켓 관련 push 데이터가 없습니다.");
        else if (isCreate && Holdings.Of(Ticket) < CurrencyContainer.GetCostTypeInfo(Ticket)?.ChargeCount)
            CreateLocalPush(TicketPush, 0, Me.DungeonManager?.GetRemainTimeChargeCurrency(Ticket) ?? 0);
    }

    public static void CreateLocalPush(int pushId, int multiflyId, int delay_time)
    {
        // Checked before the texts are looked up, since both are found by the same id.
        if (Design.GetData_PushInfo(pushId) is null)
            Logger.error("push 데이터가 없습니다. : {0}", pushId);
        else
            PushCreated?.Invoke(
                pushId,
                TextInfo.PushInfo.TitleText.Of(pushId),
                TextInfo.PushInfo.MsgText.Of(pushId),
                delay_time
            );
    }

    public static void OnRemotePushCallBack(ResultCode result, RemotePush consent)
    {
        if (result != ResultCode.SUCCESS)
            return;

        // The first successful answer creates the record. Later ones change the two flags on that
        // same object, so whoever holds it sees the new consents.
        PlayerPushInfo ??= new(consent);
        (PlayerPushInfo.isAgreeNotice, PlayerPushInfo.isAgreeNight) = (consent.isAgreeNotice, consent.isAgreeNight);
    }

    private static void CreateAgentPushes(List<Shared.AgentData> agents)
    {
        // One agent may raise several reminders, one for each agent row whose LinkData is its
        // type; all of them use that agent's remaining time.
        foreach (var agent in agents.Where(agent => agent.RemainTime > 0))
        {
            foreach (
                var push in Design
                    .GetAllData_PushInfo()
                    .Values.Where(row => row.Type == (int)PushType.PushType_Agent && row.LinkData == agent.Type)
            )
                CreateLocalPush(push.PushID, 0, agent.RemainTime);
        }
    }
}
