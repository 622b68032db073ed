/*
 * Gives out the reward of an advert mail. The public method finds the mail, prepares for its
 * rewards and starts the advert; once that hands back a serial key, the private one reports the
 * end to the server and shows the rewards.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// Mail whose reward is earned by watching an advert, unless the player may skip it.
public static partial class Mail
{
    public static void ReqReceiveAdvertiseMail(int advertiseMailZparam, Action<AdvertiseData>? completedCallback)
    {
        if (Me.MailContainer.GetAdvertiseMail(advertiseMailZparam) is not { } mail || !PrepareFor(mail.Rewards))
            return;

        // Reward ids are sent only when there are several; a single reward sends an empty list.
        var rewardIDs = mail.Rewards.Count > 1 ? mail.Rewards.ConvertAll(reward => reward.Param) : [];
        AdReward.Watch(
            mail.advertiseData,
            eAdType.MailBox,
            T_POPUP_DESC_AD_SKIP_02,
            serialKey => _ReceiveAdMailItemList(mail, serialKey, rewardIDs, completedCallback)
        );
    }

    private static void _ReceiveAdMailItemList(
        AdvertiseMailData advertiseMailData,
        int serialKey,
        List<int> rewardIDs,
        Action<AdvertiseData>? completedCallback
    )
    {
        AdReward.Req_EndAdvertise(
            advertiseMailData.advertiseData,
            serialKey,
            rewardIDs,
            (message, advert) =>
            {
                // The wait ends before the result is examined, so an error does not leave it
                // running.
                Prompts.EndWait();
                if (message != AdvertiseMessage.AD_SUCCESS)
                {
                    AdReward.ShowError(message);
                    return;
                }

                // Looked up again, and nothing is stored if the mail has gone meanwhile.
                Me.MailContainer.GetAdvertiseMail(advertiseMailData.PostInfoZParamID)?.advertiseData = advert;
                ShowContents()?.SetData(advertiseMailData.Rewards);
                completedCallback?.Invoke(advert);
            }
        );
    }
}
