using Shared;

namespace ZV.Network;

/// <summary>
/// The raid in the crater: a hero who comes there has the tyrant to himself. Once fought, he stays away for a while.
/// </summary>
internal sealed class TyrantRaid(Data_BossEventInfo raid, GameReceiver receiver)
{
    private const float SecondsToLookAround = 5;
    private const float SecondsToLieDead = 30;
    private const float SecondsToAppear = 0.5f;

    private static RaidRecord Record => HeroJournal.Current.FieldRaid;

    public static int SecondsUntilReturn => Clock.SecondsUntil(Record.Returns);

    private static bool IsOn => FakeServer.Instance.Slain is not null;

    private Monster? Tyrant =>
        UnitManager.Instance.Monsters.Find(monster =>
            !monster.isCorpse() && monster.getMonsterData().ID == raid.MonsterID
        );

    private bool IsHeroHere => CurrentMapID == raid.MapID;

    /// <summary>The damage dealt so far, by realm. Only the hero's own deals any.</summary>
    private static (long Verere, long Zivaradi) Dealt => Realms.Own((Record.Damage, 0L), (0L, Record.Damage));

    public static int SecondsToFight(Data_BossEventInfo raid) =>
        Record.Ends == default ? raid.OpenDuration * Constants.MINUTE_TO_SECOND : Clock.SecondsUntil(Record.Ends);

    public void Prepare()
    {
        if (SecondsUntilReturn > 0)
            SendAway();
        if (Record.Ends == default)
            CoroutineDelegate.Instance.startTimer(Math.Max(SecondsUntilReturn, SecondsToLookAround), Begin);
        else
            CoroutineDelegate.Instance.startTimer(SecondsToAppear, Begin);
    }

    private void Begin()
    {
        // It may have ended while the hero looked around.
        if (SecondsUntilReturn > 0)
            return;

        FakeServer.Instance.Refill();
        FakeServer.Instance.Slain = fallen =>
        {
            if (fallen.getMonsterData().ID == raid.MonsterID)
                End(fallen.getMaxHP(), isClear: true);
        };

        if (Record.Ends == default)
        {
            (Record.Ends, Record.Damage) = (Time.UtcNow.AddMinutes(raid.OpenDuration), 0);
            HeroJournal.Current.Pending.Add(SecondsToFight(raid), () => End(Tyrant?.getMaxHP() ?? 0, isClear: false));
        }
        // Who leaves the crater and comes back finds the same raid, and the tyrant with his wounds.
        else if (Tyrant is { } tyrant)
            tyrant.setHP(Math.Max(1, tyrant.getHP() - Record.Damage));
        Announce(BossEventState.Open, SecondsToFight(raid));
        ReportHealth();
    }

    private void ReportHealth()
    {
        if (!IsOn)
            return;

        if (Tyrant is { } tyrant)
        {
            Record.Damage = tyrant.getMaxHP() - tyrant.getHP();
            receiver.SendRaidBossInfo(raid.MonsterID, tyrant.getHP(), tyrant.getMaxHP(), Dealt.Verere, Dealt.Zivaradi);
        }
        CoroutineDelegate.Instance.startTimer(1, ReportHealth);
    }

    private void End(long maxHP, bool isClear)
    {
        if (Record.Ends == default)
            return;

        if (isClear)
            Record.Damage = maxHP;
        var end = isClear ? Time.UtcNow : Record.Ends;
        (Record.Ends, Record.Returns) = (default, end.AddMinutes(raid.RepeatInterval));
        Announce(BossEventState.Close, SecondsUntilReturn);
        if (IsHeroHere)
        {
            FakeServer.Instance.Slain = null;
            // A hero who stays in the crater can fight the tyrant again.
            CoroutineDelegate.Instance.startTimer(isClear ? SecondsToLieDead : 0, Prepare);
            receiver.SendRaidBossClearInfo(Result(maxHP, isClear));
        }
        if (Record.Damage > 0 && Design.GetData_FieldRaidReward(raid.Reward) is { } rewards)
            HeroJournal.Current.SendMail(
                isClear
                    ? [.. Rewards(rewards.Reward_Kill), .. Rewards(rewards.Reward_Win), .. Rewards(rewards.Reward_King)]
                    : Rewards(rewards.Reward_Join),
                Names.Monster(raid.MonsterID)
            );

        static List<CostSet> Rewards(int group) => GameSender_Internal.RewardsOf(group);
    }

    private RaidBossResult Result(long maxHP, bool isClear)
    {
        RaidBossResult result = new()
        {
            eventID = raid.ID,
            isClear = isClear,
            maxHP = maxHP,
            winAlliance = isClear ? (byte)Me.CurrentAlliance : (byte)0,
            conquerorAlliance = isClear ? (byte)Me.CurrentAlliance : (byte)0,
            verereTotalDamage = Dealt.Verere,
            zivaradiTotalDamage = Dealt.Zivaradi,
        };
        var ranks = Realms.Own(result.verereRankDatas, result.zivaradiRankDatas);
        ranks.Add(
            new()
            {
                Rank = 1,
                Damage = Record.Damage,
                HeroDisplayData = MainHero.Display,
            }
        );
        return result;
    }

    private void SendAway() => FakeServer.Instance.Dismiss(raid.MonsterID);

    private void Announce(BossEventState state, int seconds) =>
        receiver.SendBossEvent(
            new()
            {
                BossEventID = raid.ID,
                BossEventState = state,
                RemainTime = seconds,
            }
        );
}

/// <summary>
/// A hero's latest raid: when it ends, when the tyrant comes back after it, and what the hero has dealt.
/// </summary>
internal sealed class RaidRecord
{
    public DateTime Ends { get; set; }
    public DateTime Returns { get; set; }
    public long Damage { get; set; }
}
