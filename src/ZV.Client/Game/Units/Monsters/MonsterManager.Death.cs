/*
 * Takes a dead monster out of the unit manager and keeps it as a corpse until its time is up. Both
 * ways in, the plain reserveDisappear and the full corpseProcessAndReserveDisappear, go through
 * StartDisappearing, which lists the corpse. From then on this manager has to update it, and
 * LateUpdateCorpses counts its timer down and drops it from the list. The full way also plays the
 * death effect, tells the script and leaves a record that outlives the corpse.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV;

// Corpses: how they fall, how long they lie, and what is remembered of them.
public sealed partial class MonsterManager
{
    /// <summary>
    /// Old records go only when RemoveOldDeadMonsterInfo is called; nothing here drops them by
    /// itself.
    /// </summary>
    private static readonly TimeSpan _deadRecordLifetime = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Holds a monster at most once, because both public ways in ask IsWaitingToDisappear first.
    /// </summary>
    private readonly List<DisappearInfo> _disappear_info_list = [];
    private readonly List<DeadMonsterInfo> _deadMonInfoList = [];

    public void reserveDisappear(int unit_idx, float time) =>
        reserveDisappear(UnitManager.Instance.getUnit(unit_idx), time);

    /// <summary>
    /// Removal without a death: no effect, no message to the script and no record. Units other than
    /// monsters are ignored.
    /// </summary>
    public void reserveDisappear(UnitRef unit, float time)
    {
        if (unit.InWorld() is Monster monster && !IsWaitingToDisappear(monster))
            StartDisappearing(monster, time);
    }

    /// <summary>
    /// Starts a monster's death effect and its timed removal. A second call for the same monster does nothing.
    /// </summary>
    public void corpseProcessAndReserveDisappear(MonsterRef monster, int killerIdx, _ID_SkillEffect skill_effect_id)
    {
        if (monster.InWorld() is not { } dead || IsWaitingToDisappear(dead))
            return;

        // The corpse lies for the length of its fall plus the configured time: a fall of 2 with a
        // configured 3 gives 5. Dissolve may replace this sum.
        var fallTime = dead.getAniTime(Constants.DIE_ANI_NAME);
        var corpse = StartDisappearing(dead, fallTime + Config.CorpseDisappearTime);
        var (kind, element) = DeathOf(dead.getMonsterData(), skill_effect_id);
        switch (kind)
        {
            case DeadType.NORMAL_DEAD:
                Dissolve(corpse, fallTime, element);
                break;
            // The loop follows the fall, and the timer stands still because LateUpdateCorpses
            // looks at IsDisappear before it counts.
            case DeadType.KEEP_DEAD:
                dead.nextAni(Constants.DIE_LOOP_ANI_NAME, loop: true);
                corpse.IsDisappear = false;
                break;
            case DeadType.KNOCKBACK_DEAD:
                // Without settings for the element the monster dissolves by index 0 and is not
                // thrown. If the killer can't be found, the player's hero stands in for it.
                var settings = UnitWorld.FxSettings?.GetDeadKnockbackData(element);
                Dissolve(corpse, fallTime, settings?.m_DissolveTypeIndex ?? 0);
                if (settings is not null)
                    KnockBack(dead, UnitManager.Instance._getUnit(killerIdx) ?? MyHero, settings, element);
                break;
        }

        // The corpse is still updated by this manager, and that update would go on running the AI.
        dead.stopAI();
        TellScript(dead);
        _AddDeadMonster(dead);
    }

    public void DisappearAllReservedImmediately()
    {
        // Takes the kept corpses too, whatever their timers say.
        for (var i = 0; i < _disappear_info_list.Count; i++)
            _disappear_info_list[i].TargetMonster.disappear(false);
        _disappear_info_list.Clear();
    }

    /// <summary>
    /// Null if the unit has no record, or if its record has been dropped as too old.
    /// </summary>
    public DeadMonsterInfo? GetDeadMonsterInfo(int unit_idx) => _deadMonInfoList.Find(info => info.Idx == unit_idx);

    public List<DeadMonsterInfo> GetAllDeadMonsterInfo() => _deadMonInfoList;

    public void RemoveOldDeadMonsterInfo() =>
        _deadMonInfoList.RemoveAll(info => Time.LocalNow - info.DeadTime >= _deadRecordLifetime);

    /// <summary>The monster's own way of dying goes before that of the killing blow.</summary>
    private static (DeadType Kind, int Element) DeathOf(Data_Monster row, _ID_SkillEffect skill_effect_id)
    {
        // Any value from 1 up in the row decides alone, with element 0, and the skill effect is
        // not looked up.
        if (row.DeadType >= 1)
            return ((DeadType)row.DeadType, 0);

        // An unknown skill effect, or one whose DeadType is 0, gives an ordinary death.
        return Design.GetData_SkillEffect(skill_effect_id) is { DeadType: not 0 } effect
            ? ((DeadType)effect.DeadType, effect.DeadTypeElement)
            : (DeadType.NORMAL_DEAD, 0);
    }

    private static void Dissolve(DisappearInfo corpse, float fallTime, int index)
    {
        var settings = UnitWorld.FxSettings?.GetData(index);
        // The settings' own time replaces the one given at the start; without settings that one
        // stays.
        corpse.Timer = settings?.GetDisappeartime(fallTime) ?? corpse.Timer;
        corpse.TargetMonster.toDissolveMode(fallTime, settings);
    }

    private static void KnockBack(
        Monster monster,
        Unit? killer,
        GlobalFxSettingData.DeadKnockbackSettingData settings,
        int element
    )
    {
        monster.playAni(settings.m_knockbackAniName, false, settings.m_animationSpeed, force: true, no_blend: true);

        var from = monster.getPosition();
        // Points from the killer to the monster, level with the ground. With the killer at (0, 0,
        // 0) and the monster at (3, 0, 4) it is (0.6, 0, 0.8), so a throw of 5 aims at (6, 0, 8).
        // With no killer the monster goes backwards from where it faces.
        var away = killer is null ? -monster.getDirection() : (from - killer.getPosition()).Flat.Normalized;
        var to = SkillWorld.OnGround(from + away * settings.m_knockbackDist);
        // Distance and push are taken again from the grounded point, as that may not be the point
        // aimed at.
        var distance = Vector3.Distance(from, to);
        var push = (to - from).Flat.Normalized;
        // Faces against the push, so that the monster flies backwards.
        monster.setDirection(-push, immediate: true);
        monster.getMoveAgent()?.stop();
        // The third value is the speed that covers the distance in the set time: 6 in 0.5 gives
        // 12.
        monster.SetDeadProcess(settings, distance, distance / settings.m_knockbackTime, push, element);
    }

    private void TellScript(Monster dead)
    {
        // Monsters without a tag are unknown to the script, so it hears nothing of them.
        if (dead.getMonsterTag() is not { Length: > 0 } tag)
            return;

        MessageCenter.Instance.Post(
            this,
            new Message_MonsterKill { MonsterTag = tag, TeamIndex = dead.getTeamIndex() }
        );
        // Posted for each tagged death, so a listener gets one for every member of a group that
        // dies.
        MessageCenter.Instance.Post(
            this,
            new Message_GroupMonsterClear { MonsterTag = tag, GroupID = dead.GetGroupID() }
        );
    }

    private bool IsWaitingToDisappear(Monster monster) =>
        _disappear_info_list.Exists(info => info.TargetMonster == monster);

    private DisappearInfo StartDisappearing(Monster monster, float time)
    {
        var info = new DisappearInfo(monster) { Timer = time };
        _disappear_info_list.Add(info);
        // From here the unit manager no longer looks after the monster, so it must already be in
        // the list above to go on being updated.
        UnitManager.Instance.exclude(monster.getHandle());
        return info;
    }

    private void _AddDeadMonster(Monster monster)
    {
        var handle = monster.getHandle();
        // One record for each handle: a later death under the same handle overwrites the earlier
        // record instead of adding another.
        var info = _deadMonInfoList.GetOrAdd(dead => dead.Idx == handle, () => new() { Idx = handle });
        info.ZParamId = (_ID_Monster)monster.getMonsterData().ID;
        info.CenterPosition = monster.getCenter();
        // With the centre at 1.5 and the feet at 0.5 this is 1.
        info.Height = info.CenterPosition.Y - monster.getPosition().Y;
        info.Tag = monster.getMonsterTag();
        info.DropDelay = false;
        info.DeadTime = Time.LocalNow;
    }

    private void LateUpdateCorpses(float elapsed)
    {
        // Runs backwards, so that RemoveAt does not shift a corpse that is still to be visited.
        for (var i = _disappear_info_list.Count - 1; i >= 0; i--)
        {
            var corpse = _disappear_info_list[i];
            if (corpse.IsDisappear && (corpse.Timer -= elapsed) <= 0)
                corpse.TargetMonster.disappear(false);
            // Asked apart from the timer, so a corpse that was made to disappear elsewhere leaves
            // the list as well.
            if (corpse.TargetMonster.isDisappeared())
                _disappear_info_list.RemoveAt(i);
            else
                corpse.TargetMonster.lateUpdate(elapsed);
        }
    }

    /// <summary>Where and when a monster died, for its drops and for scripts that count deaths.</summary>
    public sealed class DeadMonsterInfo
    {
        public int Idx { get; set; }
        public _ID_Monster ZParamId { get; set; }

        /// <summary>Of its centre above its feet.</summary>
        public float Height { get; set; }
        public Vector3 CenterPosition { get; set; }
        public string Tag { get; set; } = "";
        public bool DropDelay { get; set; }
        public DateTime DeadTime { get; set; }
    }

    private sealed class DisappearInfo(Monster monster)
    {
        public Monster TargetMonster { get; } = monster;
        public float Timer { get; set; }

        /// <summary>False leaves the corpse until the map is cleared.</summary>
        public bool IsDisappear { get; set; } = true;
    }
}
