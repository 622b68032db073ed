/*
 * Brings heroes and monsters in and out of the client's world as the server lists them. The list
 * handlers first check through HasWorldFor that a world exists, then hand heroes to
 * Logic.WorldSync and monsters to spawnMonster and removeMonster. spawnMonster picks the path by
 * mode: SpawnAtPost for a single dungeon, where the position comes from a stored post, and
 * SpawnServerDriven otherwise, where the message's data decides.
 */
using Shared;

namespace ZV.Network;

// Heroes and monsters coming into sight and leaving it, and the state of the mode they are in.
public sealed partial class GameReceiver
{
    private static UnitManager Units => UnitManager.Instance;
    /// <summary>
    /// A missing mode object counts as not over, since null == true is false.
    /// </summary>
    private static bool IsEliteDungeonOver =>
        ModeType == GameMode.Type.Dungeon_Elite && Mode<GameMode.Dungeon_Elite>()?.IsGameEnd() == true;

    public void Send_EnterSector_HeroList(List<ZoneHeroData> heroes)
    {
        if (HasWorldFor("Hero EnterSector") && !IsEliteDungeonOver)
            Logic.WorldSync.appearRemoteHeroes(heroes);
    }

    public void Send_LeaveSector_HeroList(List<HeroLeaveSectorData> heroes)
    {
        if (HasWorldFor("Hero LeaveSector"))
            heroes.ForEach(hero => Logic.WorldSync.disappearRemoteHero(hero.ObjectIDX));
    }

    public void Send_Respawn_MonsterList(List<MonsterSpawnData> monsters)
    {
        if (HasWorldFor("몬스터 Respawn"))
            spawnMonster(monsters);
    }

    public void Send_EnterSector_MonsterList(List<MonsterSpawnData> monsters)
    {
        // Monsters entering during loading are dropped, not queued.
        if (!HasWorldFor("몬스터 Enter") || Loading.Instance?.NowLoading() == true)
            return;
        if (ModeType == GameMode.Type.Dungeon_Single && Mode<GameMode.Dungeon_Single>()?.IsExistOverReason() == true)
            return;

        spawnMonster(monsters);
        if (ModeType == GameMode.Type.MultiRaid)
            monsters.ForEach(monster => Logic.MultiRaid.ExcuteMultiRaidMsg(monster.ZParamID, monster.UnitIdx));
    }

    public void Send_LeaveSector_MonsterList(List<int> monsters)
    {
        if (HasWorldFor("몬스터 Leave"))
            removeMonster(monsters);
    }

    /// <summary>The server's whole picture: a living monster that it does not list goes too.</summary>
    public void Send_Enter_Leave_Remain_Sector_MonsterList(
        List<MonsterSpawnData> added,
        List<int> left,
        List<int> remaining
    )
    {
        if (!HasWorldFor("몬스터 Enter_Leave_Remain"))
            return;

        spawnMonster(added);
        removeMonster(left);

        // With 1 and 2 remaining and 3 added, a living 4 is removed although left does not name
        // it. Corpses stay, whether listed or not.
        HashSet<int> listed = [.. remaining, .. added.Select(monster => monster.UnitIdx)];
        foreach (var monster in Units.Monsters)
        {
            if (!monster.isCorpse() && !listed.Contains(monster.UnitIdx))
                Units.disappear(monster.UnitIdx);
        }
    }

    public void SendModeReturnToZone() => Logic.GameModeCommon.Received_ModeReturnToZone();

    private static bool HasWorldFor(string message)
    {
        if (Here is null)
            Logger.error("World 가 존재 하지 않는 상황에서 {0} 패킷 !!!", message);
        return Here is not null;
    }

    private static UnitRef UnitAt(int unitIdx) => Here is null ? UnitRef.Null : Units.getUnit(unitIdx);

    private static void removeMonster(List<int> handles) => handles.ForEach(Units.disappear);

    private static void spawnMonster(List<MonsterSpawnData> monsters)
    {
        // A new monster may carry the index of one still on the disappear list, so that list is
        // cleaned up before anything is spawned.
        if (monsters.Exists(monster => Units.IsAlreadyExistDisappearList(monster.UnitIdx)))
            Units.cleanupDisappeared();

        // After an elite dungeon has ended, neither branch runs and the list is ignored.
        if (ModeType == GameMode.Type.Dungeon_Single)
            monsters.ForEach(SpawnAtPost);
        else if (!IsEliteDungeonOver)
            monsters.ForEach(SpawnServerDriven);
    }

    /// <summary>In a single dungeon the map's script has asked for the monster, and knows where it goes.</summary>
    private static void SpawnAtPost(MonsterSpawnData data)
    {
        // Without a post there is no position to spawn at and no script action to finish.
        if (MonsterManager.Instance.PullSpawnPostInfoInDungeon(data.ExtDataIndexInDungeon) is not { } post)
            return;

        var monster = MonsterManager.Instance.spawn(
            (_ID_Monster)data.ZParamID,
            data.UnitIdx,
            post.SpawnPos,
            post.SpawnDir,
            by_server: false,
            (FactionGroupType)data.FactionGroupType,
            post.Tag,
            post.TeamIndex,
            post.GroupId
        );
        if (Ref.check(monster))
        {
            data.BuffList.ForEach(buff => Buff.Manager.AddBuff(monster, buff));
            Logic.WorldSync.PlayRespawnFX(monster);
        }

        // Even without a monster, or the script would wait for ever.
        Event.Register.Instance?.DoneActionForDelayExec(post.OwnerCondition, post.SpawnAction);
    }

    private static void SpawnServerDriven(MonsterSpawnData data)
    {
        var spawned = Logic.WorldSync.spawnedMonster(data, from_internal: false);
        // A spawn that gives no living monster ends here, so health, buffs and effect are not
        // applied.
        if (spawned.Living() is not Monster monster)
            return;

        // For a monster with UseBigSizeHP the maximum is worked out from the boss table as health
        // times ratio. The health is widened to long first, so 2,000,000,000 times 3 gives
        // 6,000,000,000 instead of overflowing 32 bits. Without a row the maximum stays as
        // spawned.
        if (
            monster.getMonsterData().UseBigSizeHP == 1
            && Design.GetAllData_FieldBossHpInfo().Values.FirstOrDefault(row => row.MonsterID == monster.ZParamID)
                is { } health
        )
            monster.getStat().overriding(STAT_MaxHP, (long)health.MonsterHP * health.MonsterHP_Ratio);

        monster.setHP(data.CurrentHP);
        data.BuffList.ForEach(buff => Buff.Manager.AddBuff(spawned, buff));
        // A monster already in some other state comes without the respawn effect.
        if ((UnitAIState)data.State == UnitAIState.None)
            Logic.WorldSync.PlayRespawnFX(spawned);
    }
}
