/*
 * Runs the two sheets of the jewellery box. ShowDrop is the one way to open, swap or close them:
 * it stores the open index, fills the sheet about to show and slides every sheet to match, so at
 * most one is up. The buttons and the background both go through it, and InIt calls it to put the
 * sheets down at once.
 */
namespace ZV.UI;

// Two sheets slide up over the board: the table of bonuses, and the stats that the box gives.
public sealed partial class WigJewelleryBox
{
    /// <summary>
    /// These are positions in _dropButtons, _dropArrows and _drops, so the three lists must keep
    /// the same order.
    /// </summary>
    private const int BonusTable = 0;
    private const int StatTotals = 1;
    private const int Percent = 100;

    private static readonly Vector3 _StatInfoUpVector = new(-120, 50, 0);
    private static readonly Vector3 _StatInfoDropVector = new(-120, -1000, 0);

    private List<SceneObject> _dropButtons = [];
    private List<Sprite> _dropArrows = [];
    private List<SceneObject> _drops = [];
    private SceneObject _touchBackground = null!;
    private WigScrollView _bonusStatValueInfoArea = null!;
    private WigScrollView _bonusStatInfoArea = null!;
    private SceneObject _noStats = null!;
    /// <summary>
    /// Null while both sheets are down.
    /// </summary>
    private int? _openDrop;

    private void HookDrops()
    {
        // Touching the button of the open sheet closes it, and touching the other one swaps sheets
        // in a single call.
        foreach (var (i, button) in _dropButtons.Index())
            button.OnTap(() => ShowDrop(_openDrop == i ? null : i));
        _touchBackground.OnTap(() => ShowDrop(null), offset: false, sound: false);
    }

    private void ShowDrop(int? open, bool atOnce = false)
    {
        _openDrop = open;
        // The background takes touches only while a sheet is up; a touch on it closes the sheet.
        _touchBackground.SetActive(open is not null);
        // The content is built on opening, from what is held at that moment, and before the slide
        // starts.
        if (open == BonusTable)
            _SetStatValueInfo();
        else if (open == StatTotals)
            _SetStatInfo();
        foreach (var (i, drop) in _drops.Index())
            drop.SlideSheet(_dropArrows[i], i == open, _StatInfoDropVector, _StatInfoUpVector, atOnce);
    }

    private void _SetStatValueInfo()
    {
        // Read once, then compared with each row of the table to mark the player's tier.
        var mine = Logic.Jewellery.BoxBonus;
        var tiers = Design
            .GetAllData_JewelleryBox_Bonus()
            .Values.Select(row => new JewelleryBoxStatValueData
            {
                completeLv = row.EnchantSum_Min,
                correctionValue = row.CorrectionValue,
                mine = row == mine,
            });
        _bonusStatValueInfoArea.Fill(
            tiers.ToList(),
            (cell, record) =>
            {
                var tier = (JewelleryBoxStatValueData)record;
                ((JewelStatValueInfo)cell).SetInfo(tier.completeLv, tier.correctionValue, tier.mine);
            }
        );
    }

    private void _SetStatInfo()
    {
        // Rounded before the cast, because a cast alone cuts the fraction off: a product of
        // 28.9999 would become 28 instead of 29.
        var share = (long)MathF.Round(Logic.Jewellery.GetBoxCorrectionValue() * Constants.DIVIDE_VALUE_HUNDRED);
        // Goes over the jewels of all pages, not just the one shown. Lines of value 0 are dropped
        // and the rest summed per stat, so two jewels giving 100 and 200 of one stat become a
        // single row of 300.
        List<JewelleryEquipCellData> totals =
        [
            .. from slot in Holdings.Bag.JewelleryBoxSlotDatas
            let jewel = slot.jewelleryItemData
            from line in ItemHelper.GetJewelStatInfoList(jewel.ZParamID, jewel.EnchantLevel)
            where line._value != 0
            group (Jewel: jewel, Value: line._value) by line._type into stat
            select new JewelleryEquipCellData
            {
                statInfo_ID = stat.Key,
                stat_value = stat.Sum(each => each.Value),
                equipJewelData = stat.First().Jewel,
            },
        ];
        // The notice stands in for the list when no boxed jewel gives a stat.
        _noStats.SetActive(totals.Count == 0);
        _bonusStatInfoArea.Fill(
            totals,
            (cell, record) =>
            {
                // The totals are held in full and only reduced here: 300 at a share of 12 shows
                // 36.
                var total = (JewelleryEquipCellData)record;
                ((StatInfoSlot)cell).SetInfo(total.statInfo_ID, total.stat_value * share / Percent);
            }
        );
    }
}
