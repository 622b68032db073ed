namespace ZV.UI;

/// <summary>Enchants a fairy or, at the last level of its grade, lets it evolve.</summary>
public sealed class WinFairyUpgrade() : UpgradeWindow(ID), IWindow
{
    private FairySlot _fairySlot = null!;
    private Label _title = null!;
    private Grid _materialGrid = null!;
    private List<ItemSlot> _materialItemSlot = [];
    private List<SceneObject> _plus_buttons = [];
    private WigEnchantCounter _upgradeCountObject = null!;
    private SceneObject _enableEnchantButton = null!;
    private SceneObject _disableEnchantButton = null!;
    private SceneObject _enableEvolutionButton = null!;
    private SceneObject _disableEvolutionButton = null!;
    private FairyInfo _currentFairyInfo = null!;

    public static WinID ID => WinID.FairyUpgrade;

    public int CurrentUpgradeCount => _upgradeCountObject.GetCount();

    private bool Evolves => _currentFairyInfo.IsMaxLevel;
    private Price Price => _currentFairyInfo.PriceOfNext(CurrentUpgradeCount);

    public void Init(FairyInfo fairyInfo)
    {
        _currentFairyInfo = fairyInfo;
        _title.Text = (Evolves ? T_FAIRY_EVOLVE_TITLE : T_FAIRY_ENCHANT_TITLE).Text();
        SelectMaterial(null);
        _material_get_manager.DeSelectCallback = () => SelectMaterial(null);
        _upgradeCountObject.SetShown(!Evolves);
        _upgradeCountObject.SetOnClickBtnCallback(_ => Refresh());
        _upgradeCountObject.Begin(
            Evolves ? 1 : fairyInfo.MaxLevel - fairyInfo.DBData!.EnchantLevel,
            count => fairyInfo.IsEnchantable(count, false)
        );
    }

    public void UpdateEnchantFairy()
    {
        if (!IsActive())
            return;

        if (_currentFairyInfo.IsMaxLevel)
            Close();
        else
            Init(_currentFairyInfo);
    }

    /// <summary>The window has closed itself on sending the request.</summary>
    public void UpdateEvolutionFairy() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        _enableEnchantButton.OnTap(() =>
        {
            // A press that began before the result was shown ends here too.
            if (WorldScreen.Window<WinFairyUI>()?.IsPresenting != true && !MessageBoxManager.IsAnyOpen)
                Logic.Fairy.ReqEnchantFairy(Reserve(), CurrentUpgradeCount);
        });
        _enableEvolutionButton.OnTap(() =>
        {
            Logic.Fairy.ReqEvolutionFairy(Reserve());
            Close();
        });
        _disableEnchantButton.OnTap(TellWhatIsMissing);
        _disableEvolutionButton.OnTap(TellWhatIsMissing);
        foreach (var (button, slot) in _plus_buttons.Zip(_materialItemSlot))
            button.OnTap(() => SelectMaterial(slot));
    }

    protected override void Redraw()
    {
        _UpdateMatrialAndGold();
        _enableEnchantButton.ShowInsteadOf(
            _disableEnchantButton,
            _currentFairyInfo.IsEnchantable(CurrentUpgradeCount, false),
            !Evolves
        );
        _enableEvolutionButton.ShowInsteadOf(_disableEvolutionButton, _currentFairyInfo.IsEvolutionable, Evolves);
    }

    private long Reserve()
    {
        WorldScreen.Window<WinFairyUI>()?.SetReserveFairyInfo(_currentFairyInfo);
        return _currentFairyInfo.DBData!.FairyIdx;
    }

    private void SelectMaterial(ItemSlot? chosen) =>
        _materialItemSlot.ForEach(slot => slot.SetSelected(slot == chosen));

    private void Refresh()
    {
        _UpdateResultFairyInfo();
        Redraw();
    }

    private void _UpdateResultFairyInfo()
    {
        FairyInfo result = new(_currentFairyInfo);
        var record = result.DBData!;
        if (Evolves)
            (record.EnchantLevel, record.grade) = (1, (byte)(record.grade + 1));
        else
            record.EnchantLevel += (short)CurrentUpgradeCount;

        _fairySlot.ShowPreview(result);
        var skills = FairySkillChanges.Between(_currentFairyInfo, result);
        StatChanges stats = new(_currentFairyInfo.CalcFairyStat(), result.CalcFairyStat());
        _changeEffectViewer.SetInfo(skills.Added, skills.After, stats.Added, stats.After);
    }

    private void _UpdateMatrialAndGold()
    {
        // Only what the next level takes has a slot.
        var price = Price;
        var materials = price.Materials[.._currentFairyInfo.PriceOfNext(1).Materials.Length];
        _material_get_manager.SetMaterialProperty([.. materials.Select(need => need.ItemID)]);
        _materialItemSlot.Fill(
            materials,
            (slot, need) =>
            {
                ShowMaterial(slot, need.ItemID, need.Count);
                slot.SetCallbackWhenTouch(touched =>
                {
                    SelectMaterial(touched);
                    ItemHelper.ShowMaterial(need.ItemID);
                });
            }
        );
        _materialGrid.Reposition();
        ShowPrice(price.Money);
    }

    private void TellWhatIsMissing() => ItemPrompts.CheckCosts(Price.HasMoney, Price.HasMaterials);
}
