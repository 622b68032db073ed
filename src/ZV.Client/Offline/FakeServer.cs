namespace ZV.Network;

/// <summary>
/// Keeps the map's spawn areas filled with monsters in offline play, the hero recovering, and its answers coming.
/// </summary>
public sealed class FakeServer : Singleton<FakeServer>
{
    private const float MeetingDistance = 20;
    private const float SecondsToRecover = 5;

    internal static bool IsRaid => ModeType is GameMode.Type.MultiRaid or GameMode.Type.Dungeon_Guild;

    private readonly List<MonsterGroupData> _monster_group_list = [];
    private readonly SkillSignals _skillSignals = new();
    private readonly NaturalRecovery _recovery = new();
    private bool _enabled_monster_processing;

    /// <summary>Hears of each death while a run on this map is under way.</summary>
    public Action<Monster>? Slain { get; set; }

    public void startMonsterSpawnProcess()
    {
        _enabled_monster_processing = true;
        if (GimmickManager.Instance?.GetGimmickList<Gimmick_RaidSpawnPoint>() is not [_, ..] || !IsRaid)
            FillMap();
    }

    /// <summary>Opens the map's spawn areas. In a raid that waits for the summoning circle.</summary>
    public void FillMap()
    {
        foreach (var area in AreaManager.Instance.getAreas<Area_ServerMonsterSpawn>())
        {
            if (area.monsterList.Count > 0)
                _monster_group_list.Add(new(area));
        }
        foreach (var area in AreaManager.Instance.getAreas<Area_GuildRaidBossSpawn>())
            _monster_group_list.Add(new(area));
    }

    /// <summary>Brings a boss back before its time.</summary>
    public void Summon(_ID_Monster boss)
    {
        BossReturns.Summon(boss);
        foreach (var group in _monster_group_list.Where(group => group.MonsterList is [var only] && only == boss))
            group.SpawnData.ForEach(slot => slot.RespawnTimer = 0);
    }

    /// <summary>Takes a monster out of the world, dead or alive, until <see cref="Refill"/>.</summary>
    public void Dismiss(int monsterID)
    {
        foreach (var group in _monster_group_list.Where(group => group.MonsterList.Contains((_ID_Monster)monsterID)))
            group.SpawnData.ForEach(slot => (slot.NeedRespawn, slot.MonsterUnit) = (false, MonsterRef.Null));
        foreach (var monster in UnitManager.Instance.Monsters.Where(each => each.getMonsterData().ID == monsterID))
            UnitManager.Instance.disappear(monster.getHandle());
    }

    /// <summary>Brings back the monsters that have been cleared away.</summary>
    public void Refill()
    {
        foreach (var slot in _monster_group_list.SelectMany(group => group.SpawnData))
        {
            if (!slot.NeedRespawn && slot.MonsterUnit.InWorld() is null)
                slot.Wait(0);
        }
    }

    /// <summary>
    /// Heals every living monster. It happens once the only hero has fallen, so that nobody wears down what is too
    /// strong for him.
    /// </summary>
    public static void HealField()
    {
        foreach (var monster in UnitManager.Instance.Monsters.Where(each => !each.isCorpse()))
            Heal(monster);
    }

    public void stopMonsterSpawnProcess() => _enabled_monster_processing = false;

    /// <summary>Forgets the groups; their monsters stay in the world.</summary>
    public void reset()
    {
        _monster_group_list.Clear();
        Slain = null;
    }

    public void update(float elapsed_time)
    {
        // The hero is gone while a map is being left.
        if (!_enabled_monster_processing || (World.Exists && MyHero is null))
            return;

        _recovery.Follow(MyHero, elapsed_time);
        HeroJournal.Current.CheckIns.Play(elapsed_time);
        HeroJournal.Current.FollowCheckIns();
        HeroJournal.Current.FollowSeasons();
        HeroJournal.Current.Pending.Deliver();
        foreach (var group in _monster_group_list)
        {
            foreach (var slot in group.SpawnData)
            {
                if (slot.MonsterUnit.InWorld() is { } monster)
                {
                    (slot.Position, slot.Direction) = (monster.getPosition(), monster.getDirection());
                    _skillSignals.Follow(monster, elapsed_time);
                    LetRest(monster, slot, elapsed_time);
                    if (!slot.HasMetHero && MyHero?.IsWithin(MeetingDistance, slot.Position) == true)
                        Introduce(monster, slot);
                }
                else if (slot.NeedRespawn && (slot.RespawnTimer -= elapsed_time) <= 0)
                {
                    Spawn(group, slot);
                }
            }
        }
    }

    public void addedCorpse(MonsterRef monster)
    {
        if (monster.InWorld() is not { } dead)
            return;

        foreach (var group in _monster_group_list)
        {
            foreach (var slot in group.SpawnData)
            {
                if (!slot.NeedRespawn && (slot.MonsterHandle == dead.getHandle() || !Ref.check(slot.MonsterUnit)))
                {
                    slot.Wait(group.RespawnIntervalSec);
                    BossReturns.NoteDeath(slot.MonsterID, group.RespawnIntervalSec);
                }
            }
        }

        Slain?.Invoke(dead);
    }

    /// <summary>Whoever the hero has left alone for a while is as strong as before when he comes back.</summary>
    private static void LetRest(Monster monster, MonsterSpawnData slot, float elapsed)
    {
        slot.SecondsOfPeace = monster.getMainTargetUnit().Living() is null ? slot.SecondsOfPeace + elapsed : 0;
        if (slot.SecondsOfPeace > SecondsToRecover && monster.getHP() < monster.getMaxHP())
            Heal(monster);
    }

    /// <summary>
    /// Only the fields' monsters heal, those of the outlaws' too, and not a raid's master, who keeps his wounds.
    /// </summary>
    private static void Heal(Monster monster)
    {
        if (
            ModeType is GameMode.Type.Field or GameMode.Type.OutLawField
            && monster.Kind != MonsterType.MONSTER_RAID_BOSS
        )
            monster.resetHP();
    }

    /// <summary>A raid's master has a word for whoever comes near.</summary>
    private static void Introduce(Monster monster, MonsterSpawnData slot)
    {
        slot.HasMetHero = true;
        if (ModeType == GameMode.Type.MultiRaid)
            Logic.MultiRaid.ExcuteMultiRaidMsg((int)slot.MonsterID, monster.UnitIdx);
    }

    private static void Spawn(MonsterGroupData group, MonsterSpawnData slot)
    {
        // A guild's boss sleeps until the gate before it opens, or it could be shot through the bars.
        if (HeroJournal.Current.Guild.Data.GuildLevel < group.GuildLevel)
        {
            slot.RespawnTimer = 1;
            return;
        }

        slot.HasMetHero = false;
        slot.MonsterID = group.MonsterList.Random();
        if (!Utility.randomPosOnNavi(group.Center, group.Radius, out var place))
            return;

        (slot.Position, slot.Direction) = (place, Rng.Heading);
        var spawned = Logic.WorldSync.spawnedMonster(
            new()
            {
                ZParamID = (int)slot.MonsterID,
                UnitIdx = UnitCreator.GET_INSTANT_HANDLE,
                Position = slot.Position,
                Direction = slot.Direction,
                FactionGroupType = (byte)FactionGroupType.FGT_MOB_1,
            },
            true
        );
        if (spawned?.InWorld() is not { } monster)
        {
            slot.Wait(group.RespawnIntervalSec);
            return;
        }

        Logic.WorldSync.PlayRespawnFX(spawned);
        (slot.MonsterUnit, slot.MonsterHandle, slot.NeedRespawn) = (spawned, monster.getHandle(), false);
    }

    /// <summary>The slots of one spawn area.</summary>
    private sealed class MonsterGroupData(Area area, List<_ID_Monster> monsters, float radius, int count, int respawn)
    {
        public readonly Vector3 Center = area.getPosition();
        public readonly float Radius = radius;
        public readonly int RespawnIntervalSec = respawn;
        public readonly int GuildLevel;
        public readonly List<_ID_Monster> MonsterList = monsters;
        public readonly List<MonsterSpawnData> SpawnData =
        [
            .. Enumerable
                .Range(0, Math.Max(0, count))
                .Select(_ => new MonsterSpawnData { Direction = area.getDirection() }),
        ];

        public MonsterGroupData(Area_ServerMonsterSpawn area)
            : this(area, area.monsterList, area.radius, area.MaxCount, area.respawnIntervalSec)
        {
            foreach (var slot in SpawnData)
                slot.RespawnTimer = BossReturns.SecondsUntil(area.monsterList[0]);
        }

        public MonsterGroupData(Area_GuildRaidBossSpawn area)
            : this(area, [area.raidBossID], radius: 1, count: 1, BossReturns.GuildBossSeconds)
        {
            SpawnData[0].RespawnTimer = BossReturns.SecondsUntil(area.raidBossID);
            GuildLevel = Logic.GuildTerritory.StageAt(area.StageStep)?.OpenStageGuildLevel ?? 0;
        }
    }

    /// <summary>A place for one monster, which is either alive or waited for.</summary>
    private sealed class MonsterSpawnData
    {
        public int MonsterHandle;
        public MonsterRef MonsterUnit = MonsterRef.Null;
        public _ID_Monster MonsterID;
        public bool NeedRespawn = true;
        public bool HasMetHero;
        public float RespawnTimer;
        public float SecondsOfPeace;
        public Vector3 Position;
        public Vector3 Direction;

        public void Wait(float seconds) =>
            (NeedRespawn, MonsterHandle, MonsterUnit, RespawnTimer) = (true, 0, MonsterRef.Null, seconds);
    }
}
