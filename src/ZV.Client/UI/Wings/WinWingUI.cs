using static ZV.UI.CompanionLook;

namespace ZV.UI;

/// <summary>Where wings are worn, fed with ether and promoted. The controller draws its panels.</summary>
public sealed class WinWingUI() : WindowBase(WinID.Wing)
{
    public static Data_WingStatEffect? StepOf(int totalLevel) =>
        Design
            .GetAllData_WingStatEffect()
            .Values.FirstOrDefault(row => row.MinLevelSum <= totalLevel && totalLevel <= row.MaxLevelSum);

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _Init();
        Logic.Wing.RefreshUI();
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        ForgetNew(BadgeType.Wing);
        Logic.Wing.RefreshBadge();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The controller must also find the panels that start out hidden.
        Array.ForEach(GetComponentsInChildren<Widget>(includeInactive: true), widget => widget.RegisterWidget());
    }

    /// <summary>Brings the record of applied effects in line with the wings, without touching the hero's stats.</summary>
    private static void _Init()
    {
        var wings = Me.WingContainer;
        wings.ClearAppliedEquipWingEffect();
        wings.AddEquipWingEffect(wings.GetEquippedWing()?.GetWingEquipStatInfoList() ?? []);
        wings.ClearAppliedTotalWingLevelEffect();
        var total = wings.GetTotalWingLevel();
        if (total == 0)
            return;

        if (StepOf(total) is { } step)
            wings.AddTotalWingLevelEffect([
                new()
                {
                    StatType = (_ID_StatInfo)step.EffectStat_1,
                    Value = step.EffectStatValue_1,
                    LevelEffecStep = step.LevelEffectStep,
                },
                new()
                {
                    StatType = (_ID_StatInfo)step.EffectStat_2,
                    Value = step.EffectStatValue_2,
                    LevelEffecStep = step.LevelEffectStep,
                },
            ]);
        else
            Logger.error("날개 총합스탯 적용중 총합레벨 : {0} 에 해당하는 vur 데이터를 찾을 수 없다.", total);
    }
}
