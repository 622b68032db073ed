/*
 * Receives answers and news about live events. Answers end the wait for their request and run the
 * callback left by the requester, if there is one to run; pushed news goes to the event or common
 * game mode logic. Whether a callback runs before or after the data is handed over differs by
 * method, so check the order before reading shared event data from one.
 */
using GameS2C;
using Shared;
using ZV.UI;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResGetEventMissionReward(Error_Event result) =>
        Answered(Common.Res_GetEventMissionReward, ref ResGetEventMissionRewardCallback)();

    public void ResGetEventJumpingInfo(Error_Event result, bool isJumping)
    {
        var done = Answered(Common.Res_GetEventJumpingInfo, ref ReqJumpingEventInfoCallback);
        if (result == Error_Event.FAILED_ETC)
            Logger.error("원인을 알 수 없는 에러, Error Result : {0}", result);

        // The world's loading waits for this answer, whatever it says.
        done(result, isJumping);
    }

    public void ResReceiveJumpingReward(JumpingEventMessage result, bool isCostReward)
    {
        ResponseLock.Unlock(Common.Res_JumpingEvent);
        // On failure the callback is not run; the wait is ended here in its place.
        if (result == JumpingEventMessage.JUMPING_EVENT_FAILED)
        {
            Logger.error("원인을 알 수 없는 실패, Error Message : {0}", result);
            Prompts.EndWait();
        }
        else
        {
            Slots.Take(ref ReqReceiveJumpingRewardCallback)(result);
        }
    }

    public void ResGetEventHotTimeBuffInfo(List<IntPair> buffs) =>
        ResponseLock.Unlock(Common.Res_GetEventHotTimeBuffInfo);

    public void Res_CollaboEvents(List<int> eventIDs)
    {
        // Runs before the container gets the new IDs, so the callback cannot rely on finding them
        // there.
        AnsweredIfAsked(Common.Res_CollaboEvents, ref ResCollaboEventCallback)?.Invoke();
        Me.CollaboEventContainer.SetCollaboEventList(eventIDs);
    }

    public void Res_GetEventProbControlInfo(List<int> eventIDs)
    {
        // Taken first and run last, so the callback can rely on the event logic having the IDs.
        var done = AnsweredIfAsked(Common.Res_GetEventProbControlInfo, ref Res_GetEventProbControlInfo_Callback);
        Logic.Events.Received_GetEventProbControlInfo(eventIDs);
        done?.Invoke();
    }

    public void Send_OpenEvent(OpenEventData data) => Logic.GameModeCommon.Received_OpenEvent(data);

    public void Send_UpdateEventMissionSyncDataList(List<EventMissionSyncData> missions) =>
        Logic.Events.Send_UpdateEventMissionSyncDataList(missions);

    public void Send_EventPurchaseGoodsCumulate(
        int remainSeconds,
        List<PurchaseGoodsCumulate> purchases,
        List<int> completed
    ) => Logic.Events.Send_EventPurchaseGoodsCumulate(remainSeconds, purchases, completed);

    public void Send_OnOffEvent(byte eventType, bool isOn)
    {
        // The notice carries only a type and a switch, so the buffs themselves are requested anew,
        // both when the event starts and when it ends.
        if (eventType == (byte)EventType.EventType_HotTimeBuff)
            Logic.GameModeCommon.Req_GetEventHotTImeBuffInfo();
        Logic.Events.Send_OnOffEvent(eventType, isOn);
    }
}
