/*
 * Feeds the hero's buffs to the portrait, redraws the target panel when the hero's target gets a
 * changed debuff, and asks the server about the buffs of rankers. The two ranker requests that
 * take a callback both end in FinishRankerBuff, which turns a refusal into a notice. Without the
 * hero or the screen that a method checks for, it does nothing.
 */
using Shared;
using ZV.UI;
using static Shared.BPRankerBuffMessage;

namespace ZV.Logic;

// The buff icons of the HUD, and the buffs that battle-power rankers hand out.
public static partial class ActiveSkill
{
    public static void CheckBuff()
    {
        if (WorldScreen.IsReady && MyHero is { } hero)
            WorldScreen.Portrait?.RefreshBuff(hero.getBuffManager().getAllBuff());
    }

    public static void UpdateBuffList()
    {
        if (MyHero is not { } hero)
            return;

        // Read before the request goes out; the handler passes this same list on with the two
        // lists of the answer.
        var buffs = hero.getBuffManager().getAllBuff();
        Server.Req_RankerBuffList(
            Prompts.Awaiting<List<BPRankHeroBuffData>, List<BPRankMyHeroBuffData>>(
                (offered, mine) => WorldScreen.Portrait?.RefreshAllBuff(buffs, offered, mine)
            )
        );
    }

    public static void TargetDebuff(UnitRef unit)
    {
        // The pattern drops a unit that is not in the world, so a missing unit never equals a
        // missing target.
        if (
            MyHero is { } hero
            && unit.InWorld() is { } changed
            && changed != hero
            && hero.getMainTargetUnit().InWorld() == changed
        )
            WorldScreen.Widget<WigTargetInfo>()?.RefreshBuff();
    }

    public static void ReqGetAllActiveRankerBuff(Action? callback)
    {
        // Leaving here drops the callback without a call, so a caller must not count on it.
        if (WorldScreen.Main is null)
            return;

        Server.Req_GetAllActiveRankerBuff(
            Prompts.Awaiting<BPRankerBuffMessage>(result => FinishRankerBuff(result, callback))
        );
    }

    public static void ReqDeployRankerBuff(Action? callback)
    {
        if (WorldScreen.Main is null)
            return;

        Server.Req_DeployRankerBuff(
            Prompts.Awaiting<BPRankerBuffMessage, List<BPRankHeroBuffData>, List<BPRankMyHeroBuffData>>(
                (result, _, _) => FinishRankerBuff(result, callback)
            )
        );
    }

    private static void FinishRankerBuff(BPRankerBuffMessage result, Action? callback)
    {
        // Runs on success and refusal alike, ahead of the notice, and is not told the result.
        callback?.Invoke();
        if (result != BP_RANKER_BUFF_MSG_SUCCESS)
            Prompts.Notice(RefusalText(result));
    }

    private static _ID_TextTable RefusalText(BPRankerBuffMessage result) =>
        result switch
        {
            BP_RANKER_BUFF_MSG_RECEIVE_BUFF_NOT_EXIST => T_POPUP_RANKER_BUFF_ACCEPTABLE_NOTHING,
            BP_RANKER_BUFF_MSG_COOLTIME => T_POPUP_RANKER_BUFF_COOLTIME,
            BP_RANKER_BUFF_MSG_NOT_FILED_CANNOT_DEPLOY_BP_BUFF => T_POPUP_DESC_BUFF_DISTRIBUTE_IMPOSSIBLE_01,
            BP_RANKER_BUFF_MSG_ONLY_RANKER_CAN_DEPLOY_BUFFER => T_POPUP_RANKER_BUFF_NOT_RANKER,
            _ => T_DESC_UNKNOWN_ERROR,
        };
}
