using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// Rewarded adverts. The server pairs the start and the end of a view by a serial key, and decides the reward.
/// </summary>
public static class AdReward
{
    /// <summary>While a skip period is in force, adverts are credited without being played.</summary>
    public static AdvertiseSkipData? adSkipData { get; set; }

    public static void Req_GetAdvertiseInfo(
        AdvertiseType adType,
        Action<AdvertiseMessage, List<AdvertiseData>>? callback
    ) => Server.Req_GetAdvertiseInfo(adType, callback);

    public static void Req_GetAdvertiseChoiceInfo(Action<AdvertiseMessage, List<AdvertiseChoiceData>>? callback) =>
        Server.Req_GetAdvertiseChoiceInfo(callback);

    public static void Req_StartAdvertise(AdvertiseData adData, Action<AdvertiseMessage, int>? callback) =>
        Server.Req_StartAdvertise(adData, callback);

    public static void Req_EndAdvertise(
        AdvertiseData adData,
        int adKey,
        List<int> choiceRewardIDs,
        Action<AdvertiseMessage, AdvertiseData>? callback
    ) => Server.Req_EndAdvertise(adData, adKey, choiceRewardIDs, callback);

    public static void Req_EndRestoreBeyondExpAdvertise(
        AdvertiseData adData,
        int serialKey,
        long selectIdx,
        RestoreBeyondExpCostType costType,
        Action<AdvertiseMessage, AdvertiseData>? callback
    ) => Server.Req_EndRestoreBeyondExpAdvertise(adData, serialKey, selectIdx, costType, callback);

    public static void Req_AdvertiseSkipData(Action<AdvertiseSkipMessage, AdvertiseSkipData>? callback) =>
        Server.Req_AdvertiseSkipData(
            (message, data) =>
            {
                adSkipData = data;
                callback?.Invoke(message, data);
            }
        );

    public static void Send_AdvertiseSkipData(AdvertiseSkipData data) => adSkipData = data;

    /// <summary>Tells whether the HUD should offer the advert-reward window.</summary>
    public static void SetChoiceAdBtn(Action<bool>? callback)
    {
        if (callback is not null)
            Req_GetAdvertiseChoiceInfo(
                (_, choices) => callback(choices is { Count: > 0 } && ContentsGate.IsOffered(ContentName.CN_Advertise))
            );
    }

    /// <summary>Whether a view is left, its wait is over and an advert is loaded.</summary>
    public static bool CanWatch(AdvertiseData advert) => RefusalOf(advert) is null;

    /// <summary>What stands in the way of a view; null when the advert can be watched.</summary>
    public static string? RefusalOf(AdvertiseData advert) =>
        advert.curCount >= advert.maxCount ? T_BUTTON_DESC_ADVERTISE_WATCH_COMPLETE.Text()
        : advert.remainTime > 0 ? Utility.GetRemainTime(advert.remainTime)
        : AdManager.Instance.IsLoadedAd() ? null
        : T_WINDOW_DESC_ADVERTISE_PREPARING.Text();

    public static void ShowError(AdvertiseMessage message)
    {
        if (RefusalText(message) is { } text)
            Prompts.Notice(text);
    }

    /// <summary>Starts a view and plays the advert, or skips it after saying so. Failures are shown here.</summary>
    /// <param name="skipText">What is said before an advert is skipped; null for nothing.</param>
    /// <param name="watched">Gets the serial key for the caller's end request; the wait indicator is still up.</param>
    /// <param name="failed">Runs when the view was refused or the advert could not be played.</param>
    public static void Watch(
        AdvertiseData advert,
        eAdType placement,
        _ID_TextTable? skipText,
        Action<int> watched,
        Action? failed = null
    )
    {
        Req_AdvertiseSkipData(
            Prompts.Awaiting<AdvertiseSkipMessage, AdvertiseSkipData>(
                (message, skip) =>
                {
                    if (message != AdvertiseSkipMessage.AD_SUCCESS || !skip.IsSkip)
                        Start(advert, key => Play(placement, () => watched(key), failed), failed);
                    else if (skipText is { } text)
                        Prompts
                            .Notice(text)
                            ?.setButtonInfo(
                                MessageBox.ButtonType._1,
                                T_COMMON_CONFIRM,
                                () => Start(advert, watched, failed)
                            );
                    else
                        Start(advert, watched, failed);
                }
            )
        );
    }

    private static void Start(AdvertiseData advert, Action<int> started, Action? failed)
    {
        Prompts.BeginWait();
        Req_StartAdvertise(
            advert,
            (message, key) =>
            {
                if (message == AdvertiseMessage.AD_SUCCESS)
                {
                    started(key);
                    return;
                }

                Prompts.EndWait();
                ShowError(message);
                failed?.Invoke();
            }
        );
    }

    private static void Play(eAdType placement, Action watched, Action? failed)
    {
        // An advert outlasts the response time-out, so the wait goes on without it.
        Prompts.EndWait();
        Prompts.BeginWait(timed: false);
        var isChoice = placement is eAdType.Choice_Base or eAdType.Choice_AddChoice;
        AdManager.Instance.PlayAd(
            placement,
            result =>
            {
                if (result != eAdResponState.play_success)
                {
                    Prompts.EndWait();
                    Prompts.Notice(
                        isChoice || result == eAdResponState.play_fail
                            ? T_WINDOW_DESC_ADVERTISE_PLAY_FAIL
                            : T_DESC_UNKNOWN_ERROR
                    );
                    failed?.Invoke();
                }
                else if (isChoice)
                {
                    watched();
                }
                else
                {
                    CoroutineDelegate.Instance.startTimer(
                        SharedConstants.AD_VIEWING_COMPLETE_PACKET_DELAY_TIME,
                        watched
                    );
                }
            }
        );
    }

    private static _ID_TextTable? RefusalText(AdvertiseMessage result) =>
        result switch
        {
            AdvertiseMessage.AD_FAILED => T_DESC_UNKNOWN_ERROR,
            AdvertiseMessage.AD_FAILED_NOT_EXIST_ADTYPE => T_POPUP_DESC_AD_FAILED_NOT_EXIST_ADTYPE,
            AdvertiseMessage.AD_FAILED_NOT_MATCH_KEY => T_POPUP_DESC_AD_FAILED_NOT_MATCH_KEY,
            AdvertiseMessage.AD_ALREADY_WATCHED => T_POPUP_DESC_AD_ALREADY_WATCHED,
            AdvertiseMessage.AD_OVER_WATCH_COUNT => T_POPUP_DESC_AD_OVER_WATCH_COUNT,
            AdvertiseMessage.AD_FAIED_COLLTIME => T_POPUP_DESC_AD_STILL_COOLTIME,
            AdvertiseMessage.AD_FAIED_WATCHED_TIME => T_POPUP_DESC_AD_EXCESSIVE_LENGTH,
            AdvertiseMessage.AD_FAIED_HERO_DEATH => T_POPUP_DESC_AD_CHARACTER_DEATH,
            _ => null,
        };
}
