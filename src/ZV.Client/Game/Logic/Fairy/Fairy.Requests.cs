using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class Fairy
{
    private static WinFairyUI? Window => WorldScreen.Window<WinFairyUI>();
    private static WinFairyUpgrade? UpgradeWindow => WorldScreen.Window<WinFairyUpgrade>();

    public static void OnOpenFairyWindow(WindowBase winBase) => Window?.Init();

    public static void ReqActiveFairy(int zparamID)
    {
        var before = MainHero.Power;
        Server.ReqActiveFairy(
            zparamID,
            Prompts.Awaiting<FairyData, List<ItemData>, List<CostData>>(
                (fairy, items, costs) =>
                {
                    ApplyGrowth(fairy, items, costs, XRL_ACTION_ACTIVE_FAIRY);
                    var after = MainHero.Power;
                    Window?.UpdateObtainFairy(() => _showAcquireAlarm(fairy, before, after));
                }
            )
        );
    }

    public static void ReqEquipFairy(long fairyIdx) =>
        Server.ReqEquipFairy(
            fairyIdx,
            Prompts.Awaiting<List<FairyData>>(changed =>
            {
                ApplyEquipChange(changed);
                Window?.UpdateEquipFairy();
                EquipFairy(MyHeroRef, Equipped, false, isPlayFx: true);
            })
        );

    public static void ReqUnEquipFairy(long fairyIdx) =>
        Server.ReqUnEquipFairy(
            fairyIdx,
            Prompts.Awaiting<List<FairyData>>(changed =>
            {
                ApplyEquipChange(changed);
                Window?.UpdateUnEquipFairy();
                UnEquipFairy(MyHeroRef, isPlayFx: true);
            })
        );

    public static void ReqEnchantFairy(long fairyIdx, int count)
    {
        var before = MainHero.Power;
        Server.ReqEnchantFairy(
            fairyIdx,
            count,
            Prompts.Awaiting<FairyData, List<ItemData>, List<CostData>>(
                (fairy, items, costs) =>
                {
                    ApplyGrowth(fairy, items, costs, XRL_ACTION_FAIRY_STRENGTHENING);
                    Window?.UpdateEnchantFairy(before);
                    UpgradeWindow?.UpdateEnchantFairy();
                }
            )
        );
    }

    public static void ReqEvolutionFairy(long fairyIdx)
    {
        var before = MainHero.Power;
        Server.ReqEvolutionFairy(
            fairyIdx,
            Prompts.Awaiting<FairyData, List<ItemData>, List<CostData>>(
                (fairy, items, costs) =>
                {
                    BadgeManager.AddBadge(BadgeType.Fairy, fairy.ZParamID);
                    ApplyGrowth(fairy, items, costs, XRL_ACTION_FAIRY_EVOLUTION);
                    Window?.UpdateEvolutionFairy(before);
                    UpgradeWindow?.UpdateEvolutionFairy();
                    EquipFairy(MyHeroRef, Equipped, false, isPlayFx: false);
                }
            )
        );
    }

    public static void ReqFeedFairy(long fairyIdx, List<FairyFeedItemData> fairyFeedItemDatas) =>
        Server.ReqFeedFairy(
            fairyIdx,
            fairyFeedItemDatas,
            Prompts.Awaiting<List<FairyData>, List<ItemData>>(
                (changed, items) =>
                {
                    changed.ForEach(Me.FairyContainer.UpdateFairy);
                    Items.ApplySpent(items);
                    Window?.UpdateFeedFairy();
                }
            )
        );

    /// <summary>Reports a skill that the client's own combat let the fairy cast.</summary>
    public static void Request_Infinity_UseFairySkill(int gradeInfoIndex, int fairySkillID) =>
        Server.Req_Infinity_UseFairySkill(gradeInfoIndex, fairySkillID);

    public static void Received_Infinity_UseFairySkill(int error_result, int energy)
    {
        if (error_result != (int)ErrorResult.SUCCESS)
            Logger.error("Req_Infinity_UseFairySkill 이 실패, err:{0} energy{1}", (ErrorResult)error_result, energy);
        else
            Equipped?.energy = energy;
    }

    private static void ApplyGrowth(
        FairyData fairy,
        List<ItemData> items,
        List<CostData> costs,
        _ID_XRL_Action_ID action
    )
    {
        Me.FairyContainer.UpdateFairy(fairy);
        Items.ApplySpent(items);
        Items.updateCurrency(costs, action, fairy.ZParamID);
        ApplyStat(isNeedCalculate: true);
    }

    private static void ApplyEquipChange(List<FairyData> changed)
    {
        activeToggleEquipTime = Time.UtcNow.AddSeconds(Config.ActiveToggleEquipFairyTime);
        changed.ForEach(Me.FairyContainer.UpdateFairy);
    }
}
