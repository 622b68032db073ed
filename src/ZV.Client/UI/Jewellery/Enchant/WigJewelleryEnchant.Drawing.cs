/*
 * Repaints the whole enchant panel from the target, the two piles and the toggle. Draw takes one
 * set of rules and derives the captions, highlights, lock, price line, button and stat preview
 * from it, with the static helpers choosing the caption texts. It changes none of the chosen
 * jewels, so it can run again whenever they or the owned money change.
 */
namespace ZV.UI;

// What the panel shows of the chosen jewel before the attempt.
public sealed partial class WigJewelleryEnchant
{
    private SceneObject _spriteTargetOutLine = null!;
    private SceneObject _textureRightLock = null!;
    private SceneObject _preview = null!;
    private JewelStatSheet _objEnchantBefore = null!;
    private JewelStatSheet _objEnchantAfter = null!;
    private Label _labelTitle = null!;
    private Label _labelDesc = null!;
    private Label _confirmEnchantDesc = null!;

    /// <summary>
    /// The empty pile is tested first, so it has the same caption in both modes. IsFull matters
    /// only by chance, since the confirmed mode is caught before it.
    /// </summary>
    private static string MaterialCaption(JewelEnchantRules rules) =>
        (
            rules.Materials == 0 ? T_WINDOW_JEWELLERY_ENCHANT_MATERIAL_01
            : rules.Confirmed ? T_WINDOW_MATERIAL_JEWELLERY_CONFIRMED_ENCHANT_01
            : rules.IsFull ? T_WINDOW_JEWELLERY_ENCHANT_MATERIAL_03
            : T_WINDOW_JEWELLERY_ENCHANT_MATERIAL_02
        ).Text(rules.Materials, rules.MaterialLimit);

    /// <summary>
    /// By chance, corrections are measured against the materials and not against the limit: one
    /// correction for three materials gives caption 02, three for three gives 03.
    /// </summary>
    private static string CorrectionCaption(JewelEnchantRules rules) =>
        (
            rules.Corrections == 0 ? T_WINDOW_JEWELLERY_CORRECTION_MATERIAL_01
            : rules.Confirmed ? T_WINDOW_MATERIAL_JEWELLERY_CONFIRMED_ENCHANT_02
            : rules.Corrections < rules.Materials ? T_WINDOW_JEWELLERY_CORRECTION_MATERIAL_02
            : T_WINDOW_JEWELLERY_CORRECTION_MATERIAL_03
        ).Text(rules.Corrections, rules.CorrectionLimit);

    private static string CostLine(Price price) =>
        (
            price.IsAffordable
                ? T_WINDOW_MATERIAL_JEWELLERY_CONFIRMED_ENCHANT_03
                : T_WINDOW_MATERIAL_JEWELLERY_CONFIRMED_ENCHANT_04
        ).Text(Formats.Grouped(price.Money));

    private void Draw()
    {
        // Rules is built anew at each read; one copy keeps all parts of the drawing in agreement.
        var rules = Rules;
        var target = rules.Target;
        // A correction is worth asking for only by chance, with a material in place, when failure
        // may break the jewel and the rules do not put it past correction. It drives both the
        // outline of the right slot and the description below.
        var awaitsCorrection =
            rules is { Stage: STAGE.ENCHANT_MATERIAL_SET, Confirmed: false, MayBreak: true, IsPastCorrection: false };
        JewelLook.Show(_targetSocketInfoSlot, target);
        _targetSocketInfoSlot.SetNowEquip(_SocketOwner is not null);
        _spriteTargetOutLine.SetActive(target is null);
        _leftSocket.Draw(MaterialCaption(rules), rules.Stage == STAGE.TARGET_SET, rules.Confirmed);
        _rightSocket.Draw(CorrectionCaption(rules), awaitsCorrection, rules.Confirmed);
        // The lock covers the correction slot only by chance, at levels where failure prevention
        // is not usable. For certain enchants that slot stays open at any level.
        _textureRightLock.SetActive(
            target is not null && !rules.Confirmed && !Logic.Jewellery.IsFailPreventUsable(rules.Level)
        );
        _labelTitle.Text = target is null
            ? T_WINDOW_JEWELLERY_SELECT_JEWELLERY.Text("")
            : T_WINDOW_JEWELLERY_SELECT_EQUIP_NAME.Text(Names.Item(target.ZParamID));

        // Null without a target, by chance, or when the rules hold no recipe. The texts below then
        // fall back to wording without a price or level.
        var recipe = target is not null && rules.Confirmed ? rules.Recipe : null;
        _labelDesc.Text =
            recipe is not null ? CostLine(JewelPrices.ForSureEnchant(recipe))
            : awaitsCorrection ? T_WINDOW_JEWELLERY_ENCHANT_CORRECTION_INFO.Text()
            : T_WINDOW_JEWELLERY_ENCHANT_INFO.Text();
        _confirmEnchantDesc.Text = recipe is null
            ? T_COMMON_JEWELLERY_CONFIRMED_ENCHANT_02.Text()
            : T_COMMON_JEWELLERY_CONFIRMED_ENCHANT_03.Text(recipe.EnchantLv);
        _confirmEnchantDesc.SetShown(rules.Confirmed);
        // Add asks this toggle only in the confirmed mode, so it is hidden otherwise.
        _checkCountToggle.SetShown(rules.Confirmed);
        // The reason goes from the first thing missing to the last: no target, then too few
        // jewels, and gold only once the jewels are complete.
        _btnEnchant.SetUsable(
            rules.IsReady,
            ButtonFace.Accent,
            why: target is null
                ? T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED
                : (rules.HasAllJewels ? T_SYSTEM_MESSAGE_NOT_ENOUGH_GOLD : T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL)
        );

        // Without a target there are no stats to compare, and the lines below need its ZParamID.
        _preview.SetActive(target is not null);
        if (target is null)
            return;

        _objEnchantBefore.Show(target.ZParamID, rules.Level);
        _objEnchantAfter.Show(target.ZParamID, rules.LevelAfter);
    }
}
