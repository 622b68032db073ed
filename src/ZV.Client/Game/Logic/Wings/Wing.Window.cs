/*
 * Connects the wing window to the wing data and the server. BindWindow gives the panels their
 * callbacks, clicks that change a wing go out through the Req methods, and the panels are redrawn
 * from the reply, when the container is already up to date. Widgets are looked up at each use and
 * may be missing, in which case their part of a refresh is skipped. RefreshWingUI is the common
 * way back to the screen, and its flag tells a change of data from a mere change of selection.
 */
using ZV.UI;

namespace ZV.Logic;

// The wing window has no rules of its own: its panels call back here.
public static partial class Wing
{
    /// <summary>
    /// Has to agree with the cases of SlotOf in _getPromotionStatInfo: slot 0 is the basic option,
    /// 1 and 2 are the sub options. A slot beyond them yields stat 0 and is not shown.
    /// </summary>
    private const int StatSlots = 3;

    private static WigWingSlotListInfo? ListPanel => WorldScreen.Widget<WigWingSlotListInfo>();
    private static WigWingPromotionAsk? PromotionPanel => WorldScreen.Widget<WigWingPromotionAsk>();

    public static void RefreshUI() =>
        RefreshWingUI(Me.WingContainer.GetEquippedWing()?.ZParamID ?? 0, forceAllRefresh: true);

    public static void RefreshWingUI(int selectedWingZParamID, bool forceAllRefresh)
    {
        // A full refresh resets the display and the list before the wing is selected, so that the
        // selection is made on the new data and is not undone by the reset.
        var display = WorldScreen.Widget<WigWingDisplayInfo>();
        if (forceAllRefresh)
        {
            display?.ResetWingData();
            ListPanel?.RefreshWingSlotList();
        }
        display?.SetWingDisplay(selectedWingZParamID);
        ListPanel?.OnSelectWingSlot(selectedWingZParamID);
        WorldScreen
            .Widget<WigWingTotalEffectInfo>()
            ?.SetTotalEffectInfo(Me.WingContainer.GetTotalWingLevel(), Me.WingContainer.PossessionCount());
        if (EtherPanel is { } ether)
            RefreshEtherPanel(ether, Me.WingContainer.GetWingDataByZparamID(selectedWingZParamID));
    }

    public static void OnSelectWingSlot(int seletedWingZParamID) =>
        RefreshWingUI(seletedWingZParamID, forceAllRefresh: false);

    public static void RefreshWingSlotBattlePower() => ListPanel?.RefreshBattlePower();

    /// <summary>
    /// Tuples compare from left to right and false sorts before true, so owned wings come first and
    /// Order decides within each group. An owned wing with Order 9 precedes a missing one with
    /// Order 1.
    /// </summary>
    public static int WingSlotSort(WingData data1, WingData data2) =>
        (!data1.HasItem, data1.WingZParamData.Order).CompareTo((!data2.HasItem, data2.WingZParamData.Order));

    public static void OnClickEquipStatItem(int openGrade, Vector3 viewPosition) =>
        WorldScreen
            .Widget<WigWingInfoPopup>()
            ?.ShowPopup(
                T_TEXT_WING_STAT_LOCK_INFO.Text(
                    CompanionLook.GradeTint(openGrade),
                    ItemHelper.GetStringGrade((ItemGrade)openGrade)
                ),
                viewPosition
            );

    /// <summary>Puts the wing on, swaps it for the one worn, or takes it off when it is the one worn.</summary>
    public static void OnClickEquipBtn(int targetWingZParamID)
    {
        // A swap sends the equip only from the reply to the unequip, and the panels are refreshed
        // once, at the end. The old wing's stats stay on the hero in between, so the power rise
        // compares the old wing with the new one and not a bare hero with the new one.
        if (Me.WingContainer.GetWingDataByZparamID(targetWingZParamID) is not { } target)
            Logger.error("선택된 날개가가 컨테이너에 없는데 장착버튼을 눌렀다. ZParamID : {0}", targetWingZParamID);
        else if (Me.WingContainer.GetEquippedWing() is not { } equipped)
            ReqEquipWing(target, Refresh);
        else if (equipped == target)
            ReqUnequipWing(equipped, calcBattlePower: true, Refresh);
        else
            ReqUnequipWing(equipped, calcBattlePower: false, () => ReqEquipWing(target, Refresh));

        void Refresh()
        {
            OnSelectWingSlot(targetWingZParamID);
            RefreshWingSlotBattlePower();
        }
    }

    public static void OnClickPromotionBtn(int targetWingZParamID)
    {
        // A wing whose TranscendenceResultID has no design row has nothing to become, so the panel
        // is left as it was.
        if (
            PromotionPanel is not { } panel
            || Design.GetData_WingInfo(targetWingZParamID) is not { } row
            || Design.GetData_WingInfo(row.TranscendenceResultID) is null
        )
            return;

        var wing = Me.WingContainer.GetWingDataByZparamID(targetWingZParamID);
        // The stats are those of the next stage at this stage's MaxLevel, the level a wing must
        // reach to be promoted. The null-forgiving mark holds because _getPromotionStatInfo
        // returns null only when one of the two design rows is missing, and both were found above.
        if (wing is not null)
            panel.SetPromotionData(
                row.ID,
                wing.EnchantLevel,
                [
                    .. Enumerable
                        .Range(0, StatSlots)
                        .Select(slot => _getPromotionStatInfo(slot, row.ID, row.MaxLevel)!)
                        .Where(stat => stat.IsShow),
                ]
            );
        // Runs for a null wing as well: PromotionChecker then answers false and the button is
        // disabled.
        panel.EnablePromotionBtn(PromotionChecker(wing, showSystemMessage: false));
    }

    /// <summary>Holds the price of a promotion against what is owned by now.</summary>
    public static void RefreshPromotionPrice()
    {
        WorldScreen.Widget<WigWingDisplayInfo>()?.RefreshMaterials();
        // Filling the panel again for the selected wing also repeats the price check behind the
        // button.
        if (PromotionPanel?.IsOpen() == true && ListPanel is { } list)
            OnClickPromotionBtn(list.GetSelectedWingZParamID());
    }

    public static void OnSelectMaterial(int selectMaterialZParamID) => PromotionPanel?.Select(selectMaterialZParamID);

    public static void OnClickPromotion(int wingZParamID, Action? successCallback)
    {
        // The button's state dates from when the panel was filled, so the conditions are checked
        // again here, this time telling the player what is missing.
        if (
            Me.WingContainer.GetWingDataByZparamID(wingZParamID) is not { } wing
            || !PromotionChecker(wing, showSystemMessage: true)
        )
            return;

        // Copied before the request, because the reply reads the same wing object again and
        // expects it to carry the promoted stats by then.
        var before = OpenStatsOf(wing);
        ReqPromotionWing(
            wing,
            () =>
            {
                // Splits the new lines by whether their stat type was open before. With types 1
                // and 2 before and 1, 2 and 3 after, after[true] holds 1 and 2 and after[false]
                // holds 3. A key without entries gives an empty sequence, not an error.
                var after = OpenStatsOf(wing).ToLookup(stat => before.Exists(old => old.StatType == stat.StatType));
                WorldScreen
                    .Widget<WigWingPromotionResult>()
                    ?.SetData(wingZParamID, before, [.. after[true]], [.. after[false]]);
                // ReqPromotionWing has by now moved the displayed ID to the new stage if the old
                // one was shown, so DisplayedID is current.
                Redress(MyHero, DisplayedID);
                RefreshWingUI(wing.ZParamID, forceAllRefresh: true);
                RefreshBadge();
                successCallback?.Invoke();
            }
        );

        static List<WingStatInfo> OpenStatsOf(WingData wing) =>
            [
                .. wing.GetWingEquipStatInfoList()
                    .Where(stat => stat.IsOpen)
                    .Select(stat => new WingStatInfo { StatType = stat.StatType, Value = stat.Value }),
            ];
    }

    /// <summary>The number of shops that sell the wing.</summary>
    public static int UpdateAcquisitionBtnState(int selectedWingID) =>
        MaterialGetNode
            .Routes()
            .Count(row =>
                row.MaterialID == selectedWingID
                && row.GetContentsType == (int)ZParamData_Ziv.GetContentsType.GCT_Wing_Shop
                && row.MaterialGetContentID > 0
            );

    public static void OnAcquisitionBtn(int selectedWingID) =>
        ListPanel?.OpenMaterialGetUI(MaterialGetNode.For(selectedWingID));

    /// <summary>Shows that wing's look in place of the equipped one's, or stops doing so.</summary>
    public static void OnClickDisplayWingBtn(int selectedWingID)
    {
        if (Me.WingContainer.GetWingDataByZparamID(selectedWingID) is not { HasItem: true } wing)
            return;

        // A second click on the look already shown sends 0, which clears it. The value is fixed
        // before the request and used again in the reply, so what gets stored is what was asked
        // for. DisplayedID is a design ID, whereas this is the item's own index.
        var idx = DisplayedID == selectedWingID ? 0 : wing.DB_Idx;
        ReqChangeDisplayItem(
            idx,
            success =>
            {
                if (!success)
                {
                    Logger.error("날개 외형 설정 패킷 응답 실패! ( Req_ChangeDisplayItem - success = false )");
                    return;
                }
                // The look must be stored first, since both the refresh and the DisplayedID passed
                // to Redress depend on it.
                Me.WingContainer.SetDisplayWingByItemIdx(idx);
                RefreshWingUI(selectedWingID, forceAllRefresh: true);
                Redress(MyHero, DisplayedID);
            }
        );
    }

    /// <summary>One stat of the next stage, at that level.</summary>
    internal static WingStatInfo_Promotion? _getPromotionStatInfo(int statIndex, int curWingZParamID, int calcLevel)
    {
        if (
            Design.GetData_WingInfo(curWingZParamID) is not { } current
            || Design.GetData_WingInfo(current.TranscendenceResultID) is not { } next
        )
            return null;

        var (stat, value, perLevel) = SlotOf(next);
        // The value grows by a fixed step per level: 100 with 5 per level gives 200 at calcLevel
        // 20. AddedStat marks a slot that is empty in the current stage and filled in the next.
        return new()
        {
            StatType = (_ID_StatInfo)stat,
            Value = value + calcLevel * perLevel,
            AddedStat = stat != 0 && SlotOf(current).Stat == 0,
            IsShow = stat != 0,
        };

        (int Stat, int Value, int PerLevel) SlotOf(Data_WingInfo row) =>
            statIndex switch
            {
                0 => (row.BasicOption, row.BasicOptionValue, row.BasicOptionValueAdd),
                1 => (row.SubOption_1, row.SubOptionValue_1, row.SubOptionValueAdd_1),
                2 => (row.SubOption_2, row.SubOptionValue_2, row.SubOptionValueAdd_2),
                _ => default,
            };
    }

    /// <summary>
    /// The callbacks are static and are assigned, not added, so a second prepare replaces them and
    /// a click is still handled once.
    /// </summary>
    private static void BindWindow()
    {
        WigWingEquipEffectInfo.OnClickEquipStatItem = OnClickEquipStatItem;
        WingSlot.OnSelectWingSlot = OnSelectWingSlot;
        WigWingSlotListInfo.OnClickEquipBtn = OnClickEquipBtn;
        WigWingSlotListInfo.OnClickPromotionBtn = OnClickPromotionBtn;
        WigWingSlotListInfo.OnClickAcquisitionBtn = OnAcquisitionBtn;
        WigWingSlotListInfo.OnClickDisplayWingBtn = OnClickDisplayWingBtn;
        WigWingEtherInfo.OnPressEtherBtn_Start = OnPressEtherBtn_Start;
        WigWingEtherInfo.OnPressEtherBtn_Interval = OnPressEtherBtn_Interval;
        WigWingEtherInfo.OnPressEtherBtn_Finish = OnPressEtherBtn_Finish;
        WigWingPromotionAsk.OnSelectMaterial = OnSelectMaterial;
        WigWingPromotionAsk.OnClickPromotion = OnClickPromotion;
    }
}
