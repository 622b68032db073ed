/*
 * Carries a leader's orders to the realm and moves the leadership from one hero to another. A
 * minimap click becomes an order through Req_Occupy_Order and OrderFor, and Received_Occupy_Order
 * turns an incoming order into a banner text with TextOf. Leadership changes either when it is
 * handed over after a confirmation, or when a player asks for it and the leader answers in a timed
 * box. The Req methods only send and report errors; the leader itself is recorded when
 * Received_Occupy_Leader_Set arrives.
 */
using Shared;
using ZV.UI;
using static Shared.Occupy_Order;
using static ZV.GameMode.ModeSteps;

namespace ZV.Logic;

// A realm's leader: orders on the minimap, and passing the command on.
public static partial class RVROccupy
{
    private const string QuestionColor = "708FD0";

    /// <summary>From a catapult a click picks the target; otherwise it is the leader's order.</summary>
    public static void MinimapObject_ClickCallback(MiniMap_Object minimapObject)
    {
        // Clicks on other kinds of icon, or outside the battle modes, are ignored.
        if (minimapObject is not MiniMap_Gimmick_Occupy icon || Battle is not { } battle)
            return;

        var (index, id) = (icon.GetGimmickIdx(), icon.GetGimmickZParamID());
        if (battle.GetMinimapState() == GameMode.RVR.MinimapState.Catapult)
        {
            // Both the target and the boarded catapult are needed: a click on anything but a base
            // point leaves the selection open.
            if (
                PvpMatch.StrategyObject(index, id) is Gimmick_BasePoint target
                && Selection?.GetCatapultGimmick() is { } catapult
            )
                OpenCatapultFireMode(catapult, target.SceneObject, target.CameraAreaRadius);
        }
        else if (battle.IsLeader(MyHeroData.HIDX) && battle.GetLeaderCooltimeByRatio() <= 0)
        {
            // Reached only by the leader, and only once the cooldown ratio has dropped to 0; until
            // then the click does nothing.
            Req_Occupy_Order(index, id, icon.GetState());
        }
    }

    /// <summary>
    /// Sends nothing when the object is unknown or OrderFor has no order for its type. The reply is
    /// ignored.
    /// </summary>
    public static void Req_Occupy_Order(int gimmickIdx, int gimmickZParamID, Occypy_State state)
    {
        if (
            PvpMatch.StrategyObject(gimmickIdx, gimmickZParamID) is { } gimmick
            && OrderFor(gimmick, state) is { } order
        )
            Server.Req_Occupy_Order(gimmickIdx, gimmickZParamID, order, (_, _, _, _) => { });
    }

    public static void Received_Occupy_Order(int nGimmickIdx, int nGimmickZParamID, Occupy_Order order)
    {
        if (War is not { } war)
            return;

        // Done before the design data is looked up, so the minimap reacts even if the row is
        // missing and no banner can be shown.
        war.ClickMinimapObjectByrOrder(nGimmickIdx, nGimmickZParamID);
        if (Design.GetData_Gimmick(nGimmickZParamID) is not { } row)
        {
            Logger.error(
                "Logic_RVR_Occypy.Send_Occupy_Order - 기믹ID : {0} 의 데이터를 찾을 수 없다.",
                nGimmickZParamID
            );
            return;
        }

        // An object that cannot be found counts as not ours, which selects the enemy wording in
        // TextOf.
        var isOurs = PvpMatch.StrategyObject(nGimmickIdx, nGimmickZParamID)?.IsOurPinnedUnionType() == true;
        if (WorldScreen.Widget<WigRVROccupyLeaderMessage>() is { } banner)
            banner.ShowMsg(TextOf(order, isOurs).Text(TextInfo.Gimmick.Desc.Of(row.ID)));
        else
            Logger.error("리더 명령이 날라왔는데 메인UI에서 WigRVROccupyLeaderMessage을 찾을 수 없다.");
    }

    public static void Received_Occupy_Leader_Set(long leaderHeroIdx, FactionGroupType factionType)
    {
        // SetLeader has to stay first in this chain: it records the leader for either faction,
        // while the later tests only limit the notice to the player's own side and to a hero who
        // can be found.
        if (
            War?.SetLeader(factionType, leaderHeroIdx) == true
            && factionType == Me.CurrentFactionType
            && HeroWith(leaderHeroIdx) is { } leader
        )
            Prompts.Tell(T_RVR_LEADER_CHANGELEADER, leader.Name);
    }

    public static void Req_Occupation_Change_Leader(long heroIdx, string targetName) =>
        Prompts.Ask(T_RVR_LEADER_SET_TITLE, T_RVR_LEADER_SET_MSG.Text(targetName), () => HandOver(heroIdx));

    public static void Req_Occupy_Leader_Require(string leaderName)
    {
        // The status window is closed before asking, which also puts the minimap back on the HUD.
        CloseRVRWindow();
        Server.Req_Occupy_Leader_Require(
            Prompts.Awaiting<ErrorResult>(result =>
            {
                // With no question the box has no buttons and just counts down. Its time-over
                // action is empty because the answer arrives through
                // Received_Occupy_Leader_Require_ToUser.
                if (result == ErrorResult.SUCCESS)
                    ShowRequest(T_RVR_LEADER_REQUEST_SENDER.Text(leaderName), null, () => { });
                else
                    Prompts.Tell(T_RVR_LEADER_REQUEST_ERROR);
            })
        );
    }

    public static void Received_Occupy_Leader_Require_ToLeader(long reqeustHeroIdx)
    {
        if (HeroWith(reqeustHeroIdx) is not { } asker)
            return;

        // Letting the time run out counts as a refusal: the time-over action sends false for the
        // asking hero.
        var box = ShowRequest(
            T_RVR_LEADER_REQUEST_RECEIVER.Text(asker.Name),
            T_RVR_LEADER_REQUEST_ANS.Text(),
            () => Req_Occupy_Leader_Require_Ans(reqeustHeroIdx, false)
        );
        box?.SetButtons(() => Answer(true), () => Answer(false), T_COMMON_YES, T_COMMON_NO);

        void Answer(bool granted)
        {
            // The box cannot be null here, since Answer is called only by the buttons and these
            // are set only on a box that exists.
            box.CloseCallback(null);
            Req_Occupy_Leader_Require_Ans(reqeustHeroIdx, granted);
        }
    }

    /// <summary>
    /// The first argument is the hero who asked for the command, whatever the parameter name
    /// suggests; both calls in Received_Occupy_Leader_Require_ToLeader pass the asker. Only a late
    /// answer is reported to the player.
    /// </summary>
    public static void Req_Occupy_Leader_Require_Ans(long leaderHeroIdx, bool answer) =>
        Server.Req_Occupy_Leader_Require_Ans(
            leaderHeroIdx,
            answer,
            result =>
            {
                if (result == ErrorResult.FAILED_OCCUPY_REQUIRING_TIMEOVER)
                    Prompts.Tell(T_RVR_LEADER_ANS_ERROR_TIMEOVER);
            }
        );

    public static void Received_Occupy_Leader_Require_ToUser(bool nResult)
    {
        // Takes down the countdown box that the asker has been looking at before the answer is
        // shown.
        MessageBoxManager.Instance?.Clear();
        Prompts.Tell(nResult ? T_RVR_LEADER_REQUEST_YES : T_RVR_LEADER_REQUEST_NO);
    }

    /// <summary>
    /// Runs once the player has confirmed the prompt. A sender who is no longer leader is told so,
    /// other failures are only logged, and success shows nothing here.
    /// </summary>
    private static void HandOver(long heroIdx) =>
        Server.Req_Occupy_Leader_Change(
            heroIdx,
            Prompts.Awaiting<ErrorResult, long>(
                (result, _) =>
                {
                    if (result == ErrorResult.FAILED_OCCUPY_NOT_LEADER)
                        Prompts.Tell(T_RVR_LEADER_NOTLEADER);
                    else if (result != ErrorResult.SUCCESS)
                        Logger.error("리더 양도 실패, errorResult:{0}", result);
                }
            )
        );

    /// <summary>The box has buttons only when it asks a question.</summary>
    private static MessageBoxGameModeTimer? ShowRequest(string text, string? question, Action timeOver) =>
        Prompts.CountDown(
            T_RVR_LEADER_REQUEST_TITLE.Text(),
            $"{text}\n\n{question.Tinted(QuestionColor)}",
            SharedConstants.RVR_OCCUPY_TIME_LEADER_REQUEST,
            buttonCount: 2,
            timeOver,
            showButtons: question is not null
        );

    /// <summary>
    /// Picks the order from the object's type first and its holder second. The main base arm must
    /// precede the plain BasePoint arm, or main bases would get the OO_NBase orders. AncientPower
    /// ignores the state, and a type not listed gives null, so no order is sent. Example: a Stable
    /// in state Enemy_Occupied gives OO_Stable_Enemy.
    /// </summary>
    private static Occupy_Order? OrderFor(Gimmick_Strategy gimmick, Occypy_State state) =>
        gimmick.GetGimmickType() switch
        {
            GimmickType.BasePoint when gimmick is Gimmick_BasePoint point && point.IsMainBasePoint() => ByHolder(
                state,
                OO_CBase_Neutral,
                OO_CBase_Allied,
                OO_CBase_Enemy
            ),
            GimmickType.BasePoint => ByHolder(state, OO_NBase_Neutral, OO_NBase_Allied, OO_NBase_Enemy),
            GimmickType.Alter => ByHolder(state, OO_Alter_Neutral, OO_Alter_Allied, OO_Alter_Enemy),
            GimmickType.Stable => ByHolder(state, OO_Stable_Neutral, OO_Stable_Allied, OO_Stable_Enemy),
            GimmickType.Catapult => ByHolder(state, OO_Catapult_Neutral, OO_Catapult_Allied, OO_Catapult_Enemy),
            GimmickType.AncientPower => OO_AncientPower,
            _ => null,
        };

    /// <summary>
    /// Reduces the five named states to three orders. The sides differ when nobody occupies the
    /// object: Allied_Unoccupied counts as neutral, but Enemy_Unoccupied already counts as enemy.
    /// </summary>
    private static Occupy_Order ByHolder(
        Occypy_State state,
        Occupy_Order neutral,
        Occupy_Order allied,
        Occupy_Order enemy
    ) =>
        state switch
        {
            Occypy_State.Neutral or Occypy_State.Allied_Unoccupied => neutral,
            Occypy_State.Allied_Occupied => allied,
            Occypy_State.Enemy_Unoccupied or Occypy_State.Enemy_Occupied => enemy,
            _ => OO_NBase_Neutral,
        };

    /// <summary>
    /// For altars, stables and catapults a neutral order reads differently on each side, so the
    /// arms with "when isOurs" must come before the ones that share the enemy text. Example:
    /// OO_Stable_Neutral gives T_RVR_ORDER_STABLE_NEUTRAL if the object is ours, and otherwise
    /// falls through to T_RVR_ORDER_STABLE_ENEMY. Bases need no such split.
    /// </summary>
    private static _ID_TextTable TextOf(Occupy_Order order, bool isOurs) =>
        order switch
        {
            OO_NBase_Neutral or OO_AncientPower => T_RVR_ORDER_NBASE_NEUTRAL,
            OO_NBase_Allied => T_RVR_ORDER_NBASE_ALLIED,
            OO_NBase_Enemy => T_RVR_ORDER_NBASE_ENEMY,
            OO_CBase_Neutral => T_RVR_ORDER_CBASE_NEUTRAL,
            OO_CBase_Allied => T_RVR_ORDER_CBASE_ALLIED,
            OO_CBase_Enemy => T_RVR_ORDER_CBASE_ENEMY,
            OO_Alter_Neutral when isOurs => T_RVR_ORDER_ALTER_NEUTRAL,
            OO_Alter_Allied => T_RVR_ORDER_ALTER_ALLIED,
            OO_Alter_Neutral or OO_Alter_Enemy => T_RVR_ORDER_ALTER_ENEMY,
            OO_Stable_Neutral when isOurs => T_RVR_ORDER_STABLE_NEUTRAL,
            OO_Stable_Allied => T_RVR_ORDER_STABLE_ALLIED,
            OO_Stable_Neutral or OO_Stable_Enemy => T_RVR_ORDER_STABLE_ENEMY,
            OO_Catapult_Neutral when isOurs => T_RVR_ORDER_CATAPULT_NEUTRAL,
            OO_Catapult_Allied => T_RVR_ORDER_CATAPULT_ALLIED,
            OO_Catapult_Neutral or OO_Catapult_Enemy => T_RVR_ORDER_CATAPULT_ENEMY,
            _ => 0,
        };
}
