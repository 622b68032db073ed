using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    private static byte OwnFaction => (byte)Me.CurrentAlliance;

    public override void Req_Occupy_Role_Select(
        Occupy_Role nSelectRoleID,
        Action<ErrorResult, Occupy_Role>? callback
    ) =>
        NextFrame(() =>
        {
            Park(ref ResOccupyRoleSelectCallback, callback).Res_Occupy_Role_Select(ErrorResult.SUCCESS, nSelectRoleID);
            _receiver.Send_Occupy_Role_Select(MyHeroData.HIDX, Me.CurrentUnitIdx, nSelectRoleID);
        });

    public override void Req_Occupy_Leader_Change(long nLeaderHeroIdx, Action<ErrorResult, long>? callback)
    {
        NextFrame(() =>
            Park(ref Res_Occupy_Leader_ChangeCallback, callback)
                .Res_Occupy_Leader_Change(ErrorResult.SUCCESS, nLeaderHeroIdx)
        );
        After(0.5f, () => _receiver.Send_Occupy_Leader_Set(nLeaderHeroIdx, OwnFaction));
    }

    public override void Req_Occupy_Leader_Require(Action<ErrorResult>? callback)
    {
        NextFrame(() =>
            Park(ref Res_Occupy_Leader_RequireCallback, callback).Res_Occupy_Leader_Require(ErrorResult.SUCCESS)
        );
        After(
            1,
            () =>
            {
                var granted = Rng.Range(0, 2) == 1;
                _receiver.Send_Occupy_Leader_Require_ToUser(granted);
                if (granted)
                    _receiver.Send_Occupy_Leader_Set(MyHeroData.HIDX, OwnFaction);
            }
        );
    }

    public override void Req_Occupy_Leader_Require_Ans(
        long newLeaderHeroIdx,
        bool bAnswer,
        Action<ErrorResult>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_Occupy_Leader_Require_AnsCallback, callback).Res_Occupy_Leader_Require_Ans(ErrorResult.FAILED)
        );

    public override void Req_Occupy_Order(
        int nGimmickIdx,
        int nObj,
        Occupy_Order nOrder,
        Action<ErrorResult, int, int, Occupy_Order>? callback
    ) =>
        NextFrame(() =>
        {
            Park(ref Res_Occupy_OrderCallback, callback)
                .Res_Occupy_Order(nGimmickIdx, nObj, nOrder, ErrorResult.SUCCESS);
            _receiver.Send_Occupy_Order(nGimmickIdx, nObj, nOrder);
        });

    public override void Req_Obj_Handling_Action(
        int nGimmickIdx,
        int nTargetZParamID,
        Obj_Handing_Action eAction,
        float fX,
        float fZ,
        Action<ErrorResult>? callback
    ) =>
        NextFrame(() =>
        {
            Park(ref Res_Obj_Handling_ActionCallback, callback)
                .Res_Obj_Handling_Action(nGimmickIdx, nTargetZParamID, eAction, ErrorResult.SUCCESS);
            _receiver.Send_Obj_Handling_Action(Me.CurrentUnitIdx, nGimmickIdx, nTargetZParamID, eAction);
            if (FakeServer.IsRaid)
                FollowUpRaidHandling(nGimmickIdx, nTargetZParamID, eAction);
            else
                FollowUpHandling(nGimmickIdx, nTargetZParamID, eAction);
        });

    public override void Req_Occupy_BombAttack(
        int nGimmickIdx,
        int nTargetZParamID,
        Vector3 position,
        Action<ErrorResult, int, int, Vector3>? callback
    )
    {
        Log(
            "req - Occupy 투석기 공격!! nGimmickIdx : {0}, nTargetZParamID : {1}, Vector3 : {2} ",
            nGimmickIdx,
            nTargetZParamID,
            position
        );
        NextFrame(() =>
            Park(ref Res_Occupy_BombAttackCallback, callback)
                .Res_Occupy_BombAttack(ErrorResult.SUCCESS, nGimmickIdx, nTargetZParamID, position)
        );
    }

    public override void Req_Occupy_PlayPoint(int objIdx, Action<ErrorResult, Occupy_PlayPoint>? callback) =>
        NextFrame(() =>
            Park(ref Res_Occupy_PlayPointCallback, callback)
                .Res_Occupy_PlayPoint(
                    ErrorResult.SUCCESS,
                    new()
                    {
                        objIdx = Me.CurrentUnitIdx,
                        battlePoint = 50,
                        occupyPoint = 51,
                        supportPoint = 52,
                        joinPoint = 53,
                    }
                )
        );

    public override void Req_Occupy_Board(
        Action<Occupy_ModeState, int, List<IntBytePair>, List<Occupy_Board_Member>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_Occupy_BoardCallback, callback)
                .Res_Occupy_Board(Occupy_ModeState.StartGameing, 5000, [], PresentMembers())
        );

    private static void _SetupRVROccupy(GameReceiver receiver)
    {
        const int PlaySeconds = 1000000,
            PlanSeconds = 5,
            LeaderSeconds = 2,
            EndSeconds = 10,
            DamagedGimmick = (int)_ID_Gimmick.GM_RVR_2_Catapult_Verere;
        var gimmicks = GimmickManager.Instance.GetGimmickList<Gimmick_Strategy>();
        foreach (var gimmick in gimmicks.Where(gimmick => gimmick.GetGimmickType() != GimmickType.AncientPower))
            receiver.Send_Obj_StateUpdate(
                gimmick.GetGimmickIdx(),
                gimmick.GetGimmickZParamID(),
                Me.CurrentUnitIdx,
                0,
                Obj_Handing_State.NONE,
                0
            );

        receiver.Send_Occupy_Progress_State(Occupy_ModeState.SetLeaderDelay, PlanSeconds);
        After(
            LeaderSeconds,
            () => receiver.Send_Occupy_Progress_State(Occupy_ModeState.PlanReadying, PlanSeconds - LeaderSeconds)
        );
        After(
            PlanSeconds,
            () =>
            {
                receiver.Send_Occupy_Progress_State(Occupy_ModeState.StartGameing, PlaySeconds);
                receiver.SendDragonBloodPoint(1, 3000);
                if (gimmicks.Exists(gimmick => gimmick.GetGimmickZParamID() == DamagedGimmick))
                    receiver.Send_Gimmick_HitUpdate(15, DamagedGimmick, Me.CurrentUnitIdx, 0, 40);
            }
        );
        After(
            PlaySeconds + PlanSeconds,
            () =>
            {
                receiver.Send_Occupy_Progress_State(Occupy_ModeState.GameEnding, EndSeconds);
                Logic.RVROccupy.Received_Occupy_Result(
                    "0",
                    [
                        OccupyTeam(
                            realm: 1,
                            outcome: 7,
                            points: 1000,
                            role: 2,
                            joined: 11,
                            kills: 33,
                            i => $"111{i + 1}"
                        ),
                        OccupyTeam(
                            realm: 2,
                            outcome: 6,
                            points: 3000,
                            role: 1,
                            joined: 99,
                            kills: 77,
                            i => $"zivaradi{i}"
                        ),
                    ],
                    PlaySeconds,
                    Guild_Contents.Occupy
                );
            }
        );
        After(LeaderSeconds, () => receiver.Send_Occupy_Leader_Set(MyHeroData.HIDX, OwnFaction));
    }

    private static OccupyResult OccupyTeam(
        byte realm,
        byte outcome,
        int points,
        byte role,
        int joined,
        int kills,
        Func<int, string> name
    )
    {
        const long SomebodyElse = 1134;
        var leader = (byte)Me.CurrentFactionType == realm ? MyHeroData.HIDX : SomebodyElse;
        return new()
        {
            AllianceType = realm,
            ClearType = outcome,
            TotalDragonBloodPoint = points,
            OccupyHeroList = Numbered(
                0,
                20,
                i => new OccupyHeroResult
                {
                    HIDX = i == 0 ? leader : SomebodyElse,
                    bLeader = i == 0,
                    HeroName = name(i),
                    nRole = role,
                    joinPoint = joined + 10 * i,
                    KillCount = (short)(kills + 10 * i),
                }
            ),
        };
    }

    /// <summary>A board replaces the client's lists, so it names those who are there already.</summary>
    private static List<Occupy_Board_Member> PresentMembers() =>
        [
            .. from realm in Mode<GameMode.RVROccupy>()?.Scores ?? []
            from line in realm.OccupyHeroList
            select new Occupy_Board_Member
            {
                TeamCode = (TeamCode)realm.AllianceType,
                HIDX = line.HIDX,
                UnitIDX = line.UnitIdx,
                HeroZParamID = line.HeroZParamID,
                HeroName = line.HeroName,
                KillCount = line.KillCount,
                AssistCount = line.AssistCount,
                IsLeader = line.bLeader,
                Role = (Occupy_Role)line.nRole,
            },
        ];

    /// <summary>Plays out ten seconds of repairing or destroying a battle object.</summary>
    private void _TEST_Send_Obj_StateUpdate(int gimmickIdx, int targetID, Obj_Handing_State work)
    {
        const int Blows = 10,
            BlowSeconds = 1,
            BlowPoints = 60;
        var (actor, repairs) = (Me.CurrentUnitIdx, work == Obj_Handing_State.REPAIR);
        _receiver.Send_Obj_StateUpdate(gimmickIdx, targetID, actor, OwnFaction, work, 0);
        foreach (var blow in Enumerable.Range(0, Blows + 1))
            After(
                blow * BlowSeconds,
                () =>
                    _receiver.Send_Gimmick_HitUpdate(
                        gimmickIdx,
                        targetID,
                        actor,
                        BlowPoints,
                        BlowPoints * (repairs ? blow : Blows - blow)
                    )
            );
        After(
            Blows * BlowSeconds,
            () =>
            {
                _receiver.Send_Obj_StateUpdate(
                    gimmickIdx,
                    targetID,
                    actor,
                    repairs ? OwnFaction : default,
                    Obj_Handing_State.NONE,
                    0
                );
                _receiver.Send_Obj_Handling_Action(actor, gimmickIdx, targetID, Obj_Handing_Action.COMPLATE);
            }
        );
    }

    private void FollowUpHandling(int gimmickIdx, int targetID, Obj_Handing_Action action)
    {
        var gimmick = GimmickManager
            .Instance?.GetGimmickList<Gimmick_Strategy>()
            .Find(other => other.GetGimmickIdx() == gimmickIdx);
        var work =
            gimmick?.GetStateUnionType() == GimmickUnionType.Enemys
                ? Obj_Handing_State.DESTRUCTION
                : Obj_Handing_State.REPAIR;
        var kind = gimmick?.GetGimmickType();
        if (
            action == Obj_Handing_Action.START
            && kind is GimmickType.Alter or GimmickType.Catapult or GimmickType.Stable
        )
        {
            _TEST_Send_Obj_StateUpdate(gimmickIdx, targetID, work);
            return;
        }

        Obj_Handing_State? reached = (action, kind) switch
        {
            (Obj_Handing_Action.CANCEL, _) => Obj_Handing_State.NONE,
            (not Obj_Handing_Action.COMPLATE, _) => null,
            (_, GimmickType.BasePoint) => Obj_Handing_State.OCCUPY,
            (_, GimmickType.AncientPower) => Obj_Handing_State.RESPONSE,
            (_, GimmickType.Catapult) => Obj_Handing_State.SUPPLY,
            (_, GimmickType.CatapultSupply) => Obj_Handing_State.CARRY,
            (_, GimmickType.Alter or GimmickType.Stable) => work,
            _ => null,
        };
        if (reached is { } state)
            _receiver.Send_Obj_StateUpdate(gimmickIdx, targetID, Me.CurrentUnitIdx, OwnFaction, state, 0);
    }
}
