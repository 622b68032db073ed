/*
 * Keeps both heads' health, low-health warnings and damage immunity. Health reaches
 * Set_HeadHP_Info, which stores it by team, moves the bar and uses up one warning per threshold
 * and side. ChangeHp replays the stored health for a head in the world and notes the enemy head's
 * full health, which caps the damage scores. Immunity starts and ends with the buff callbacks,
 * while UpdateImmunity counts it down each frame. ResetHeads must run before a match for warnings
 * to exist, and MeetHead must have seen a head before unit indices can be matched to a team.
 */
using ZV.UI;
using static ZV.GameMode.ModeSteps;

namespace ZV.GameMode;

// The two heads: their health, the warnings about it and their immunity.
public sealed partial class HeadBattle
{
    public const int WarningHPRate_First = 60;
    public const int WarningHPRate_Second = 30;

    // Team A's, then team B's.
    private readonly UnitRef[] _heads = [UnitRef.Null, UnitRef.Null];
    /// <summary>
    /// A MaxHP of 0 means that the head's full health is not known yet.
    /// </summary>
    private BossHPInfo[] _bossHPList = [new(0, 0), new(0, 0)];
    /// <summary>
    /// Warnings not yet given. Each entry is removed when used, so healing above a threshold and
    /// falling again stays silent.
    /// </summary>
    private List<LowHPWarningActionInfo> _lowHPWarningActionInfoList = [];
    /// <summary>
    /// The immunity text told last. It lets the second head's identical buff event pass in silence.
    /// </summary>
    private _ID_TextTable _printed_buff_msgid = T_COMMON_NONE;
    private long _otherTeamBossMaxHP;
    private float _remain_Immune_Time_Sec;
    /// <summary>
    /// Wall-clock end of the immunity. Frames do not count while the connection is down, so
    /// OnReConnectedGameServer works out the remaining time from this.
    /// </summary>
    private DateTime _immuneEndTime;

    public sealed record BossHPInfo(long CurrHP, long MaxHP);

    private sealed record LowHPWarningActionInfo(FactionRelationType Relation, int BorderLowHP);

    /// <summary>0 is team A's head, 1 team B's.</summary>
    public BossHPInfo GetBossHP(int idx) => _bossHPList[idx];

    public void Set_HeadHP_Info(
        bool leftTeam,
        long currentHP,
        long maxHP,
        string headName,
        FactionRelationType relation
    )
    {
        currentHP = Math.Max(0, currentHP);
        // Stored before the early return, so the current health is kept even when no percentage
        // can be worked out.
        _bossHPList[leftTeam ? 0 : 1] = new(currentHP, maxHP);
        // A head may be hit before the first board has told its full health.
        if (maxHP <= 0)
            return;

        // The division is done in double, since dividing the two longs would give 0 for every head
        // below full health.
        var percent = (float)((double)currentHP / maxHP * 100);
        HeadStatus?.ChangeHp(leftTeam, percent, currentHP, maxHP);
        // Find takes the first entry that matches the side, so a fall to 55 percent uses up the 60
        // entry, and a later fall to 28 uses up the 30 entry. A relation other than friendly or
        // enemy has no entry and gives no warning.
        if (
            _lowHPWarningActionInfoList.Find(due => due.Relation == relation && due.BorderLowHP >= percent)
            is not { } warning
        )
            return;

        _lowHPWarningActionInfoList.Remove(warning);
        var isCritical = percent <= WarningHPRate_Second;
        Prompts.Announce(
            T_MESSAGE_GREATBATTLE_BOSSHP_REMAIN,
            headName,
            isCritical ? WarningHPRate_Second : WarningHPRate_First
        );
        if (isCritical)
            Prompts.Announce(
                relation == FactionRelationType.FRT_Enemy
                    ? T_MESSAGE_GREATBATTLE_ENEMY_HEAD_DANGER
                    : T_MESSAGE_GREATBATTLE_OUR_HEAD_DANGER
            );
        SoundHelper.startSound(Constants.WARNING_SOUND);
    }

    public void UpdateBossCurrentHP(int bossUnitIdx, long currHP)
    {
        // FindIndex gives -1 for a unit that is no head, and the pattern then drops the update.
        // The last known full health goes along because the caller only has the current one.
        if (TeamOfHead(bossUnitIdx) is >= 0 and var team)
            Logic.HeadBattle.Received_Sync_ObjectHP(bossUnitIdx, currHP, _bossHPList[team].MaxHP);
    }

    public override void ChangeHp(UnitRef unit)
    {
        if (unit.InWorld() is not { } head || TeamOfHead(head.UnitIdx) is not (>= 0 and var team))
            return;

        // The health comes from the stored list and not from the unit. What this call adds is the
        // head's name and relation, which need the unit in the world.
        var (current, full) = _bossHPList[team];
        Set_HeadHP_Info(team == 0, current, full, head.Name, RelationTo(head));
        if (IsEnemy(head))
            _otherTeamBossMaxHP = full;
    }

    public override void Buff_Activated(UnitRef owner, _ID_Buff buffID)
    {
        if (!AnnounceImmunity(buffID, T_SYSTEM_MESSAGE_GREATBATTLE_HEAD_DAMAGEIMMUNE))
            return;

        // A missing owner or buff counts as 0 seconds, so the next UpdateImmunity takes the label
        // down again.
        _remain_Immune_Time_Sec = owner.Target?.getBuffManager().getBuff(buffID)?.GetRemainTime() ?? 0;
        _immuneEndTime = Time.UtcNow.AddSeconds(_remain_Immune_Time_Sec);
        HeadStatus?.ActiveImmnueTimeInfo(true);
    }

    public override void Buff_Deactivated(UnitRef owner, _ID_Buff buffID)
    {
        if (AnnounceImmunity(buffID, T_SYSTEM_MESSAGE_GREATBATTLE_HEAD_DAMAGEIMMUNE_DELETE))
            HeadStatus?.ActiveImmnueTimeInfo(false);
    }

    /// <summary>
    /// Gives 0 for team A, 1 for team B and -1 for any other unit. A head not met yet has no target
    /// and matches no index.
    /// </summary>
    private int TeamOfHead(int unitIdx) => Array.FindIndex(_heads, head => head.Target?.UnitIdx == unitIdx);

    private void ResetHeads()
    {
        _bossHPList = [new(0, 0), new(0, 0)];
        // For each side 60 must stand before 30, because the search takes the first entry whose
        // border is at or above the percentage.
        _lowHPWarningActionInfoList =
        [
            new(FactionRelationType.FRT_Friendly, WarningHPRate_First),
            new(FactionRelationType.FRT_Friendly, WarningHPRate_Second),
            new(FactionRelationType.FRT_Enemy, WarningHPRate_First),
            new(FactionRelationType.FRT_Enemy, WarningHPRate_Second),
        ];
    }

    private void MeetHead(Monster head)
    {
        var isOurs = IsOnOurSide(head);
        // The index is the head's team, not the player's. For a team B player the enemy head gives
        // false == false, so index 0, team A.
        if (isOurs || IsEnemy(head))
            _heads[isOurs == Me.IsTeamA ? 0 : 1] = new UnitRef(head);
        else
            Logger.error("A head of {0} is neither friend nor foe of {1}.", head.getFaction(), Me.CurrentFactionType);
    }

    /// <summary>Both heads get the buff, but it is told once.</summary>
    private bool AnnounceImmunity(_ID_Buff buffID, _ID_TextTable text)
    {
        // With both heads buffed, the events on, on, off, off are told as one start and one end.
        // The end text replaces the start text, so a later immunity is told again.
        if (buffID != _ID_Buff.BUFF_GreatBattle_DamageImmune || _printed_buff_msgid == text)
            return false;

        _printed_buff_msgid = text;
        Prompts.Announce(text);
        return true;
    }

    private void UpdateImmunity(float elapsed)
    {
        // Below zero means that no countdown runs. The label is taken down once, on the frame that
        // crosses zero, and 2.7 seconds left is shown as 2.
        if (_remain_Immune_Time_Sec < 0 || HeadStatus is not { } status)
            return;

        _remain_Immune_Time_Sec -= elapsed;
        if (_remain_Immune_Time_Sec < 0)
            status.ActiveImmnueTimeInfo(false);
        else
            status.PrintImmnueTimeInfo((int)_remain_Immune_Time_Sec);
    }
}
