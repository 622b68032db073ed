/*
 * Offers a move to the other realm, which needs a server. Refresh shows the reward and the level
 * condition, and locks the button in play without a server. A tap runs Move, which tests the
 * event's conditions locally and sends ReqAllianceMove only after the player agrees.
 */
namespace ZV.UI;

/// <summary>Moves the account to the other realm.</summary>
public sealed class WigAllianceMove : WigEvents
{
    private ItemSlot rewardItemSlot = null!;
    private SceneObject allianceMoveButton = null!;
    private Label levelDesc = null!;

    public override void Refresh(bool initTab)
    {
        rewardItemSlot.ShowReward(CostType.CT_Item, (int)_ID_Item.Package_Alliance_Swap_Reward_01);
        levelDesc.Text = Main.PlayWithoutServer
            ? T_REALM_ONLINE_ONLY.Text()
            : T_MB_TITLE_ALLIANCE_SWAP_CONDITION_DESC.Text(
                Me.EventContainer.CurrentAllianceMoveEventInfo?.LimitLevel ?? 0
            );
        allianceMoveButton.SetUsable(!Main.PlayWithoutServer, ButtonFace.Accent, why: T_REALM_ONLINE_ONLY);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        allianceMoveButton.OnTap(Move);
    }

    private static void Move()
    {
        var played = MyHeroData;
        // Missing event info and a LimitCount of 0 both end in the general failure notice.
        // Otherwise one hero at the limit is enough: with a limit of 50, heroes of 30 and 50 lead
        // to the question. For the hero being played, the level comes from MyHeroData instead of
        // its list entry.
        if (Me.EventContainer.CurrentAllianceMoveEventInfo is not { LimitCount: not 0, LimitLevel: var level })
            Prompts.Notice(T_MB_TITLE_ALLIANCE_SWAP_INFO, T_MB_MESSAGE_ALLIANCE_SWAP_FAIL);
        else if (Me.CurrentHeroList.Exists(hero => (hero.HIDX == played.HIDX ? played.Level : hero.Level) >= level))
            Prompts.Ask(
                T_MB_TITLE_ALLIANCE_SWAP_INFO,
                T_MB_MESSAGE_ALLIANCE_SWAP_COMPLETE_CONF,
                Logic.Events.ReqAllianceMove
            );
        else
            Prompts.Notice(T_MB_TITLE_ALLIANCE_SWAP_INFO, T_MB_MESSAGE_ALLIANCE_SWAP_FAIL_LEVEL.Text(level));
    }
}
