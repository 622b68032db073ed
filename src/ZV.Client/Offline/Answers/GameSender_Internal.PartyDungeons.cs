using Shared;
using ZV.UI;

namespace ZV.Network;

// Runs that a server keeps: elite and event dungeons, party raids and guild dungeons. Offline the hero fights alone.
public sealed partial class GameSender_Internal
{
    /// <summary>The variable by which a lair's script learns that its rune was used.</summary>
    private const string RuneVariable = "Rune";

    private const string RuneSkill = "SKILL_Rune_Power";

    public override void Send_GiveUpEliteDungeon() => EndPartyRun(GameClearType.GCT_GiveUp);

    public override void Send_GiveUpEventDungeon() => EndPartyRun(GameClearType.GCT_GiveUp);

    /// <summary>An elite or event dungeon begins by itself, when the hero has had a moment to look around.</summary>
    private void StartElite()
    {
        if (DungeonOfMap is not { } dungeon)
            return;

        Prompts.Tell(T_OFFLINE_ALONE);
        SendEliteState(EliteDungeon_ModeState.Readying, ReadySeconds);
        // Giving up during the countdown takes this away again, and the run does not begin.
        FakeServer.Instance.Slain = static _ => { };
        After(
            ReadySeconds,
            () =>
            {
                if (FakeServer.Instance.Slain is null)
                    return;

                SendEliteState(EliteDungeon_ModeState.StartGameing, dungeon.TimeOverTime);
                StartPartyRun(dungeon);
            }
        );
    }

    /// <summary>The run ends when its master falls or its time is up.</summary>
    private void StartPartyRun(Data_DungeonInfo dungeon)
    {
        FakeServer.Instance.Slain = monster =>
        {
            if (
                monster.Kind
                is MonsterType.MONSTER_BOSS
                    or MonsterType.MONSTER_RAID_BOSS
                    or MonsterType.MONSTER_GUILD_BOSS
            )
                EndPartyRun(GameClearType.GCT_Cleared, monster.getMaxHP());
        };
        After(dungeon.TimeOverTime, () => EndPartyRun(GameClearType.GCT_TimeOver));
    }

    private void EndPartyRun(GameClearType outcome, long damage = 0)
    {
        if (DungeonOfMap is not { } dungeon || FakeServer.Instance is not { Slain: not null } monsters)
            return;

        monsters.Slain = null;
        var (time, isCleared) = (MillisecondsPlayed, outcome == GameClearType.GCT_Cleared);
        var row = Design.GetData_DungeonClearInfo(dungeon.ID) ?? new();
        var rank = isCleared ? RankFor(row, time) : ClearRankType.Rank_None;
        Payout pay = new();
        if (isCleared)
        {
            pay.AddClear(row, rank);
            pay.Add((0, row.RandomRewardGroup), times: 1);
            Runs.Clear(dungeon.ID, rank, time);
        }

        AnnounceEnd(dungeon, time);
        After(
            EndingSeconds,
            () =>
            {
                if (ModeType == GameMode.Type.Dungeon_Guild)
                    EndGuildDungeon(dungeon, isCleared, damage);
                else
                    SendPartyResult(dungeon, outcome, rank, time, damage, pay);
                if (isCleared)
                    Journal.Cleared(dungeon.ID);
            }
        );
    }

    private void AnnounceEnd(Data_DungeonInfo dungeon, int milliseconds)
    {
        if (ModeType == GameMode.Type.Dungeon_Elite)
            SendEliteState(EliteDungeon_ModeState.GameEnding, EndingSeconds);
        else
            _receiver.Send_ModeCurrentState(
                0,
                0,
                (byte)PartyRaid_ModeState.PartyRaid_End,
                dungeon.TimeOverTime,
                Utility.FullSeconds(milliseconds)
            );
    }

    private void SendEliteState(EliteDungeon_ModeState state, int seconds) =>
        _receiver.Send_EliteDungeon_Progress_State(state, seconds);

    /// <summary>Levels and gold come in notices ahead of the result, whose screen then shows them rise.</summary>
    private void SendPartyResult(
        Data_DungeonInfo dungeon,
        GameClearType outcome,
        ClearRankType rank,
        int milliseconds,
        long damage,
        Payout pay
    )
    {
        var (level, costs, items) = pay.Draw();
        var (exp, beyondExp) = pay.Gain;
        if (Mode<GameMode.PartyDungeon>() is { } run)
        {
            run.SetEndExp();
            run.Spoils = (run.GetGold() - run.GetGainGoldAtDungeonFinish(), ExpOfFights.Plain, ExpOfFights.Beyond);
        }
        _receiver.Send_UpdateExpAndLevel(level);
        _receiver.Send_UpdateCostDataList(dungeon.Action_id, costs);
        if (ModeType == GameMode.Type.MultiRaid)
            _receiver.Send_PartyRaidResult(
                "",
                (byte)rank,
                Utility.FullSeconds(milliseconds),
                [
                    new()
                    {
                        Ranking = 1,
                        HIDX = MyHeroData.HIDX,
                        HeroZParamID = MyHeroData.ZParamID,
                        HeroName = MyHeroData.HeroName,
                        ClearType = (byte)outcome,
                        luckyHIDX = MyHeroData.HIDX,
                        AddExp = exp,
                        AddBeyondExp = beyondExp,
                        CostDatas = costs,
                        ItemDatas = items,
                        ExpLevelData = level,
                    },
                ]
            );
        else
            _receiver.SendEliteDungeonResult(
                "",
                (byte)rank,
                milliseconds,
                [
                    new()
                    {
                        Ranking = 1,
                        HIDX = MyHeroData.HIDX,
                        HeroZParamID = MyHeroData.ZParamID,
                        HeroName = MyHeroData.HeroName,
                        ClearType = (byte)outcome,
                        TotalDamage = (int)Math.Min(damage, int.MaxValue),
                        AddExp = exp,
                        AddBeyondExp = beyondExp,
                        AddEther = pay.Ether,
                        CostDatas = costs,
                        ItemDatas = items,
                        ExpLevelData = level,
                    },
                ]
            );
    }

    /// <summary>What a won guild dungeon pays comes by mail, to a hero who was strong enough to matter.</summary>
    private void EndGuildDungeon(Data_DungeonInfo dungeon, bool isCleared, long damage)
    {
        var isPaid = isCleared && MainHero.Power >= dungeon.GetRewardCombatPower;
        if (isPaid && Design.GetData_GuildDungeonInfo(dungeon.ID) is { } row)
        {
            Mail([.. RewardsOf(row.ParticipateReward), .. RewardsOf(row.ClearReward)], Names.Dungeon(dungeon.ID));
            Journal.GuildToday.DungeonRewards++;
            Journal.Guild.Player?.GuildDungeonRewardCount += 1;
        }
        _receiver.Send_GuildDungeonRaidResult(
            new()
            {
                isClear = isCleared,
                isGetRewardItem = isPaid,
                bossMaxHP = damage,
                rankDatas =
                [
                    new()
                    {
                        Rank = 1,
                        HeroDisplayData = MainHero.Display,
                        Damage = damage,
                    },
                ],
            }
        );
    }

    /// <summary>Until someone answers the summoning circle, a lair is empty and its clock stands still.</summary>
    private void AwaitRaid() => _receiver.Send_ModeCurrentState(0, 0, (byte)PartyRaid_ModeState.PartyRaid_Wait, 0, 0);

    private void FollowUpRaidHandling(int gimmickIdx, int targetID, Obj_Handing_Action action)
    {
        if (action != Obj_Handing_Action.COMPLATE)
            return;

        switch (Logic.MultiRaid.GimmickAt(gimmickIdx, targetID)?.GetGimmickType())
        {
            case GimmickType.RaidSpawnPoint:
                if (DungeonOfMap is not { } raid || !PayEntry(raid, ServicePrices.EntryTickets(raid)))
                    break;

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
