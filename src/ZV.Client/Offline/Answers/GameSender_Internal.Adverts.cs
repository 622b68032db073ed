using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    public override void Req_GetAdvertiseInfo(
        AdvertiseType advertiseType,
        Action<AdvertiseMessage, List<AdvertiseData>>? callback
    ) =>
        Park(ref Res_GetAdvertiseInfoCallback, callback)
            .Res_GetAdvertiseInfo(
                AdvertiseMessage.AD_SUCCESS,
                [
                    new()
                    {
                        zparamID = 1,
                        advertiseMainType = 1,
                        advertiseSubType = 1,
                        curCount = 1,
                        maxCount = 1,
                        remainTime = 1,
                        adSerialKey = 1,
                    },
                ]
            );

    public override void Req_StartAdvertise(AdvertiseData advertiseData, Action<AdvertiseMessage, int>? callback) =>
        Park(ref Res_StartAdvertiseCallback, callback).Res_StartAdvertise(AdvertiseMessage.AD_SUCCESS, 1);

    public override void Req_EndAdvertise(
        AdvertiseData advertiseData,
        int adSerialKey,
        List<int> choiceRewardID,
        Action<AdvertiseMessage, AdvertiseData>? callback
    ) => Park(ref Res_EndAdvertiseCallback, callback).Res_EndAdvertise(AdvertiseMessage.AD_SUCCESS, new());

    public override void Req_GetAdvertiseChoiceInfo(Action<AdvertiseMessage, List<AdvertiseChoiceData>>? callback) =>
        Park(ref Res_GetAdvertiseChoiceInfoCallback, callback)
            .Res_GetAdvertiseChoiceInfo(AdvertiseMessage.AD_SUCCESS, []);

    public override void Req_AdvertiseSkipData(Action<AdvertiseSkipMessage, AdvertiseSkipData>? callback) =>
        Park(ref Res_AdvertiseSkipDataCallback, callback).Res_AdvertiseSkipData(AdvertiseSkipMessage.AD_SUCCESS, new());
}
