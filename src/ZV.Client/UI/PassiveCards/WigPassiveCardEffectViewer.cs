namespace ZV.UI;

/// <summary>The battle power that the cards add and, folded away, the set bonuses reached in each grade.</summary>
public sealed class WigPassiveCardEffectViewer : Widget
{
    private const int SUPERIOR_GRADE_INDEX = 1;
    private const int HIGHER_GRADE_INDEX = 2;
    private const int MIDDLE_GRADE_INDEX = 3;
    private const int SmallestSet = 2;

    private Label _battle_power_value = null!;
    private SceneObject _arrow_button = null!;
    private SceneObject _up_arrow = null!;
    private SceneObject _down_arrow = null!;
    private SceneObject _tab_detail = null!;
    private List<PassiveCardSetEffectSub> _superior_passive_card_set_effect_list = [];
    private List<PassiveCardSetEffectSub> _higher_passive_card_set_effect_list = [];
    private List<PassiveCardSetEffectSub> _middle_passive_card_set_effect_list = [];

    public void InitPassiveCardEffectList()
    {
        Logic.PassiveCard.CalculateGrade(out var superior, out var higher, out var middle);
        _battle_power_value.Text = Logic.PassiveCard.GetPassiveCardBattlePower(superior, higher, middle);
        _SetPassiveCardSetEffect(_superior_passive_card_set_effect_list, SUPERIOR_GRADE_INDEX, superior);
        _SetPassiveCardSetEffect(_higher_passive_card_set_effect_list, HIGHER_GRADE_INDEX, higher);
        _SetPassiveCardSetEffect(_middle_passive_card_set_effect_list, MIDDLE_GRADE_INDEX, middle);
        ShowDetail(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _arrow_button.OnTap(() => ShowDetail(!_tab_detail.ActiveSelf));
    }

    private static void _SetPassiveCardSetEffect(List<PassiveCardSetEffectSub> entries, int grade, int count)
    {
        foreach (var (index, entry) in entries.Index())
        {
            entry.SetShown(index + SmallestSet <= count);
            entry.Init(grade, index + SmallestSet);
        }
    }

    private void ShowDetail(bool open)
    {
        _tab_detail.SetActive(open);
        _up_arrow.ShowInsteadOf(_down_arrow, open);
    }
}
