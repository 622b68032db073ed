/*
 * Counts down the wait of each advert mail and has the server confirm when it is nearly over.
 * CountDownAdverts sends the request, and OnAdvertiseInfo either marks the mail ready or gives it
 * a longer wait. The mail list and the readiness list share their indexes, so they must be filled,
 * sorted and cleared together.
 */
using Shared;

namespace ZV;

// Mail whose reward is earned by watching an advert. When a wait runs out, the server is asked to confirm it.
public sealed partial class MailContainer
{
    private const int AskBelowSeconds = 2;
    private const int ReadyWithinSeconds = 3;

    private readonly List<AdvertiseMailData> _advertiseMailList = [];

    /// <summary>Whether each advert mail's advert can be watched now, in the order of the mails.</summary>
    public readonly List<bool> checkAdvertiseMailisReady = [];
    /// <summary>
    /// True while an answer is awaited, which keeps a second request from being sent.
    /// </summary>
    public bool checkingAdvertiseMail { get; private set; }

    public void AddAdvertiseMailList(List<AdvertiseMailData> mailDataList)
    {
        _advertiseMailList.Clear();
        checkAdvertiseMailisReady.Clear();
        // Sorts the caller's own list, and must do so before the mails are added, since readiness
        // is stored by position.
        mailDataList.SortBy(mail => mail.PostInfoZParamID);
        mailDataList.ForEach(AdvertiseMail);
        checkingAdvertiseMail = false;
    }

    public void AdvertiseMail(AdvertiseMailData mailData)
    {
        _advertiseMailList.Add(mailData);
        checkAdvertiseMailisReady.Add(mailData.advertiseData.remainTime < 1);
    }

    public List<AdvertiseMailData> GetAdvertiseMailList() => _advertiseMailList;

    public AdvertiseMailData? GetAdvertiseMail(int mailAdvertiseZparam) =>
        _advertiseMailList.Find(mail => mail.PostInfoZParamID == mailAdvertiseZparam);

    internal void OnAdvertiseInfo(AdvertiseMessage message, List<AdvertiseData> adverts)
    {
        // Lowered even on failure, so that the next countdown can ask again.
        checkingAdvertiseMail = false;
        if (message != AdvertiseMessage.AD_SUCCESS)
            return;

        foreach (var advert in adverts)
        {
            var index = _advertiseMailList.FindIndex(mail => mail.advertiseData.zparamID == advert.zparamID);
            if (index < 0)
                continue;

            // An answer of 3 seconds or less counts as ready; a longer one replaces the local
            // wait, and the countdown starts over.
            if (advert.remainTime > ReadyWithinSeconds)
                _advertiseMailList[index].advertiseData.remainTime = advert.remainTime;
            else
                checkAdvertiseMailisReady[index] = true;
        }
    }

    private void CountDownAdverts(int seconds)
    {
        var wasChecking = checkingAdvertiseMail;
        for (var i = 0; i < _advertiseMailList.Count; i++)
        {
            var advert = _advertiseMailList[i].advertiseData;
            // With steps of 1, a wait of 5 falls to 1, and the next call asks instead of
            // subtracting. A mail already ready never asks.
            if (advert.remainTime < AskBelowSeconds && !checkAdvertiseMailisReady[i])
                checkingAdvertiseMail = true;
            else if (advert.remainTime >= 1)
                advert.remainTime -= seconds;
        }

        // Sent after the loop, so several mails due together share one request.
        if (checkingAdvertiseMail && !wasChecking)
            Logic.AdReward.Req_GetAdvertiseInfo(Shared.AdvertiseType.AT_MailBox, OnAdvertiseInfo);
    }
}
