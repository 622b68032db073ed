using Shared;
using static ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>Raises an item's Plus level. Failures gather points that improve the next chance.</summary>
public sealed class WigItemEnchantPlus : SmithyPage
{
    private const float EffectLingerSeconds = 0.3f;
    private const int ChanceDigits = 2;

    private readonly InterfaceEffect _fxEnchantRun = new("FX_UI_Gear_Strengthen_Slot");
    private ItemSlot _enchantItemSlot = null!;
    private Label _lblItemName = null!;
    private Label _lblProbValue = null!;
    private Label _lblEnchantPointValue = null!;
    private Label _lblDesc = null!;
    private List<WigEnchantPlusCostItem> _costItemList = [];
    private SceneObject _btnEnchant = null!;
    private WigItemEnchantPlusResult _wigItemEnchantPlusResult = null!;

    public override _ID_Advice Advice => _ID_Advice.ADVICE_BLACKSMITH_PLUSENCHANT;

    public override IEnumerable<Item> Candidates => SmithyCandidates.ForPlusEnchant;

    public override _ID_TextTable NoCandidates => T_WORK_NO_PLUS;

    public override ProbControlType[] Boosts => [ProbControlType_PlusEnchant_1, ProbControlType_PlusEnchant_2];

    public static string ChanceText(int probability, int points)
    {
        var chance = (double)(probability * Constants.DIVIDE_VALUE) + points * Constants.DIVIDE_VALUE;
        var bonus = (int)MathF.Round(points * Constants.DIVIDE_VALUE_HUNDRED);
        return EnchantSteps.Worded(chance, ChanceDigits, bonus);
    }

    public override bool IsReady(Item item) => item.EnableEnchantPlus;

    public override bool CheckAdmission(Item item) => true;

    public override void Register(Item item) => SetEnchantInfo(item);

    public void SetEnchantInfo(Item registerDestItem)
    {
        var item = registerDestItem;
        if (ItemHelper.IsEnchantPlusMax(item) || EnchantSteps.PlusStepTo(item, item.ExtraLevel + 1) is not { } step)
        {
            Clear();
            return;
        }

        Target = item;
        _enchantItemSlot.ShowNamed(_lblItemName, item);
        _lblProbValue.Text = ChanceText(
            _activeEventProbType switch
            {
                ProbControlType_PlusEnchant_1 => step.SucceedProb_Event1,
                ProbControlType_PlusEnchant_2 => step.SucceedProb_Event2,
                _ => step.SucceedProb,
            },
            item.ExtraEnchantPoint
        );
        _lblEnchantPointValue.Text = Formats.Grouped(item.ExtraEnchantPoint).Tinted(Formats.Points);
        _lblDesc.Text = T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT_NEXT_STEP_DESC2.Text();
        var price = SmithyPrices.ForPlus(item, step);
        foreach (var (line, (id, need)) in _costItemList.Zip(price.Lines))
            line.ShowCost(id, need);
        _wigItemEnchantPlusResult.SetBeforeStat([.. item.GetBaseStatInfoList(), .. item.GetBonusStatInfoList()]);
        _btnEnchant.SetUsable(price.IsAffordable, ButtonFace.Accent, why: price.Shortage);
    }

    public override void Clear()
    {
        Target = null;
        _enchantItemSlot.ShowNamed(_lblItemName, null, T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_SLOT_ITEM.Text());
        _lblDesc.Text = T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT_NEXT_STEP_DESC1.Text();
        (_lblProbValue.Text, _lblEnchantPointValue.Text) = (T_COMMON_NONE.Text(), "");
        _costItemList.ForEach(line => line.SetEmpty());
        _btnEnchant.SetUsable(false, ButtonFace.Accent, why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
    }

    public void SetResult(Error_Extra result) => _wigItemEnchantPlusResult.SetResult(result);

    public override void ActiveWorkEffect(Action done) =>
        PlayWork(_fxEnchantRun, _enchantItemSlot, done, EffectLingerSeconds);

    public override void ShowResult(bool succeeded, Item target)
    {
        _wigItemEnchantPlusResult.Open();
        _wigItemEnchantPlusResult.SetResultInfo(target);
        _wigItemEnchantPlusResult.SetCloseCallback(() =>
        {
            if (Target == target)
                SetEnchantInfo(target);
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _enchantItemSlot.SetCallbackWhenTouch(_ => Smithy?.Unregister(Target), T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
        _btnEnchant.OnTap(() =>
        {
            Smithy?.CloseDetailInfo();
            Smithy?.CheckPrevBattlePower();
            Logic.Items.ReqEnchantPlusItem(_enchantItemSlot.GetItemIdx());
        });
        Clear();
    }
}
