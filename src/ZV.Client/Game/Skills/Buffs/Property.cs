/*
 * Gathers into one object what a buff needs to know about its application. The main constructor
 * reads the design row, lets the applier fill in a time or interval that the row leaves at 0, and
 * then takes name, icon and storage rules from the parent skill. The other constructor fills the
 * fields by hand for the client's own buff. Of the properties only DecrescenceDuration has a
 * setter; a running buff's current stack and remaining time are kept by the buff itself.
 */
using ZV.Skill;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Buff;

/// <summary>One application of a buff: its design row, the skill behind it, and what the applier supplies.</summary>
public sealed class Property
{
    /// <param name="duration">Used when the row has none; so is <paramref name="interval"/>.</param>
    public Property(
        Skill.Object.EffectProcessType process_type,
        Data_Buff row,
        _ID_Skill parentSkillId,
        EffectZParamData? effect_data,
        int level,
        int stack,
        float duration,
        float interval,
        float custom1,
        float custom2,
        Vector3 customPosition,
        Vector3 customDirection
    )
    {
        ID = (_ID_Buff)row.ID;
        BuffCase = (BuffCase)row.BuffCase;
        EffectProcessType = process_type;
        ParentSkillID = parentSkillId;
        EffectData = effect_data ?? new();
        // Feature columns that hold 0 are dropped, so the list has only real features.
        FeatureList = [.. row.Features.Where(f => f != 0).Cast<BuffFeature>()];
        ResetAbleMez = row.ResetAbleMez != 0;
        Level = level;
        Stack = stack;
        MaxStack = row.MaxStack;
        // The row's value wins when it is not 0 and is converted from its scaled form; the
        // applier's value is taken as it is.
        Duration = row.Duration != 0 ? row.Duration.Unscaled() : duration;
        Interval = row.Interval != 0 ? row.Interval.Unscaled() : interval;
        // Both entries are stored even when they are 0, so that index 0 stays the distance and
        // index 1 the time for pushes and pulls.
        Customs = [custom1, custom2];
        ManualControl = row.ManualControl == 1;
        CustomPosition = customPosition;
        CustomDirection = customDirection;

        BuffEventType_1 = (BuffEvent)row.EventEffectType_1;
        BuffEventType_2 = (BuffEvent)row.EventEffectType_2;
        // The event type is the condition here: a row with type 0 gets an empty list even if it
        // names effects.
        EventEffectList_1 = EffectsIf(row.EventEffectType_1, row.EventEffect1_1, row.EventEffect1_2);
        EventEffectList_2 = EffectsIf(row.EventEffectType_2, row.EventEffect2_1, row.EventEffect2_2);
        // Here the first id is itself the condition, so ids 0 and 50 give an empty list.
        IntervalEffectList = EffectsIf(row.IntervalEffect_1, row.IntervalEffect_1, row.IntervalEffect_2);
        EndEffectList = EffectsIf(row.EndEffect_1, row.EndEffect_1, row.EndEffect_2);

        EventFX_1 = FX(row.EventFX_1, row.FXPosType_EventFX_1, row.Attach_EventFX_1);
        EventFX_2 = FX(row.EventFX_2, row.FXPosType_EventFX_2, row.Attach_EventFX_2);
        // Start effects take their force flag from the row, loop effects are forced in any case,
        // and event, interval and end effects are not forced.
        StartFX_1 = FX(row.StartFX_1, row.FXPosType_StartFX_1, row.Attach_StartFX_1, row.Force_StartFX_1 != 0);
        StartFX_2 = FX(row.StartFX_2, row.FXPosType_StartFX_2, row.Attach_StartFX_2, row.Force_StartFX_2 != 0);
        IntervalFX_1 = FX(row.IntervalFX_1, row.FXPosType_IntervalFX_1, row.Attach_IntervalFX_1);
        IntervalFX_2 = FX(row.IntervalFX_2, row.FXPosType_IntervalFX_2, row.Attach_IntervalFX_2);
        LoopFX_1 = FX(row.LoopFX_1, row.FXPosType_LoopFX_1, row.Attach_LoopFX_1, force: true);
        LoopFX_2 = FX(row.LoopFX_2, row.FXPosType_LoopFX_2, row.Attach_LoopFX_2, force: true);
        EndFX_1 = FX(row.EndFX_1, row.FXPosType_EndFX_1, row.Attach_EndFX_1);
        EndFX_2 = FX(row.EndFX_2, row.FXPosType_EndFX_2, row.Attach_EndFX_2);

        // All that comes from the row is set by now. Without a parent skill the property is still
        // built, but its texts stay empty and its BuffStore values keep their defaults.
        if (Design.GetData_Skill(parentSkillId) is not { } skill)
            return;

        Name = Names.Skill(skill.ID);
        Desc = Names.SkillDescription(skill.ID);
        Icon = skill.Icon;
        BuffStore_Death = (BuffStore_Death)skill.BuffStore_Death;
        BuffStore_Movement = (BuffStore_Movement)skill.BuffStore_Movement;
        BuffStore_LogOut = (BuffStore_LogOut)skill.BuffStore_LogOut;
    }

    public Property(SelfProcessBuffType type)
    {
        // Any other type leaves every field at its default, the ID included.
        if (type != SelfProcessBuffType.Awaken)
            return;

        ID = _ID_Buff.BUFF_Awaken_Bonus;
        EffectProcessType = Skill.Object.EffectProcessType.Self;
        EffectData = new() { EffectParams = [0, 0] };
        Name = _ID_TextTable.T_WINDOW_HALLOFHERO_BUFF_TITLE.Text();
        Desc = _ID_TextTable.T_WINDOW_HALLOFHERO_BUFF_DESC.Text();
        Icon = "Skill/icon_bonus_stat_add";
        MaxStack = 1;
        // Because of this value, Manager.deactivateAllBySituation spares the buff when its owner
        // dies.
        BuffStore_Death = BuffStore_Death.BS_D_Maintain;
        BuffStore_Movement = BuffStore_Movement.BS_M_Maintain;
    }

    public _ID_Buff ID { get; }
    public BuffCase BuffCase { get; }
    public Skill.Object.EffectProcessType EffectProcessType { get; }
    public _ID_Skill ParentSkillID { get; }

    /// <summary>The effect that applied the buff.</summary>
    public EffectZParamData EffectData { get; } = new();
    public List<BuffFeature> FeatureList { get; } = [];

    /// <summary>Crowd control that may be refreshed while it runs.</summary>
    public bool ResetAbleMez { get; }
    public int Level { get; }
    /// <summary>
    /// The count that the applier passed in; later changes go to the buff's own Stack.
    /// </summary>
    public int Stack { get; }
    public int MaxStack { get; }
    public float Duration { get; }

    /// <summary>The shortened duration of repeated crowd control, or 0.</summary>
    public float DecrescenceDuration { get; set; }
    public float Interval { get; }

    /// <summary>For pushes and pulls, the distance and the time.</summary>
    public List<float> Customs { get; } = [];

    /// <summary>The buff outlives its time until it is removed.</summary>
    public bool ManualControl { get; }
    public Vector3 CustomPosition { get; }
    public Vector3 CustomDirection { get; }
    public BuffEvent BuffEventType_1 { get; }
    public BuffEvent BuffEventType_2 { get; }
    public List<EffectZParamData> EventEffectList_1 { get; } = [];
    public List<EffectZParamData> EventEffectList_2 { get; } = [];
    public List<EffectZParamData> IntervalEffectList { get; } = [];
    public List<EffectZParamData> EndEffectList { get; } = [];
    public string Name { get; } = "";
    public string Icon { get; } = "";
    public string Desc { get; } = "";
    public FXData EventFX_1 { get; } = FXData.None;
    public FXData EventFX_2 { get; } = FXData.None;
    public FXData StartFX_1 { get; } = FXData.None;
    public FXData StartFX_2 { get; } = FXData.None;
    public FXData IntervalFX_1 { get; } = FXData.None;
    public FXData IntervalFX_2 { get; } = FXData.None;
    public FXData LoopFX_1 { get; } = FXData.None;
    public FXData LoopFX_2 { get; } = FXData.None;
    public FXData EndFX_1 { get; } = FXData.None;
    public FXData EndFX_2 { get; } = FXData.None;
    public BuffStore_Death BuffStore_Death { get; }
    public BuffStore_Movement BuffStore_Movement { get; }
    public BuffStore_LogOut BuffStore_LogOut { get; }

    /// <summary>
    /// Converts the ids in order and drops those without effect data, so the list can be shorter
    /// than the ids and an index does not tell the column.
    /// </summary>
    private static List<EffectZParamData> EffectsIf(int condition, params int[] ids) =>
        condition == 0 ? [] : [.. ids.Select(Skill.Property.convertEffectData).OfType<EffectZParamData>()];

    /// <summary>
    /// Position comes before attach here, but after it in FXData. Both are plain ints, so swapped
    /// arguments would compile unnoticed.
    /// </summary>
    private static FXData FX(string name, int position, int attach, bool force = false) =>
        new(name, (FXAttachType)attach, (FXPosType)position, force);

    /// <summary>A visual effect of the buff. A forced one shows even while the owner is hidden.</summary>
    public sealed record FXData(string EffectName, FXAttachType FxAttachType, FXPosType FXPosType, bool Force)
    {
        /// <summary>
        /// One shared instance serves the slots that no constructor fills, so readers get an empty
        /// name instead of null.
        /// </summary>
        public static readonly FXData None = new("", default, default, false);
    }
}
