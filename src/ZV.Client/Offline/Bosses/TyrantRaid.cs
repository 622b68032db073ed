using Shared;

namespace ZV.Network;

/// <summary>The raid in the crater: a hero who comes there has the tyrant to himself. Once fought, he stays away for a while.</summary>
internal sealed class TyrantRaid(Data_BossEventInfo raid, GameReceiver receiver)
{
    private const float SecondsToLookAround = 5;
    private const float SecondsToLieDead = 30;

    private static DateTime _returns;
    private static DateTime _ends;

    private readonly GameMode.Base? _visit = Here?.getGameMode();

    private static long Damage
    {
        get => HeroJournal.Current.RaidDamage;
        set => HeroJournal.Current.RaidDamage = value;
    }

    public static int SecondsUntilReturn => (int)Math.Max(0, (_returns - Time.UtcNow).TotalSeconds);

    private static bool IsOn => FakeServer.Instance.Slain is not null;

    private Monster? Tyrant =>
        UnitManager
            .Instance.getAllMonsters()
            .Select(monster => monster.Living() as Monster)
            .FirstOrDefault(monster => monster?.getMonsterData().ID == raid.MonsterID);

    /// <summary>By the realms: a lone hero's belongs to its own.</summary>
    private static (long Verere, long Zivaradi) Dealt =>
        Me.CurrentAlliance == AllianceType.Verere ? (Damage, 0) : (0, Damage);

    public void Prepare()
    {
        if (SecondsUntilReturn > 0)
            SendAway();
        Later(Math.Max(SecondsUntilReturn, SecondsToLookAround), Begin);
    }

    private void Begin()
    {
        FakeServer.Instance.Refill();
        FakeServer.Instance.Slain = fallen =>
        {
            if (fallen.getMonsterData().ID == raid.MonsterID)
                End(fallen.getMaxHP(), isClear: true);
        };

        // Who leaves the crater and comes back finds the same raid.
        if (_ends <= Time.UtcNow)
            _ends = Time.UtcNow.AddMinutes(raid.OpenDuration);
        var seconds = (int)Math.Ceiling((_ends - Time.UtcNow).TotalSeconds);
        Announce(BossEventState.Open, seconds);
        Later(seconds, () => End(Tyrant?.getMaxHP() ?? 0, isClear: false));
        ReportHealth();
    }

    private void ReportHealth()
    {
        if (!IsOn)
            return;

        if (Tyrant is { } tyrant)
        {
            Damage = tyrant.getMaxHP() - tyrant.getHP();
            receiver.SendRaidBossInfo(raid.MonsterID, tyrant.getHP(), tyrant.getMaxHP(), Dealt.Verere, Dealt.Zivaradi);
        }
        Later(1, ReportHealth);
    }

    private void End(long maxHP, bool isClear)
    {
        if (!IsOn)
            return;

        FakeServer.Instance.Slain = null;
        if (isClear)
            Damage = maxHP;
        (_ends, _returns) = (default, Time.UtcNow.AddMinutes(raid.RepeatInterval));
        // Who stays in the crater sees him come back.
        Later(isClear ? SecondsToLieDead : 0, Prepare);
        Announce(BossEventState.Close, SecondsUntilReturn);
        receiver.SendRaidBossClearInfo(Result(maxHP, isClear));
        if (Damage > 0 && Design.GetData_FieldRaidReward(raid.Reward) is { } rewards)
            HeroJournal.Current.Write(
                isClear
                    ? [.. Rewards(rewards.Reward_Kill), .. Rewards(rewards.Reward_Win)]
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
            verereTotalDamage = Dealt.Verere,
            zivaradiTotalDamage = Dealt.Zivaradi,
        };
        (Me.CurrentAlliance == AllianceType.Verere ? result.verereRankDatas : result.zivaradiRankDatas).Add(
            new()
            {
                Rank = 1,
                Damage = Damage,
                HeroDisplayData = new()
                {
                    HIDX = MyHeroData.HIDX,
                    HeroZParamID = (int)Me.CurrentHeroID,
                    HeroLevel = MyHeroData.Level,
                    HeroName = MyHeroData.HeroName,
                },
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

    /// <summary>Unless the hero has left by then.</summary>
    private void Later(float seconds, Action action) =>
        CoroutineDelegate.Instance.startTimer(
            seconds,
            () =>
            {
                if (Here?.getGameMode() == _visit)
                    action();
            }
        );
}
