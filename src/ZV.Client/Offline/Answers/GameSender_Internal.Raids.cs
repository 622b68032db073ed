using Shared;

namespace ZV.Network;

// How party raids and guild dungeons begin, and the bosses of the guild's territory.
public sealed partial class GameSender_Internal
{
    /// <summary>The variable by which a lair's script learns that its rune was used.</summary>
    private const string RuneVariable = "Rune";
    private const string RuneSkill = "SKILL_Rune_Power";

    public override void Req_GuildRaidBossInfo(Action<List<Shared.GuildRaidBossInfo>>? callback) =>
        NextFrame(() =>
            Park(ref GameReceiver.Res_GuildRaidBossInfoCallback, callback)
                .Res_GuildRaidBossInfo([.. BossReturns.GuildBosses.Select(RaidBoss)])
        );

    public override void Req_ForceSpawnGuildRaidBoss(int GuildRaidBossID, Action<Error_ForceSpawnGuildRaid>? callback)
    {
        OwnGuild.SummonedBosses.Add(GuildRaidBossID);
        FakeServer.Instance?.Summon((_ID_Monster)GuildRaidBossID);
        NextFrame(() =>
            Park(ref GameReceiver.Res_ForceSpawnGuildRaidBossCallback, callback)
                .Res_ForceSpawnGuildRaidBoss(Error_ForceSpawnGuildRaid.SUCCESS)
        );
    }

    private Shared.GuildRaidBossInfo RaidBoss(_ID_Monster boss) =>
        new()
        {
            RaidBossID = (int)boss,
            RemainTimeSec = BossReturns.SecondsUntil(boss),
            ResetCount = OwnGuild.SummonedBosses.Contains((int)boss) ? 0 : 1,
            ResetPossible = true,
        };

    /// <summary>Grants the monsters that a boss of a dungeon calls to its side.</summary>
    public override void SendMonListSingleGame(cMonListSingleGame monsterList) =>
        NextFrame(() =>
            _receiver.Send_Respawn_MonsterList(
                monsterList.listMonSingleGame.ConvertAll(monster => new MonsterSpawnData
                {
                    ExtDataIndexInDungeon = monster.ExtDataIndexInDungeon,
                    ZParamID = monster.monsterZParamID,
                    UnitIdx = UnitCreator.GET_INSTANT_HANDLE,
                    Position = monster.pos,
                    FactionGroupType = FakeServer.MonsterFaction,
                })
            )
        );

    /// <summary>Until someone answers the summoning circle, a lair is empty and its clock stands still.</summary>
    private void AwaitRaid() => _receiver.Send_ModeCurrentState(0, 0, (byte)PartyRaid_ModeState.PartyRaid_Wait, 0, 0);

    private void FollowUpRaidHandling(int gimmickIdx, int targetID, Obj_Handing_Action action)
    {
        if (action != Obj_Handing_Action.COMPLATE)
            return;

        switch (Logic.MultiRaid.GimmickAt(gimmickIdx, targetID)?.GetGimmickType())
        {
            case GimmickType.RaidSpawnPoint:
                if (DungeonOfMap is not { } raid)
                    break;

                PayEntry(raid, ServicePrices.EntryTickets(raid));
                _receiver.Send_ModeStart(0, 0, raid.TimeOverTime);
                FakeServer.Instance.FillMap();
                StartPartyRun(raid);
                break;
            case GimmickType.ExcuteSkill:
                Skill.Executor.execute(
                    MyHeroRef,
                    null,
                    (_ID_Skill)ZParam.GetZPararmKeyTable()![RuneSkill],
                    startCoolTime: false,
                    stop_moving: false,
                    Skill.Object.EffectProcessType.Self,
                    ani_index: 0,
                    started_cooltime_callback: null
                );
                Event.Register.Instance.ChangeVariableAndPostMessage(RuneVariable, 1);
                break;
        }
    }
}
