/*
 * Draws the selected fairy from _selectedFairyInfo, which the rest of the window sets before
 * calling in here. ShowDetails redraws everything but the model, and its smaller steps are also
 * called alone when only buttons, materials or energy have changed. The model is loaded
 * separately, because feeding or gaining a level needs no reload. The energy properties here are
 * shared with the feeding mode.
 */
using static ZV.UI.CompanionLook;

namespace ZV.UI;

// The selected fairy: its model, stats, skills and what it needs to grow.
public sealed partial class WinFairyUI
{
    internal const float UnknownSkillAlpha = 0.2f;

    private readonly InterfaceEffect _energyEffectFX = new("FX_UI_Guardian_Fairy_BG", InterfaceEffect.Behind);
    private WigFairyUIViewer _wigFairyViewer = null!;
    private Label _fairyNameLabel = null!;
    private List<StatUIInfo> _seletedFairyStatUIInfos = [];
    private List<FairySkillInfoUI> _skillInfos = [];
    private List<ItemSlot> _materialSlots = [];
    private SceneObject _enchantableObject = null!;
    private SceneObject _evolutionableObject = null!;
    private SceneObject _energyInfoObject = null!;
    private ProgressBar _energyBar = null!;
    private Label _energyValueLabel = null!;
    private Element _energyEffectAnchor = null!;

    /// <summary>
    /// An unowned fairy has no record and counts as grade 0 with energy 0, so the drawing code can
    /// read both without a check.
    /// </summary>
    private int Grade => _selectedFairyInfo.DBData?.grade ?? 0;
    private int Energy => _selectedFairyInfo.DBData?.energy ?? 0;
    private int MaxEnergy => _selectedFairyInfo.ZParamData.MaxEnergy;
    private string FairyName => Names.Fairy(_selectedFairyInfo.ZParamData.ID);

    /// <summary>
    /// The sample is made from the item's ID alone, so a material can be explained even when the
    /// bag holds none.
    /// </summary>
    private static void _ClickedMaterialItemSlot(ItemSlot slot) =>
        ItemHelper.ShowSample(new() { ZParamID = slot.GetItemID() });

    private void ShowDetails()
    {
        var fairy = _selectedFairyInfo;
        _fairyNameLabel.Text = fairy.IsObtained
            ? Graded(Grade, $"{T_LOBBY_LEVEL.Text(fairy.DBData.EnchantLevel)} {FairyName}")
            : FairyName;
        ShowStars(_gradeRoot, Grade);
        _UpdateSeletedFairyMaxEnergyEffect();
        // The fairy's current stats are passed only when it is owned; otherwise the list is empty
        // and just the offers with their grades are handed over.
        ShowPossession(
            _seletedFairyStatUIInfos,
            fairy.StatOpenInfo.Select(offer => (offer.statType, offer.statValue, offer.grade)),
            fairy.IsObtained ? fairy.CalcFairyStat() : [],
            T_WINDOW_FAIRY_POSSESSSION_STAT_OPEN_MESSAGE_WHEN_SUMMON,
            T_WINDOW_FAIRY_POSSESSSION_STAT_OPEN_MESSAGE_WHEN_EVOLUTION
        );
        _UpdateSelectedFairySkill();
        _UpdateSelectedFairyButtons();
        _UpdateSelectedFairyMaterialItemSlot();
        // At most one of these two is shown: an owned fairy below the top level can be enchanted,
        // one at the top level can evolve until it reaches the top grade.
        _enchantableObject.SetActive(fairy is { IsObtained: true, IsMaxLevel: false });
        _evolutionableObject.SetActive(fairy is { IsMaxLevel: true, IsMaxGrade: false });
        _UpdateSelectedFairyEnergy();
    }

    private void _UpdateSelectedFairyModel() => _wigFairyViewer.Show(_selectedFairyInfo.ModelPrefabName);

    /// <summary>
    /// Any energy above 0 turns the effect on, not just a full bar.
    /// </summary>
    private void _UpdateSeletedFairyMaxEnergyEffect() => _energyEffectFX.Show(_energyEffectAnchor, Energy > 0);

    private void _UpdateSelectedFairySkill()
    {
        var fairy = _selectedFairyInfo;
        Draw(_skillInfos[0], fairy.SkillInfo_00, fairy.IsObtained);
        // The first skill is drawn in full as soon as the fairy is owned, while the second stays
        // faint until the grade reaches it.
        Draw(_skillInfos[1], fairy.SkillInfo_01, FairySkillChanges.Knows(fairy, fairy.SkillInfo_01));

        static void Draw(FairySkillInfoUI row, FairySkillInfo skill, bool known)
        {
            row.SetShown(skill.IsValid);
            if (skill.IsValid)
                row.SetFairySkillInfo(skill, known ? 1 : UnknownSkillAlpha);
        }
    }

    private void _UpdateSelectedFairyButtons()
    {
        var fairy = _selectedFairyInfo;
        // In these calls the first condition picks one button of the pair and the second says
        // whether the pair is shown. An owned fairy at the top level but below the top grade thus
        // gets the unequip or equip button and the working evolution button, but no enchant
        // button.
        _obtainButtonObject.ShowInsteadOf(_obtainCourseButtonObjct, fairy.IsObtainable, !fairy.IsObtained);
        _unEquipButtonObject.ShowInsteadOf(_equipButtonObject, fairy.DBData is { IsEquipped: true }, fairy.IsObtained);
        _disableEvolutionButtonObject.ShowInsteadOf(_enableEvolutionButtonObject, fairy.IsMaxGrade, fairy.IsMaxLevel);
        _enableEnchantButtonObject.SetActive(fairy is { IsObtained: true, IsMaxLevel: false });
    }

    private void _UpdateSelectedFairyMaterialItemSlot() =>
        _materialSlots.Fill(
            _selectedFairyInfo.PriceOfNext(1).Materials,
            (slot, need) =>
            {
                slot.SetInfo(Design.GetData_Item(need.ItemID), need.Count);
                slot.SetCountCheckLabel(Holdings.CountOf(need.ItemID), need.Count, slash: false);
                slot.SetCallbackWhenTouch(_ClickedMaterialItemSlot);
            }
        );

    private void _UpdateSelectedFairyEnergy()
    {
        _energyInfoObject.SetActive(_selectedFairyInfo.IsObtained);
        _energyValueLabel.Text = $"{Energy}/{MaxEnergy}";
        _energyBar.Value = ShareOfEnergy(Energy);
        // Feeding can be entered only below full energy; the other button explains that the fairy
        // is full.
        _enableChangeEnergyChargeModeButtonObject.ShowInsteadOf(
            _disableChangeEnergyChargeModeButtonObject,
            Energy < MaxEnergy
        );
    }

    /// <summary>
    /// 150 of 600 gives 0.25. The cast keeps the division from dropping the fraction, the inner Max
    /// avoids dividing by 0, and the outer Min stops a preview above the maximum at 1.
    /// </summary>
    private float ShareOfEnergy(int energy) => Math.Min(1, (float)energy / Math.Max(1, MaxEnergy));
}
