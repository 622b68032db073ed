/*
 * Brings other players' heroes into the world, takes them out, and passes their movement and skill
 * records to their synchronizers. A hero is spawned and given its label in _appearRemoteHero,
 * after which appearRemoteHero adds wings and buffs to the unit. Later records find the hero by
 * unit index through OtherHero, which leaves out the player's own hero, so a record for a unit
 * that is gone is dropped.
 */
using Shared;
using DataType = ZV.Network.Synchronizer.DataType;

namespace ZV.Logic;

public static partial class WorldSync
{
    private const byte DeadState = 0;
    private const byte FlyingState = 3;

    public static void appearRemoteHeroes(List<ZoneHeroData> heroes)
    {
        // One who left and came back within a frame is still waiting to be removed.
        if (heroes.Exists(hero => UnitManager.Instance.IsAlreadyExistDisappearList(hero.UnitIdx)))
            UnitManager.Instance.cleanupDisappeared();
        // Heroes in flight are skipped in a batch. A direct call to appearRemoteHero still takes
        // one, unless its unit already exists.
        foreach (var hero in heroes.Where(hero => hero.state != FlyingState))
            appearRemoteHero(hero);
    }

    public static HeroRef appearRemoteHero(ZoneHeroData data)
    {
        var reference = _appearRemoteHero(data);
        // A failed spawn and a declined one both give a null reference, so nothing below runs
        // without a unit.
        if (reference.InWorld() is not { } hero)
            return HeroRef.Null;

        if (data.ZParamID == (int)_ID_Hero.H_Assassin)
            hero.disableBaseSpringBones();
        hero.SetDisplayWingID(data.DisplayWing);
        hero.setHP(data.HP);
        foreach (var buff in data.buffList)
            Buff.Manager.AddBuff(reference, buff);
        DuelPVP.MeetAgain(hero);
        return reference;
    }

    public static void disappearRemoteHero(int unit_idx)
    {
        // Without an own hero there is no index to compare with, so the removal is ignored.
        if (MyHero is not { } mine)
            return;

        // A message to remove the own hero is logged as an error and not carried out.
        if (unit_idx == mine.UnitIdx)
        {
            Logger.error("?? 왜 내 히어로가 disappear 되는가!? - {0}", unit_idx);
            return;
        }

        // The skill is ended while the unit can still be found by its index, before the unit is
        // handed over for removal.
        UnitWith(unit_idx)?.finishSkill();
        UnitManager.Instance.disappear(unit_idx);
    }

    public static void receivedMoveSyncData(int unit_idx, DataType data_type, object data) =>
        OtherHero(unit_idx)?.getSynchronizer()?.receive(data_type, data);

    /// <summary>
    /// A hero hidden by a teleport casts when it is seen again; hidden for another reason, it does not.
    /// </summary>
    public static void receivedHeroSkillStartData(int unit_idx, DataType data_type, object data)
    {
        if (OtherHero(unit_idx) is not { } hero)
            return;

        // The callback runs this method from the top, so the hero is looked up again by index. The
        // data is dropped if the hero has gone, and waits once more if a teleport hides it again.
        if (hero.IsShow())
            hero.getSynchronizer()?.receive(data_type, data);
        else if (hero.HasUnitVisibleKey(UnitVisibleKey.SpecialMove_Teleport))
            hero.AddVisibleCallback(() => receivedHeroSkillStartData(unit_idx, data_type, data));
    }

    public static void receivedHeroSkillFinish(int unit_idx, HeroSkillFinishData data)
    {
        // A skill missing from the design table is ignored; otherwise the record carries the time
        // and the row's ID.
        if (Design.GetData_Skill(data.SkillZParamID) is { } skill)
            OtherHero(unit_idx)?.getSynchronizer()?.receive(DataType.Skill_Finish, data.Time, (_ID_Skill)skill.ID);
    }

    public static void ClearSyncData(UnitRef? unit) => unit.InWorld()?.getSynchronizer()?.clear();

    /// <summary>
    /// Null for the own unit, for a unit that is not a Hero, and for any index while there is no
    /// own hero.
    /// </summary>
    private static Hero? OtherHero(int unitIdx) =>
        MyHero is { } mine && mine.UnitIdx != unitIdx ? UnitWith(unitIdx) as Hero : null;

    private static HeroRef _appearRemoteHero(ZoneHeroData data)
    {
        // A flying hero whose unit is already in the world is not spawned a second time.
        if (data.state == FlyingState && UnitWith(data.UnitIdx) is not null)
            return HeroRef.Null;

        var reference = Spawn(data);
        if (reference?.InWorld() is not { } hero)
        {
            Logger.error("히어로 유닛 생성 실패, UnitIdx:{0}/{1}", data.UnitIdx, data.Name);
            return HeroRef.Null;
        }

        // The helmet is put on from this callback and not in the present pass.
        hero.ReservedDNADescription(data.HeroShapeData, () => PutOnHelmet(reference, data));
        hero.getBuffManager().SetBuffActiveCallback(() => ActiveSkill.TargetDebuff(reference));
        var label = RefreshUI.CreateUnitlabel(
            reference,
            data.SelectedTitleZParamID,
            data.AllianceClassesZParamID,
            data.GuildSimpleData
        );
        if (Alliance.MapShowsClassEffects)
            Alliance.SetAllianceFX(reference, data.AllianceClassesZParamID);
        if (data.LoadRide != 0)
            hero.getDescription().rideID = data.LoadRide;
        // The corpse state is handled after the label is made, because the label has to exist
        // before it can be hidden.
        if (data.state == DeadState)
        {
            hero.makeCorpse(new() { IsAreadyDead = true });
            label?.HideLabel();
        }
        hero.setHP(data.HP);
        // The game mode is told last, when the label, ride, corpse state and HP are set.
        Here?.getGameMode()?.unitAppear(reference);
        return reference;
    }

    private static HeroRef? Spawn(ZoneHeroData data)
    {
        var realm = (AllianceType)data.AllianceType;
        // Enmity is judged from the player's faction at the moment of spawning and decides which
        // of the two names is passed below.
        var isEnemy =
            Target.checkRelationExceptSameUnit(Me.CurrentFactionType, (FactionGroupType)data.FactionGroupType)
            == FactionRelationType.FRT_Enemy;
        return Here?.SpawnRemoteHero(
            data,
            new(
                Utility.ConvertPos_XZToVector(data.PosX, data.PosZ),
                Utility.ConvertDir_ByteToVector(data.Angle),
                isEnemy ? "Enemy" : "RemoteHero",
                Utility.GetAreaMask(realm),
                realm,
                MoveAgent.CollidePriority.Low,
                AvoidanceQuality.NoObstacleAvoidance
            ),
            async: true,
            Here.heroLoadCompleted
        );
    }

    private static void PutOnHelmet(HeroRef hero, ZoneHeroData data)
    {
        // Only the value 1 shows the helmet. The equipped IDs are wrapped in ItemData records on
        // which nothing but ZParamID is set.
        if (data.HeroVisibleData.ShowHelmet == 1)
            ItemHelper.PutOnHelmet(
                hero,
                data.EquippedItems.Select(item => new ItemData { ZParamID = item }),
                async: false
            );
    }
}
