using Shared;
using ZV.UI;
using static Shared.Error_HeroDuel;
using static ZV.GameMode.ModeSteps;

namespace ZV.Logic;

/// <summary>
/// Duels in the field. The server rules on them; the client asks, shows, and makes the opponent hostile meanwhile.
/// </summary>
public static partial class DuelPVP
{
    private static bool IsMatching => Me.MultiMatchContainer.GetMatchingList().Count > 0;

    public static void ReqHeroDuelInvite(long hIdx)
    {
        if (IsMatching)
            Prompts.Notice(T_SYSTEM_MESSAGE_CANT_DUEL_DURING_MATCHING);
        else
            Server.Req_HeroDuelInvite(
                hIdx,
                Prompts.Awaiting<Error_HeroDuel>(result => Tell(InviteRefusalText(result)))
            );
    }

    public static void ReqHeroDuelInviteAccept(bool isAccept)
    {
        if (isAccept && IsMatching)
        {
            Prompts.Notice(T_SYSTEM_MESSAGE_CANT_DUEL_DURING_MATCHING);
            isAccept = false;
        }
        Server.Req_HeroDuelInviteAccept(
            isAccept,
            result => Tell(result == SUCCESS && !isAccept ? T_SYSTEM_MESSAGE_DUEL_CANCEL : InviteRefusalText(result))
        );
    }

    public static void SendHeroDuelInvite(long inviteHIDX)
    {
        if (!Options.IsOn(GameOptionType.Option_Game_ReceiveDuelInvite))
        {
            ReqHeroDuelInviteAccept(false);
            return;
        }

        var cards = WorldScreen.HelperCards;
        if (cards?.CreateHelperCard<HelperCard_AskIntention>(HelperCard.Type.PartyNoticeInvite) is not { } card)
            return;

        var inviter = HeroWith(inviteHIDX);
        var color = inviter is null || inviter.GetAllianceType() == Me.CurrentAlliance ? Formats.Ally : Formats.Rival;
        var seconds = SharedConstants.FIELD_DUEL_REQUEST_WAIT_TIME.Unscaled();
        card.SetDescription(T_HELPER_CARD_RECV_DUEL_INVITE.Text((inviter?.Name ?? "").Tinted(color)), "");
        card.TellIfCovered();
        card.SetRemainTime(seconds, seconds);
        card.SetAlarmIcon(Me.PartyDataContainer.RemainQuickMsg());
        card.ActionAccept = () => Answer(true);
        card.ActionRefuse = card.ActionDisplaytimeOver = () => Answer(false);

        void Answer(bool accepted)
        {
            card.SetActiveTimer(false);
            ReqHeroDuelInviteAccept(accepted);
            cards.DeleteHelperCard(card);
        }
    }

    private static void Tell(_ID_TextTable? text)
    {
        if (text is { } line)
            Prompts.Tell(line);
    }

    private static _ID_TextTable? InviteRefusalText(Error_HeroDuel result) =>
        result switch
        {
            FAILED_FAIL or FAILED_MY_HERO_CANNOT_REQUEST_DUEL_STATE or FAILED_TARGET_HERO_CANNOT_REQUEST_DUEL_STATE =>
                T_SYSTEM_MESSAGE_DUEL_CANT_START,
            FAILED_CANCEL_DUEL => T_SYSTEM_MESSAGE_DUEL_CANCEL,
            FAILED_TARGET_HERO_REJECT_DUEL => T_SYSTEM_MESSAGE_DUEL_CANT_INVITE_BLOCK,
            _ => StartRefusalText(result),
        };

    private static _ID_TextTable? StartRefusalText(Error_HeroDuel result) =>
        result switch
        {
            FAILED_CANNOT_START_DUEL_DISTANCE or FAILED_TARGET_HERO_NOT_EXIST => T_SYSTEM_MESSAGE_DUEL_CANT_START,
            FAILED_MY_HERO_ALREADY_IN_DUEL => T_SYSTEM_MESSAGE_DUEL_CANT_INVITE_ME_02,
            FAILED_MY_HERO_ALREADY_REQUEST_DUEL => T_SYSTEM_MESSAGE_DUEL_CANT_INVITE_ME_01,
            FAILED_TARGET_HERO_ALREADY_IN_DUEL => T_SYSTEM_MESSAGE_DUEL_CANT_INVITE_TARGET_02,
            FAILED_TARGET_HERO_ALREADY_REQUEST_DUEL => T_SYSTEM_MESSAGE_DUEL_CANT_INVITE_TARGET_01,
            FAILED_TARGET_HERO_CANNOT_REQUEST_DUEL_STATE => T_SYSTEM_MESSAGE_DUEL_CANT_INVITE,
            FAILED_TARGET_HERO_REJECT_DUEL => T_SYSTEM_MESSAGE_DUEL_REJECTION,
            FAILED_TARGET_HERO_REJECT_DUEL_OPTION => T_SYSTEM_MESSAGE_DUEL_CANT_INVITE_BLOCK,
            _ => null,
        };
}
