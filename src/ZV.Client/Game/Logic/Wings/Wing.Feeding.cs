/*
 * Feeds ether to a wing in small portions and keeps its panel up to date. Start clears the running
 * sum and adds a first portion, Interval adds more, and Finish sends the sum held in
 * Me.WingContainer. Until the answer, the ether shown is the held amount less that sum.
 */
using ZV.UI;

namespace ZV.Logic;

// While the button is held, ether goes into the client's copy of the wing; the sum is sent on release.
public static partial class Wing
{
    private static WigWingEtherInfo? EtherPanel => WorldScreen.Widget<WigWingEtherInfo>();
    private static int HeldEther => Holdings.Of(CurrencyType.Ether);

    public static void OnPressEtherBtn_Start(int wingZparamID)
    {
        // Each press counts from zero; the portion that follows at once lets a short tap feed too.
        Me.WingContainer.ResetEnchantEther();
        _addEther(wingZparamID);
    }

    public static void OnPressEtherBtn_Interval(int wingZparamID) => _addEther(wingZparamID);

    public static void OnPressEtherBtn_Finish(int wingZparamID)
    {
        if (
            Me.WingContainer.GetEnchantEther() < 1
            || Me.WingContainer.GetWingDataByZparamID(wingZparamID) is not { } wing
        )
            return;

        // Keeps a new feed from starting while the request is under way.
        EtherPanel?.EnableEtherBtn(false);
        ReqEnchantWing(
            wing.DB_Idx,
            Me.WingContainer.GetEnchantEther(),
            () =>
            {
                Me.WingContainer.ResetEnchantEther();
                OnSelectWingSlot(wing.ZParamID);
            }
        );
    }

    private static void _addEther(int wingZparamID)
    {
        if (Me.WingContainer.GetWingDataByZparamID(wingZparamID) is not { } wing)
            return;

        // A portion is a share of the current level's span, at least 1. With a share of 0.25, a
        // span of 1000 gives 250, while a span of 3 gives 0.75, which is cut to 0 and raised to 1.
        var step = Math.Max(1, (int)(Config.WingEther_Enchant_Amount_Percent * SpanOf(wing)));
        // Thresholds are totals over all levels, so the last level is reached at the threshold of
        // the one before it.
        var untilMaxLevel = GetWingMaxEther(wing.WingZParamData.MaxLevel - 1) - wing.Ether;
        // The smallest limit wins and is never negative. With a step of 250, 100 left to the
        // maximum, 600 held and 540 already fed, the portion is 60.
        var delta = Math.Max(
            0,
            Math.Min(Math.Min(step, untilMaxLevel), HeldEther - Me.WingContainer.GetEnchantEther())
        );
        Me.WingContainer.AddEnchantEhter(delta);
        if (wing.EnchantWingByEther(delta))
        {
            ApplyEquipWingEffect(showEffect: true);
            ApplyTotalWingLevelEffect(showEffect: true);
            RefreshWingUI(wingZparamID, forceAllRefresh: true);
            EtherPanel?.ShowLevelUpFX();
        }
        else
        {
            EtherPanel?.ShowChargeFX();
        }

        if (EtherPanel is not { } panel)
            return;

        panel.SetWingEther(wingZparamID, ProgressOf(wing), SpanOf(wing));
        // The held currency is not lowered locally, so the sum fed is taken off for display.
        panel.SetTotalEther(HeldEther - Me.WingContainer.GetEnchantEther(), GetMaxEther());
        panel.SetEtherBadge(wing.EnableAddEther);
        // Disabling a held button releases it, which ends the feed.
        if (delta == 0)
            panel.EnableEtherBtn(false);
    }

    private static void RefreshEtherPanel(WigWingEtherInfo panel, WingData? wing)
    {
        // Without a wing both sides are null and the comparison is false, so the button stays off.
        var canLevel = wing?.EnchantLevel < wing?.WingZParamData.MaxLevel;
        if (wing is null)
            panel.DisableWingEther();
        else if (canLevel)
            panel.SetWingEther(wing.ZParamID, ProgressOf(wing), SpanOf(wing));
        else
            panel.SetWingDisable(
                (
                    wing.WingZParamData.TranscendenceResultID != 0
                        ? T_TEXT_WING_TRANSCENDENCE_ENABLE
                        : T_TEXT_WING_TRANSCENDENCE_COMPLETE
                ).Text()
            );
        panel.EnableEtherBtn(wing is { HasItem: true } && canLevel && HeldEther > 0);
        panel.SetTotalEther(HeldEther, GetMaxEther());
        panel.SetEtherBadge(wing is { EnableAddEther: true });
    }

    /// <summary>
    /// Ether is a running total, so the part below the current level is taken off. If the
    /// thresholds are 300 for level 2 and 500 for level 3, a level 3 wing with 420 shows 120 of
    /// 200.
    /// </summary>
    private static int ProgressOf(WingData wing) => wing.Ether - GetWingMaxEther(wing.EnchantLevel - 1);

    private static int SpanOf(WingData wing) =>
        GetWingMaxEther(wing.EnchantLevel) - GetWingMaxEther(wing.EnchantLevel - 1);
}
